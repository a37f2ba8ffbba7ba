#include "ui/building/MenuComponentAchievements.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuComponentAchievements> TEMPLATE(PrefabFactory::MENU_COMPONENT_ACHIEVEMENTS);
