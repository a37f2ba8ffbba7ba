// What shows on and below the tiles of a grid: the slot for sale with its price, coins, experience and splashes.

#include "shell/NumberText.h"
#include "ui/toolkit/ComponentBaseItemList.h"

#include "buildings/BuildingData.h"
#include "buildings/ItemAPInformation.h"
#include "buildings/ItemSplashInformation.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/SoundManager.h"
#include "ui/building/ItemInventoryItem.h"
#include "ui/toolkit/AdditionalItemSlot.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/GoldFX.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/SplashFX.h"
#include "ui/toolkit/TextFX.h"

#include <algorithm>

static constexpr float PRICE_FONT_SIZE = 28;
static constexpr float PRICE_FADE_SPEED = 4;
static constexpr float PLUS_FIRST_SCALE = 0.1f;
static constexpr float PLUS_SPEED = 6;
// Gold is shown in coins of this value; a smaller remainder waits in the cell.
static constexpr int GOLD_A_COIN = 5;
static constexpr float BONUS_DELAY = 1;

void ComponentBaseItemList::AddAdditionalItemSlot(EventType type, int level, int price, int ap) {
	// The order matters. The handle must be set before AddCell so that LayOut reserves room for
	// the price and Place recognises the plus, and plusScale must be set by then because PlacePlus
	// uses it. SetInfoText comes last since it reads the place of the last cell.
	additionalItemSlot = PrefabFactory::Create<AdditionalItemSlot>(PrefabFactory::ADDITIONAL_ITEM_SLOT);
	additionalItemSlot->Create(type, buildingData.get(), level, price, ap, scaledItemWidth, scaledItemHeight, scale,
		menuComponentParent->menuParent->touchBaseZ);
	additionalItemSlotEvent = type;
	plusScale = PLUS_FIRST_SCALE;
	AddCell(additionalItemSlot->object);
	SetInfoText(level, price);
}

// Under the plus, but never over the edge of the grid.
void ComponentBaseItemList::SetInfoText(int level, int price) {
	// Both colours start fully transparent; UpdateFontColor raises their alpha.
	priceTagFaceColor = {1, 1, 1, 0};
	priceTagOutlineColor = {0.5f, 0.5f, 0.5f, 0};
	const std::string colon = LocalizationManager::GetColon();
	std::string line;
	// A missing level outranks the price, so even a free slot first names the level it requires.
	if(buildingData->level < level)
		line = GetText("REQUIRES") + colon + LocalizationManager::WithLevel(buildingData->GetBuildingName(), level);
	else if(price <= 0) {
		line = GetText("EXPAND_FOR_FREE");
		priceTagFaceColor = {0.5f, 1, 0.5f, 0};
	} else
		line = GetText("COSTS") + colon + GetNumberText(price) + " " + LocalizationManager::GetTextInside("GOLD");

	const Vector3 &plus = itemList.back().targetBasePosition;
	const float middle = plus.x + scaledItemWidth / 2;
	const float y = plus.y - ADD_SLOT_INFO_TEXT_HEIGHT / 2 - spacer / 2;
	slotInfoText = Elements::AddText(object, line, {middle, y, -0.1f}, {.size = PRICE_FONT_SIZE,
		.alignment = TextAlignment::CENTER, .face = priceTagFaceColor, .outline = priceTagOutlineColor});
	const float half = Elements::TextWidth(*slotInfoText) / 2;
	// Keeps half the text's width free on either side. In a grid 400 wide with half at 120, a
	// middle of 60 becomes 120 and one of 350 becomes 280. If the text is wider than the grid, the
	// left edge wins and the text runs over on the right.
	slotInfoText->SetPosition(std::max(std::min(middle, width - half), half), y, -0.1f);
}

// The grid's own Update does not call this; whoever owns the grid must, or the price stays
// transparent. At speed 4 the fade takes a quarter of a second.
void ComponentBaseItemList::UpdateFontColor(float seconds) {
	if(priceTagFaceColor.a >= 1 || !slotInfoText)
		return;
	priceTagFaceColor.a = priceTagOutlineColor.a = std::min(priceTagFaceColor.a + PRICE_FADE_SPEED * seconds, 1.f);
	slotInfoText->AddText().SetAlpha(priceTagFaceColor.a);
}

