#include "shop/MenuComponentOfferGrid.h"

#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Offer.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shop/ComponentOffersHeader.h"
#include "shop/ItemOffers.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/DiamondSpawn.h"
#include "ui/toolkit/InfoTouchText.h"

static constexpr float REPLACE_SECONDS = 0.15f;
static constexpr float HEADER_HEIGHT = 48;
static constexpr int HEADER_FONT_SIZE = 42;

void MenuComponentOfferGrid::AddComponents() {
	const float inner = width - 2 * spacer;
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	itemListComponent->Create(this, inner, ItemOffers::WIDTH, ItemOffers::HEIGHT, spacer, kind.slots, scale, {});
	AddRow(itemListComponent);
	for(int slot = 0; slot < kind.slots; ++slot)
		PutTile(slot, false);
	const Handle<ComponentOffersHeader> header =
		PrefabFactory::Create<ComponentOffersHeader>(PrefabFactory::COMPONENT_OFFERS_HEADER);
	header->Create(inner, HEADER_HEIGHT, HEADER_FONT_SIZE, ComponentOffersHeader::OfferStyle::REGULAR,
		GetText(kind.title), GetText("NEW_IN"));
	AddRow(header);
	GameEventManager::instance->Register(this);
}

// In place of the tile that may be there.
void MenuComponentOfferGrid::PutTile(int slot, bool isGrowing) {
	const OfferList &offers = *Player().offers.*kind.list;
	itemListComponent->RemoveItem(slot, false, 0);
	if(slot < 0 || slot >= static_cast<int>(offers.size()))
		return;
	const Handle<ItemOffers> tile = PrefabFactory::Create<ItemOffers>(PrefabFactory::ITEM_OFFERS);
	tile->Create(offers[static_cast<size_t>(slot)], menuParent->touchBaseZ, scale, isGrowing);
	itemListComponent->AddItem(tile->object, slot);
}

ItemOffers *MenuComponentOfferGrid::GetTile(int slot) const {
	const SceneObject *tile = itemListComponent->GetItem(slot);
	return tile ? tile->Get<ItemOffers>() : nullptr;
}

int MenuComponentOfferGrid::FindSlot(const Offer *offer) const {
	for(int slot = 0; slot < kind.slots; ++slot)
		if(const ItemOffers *tile = GetTile(slot); tile && tile->offer.get() == offer)
			return slot;
	return -1;
}

void MenuComponentOfferGrid::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(replaceItems < 0)
		return;
	replaceCount -= seconds;
	if(replaceCount <= 0)
		RemoveNextTile();
}

void MenuComponentOfferGrid::RemoveNextTile() {
	if(replaceItems == 0) {
		for(int slot = 0; slot < kind.slots; ++slot)
			PutTile(slot, true);
	} else
		itemListComponent->RemoveItem(replaceItems - 1, false, 0);
	SetTilesLeft(replaceItems - 1);
}

// The last of them starts to shrink.
void MenuComponentOfferGrid::SetTilesLeft(int count) {
	replaceItems = count;
	replaceCount = REPLACE_SECONDS;
	if(ItemOffers *tile = GetTile(count - 1))
		tile->SetScaleDown();
}

void MenuComponentOfferGrid::OnObjectClicked(SceneObject *object) {
	const ItemOffers *tile = object->Get<ItemOffers>();
	if(!tile || tile->offer->purchased)
		return;
	const Offer &offer = *tile->offer;
	std::string headline = tile->headerString, description = offer.GetText();
	if(offer.hasAd) {
		headline = GetText("YOUR_FREE_OFFERS_UNKNOWN_DESC");
		description.clear();
	} else if(offer.isSpecialOffer)
		headline += "<nobr>" + LocalizationManager::InBrackets(
			Fill(GetText("REDUCED"), "$NUMBER", offer.specialOfferDiscount)) + "</nobr>";
	const Vector3 place = object->WorldPosition();
	PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)->Create(headline, description,
		place.x + ItemOffers::WIDTH / 2 * scale, place.y + ItemOffers::HEIGHT / 2 * scale, InfoTouchText::FRONT);
}

void MenuComponentOfferGrid::OnEventReceived(const GameEvent &event) {
	const Offer *offer = event.eventObject.Get<Offer>();
	const int slot = FindSlot(offer);
	if(event.eventType == kind.replacedEvent)
		PutTile(event.eventObject.Number(-1), true);
	else if(event.eventType == EventType::GAME_EVENT_UPDATE_OFFER_LIST)
		SetTilesLeft(kind.slots);
	else if(slot < 0)
		return;
	else if(event.eventType == kind.takenEvent)
		PutTile(slot, true);
	else if(event.eventType == EventType::GAME_EVENT_BUY_OFFER_FINISH && offer->offerType == OfferType::OFFER_TYPE_DIAMONDS)
		ShowDiamonds(slot, offer->offerSize);
}

void MenuComponentOfferGrid::ShowDiamonds(int slot, int amount) const {
	SceneObject *cell = itemListComponent->itemList[static_cast<size_t>(slot)].slot;
	const Handle<DiamondSpawn> burst = PrefabFactory::Create<DiamondSpawn>(PrefabFactory::DIAMOND_SPAWN);
	burst->Create(cell, amount, 0.5f, 1);
	burst->object->SetParent(cell);
	burst->object->SetPosition(ItemOffers::WIDTH * 0.5f, ItemOffers::HEIGHT * 0.9f, -1);
}
