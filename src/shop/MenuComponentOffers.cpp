#include "shop/MenuComponentOffers.h"

#include "engine/Templates.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "shop/ShopOffers.h"

static const TemplateOf<MenuComponentOffers> TEMPLATE(PrefabFactory::MENU_COMPONENT_OFFERS);

MenuComponentOffers::MenuComponentOffers()
	: MenuComponentOfferGrid({&ShopOffers::offerList, GameManager::OFFER_LIST_SIZE, "YOUR_OFFERS",
		EventType::GAME_EVENT_BUY_OFFER_CLEAN_UP, EventType::GAME_EVENT_REPLACE_OFFER_SLOT}) {}
