#include "progress/DailyLadder.h"

#include "engine/Chance.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestManager.h"
#include "progress/QuestTable.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/ServerConfig.h"
#include "shell/SoundManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>

static constexpr int LAST_PLACE = DailyLadder::DAILY_CHALLENGE_MAX_RANK - 1;
// The goal at the top grows by a quarter each time, in round numbers.
static constexpr int ROUND_GOAL = 250;
// Scores are worth more to beginners.
static constexpr float POINTS_PER_BASE_SCORE[] = {10, 5.8f, 4.2f, 3.5f};
// Who holds more challenge points than this earns less of them, one for every so many.
static constexpr int FULL_GAIN_LIMIT = 5000, POINTS_PER_LOST_POINT = 20;

// A value for all places up to the last one.
struct Band {
	int lastPlace;
	int value;
};

// What each place adds to the next lower one: steps of score, and gold.
static constexpr Band SCORE_STEPS[] = {{4, 12}, {10, 8}, {18, 4}, {48, 2}, {98, 1}};
static constexpr Band GOLD_STEPS[] = {{8, 2500}, {13, 1000}, {21, 500}, {29, 250}, {54, 100}, {74, 50}, {99, 20}};
static constexpr Band CHESTS[] = {{3, 5}, {11, 4}, {23, 3}, {43, 2}, {69, 1}, {99, 0}};

template <size_t SIZE>
static int ValueAt(const Band (&bands)[SIZE], int place) {
	return std::ranges::find_if(bands, [&](const Band &band) { return place <= band.lastPlace; })->value;
}

static constexpr int LAST_PLACE_WITH_BOSS = 49, LOWEST_BOSS_LEVEL = 26;

static InventoryItem BossAt(int place, int day) {
	using enum InventoryItem;
	struct Bosses {
		int lastPlace;
		InventoryItem onSecondDay, onFourthDay, otherwise;
	};
	static constexpr Bosses BOSSES[] = {
		{14, MONSTER_BOSS_MUMMY_ADVANCED, MONSTER_BOSS_GOLEM_ADVANCED, MONSTER_BOSS_DRAGON},
		{24, MONSTER_BOSS_DRAGON, MONSTER_BOSS_DRAGON, MONSTER_BOSS_GOLEM},
		{34, MONSTER_BOSS_GOLEM, MONSTER_BOSS_MUMMY, MONSTER_BOSS_MUMMY},
		{49, MONSTER_BOSS_ORC, MONSTER_BOSS_ORC, MONSTER_BOSS_ORC}};
	const Bosses &bosses = *std::ranges::find_if(BOSSES, [&](const Bosses &row) { return place <= row.lastPlace; });
	return day % 5 == 1 ? bosses.onSecondDay : day % 5 == 3 ? bosses.onFourthDay : bosses.otherwise;
}

// --- The ladder

static const QuestData *DailyQuest() {
	return Quests().GetDailyQuest();
}

static int IdOf(const QuestData &daily) {
	return daily.randomRollID - QuestFactory::DAILY_CHALLENGE_OFFSET;
}

static float BaseScore(const QuestData &daily) {
	return static_cast<float>(DAILY_CHALLENGE_ROWS[IdOf(daily)].baseScore);
}

// The award that counts from the next visit to the social tab on, when the points of the last challenge are booked.
static int AwardLevel() {
	const int points = Player().challengePoints + Player().dailyChallengeChallengeScoreGain;
	return std::clamp(points / PlayerData::CHALLENGE_POINTS_PER_RANK, 0, 3);
}

