#include "ui/building/MenuComponentAutoMove.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuComponentAutoMove> TEMPLATE(PrefabFactory::MENU_COMPONENT_AUTO_MOVE);
