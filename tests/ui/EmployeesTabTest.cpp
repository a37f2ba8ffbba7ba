#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "shop/ShopOffers.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "ui/employees/ComponentEmployeeGrid.h"
#include "ui/employees/ItemEmployee.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <ranges>

class EmployeesTab : public testing::Test {
protected:
	void SetUp() override { run.Start("", "en"); }

	static EmployeeData &Employee(int id) { return *Employees().FindEmployeeById(id); }

	void SwitchTo(int tab) {
		Game().GetBottomBarManager()->SwitchTab(tab);
		run.Run(0.5);
	}

	void Send(EventType type, EventPayload object = {}) {
		GameEventManager::SendEvent(type, std::move(object));
		run.Run(0.5);
	}

	// All grids from top to bottom, each with the ids of its employees.
	static std::vector<std::vector<int>> Grids() {
		std::vector<std::vector<int>> grids;
		for(const auto &section : Game().GetScreens().Find(ScreenKind::EMPLOYEES)->Get<BaseMenu>()->componentList)
			for(const auto &row : std::views::reverse(section.component->componentList))
				if(const auto *grid = dynamic_cast<ComponentEmployeeGrid *>(row.component.Get())) {
					grids.emplace_back();
					for(const ItemEmployee *tile : grid->GetTiles())
						grids.back().push_back(tile->employeeData->uniqueID);
				}
		return grids;
	}

	static bool Shows(const char *key) { return FindText(GetText(key)).has_value(); }

	void Hold(Vector2 place, double seconds) {
		Input::Get().TouchDown(1, place);
		run.Run(seconds);
		Input::Get().TouchUp(1, place);
		run.Run(0.1);
	}

	GameRun run;
};

using Ids = std::vector<int>;

TEST_F(EmployeesTab, FollowsWhoComesAndWhoIsHired) {
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	const Ids team = Grids()[0];
	ASSERT_EQ(Grids().size(), 1u);
	// Two become available; one of them is hired at once, and takes his place among the others.
	EmployeeData &first = Employee(3), &second = Employee(10);
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &first);
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &second);
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &second);
	EXPECT_EQ(Grids()[1].size(), 2u);
	EXPECT_TRUE(Shows("NOT_IN_YOUR_TEAM"));
	second.AddCollected(1);
	second.AddCollected(1);
	run.Run(1);
	Ids sorted = team;
	sorted.push_back(second.uniqueID);
	std::ranges::sort(sorted, {}, [](int id) { return Employee(id).GetSortIndex(EmployeeSortMode::BY_BUILDING); });
	EXPECT_EQ(Grids(), (std::vector{sorted, Ids{first.uniqueID}}));
	// Nobody is left to be hired, until somebody else comes.
	first.AddCollected(0);
	run.Run(1);
	EXPECT_EQ(Grids().size(), 1u);
	EXPECT_FALSE(Shows("NOT_IN_YOUR_TEAM"));
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &Employee(12));
	EXPECT_EQ(Grids()[1], Ids{12});
}

// A super trader is for sale before the town has reached his level.
TEST_F(EmployeesTab, KeepsWhoWasBoughtEarly) {
	const auto &everybody = Employees().employeeList;
	EmployeeData &early = **std::ranges::find_if(everybody, [](const auto &employee) { return employee->minLevel > 20; });
	const int id = early.uniqueID;
	early.AddCollected(1);
	ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
	run.Start("", "en");
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	EXPECT_EQ(std::ranges::count(Grids()[0], id), 1);
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &Employee(id));
	EXPECT_EQ(Grids().size(), 1u);
}

// Somebody who becomes available while the player is in the town brings a headline with a button into the hidden tab.
TEST_F(EmployeesTab, TakesNoTapsWhileItIsHidden) {
	Player().cityLevel = 10;
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &Employee(3));
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	const std::optional<SeenObject> button = FindObject("ComponentTextPlusButton[2]/DefaultButtonPrefab");
	ASSERT_TRUE(button);
	const Vector2 place = button->Center();
	EmployeeSortMode &mode = Employees().sortModeUncollected;
	Hold(place, 0.02);
	EXPECT_EQ(mode, EmployeeSortMode::BY_BUILDING);
	SwitchTo(BottomBarManager::TAB_MY_CITY);
	Send(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, &Employee(10));
	Hold(place, 0.02);
	EXPECT_EQ(mode, EmployeeSortMode::BY_BUILDING);
}