void ComponentBaseItemList::GrowPlus(float seconds) {
	if(!additionalItemSlot || plusScale >= 1)
		return;
	// From 0.1 at speed 6, full size is reached after 0.15 seconds.
	plusScale = std::min(plusScale + PLUS_SPEED * seconds, 1.f);
	PlacePlus(itemList.back());
}

// The plus grows from the middle of its cell.
void ComponentBaseItemList::PlacePlus(const BaseItemStruct &cell) {
	// The object is placed by its corner, so half of the missing size is added on each axis. In a
	// cell 100 wide, a scale of 0.5 shifts it by 25.
	additionalItemSlot->object->SetScale(plusScale, plusScale, 1);
	additionalItemSlot->object->SetPosition(cell.targetBasePosition.x + scaledItemWidth * (1 - plusScale) / 2,
		cell.targetBasePosition.y + scaledItemHeight * (1 - plusScale) / 2, 0);
}

void ComponentBaseItemList::UpdateAdditionalItemSlot(int level, int price, int ap) {
	// With a price other than 0, the plus is rebuilt only when the building's level has crossed
	// the needed one. With a price of 0 it is rebuilt on each call.
	if(!additionalItemSlot || (price != 0 && additionalItemSlot->isAvailable == (buildingData->level >= level)))
		return;
	RemoveAdditionalItemSlot(false, 0);
	// The event was kept from the first call, and the new plus grows and fades in from the start
	// again.
	AddAdditionalItemSlot(additionalItemSlotEvent, level, price, ap);
}

void ComponentBaseItemList::RemoveAdditionalItemSlot(bool replaceWithItemSlot, int apGained) {
	if(!additionalItemSlot)
		return;
	// The handle is cleared first so that the layouts below no longer reserve room for the price
	// or look for a plus. The object itself goes with its cell, since it is that cell's slot.
	additionalItemSlot = nullptr;
	slotInfoText->Destroy();
	RemoveCell();
	if(!replaceWithItemSlot) {
		LayOut();
		return;
	}
	// AddItemSlot does the layout itself, so this path needs no call of its own.
	SceneObject *slot = AddItemSlot();
	if(apGained > 0) {
		// The text hangs on the new slot rather than on the grid, so it moves along if the slot is
		// placed anew.
		const Handle<TextFX> text = AddXPText(apGained, slot, {scaledItemWidth / 2, scaledItemHeight / 2, -0.5f}, 0.9f);
		text->SetTextMode(1.5f, 75);
	}
}

Handle<TextFX> ComponentBaseItemList::AddXPText(int xp, SceneObject *parent, Vector3 place, float textScale) {
	const auto text = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	text->Create("+ " + GetNumberText(xp) + " " + GetText("RP"), 1);
	text->object->SetParent(parent);
	text->object->SetPosition(place);
	text->object->SetScale(textScale, textScale, 1);
	// The list lets RemoveEffects end texts early; UpdateEffects drops the entries whose text is
	// gone.
	xpFXList.push_back(text);
	return text;
}

void ComponentBaseItemList::AddGoldForGoldFX(int index, int value) {
	// Amounts only add up here and UpdateEffects turns them into coins; an index outside the grid
	// is ignored.
	if(BaseItemStruct *cell = Cell(index))
		cell->gold += value;
}

void ComponentBaseItemList::AddBonusGoldForGoldFX(int index, int value) {
	if(BaseItemStruct *cell = Cell(index)) {
		cell->bonusGold += value;
		// Each further bonus restarts the wait for the whole sum collected so far.
		cell->bonusDelay = BONUS_DELAY;
	}
}

