#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "town/CityMapManager.h"
#include "town/SimulationEarnings.h"
#include "ui/building/ComponentSpecial.h"
#include "ui/building/MenuComponentSpecial.h"
#include "ui/employees/ComponentAvailableNow.h"
#include "ui/employees/ComponentAvailableSoon.h"
#include "ui/toolkit/BaseMenu.h"

#include <gtest/gtest.h>

// The lower sections of a building's menu in a running game.
class BuildingSections : public testing::Test {
protected:
	void SetUp() override { run.Start("", "en"); }


	BuildingData *Build(BuildingType type, int level) {
		BuildingData *building = Game().GetCityMapManager()->ReplaceBuilding(6, 10, type);
		building->level = level;
		Open(building);
		return building;
	}

	void Open(BuildingData *building) {
		Game().UpdateOrCreateBuildingMenu(building, true);
		run.Run(0.5);
	}

	void Send(EventType type, EventPayload object = {}, EventPayload optional = {}) {
		GameEventManager::SendEvent(type, std::move(object), std::move(optional));
		run.Run(0.5);
	}

	// From top to bottom: a Bought special, one that can be had Now, or Soon.
	static std::string Specials() {
		std::string rows;
		for(const auto &section : Game().GetScreens().Find(ScreenKind::BUILDING_MENU)->Get<BaseMenu>()->componentList)
			if(const auto *specials = dynamic_cast<MenuComponentSpecial *>(section.component.Get()))
				for(const auto &row : specials->componentList) {
					if(dynamic_cast<ComponentSpecial *>(row.component.Get()))
						rows = 'B' + rows;
					else if(dynamic_cast<ComponentAvailableNow *>(row.component.Get()))
						rows = 'N' + rows;
					else if(dynamic_cast<ComponentAvailableSoon *>(row.component.Get()))
						rows = 'S' + rows;
				}
		return rows;
	}

	GameRun run;
};

TEST_F(BuildingSections, SpecialsAreOfferedAsTheBuildingRises) {
	BuildingData *shop = Build(BuildingType::POTION_SHOP, 1);
	EXPECT_EQ(Specials(), "S");
	// Also when a level was passed without a report, or is reported twice.
	for(const auto &[level, rows] : {std::pair{2, "NS"}, {3, "NS"}, {3, "NS"}, {6, "NNNS"}, {10, "NNNNN"}, {11, "NNNNN"}}) {
		shop->level = level;
		Send(EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP, shop);
		EXPECT_EQ(Specials(), rows) << "level " << level;
	}
}

