#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Application.h"
#include "engine/Input.h"
#include "engine/Screen.h"
#include "engine/SceneObject.h"
#include "engine/Settings.h"
#include "engine/Text.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/NewPlayer.h"
#include "support/SceneView.h"
#include "town/CityMapManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

#include <random>

static void StartStory(GameRun &run) {
	Settings::Set("DEBUG_START_WITH_TUTORIAL", "true");
	run.Start("", "en");
	Player().showIntro = false;
}

static void Tap(GameRun &run, Vector2 place = {Screen::Width() / 2, Screen::Height() / 2}) {
	Input::Get().TouchDown(1, place);
	run.Frame();
	Input::Get().TouchUp(1, place);
	run.Frame();
}

// Drags what is on screen far up or down.
static void LookRound(GameRun &run, bool isUp) {
	const float middle = Screen::Height() / 2, way = isUp ? 500.f : -500.f;
	Input::Get().TouchDown(1, {Screen::Width() / 2, middle - way});
	for(int part = -4; part <= 5; ++part) {
		run.Frame();
		Input::Get().TouchMove(1, {Screen::Width() / 2, middle + way * static_cast<float>(part) / 5});
	}
	run.Frame();
	Input::Get().TouchUp(1, {Screen::Width() / 2, middle + way});
	run.Run(1);
}

// What the speech bubble says, or nothing while nobody speaks.
static std::string SaidNow() {
	for(const SeenObject &seen : SeenObjects())
		if(seen.object->GetText() && seen.path.find("TutorialDialog") != std::string::npos && seen.path.find("TabToContinue") == std::string::npos)
			return seen.object->GetText()->GetText();
	return "";
}

// The hand leads a new player through the story, whatever he taps in between, wherever he looks, and whenever the game ends.
TEST(Story, NobodyGetsStuck) {
	static constexpr double LONGEST_WAY = 3000, SECONDS_BETWEEN_TAPS = 0.3;
	GameRun run;
	Settings::Set("DEBUG_START_WITH_TUTORIAL", "true");
	run.Start("", "en");
	NewPlayer player(run);
	std::mt19937 dice(7);
	const auto isDone = [] { return Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_OPEN_CHEST); };
	for(double seconds = 0; seconds < LONGEST_WAY && !isDone(); seconds += SECONDS_BETWEEN_TAPS) {
		if(dice() % 3 == 0) {
			const std::vector<SeenObject> seen = SeenObjects();
			Tap(run, seen[dice() % seen.size()].Center());
		} else if(dice() % 10 == 0)
			LookRound(run, dice() % 2 == 0);
		else
			player.Act();
		run.Run(SECONDS_BETWEEN_TAPS);
		if(Application::Get()->IsQuitting() || dice() % 100 == 0) {
			run.Quit();
			run.Start("", "en");
		}
	}
	EXPECT_TRUE(isDone()) << "lesson " << static_cast<int>(Tutorial().GetCurrentTutorialEvent());
}

static void BuildAhead() {
	for(const int x : {6, 9})
		Game().GetCityMapManager()->ReplaceBuilding(x, 27, BuildingType::GOBLIN_FARM);
	BuildingData *farm = Buildings().FindBuildingByType(BuildingType::GOBLIN_FARM);
	Employees().AssignEmployee(Employees().GetEmployeeListForBuilding(farm)[0].get(), farm, 0);
}

static void LeaveTown() {
	if(!Game().GetScreens().IsDialogOpen())
		Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_SHOP);
}

// Nobody has to read or to think, whatever he does in between: the hand calls him back.
TEST(Story, TheHandAloneLeadsToTheEnd) {
	static constexpr struct {
		const char *who;
		void (*atFirst)();
		void (*inBetween)();
	} PLAYERS[] = {{"builds ahead", BuildAhead, nullptr}, {"leaves the town", nullptr, LeaveTown}};
	for(const auto &[who, atFirst, inBetween] : PLAYERS) {
		GameRun run;
		StartStory(run);
		if(atFirst)
			atFirst();
		NewPlayer player(run);
		const auto isDone = [] { return Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_OPEN_CHEST); };
		for(int taps = 0; taps < 5000 && !isDone(); ++taps) {
			if(inBetween && taps % 40 == 0)
				inBetween();
			player.Act();
			run.Run(0.3);
		}
		EXPECT_TRUE(isDone()) << who << ", lesson " << static_cast<int>(Tutorial().GetCurrentTutorialEvent());
	}
}

