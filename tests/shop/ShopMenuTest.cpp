#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Settings.h"
#include "platform/IAPManager.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/GameEventReceiver.h"
#include "shell/LocalizationManager.h"
#include "shell/Offer.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "shop/ItemOffers.h"
#include "shop/PurchaseRow.h"
#include "shop/ShopOffers.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/ScrollableMenu.h"

#include <gtest/gtest.h>

#include <algorithm>

// The shop's tab, as a player sees and taps it.
class ShopMenu : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		run.Run(1);
	}
	void TearDown() override { Settings::Clear(); }

	static ShopOffers &Offers() { return *Player().offers; }
	static ScrollableMenu &Menu() { return *Game().GetScreens().Find(ScreenKind::SHOP)->Get<ScrollableMenu>(); }

	void OpenShop(float scroll = 0) {
		Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_MY_CITY);
		run.Frame();
		Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_SHOP);
		Menu().contentY = scroll;
		run.Run(0.5);
	}
	void Tap(const std::string &text) {
		const std::optional<SeenObject> seen = FindText(text);
		ASSERT_TRUE(seen) << text;
		Input::Get().TouchDown(1, seen->Center());
		run.Frame();
		Input::Get().TouchUp(1, seen->Center());
		run.Run(0.5);
	}

	GameRun run;
};

TEST_F(ShopMenu, MoreOfItOpensWithTheTown) {
	for(const auto &[level, expected] : {std::pair{5, "MORE_OFFERS_AT_LEVEL_6"}, {6, "YOUR_FREE_OFFERS"}}) {
		Player().cityLevel = level;
		OpenShop(9999);
		EXPECT_TRUE(FindText(GetText(expected))) << expected;
	}
}

// Hears which purchase a button begins.
struct PurchaseProbe : GameEventReceiver {
	PurchaseProbe() { GameEventManager::instance->Register(this); }
	void OnEventReceived(const GameEvent &event) override {
		if(std::ranges::count(PURCHASE_TABLE, event.eventType, &PurchaseRow::start))
			heard = event;
	}
	GameEvent heard;
};

TEST_F(ShopMenu, EachSpecialOfferSellsWhatItsPriceIsFor) {
	PurchaseProbe probe;
	int last = static_cast<int>(UniqueOfferType::SUPER_EMPLOYEE_OFFER_ID_85);
	for(const PurchaseRow &row : PURCHASE_TABLE)
		if(row.offer != UniqueOfferType::NONE)
			last = std::max(last, static_cast<int>(row.offer));
	for(int type = 0; type <= last; ++type) {
		// Planned, but never sold.
		if(type == static_cast<int>(UniqueOfferType::BLITZ_OFFER_UNICORN_CHEST_A)
				|| type == static_cast<int>(UniqueOfferType::BLITZ_OFFER_DIAMONDS_1000))
			continue;
		Offers().AddSpecialOffer(static_cast<UniqueOfferType>(type));
		OpenShop(900);
		EXPECT_FALSE(FindText("Undefined")) << "a text of offer " << type << " is missing";
		const std::string button = Fill(GetText("BUY_AT_PRICE"), "$PRICE", "");
		ASSERT_TRUE(FindText(button)) << "MenuComponentSpecialOffer.cpp has no box for offer " << type;
		probe.heard = {};
		Tap(button);
		// The goods come with the event after the one that asks for the payment.
		const auto product = std::ranges::find_if(IAPManager::productList, [&](const IAPManager::ProductInfo &info) {
			return static_cast<int>(info.grantEvent) == static_cast<int>(probe.heard.eventType) + 1
				&& info.employeeID == probe.heard.eventObject.Number();
		});
		ASSERT_NE(product, IAPManager::productList.end()) << "offer " << type;
		EXPECT_TRUE(FindText(Fill(GetText("BUY_AT_PRICE"), "$PRICE", IAPManager::GetPriceString(product->id))))
			<< "offer " << type << " sells " << product->id;
		const PurchaseRow &row = *std::ranges::find(PURCHASE_TABLE, probe.heard.eventType, &PurchaseRow::start);
		if(row.kind == PurchaseKind::UNIQUE || row.kind == PurchaseKind::BLITZ) {
			EXPECT_EQ(static_cast<int>(row.offer), type) << "its button does nothing";
		}
	}
}

TEST_F(ShopMenu, AnOfferThatIsOverFoldsUpAndGoes) {
	Offers().AddSpecialOffer(UniqueOfferType::ONE_TIME_OFFER_LEVEL_20);
	OpenShop();
	ASSERT_EQ(Menu().componentList.size(), 4u);
	Offers().SetUniqueOfferAccepted();
	run.Run(1);
	EXPECT_EQ(Menu().componentList.size(), 3u);
}

static int CountTiles(bool isTaken) {
	const std::vector<SeenObject> seen = SeenObjects();
	return static_cast<int>(std::ranges::count_if(seen, [&](const SeenObject &entry) {
		const ItemOffers *tile = entry.object->Get<ItemOffers>();
		return tile && tile->offer->purchased == isTaken;
	}));
}

TEST_F(ShopMenu, TilesFollowTheirOffers) {
	OpenShop(800);
	const int tiles = CountTiles(false);
	Tap(GetText("FREE"));
	EXPECT_EQ(CountTiles(true), 1);
	EXPECT_TRUE(FindText(GetText("RETURN_FOR_FREE_GIFTS")));
	// Eight hours later everything is new.
	Offers().offerStartTime = 0;
	run.Run(3);
	EXPECT_EQ(CountTiles(false), tiles);
	EXPECT_EQ(CountTiles(true), 0);
}

TEST_F(ShopMenu, AnAdvertShowsItsGiftEvenIfTheOffersEndMeanwhile) {
	Player().cityLevel = 6;
	OpenShop(9999);
	Tap(GetText("WATCH_AD"));
	Offers().offerStartTime = 0;
	run.Run(1);
	EXPECT_EQ(Offers().offerStartTime, 0) << "the offers wait for the advert";
	const auto isShown = [] { return std::ranges::count(Offers().adOfferList, false, &Offer::hasAd) == 1; };
	run.Run(10);
	EXPECT_NE(Offers().offerStartTime, 0);
	EXPECT_TRUE(isShown());
	EXPECT_EQ(Offers().adOfferList.size(), 3u);
}

TEST_F(ShopMenu, StandsWhereItStoodWhenAChestIsEmpty) {
	OpenShop(500);
	Game().CreateTreasureCollect(TreasureData::CreateChest(TreasureData::GOLD, 4).get());
	run.Run(1);
	ASSERT_TRUE(Game().IsOpen(ScreenKind::CHEST));
	Game().DisposeTreasureCollect();
	EXPECT_EQ(Menu().contentHolder->Position().y, 500) << "from the first picture on";
	run.Run(1);
	EXPECT_EQ(Menu().contentY, 500);
}

TEST_F(ShopMenu, LeadsBackToTheDiamondsWhoeverAsksForSome) {
	OpenShop(500);
	GameEventManager::SendEvent(EventType::GAME_EVENT_ADD_DIAMONDS);
	run.Run(0.1);
	EXPECT_EQ(Menu().contentY, 0);
}
