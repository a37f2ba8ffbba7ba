#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "platform/IAPManager.h"
#include "progress/AchievementManager.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shop/PurchaseRow.h"
#include "shop/ShopOffers.h"
#include "support/GameRun.h"
#include "support/SceneView.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <stdexcept>

class Purchasing : public testing::Test {
protected:
	void SetUp() override { run.Start("Ida", "en"); }

	static const IAPManager::ProductInfo &Product(const char *id) { return *IAPManager::GetProduct(id); }
	static const PurchaseRow &RowOf(const IAPManager::ProductInfo &product) {
		const auto row = std::ranges::find(PURCHASE_TABLE, product.grantEvent, &PurchaseRow::Finish);
		if(row == PURCHASE_TABLE.end())
			throw std::runtime_error(std::string(product.id) + " has no row in PurchaseTable.cpp, or its FINISH doesn't stand "
				"right behind its START in EventType.h");
		return *row;
	}
	void Confirm(const IAPManager::ProductInfo &product, const std::string &order) {
		if(Player().orders.Confirm(order, product.id))
			Game().GetIAPManager()->ProcessPurchaseWithID(product.id);
		run.Run(0.1);
	}

	GameRun run;
};

TEST_F(Purchasing, EachOfferHasItsProduct) {
	for(const PurchaseRow &row : PURCHASE_TABLE)
		EXPECT_TRUE(std::ranges::count(IAPManager::productList, row.Finish(), &IAPManager::ProductInfo::grantEvent))
			<< "ProductTable.cpp has no product for the offer that thanks with " << row.thanks;
}

// A paid order brings everything that stands in the table, at any level of the town.
TEST_F(Purchasing, BringsAllGoods) {
	for(const int level : {1, 30}) {
		run.Start(level == 1 ? "Ida" : "Max", "en");
		for(const IAPManager::ProductInfo &product : IAPManager::productList) {
			SCOPED_TRACE(std::string(product.id) + " at level " + std::to_string(level));
			Game().playerData = std::make_unique<PlayerData>();
			PlayerData &player = Player();
			player.Init();
			player.cityLevel = level;
			const int gold = player.gold, sends = player.sendUnicorn;
			Confirm(product, "order");
			const PurchaseRow &row = RowOf(product);
			const bool isPack = row.kind == PurchaseKind::DIAMONDS;
			EXPECT_EQ(player.diamonds, isPack ? product.count : row.goods.diamonds);
			EXPECT_EQ(player.diamondsPurchased, player.diamonds);
			EXPECT_EQ(player.gold - gold, row.goods.gold);
			EXPECT_EQ(player.sendUnicorn - sends, row.goods.sends);
			EXPECT_EQ(player.treasureRoom->treasureRoomUnlocker, row.goods.hasSecondGoblin ? 2 : 1);
			EXPECT_EQ(player.treasureRoom->queuedTreasureCollect.size(), static_cast<size_t>(row.goods.chests));
			EXPECT_EQ(player.bonusGoldTotalTime, row.goods.doubleGoldHours * 3600);
			EXPECT_FLOAT_EQ(player.moneySpent, isPack ? product.otherPrice : row.price);
			const int employee = row.kind == PurchaseKind::SANTA ? EmployeeManager::SPECIAL_LEGENDARY_SANTA : product.employeeID;
			EXPECT_TRUE(!employee || Employees().FindEmployeeById(employee)->pointsAvailable == 25);
		}
	}
}

TEST_F(Purchasing, BringsGoodsOnce) {
	const IAPManager::ProductInfo &pack = Product(IAPManager::IAP_DIAMOND_50);
	GameEventManager::SendEvent(pack.grantEvent, pack.count, pack.otherPrice);
	run.Run(0.1);
	EXPECT_EQ(Player().diamonds, 0) << "nobody has paid";
	Confirm(pack, "first");
	Confirm(pack, "first");
	EXPECT_EQ(Player().diamonds, 50);
	Confirm(pack, "second");
	EXPECT_EQ(Player().diamonds, 100);
}

// The goblin can't come twice; everything else was paid for, too.
TEST_F(Purchasing, SkipsOnlyTheGoblinWhomOneHas) {
	Player().treasureRoom->AddSecondTreasureSlot();
	Confirm(Product(IAPManager::IAP_EARLY_OFFER_1), "order");
	EXPECT_EQ(Player().diamonds, 500);
}

