#include "ui/building/MenuComponentSpecial.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuComponentSpecial> TEMPLATE(PrefabFactory::MENU_COMPONENT_SPECIAL);
