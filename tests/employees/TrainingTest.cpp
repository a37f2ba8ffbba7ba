#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

class Training : public testing::Test {
protected:
	// The first employee has one skill, which takes 1413 cards.
	Training() {
		run.Start();
		employee = Employees().FindEmployeeById(0);
		employee->pointsAvailable = 2000;
		Player().gold = 100;
	}

	GameRun run;
	EmployeeData *employee = nullptr;
};

TEST_F(Training, TakesOnlyCardsThatTeachSomething) {
	static constexpr struct {
		int learned, cards, after, gold;
	} CASES[] = {{0, 1, 1, 50}, {0, 3, 0, 100}, {0, 0, 0, 100}, {5, -1, 5, 100}, {1413, 0, 1413, 100}, {1412, 2, 1412, 1'000'000},
		{1412, 1, 1413, 999'000}};
	int &gold = Player().gold;
	for(const auto &[learned, cards, after, goldAfter] : CASES) {
		gold = learned == 1412 ? 1'000'000 : 100;
		employee->skills[0]->SetSkillPoints(employee, learned);
		employee->UpgradeSkill(0, cards);
		EXPECT_EQ(employee->skills[0]->skillPoints, after) << learned << " + " << cards;
		EXPECT_EQ(gold, goldAfter) << learned << " + " << cards;
	}
	EXPECT_EQ(employee->pointsAvailable, 1998);
	EXPECT_EQ(employee->level, employee->GetMaxLevel());
}

// Trainings may get shorter with a new version of the game.
TEST_F(Training, GivesBackCardsThatASaveHasTooMany) {
	const EmployeeData row = *employee;
	employee->skills[0]->skillPoints = 1500;
	// He could do something else once.
	employee->skills.push_back(std::make_shared<Skill>());
	employee->skills[1]->skillPoints = 10;
	employee->CompleteFrom(row);
	ASSERT_EQ(employee->skills.size(), 1u);
	EXPECT_EQ(employee->skills[0]->skillPoints, 1413);
	EXPECT_EQ(employee->skills[0]->skillValue, 24);
	EXPECT_EQ(employee->pointsAvailable, 2097);
}
