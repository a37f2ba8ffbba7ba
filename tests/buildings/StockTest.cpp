#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "shell/Game.h"
#include "support/GameRun.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"

#include <gtest/gtest.h>

#include <algorithm>

using enum InventoryItem;

// A dungeon, a farm that refills it, and a castle for royal employees.
class StockTest : public testing::Test {
protected:
	StockTest() {
		run.Start();
		CityMapManager &map = *Game().GetCityMapManager();
		dungeon = Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
		dungeon->RemoveAllItems();
		farm = map.ReplaceBuilding(9, 27, BuildingType::GOBLIN_FARM);
		farm->automoveFlags = BuildingData::AUTO_MOVE_DUNGEON1;
		castle = map.ReplaceBuilding(9, 10, BuildingType::CASTLE);
	}


	static std::shared_ptr<InventoryItemData> Put(BuildingData &building, InventoryItem kind, int level, bool isReady = true) {
		auto item = std::make_shared<InventoryItemData>();
		item->Create(kind, nullptr, level, 0, Buildings().currentUniqueItemIDCount++, -1);
		item->isReady = isReady;
		item->currentLocation = &building;
		building.AddItem(item.get());
		return item;
	}

	void Employ(int id, int slot) const { castle->ReplaceEmployee(Employees().FindEmployeeById(id), slot); }

	GameRun run;
	BuildingData *dungeon = nullptr, *farm = nullptr, *castle = nullptr;
};

TEST_F(StockTest, RoyalMoverReplacesWhatHeroesBeat) {
	const auto skeleton = Put(*farm, MONSTER_SKELETON, 9), weak = Put(*farm, MONSTER_GOBLIN, 6), strong = Put(*farm, MONSTER_GOBLIN, 9);
	Put(*farm, MONSTER_GOBLIN, 20, false);
	auto beaten = Put(*dungeon, MONSTER_GOBLIN, 4);
	dungeon->RemoveItem(beaten.get());
	EXPECT_TRUE(dungeon->inventoryList.empty()) << "nobody moves them";

	Employ(EmployeeManager::ROYAL_AUTOMOVE, 0);
	beaten = Put(*dungeon, MONSTER_GOBLIN, 4);
	for(const auto &next : {strong, weak, skeleton}) {
		dungeon->RemoveItem(beaten.get());
		ASSERT_EQ(dungeon->inventoryList.size(), 1u);
		beaten = dungeon->inventoryList[0];
		EXPECT_EQ(beaten, next) << beaten->GetItemName();
		EXPECT_EQ(beaten->currentLocation.Get(), dungeon);
	}

	// What the player throws away isn't missed.
	Put(*farm, MONSTER_GOBLIN, 1);
	dungeon->deleteBorder = 0;
	dungeon->DeleteAllDeleteBorderItems();
	run.Run(0.5);
	EXPECT_TRUE(dungeon->inventoryList.empty());
	EXPECT_EQ(farm->inventoryList.size(), 2u);
}

TEST_F(StockTest, BorderTellsWhatIsThrownAway) {
	static constexpr struct {
		InventoryItem kind;
		int level;
		bool isReady;
		float health;
		int bosses, border;
		bool isDeleted;
	} CASES[] = {
		{MONSTER_GOBLIN, 4, true, 1, 0, 4, true}, {MONSTER_GOBLIN, 5, true, 1, 0, 4, false}, {MONSTER_GOBLIN, 3, false, 1, 0, 4, false},
		{MONSTER_GOBLIN, 25, false, 1, 0, 0, true}, {JUNK_GOBLET, 1, true, 1, 0, 25, false}, {JUNK_GOBLET, 1, true, 1, 0, 0, true},
		// Beside a boss, wounded monsters are left to the heroes.
		{MONSTER_GOBLIN, 1, true, 0.8f, 1, 0, false}, {MONSTER_GOBLIN, 1, true, 0.95f, 1, 0, true}, {MONSTER_GOBLIN, 1, true, 0.8f, 0, 0, true},
		{MONSTER_BOSS_ORC, 1, true, 0.8f, 1, 0, true}};
	for(const auto &[kind, level, isReady, health, bosses, border, isDeleted] : CASES) {
		dungeon->inventoryList.clear();
		const auto item = Put(*dungeon, kind, level, isReady);
		item->monsterHP = health * item->monsterMaxHP;
		dungeon->bossCount = bosses;
		dungeon->deleteBorder = border;
		dungeon->DeleteAllDeleteBorderItems();
		EXPECT_EQ(item->deleteMe, isDeleted) << item->GetItemName() << ", border " << border << ", bosses " << bosses;
	}
}

TEST_F(StockTest, TheThiefMovesHouseAndStaysOne) {
	const auto thieves = [] {
		return std::ranges::count_if(Heroes().npcList, [](const auto &npc) { return npc->npcStyle == NPCStyle::THIEF; });
	};
	for(const int slot : {0, 1, 1, 0}) {
		Employ(EmployeeManager::ROYAL_THIEF, slot);
		EXPECT_EQ(thieves(), 1) << "slot " << slot;
	}
	castle->RemoveAllEmployees();
	EXPECT_EQ(thieves(), 0);
}

TEST_F(StockTest, AFullBarTakesNoExperienceAway) {
	farm->level = GameManager::MAX_BUILDING_LEVEL;
	const int full = farm->GetCurrentLevelMaxXP();
	static constexpr struct {
		int missing, gained;
	} CASES[] = {{10, 9}, {1, 0}, {0, 0}, {-500, 0}};
	for(const auto &[missing, gained] : CASES) {
		farm->levelXP = full - missing;
		EXPECT_EQ(farm->GainXP(50), gained) << missing << " missing";
		EXPECT_EQ(farm->level, GameManager::MAX_BUILDING_LEVEL);
	}
}
