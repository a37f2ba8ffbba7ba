#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/Clock.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

class MysteryBox : public testing::Test {
protected:
	static constexpr int COMMON = 0, RARE = 8, LEGENDARY = 6;

	MysteryBox() { run.Start(); }

	static EmployeeManager &Box() { return Employees(); }
	static EmployeeData &Employee(int id) { return *Box().FindEmployeeById(id); }

	GameRun run;
};

TEST_F(MysteryBox, PaysByWhatIsInIt) {
	static constexpr struct {
		int employee, cards, gold, common, rare, legendary;
	} CASES[] = {{COMMON, 5, 100, 0, 0, 0}, {COMMON, 10, 200, 1, 0, 0}, {RARE, 1, 120, 0, 0, 0}, {RARE, 10, 1200, 7, 1, 0},
		{LEGENDARY, 1, 1000, 6, 1, 0}, {LEGENDARY, 4, 4000, 12, 2, 1}, {LEGENDARY, 20, 20000, 57, 13, 5},
		{COMMON, 2000, 19000, 67, 16, 4}};
	for(const auto &[employee, cards, gold, common, rare, legendary] : CASES) {
		Box().AddToMysteryBox(&Employee(employee), cards);
		EXPECT_EQ(Box().mysteryBoxOutputGold, gold) << cards << " of " << employee;
		EXPECT_EQ(Box().mysteryBoxOutputNormal, common) << cards << " of " << employee;
		EXPECT_EQ(Box().mysteryBoxOutputExpert, rare) << cards << " of " << employee;
		EXPECT_EQ(Box().mysteryBoxOutputLegendary, legendary) << cards << " of " << employee;
		Box().ResetMysteryBox();
	}
}

TEST_F(MysteryBox, TakesItsCardsOnceAndRests) {
	EmployeeData &tilda = Employee(COMMON);
	tilda.pointsAvailable = 12;
	Player().gold = 1000;
	Box().AddToMysteryBox(&tilda, 12);
	// Training needs two of them.
	tilda.UpgradeSkill(0, 1);
	tilda.UpgradeSkill(0, 1);
	EXPECT_EQ(Box().mysteryBoxInputTotal, 10);
	EXPECT_EQ(Box().GetMysteryBoxSecondsLeft(), 0);
	Box().CollectMysteryBox();
	EXPECT_EQ(tilda.pointsAvailable, 0);
	EXPECT_EQ(tilda.markedForMysteryBox, 0);
	EXPECT_EQ(Box().GetMysteryBoxSecondsLeft(), EmployeeManager::MYSTERY_BOX_TIME);
	ASSERT_EQ(Player().treasureRoom->queuedTreasureCollect.size(), 1u);
	EXPECT_GE(Player().treasureRoom->queuedTreasureCollect[0]->gold, 200);
}

TEST_F(MysteryBox, SellsItsRest) {
	static constexpr struct {
		int secondsLeft, price;
	} CASES[] = {{28800, 49}, {600, 2}, {1, 1}, {0, 0}};
	for(const auto &[secondsLeft, price] : CASES) {
		const int rested = EmployeeManager::MYSTERY_BOX_TIME - secondsLeft;
		Box().mysteryBoxTimeTick = GameManager::Now() - rested * Clock::TICKS_PER_SECOND;
		Player().diamonds = price;
		GameEventManager::SendEvent(EventType::GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID);
		run.Frame();
		EXPECT_EQ(Player().diamonds, 0) << secondsLeft;
		EXPECT_EQ(Box().GetMysteryBoxSecondsLeft(), 0) << secondsLeft;
	}
}

// The clock was years ahead when the box was opened.
TEST_F(MysteryBox, ForgetsAWrongClock) {
	Box().mysteryBoxTimeTick = GameManager::Now() + int64_t{400} * 86400 * Clock::TICKS_PER_SECOND;
	run.Run(61);
	run.Away(EmployeeManager::MYSTERY_BOX_TIME);
	EXPECT_EQ(Box().GetMysteryBoxSecondsLeft(), 0);
}
