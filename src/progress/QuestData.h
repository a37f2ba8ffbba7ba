#pragma once

#include "engine/Record.h"
#include "progress/QuestTypes.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class QuestTask;
class TreasureData;

// A quest with its tasks, its clock and its reward.
class QuestData : public Record {
public:
	// What the quest pays at the chosen difficulty.
	int GetXpReward() const { return static_cast<int>((1 + 0.5f * difficulty) * xpReward); }
	int GetHonorPointsReward() const {
		return difficulty >= 0 && difficulty < static_cast<int>(honorPointsReward.size()) ? honorPointsReward[difficulty] : 0;
	}

	// The tasks in the order added.
	std::vector<std::shared_ptr<QuestTask>> tasks;
	// Base experience reward.
	int xpReward = 0;
	// Gold paid at finishing.
	int goldReward = 0;
	// The reward chest for each difficulty: 3 entries for a timed quest, 1 entry for every other kind.
	std::vector<std::shared_ptr<TreasureData>> treasureReward;
	// Progress is counted only while true.
	bool isActive = false;
	// All tasks are solved.
	bool isSolved = false;
	// The time limit ran out before the quest was solved.
	bool isFailed = false;
	// The reward has been paid (or the quest was changed).
	bool isFinished = false;
	// The player replaced the quest.
	bool isChanged = false;
	int difficulty = 0;
	// The quest manager finishes the quest when autoCollectTimer runs out.
	bool startAutoCollect = false;
	// Countdown to automatic finishing.
	float autoCollectTimer = 0;
	// Age of the quest.
	float lifeTime = 0;
	// True for timed quests, the daily challenge and the super-trader challenge.
	bool hasTimeLimit = false;
	// The full time limit.
	float timeLimitMax = 0;
	float timeLeft = 0;
	// Catalogue id: -1 none.
	int randomRollID = 0;
	// Daily challenge only: the start of the next challenge day.
	int64_t dailyChallengeEndTime = 0;
	// Localised header shown in the quest block.
	std::string headerString;
	QuestType questType = QuestType::TUTORIAL_MISSION;
	// Timed quests only (3 entries, one per difficulty).
	std::vector<int> honorPointsReward;
	// While true no progress trigger touches the quest.
	bool lockedForProgress = false;
};
