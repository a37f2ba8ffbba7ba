#include "engine/Clock.h"
#include "engine/Input.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "town/SimulationEarnings.h"

#include <gtest/gtest.h>

static void Tap(GameRun &run) {
	Input::Get().TouchDown(1, {540, 900});
	run.Frame();
	Input::Get().TouchUp(1, {540, 900});
	run.Run(1);
}

// Shops have earned gold, dungeons experience. The town waits until the player has seen it.
TEST(Welcome, TellsWhatEachBuildingHasEarned) {
	GameRun run;
	run.Start("", "en");
	SimulationEarnings earnings;
	earnings.gold = earnings.buildingGoldSum[static_cast<size_t>(BuildingType::TAVERN)] = 1234;
	earnings.ap = earnings.buildingAPSum[static_cast<size_t>(BuildingType::DUNGEON_2)] = 56;
	GameManager &game = Game();
	game.CreateSimulationResultScreen(earnings);
	run.Run(1);
	EXPECT_TRUE(FindText("the town earned 1,234 gold and 56 RP"));
	const SeenObject tavern = FindText("Tavern").value(), gold = FindText("1,234 gold").value();
	const SeenObject dungeon = FindText("Crunchy crypt").value(), experience = FindText("56 RP").value();
	EXPECT_NEAR(tavern.Center().y, gold.Center().y, 10);
	EXPECT_NEAR(dungeon.Center().y, experience.Center().y, 10);
	EXPECT_LT(dungeon.upperRight.y, tavern.lowerLeft.y);
	EXPECT_TRUE(game.IsPaused());
	Tap(run);
	EXPECT_FALSE(game.IsOpen(ScreenKind::WELCOME_BACK));
	EXPECT_FALSE(game.IsPaused());
	EXPECT_TRUE(FindText("My town")) << "the tabs are back";
}

TEST(Welcome, LeavesOutWhatWasNotEarned) {
	GameRun run;
	run.Start("", "en");
	for(const bool isGold : {true, false}) {
		SimulationEarnings earnings;
		(isGold ? earnings.gold : earnings.ap) = 1234;
		Game().CreateSimulationResultScreen(earnings);
		run.Run(1);
		EXPECT_TRUE(FindText(isGold ? "the town earned 1,234 gold." : "the town earned 1,234 RP."));
		Tap(run);
	}
}

// A phone that is locked may end the game, or not.
TEST(Welcome, ANightCountsWhateverWasOpen) {
	for(const bool isEnded : {false, true}) {
		GameRun run;
		run.Start("", "en");
		BuildFullTown();
		run.Run(5);
		Game().CreateConfigMenu();
		run.Away(8 * 3600);
		run.Run(5);
		EXPECT_TRUE(Game().IsOpen(ScreenKind::SETTINGS));
		if(isEnded) {
			run.Away(1);
			run.Kill();
			run.Start("", "en");
		} else
			Game().GetScreens().OnBackKey();
		run.Run(1);
		EXPECT_TRUE(Game().IsOpen(ScreenKind::WELCOME_BACK)) << isEnded;
	}
}

// The night waits until the dialog is closed, and the quest began after it.
TEST(Welcome, AQuestBegunSinceKeepsItsTime) {
	GameRun run;
	run.Start("", "en");
	BuildFullTown();
	run.Run(10);
	QuestData *challenge = Quests().GetDailyQuest();
	ASSERT_TRUE(challenge);
	Game().CreateConfigMenu();
	run.Away(8 * 3600);
	run.Run(1);
	Quests().StartQuest(challenge);
	Game().GetScreens().OnBackKey();
	run.Run(1);
	ASSERT_TRUE(Game().IsOpen(ScreenKind::WELCOME_BACK));
	EXPECT_EQ(challenge->timeLeft, challenge->timeLimitMax);
	EXPECT_EQ(challenge->tasks[0]->ammount, 0);
}

// A laptop that sleeps with the game in front says nothing. Its clock may also be put right, which is no absence.
TEST(Welcome, ASleepIsAnAbsence) {
	GameRun run;
	run.Start("", "en");
	BuildFullTown();
	run.Run(5);
	const int64_t night = 8 * 3600;
	Clock::Set(GameManager::Now() + night * Clock::TICKS_PER_SECOND);
	run.Run(1);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::WELCOME_BACK));
	Clock::Advance(night);
	run.Run(1);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::WELCOME_BACK));
}
