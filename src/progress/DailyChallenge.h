#pragma once

#include "buildings/InventoryItem.h"

#include <string>

// A row of the day's ladder.
struct DailyChallenge {
	int dailyChallengeScore = 0;
	// Only the player's own row has a name.
	std::string dailyChallengeDisplayName;
};

// What a place of the ladder pays.
struct DailyChallengePrices {
	int dailyChallengeGoldReward = 0;
	// Tier of the chest, 0 for none.
	int dailyChallengeChestReward = 0;
	// Level of the boss, 0 for none.
	int dailyChallengeBossLevelReward = 0;
	InventoryItem dailyChallengeBossKindReward = InventoryItem::NONE;
};