// The paper with the task hangs over the town, and must not hide the hand.
TEST(Story, TheHandIsSeenOnTheMap) {
	for(const float height : {1440.f, 1920.f, 2340.f}) {
		Screen::SetShape(1080, height);
		GameRun run;
		StartStory(run);
		NewPlayer player(run);
		int seen = 0;
		for(int taps = 0; taps < 1000 && !Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_OPEN_CHEST); ++taps) {
			run.Run(2);
			const auto hand = FindObject("CityMap/TutorialPointer");
			const auto paper = FindObject("QuestTaskBox/DefaultButtonPrefab/TiledBox");
			if(hand && paper && Game().IsCityTabActive() && !Game().IsPaused()) {
				++seen;
				EXPECT_LT(hand->Center().y, paper->lowerLeft.y) << height << ", lesson "
					<< static_cast<int>(Tutorial().GetCurrentTutorialEvent());
			}
			player.Act();
		}
		EXPECT_GT(seen, 5);
	}
	Screen::SetShape(1080, 1920);
}

// A new player who has built his farm in the upper row outside the wall, and is to hire somebody for it.
static void PlayToFarm(GameRun &run) {
	StartStory(run);
	Game().GetCityMapManager()->ReplaceBuilding(6, 30, BuildingType::GOBLIN_FARM);
	NewPlayer player(run);
	const auto isFarmDue = [] {
		return Tutorial().currentTutorialPointer == TutorialPointerTarget::POINT_TO_MONSTER_FARM_EMPLOYEE
			&& Game().IsCityTabActive() && !Game().IsPaused();
	};
	for(int taps = 0; taps < 2000 && !isFarmDue(); ++taps) {
		player.Act();
		run.Run(0.3);
	}
	ASSERT_TRUE(isFarmDue());
}

// At the map's upper end the hand is never quite free of the paper.
TEST(Story, TheMapStaysWhereThePlayerMovesIt) {
	GameRun run;
	PlayToFarm(run);
	const CityMapManager &map = *Game().GetCityMapManager();
	run.Run(10);
	const float before = map.cityPosition.y;
	LookRound(run, true);
	EXPECT_GT(map.cityPosition.y, before + 100);
	// Whoever taps about for the hand gets it back, too.
	for(int taps = 0; taps < 12; ++taps) {
		Input::Get().TouchDown(1, {1, Screen::Height() / 2});
		run.Frame();
		Input::Get().TouchUp(1, {1, Screen::Height() / 2});
		run.Run(1);
	}
	EXPECT_LT(map.cityPosition.y, before + 100);
}

// On a tablet, zoomed in, the building finds hardly any room below hand and paper.
TEST(Story, WhoeverSeesTheHandIsNotTakenBackToIt) {
	Screen::SetShape(1080, 1440);
	GameRun run;
	PlayToFarm(run);
	CityMapManager &map = *Game().GetCityMapManager();
	map.SetTargetCityScale(1.5f);
	run.Run(12);
	map.MoveCityPosition(-10, 0);
	run.Run(3);
	const float moved = map.cityPosition.x;
	run.Run(10);
	EXPECT_NEAR(map.cityPosition.x, moved, 1);
	Screen::SetShape(1080, 1920);
}

