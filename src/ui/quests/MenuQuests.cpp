#include "ui/quests/MenuQuests.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuQuests> TEMPLATE(PrefabFactory::MENU_QUESTS);
