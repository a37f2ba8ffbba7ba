#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "town/CityMapManager.h"
#include "ui/building/Grid.h"
#include "ui/building/ItemInventoryItem.h"
#include "ui/building/MenuComponentInventory.h"
#include "ui/building/MenuForge.h"
#include "ui/employees/ComponentAvailableNow.h"
#include "ui/employees/ComponentAvailableSoon.h"
#include "ui/employees/ComponentEmployee.h"
#include "ui/employees/MenuComponentEmployee.h"
#include "ui/employees/MenuComponentEmployeeSelect.h"

#include <gtest/gtest.h>

// The staff of a potion shop in a running game. Its only employee, Tilda, is the first of all.
class EmployeeMenus : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		BuildShopTown();
		shop = Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
		tilda = shop->employees[0].get();
	}


	void Open(BuildingData *building) {
		Game().UpdateOrCreateBuildingMenu(building, true);
		run.Run(0.5);
	}

	void Send(EventType type, EventPayload object = {}, EventPayload optional = {}) {
		GameEventManager::SendEvent(type, std::move(object), std::move(optional));
		run.Run(0.5);
	}

	template <class T> static T *SectionOf(ScreenKind kind) {
		if(const Handle<SceneObject> menu = Game().GetScreens().Find(kind))
			for(const auto &entry : menu->Get<BaseMenu>()->componentList)
				if(T *section = dynamic_cast<T *>(entry.component.Get()))
					return section;
		return nullptr;
	}

	// The section from top to bottom: an Employee, a slot for Gold or Diamonds, or one to be had Soon.
	static std::string Rows() {
		std::string rows;
		for(const auto &entry : SectionOf<MenuComponentEmployee>(ScreenKind::BUILDING_MENU)->componentList) {
			BaseComponent *row = entry.component;
			if(const auto *now = dynamic_cast<ComponentAvailableNow *>(row))
				rows = (now->currency == Currency::GOLD ? 'G' : 'D') + rows;
			else if(dynamic_cast<ComponentAvailableSoon *>(row))
				rows = 'S' + rows;
			else if(dynamic_cast<ComponentEmployee *>(row))
				rows = 'E' + rows;
		}
		return rows;
	}

	static bool Shows(const char *key) { return FindText(GetText(key)).has_value(); }

	GameRun run;
	BuildingData *shop = nullptr;
	EmployeeData *tilda = nullptr;
};

TEST_F(EmployeeMenus, OfferSlotsByTheLevelOfTheBuilding) {
	static constexpr struct {
		int level, slots;
		const char *rows;
	} CASES[] = {{1, 1, "ES"}, {2, 1, "ES"}, {3, 1, "EGS"}, {6, 2, "EES"}, {7, 1, "EGG"}, {7, 2, "EEG"}, {7, 3, "EEE"}};
	for(const auto &[level, slots, rows] : CASES) {
		shop->level = level;
		shop->employeeSlotsSize = slots;
		Open(shop);
		EXPECT_EQ(Rows(), rows) << "level " << level << ", slots " << slots;
	}
}

TEST_F(EmployeeMenus, SellTheNextSlotForGold) {
	shop->level = 7;
	Open(shop);
	Player().gold = 4999;
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT, shop, 2);
	EXPECT_EQ(Rows(), "EGG");
	Player().gold = 5000;
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT, shop, 2);
	EXPECT_EQ(Rows(), "EEG");
	EXPECT_EQ(Player().gold, 0);
	EXPECT_EQ(shop->levelXP, 2500);
	// More taps than slots.
	Player().gold = 100'000;
	GameEventManager::SendEvent(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT, shop, 2);
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT, shop, 2);
	EXPECT_EQ(Rows(), "EEE");
	EXPECT_EQ(Player().gold, 60'000);
}

TEST_F(EmployeeMenus, TurnTeasersIntoOffersEvenIfALevelWasSkipped) {
	Open(shop);
	shop->level = 4;
	Send(EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP, shop);
	EXPECT_EQ(Rows(), "EGS");
	shop->level = 7;
	Send(EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP, shop);
	EXPECT_EQ(Rows(), "EGG");
}

TEST_F(EmployeeMenus, SellTwoRoomsOfTheCastleForDiamonds) {
	Player().cityLevel = 24;
	BuildingData *castle = Game().GetCityMapManager()->ReplaceBuilding(9, 10, BuildingType::CASTLE);
	Open(castle);
	const std::string before = Rows();
	ASSERT_EQ(before.find('D'), 1u) << before;
	Player().diamonds = 399;
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM, castle);
	EXPECT_EQ(Player().diamonds, 399);
	Player().diamonds = 1200;
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM, castle);
	// The second one is offered at the next visit.
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM, castle);
	EXPECT_EQ(Player().diamonds, 800);
	Open(castle);
	Send(EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM, castle);
	EXPECT_EQ(Player().diamonds, 0);
	EXPECT_EQ(castle->employeeSlotsSize, 3);
	Open(castle);
	EXPECT_EQ(Rows().substr(0, 3), "EEE");
	EXPECT_EQ(Rows().find('D'), std::string::npos);
}

