#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Application.h"
#include "engine/Input.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "ui/building/MenuForge.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

static void TapAt(GameRun &game, Vector2 place) {
	Input::Get().TouchDown(1, place);
	game.Frame();
	Input::Get().TouchUp(1, place);
	game.Frame();
}

// A tap shows what it does at once, or the player taps again.
TEST(Tap, ShowsItsEffectWithinThreeFrames) {
	static constexpr int MOST_FRAMES = 3;
	static constexpr struct {
		const char *button;
		const char *shown;
	} TAPS[] = {{"Building 22", "MenuForge"}, {"TiledBox/DefaultButtonPrefab", "MenuConfig"},
		{"TiledBar/DefaultButtonPrefab", "MenuHeroList"}, {"HUDManager/EmptyPrefab/TiledBar[3]", "MenuShop"},
		{"BottomBarObject[2]", "MenuEmployees"}};
	GameRun game;
	game.Start();
	BuildFullTown();
	game.Run(5);
	for(const auto &[button, shown] : TAPS) {
		const auto target = FindObject(button);
		ASSERT_TRUE(target) << button;
		ASSERT_FALSE(FindObject(shown)) << shown;
		const Vector2 place = target->Center();
		Input::Get().TouchDown(1, place);
		game.Frame();
		Input::Get().TouchUp(1, place);
		int frames = 0;
		do
			game.Frame();
		while(++frames < 30 && !FindObject(shown));
		EXPECT_LE(frames, MOST_FRAMES) << shown;
		game.Run(1);
		Input::Get().PressBack();
		game.Run(1);
	}
}

// Two quick taps are one purchase, whatever closes or fills meanwhile.
TEST(Tap, APurchaseIsPaidOnce) {
	GameRun game;
	game.Start();
	BuildShopTown();
	GameManager &manager = Game();
	PlayerData &player = *manager.GetPlayerData();
	const auto paysOnce = [&](const char *button, int &purse, int price) {
		game.Run(1);
		const auto target = FindObject(button);
		ASSERT_TRUE(target) << button;
		purse = 10 * price;
		TapAt(game, target->Center());
		TapAt(game, target->Center());
		game.Run(0.5);
		EXPECT_EQ(purse, 9 * price) << button;
	};
	manager.CreateMenuRefillUnicorns();
	paysOnce("MenuComponentConfirm/ComponentFullButton[2]/PurchaseDefaultButton", player.diamonds, 25);
	manager.GetBuildingManager()->FindBuildingByType(BuildingType::POTION_SHOP)->building->SelectBuilding();
	paysOnce("MenuComponentInventory/ComponentBaseItemList/AdditionalItemSlot/PurchaseDefaultButton", player.gold, 100);
	paysOnce("MenuComponentCustomerList/ComponentBaseItemList/AdditionalItemSlot/PurchaseDefaultButton", player.gold, 250);
	// One step before the next level, where the price rises.
	BuildingData &shop = *manager.GetBuildingManager()->FindBuildingByType(BuildingType::POTION_SHOP);
	shop.GainXP(shop.GetCurrentLevelMaxXP() - shop.GetCurrentLevelXP() - 1);
	paysOnce("MenuComponentInfoHeader/PurchaseDefaultButton", player.gold, shop.GetBuyXPProgressPrice());
	// Either offer sells the next place, and the dearer one stays.
	shop.level = 20;
	manager.UpdateOrCreateBuildingMenu(&shop, true);
	manager.GetMenuForge()->contentY = 300;
	paysOnce("ComponentAvailableNow[2]", player.gold, shop.employeeSlotsAvailablePriceLookUp[1]);
}

// Around an item on the shelf open its buttons, and one of them throws it away.
TEST(Tap, AQuickSecondTapMeansNothingNew) {
	GameRun game;
	game.Start();
	BuildShopTown();
	const BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	shop.building->SelectBuilding();
	game.Run(1);
	const auto item = FindObject("MenuComponentInventory/ComponentBaseItemList/ItemInventoryItem");
	ASSERT_TRUE(item);
	const size_t goods = shop.inventoryList.size();
	TapAt(game, item->Center());
	game.Run(0.05);
	TapAt(game, item->Center());
	game.Run(1);
	EXPECT_EQ(shop.inventoryList.size(), goods);

	// They go when he taps elsewhere, and he reaches what he sees there.
	ASSERT_TRUE(FindObject("InfoTouchElement"));
	TapAt(game, FindObject("BottomBarObject[2]")->Center());
	game.Run(0.5);
	EXPECT_TRUE(FindObject("MenuEmployees"));
}

