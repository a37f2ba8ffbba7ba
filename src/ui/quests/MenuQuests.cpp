#include "ui/quests/MenuQuests.h"

#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shop/MenuComponentSpecialOffer.h"
#include "shop/ShopOffers.h"

static const TemplateOf<MenuQuests> TEMPLATE(PrefabFactory::MENU_QUESTS);

static constexpr float INITIAL_HEIGHT = 800;
// Who has declined the second goblin more often is asked again only when a chest would be lost.
static constexpr int REFUSALS = 1;

static bool MayOfferGoblin() {
	return Player().treasureRoom->treasureRoomUnlocker <= 1 && !Player().offers->disableSpecialUnlockOffer;
}

static bool IsRoomFull() {
	return Player().treasureRoom->GetUnusedTreasureSlot() == 0;
}

void MenuQuests::InitComponents() {
	ScrollableMenu::InitComponents();
	const auto treasureRoom = PrefabFactory::Create<MenuBaseComponent>(PrefabFactory::MENU_COMPONENT_TREASURE);
	treasureRoom->CreateWithBox(this, MenuBaseComponent::MENU_STONE_BOX, INITIAL_HEIGHT, true);
	AddComponent(treasureRoom);
	AddNewQuests();

	const ShopOffers &offers = *Player().offers;
	if(offers.uniqueSpecialOfferRunning)
		AddSpecialOffer(2, offers.uniqueSpecialOfferSelection);
	else if(MayOfferGoblin() && (offers.showSpecialOfferBecauseOfTreasureLostReason
			|| (IsRoomFull() && offers.disableSpecialUnlockOfferCount <= REFUSALS)))
		AddSpecialOffer(1, UniqueOfferType::TREASURE_GOBLIN);
	GameEventManager::instance->Register(this);
}

// The challenges have a tab of their own.
bool MenuQuests::ShowsQuest(const QuestData &quest) const {
	return quest.questType != QuestType::DAILY_CHALLENGE && quest.questType != QuestType::SUPER_TRADER_CHALLENGE;
}

// At the top, where the player sees it come.
int MenuQuests::PlaceOfNew(const QuestData &) const {
	return isOpen ? 1 : static_cast<int>(componentList.size());
}

// --- Offers

void MenuQuests::AddSpecialOffer(int position, UniqueOfferType type) {
	if(specialOffer)
		return;
	const bool isGoblin = type == UniqueOfferType::TREASURE_GOBLIN;
	specialOffer = PrefabFactory::Create<MenuComponentSpecialOffer>(PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER);
	specialOffer->offerType = type;
	specialOffer->CreateWithBox(this, isGoblin ? MenuBaseComponent::MENU_GOBLIN_BOX : MenuBaseComponent::MENU_OFFER_BOX,
		INITIAL_HEIGHT);
	InsertComponent(specialOffer, position);
	if(!isGoblin)
		return;
	ShopOffers &offers = *Player().offers;
	++offers.specialUnlockOfferSessionShowCount;
	if(++offers.specialUnlockOfferShowCount == 1)
		offers.playTimeAtFirstUnlockOffer = Player().totalPlayTime;
}

// Bought, declined, or run out.
bool MenuQuests::IsOfferOver() const {
	return specialOffer->offerType == UniqueOfferType::TREASURE_GOBLIN ? !MayOfferGoblin()
		: !Player().offers->IsTimedOfferRunning(specialOffer->offerType);
}

void MenuQuests::Update(float seconds) {
	QuestTab::Update(seconds);
	if(specialOffer && !specialOffer->removeMe && IsOfferOver())
		specialOffer->FoldUp();
}

void MenuQuests::OnNewQuest() {
	if(MayOfferGoblin() && IsRoomFull() && Player().offers->specialUnlockOfferSessionShowCount == 0)
		AddSpecialOffer(1, UniqueOfferType::TREASURE_GOBLIN);
}

void MenuQuests::OnEventReceived(const GameEvent &event) {
	ShopOffers &offers = *Player().offers;
	switch(event.eventType) {
		case EventType::GAME_EVENT_ADD_SPECIAL_OFFER_GOBLIN_TO_QUEST_SCREEN:
			if(!MayOfferGoblin() || !IsRoomFull())
				break;
			AddSpecialOffer(1, UniqueOfferType::TREASURE_GOBLIN);
			offers.showSpecialOfferBecauseOfTreasureLostReason = true;
			break;
		case EventType::GAME_EVENT_CLOSE_SPECIAL_OFFER:
			if(!specialOffer || specialOffer->removeMe)
				break;
			offers.disableSpecialUnlockOffer = true;
			++offers.disableSpecialUnlockOfferCount;
			offers.showSpecialOfferBecauseOfTreasureLostReason = false;
			break;
		default: break;
	}
}
