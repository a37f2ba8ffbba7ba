#pragma once

#include "engine/Record.h"

#include <memory>

class BuildingData;
class InventoryItemData;

// Travels with the news that a monster was hit.
class ItemSplashInformation : public Record {
public:
	std::shared_ptr<BuildingData> buildingData;
	std::shared_ptr<InventoryItemData> inventoryItemData;
	// The hit has killed it.
	bool bigSplash = false;
};
