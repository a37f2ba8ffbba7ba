#include "shop/MenuShop.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuShop> TEMPLATE(PrefabFactory::MENU_SHOP);
