#include "buildings/InventoryItem.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "ui/chests/ChestStage.h"
#include "ui/chests/TreasureCollectScreen.h"

#include <gtest/gtest.h>

static void TapThrough(GameRun &run, int taps) {
	for(; taps > 0 && Game().IsOpen(ScreenKind::CHEST); --taps) {
		Game().GetScreens().Find(ScreenKind::CHEST)->Get<TreasureCollectScreen>()->OnClick(540, 300);
		run.Run(1);
	}
}

// All that a chest can give, in one text.
static std::string Belongings() {
	const PlayerData &player = Player();
	std::string all = std::to_string(player.GetGold()) + " gold, " + std::to_string(player.monsterPool.size()) + " bosses";
	for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList)
		all += " " + std::to_string(employee->totalPointsCollected);
	return all;
}

// A golden chest behind the loot of the daily challenge. The game is killed after some taps, and the next start shows the rest.
static std::string OpenWithInterruption(int taps) {
	static constexpr int MORE_THAN_ENOUGH = 60;
	GameRun run;
	run.Start("Ida", "en");
	Player().GainXP(10);
	Chance::Seed(5);
	Player().SetDailyChallengeData(4000, 15, InventoryItem::MONSTER_BOSS_GOLEM, 20, 5, TreasureData::GOLD, 0, 100);
	Game().CreateTreasureCollect(TreasureData::CreateChest(TreasureData::GOLD, 10).get());
	run.Run(1);
	TapThrough(run, taps);
	SaveGame().Save(SaveGame::AUTOSAVE, true);
	run.Start("Ida", "en");
	run.Run(1);
	TapThrough(run, MORE_THAN_ENOUGH);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::CHEST)) << taps;
	EXPECT_TRUE(Player().treasureRoom->queuedTreasureCollect.empty()) << taps;
	EXPECT_FALSE(Game().IsPaused()) << taps;
	return Belongings();
}

TEST(ChestScreen, PaysOnceHoweverOftenItIsInterrupted) {
	const std::string all = OpenWithInterruption(0);
	for(const int taps : {1, 3, 4, 6, 30})
		EXPECT_EQ(OpenWithInterruption(taps), all) << taps;
}

TEST(ChestScreen, AfterAPayoutTheChestRollsInFromOutside) {
	GameRun run;
	run.Start("", "en");
	Player().SetDailyChallengeData(4000, 15, InventoryItem::MONSTER_BOSS_GOLEM, 20, 5, TreasureData::GOLD, 0, 100);
	Game().CreateTreasureCollect(TreasureData::CreateChest(TreasureData::GOLD, 10).get());
	run.Run(1);
	Game().GetScreens().Find(ScreenKind::CHEST)->Get<TreasureCollectScreen>()->OnClick(540, 300);
	run.Frame();
	ASSERT_TRUE(FindObject("ChestStage"));
	EXPECT_FALSE(FindObject("Chest/EmptySpritePrefab"));
}

// Also where the tiles fly past, and nobody's card opens there.
TEST(ChestScreen, TakesATapInEveryFrame) {
	GameRun run;
	run.Start("", "en");
	for(const float height : {300.f, 800.f}) {
		Game().CreateTreasureCollect(TreasureData::CreateChest(TreasureData::GOLD, 10).get());
		for(int frame = 0; frame < 3000 && Game().IsOpen(ScreenKind::CHEST); ++frame) {
			Game().GetScreens().Find(ScreenKind::CHEST)->Get<TreasureCollectScreen>()->OnClick(540, height);
			run.Frame();
			ASSERT_FALSE(Game().IsOpen(ScreenKind::EMPLOYEE_CARD)) << height;
		}
		EXPECT_FALSE(Game().IsOpen(ScreenKind::CHEST)) << height;
	}
}

TEST(ChestScreen, TheChestHopsNoHigherInASlowFrame) {
	static constexpr float HIGHEST = 30;
	GameRun run;
	run.Start("", "en");
	for(const float seconds : {0.02f, 0.1f, 0.3f}) {
		ChestStage *stage = SceneObject::Create("Chest")->Add<ChestStage>();
		stage->Create(*TreasureData::CreateChest(TreasureData::GOLD, 10), 540, 540);
		stage->Bump();
		for(float time = 0; time < 1; time += seconds) {
			stage->Update(seconds);
			EXPECT_LT(stage->object->FirstChild()->Position().y, ChestStage::CHEST_Y + HIGHEST) << seconds;
		}
	}
}
