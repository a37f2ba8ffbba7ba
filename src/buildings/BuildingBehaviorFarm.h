#pragma once

#include "buildings/BuildingBehavior.h"

// Makes what dungeons need: monsters of one family, or loot. No hero ever comes here.
class BuildingBehaviorFarm : public BuildingBehavior {
public:
	void RemoveItem(InventoryItemData *item) override;
	float GetValueForHero(HeroData *) override { return 0; }
};
