#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Input.h"
#include "engine/Scene.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>
#include <malloc.h>

static constexpr double MOST_GROWTH = 1.05;

struct Memory {
	double objects;
	double bytes;
};

static void CloseAll(GameRun &game) {
	for(int i = 0; i < 3; ++i) {
		Input::Get().PressBack();
		game.Run(0.5);
	}
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_MY_CITY);
	if(Game().IsOpen(ScreenKind::SETTINGS))
		Input::Get().PressBack();
	game.Run(0.5);
}

// A minute with as many heroes as allowed, in which the player opens a building, every tab, a card, and some dialogs.
static void PlayMinute(GameRun &game, int minute) {
	GameManager &manager = Game();
	HeroManager &heroes = *manager.GetHeroManager();
	while(heroes.GetHeroCount() < manager.GetPlayerData()->GetMaxHeroCount())
		heroes.AddToSpawningQueue(HeroFactory().CreateHero().get());
	const auto &buildings = manager.GetBuildingManager()->buildingList;
	BuildingData &building = *buildings[size_t(minute) % buildings.size()];
	building.building->SelectBuilding();
	game.Run(2);
	manager.CreateBuildingCard(&building, 1, true, true);
	game.Run(1);
	CloseAll(game);
	for(int tab = 0; tab < BottomBarManager::BOTTOM_BAR_COUNT; ++tab) {
		manager.GetBottomBarManager()->SwitchTab(tab);
		game.Run(1);
	}
	const auto &employees = manager.GetEmployeeManager()->employeeList;
	manager.CreateEmployeeCard(employees[size_t(minute) % employees.size()].get());
	game.Run(1);
	CloseAll(game);
	GameEventManager::SendEvent(EventType::GAME_EVENT_SHOW_HERO_LIST);
	game.Run(1);
	CloseAll(game);
	manager.CreateMenuRefillUnicorns();
	game.Run(1);
	CloseAll(game);
	game.Run(30);
}

// Heroes come and go, so one look isn't enough.
static Memory PlayFiveMinutes(GameRun &game) {
	Memory sum{};
	for(int minute = 0; minute < 5; ++minute) {
		PlayMinute(game, minute);
		sum.objects += double(Scene::Get().ObjectCount()) / 5;
		const struct mallinfo2 heap = mallinfo2();
		sum.bytes += double(heap.uordblks + heap.hblkhd) / 5;
	}
	return sum;
}

TEST(LongPlay, AnHourLeavesNothingBehind) {
	GameRun game;
	game.Start();
	BuildFullTown();
	// What stays for good has been made once by then.
	PlayFiveMinutes(game);
	const Memory early = PlayFiveMinutes(game);
	for(int i = 0; i < 9; ++i)
		PlayFiveMinutes(game);
	const Memory late = PlayFiveMinutes(game);
	EXPECT_EQ(Game().isPaused, 0);
	EXPECT_LE(late.objects, early.objects * MOST_GROWTH);
	// The sanitizers keep the heap to themselves: nothing to compare there.
	EXPECT_LE(late.bytes, early.bytes * MOST_GROWTH);
}
