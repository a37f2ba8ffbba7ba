#include "ui/quests/MenuSocial.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuSocial> TEMPLATE(PrefabFactory::MENU_SOCIAL);
