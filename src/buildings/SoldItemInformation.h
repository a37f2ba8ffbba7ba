#pragma once

#include "engine/Record.h"

#include <memory>

class BuildingData;
class HeroData;
class InventoryItemData;

// Travels with the news that a hero has bought something.
class SoldItemInformation : public Record {
public:
	std::shared_ptr<BuildingData> buildingData;
	std::shared_ptr<HeroData> heroData;
	std::shared_ptr<InventoryItemData> itemSold;
	int goldGained = 0;
	int bonusGold = 0;
};
