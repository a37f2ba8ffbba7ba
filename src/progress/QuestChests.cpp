#include "progress/QuestData.h"

#include "engine/Chance.h"
#include "progress/AchievementManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"

#include <algorithm>

// The chests that a quest promises.

static constexpr int BEST_LUCK = 99, SUPER_LUCK = 96;
static constexpr float BONUS_PER_DIFFICULTY = 0.25f;

// How good a chest can be by the level of the town, from 4 or less on.
static constexpr struct {
	int low, high;
} LUCK[] = {{0, 20}, {0, 40}, {10, 50}, {20, 80}, {30, 90}, {30, 100}, {30, 100}, {35, 100}};

// Up to that luck it is this chest, and the one for the next difficulty has so much more.
static constexpr struct {
	int luck, tier, step;
} CHESTS[] = {{19, TreasureData::WOODEN, 15}, {39, TreasureData::BRONZE, 15}, {59, TreasureData::SILVER, 15},
	{69, TreasureData::SILVER, 10}, {84, TreasureData::GOLD, 10}, {89, TreasureData::GOLD, 3},
	{94, TreasureData::PLATINUM, 3}, {96, TreasureData::PLATINUM, 1}, {98, TreasureData::MEGA, 1},
	{BEST_LUCK, TreasureData::ULTRA, 0}};

// The best chests never come soon after each other, and never too late.
static int RollLuck(const TreasureRoom &room, int level, bool isTimed) {
	Chance &chance = Chance::Rules();
	auto [low, high] = LUCK[std::clamp<int>(level - 4, 0, std::size(LUCK) - 1)];
	if(isTimed) {
		low = std::max(low, 20);
		high = std::max(high, 40);
	}
	const int luck = chance.Range(low, high), questsSince = room.lastSuperHighRollCounter;
	if(high <= BEST_LUCK)
		return luck;
	const bool isOverdue = questsSince > GameManager::SUPPORT_SUPER_HIGH_ROLL;
	if(luck < SUPER_LUCK && !isOverdue)
		return luck;
	if(questsSince < GameManager::PREVENT_SUPER_HIGH_ROLL)
		return chance.Range(low, SUPER_LUCK);
	if(room.lastUnicornRollCounter < GameManager::SUPPORT_UNICORN_CHEST_ROLL)
		return BEST_LUCK;
	return luck >= SUPER_LUCK ? luck : chance.Range(SUPER_LUCK, BEST_LUCK + 1);
}

void QuestData::SetTreasureReward(float overAverageScale) {
	const int level = Player().cityLevel;
	TreasureRoom &room = *Player().treasureRoom;
	const bool isTimed = questType == QuestType::WITH_TIME_LIMIT;
	int luck = RollLuck(room, level, isTimed), bestTier = 0;
	for(std::shared_ptr<TreasureData> &chest : treasureReward) {
		const auto &[limit, tier, step] = *std::ranges::find_if(CHESTS, [&](const auto &row) { return luck <= row.luck; });
		// Whoever turns back his clock gets poor ones for a while.
		const bool isCursed = room.badChestCount >= 1;
		chest = isCursed ? TreasureData::CreateCursedWoodenChest(level, overAverageScale)
			: TreasureData::CreateChest(tier, level, overAverageScale);
		overAverageScale += BONUS_PER_DIFFICULTY;
		luck += isCursed ? 0 : step;
		bestTier = std::max(bestTier, chest->visualChest);
	}
	room.lastSuperHighRollCounter = bestTier >= TreasureData::MEGA ? 0 : room.lastSuperHighRollCounter + 1;
	room.lastUnicornRollCounter = bestTier >= TreasureData::ULTRA ? 0 : room.lastUnicornRollCounter + 1;
	// Where the chest gets no better, the honour does.
	if(isTimed && Achievements().GetStatueLevel() >= 1)
		honorPointsReward = treasureReward.front()->visualChest == bestTier ? std::vector{0, 10, 20} : std::vector{0, 5, 10};
}
