#include "ui/building/MenuComponentSlots.h"

#include "buildings/BuildingData.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "ui/building/AttackFX.h"
#include "ui/building/Grid.h"
#include "ui/toolkit/BaseMenu.h"

bool MenuComponentSlots::IsDungeon() const {
	return buildingData->bGroup == BuildingGroup::DUNGEON;
}

void MenuComponentSlots::CreateGrid() {
	const float itemSize = Grid::TileSize(ITEM_SIZE);
	SetVariation(IsDungeon());
	itemListComponent->Create(this, width - 2 * SPACER, itemSize, itemSize, spacer, GetSlots().size, scale,
		{"shop_square_item_128", "shop_square_item_dungeon_128"}, IsDungeon());
	OfferNextSlot();
}

// The experience follows the list price, also when a voucher makes the slot free.
MenuComponentSlots::Offer MenuComponentSlots::NextSlot() const {
	const Slots slots = GetSlots();
	const size_t next = static_cast<size_t>(slots.size);
	return {slots.levels[next], slots.hasVoucher ? 0 : slots.prices[next],
		static_cast<int>(buildingData->goldToPlayerXPMultiplier * static_cast<float>(slots.prices[next]))};
}

void MenuComponentSlots::OfferNextSlot() {
	const Slots slots = GetSlots();
	if(slots.size >= slots.sizeMax)
		return;
	const Offer offer = NextSlot();
	itemListComponent->AddAdditionalItemSlot(slots.buyEvent, offer.level, offer.price, offer.ap);
}

void MenuComponentSlots::UpdateNextSlot() {
	const Slots slots = GetSlots();
	if(slots.size >= slots.sizeMax)
		return;
	const Offer offer = NextSlot();
	itemListComponent->UpdateAdditionalItemSlot(offer.level, offer.price, offer.ap);
}

void MenuComponentSlots::BuySlot() {
	const Slots slots = GetSlots();
	// The news may come after the last slot was sold.
	if(slots.size >= slots.sizeMax)
		return;
	PlayerData &player = Player();
	const Offer offer = NextSlot();
	if(slots.hasVoucher)
		RemoveVoucher();
	else if(player.GetGold() < offer.price || buildingData->level < offer.level)
		return;

	itemListComponent->RemoveAdditionalItemSlot(true, offer.ap);
	player.RemoveGold(offer.price);
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_HOUSE_XP_BAR, buildingData->GainXP(offer.ap));
	++slots.size;
	OfferNextSlot();
	SlotAdded();
	UpdateHeight();
	menuParent->UpdateHeight();
	Play(SFX::KACHING_2);
}

void MenuComponentSlots::AnswerFlyingItem(const GameEvent &event, SceneObject *tile) {
	SceneObject *flying = event.eventObjectOpt.Object();
	AttackFX *effect = flying ? flying->Get<AttackFX>() : nullptr;
	if(!tile || !effect)
		return;
	if(event.eventType == EventType::GAME_EVENT_ATTACK_SOURCE_REQUEST)
		effect->SetSourceObject(tile);
	else
		effect->SetTargetObject(tile);
}

void MenuComponentSlots::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(height == targetHeight)
		itemListComponent->UpdateFontColor(seconds);
}
