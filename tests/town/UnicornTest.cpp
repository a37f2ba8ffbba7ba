#include "engine/Input.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "town/SimulationEarnings.h"

#include <gtest/gtest.h>

class UnicornTest : public testing::Test {
protected:
	void SetUp() override { run.Start("", "en"); }

	static bool IsChoiceOpen() { return FindObject("HeroSelectOverlay").has_value(); }

	void Invite() {
		GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_CHECK_GET_HEROES);
		run.Run(5);
	}

	void Choose(Vector2 card) {
		Input::Get().TouchDown(1, card);
		run.Frame();
		Input::Get().TouchUp(1, card);
		run.Run(1);
	}

	GameRun run;
};

TEST_F(UnicornTest, RunsForFoodWhenItHasNoEnergy) {
	Player().sendUnicorn = 0;
	Player().sendUnicornStartTime = GameManager::Now();
	Invite();
	EXPECT_FALSE(IsChoiceOpen());
	EXPECT_TRUE(Player().unicornAvailable);
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, -1.f);
	run.Run(1);

	Player().unicornFood = 2;
	run.Run(1);
	EXPECT_TRUE(FindObject("UnicornFeeder"));
	Invite();
	EXPECT_TRUE(IsChoiceOpen());
	EXPECT_EQ(Player().unicornFood, 1);
	EXPECT_EQ(Player().sendUnicorn, 0);
}

TEST_F(UnicornTest, ComesHomeAloneWhenThePlayerLeavesInsteadOfChoosing) {
	// A town without any experience is not saved.
	Player().GainXP(1);
	const int energy = Player().sendUnicorn;
	Invite();
	ASSERT_TRUE(IsChoiceOpen());
	run.Quit();
	run.Start("", "en");
	run.Run(10);
	EXPECT_FALSE(IsChoiceOpen());
	EXPECT_EQ(Player().sendUnicorn, energy - 1);
	EXPECT_EQ(Player().heroCount, 0);
	Invite();
	EXPECT_TRUE(IsChoiceOpen());
}

// They weren't in town while he was away.
TEST_F(UnicornTest, BringsAllWhoAreChosenAfterAnAbsence) {
	Player().cityLevel = SimulationEarnings::FIRST_LEVEL;
	Invite();
	run.Away(8 * 3600);
	Choose({320, 1250});
	Choose({320, 700});
	run.Run(3);
	Choose({760, 700});
	run.Run(10);
	EXPECT_FALSE(IsChoiceOpen());
	EXPECT_EQ(Player().heroCount, 3);
}
