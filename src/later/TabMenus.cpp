#include "engine/Templates.h"
#include "later/MenuEmployees.h"
#include "later/MenuQuests.h"
#include "later/MenuShop.h"
#include "later/MenuSocial.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuShop> SHOP(PrefabFactory::MENU_SHOP);
static const TemplateOf<MenuEmployees> EMPLOYEES(PrefabFactory::MENU_EMPLOYEES);
static const TemplateOf<MenuQuests> QUESTS(PrefabFactory::MENU_QUESTS);
static const TemplateOf<MenuSocial> SOCIAL(PrefabFactory::MENU_SOCIAL);