TEST_F(EmployeesTab, SuperTradersComeWithTheLevelAndGoWhenClosedOrHired) {
	const auto hasTraders = [] { return Shows("SUPER_TRADER"); };
	Player().cityLevel = 17;
	Employees().UpdateNotCollectedCount();
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	EXPECT_FALSE(hasTraders());
	Player().cityLevel = 100;
	Employees().UpdateNotCollectedCount();
	run.Run(0.1);
	EXPECT_EQ(Grids()[0].size(), 7u);
	Send(EventType::GAME_EVENT_CLOSE_SUPER_TRADER_LIST);
	EXPECT_FALSE(hasTraders());
	Clock::Advance(86'402);
	run.Run(0.1);
	EXPECT_TRUE(hasTraders());
	// A free choice brings them back at the next visit.
	Send(EventType::GAME_EVENT_CLOSE_SUPER_TRADER_LIST);
	Player().stFreePicksAvailable = 1;
	SwitchTo(BottomBarManager::TAB_MY_CITY);
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	EXPECT_TRUE(hasTraders());

	for(int id = EmployeeManager::SPECIAL_START_SUPER_TRADERS; id <= EmployeeManager::SPECIAL_END_SUPER_TRADERS; ++id) {
		EXPECT_TRUE(hasTraders());
		Employee(id).AddCollected(0);
	}
	run.Run(0.5);
	EXPECT_FALSE(hasTraders());
}

// What stands below comes up with it.
TEST_F(EmployeesTab, ATallSectionFoldsUpBeforeItGoes) {
	static constexpr float HEADLINE = 150;
	Player().cityLevel = 100;
	Employees().UpdateNotCollectedCount();
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	const auto &sections = Game().GetScreens().Find(ScreenKind::EMPLOYEES)->Get<BaseMenu>()->componentList;
	const auto traders = std::ranges::max(sections | std::views::take(sections.size() - 1), {},
		[](const auto &section) { return section.height; }).component;
	float height = traders->height;
	ASSERT_GT(height, 2 * HEADLINE);
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_SUPER_TRADER_LIST);
	for(int frame = 0; frame < 60 && traders; ++frame, run.Frame())
		height = traders->height;
	EXPECT_FALSE(traders);
	EXPECT_LT(height, HEADLINE);
}

// The next offer starts in the moment in which the last one ends.
TEST_F(EmployeesTab, ShowsTheOfferThatRuns) {
	ShopOffers &offers = *Player().offers;
	offers.santaSpecialOfferRunning = true;
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	EXPECT_TRUE(Shows("SPECIAL_OFFER_SANTA_NON_WINTER"));
	offers.santaSpecialOfferRunning = false;
	offers.superTraderOfferRunning = true;
	offers.lastSuperTraderOffer = 83;
	run.Run(0.5);
	EXPECT_FALSE(Shows("SPECIAL_OFFER_SANTA_NON_WINTER"));
	EXPECT_EQ(offers.GetSuperTraderOffer(), UniqueOfferType::SUPER_EMPLOYEE_OFFER_ID_83);
	EXPECT_TRUE(FindObject("MenuComponentSpecialOffer"));
	offers.superTraderOfferRunning = false;
	run.Run(0.5);
	EXPECT_FALSE(FindObject("MenuComponentSpecialOffer"));
}

TEST_F(EmployeesTab, TheMysteryBoxTakesSpareCardsAndGivesOneChest) {
	EmployeeManager &box = Employees();
	Player().cityLevel = 22;
	// No special offer comes meanwhile and moves the cards.
	Player().sessionPlayTime = -100;
	EmployeeData &tilda = Employee(0);
	tilda.pointsAvailable = 40;
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	const auto tap = [&](const char *key) {
		const std::optional<SeenObject> text = FindText(GetText(key));
		ASSERT_TRUE(text) << key;
		for(int i = 0; i < 2; ++i)
			Hold(text->Center(), 0.02);
		run.Run(0.5);
	};
	tap("FILL_MYSTERY_BOX");
	ASSERT_TRUE(box.mysteryBoxMode);
	// An empty box isn't opened.
	tap("START_MYSTERY_BOX");
	EXPECT_TRUE(box.mysteryBoxMode);
	run.Run(4);

	// A finger that rests puts in cards faster and faster, but never more than there are.
	const Vector2 card = FindObject("ComponentEmployeeGrid/ItemEmployee")->Center();
	Input::Get().TouchDown(1, card);
	run.Run(0.4);
	EXPECT_EQ(tilda.markedForMysteryBox, 0);
	run.Run(0.8);
	const int slow = tilda.markedForMysteryBox;
	run.Run(0.8);
	EXPECT_GT(tilda.markedForMysteryBox, 3 * slow);
	run.Run(3);
	Input::Get().TouchUp(1, card);
	run.Run(0.5);
	EXPECT_EQ(tilda.markedForMysteryBox, 40);

	tap("ABORT");
	EXPECT_FALSE(box.mysteryBoxMode);
	EXPECT_EQ(tilda.pointsAvailable, 40);
	tap("FILL_MYSTERY_BOX");
	Hold(card, 0.02);
	tap("START_MYSTERY_BOX");
	EXPECT_TRUE(Game().IsOpen(ScreenKind::CHEST));
	EXPECT_EQ(tilda.pointsAvailable, 39);
	EXPECT_GT(box.GetMysteryBoxSecondsLeft(), 28'000);
}

// His last cards have just gone into it.
TEST_F(EmployeesTab, SellsNobodyAMysteryBoxThatHeCannotFill) {
	Player().cityLevel = 22;
	Player().sessionPlayTime = -100;
	SwitchTo(BottomBarManager::TAB_EMPLOYEES);
	for(const int cards : {0, 1}) {
		Employee(0).pointsAvailable = cards;
		Employees().mysteryBoxTimeTick = GameManager::Now();
		run.Run(4);
		Hold(FindText(GetText("FILL_MYSTERY_BOX"))->Center(), 0.02);
		run.Run(0.5);
		EXPECT_EQ(Game().IsOpen(ScreenKind::QUESTION), cards > 0) << cards;
		EXPECT_EQ(FindText(GetText("COLLECT_TRAINING_FROM_CHESTS")).has_value(), cards == 0) << cards;
	}
}