// An item's buttons let taps through from half a second on, and a finger may be down just then.
TEST(Tap, BesideAnItemsButtonsNoTapIsLost) {
	for(const double pause : {0.1, 0.45, 1.0}) {
		GameRun game;
		game.Start();
		BuildShopTown();
		Buildings().FindBuildingByType(BuildingType::POTION_SHOP)->building->SelectBuilding();
		game.Run(1);
		TapAt(game, FindObject("MenuComponentInventory/ComponentBaseItemList/ItemInventoryItem")->Center());
		game.Run(pause);
		ASSERT_TRUE(FindObject("InfoTouchElement"));
		const Vector2 tab = FindObject("BottomBarObject[2]")->Center();
		Input::Get().TouchDown(1, tab);
		game.Run(0.1);
		Input::Get().TouchUp(1, tab);
		game.Run(0.5);
		EXPECT_TRUE(FindObject("MenuEmployees")) << "after " << pause << " s";
	}
}

// The first tap opens the menu. Somebody who taps about in his town means nothing that has just come there.
TEST(Tap, APriceIsReadBeforeItIsPaid) {
	GameRun game;
	game.Start();
	BuildShopTown();
	const BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	for(const double pause : {0.2, 0.6}) {
		const auto building = FindObject("Building " + std::to_string(shop.buildingSlotID));
		ASSERT_TRUE(building);
		TapAt(game, building->Center());
		game.Run(pause);
		const auto price = FindObject(
			"MenuComponentInventory/ComponentBaseItemList/AdditionalItemSlot/PurchaseDefaultButton");
		ASSERT_TRUE(price);
		const int slots = shop.inventorySlotsSize;
		Player().gold = 1000;
		TapAt(game, price->Center());
		game.Run(0.5);
		EXPECT_EQ(shop.inventorySlotsSize > slots, pause > 0.5) << "after " << pause << " s";
		Input::Get().PressBack();
		game.Run(1);
	}
}

// Nor while the phone is held up: a tap then comes late.
TEST(Tap, APriceIsNotReadInASlowFrame) {
	GameRun game;
	game.Start();
	BuildShopTown();
	const BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	TapAt(game, FindObject("Building " + std::to_string(shop.buildingSlotID))->Center());
	game.Run(0.25);
	const Vector2 price = FindObject(
		"MenuComponentInventory/ComponentBaseItemList/AdditionalItemSlot/PurchaseDefaultButton")->Center();
	const int slots = shop.inventorySlotsSize;
	Player().gold = 1000;
	Input::Get().TouchDown(1, price);
	Application::Get()->Frame(0.3f);
	Input::Get().TouchUp(1, price);
	game.Run(0.5);
	EXPECT_EQ(shop.inventorySlotsSize, slots);
}

// A payment lies where some of the packs were.
TEST(Tap, ASecondTapPaysForNoDiamonds) {
	GameRun game;
	game.Start();
	game.Run(1);
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_SHOP);
	game.Run(1);
	const auto pack = FindText("¥128");
	ASSERT_TRUE(pack);
	for(const double pause : {0.7, 1.0}) {
		TapAt(game, pack->Center());
		game.Run(pause);
	}
	const auto payment = FindText(GetText("PAYMENT_PAY"));
	ASSERT_TRUE(payment);
	EXPECT_EQ(Player().diamonds, 0);
	TapAt(game, payment->Center());
	game.Run(2);
	EXPECT_EQ(Player().diamonds, 1600);
}

// Whoever packs up a building loses what stands on its shelves.
TEST(Tap, ABuildingIsPackedUpOnlyByAPlayerWhoMeansIt) {
	GameRun game;
	game.Start();
	BuildFullTown();
	const BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	for(const double pause : {0.3, 0.6}) {
		shop.building->SelectBuilding();
		game.Run(1);
		const auto level = FindObject("MenuComponentInfoHeader/DefaultButtonPrefab");
		ASSERT_TRUE(level);
		TapAt(game, level->Center());
		game.Run(pause);
		const auto packUp = FindObject("BuildingCard/Card/TiledBox/PurchaseDefaultButton");
		ASSERT_TRUE(packUp);
		TapAt(game, packUp->Center());
		game.Run(1);
		ASSERT_EQ(shop.inventoryList.empty(), pause > 0.5) << "after " << pause << " s";
		Input::Get().PressBack();
		game.Run(1);
	}
}

