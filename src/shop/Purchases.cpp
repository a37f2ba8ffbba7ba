#include "shop/Purchases.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Screen.h"
#include "platform/AnalyticsManager.h"
#include "platform/NetworkMono.h"
#include "progress/AchievementManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "shop/PurchaseRow.h"
#include "shop/Purse.h"
#include "shop/ShopOffers.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>

using Product = IAPManager::ProductInfo;
using enum PurchaseKind;

static constexpr int CARDS_OF_NEW_EMPLOYEE = 25;
static constexpr int HOUR = 3600;
static constexpr float THANKS_WIDTH = 0.7f;
// The table counts the reading time of a short text.
static constexpr float READING_TIME = 2.25f;

// Super traders and packs of diamonds share an event, whose number tells them apart.
static bool IsMeant(const PurchaseRow &row, const Product &product, int number) {
	return product.grantEvent == row.Finish() && (row.kind != SUPER_TRADER || product.employeeID == number)
		&& (row.kind != DIAMONDS || product.count == number);
}

void Purchases::OnEventReceived(const GameEvent &event) {
	for(const PurchaseRow &row : PURCHASE_TABLE) {
		if(event.eventType != row.start && event.eventType != row.Finish())
			continue;
		for(const Product &product : IAPManager::productList) {
			if(!IsMeant(row, product, event.eventObject.Number()))
				continue;
			if(event.eventType == row.start)
				Start(row, product);
			else
				Finish(row, product);
		}
	}
}

static UniqueOfferType OfferOf(const PurchaseRow &row, const Product &product) {
	const int trader = row.kind == SUPER_TRADER ? product.employeeID - EmployeeManager::SPECIAL_START_SUPER_TRADERS : 0;
	return static_cast<UniqueOfferType>(static_cast<int>(row.offer) + trader);
}

// --- The purchase begins

static bool MayBuy(const PurchaseRow &row, const Product &product) {
	const PlayerData &player = Player();
	const ShopOffers &offers = *player.offers;
	const bool isTimed = row.kind == UNIQUE || row.kind == BLITZ;
	if(player.purchasePending || (isTimed && !offers.IsTimedOfferRunning(row.offer)))
		return false;
	if(row.goods.hasSecondGoblin && player.treasureRoom->treasureRoomUnlocker > 1)
		return false;
	if(row.kind == BLITZ || row.kind == DIAMONDS)
		return true;
	return !std::ranges::count(offers.uniqueSpecialOfferPurchaseList, OfferOf(row, product))
		&& !NetworkMono::mInstance->HasPaidOrder(product.id);
}

// The lock comes first: the purchase may end within the call.
void Purchases::Start(const PurchaseRow &row, const Product &product) {
	if(!MayBuy(row, product) || !FitsIntoPurse(row.goods.gold))
		return;
	Game().SetPurchasePending(true);
	Game().GetIAPManager()->BuyProductID(product.id);
}

// --- The goods

static int StatueOfferNumber(const PurchaseRow &row) {
	return static_cast<int>(row.offer) - static_cast<int>(UniqueOfferType::STATUE_OFFER_1) + 1;
}

// Only the offer that was paid for: by now another one may be running in its place.
static void EndOffer(const PurchaseRow &row, const Product &product) {
	ShopOffers &offers = *Player().offers;
	const UniqueOfferType offer = OfferOf(row, product);
	if(offer != UniqueOfferType::NONE && !std::ranges::count(offers.uniqueSpecialOfferPurchaseList, offer))
		offers.uniqueSpecialOfferPurchaseList.push_back(offer);
	switch(row.kind) {
		case UNIQUE:
		case BLITZ:
			if(offers.uniqueSpecialOfferSelection == offer)
				offers.SetUniqueOfferAccepted();
			break;
		case SANTA: offers.EndOfferOf(EmployeeManager::SPECIAL_LEGENDARY_SANTA); break;
		case STATUE: Achievements().StopStatueOffer(StatueOfferNumber(row)); break;
		case SUPER_TRADER: offers.EndOfferOf(product.employeeID); return;
		case TREASURE_SLOT: offers.playTimeAtPurchaseTreasureRoomUnlocker = Player().totalPlayTime; return;
		case DIAMONDS: return;
	}
	offers.uniqueSpecialOfferRemoveTimeTick = GameManager::Now();
}