TEST_F(EmployeeMenus, GiveAnEmptySlotToTheOnlyOneWhoIsFree) {
	shop->employeeSlotsSize = 2;
	Open(shop);
	// She is at work, and her potions would be lost.
	Send(EventType::GAME_EVENT_START_EMPLOYEE_SELECTION, shop, 1);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::EMPLOYEE_SELECT));
	EXPECT_EQ(shop->employees[0].get(), tilda);
	Game().GetScreens().OnBackKey();
	run.Run(0.5);
	Send(EventType::GAME_EVENT_ASSIGN_EMPLOYEE, {}, 0);
	EXPECT_FALSE(tilda->workSpace);
	Send(EventType::GAME_EVENT_START_EMPLOYEE_SELECTION, shop, 1);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::EMPLOYEE_SELECT));
	EXPECT_EQ(shop->employees[1].get(), tilda);
}

TEST_F(EmployeeMenus, ClearTheShelvesOfWhatSomebodyLeavesUnfinished) {
	const auto shown = [&] {
		std::vector<std::shared_ptr<InventoryItemData>> items;
		for(const auto &row : SectionOf<MenuComponentInventory>(ScreenKind::BUILDING_MENU)->componentList)
			if(const auto *grid = dynamic_cast<ComponentBaseItemList *>(row.component.Get()))
				Grid::ForEach<ItemInventoryItem>(*grid,
					[&](const ItemInventoryItem &tile) { items.push_back(tile.inventoryItemData); });
		return items;
	};
	shop->inventorySlotsSize = 4;
	Open(shop);
	// There is no room for the third, and the player is told so.
	for(int i = 0; i < 3; ++i)
		Send(EventType::GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL, tilda, tilda->skills[0]);
	ASSERT_EQ(shown().size(), 4u);
	EXPECT_TRUE(Shows("INFO_INVENTORY_FULL"));
	Send(EventType::GAME_EVENT_ASSIGN_EMPLOYEE, {}, 0);
	EXPECT_EQ(shop->inventoryList.size(), 2u);
	EXPECT_TRUE(shown() == shop->inventoryList);
}

TEST_F(EmployeeMenus, LetThePlayerChooseWhoWorks) {
	Player().cityLevel = 6;
	Open(shop);
	Send(EventType::GAME_EVENT_START_EMPLOYEE_SELECTION, shop, 0);
	MenuComponentEmployeeSelect *choice = SectionOf<MenuComponentEmployeeSelect>(ScreenKind::EMPLOYEE_SELECT);
	ASSERT_TRUE(choice);
	EXPECT_EQ(choice->GetSelected(), tilda);
	EXPECT_TRUE(Shows("INSPECT_EMPLOYEES"));

	// Not hired yet: the button leads to the card. Hired there, he can be put to work.
	choice->SelectEmployee(1);
	EmployeeData *other = choice->GetSelected();
	ASSERT_TRUE(other && !other->employeeCollected);
	run.Frame();
	EXPECT_TRUE(Shows("INSPECT_EMPLOYEES"));
	Send(EventType::GAME_EVENT_SELECT_EMPLOYEE);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::EMPLOYEE_CARD));
	other->AddCollected(0);
	Send(EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH, other);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::EMPLOYEE_CARD));
	EXPECT_TRUE(Shows("CHANGE_EMPLOYEES"));
	EXPECT_FALSE(Shows("EMPLOYEE_NOT_EMPLOYED"));

	// A second tap while the dialog fades out changes nothing.
	GameEventManager::SendEvent(EventType::GAME_EVENT_SELECT_EMPLOYEE);
	Send(EventType::GAME_EVENT_SELECT_EMPLOYEE);
	EXPECT_EQ(shop->employees[0].get(), other);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::EMPLOYEE_SELECT));
	EXPECT_FALSE(Game().IsOpen(ScreenKind::EMPLOYEE_CARD));
	EXPECT_FALSE(Game().IsPaused());
}

TEST_F(EmployeeMenus, NameTheLevelReachedOnTheCard) {
	Open(shop);
	Send(EventType::GAME_EVENT_START_EMPLOYEE_SELECTION, shop, 0);
	Send(EventType::GAME_EVENT_SELECT_EMPLOYEE);
	ASSERT_TRUE(Game().IsOpen(ScreenKind::EMPLOYEE_CARD));
	tilda->AddCollected(20);
	Player().SetGold(10'000);
	while(tilda->level < 2)
		ASSERT_TRUE(tilda->UpgradeSkill(0, 1));
	Send(EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
	EXPECT_TRUE(FindText(LocalizationManager::WithLevel(tilda->GetName(), 2)));
}