// The scores of ninety-nine others, what each place pays, and where the player stands. Gold and platinum players climb
// higher steps.
void DailyLadder::SetupDailyChallengeData(const QuestData &daily) {
	const int award = std::max(AwardLevel() - 1, 0);
	const int base = static_cast<int>((1 + 0.1f * static_cast<float>(award)) * BaseScore(daily));
	const int step = base - base % 5;
	dailyChallenges.assign(LAST_PLACE, {});
	dailyChallengePrices.assign(DAILY_CHALLENGE_MAX_RANK, {});
	int score = 0, gold = 0;
	for(int place = LAST_PLACE; place >= 0; --place) {
		DailyChallengePrices &prices = dailyChallengePrices[place];
		gold += ValueAt(GOLD_STEPS, place);
		prices.dailyChallengeGoldReward = gold;
		prices.dailyChallengeChestReward = ValueAt(CHESTS, place);
		if(place <= LAST_PLACE_WITH_BOSS) {
			prices.dailyChallengeBossLevelReward = (LAST_PLACE_WITH_BOSS - place) / 2 + LOWEST_BOSS_LEVEL;
			prices.dailyChallengeBossKindReward = BossAt(place, dailyChallengeRewardDay);
		}
		if(place < LAST_PLACE) {
			score += step * ValueAt(SCORE_STEPS, place);
			dailyChallenges[place].dailyChallengeScore = score;
		}
	}
	PlacePlayer(daily);
	SetLadderGoal(*daily.tasks[0]);
}

// Before others who have as much. A try that runs may stand higher already than the best one.
void DailyLadder::PlacePlayer(const QuestData &daily) {
	const auto firstAtMost = [&](int score) {
		return std::ranges::find_if(dailyChallenges, [&](const auto &row) { return row.dailyChallengeScore <= score; });
	};
	dailyChallenges.insert(firstAtMost(dailyChallengeBestScore),
		{dailyChallengeBestScore, Game().GetServerConfig()->userName});
	const int score = std::max(dailyChallengeBestScore, daily.isActive ? daily.tasks[0]->ammount : 0);
	dailyChallengeCurrentRank = static_cast<int>(firstAtMost(score) - dailyChallenges.begin());
}

// The score of the place above the player.
void DailyLadder::SetLadderGoal(QuestTask &task) const {
	const int above = std::max(dailyChallengeCurrentRank - 1, 0);
	const int score = dailyChallenges[above].dailyChallengeScore;
	task.maxAmmount = dailyChallengeCurrentRank > 0 ? score : std::max(task.maxAmmount, score);
}

void DailyLadder::Begin(const QuestData &daily, int day) {
	dailyChallengeRewardDay = day;
	dailyChallengeBestScore = dailyChallengeHonorPointsCollected = 0;
	SetupDailyChallengeData(daily);
}

void DailyLadder::PostLoadGame(const QuestData *daily) {
	dailyChallengePersonalBest.resize(MAX_DAILY_CHALLENGES);
	if(daily)
		SetupDailyChallengeData(*daily);
}

// At the top there is nobody left to beat: there the goal grows, and each time it is reached honours the player.
void DailyLadder::ClimbLadder(QuestTask &task) {
	while(task.ammount >= task.maxAmmount) {
		const bool wasFirst = dailyChallengeCurrentRank <= 0;
		dailyChallengeCurrentRank = std::max(dailyChallengeCurrentRank - 1, 0);
		if(dailyChallengeCurrentRank > 0) {
			SetLadderGoal(task);
			continue;
		}
		task.maxAmmount = static_cast<int>(task.maxAmmount * 1.25) / ROUND_GOAL * ROUND_GOAL;
		if(wasFirst && Achievements().GetStatueLevel() >= 1) {
			Achievements().AddHonorPoints(AchievementManager::HONOR_PER_RANK_ONE_PLUS_DAILY);
			dailyChallengeHonorPointsCollected += AchievementManager::HONOR_PER_RANK_ONE_PLUS_DAILY;
			Play(SFX::TREASURE_MEDIUM);
			Game().GetBottomBarManager()->AddDailyHonor();
		}
		return;
	}
}

