#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"
#include "town/CityMapManager.h"

#include <gtest/gtest.h>

// A castle with an empty room.
class RoyalProgress : public testing::Test {
protected:
	RoyalProgress() {
		run.Start();
		castle = Game().GetCityMapManager()->ReplaceBuilding(9, 10, BuildingType::CASTLE);
	}


	EmployeeData &MoveIn(int id) {
		EmployeeData &royal = *Employees().FindEmployeeById(id);
		royal.AddCollected(0);
		Employees().AssignEmployee(&royal, castle, 0);
		return royal;
	}

	GameRun run;
	BuildingData *castle = nullptr;
};

TEST_F(RoyalProgress, ComesFromWorkOnly) {
	EmployeeData &steward = MoveIn(EmployeeManager::ROYAL_SERVICE);
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 199);
	Employees().AssignEmployee(nullptr, castle, 0);
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 50);
	EXPECT_EQ(steward.level, 1);
	Employees().AssignEmployee(&steward, castle, 0);
	const BuildingData *shop = Game().GetCityMapManager()->ReplaceBuilding(7, 10, BuildingType::POTION_SHOP);
	// Two levels at once, of 200 and 400.
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 411);
	EXPECT_EQ(steward.level, 3);
	EXPECT_EQ(steward.royalLevelCollect, 10);
	EXPECT_EQ(steward.royalLevelMaxCollect, 1000);
	// The town feels it at once.
	EXPECT_FLOAT_EQ(shop->royalSpeedEffect, 0.15f);
}

TEST_F(RoyalProgress, GrowsWithTheCastle) {
	static constexpr struct {
		int castleLevel, times, experience;
	} CASES[] = {{9, 20, 20}, {10, 19, 19}, {10, 20, 21}, {20, 1, 1}, {20, 2, 3}, {20, 20, 31}};
	EmployeeData &steward = MoveIn(EmployeeManager::ROYAL_SERVICE);
	for(const auto &[castleLevel, times, experience] : CASES) {
		castle->level = castleLevel;
		steward.royalLevelCollect = steward.royalMicroCollect = 0;
		for(int i = 0; i < times; ++i)
			Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_SERVICE, 1);
		EXPECT_EQ(steward.royalLevelCollect, experience) << times << " at level " << castleLevel;
	}
}

TEST_F(RoyalProgress, EndsAtTheHighestLevel) {
	EmployeeData &treasurer = MoveIn(EmployeeManager::ROYAL_TREASURE);
	for(int i = 0; i < 30; ++i)
		Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_TREASURE, 1'000'000'000);
	EXPECT_EQ(treasurer.level, 10);
	EXPECT_EQ(treasurer.royalLevelCollect, treasurer.royalLevelMaxCollect);
	// Some have nothing to learn at all.
	EmployeeData &aunt = MoveIn(EmployeeManager::ROYAL_CAT_LADY);
	Employees().AddRoyalValue(&aunt, 100);
	EXPECT_EQ(aunt.level, 1);
	for(const EmployeeData *royal : {&treasurer, &aunt})
		EXPECT_EQ(EmployeeManager::GetRoyalLevelMaxDiamondCost(royal), 0);
}

TEST_F(RoyalProgress, IsSoldByTheLevel) {
	static constexpr struct {
		int level;
		float progress;
		int price;
	} PRICES[] = {{1, 0, 50}, {2, 0.5f, 38}, {2, 0, 75}, {3, 0.5f, 63}, {1, 0.9f, 5}, {9, 0.99999f, 1},
		{9, 1, 0}, {0, 0, 0}, {10, 0, 0}};
	for(const auto &[level, progress, price] : PRICES)
		EXPECT_EQ(EmployeeManager::GetRoyalLevelMaxDiamondCost(level, progress), price) << level << " + " << progress;

	EmployeeData &steward = MoveIn(EmployeeManager::ROYAL_SERVICE);
	const auto buy = [&](int diamonds) {
		Player().diamonds = diamonds;
		GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_ROYAL_UPGRADE_CONFIRM, &steward);
		run.Frame();
		return steward.level;
	};
	EXPECT_EQ(buy(49), 1);
	EXPECT_EQ(buy(50), 2);
	EXPECT_EQ(Player().diamonds, 0);
	EXPECT_EQ(steward.royalLevelCollect, 0);
}
