#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/Chance.h"
#include "engine/Screen.h"
#include "shell/GameManager.h"
#include "support/GameRun.h"
#include "town/CityMapManager.h"

#include <gtest/gtest.h>

static CityMapManager &Map() {
	return *GameManager::instance->GetCityMapManager();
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
		const Building *building = GameManager::instance->GetBuildingManager()->GetBuildingByPixel(slot.position.x, slot.position.y);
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
