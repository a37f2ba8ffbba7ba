#include "shop/MenuComponentAdOffers.h"

#include "engine/Templates.h"
#include "platform/AdManager.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/LocalizationManager.h"
#include "shell/Offer.h"
#include "shell/PrefabFactory.h"
#include "shop/ItemOffers.h"
#include "shop/ShopOffers.h"
#include "ui/toolkit/ComponentMultilineText.h"

static const TemplateOf<MenuComponentAdOffers> TEMPLATE(PrefabFactory::MENU_COMPONENT_AD_OFFERS);

static constexpr int GIFTS = 3;

MenuComponentAdOffers::MenuComponentAdOffers()
	: MenuComponentOfferGrid({&ShopOffers::adOfferList, GIFTS, "YOUR_FREE_OFFERS",
		EventType::GAME_EVENT_BUY_AD_OFFER_CLEAN_UP, EventType::GAME_EVENT_REPLACE_AD_OFFER_SLOT}) {}

void MenuComponentAdOffers::AddComponents() {
	const Handle<ComponentMultilineText> explanation =
		PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	explanation->Create(GetText("YOUR_FREE_OFFERS_DESC"), 30, width - 2 * spacer, 1);
	AddRow(explanation);
	MenuComponentOfferGrid::AddComponents();
}

void MenuComponentAdOffers::OnEventReceived(const GameEvent &event) {
	MenuComponentOfferGrid::OnEventReceived(event);
	ItemOffers *tile = FindTile(event.eventObject.Get<Offer>());
	if(!tile)
		return;
	switch(event.eventType) {
		case EventType::GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD:
			// One advert at a time; this one has only just been asked for.
			if(!Game().GetAdManager()->HasAdInProgress())
				tile->ToggleAdWaitState(true);
			break;
		case EventType::GAME_EVENT_FINISH_REQUEST_REWARDED_SHOP_AD:
		case EventType::GAME_EVENT_REQUEST_REWARDED_SHOP_AD_NOT_AVAILABLE: tile->ToggleAdWaitState(false); break;
		case EventType::GAME_EVENT_AWARD_REWARDED_SHOP_AD: tile->StartToggleAd(); break;
		default: break;
	}
}
