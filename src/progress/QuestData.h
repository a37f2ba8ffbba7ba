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
	// Seconds that a quest with a time limit runs.
	static constexpr float TIME_LIMIT = 300;

	QuestData() = default;
	// Without tasks and texts yet. Quests with a time limit wait until the player starts them.
	QuestData(QuestType type, int randomRollID);

	void AddTask(const std::shared_ptr<QuestTask> &task);
	// None when all are solved.
	QuestTask *GetFirstUnsolvedTask() const;

	// What sort of quest it is, and its title.
	std::string GetHeaderString() const;

	// What the quest pays at the chosen difficulty.
	int GetXpReward() const { return static_cast<int>((1 + 0.5f * difficulty) * xpReward); }
	int GetHonorPointsReward() const {
		return difficulty >= 0 && difficulty < std::ssize(honorPointsReward) ? honorPointsReward[difficulty] : 0;
	}
	// The chest, or none.
	TreasureData *GetTreasureReward() const;
	// Rolls the chests, one for each difficulty, and the honour.
	void SetTreasureReward(float overAverageScale);

	// Back to before the start.
	void ResetQuest();
	// After a task has moved on: is it solved, and with it the quest?
	void UpdateSolved(QuestTask &task);
	// Pays everything, unless the player has changed the quest.
	void FinishQuestAndCheckReward();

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
	int randomRollID = -1;
	// Daily challenge only: the start of the next challenge day.
	int64_t dailyChallengeEndTime = 0;
	// Key of the title, so that it follows the player's language.
	std::string headerString;
	QuestType questType = QuestType::TUTORIAL_MISSION;
	// Timed quests only (3 entries, one per difficulty).
	std::vector<int> honorPointsReward;
	// While true no progress trigger touches the quest: its time ran out during an absence that is being caught up.
	bool lockedForProgress = false;
	// Begun after an absence that still has to be caught up with, and none of its business.
	bool isNewerThanAbsence = false;
};
