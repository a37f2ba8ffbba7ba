#pragma once

#include "engine/Record.h"
#include "progress/AchievementTypes.h"

#include <string>

struct AchievementRow;

// One long-term goal, and how far the player has come.
class AchievementData : public Record {
public:
	AchievementData() = default;
	explicit AchievementData(const AchievementRow &row);

	int uniqueID = 0;
	// What is counted, and how much of it is needed.
	AchievementType achievementType{};
	int amountRequirement = 0;
	// Only buildings, employees or a town of this level count; -1 where levels don't matter.
	int levelRequirement = 0;
	int amount = 0;
	// The goal was reached once, even if the count has fallen since.
	bool achieved = false;
	// The player has taken the reward. From then on its bonus acts.
	bool collected = false;
	// The statue must have this level before the achievement can be collected.
	int statueLevel = 0;
	int honorPoints = 0;
	AchievementReward rewardType{};
	int rewardAmount = 0;
	// The picture below "GFX/Items/achievements/".
	std::string gfx;
	std::string descriptionText;
	std::string rewardText;
};
