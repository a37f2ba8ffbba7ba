#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/Chance.h"
#include "engine/Input.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"
#include "town/NpcData.h"
#include "ui/building/MenuForge.h"

#include <gtest/gtest.h>

static CityMapManager &Map() {
	return *Game().GetCityMapManager();
}

// From the top: the land outside, the dungeons, the town and the lane by which heroes come.
static constexpr const char *VILLAGE[] = {
	"...............", "...............", "...............", "...............",
	"...............", "...............", "..##.##.##.##..", "..##.##.##.##..", "...............", "..##.##.##.##..", "..##.##.##.##..",
	"...............", "...............", "...............", "..##.##.##.##..", "..##.##.##.##..", "..-----------..",
	".......-.......", ".......-.......",
	".-------------.", ".-##-##-##-##-.", ".-##-##-##-##-.", ".-------------.", ".-##-##-##-##-.", ".-##-##-##-##-.",
	".-------------.", ".-##-##-##-##-.", ".-##-##-##-##-.", ".-------------.", ".-##-##-##-##-.", ".-##-##-##-##-.",
	".-------------.", ".......-.......", ".......-.......", "---------------", "...............", "...............", "...............",
};

TEST(CityMap, IsLaidOutAsDrawn) {
	GameRun run;
	run.Start();
	const CityMapManager &map = Map();
	ASSERT_EQ(map.sizeY, int(std::size(VILLAGE)));
	for(int y = 0; y < map.sizeY; ++y) {
		std::string row;
		for(int x = 0; x < map.sizeX; ++x)
			row += map.IsStreet(x, y) ? '-' : map.IsBuilding(x, y) ? '#' : '.';
		EXPECT_EQ(row, VILLAGE[map.sizeY - 1 - y]) << "row " << y;
	}
	EXPECT_FALSE(map.IsStreet(3, map.sizeY) || map.IsStreet(-1, 3) || map.IsBuilding(15, 7));

	static constexpr struct {
		float x, y;
		int slot;
	} PLACES[] = {{672, 1120, 15}, {672, 1119, 15}, {672, 1121, 0}, {785, 1120, 0}, {336, 2464, 50}, {1344, 3360, 77}};
	for(const auto &[x, y, slot] : PLACES)
		EXPECT_EQ(map.GetBuildingSlotIDByPosition(x, y), slot) << x << ", " << y;

	// From left to right the dungeons stand in this order.
	static constexpr BuildingType DUNGEONS[] = {
		BuildingType::DUNGEON_3, BuildingType::DUNGEON_1, BuildingType::DUNGEON_2, BuildingType::DUNGEON_4};
	for(int i = 0; i < 4; ++i) {
		const auto &slot = map.GetBuildingSlotBySlotID(50 + i);
		const Building *building =
			Buildings().GetBuildingByPixel(slot.position.x, slot.position.y);
		ASSERT_TRUE(building);
		EXPECT_EQ(building->buildingData->bType, DUNGEONS[i]);
	}
}

// Whatever the fingers do, and however long a frame takes, the map fills the screen.
TEST(CityMap, NeverShowsItsEdge) {
	GameRun run;
	run.Start();
	CityMapManager &map = Map();
	const float width = float(map.sizeX * CityMapManager::TILESIZE), height = float(map.sizeY * CityMapManager::TILESIZE);
	Chance chance;
	for(int i = 0; i < 3000; ++i) {
		const float seconds = chance.Real(0, 0.33f);
		if(i % 20 < 10)
			map.OnMove(chance.Real(-400, 400), chance.Real(-400, 400), seconds);
		else if(i % 20 == 10)
			map.OnMoveStop(0, seconds);
		else if(i % 20 < 15)
			map.OnPinchZoom(chance.Real(-30, 30), seconds, 10);
		map.Update(seconds);
		const float scale = map.cityScale.x;
		ASSERT_LE(scale, 1.5f);
		ASSERT_LE(map.cityPosition.x, 0);
		ASSERT_LE(map.cityPosition.y, 0);
		ASSERT_GE(map.cityPosition.x + scale * width, Screen::Width() - 0.01f);
		ASSERT_GE(map.cityPosition.y + scale * height, Screen::Height() - 0.01f);
	}
}

// A frame that takes long at the end of a flick doesn't send the map flying.
TEST(CityMap, GlidesAsFarAfterASlowFrame) {
	GameRun run;
	run.Start();
	for(const float frame : {1 / 60.0f, 0.1f}) {
		Map().OnMove(0, -1200 * frame, frame);
		Map().Update(frame);
		const float start = Map().cityPosition.y;
		run.Run(3);
		EXPECT_NEAR(Map().cityPosition.y, start - 250, 50) << frame;
	}
}

// Whoever leaves the window with the button down and lets go elsewhere does not drag the map when he comes back.
TEST(CityMap, ForgetsAPressWhenTheGameIsLeft) {
	GameRun run;
	run.Start();
	Input &input = Input::Get();
	input.MoveMouse({500, 900});
	input.PressMouse(true);
	run.Run(0.1);
	run.Away(1);
	const float x = Map().cityPosition.x, y = Map().cityPosition.y;
	input.MoveMouse({700, 1200});
	run.Run(0.1);
	EXPECT_EQ(Map().cityPosition.x, x);
	EXPECT_EQ(Map().cityPosition.y, y);
	input.PressMouse(false);
	run.Run(0.1);
}

