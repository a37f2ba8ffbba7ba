#include "shop/MenuComponentSpecialOffer.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuComponentSpecialOffer> TEMPLATE(PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER);
