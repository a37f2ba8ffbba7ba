#pragma once

#include "engine/Record.h"

#include <memory>

class BuildingData;
class InventoryItemData;

// Travels with the news that a monster or a piece of loot has earned experience.
class ItemAPInformation : public Record {
public:
	std::shared_ptr<BuildingData> buildingData;
	std::shared_ptr<InventoryItemData> inventoryItemData;
	int apGained = 0;
};
