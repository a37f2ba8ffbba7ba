#pragma once

#include "buildings/BuildingBehavior.h"

// Where royal employees live. It trades nothing.
class BuildingBehaviorCastle : public BuildingBehavior {
public:
	int GetMaxEmployeeSlots() const override;
	void AddItem(InventoryItemData *) override {}
	void RemoveItem(InventoryItemData *) override {}
	float GetValueForHero(HeroData *) override { return 0; }
};