// Its answer may cost all goods, or gold that was spent.
TEST(Tap, AQuestionIsReadBeforeItIsAnswered) {
	const struct {
		const char *answer;
		void (*ask)();
	} CASES[] = {
		{"DELETE_ITEMS_CONFIRM",
			[] { Game().CreateDeleteItemMenu(Buildings().FindBuildingByType(BuildingType::POTION_SHOP)); }},
		{"CONFIRM_RESET", [] { Game().CreateMenuConfirmReskillEmployee(Employees().FindEmployeeById(0)); }},
	};
	for(const auto &[answer, ask] : CASES) {
		GameRun game;
		game.Start();
		BuildShopTown();
		ask();
		for(const bool isRead : {false, true}) {
			game.Run(0.3);
			TapAt(game, FindText(GetText(answer))->Center());
			game.Run(1);
			EXPECT_EQ(!FindText(GetText(answer)), isRead) << answer;
		}
	}
}

// Neither a tap on something else nor a price that has just risen makes a button dead for him.
TEST(Tap, ASteadyHandBuysEachTime) {
	GameRun game;
	game.Start();
	BuildShopTown();
	BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	shop.GainXP(shop.GetCurrentLevelMaxXP() - shop.GetCurrentLevelXP() - 1);
	shop.building->SelectBuilding();
	game.Run(1);
	const auto price = FindObject("MenuComponentInfoHeader/PurchaseDefaultButton");
	const auto other = FindObject("MenuComponentSpecials");
	ASSERT_TRUE(price && other);
	TapAt(game, other->Center());
	game.Run(0.2);
	for(int tap = 1; tap <= 3; ++tap) {
		Player().gold = 1000;
		TapAt(game, price->Center());
		game.Run(0.6);
		EXPECT_LT(Player().gold, 1000) << "tap " << tap;
	}
}

// A slot may bring the building's next level, and with it a higher price for experience, long before the bar has counted up.
TEST(Tap, ThePriceDoesNotWaitForTheBar) {
	GameRun game;
	game.Start("", "en");
	BuildShopTown();
	BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	shop.level = 3;
	shop.inventorySlotsSize = 10;
	shop.levelXP = shop.GetCurrentLevelMaxXP() - shop.inventorySlotsAvailablePriceLookUp[10] / 2;
	Player().gold = 10'000;
	shop.building->SelectBuilding();
	game.Run(1);
	const auto slot = FindObject("MenuComponentInventory/ComponentBaseItemList/AdditionalItemSlot/PurchaseDefaultButton");
	ASSERT_TRUE(slot);
	TapAt(game, slot->Center());
	game.Run(0.3);
	EXPECT_EQ(shop.level, 4);
	EXPECT_TRUE(FindText("Cost: " + GetNumberText(shop.GetBuyXPProgressPrice()) + " gold"));
}

// The first tap on a building shows what it costs, and a double tap pays nothing yet.
TEST(Tap, ABuildingIsBoughtOnceItsPriceIsRead) {
	GameRun game;
	game.Start();
	Player().cityLevel = 10;
	Player().gold = 10'000;
	BuildingData *field = Buildings().FindBuildingByType(BuildingType::EMPTY_CITY);
	Game().CreateBuildingSelectMenu(static_cast<int>(field->positionX), static_cast<int>(field->positionY), field);
	game.Run(1);
	const auto tile = FindObject("MenuComponentBuildingSelect/ComponentBaseItemList/ItemBuildingSelect[2]");
	ASSERT_TRUE(tile);
	TapAt(game, tile->Center());
	game.Run(0.2);
	TapAt(game, tile->Center());
	game.Run(1);
	EXPECT_EQ(Player().gold, 10'000);
	TapAt(game, tile->Center());
	game.Run(1);
	EXPECT_LT(Player().gold, 10'000);
}

// A price behind a list has been there for long, but nobody could read it.
TEST(Tap, WhatAListCoveredIsReadBeforeItIsPaid) {
	GameRun game;
	game.Start();
	BuildShopTown();
	BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	shop.building->SelectBuilding();
	game.Run(1);
	const auto price = FindObject("MenuComponentInfoHeader/PurchaseDefaultButton");
	ASSERT_TRUE(price);
	Game().CreateEmployeeSelectMenu(&shop, 0, -1);
	game.Run(1);
	Player().gold = 1000;
	for(int tap = 0; tap < 3; ++tap) {
		TapAt(game, price->Center());
		game.Run(0.4);
	}
	EXPECT_FALSE(FindObject("MenuComponentEmployeeSelect"));
	EXPECT_EQ(Player().gold, 1000);
	TapAt(game, price->Center());
	game.Run(1);
	EXPECT_LT(Player().gold, 1000);
}