// By the time it is paid another one may run in its place.
TEST_F(Purchasing, EndsOnlyItsOwnOffer) {
	AchievementManager &statue = Achievements();
	for(const IAPManager::ProductInfo &product : IAPManager::productList)
		for(const bool isRunning : {false, true}) {
			SCOPED_TRACE(std::string(product.id) + (isRunning ? " while it runs" : " while others run"));
			Game().playerData = std::make_unique<PlayerData>();
			Player().Init();
			ShopOffers &offers = *Player().offers;
			const PurchaseRow &row = RowOf(product);
			offers.AddSpecialOffer(isRunning ? row.offer : UniqueOfferType::TREASURE_GOBLIN);
			offers.lastSuperTraderOffer = isRunning ? product.employeeID : 0;
			const int number = static_cast<int>(row.offer) - static_cast<int>(UniqueOfferType::STATUE_OFFER_1) + 1;
			statue.lastStatueOffer = isRunning ? number : 0;
			offers.santaSpecialOfferRunning = offers.superTraderOfferRunning = statue.statueOfferRunning = true;
			offers.santaSpecialOfferTimeTick = offers.superTraderOfferTimeTick = statue.statueOfferTimeTick = GameManager::Now();
			Confirm(product, "order");
			const bool hasOffer = row.offer != UniqueOfferType::NONE;
			EXPECT_EQ(!offers.uniqueSpecialOfferRunning + !offers.santaSpecialOfferRunning + !offers.superTraderOfferRunning
				+ !statue.statueOfferRunning, hasOffer && (isRunning || row.kind == PurchaseKind::SANTA));
		}
}

// It was paid while there was still room for its gold.
TEST_F(Purchasing, BringsGoldIntoAFullPurse) {
	Player().gold = GameManager::MAX_GOLD;
	Confirm(Product(IAPManager::IAP_SPECIAL_OFFER_5), "order");
	Player().AddGold(100);
	EXPECT_EQ(Player().gold, GameManager::MAX_GOLD + 250'000);
}

// What may be bought now: the right offer, once, and one purchase at a time.
TEST_F(Purchasing, StartsOnlyWhatIsOnSale) {
	const auto isBought = [&](EventType start, int number) {
		GameEventManager::SendEvent(start, number);
		run.Run(0.02);
		return std::exchange(Player().purchasePending, false);
	};
	ShopOffers &offers = *Player().offers;
	const EventType offer = EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_20;
	EXPECT_FALSE(isBought(offer, 0));
	offers.AddSpecialOffer(UniqueOfferType::ONE_TIME_OFFER_LEVEL_25);
	EXPECT_FALSE(isBought(offer, 0)) << "another offer runs";
	offers.AddSpecialOffer(UniqueOfferType::ONE_TIME_OFFER_LEVEL_20);
	EXPECT_TRUE(isBought(offer, 0));
	offers.uniqueSpecialOfferPurchaseList.push_back(UniqueOfferType::ONE_TIME_OFFER_LEVEL_20);
	EXPECT_FALSE(isBought(offer, 0)) << "bought before";

	const EventType gold = EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_CHESTS;
	offers.AddSpecialOffer(UniqueOfferType::ONE_TIME_OFFER_LEVEL_12_CHESTS);
	Player().gold = GameManager::MAX_GOLD - 249'999;
	EXPECT_FALSE(isBought(gold, 0)) << "its gold doesn't fit into the purse";
	run.Run(0.1);
	EXPECT_TRUE(FindText(GetText("INFO_PURCHASE_PURSE_FULL")));
	--Player().gold;
	EXPECT_TRUE(isBought(gold, 0));

	EXPECT_TRUE(isBought(EventType::GAME_EVENT_BUY_DIAMONDS_START, 300));
	EXPECT_FALSE(isBought(EventType::GAME_EVENT_BUY_DIAMONDS_START, 301)) << "no such pack";
	EXPECT_TRUE(isBought(EventType::GAME_EVENT_START_BUY_SUPER_TRADER, 85));
	EXPECT_FALSE(isBought(EventType::GAME_EVENT_START_BUY_SUPER_TRADER, 86)) << "no such trader";
	EXPECT_TRUE(isBought(EventType::GAME_EVENT_START_BUY_TREASURESLOT, 0));
	Player().treasureRoom->AddSecondTreasureSlot();
	EXPECT_FALSE(isBought(EventType::GAME_EVENT_START_BUY_TREASURESLOT, 0)) << "both goblins are there";
}
