#include "ui/building/MenuComponentStatueSelection.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuComponentStatueSelection> TEMPLATE(PrefabFactory::MENU_COMPONENT_STATUE_SELECTION);
