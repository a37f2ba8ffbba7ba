#pragma once

#include "progress/DailyChallenge.h"

#include <vector>

class PlayerData;
class QuestData;
class QuestTask;

// The ladder of the daily challenge: the scores of a hundred places, what they pay, and how high the player has climbed.
class DailyLadder {
public:
	static constexpr int MAX_DAILY_CHALLENGES = 8;
	static constexpr int DAILY_CHALLENGE_MAX_RANK = 100;

	// A new day's challenge: the player starts at the foot.
	void Begin(const QuestData &daily, int day);
	void PostLoadGame(const QuestData *daily);
	// The task has reached the score of the place above.
	void ClimbLadder(QuestTask &task);
	// The time of a try is up.
	void EndTry(const QuestData &daily);
	void PayDailyChallenge(const QuestData &daily);

	// What a score is worth today in challenge points, and the score that earns one more.
	int GetDailyChallengePointsResult(const PlayerData *player, int value) const;
	int GetScoreForImprovement(const PlayerData *player) const;
	int GetDailyChallengeTodaysPersonalBest() const;

	// The player's place, 0 is the first.
	int dailyChallengeCurrentRank = 0;
	int dailyChallengeBestScore = 0;
	int dailyChallengeHonorPointsCollected = 0;
	int dailyChallengeRewardDay = 0;
	// The best score ever in each challenge.
	std::vector<int> dailyChallengePersonalBest = std::vector<int>(MAX_DAILY_CHALLENGES);

	// Made anew from the day after each load.
	std::vector<DailyChallenge> dailyChallenges;
	std::vector<DailyChallengePrices> dailyChallengePrices;

private:
	void SetupDailyChallengeData(const QuestData &daily);
	void PlacePlayer(const QuestData &daily);
	void SetLadderGoal(QuestTask &task) const;
};
