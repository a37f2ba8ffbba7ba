#pragma once

#include "buildings/BuildingBehavior.h"

// A ruin where something may be built: in town, among the dungeons, or outside.
class BuildingBehaviorEmpty : public BuildingBehavior {
public:
	void Init() override;
	float GetValueForHero(HeroData *) override { return 0; }
};