static void Book(const PurchaseRow &row, const Product &product) {
	PlayerData &player = Player();
	AnalyticsManager &analytics = *Game().GetAnalyticsManager();
	const float price = row.kind == DIAMONDS ? product.otherPrice : row.price;
	player.moneySpent += price;
	player.offers->lastPurchaseTime = GameManager::Now();
	if(row.kind == BLITZ)
		player.offers->lastBlitzPurchaseTime = GameManager::Now();
	if(row.kind == DIAMONDS)
		analytics.SendEventPurchaseDiamonds(price, product.count);
	else if(row.kind == STATUE)
		analytics.SendEventPurchaseStatueOffer(price, StatueOfferNumber(row));
	else
		analytics.SendEventPurchaseItem(product.id, price);
}

static void GiveEmployee(int id) {
	EmployeeManager &employees = Employees();
	if(EmployeeData *employee = employees.FindEmployeeById(id))
		employee->AddCollected(CARDS_OF_NEW_EMPLOYEE);
	employees.UpdateNotCollectedCount();
}

static void GiveGoods(const PurchaseRow &row, const Product &product) {
	PlayerData &player = Player();
	const int diamonds = row.kind == DIAMONDS ? product.count : row.goods.diamonds;
	player.diamonds += diamonds;
	player.diamondsPurchased += diamonds;
	player.AddGold(row.goods.gold, true);
	player.AddUnicornSend(row.goods.sends);
	if(row.goods.doubleGoldHours)
		player.AddBonusGoldTime(static_cast<float>(row.goods.doubleGoldHours * HOUR));
	if(row.goods.hasSecondGoblin)
		player.treasureRoom->AddSecondTreasureSlot();
	if(row.kind == SANTA)
		GiveEmployee(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
	if(row.kind == SUPER_TRADER)
		GiveEmployee(product.employeeID);
}

static void GiveChests(const PurchaseGoods &goods) {
	for(int i = 0; i < goods.chests; ++i)
		Game().CreateTreasureCollect(TreasureData::CreateChest(goods.chestTier, Player().cityLevel).get());
}

static void Thank(const PurchaseRow &row, const Product &product) {
	InfoTouchText::MakeRoom();
	const Handle<InfoTouchText> thanks = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
	thanks->Create(GetText("THANK_YOU_FOR_YOUR_PURCHASE"),
		Fill(GetText(row.thanks), "$NUMBER", product.count), Screen::Width() / 2,
		Screen::Height() * row.thanksHeight, InfoTouchText::FRONT, THANKS_WIDTH);
	thanks->SetAutoTimeout(row.thanksSeconds * READING_TIME);
}

// Goods and order go into the same save: whichever save the next start finds, it has both or neither.
void Purchases::Finish(const PurchaseRow &row, const Product &product) {
	PlayerData &player = Player();
	const std::optional<std::string> order = player.orders.Grant(product.id);
	if(!order)
		return;
	NetworkMono::mInstance->OnGoodsGranted(*order);
	// Two orders for the one slot there is: the second has nothing left to give.
	if(row.kind == TREASURE_SLOT && player.treasureRoom->treasureRoomUnlocker > 1)
		return;
	EndOffer(row, product);
	Book(row, product);
	GiveGoods(row, product);
	GiveChests(row.goods);
	SaveGame().Save(SaveGame::AUTOSAVE, true);
	// A chest that opens has a sound of its own.
	if(!Game().IsOpen(ScreenKind::CHEST))
		Play(SFX::KACHING_2);
	Thank(row, product);
}