// Each lesson has all its lines, and each line a place on the screen.
TEST(Story, EveryLessonIsToldToItsEnd) {
	static constexpr size_t LINES = 245;
	GameRun run;
	StartStory(run);
	Player().cityLevel = 30;
	for(int condition = 0; condition < static_cast<int>(TutorialCondition::TUTORIAL_MAX_CONDITION); ++condition)
		Tutorial().AddTutorialCondition(static_cast<TutorialCondition>(condition));
	size_t lines = 0;
	std::string last;
	for(int frames = 0; Tutorial().tutorialsSolved.size() < 52 && frames < 60'000; ++frames) {
		run.Frame();
		if(const std::string line = SaidNow(); !line.empty() && line != last) {
			++lines;
			last = line;
			EXPECT_NE(line, "Undefined") << "lesson " << static_cast<int>(Tutorial().GetCurrentTutorialEvent());
			const SeenObject bubble = FindObject("TutorialDialog/EmptyPrefab/TiledBox").value();
			EXPECT_GE(bubble.lowerLeft.x, 0) << line;
			EXPECT_LE(bubble.upperRight.x, Screen::Width()) << line;
			Tap(run);
		}
		// Missions are another story.
		if(!Tutorial().tutorialScreen && Tutorial().currentTutorial) {
			Quests().slots.clear();
			Tutorial().currentTutorial->delayedNextTutorial = 0;
		}
	}
	EXPECT_EQ(lines, LINES);
}

// Of the first lesson.
static std::string WaitForFirstLine(GameRun &run) {
	for(int seconds = 0; seconds < 30 && SaidNow().empty(); ++seconds)
		run.Run(1);
	return SaidNow();
}

TEST(Story, QuickTapsCostNobodyALine) {
	GameRun run;
	StartStory(run);
	std::vector<std::string> lines{WaitForFirstLine(run)};
	while(Tutorial().tutorialScreen) {
		if(const std::string line = SaidNow(); !line.empty() && line != lines.back())
			lines.push_back(line);
		Tap(run);
	}
	ASSERT_EQ(lines.size(), 7u);
	for(size_t i = 0; i < lines.size(); ++i)
		EXPECT_EQ(lines[i], GetText("STORY_0_" + std::to_string(i + 1)));
}

// Its music would begin again, and play to its end.
TEST(Story, ATalkIsOverForWhoeverLeavesAtOnce) {
	GameRun run;
	run.Start();
	std::erase(Tutorial().tutorialsSolved, TutorialEvent::TUTORIAL_GET_QUEST);
	Player().cityLevel = 4;
	run.Run(1);
	ASSERT_TRUE(Tutorial().tutorialScreen);
	while(Tutorial().tutorialScreen)
		Tap(run);
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_QUESTS);
	run.Run(1);
	EXPECT_FALSE(Tutorial().WillTriggerTutorial());
}

static void SaveAndRestart(GameRun &run) {
	SaveGame().Save(SaveGame::AUTOSAVE, true);
	run.Kill();
	run.Start("", "en");
	run.Run(2);
}

// The game may end at any moment: the same line comes again, and the mission comes with all that belongs to it.
TEST(Story, GoesOnWhereItWasLeft) {
	GameRun run;
	StartStory(run);
	WaitForFirstLine(run);
	Tap(run);
	run.Run(1);
	const std::string second = SaidNow();
	SaveAndRestart(run);
	EXPECT_EQ(SaidNow(), second);

	while(Tutorial().currentTutorial->scriptCounter < std::ssize(Tutorial().currentTutorial->tutorialScript))
		Tap(run);
	ASSERT_TRUE(Tutorial().tutorialScreen);
	SaveAndRestart(run);
	EXPECT_TRUE(Player().HasFreeBuilding(BuildingType::POTION_SHOP));
	EXPECT_TRUE(Quests().GetTutorialQuestRunning());
	EXPECT_EQ(Tutorial().currentTutorialPointer, TutorialPointerTarget::POINT_TO_FREE_CITY_FIELD);
	EXPECT_TRUE(FindObject("TutorialPointer"));
	SaveAndRestart(run);
	EXPECT_EQ(Player().freeBuildingList.size(), 1u);
	EXPECT_TRUE(FindObject("TutorialPointer"));
}

// Towns from before there were lessons aren't taught what they know, and may grow.
TEST(Story, OldTownsPlayOn) {
	GameRun run;
	run.Start();
	Player().GainXP(500);
	Tutorial().tutorialConditionReached.clear();
	SaveGame().Save(SaveGame::AUTOSAVE, true);
	run.Kill();
	Settings::Set("DEBUG_START_WITH_TUTORIAL", "true");
	run.Start();
	run.Run(2);
	EXPECT_FALSE(Tutorial().currentTutorial);
	Player().GainXP(20'000);
	EXPECT_EQ(Player().totalCityXPLong, 20'500);
}