// Or the slightest tremble of the next click would move the map.
TEST(CityMap, ADragEndsWhenThePlayerLooksAway) {
	GameRun run;
	run.Start();
	Input &input = Input::Get();
	input.MoveMouse({500, 900});
	input.PressMouse(true);
	run.Run(0.1);
	input.MoveMouse({560, 900});
	run.Run(0.1);
	run.Away(1);
	run.Run(10);
	const float x = Map().cityPosition.x;
	input.MoveMouse({500, 900});
	input.PressMouse(true);
	run.Run(0.1);
	input.MoveMouse({497, 900});
	run.Run(0.1);
	input.PressMouse(false);
	run.Run(1);
	EXPECT_EQ(Map().cityPosition.x, x);
}

// The wheel works where the pointer is, not where somebody has tapped last.
TEST(CityMap, TheWheelZooms) {
	GameRun run;
	run.Start();
	const float before = Map().cityScale.x;
	const auto turn = [&](Vector2 place) {
		Input::Get().MoveMouse(place);
		Input::Get().TurnWheel(3);
		run.Run(1);
	};
	turn({Screen::Width() / 2, 50});
	EXPECT_EQ(Map().cityScale.x, before);
	turn({Screen::Width() / 2, Screen::Height() / 2});
	EXPECT_GT(Map().cityScale.x, before);
}

TEST(CityMap, AWheelThatScrollsAMenuLeavesTheTownAlone) {
	GameRun run;
	run.Start();
	BuildShopTown();
	const float before = Map().cityScale.x;
	Game().UpdateOrCreateBuildingMenu(Buildings().FindBuildingByType(BuildingType::POTION_SHOP), true);
	run.Run(0.5);
	Input::Get().MoveMouse({Screen::Width() / 2, Screen::Height() / 2});
	Input::Get().TurnWheel(-10);
	run.Run(0.5);
	EXPECT_GT(Game().GetMenuForge()->contentY, 0);
	Input::Get().PressBack();
	run.Run(2);
	EXPECT_TRUE(Game().IsCityTabActive());
	EXPECT_EQ(Map().cityScale.x, before);
}

// A thumb that rested on a free place during a zoom doesn't build there.
TEST(CityMap, APinchDoesNotTap) {
	GameRun run;
	run.Start();
	const Vector2 place = FindObject("Building 14")->Center();
	Input &input = Input::Get();
	input.TouchDown(1, place);
	run.Run(0.1);
	input.TouchDown(2, {place.x + 200, place.y});
	run.Run(0.1);
	input.TouchMove(2, {place.x + 230, place.y});
	run.Run(0.1);
	input.TouchUp(2, {place.x + 230, place.y});
	run.Run(0.1);
	input.TouchUp(1, place);
	run.Run(1);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::BUILDING_SELECT));
}

// The same pinch, in many frames or in few.
TEST(CityMap, ZoomsAsFarInSlowFrames) {
	GameRun run;
	run.Start();
	for(const int frames : {60, 20}) {
		Map().SetTargetCityScale(0.9f);
		run.Run(1);
		for(int i = 0; i < frames; ++i)
			Map().OnPinchZoom(12.0f / float(frames), 1.0f / float(frames), 10);
		run.Run(1);
		EXPECT_NEAR(Map().cityScale.x, 1.1f, 0.001f) << frames;
	}
}

// Tapping all kittens in quick succession, once more for each one beyond three, brings another kitten.
TEST(CityMap, KittensMultiplyWhenTheyAreStroked) {
	GameRun run;
	run.Start();
	CityMapManager &map = Map();
	map.ReplaceBuilding(6, 10, BuildingType::CASTLE);
	HeroManager &heroes = Heroes();
	const PlayerData &player = Player();
	const auto strokeAll = [&] {
		const std::vector<std::shared_ptr<NpcData>> kittens = heroes.npcList;
		for(const auto &kitten : kittens) {
			const HeroUnit &unit = *kitten->unit;
			map.OnClick(map.cityPosition.x + unit.GetPositionX() * map.cityScale.x,
				map.cityPosition.y + (unit.GetPositionY() + 8) * map.cityScale.y);
		}
	};
	for(const float x : {2.5f, 5.5f, 8.5f})
		heroes.SpawnNpc(NPCStyle::CAT_BABY, x, 9);
	run.Run(6);
	for(int kittens = 3; kittens < 6; ++kittens) {
		for(int round = 0; round < kittens - 2; ++round) {
			EXPECT_EQ(player.catTotalCount, kittens);
			strokeAll();
		}
		EXPECT_EQ(player.catTotalCount, kittens + 1);
		run.Run(7);
	}
	// Who stops is forgotten after a while, and all are as they were.
	strokeAll();
	EXPECT_EQ(player.catTouchCount, 1);
	run.Run(60);
	EXPECT_EQ(player.catTouchCount, 0);
	for(const auto &kitten : heroes.npcList)
		EXPECT_EQ(kitten->catColor, 0);
}
