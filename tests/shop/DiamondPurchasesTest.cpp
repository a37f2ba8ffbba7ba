#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Settings.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <functional>

// Diamonds for goods, in a running game.
class DiamondPurchasesTest : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		Player().diamonds = 1000;
		Player().diamondsFree = 1000;
	}

	static int ChestsToOpen() { return static_cast<int>(Player().treasureRoom->queuedTreasureCollect.size()); }

	// An offer that stands in the shop.
	static std::shared_ptr<Offer> Put(OfferType type, int size, int price, int adPool = 0) {
		auto offer = std::make_shared<Offer>();
		offer->offerType = type;
		offer->offerSize = size;
		offer->offerPrice = price;
		offer->adOfferPool = adPool;
		offer->offerSlot = price > 0 ? 1 : 0;
		Player().offers->adOfferList.push_back(offer);
		return offer;
	}
	void Send(EventType type, EventPayload payload) {
		GameEventManager::SendEvent(type, std::move(payload));
	}
	void Buy(const std::shared_ptr<Offer> &offer) {
		Send(EventType::GAME_EVENT_BUY_OFFER_CONFIRM, offer);
		run.Frame();
	}

	GameRun run;
};

TEST_F(DiamondPurchasesTest, EachOfferBringsItsGoodsOnce) {
	EmployeeData *oscar = Employees().FindEmployeeById(15);
	const struct {
		OfferType type;
		int size;
		std::function<int()> count;
		int gain;
	} OFFERS[] = {
		{OfferType::OFFER_TYPE_GOLD, 2000, [] { return Player().gold; }, 2000},
		{OfferType::OFFER_TYPE_DIAMONDS, 20, [] { return Player().diamondsFree; }, 20},
		{OfferType::OFFER_TYPE_UNICORN_POWER, 50, [] { return Player().sendUnicorn; }, 50},
		{OfferType::OFFER_TYPE_UNICORN_FOOD, 20, [] { return Player().unicornFood; }, 20},
		{OfferType::OFFER_TYPE_DOUBLE_GOLD, 30, [] { return static_cast<int>(Player().bonusGoldTotalTime); }, 1800},
		{OfferType::OFFER_TYPE_CARD_STACK_NORMAL, 7, [&] { return oscar->totalPointsCollected; }, 7},
		{OfferType::OFFER_TYPE_CHEST_PLATIN, 0, ChestsToOpen, 1},
	};
	for(const auto &[type, size, count, gain] : OFFERS) {
		const std::shared_ptr<Offer> offer = Put(type, size, 10);
		offer->offerDetail = oscar->uniqueID;
		const int before = count(), spent = Player().diamondsSpent;
		// A second tap is faster than the shop.
		Send(EventType::GAME_EVENT_BUY_OFFER_CONFIRM, offer);
		Buy(offer);
		EXPECT_EQ(count() - before, gain) << "offer " << static_cast<int>(type);
		EXPECT_EQ(Player().diamondsSpent - spent, 10) << "offer " << static_cast<int>(type);
		Buy(offer);
		EXPECT_EQ(Player().diamondsSpent - spent, 10) << "offer " << static_cast<int>(type);
	}
	EXPECT_EQ(Player().offers->offersBought, static_cast<int>(std::size(OFFERS)));
}

TEST_F(DiamondPurchasesTest, NothingIsPaidForNothing) {
	const auto expectRefused = [&](const std::shared_ptr<Offer> &offer, const char *why) {
		const int diamonds = Player().diamonds;
		Buy(offer);
		EXPECT_FALSE(offer->purchased) << why;
		EXPECT_EQ(Player().diamonds, diamonds) << why;
	};
	expectRefused(Put(OfferType::OFFER_TYPE_UNICORN_POWER, 250, 1001), "too few diamonds");
	Player().gold = GameManager::MAX_GOLD - 500;
	expectRefused(Put(OfferType::OFFER_TYPE_GOLD, 1000, 10), "the purse is full");
	const std::shared_ptr<Offer> gift = Put(OfferType::OFFER_TYPE_DIAMONDS, 20, 0, 1);
	Player().offers->adOfferList.clear();
	expectRefused(gift, "the gift went with its list");
}

TEST_F(DiamondPurchasesTest, AGiftOfDiamondsMayAskForARating) {
	const auto isAsked = [&] {
		Game().triggerShowMenuRateMe = false;
		Buy(Put(OfferType::OFFER_TYPE_DIAMONDS, 5, 0));
		return Game().triggerShowMenuRateMe;
	};
	EXPECT_FALSE(isAsked()) << "there is no page to rate the game";
	Settings::Set("STORE_REVIEW_PAGE", "https://example.org");
	std::vector<int> asked;
	for(int gift = 1; gift <= 15; ++gift)
		if(isAsked())
			asked.push_back(gift);
	Settings::Clear();
	EXPECT_EQ(asked, (std::vector{1, 2, 5, 9, 14}));
	EXPECT_EQ(Player().offers->freeOffersCollected, 16);
}

TEST_F(DiamondPurchasesTest, AChestIsPaidOnceAndStaysOpen) {
	const std::shared_ptr<TreasureData> chest = TreasureData::CreateChest(TreasureData::GOLD, 4);
	Player().treasureRoom->AddTreasure(chest.get());
	const int price = GameManager::GetDiamondsToOpen(chest->GetSecondsToOpen());
	ASSERT_GT(price, 0);
	for(int tap = 0; tap < 2; ++tap)
		Send(EventType::GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, chest);
	run.Frame();
	EXPECT_EQ(Player().diamonds, 1000 - price);
	EXPECT_EQ(ChestsToOpen(), 1);
	EXPECT_LE(chest->GetSecondsToOpen(), 0) << "paid for, whatever happens to the game now";
}

TEST_F(DiamondPurchasesTest, ARestedUnicornLeavesAtOnce) {
	Player().sendUnicorn = 0;
	Send(EventType::GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM, {});
	run.Frame();
	EXPECT_EQ(Player().diamonds, 1000 - (Player().sendUnicornMax * 2 + 5));
	EXPECT_EQ(Player().sendUnicorn, Player().sendUnicornMax - 1);
	EXPECT_FALSE(Player().unicornAvailable);
}
