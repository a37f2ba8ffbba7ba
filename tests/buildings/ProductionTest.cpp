#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemAPInformation.h"
#include "buildings/ItemKinds.h"
#include "buildings/SoldItemInformation.h"
#include "employees/EmployeeData.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"

#include <gtest/gtest.h>

#include <map>

static std::shared_ptr<InventoryItemData> Order(BuildingData &shop, InventoryItem kind, float seconds) {
	auto item = std::make_shared<InventoryItemData>();
	item->Create(kind, shop.employees[0].get(), 1, 10, Buildings().currentUniqueItemIDCount++, -1);
	item->SetProductionTime(seconds);
	shop.AddItem(item.get());
	return item;
}

// One employee makes one thing after the other.
TEST(Production, GoesOnWhileThePlayerIsAway) {
	static constexpr struct {
		float away, first, second;
	} CASES[] = {{30, 30, 60}, {60, 0, 60}, {90, 0, 30}, {120, 0, 0}, {1e9f, 0, 0}};
	GameRun run;
	run.Start();
	BuildShopTown();
	BuildingManager &buildings = Buildings();
	BuildingData &shop = *buildings.FindBuildingByType(BuildingType::POTION_SHOP);
	for(const auto &[away, firstLeft, secondLeft] : CASES) {
		shop.inventoryList.clear();
		const auto first = Order(shop, InventoryItem::POTION_HEALTH, 60), second = Order(shop, InventoryItem::POTION_HEALTH, 60);
		buildings.StartOfflineSimulation(away);
		EXPECT_FLOAT_EQ(first->productionTime, firstLeft) << away;
		EXPECT_FLOAT_EQ(second->productionTime, secondLeft) << away;
		EXPECT_EQ(first->isReady, firstLeft == 0);
		EXPECT_EQ(second->isReady, secondLeft == 0);
	}

	// The larder holds 99: the last one waits in the shop until there is room.
	shop.inventoryList.clear();
	PlayerData &player = Player();
	player.unicornFood = PlayerData::MAX_UNICORN_FOOD - 1;
	Game().tmpUnicornFoodCount = 0;
	Order(shop, InventoryItem::UNICORN_FOOD, 60);
	const auto last = Order(shop, InventoryItem::UNICORN_FOOD, 60);
	buildings.StartOfflineSimulation(1000);
	run.Run(1);
	EXPECT_EQ(player.unicornFood, PlayerData::MAX_UNICORN_FOOD);
	ASSERT_EQ(shop.inventoryList.size(), 1u);
	EXPECT_EQ(shop.inventoryList[0], last);
}

// Counts what heroes bought, beat and found.
class Ledger : public GameEventReceiver {
public:
	Ledger() { GameEventManager::instance->Register(this); }

	void OnEventReceived(const GameEvent &event) override {
		if(event.eventType == EventType::GAME_EVENT_ITEM_SOLD)
			++used[event.eventObject.Get<SoldItemInformation>()->itemSold];
		if(event.eventType == EventType::GAME_EVENT_MONSTER_DEFEATED || event.eventType == EventType::GAME_EVENT_LOOT_COLLECTED)
			++used[event.eventObject.Get<ItemAPInformation>()->inventoryItemData];
	}

	std::map<std::shared_ptr<InventoryItemData>, int> used;
};

// Nothing vanishes from shelves and dungeons, and nothing is handed out twice.
TEST(Production, EveryPieceIsAccountedFor) {
	GameRun run;
	run.Start();
	BuildFullTown();
	Ledger ledger;
	std::map<std::shared_ptr<InventoryItemData>, int> made;
	for(int second = 0; second < 1200; ++second) {
		while(Heroes().GetHeroCount() < Player().GetMaxHeroCount())
			Heroes().AddToSpawningQueue(HeroFactory().CreateHero().get());
		for(int frame = 0; frame < GameRun::FRAMES_PER_SECOND; ++frame) {
			for(const auto &building : Buildings().buildingList)
				for(const auto &item : building->inventoryList)
					if(item->isReady)
						made.try_emplace(item, item->stackSize);
			run.Frame();
		}
	}
	// News comes a frame late.
	std::map<std::shared_ptr<InventoryItemData>, int> left;
	for(const auto &[item, count] : made)
		left[item] = item->stackSize;
	run.Frame();
	int total = 0;
	for(const auto &[item, count] : made) {
		// The royal healer saves a cure now and then.
		if(!IsUsedCure(item->inventoryItem)) {
			EXPECT_EQ(left[item], count - ledger.used[item]) << item->GetItemName();
		}
		EXPECT_GE(left[item], 0);
		total += ledger.used[item];
	}
	EXPECT_EQ(ledger.used.size(), made.size());
	EXPECT_GT(total, 100);
}