// The best try counts, so its result is the one that stays on the card.
void DailyLadder::EndTry(const QuestData &daily) {
	int &result = daily.tasks[0]->ammount;
	if(result > dailyChallengeBestScore) {
		dailyChallengeBestScore = result;
		SetupDailyChallengeData(daily);
	}
	result = dailyChallengeBestScore;
}

// --- Prizes and points

// Some chests are better than the place on the ladder says: each few days for platinum players, and by luck with the
// achievement for it.
static bool IsChestRaised(PlayerData &player, bool &isAwardBonus) {
	static constexpr int PLATINUM = 3;
	if(player.challengeRank >= PLATINUM && --player.treasureRoom->treasureBonusCountdown <= 0) {
		player.treasureRoom->treasureBonusCountdown = Chance::Rules().Range(2, 7);
		return isAwardBonus = true;
	}
	const int chance = Achievements().GetAchievementReward(AchievementReward::BONUS_DAILY_CHALLENGE_TREASURE_CHANCE);
	if(Chance::Rules().Range(0, 100) >= chance)
		return false;
	if(player.challengeRank >= PLATINUM)
		++player.treasureRoom->treasureBonusCountdown;
	return true;
}

// The loot waits in the player's record until the chest's screen has shown it.
void DailyLadder::PayDailyChallenge(const QuestData &daily) {
	static constexpr int GOLD = 2, BOSS_BONUS = 5;
	PlayerData &player = Player();
	const DailyChallengePrices &prices = dailyChallengePrices[dailyChallengeCurrentRank];
	const int award = player.challengeRank;
	std::shared_ptr<TreasureData> chest;
	bool isAwardBonus = false;
	if(const int tier = prices.dailyChallengeChestReward)
		chest = TreasureData::CreateChest(IsChestRaised(player, isAwardBonus) ? tier + 1 : tier, player.cityLevel);
	int &best = dailyChallengePersonalBest[IdOf(daily)];
	best = std::max(best, dailyChallengeBestScore);
	const int bossLevel = prices.dailyChallengeBossLevelReward;
	player.SetDailyChallengeData(prices.dailyChallengeGoldReward, award >= 1 ? 5 * award + 15 : 0,
		prices.dailyChallengeBossKindReward, bossLevel, bossLevel >= 1 && award >= GOLD ? BOSS_BONUS : 0,
		prices.dailyChallengeChestReward, isAwardBonus,
		std::max(GetDailyChallengePointsResult(&player, dailyChallengeBestScore), 0));
	if(dailyChallengeCurrentRank == 0)
		Achievements().AddValue(AchievementType::TOTAL_DAILY_CHALLENGE_RANK_1, 1);
	Game().CreateTreasureCollect(chest.get());
}

// From the first award on, each point that the player holds already makes the next ones dearer.
static float LostPoints(const PlayerData &player) {
	return static_cast<float>(std::max(player.challengePoints, FULL_GAIN_LIMIT) - FULL_GAIN_LIMIT) / POINTS_PER_LOST_POINT;
}

static float PointsPerBaseScore(const PlayerData &player) {
	return POINTS_PER_BASE_SCORE[std::clamp(player.challengeRank, 0, 3)];
}

int DailyLadder::GetDailyChallengePointsResult(const PlayerData *player, int value) const {
	const QuestData *daily = DailyQuest();
	if(!daily || value == 0)
		return 0;
	const float points = PointsPerBaseScore(*player) * static_cast<float>(value) / BaseScore(*daily);
	return static_cast<int>(std::floor(points - LostPoints(*player)));
}

int DailyLadder::GetScoreForImprovement(const PlayerData *player) const {
	const QuestData *daily = DailyQuest();
	return daily ? static_cast<int>(std::floor(BaseScore(*daily) / PointsPerBaseScore(*player) * (LostPoints(*player) + 1)))
		: 0;
}

int DailyLadder::GetDailyChallengeTodaysPersonalBest() const {
	const QuestData *daily = DailyQuest();
	return daily ? dailyChallengePersonalBest[IdOf(*daily)] : 0;
}
