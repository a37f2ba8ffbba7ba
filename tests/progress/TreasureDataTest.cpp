#include "progress/TreasureData.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Clock.h"
#include "progress/AchievementManager.h"
#include "progress/EmployeeReward.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>

class Treasure : public testing::Test {
protected:
	Treasure() {
		run.Start();
		game = GameManager::instance;
		player = game->GetPlayerData();
		employees = game->GetEmployeeManager();
	}

	// With everybody who has come by himself on the way there.
	void BringTownToLevel(int level) {
		while(player->cityLevel < level)
			employees->GetFreeUnitsForLevel(++player->cityLevel);
	}

	GameRun run;
	GameManager *game;
	PlayerData *player;
	EmployeeManager *employees;
};

static int Quality(const EmployeeData &employee) {
	return std::min(employee.qualityLevel, EmployeeData::QUALITY_LEGENDARY);
}

TEST_F(Treasure, HoldsWhatItsTierPromises) {
	static constexpr int CHESTS = 2000;
	static constexpr struct {
		int gold, most;
		std::array<int, 3> fewestCards, mostCards;
	} TIERS[] = {{2800, 2999, {4, 0, 0}, {6, 0, 0}}, {5600, 5999, {10, 1, 0}, {14, 3, 0}}, {8900, 9399, {20, 3, 0}, {31, 5, 1}},
		{12'200, 13'199, {40, 7, 1}, {55, 10, 3}}, {20'800, 22'799, {70, 20, 3}, {85, 23, 5}},
		{43'000, 46'999, {120, 50, 8}, {142, 56, 12}}, {86'000, 95'999, {180, 100, 20}, {210, 107, 25}}};
	BringTownToLevel(40);
	for(int tier = TreasureData::WOODEN; tier <= TreasureData::ULTRA; ++tier) {
		const auto &[gold, mostGold, fewest, most] = TIERS[tier - 1];
		std::array<int, 3> least = most, largest = fewest;
		int withFood = 0;
		for(int i = 0; i < CHESTS; ++i) {
			const auto chest = TreasureData::CreateChest(tier, 40);
			EXPECT_TRUE(chest->gold >= gold && chest->gold <= mostGold) << chest->gold;
			withFood += chest->unicornFood > 0;
			const auto &rewards = chest->employeeRewards;
			ASSERT_LE(rewards.size(), 7u);
			std::array<int, 3> cards{};
			for(size_t at = 0; at < rewards.size(); ++at) {
				const EmployeeData *employee = rewards[at]->employeeData;
				cards[Quality(*employee)] += rewards[at]->ammount;
				// Somebody new is announced right before his cards, and everybody has his cards in one place.
				const bool isAnnounced = at > 0 && rewards[at - 1]->isNew && rewards[at - 1]->employeeData == employee;
				EXPECT_EQ(isAnnounced, !employee->employeeCollected && !rewards[at]->isNew);
				EXPECT_LE(std::ranges::count_if(rewards, [&](const auto &other) { return other->employeeData == employee; }), 2);
				EXPECT_TRUE(!employee->IsRoyal() && employee->minLevel <= 40);
			}
			EXPECT_TRUE(tier != TreasureData::ULTRA || std::ranges::any_of(rewards, [](const auto &reward) { return reward->isNew; }));
			for(int quality = 0; quality < 3; ++quality) {
				least[quality] = std::min(least[quality], cards[quality]);
				largest[quality] = std::max(largest[quality], cards[quality]);
			}
		}
		EXPECT_EQ(least, fewest) << tier;
		EXPECT_EQ(largest, most) << tier;
		EXPECT_GT(withFood, 0) << tier;
	}
}

// The mystery box trades cards for others, of people who are there already.
TEST_F(Treasure, FromTheMysteryBoxBringsNobodyNew) {
	BringTownToLevel(40);
	for(int i = 0; i < 500; ++i) {
		const auto chest = TreasureData::CreateMysteryChest(1000, 12, 2, 1);
		int cards = 0;
		for(const auto &reward : chest->employeeRewards) {
			EXPECT_TRUE(reward->employeeData->employeeCollected);
			cards += reward->ammount;
		}
		EXPECT_TRUE(cards >= 15 && cards <= 22) << cards;
		EXPECT_EQ(chest->unicornFood, 0);
	}
	const auto onlyGold = TreasureData::CreateMysteryChest(100, 0, 0, 0);
	EXPECT_TRUE(onlyGold->gold >= 100 && onlyGold->employeeRewards.empty() && !onlyGold->IsBlank());
}

// With nobody hired an ultra chest would need more new people than it has room for.
TEST_F(Treasure, IsRolledInATownWithoutPeople) {
	for(const auto &employee : employees->employeeList)
		employee->employeeCollected = false;
	EXPECT_GT(TreasureData::CreateChest(TreasureData::ULTRA, 4)->employeeRewards.size(), 0u);
	EXPECT_GE(TreasureData::CreateMysteryChest(100, 12, 2, 1)->gold, 100);
}

TEST_F(Treasure, PaysEachCardOnce) {
	const auto chest = TreasureData::CreatePracticeChest();
	EmployeeData &cook = *employees->FindEmployeeById(3), &newcomer = *employees->FindEmployeeById(5);
	const int goldBefore = player->gold, cardsBefore = cook.pointsAvailable, inChest = chest->gold;
	chest->employeeRewards[0]->PayOut(1);
	chest->GainRewards();
	chest->GainRewards();
	EXPECT_EQ(player->gold, goldBefore + inChest);
	EXPECT_EQ(cook.pointsAvailable, cardsBefore + 3);
	EXPECT_TRUE(newcomer.employeeCollected);
}

// Half of twelve hours is still to go when somebody comes who opens chests faster: he speeds up only the rest.
TEST_F(Treasure, OpensFasterWithHelp) {
	const auto chest = TreasureData::CreateChest(TreasureData::PLATINUM, 10);
	EXPECT_EQ(chest->GetSecondsToOpen(), 43'200);
	chest->StartOpenChest(0);
	run.Away(21'600);
	EXPECT_NEAR(chest->GetSecondsToOpen(), 21'600, 1);
	chest->achievementOpeningTimeEffect = 0.2f;
	EXPECT_NEAR(chest->GetSecondsToOpen(), 12'960, 1);
	chest->achievementOpeningTimeEffect = 0;
	Achievements().rewardTypeBonus[static_cast<size_t>(AchievementReward::BONUS_TREASURE_SPEED)] = 20;
	chest->ModifySecondsToOpen();
	EXPECT_NEAR(chest->GetSecondsToOpen(), 17'280, 1);
}

// Each load and each change of the helpers reckons anew, maybe before the start is mended.
TEST_F(Treasure, OpensInTimeAfterAWrongClock) {
	const auto chest = TreasureData::CreateChest(TreasureData::PLATINUM, 10);
	Clock::Advance(365 * 86'400);
	chest->StartOpenChest(0);
	Clock::Advance(-365 * 86'400);
	chest->ModifySecondsToOpen();
	EXPECT_NEAR(chest->GetSecondsToOpen(), 43'200, 1);
}
