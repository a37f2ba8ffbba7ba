/*
 * Takes an item out of stock and then rates what is left: nothing gives warning level 2; too few
 * entries for a larger inventory, or too many failed services, give level 1. Without a building no
 * warning is set.
 */
#include "buildings/BuildingBehaviorFarm.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "shell/GameManager.h"

void BuildingBehaviorFarm::RemoveItem(InventoryItemData *item) {
	parent->RemoveInventoryItem(item);
	if(!parent->building)
		return;
	const int slots = parent->inventorySlotsSize;
	const float left = static_cast<float>(parent->inventoryList.size());
	if(parent->inventoryList.empty())
		parent->building->SetWarningLevel(2);
	else if((slots > GameManager::INVENTORY_WARN_MIN_SIZE
			&& GameManager::INVENTORY_WARN_LIMIT * static_cast<float>(slots) > left)
			|| parent->noServiceCounter >= BuildingData::BAD_SERVICE_WARN_LIMIT)
		parent->building->SetWarningLevel(1);
}
