#pragma once

#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingType.h"

struct FarmRow;

// Makes what dungeons need: monsters of one family, or loot. No hero ever comes here.
class BuildingBehaviorFarm : public BuildingBehavior {
public:
	explicit BuildingBehaviorFarm(BuildingType type);
	void Init() override;
	void RemoveItem(InventoryItemData *iid) override;
	float GetValueForHero(HeroData *) override { return 0; }
	std::string GetInventoryUseDescription() const override;

private:
	const FarmRow &row;
};