TEST_F(BuildingSections, ASpecialIsPaidOnceAndKept) {
	BuildingData *farm = Build(BuildingType::GOBLIN_FARM, 4);
	Player().gold = 12'499;
	const int marks = farm->reproductionSlots;
	GameEventManager::SendEvent(EventType::GAME_EVENT_ADD_SPECIAL, farm, 0);
	Send(EventType::GAME_EVENT_ADD_SPECIAL, farm, 0);
	EXPECT_EQ(Specials(), "BNS");
	EXPECT_EQ(Player().gold, 9'999);
	EXPECT_EQ(farm->reproductionSlots, marks + 2);
	EXPECT_EQ(farm->levelXP, 1'250);
	// One gold too little; not reached yet; no such slot.
	for(const int slot : {1, 2, 5, -1})
		Send(EventType::GAME_EVENT_ADD_SPECIAL, farm, slot);
	EXPECT_EQ(Specials(), "BNS");

	Player().gold = 10'000;
	Send(EventType::GAME_EVENT_ADD_SPECIAL, farm, 1);
	EXPECT_EQ(Player().gold, 0);
	Send(EventType::GAME_EVENT_TOGGLE_SPECIAL, farm, 1);
	EXPECT_EQ(farm->specials[1]->selected, 1);

	farm->ToggleAutoMove(BuildingType::DUNGEON_4);
	const int id = farm->uniqueID;
	run.Quit();
	run.Start("", "en");
	const BuildingData *loaded = Buildings().FindBuildingByID(id);
	EXPECT_TRUE(loaded->specials[0]->purchased && loaded->specials[1]->purchased && !loaded->specials[2]->purchased);
	EXPECT_EQ(loaded->specials[1]->selected, 1);
	EXPECT_EQ(loaded->reproductionSlots, marks + 2);
	EXPECT_EQ(loaded->automoveFlags, BuildingData::AUTO_MOVE_DUNGEON4);
}

TEST_F(BuildingSections, TheCourierGoesWhereTheFarmCanDeliver) {
	EmployeeData *courier = Employees().FindEmployeeById(EmployeeManager::ROYAL_AUTOMOVE);
	courier->AddCollected(1);
	Game().GetCityMapManager()->ReplaceBuilding(9, 10, BuildingType::CASTLE)->ReplaceEmployee(courier, 0);
	BuildingData *farm = Build(BuildingType::GOBLIN_FARM, 1);
	const auto flags = [&](EventType event, int dungeon) {
		Send(event, dungeon);
		return farm->automoveFlags;
	};
	ASSERT_TRUE(FindObject("ComponentAutoMove"));
	using enum EventType;
	EXPECT_EQ(flags(GAME_EVENT_TOGGLE_AUTO_MOVE_FULL, 0), 9);
	EXPECT_EQ(flags(GAME_EVENT_TOGGLE_AUTO_MOVE_SINGLE, 3), 1);
	EXPECT_EQ(flags(GAME_EVENT_TOGGLE_AUTO_MOVE_SINGLE, 1), 1);
	EXPECT_EQ(flags(GAME_EVENT_TOGGLE_AUTO_MOVE_FULL, 0), 0);
}

TEST_F(BuildingSections, WhatTheCourierTakesLeavesTheShelf) {
	EmployeeData *courier = Employees().FindEmployeeById(EmployeeManager::ROYAL_AUTOMOVE);
	Game().GetCityMapManager()->ReplaceBuilding(9, 10, BuildingType::CASTLE)->ReplaceEmployee(courier, 0);
	BuildingData *dungeon = Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
	BuildingData *farm = Build(BuildingType::GOBLIN_FARM, 1);
	farm->automoveFlags = BuildingData::AUTO_MOVE_DUNGEON1;
	const auto put = [](BuildingData *building) {
		const auto goblin = std::make_shared<InventoryItemData>();
		goblin->Create(InventoryItem::MONSTER_GOBLIN, nullptr, 1, 0, Buildings().currentUniqueItemIDCount++);
		goblin->isReady = true;
		goblin->currentLocation = building;
		building->AddItem(goblin.get());
		return goblin;
	};
	const auto beaten = put(dungeon), next = put(farm);
	Open(farm);
	const std::optional<SeenObject> tile = FindObject("ItemInventoryItem");
	ASSERT_TRUE(tile);
	Input::Get().TouchDown(1, tile->Center());
	run.Frame();
	Input::Get().TouchUp(1, tile->Center());
	run.Run(0.5);
	ASSERT_TRUE(FindObject("InfoTouchElement"));
	dungeon->RemoveItem(beaten.get());
	// The bin was meant for the farm.
	Send(EventType::GAME_EVENT_TOUCH_DELETE);
	ASSERT_EQ(next->currentLocation.Get(), dungeon);
	EXPECT_EQ(dungeon->inventoryList.size(), 1u);
	EXPECT_FALSE(FindObject("ItemInventoryItem"));
}

// The number shrinks from double size, and shows no other size before.
TEST_F(BuildingSections, AStackGrowsInFromTheFirstPictureOn) {
	BuildingData *shop = Build(BuildingType::POTION_SHOP, 1);
	const auto potions = std::make_shared<InventoryItemData>();
	potions->Create(InventoryItem::POTION_HEALTH, nullptr, 1, 10, Buildings().currentUniqueItemIDCount++);
	potions->stackSize = 4;
	potions->isReady = true;
	potions->currentLocation = shop;
	shop->AddItem(potions.get());
	Game().UpdateOrCreateBuildingMenu(shop, true);
	const auto size = [] { return FindText("×4")->object->Scale().x; };
	const float first = size();
	run.Frame();
	EXPECT_LT(size(), first);
}

TEST_F(BuildingSections, ADonationTakesWhatTheButtonSays) {
	AchievementManager &achievements = Achievements();
	const auto donate = [&] {
		const std::optional<SeenObject> button = FindText("Donate");
		if(!button)
			return;
		Input::Get().TouchDown(1, button->Center());
		run.Frame();
		Input::Get().TouchUp(1, button->Center());
		run.Run(0.1);
	};
	const auto shows = [](const char *text) { return FindText(text).has_value(); };
	BuildingData *statue = Build(BuildingType::STATUE, 1);
	achievements.PlaceStatue();
	Open(statue);
	ASSERT_TRUE(shows("Cost: 1,000 gold"));
	Player().gold = 11'000;
	// The tenth one reaches the target, and the next one is dearer, whatever the bar still counts.
	for(int i = 0; i < 10; ++i)
		donate();
	EXPECT_EQ(Player().gold, 1'000);
	EXPECT_TRUE(shows("Cost: 1,100 gold"));
	donate();
	EXPECT_EQ(Player().gold, 1'000);
	EXPECT_EQ(statue->levelXP, 20);
	run.Run(3);
	EXPECT_TRUE(shows("0 / 11,000"));

	// A statue that is locked can be looked at, but neither donated for nor put up.
	for(int i = 0; i < 2; ++i) {
		const Vector2 silver = FindObject("ItemStatueSelect[2]")->Center();
		Input::Get().TouchDown(1, silver);
		run.Frame();
		Input::Get().TouchUp(1, silver);
		run.Run(0.5);
	}
	EXPECT_EQ(achievements.statueSelectionHighlight, 1);
	EXPECT_EQ(achievements.statueSelected, 1);
	EXPECT_FALSE(shows("Donate gold"));
	EXPECT_FALSE(achievements.Donate(1));
}

// A short look at another program, and the next tap would have bought what lies elsewhere.
TEST_F(BuildingSections, StayInPlaceWhileThePlayerLooksAway) {
	Player().cityLevel = SimulationEarnings::FIRST_LEVEL;
	Build(BuildingType::POTION_SHOP, 10);
	const auto height = [] { return FindText("Specials").value().Center().y; };
	Input::Get().TouchDown(1, {540, 600});
	for(int i = 1; i <= 10; ++i) {
		run.Frame();
		Input::Get().TouchMove(1, {540, 600 + 60.f * static_cast<float>(i)});
	}
	Input::Get().TouchUp(1, {540, 1200});
	run.Run(5);
	const float before = height();
	run.Away(5);
	run.Run(0.5);
	EXPECT_EQ(height(), before);
}

// The click that brings the window back is meant for what shows there.
TEST_F(BuildingSections, TakeTheTapThatComesBack) {
	Player().cityLevel = SimulationEarnings::FIRST_LEVEL;
	Build(BuildingType::POTION_SHOP, 1);
	const Vector2 place = FindText("Assign").value().Center();
	run.Away(5);
	Input::Get().TouchDown(1, place);
	run.Run(0.1);
	Input::Get().TouchUp(1, place);
	run.Run(0.5);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::EMPLOYEE_SELECT));
}

TEST_F(BuildingSections, OfferWhatWasMadeWhileThePlayerLookedAway) {
	Player().cityLevel = SimulationEarnings::FIRST_LEVEL;
	BuildingData *farm = Game().GetCityMapManager()->ReplaceBuilding(3, 10, BuildingType::GOBLIN_FARM);
	const auto goblins = std::make_shared<InventoryItemData>();
	goblins->Create(InventoryItem::MONSTER_GOBLIN, nullptr, 1, 0, 1);
	goblins->currentLocation = farm;
	goblins->productionTime = 30;
	farm->AddItem(goblins.get());
	Build(BuildingType::DUNGEON_1, 1);
	const auto isOffered = [] { return FindObject("MenuComponentDungeonSelect/ComponentBaseItemList/ItemInventoryItem").has_value(); };
	EXPECT_FALSE(isOffered());
	run.Away(50);
	run.Run(0.5);
	EXPECT_TRUE(isOffered());
}
