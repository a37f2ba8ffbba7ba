#include "buildings/BuildingManager.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"

// What employees made while the player was away: each his own items, one after the other.

static void FinishAway(const std::shared_ptr<InventoryItemData> &item, EmployeeData *maker) {
	GameManager &game = Game();
	item->productionTime = 0;
	item->inProductionQueue = item->inProduction = false;
	item->isReady = true;
	if(maker)
		maker->workItem = nullptr;
	if(item->inventoryItem == InventoryItem::UNICORN_FOOD) {
		item->deleteMe |= Player().unicornFood + game.tmpUnicornFoodCount < PlayerData::MAX_UNICORN_FOOD;
		++game.tmpUnicornFoodCount;
	}
	Quests().TriggerProduceEvent(item.get());
}

void BuildingManager::StartOfflineSimulation(float seconds) {
	for(const std::shared_ptr<BuildingData> &building : buildingList)
		for(const std::shared_ptr<EmployeeData> &maker : building->employees) {
			float left = seconds;
			for(const std::shared_ptr<InventoryItemData> &item : building->inventoryList) {
				if(left <= 0)
					break;
				if(item->isReady || item->productionTime <= 0 || item->producedBy.Get() != maker.get())
					continue;
				const float needed = item->GetProductionTime();
				if(left < needed)
					item->productionTime -= left * item->GetProductionSpeedModifier();
				else
					FinishAway(item, maker.get());
				left -= needed;
			}
		}
	UpdateBuildingWarningStatus();
}
