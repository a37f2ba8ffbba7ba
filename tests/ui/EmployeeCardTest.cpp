#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "ui/employees/EmployeeCard.h"

#include <gtest/gtest.h>

using enum EventType;

class EmployeeCards : public testing::Test {
protected:
	EmployeeCards() {
		run.Start("", "en");
		BuildShopTown();
		Player().cityLevel = 30;
		Player().gold = Player().diamonds = 0;
	}

	static EmployeeData &Employee(int id) { return *Employees().FindEmployeeById(id); }
	static bool IsOpen() { return Game().IsOpen(ScreenKind::EMPLOYEE_CARD); }
	static bool Shows(const std::string &text) { return FindText(text).has_value(); }

	EmployeeData &Open(int id) {
		Game().CreateEmployeeCard(&Employee(id));
		run.Run(0.5);
		return Employee(id);
	}

	// Twice before anything can answer.
	void SendTwice(EventType type, const EventPayload &object) {
		GameEventManager::SendEvent(type, object);
		GameEventManager::SendEvent(type, object);
		run.Run(0.5);
	}

	GameRun run;
};

TEST_F(EmployeeCards, TakeNothingTwice) {
	Player().diamonds = 199;
	EmployeeData &rare = Open(8);
	SendTwice(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM, &rare);
	EXPECT_EQ(Player().diamonds, 49);
	EXPECT_TRUE(rare.employeeCollected);
	EXPECT_FALSE(IsOpen());
	// Others come by themselves.
	Open(13).AddCollected(1);
	run.Run(0.5);
	EXPECT_FALSE(IsOpen());

	Open(8);
	rare.pointsAvailable = 1;
	Player().gold = 50;
	SendTwice(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL, 2);
	EXPECT_EQ(rare.skills[2]->skillPoints, 1);
	EXPECT_EQ(Player().gold, 0);
	SendTwice(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL, 7);

	// The second card costs more.
	Player().diamonds = 9;
	SendTwice(GAME_EVENT_BUY_INSTANT_POINT, &rare);
	EXPECT_EQ(rare.pointsAvailable, 1);
	EXPECT_EQ(Player().diamonds, 5);
}

TEST_F(EmployeeCards, TrainFasterTheLongerTheButtonIsHeld) {
	static constexpr struct {
		int frames, cards;
	} STEPS[] = {{29, 0}, {32, 1}, {53, 1}, {56, 2}, {74, 3}, {87, 4}, {93, 5}, {120, 14}};
	EmployeeData &tilda = Open(0);
	tilda.pointsAvailable = 100;
	Player().gold = 100'000;
	int frame = 0;
	for(const auto &[frames, cards] : STEPS) {
		for(; frame < frames; ++frame) {
			GameEventManager::SendEvent(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL_BUTTON_HOLD, 0);
			run.Frame();
		}
		EXPECT_NEAR(tilda.skills[0]->skillPoints, cards, cards / 10) << frames;
	}
	// The next hold starts slowly again.
	run.Run(0.1);
	const int trained = tilda.skills[0]->skillPoints;
	for(frame = 0; frame < 28; ++frame) {
		GameEventManager::SendEvent(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL_BUTTON_HOLD, 0);
		run.Frame();
	}
	EXPECT_EQ(tilda.skills[0]->skillPoints, trained);
}

// Levels that he has had before pay nothing again.
TEST_F(EmployeeCards, StartAnewAfterAReset) {
	EmployeeData &rosalind = Employee(6);
	rosalind.AddCollected(60);
	Player().gold = 100'000;
	Open(6);
	while(rosalind.level < 7)
		rosalind.UpgradeSkill(0, 1);
	run.Run(10);
	EXPECT_TRUE(Shows("Bonus: + 2,000 RP + 1"));
	const int diamonds = Player().diamonds, trained = rosalind.skills[0]->skillPoints;
	EXPECT_EQ(diamonds, 5);
	EXPECT_TRUE(Shows("1-2"));
	SendTwice(GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE, &rosalind);
	EXPECT_FALSE(Shows("1-2"));
	EXPECT_EQ(rosalind.pointsAvailable, 60);
	EXPECT_TRUE(Shows("0/1"));
	EXPECT_TRUE(Shows(Fill(GetText("NEXT_BONUS_LEVEL_TARGET"), "$NUMBER", 8)));
	for(int i = 0; i < trained; ++i)
		rosalind.UpgradeSkill(0, 1);
	EXPECT_EQ(rosalind.level, 7);
	EXPECT_EQ(Player().diamonds, diamonds);

	// Again, before the card has celebrated his new level.
	while(rosalind.level < 8)
		rosalind.UpgradeSkill(0, 1);
	run.Run(0.1);
	SendTwice(GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE, &rosalind);
	EXPECT_TRUE(Shows(Fill(GetText("NEXT_BONUS_LEVEL_TARGET"), "$NUMBER", 9)));
}

TEST_F(EmployeeCards, LetAFreePickGoBeforeDiamonds) {
	static constexpr struct {
		int employee, picksBefore, diamondsBefore, picks, diamonds;
		bool isHired;
	} CASES[] = {{79, 2, 500, 1, 500, true}, {80, 1, 0, 0, 0, true}, {81, 0, 499, 0, 499, false}, {81, 0, 500, 0, 0, true},
		// Uncle Christmas is no trader.
		{78, 1, 749, 1, 749, false}, {78, 1, 750, 1, 0, true}};
	for(const auto &[employee, picksBefore, diamondsBefore, picks, diamonds, isHired] : CASES) {
		Player().stFreePicksAvailable = picksBefore;
		Player().diamonds = diamondsBefore;
		SendTwice(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM, &Employee(employee));
		EXPECT_EQ(Player().stFreePicksAvailable, picks) << employee;
		EXPECT_EQ(Player().diamonds, diamonds) << employee;
		EXPECT_EQ(Employee(employee).employeeCollected, isHired) << employee;
	}
}

TEST_F(EmployeeCards, PutSomebodyToWorkInOnePlace) {
	BuildingData *shop = Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	shop->employeeSlotsSize = 2;
	Game().UpdateOrCreateBuildingMenu(shop, true);
	EmployeeData &tilda = Employee(0);
	Game().CreateEmployeeCard(&tilda, shop, 1, EmployeeCardOption::SELECT);
	run.Run(0.5);
	SendTwice(GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD, {});
	EXPECT_FALSE(shop->employees[0]);
	EXPECT_EQ(shop->employees[1].get(), &tilda);
	EXPECT_FALSE(IsOpen());
	EXPECT_FALSE(Game().IsPaused());
}
