#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shop/ShopOffers.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <iterator>

TEST(ShopOffers, DamagedListsAreMadeAnew) {
	GameRun run;
	run.Start("", "en");
	run.Run(1);
	Player().GainXP(1);
	Player().offers->offerList.resize(4);
	Player().offers->adOfferList.resize(1);
	SaveGame().Save(SaveGame::SAVE_SLOT_1);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	run.Run(1);
	EXPECT_EQ(Player().offers->offerList.size(), 9u);
	EXPECT_EQ(Player().offers->adOfferList.size(), 3u);
}

// The discount moves on while the player is asked whether he wants to pay.
TEST(ShopOffers, CostWhatThePlayerHasRead) {
	GameRun run;
	run.Start("", "en");
	run.Run(1);
	ShopOffers &offers = *Player().offers;
	const std::vector<std::shared_ptr<Offer>> asked = offers.offerList;
	std::vector<int> prices;
	std::ranges::transform(asked, std::back_inserter(prices), [](const auto &offer) { return offer->offerPrice; });
	for(int i = 0; i < 20; ++i) {
		Offer &discounted = **std::ranges::find(offers.offerList, true, &Offer::isSpecialOffer);
		discounted.purchased = true;
		discounted.removeTimer = 0;
		offers.RefillBoughtOffers();
	}
	EXPECT_TRUE(std::ranges::equal(asked, prices, {}, &Offer::offerPrice));
}

TEST(ShopOffers, TheSecondGoblinIsOfferedOnlyOnce) {
	GameRun run;
	run.Start("", "en");
	for(const UniqueOfferType offer : {UniqueOfferType::ONE_TIME_OFFER_WITH_GOBLIN, UniqueOfferType::BLITZ_OFFER_7}) {
		Player().treasureRoom->treasureRoomUnlocker = 1;
		Player().offers->AddSpecialOffer(offer);
		Player().offers->ScheduleSpecialOffers();
		EXPECT_TRUE(Player().offers->uniqueSpecialOfferRunning);
		Player().treasureRoom->treasureRoomUnlocker = 2;
		Player().offers->ScheduleSpecialOffers();
		EXPECT_FALSE(Player().offers->uniqueSpecialOfferRunning) << static_cast<int>(offer);
	}
}

// Some offers wait until the player has played on for a while.
TEST(ShopOffers, KnowThePlayingTimeOfOldPlayers) {
	GameRun run;
	run.Start();
	float &played = Player().totalPlayTime;
	for(const float before : {0.f, 300'000.f, 1'000'000.f}) {
		played = before;
		run.Run(30);
		EXPECT_NEAR(played - before, 30, 1);
	}
}
