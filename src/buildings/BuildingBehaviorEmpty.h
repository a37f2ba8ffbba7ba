#pragma once

#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingType.h"

// A ruin where something may be built: in town, among the dungeons, or outside.
class BuildingBehaviorEmpty : public BuildingBehavior {
public:
	explicit BuildingBehaviorEmpty(BuildingType type) : type(type) {}
	void Init() override;
	float GetValueForHero(HeroData *) override { return 0; }

private:
	BuildingType type;
};
