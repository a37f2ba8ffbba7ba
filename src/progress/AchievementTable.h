#pragma once

#include "progress/AchievementTypes.h"

// One long-term goal: what counts, how much of it is needed, and what it brings.
struct AchievementRow {
	int id;
	const char *gfx;
	AchievementType type;
	int amountRequirement;
	// Only buildings, employees or a town of this level count; -1 where levels don't matter.
	int levelRequirement;
	AchievementReward rewardType;
	int rewardAmount;
	int honorPoints;
	// The statue must have this level before the achievement can be collected.
	int statueLevel;
};

extern const AchievementRow ACHIEVEMENTS[39];
