#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "support/GameRun.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"

#include <gtest/gtest.h>

TEST(BuildingKinds, OnlyTheFifthStatueCursesWhoComesNear) {
	static constexpr struct {
		int statue;
		float tiles, before, after;
	} CASES[] = {{5, 1.4f, 0, 0.25f}, {5, 1.6f, 0, 0}, {4, 0, 0, 0}, {5, 0, 0.1f, 0.1f}};
	GameRun run;
	run.Start();
	BuildingData *statue = Game().GetCityMapManager()->ReplaceBuilding(6, 10, BuildingType::STATUE);
	const std::shared_ptr<HeroData> heroes[] = {HeroFactory().CreateHero(), HeroFactory().CreateHero()};
	for(const auto &hero : heroes)
		Heroes().SpawnHero(hero.get());
	for(const auto &[selected, tiles, before, after] : CASES) {
		Achievements().statueSelected = selected;
		for(const auto &hero : heroes) {
			hero->armorDestructionChance = before;
			hero->unit->SetPosition((6 + tiles) * CityMapManager::TILESIZE, 10 * CityMapManager::TILESIZE);
		}
		// It looks at one hero in each frame.
		for(int frame = 0; frame < 2; ++frame)
			statue->Update(0.01f);
		for(const auto &hero : heroes)
			EXPECT_EQ(hero->armorDestructionChance, after) << tiles << " tiles from statue " << selected;
	}
}

TEST(BuildingKinds, FightsGetFasterInAGrownDungeon) {
	static constexpr struct {
		int level;
		float seconds;
	} CASES[] = {{1, 2}, {9, 2}, {10, 2 / 1.03f}, {20, 2 / 1.33f}};
	GameRun run;
	run.Start();
	const auto dungeon = BuildingManager::CreateBuildingDataByType(BuildingType::DUNGEON_4);
	dungeon->Init();
	EXPECT_EQ(dungeon->purchasePrice, 10000);
	for(const auto &[level, seconds] : CASES) {
		dungeon->level = level;
		dungeon->UpdateMaxCombatTime();
		EXPECT_FLOAT_EQ(dungeon->maxCombatTime, seconds) << "level " << level;
	}
}