static bool Shows(const ComponentBaseItemList::BaseItemStruct &cell, const std::shared_ptr<InventoryItemData> &item) {
	const ItemInventoryItem *tile = cell.item ? cell.item->Get<ItemInventoryItem>() : nullptr;
	// Compares the shared pointers, so two separate items with equal contents do not match.
	return tile && tile->inventoryItemData == item;
}

void ComponentBaseItemList::AddXpForXpFX(const ItemAPInformation &information) {
	if(information.buildingData != buildingData)
		return;
	for(BaseItemStruct &cell : itemList)
		if(Shows(cell, information.inventoryItemData)) {
			// Gains that arrive before the next update merge into one text, and only the first
			// tile showing the item gets them.
			cell.xp += information.apGained;
			return;
		}
}

void ComponentBaseItemList::AddSplashFX(const ItemSplashInformation &information) {
	if(information.buildingData != buildingData || !Game().IsMenuForgeActive(buildingData.get()))
		return;
	for(const BaseItemStruct &cell : itemList) {
		if(!Shows(cell, information.inventoryItemData))
			continue;
		const bool isKill = information.bigSplash;
		const auto splash = PrefabFactory::Create<SplashFX>(PrefabFactory::SPLASH_FX);
		splash->Create(isKill ? 0.8f : 0.6f, isKill ? 1.65f : 1);
		splash->object->SetParent(object);
		// Starts from the tile's drawn position, so a splash on a sliding tile appears where the
		// tile is seen; coins use the cell's place instead.
		splash->object->SetPosition(cell.item->Position() + Vector3{scaledItemWidth / 2, scaledItemHeight / 2, -2});
		Play(isKill ? SFX::KILL_SPLASH : SFX::SPLASH_1);
	}
}

void ComponentBaseItemList::UpdateEffects(float seconds) {
	for(BaseItemStruct &cell : itemList) {
		// The delay runs only while a bonus is waiting, and the exchange empties the bonus so that
		// it is paid over once.
		if(cell.bonusGold > 0 && (cell.bonusDelay -= seconds) <= 0)
			cell.gold += std::exchange(cell.bonusGold, 0);
		// At most one coin per cell and update, so larger sums trickle out. With 12 gold, two
		// updates release a coin each and the remaining 2 wait for more.
		if(cell.gold >= GOLD_A_COIN)
			AddCoin(cell);
		if(cell.xp > 0)
			AddXPText(std::exchange(cell.xp, 0), object,
				cell.targetBasePosition + Vector3{scaledItemWidth / 2, 0.75f * scaledItemHeight, -2}, 0.85f);
	}
	// Coins only report that they are done, so they are destroyed here; an entry leaves the list
	// once its handle is empty.
	std::erase_if(goldFXList, [](const Handle<GoldFX> &coin) {
		if(coin && coin->animationDone)
			coin->object->Destroy();
		return !coin;
	});
	std::erase(xpFXList, nullptr);
}

// The more coins are waiting, the wider they spread.
void ComponentBaseItemList::AddCoin(BaseItemStruct &cell) {
	// With 40 gold waiting the spread is 15 + 10 = 25, so the coin starts up to 25 units left or
	// right of the middle.
	const int spread = 15 + cell.gold / 4;
	const float x = Chance::Looks().Whole(-spread, spread);
	const auto coin = PrefabFactory::Create<GoldFX>(PrefabFactory::GOLD_FX);
	coin->CreateGold();
	coin->SetupForShop(0);
	coin->object->SetParent(object);
	coin->object->SetPosition(cell.targetBasePosition + Vector3{x + scaledItemWidth / 2, scaledItemHeight / 4, -0.5f});
	goldFXList.push_back(coin);
	cell.gold -= GOLD_A_COIN;
}

// Ends the effects already on show. Gold and experience still waiting in the cells are kept.
void ComponentBaseItemList::RemoveEffects() {
	for(const Handle<GoldFX> &coin : goldFXList)
		if(coin)
			coin->object->Destroy();
	for(const Handle<TextFX> &text : xpFXList)
		if(text)
			text->object->Destroy();
	goldFXList.clear();
	xpFXList.clear();
}
