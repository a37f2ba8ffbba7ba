#include "buildings/BuildingData.h"

#include "buildings/BuildingManager.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"

#include <algorithm>

// What lies in stock, what is made again, and how a dungeon refills itself.

static constexpr int MOST_REPRODUCTION_SLOTS = 20;
// While a boss is there, monsters hurt more than this are left to the heroes.
static constexpr float HURT = 0.9f;

void BuildingData::AddInventoryItem(InventoryItemData *item) {
	inventoryList.push_back(Share(item));
}

InventoryItemData *BuildingData::FindItemByID(int id) const {
	const auto found = std::ranges::find_if(inventoryList, [&](const auto &item) { return item && item->uniqueID == id; });
	return found == inventoryList.end() ? nullptr : found->get();
}

void BuildingData::FreeReproductionSlot(InventoryItemData *item) {
	item->reproduceMe = false;
	reproductionSlotsUsed = std::max(reproductionSlotsUsed - 1, 0);
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, this);
}

// A flagged item is made again by whoever made it, if he still works here.
void BuildingData::RemoveInventoryItem(InventoryItemData *itemData) {
	const std::shared_ptr<InventoryItemData> item = Share(itemData);
	const auto found = std::ranges::find(inventoryList, item);
	if(!item || found == inventoryList.end())
		return;
	inventoryList.erase(found);

	if(item->reproduceMe) {
		const bool isProducerHere = item->producedBy && FindEmployeeByID(item->producedBy->uniqueID);
		if(item->isReady && isProducerHere) {
			item->inventoryItem = AsFresh(item->inventoryItem);
			Buildings().ReproduceInventoryItem(this, item.get());
		} else
			FreeReproductionSlot(item.get());
	}
	if(item->inProduction && item->producedBy && item->producedBy->workItem == item)
		item->producedBy->workItem = nullptr;
	if(IsBossKind(item->inventoryItem))
		bossCount = std::max(bossCount - 1, 0);
	RefillDungeon(*item);
}

void BuildingData::RemoveAllItems() {
	while(!inventoryList.empty()) {
		if(inventoryList.back())
			RemoveInventoryItem(inventoryList.back().get());
		else
			inventoryList.pop_back();
	}
}

int BuildingData::GetAvailableDungeons() const {
	return GetBuildingTypeRow(bType).dungeons;
}

int BuildingData::GetDungeonBit(BuildingType dungeon) {
	const bool isDungeon = dungeon >= BuildingType::DUNGEON_1 && dungeon <= BuildingType::DUNGEON_4;
	return isDungeon ? AUTO_MOVE_DUNGEON1 << (static_cast<int>(dungeon) - static_cast<int>(BuildingType::DUNGEON_1)) : 0;
}

void BuildingData::ToggleAutoMove(BuildingType dungeon) {
	automoveFlags ^= GetDungeonBit(dungeon) & GetAvailableDungeons();
}

void BuildingData::ToggleAllAutoMove() {
	automoveFlags = automoveFlags ? 0 : GetAvailableDungeons();
}

// With the royal mover in the castle, farms send a new monster or new loot for what was used up: the same kind if they
// have it, of the highest level.
void BuildingData::RefillDungeon(const InventoryItemData &removed) {
	BuildingManager &buildings = Buildings();
	if(bGroup != BuildingGroup::DUNGEON || isStored || removed.deletedByUser
			|| removed.inventoryItem == InventoryItem::UNICORN_FOOD
			|| !buildings.HasActiveCastleEmployee(EmployeeManager::ROYAL_AUTOMOVE))
		return;
	const int dungeon = GetDungeonBit(bType);
	const bool isLoot = IsLootKind(removed.inventoryItem);
	const BuildingGroup source = isLoot ? BuildingGroup::LOOT_FACTORY : BuildingGroup::MONSTER_FARM;

	std::shared_ptr<BuildingData> from;
	std::shared_ptr<InventoryItemData> best;
	for(const std::shared_ptr<BuildingData> &farm : buildings.buildingList) {
		if(farm->bGroup != source || farm->isStored || farm->isClosed || !(farm->automoveFlags & dungeon))
			continue;
		for(const std::shared_ptr<InventoryItemData> &item : farm->inventoryList) {
			if(!item || !item->isReady || item->deleteMe
					|| !(isLoot ? IsLootKind(item->inventoryItem) : IsMonsterKind(item->inventoryItem)))
				continue;
			const bool isSame = item->inventoryItem == removed.inventoryItem;
			const bool isBestSame = best && best->inventoryItem == removed.inventoryItem;
			if(isSame ? !isBestSame || item->level > best->level : !isBestSame) {
				best = item;
				from = farm;
			}
		}
	}
	if(!best)
		return;
	from->RemoveItem(best.get());
	best->reproduceMe = false;
	best->currentLocation = this;
	AddItem(best.get());
	// The player may be looking at the farm's shelves, or into another dungeon.
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED, from);
	GameEventManager::SendEvent(EventType::GAME_EVENT_REQUEST_DUNGEON_SELECT_UPDATE_INVENTORY_LIST);
}

bool BuildingData::IsStockLow() const {
	const float slots = static_cast<float>(inventorySlotsSize), items = static_cast<float>(inventoryList.size());
	return inventorySlotsSize >= GameManager::INVENTORY_WARN_MIN_SIZE && GameManager::INVENTORY_WARN_LIMIT * slots > items;
}

int BuildingData::GetReproductionSlots() const {
	if(reproductionSlots == 0)
		return 0;
	const AchievementManager &achievements = Achievements();
	return std::min(reproductionSlots + achievements.GetAchievementReward(AchievementReward::BONUS_PRODUCTION_REPRODUCTION),
		MOST_REPRODUCTION_SLOTS);
}

// Border 0 clears everything and ends reproduction; any other border clears ready items up to that level, which are then
// made anew.
void BuildingData::DeleteAllDeleteBorderItems() {
	for(const std::shared_ptr<InventoryItemData> &item : inventoryList) {
		const bool isSparedKind = item->inventoryItem == InventoryItem::UNICORN_FOOD
			|| (bGroup == BuildingGroup::DUNGEON && IsLootKind(item->inventoryItem));
		if(deleteBorder > 0 && (item->level > deleteBorder || isSparedKind || !item->isReady))
			continue;
		if(bossCount > 0 && IsMonsterKind(item->inventoryItem) && !IsBossKind(item->inventoryItem)
				&& item->monsterHP < HURT * item->monsterMaxHP)
			continue;
		item->deleteMe = true;
		item->deletedByUser = true;
		if(deleteBorder == 0 && item->reproduceMe && item->currentLocation)
			item->currentLocation->FreeReproductionSlot(item.get());
	}
}
