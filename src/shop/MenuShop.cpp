#include "shop/MenuShop.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "platform/IAPManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shop/MenuComponentOfferSpoiler.h"
#include "shop/MenuComponentSpecialOffer.h"
#include "shop/ShopOffers.h"
#include "tutorial/TutorialManager.h"

static const TemplateOf<MenuShop> TEMPLATE(PrefabFactory::MENU_SHOP);

static constexpr float INITIAL_HEIGHT = 800;
static constexpr float SPOILER_HEIGHT = 400;
static constexpr int FIRST_LEVEL_WITH_OFFERS = 4;
static constexpr int FIRST_LEVEL_WITH_ADVERTS = 6;
// Right below the packs of diamonds.
static constexpr int SPECIAL_OFFER_POSITION = 1;

void MenuShop::InitComponents() {
	ScrollableMenu::InitComponents();
	const PlayerData &player = Player();
	AddSection(PrefabFactory::MENU_COMPONENT_DIAMONDS);
	if(Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST)) {
		if(player.offers->uniqueSpecialOfferRunning)
			AddSpecialOffer(SPECIAL_OFFER_POSITION, player.offers->uniqueSpecialOfferSelection);
		AddSection(PrefabFactory::MENU_COMPONENT_OFFERS);
		AddMoreOffers();
	} else
		AddSpoiler("YOUR_OFFERS", "SHOP_STARTS_AT_LEVEL_4");
	GameEventManager::instance->Register(this);
}

void MenuShop::AddSection(const char *prefab) {
	const Handle<MenuBaseComponent> section = PrefabFactory::Create<MenuBaseComponent>(prefab);
	section->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT, true);
	AddComponent(section);
}

// Gifts for adverts, or when they come. Where there are no adverts, neither.
void MenuShop::AddMoreOffers() {
	if(!Game().GetAdManager())
		return;
	if(Player().cityLevel >= FIRST_LEVEL_WITH_ADVERTS)
		AddSection(PrefabFactory::MENU_COMPONENT_AD_OFFERS);
	else
		AddSpoiler("MORE_OFFERS", "MORE_OFFERS_AT_LEVEL_6");
}

void MenuShop::AddSpoiler(const char *title, const char *description) {
	const Handle<MenuComponentOfferSpoiler> section =
		PrefabFactory::Create<MenuComponentOfferSpoiler>(PrefabFactory::MENU_COMPONENT_OFFER_SPOILER);
	section->SetInfo(title, description);
	section->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, SPOILER_HEIGHT);
	AddComponent(section);
	spoiler = section;
}

void MenuShop::AddSpecialOffer(int position, UniqueOfferType offer) {
	specialOffer = PrefabFactory::Create<MenuComponentSpecialOffer>(PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER);
	specialOffer->offerType = offer;
	specialOffer->CreateWithBox(this, MenuBaseComponent::MENU_OFFER_BOX, INITIAL_HEIGHT);
	InsertComponent(specialOffer, position);
}

void MenuShop::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_LEVEL_UP)
		OnLevelUp();
	else if(event.eventType == EventType::GAME_EVENT_RESTORE_TRANSACTION)
		Game().GetIAPManager()->CheckPendingPurchases();
	else if(event.eventType == EventType::GAME_EVENT_ADD_DIAMONDS)
		ResetScrollPosition();
}

void MenuShop::OnLevelUp() {
	const int level = Player().cityLevel;
	if(level != FIRST_LEVEL_WITH_OFFERS && level != FIRST_LEVEL_WITH_ADVERTS)
		return;
	RemoveComponent(spoiler);
	if(level == FIRST_LEVEL_WITH_OFFERS)
		AddSection(PrefabFactory::MENU_COMPONENT_OFFERS);
	AddMoreOffers();
}

void MenuShop::Update(float seconds) {
	ScrollableMenu::Update(seconds);
	if(specialOffer && !specialOffer->removeMe
			&& !Player().offers->IsTimedOfferRunning(specialOffer->offerType))
		specialOffer->FoldUp();
}
