#include "shop/DiamondPurchases.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "platform/AnalyticsManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/GameEventManager.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "shop/Purse.h"
#include "shop/ShopOffers.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

static constexpr float RATE_ME_DELAY = 1;
static constexpr int SECONDS_PER_MINUTE = 60;

void DiamondPurchases::OnEventReceived(const GameEvent &event) {
	Offer *offer = event.eventObject.Get<Offer>();
	TreasureData *chest = event.eventObject.Get<TreasureData>();
	if(event.eventType == EventType::GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS && chest)
		OpenChest(*chest);
	else if(event.eventType == EventType::GAME_EVENT_BUY_OFFER_START && offer)
		AskForOffer(*offer);
	else if(event.eventType == EventType::GAME_EVENT_BUY_OFFER_CONFIRM && offer)
		BuyOffer(*offer);
	else if(event.eventType == EventType::GAME_EVENT_AWARD_REWARDED_SHOP_AD && offer)
		offer->hasAd = false;
	else if(event.eventType == EventType::GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM)
		RefillUnicorn();
}

// Nothing happens to a player with too few diamonds: he has been told before.
static bool Pay(const std::string &product, int price) {
	if(Player().diamonds < price)
		return false;
	Player().RemoveDiamonds(price);
	Game().GetAnalyticsManager()->SendEventBuyProduct(product, price);
	return true;
}

// From now on the chest is open. So it stays open when the game ends before everything is out of it.
void DiamondPurchases::OpenChest(TreasureData &chest) {
	const auto &waiting = Player().treasureRoom->queuedTreasureCollect;
	const bool isOpened = std::ranges::any_of(waiting, [&](const auto &other) { return other.get() == &chest; });
	const int price = GameManager::GetDiamondsToOpen(chest.GetSecondsToOpen());
	if(isOpened || !Pay("open_chest_" + std::to_string(chest.visualChest), price))
		return;
	chest.isOpening = true;
	chest.openingTime = 0;
	chest.openingStartTime = GameManager::Now();
	Game().CreateTreasureCollect(&chest);
	Player().offers->disableSpecialUnlockOffer = false;
}

// --- Offers of the shop

static bool HasRoomFor(const Offer &offer) {
	return offer.offerType != OfferType::OFFER_TYPE_GOLD || offer.offerPrice <= 0 || FitsIntoPurse(offer.offerSize);
}

void DiamondPurchases::AskForOffer(Offer &offer) {
	if(!HasRoomFor(offer))
		return;
	if(Player().diamonds >= offer.offerPrice)
		Game().CreateMenuConfirmBuyOffer(&offer);
	else
		Game().CreateMenuConfirmBuyOfferCantAfford(&offer);
}

static bool IsListed(const Offer &offer) {
	const auto holds = [&](const auto &list) {
		return std::ranges::any_of(list, [&](const auto &other) { return other.get() == &offer; });
	};
	return holds(Player().offers->offerList) || holds(Player().offers->adOfferList);
}

static const char *ProductName(OfferType type) {
	switch(type) {
		case OfferType::OFFER_TYPE_GOLD: return "buy_gold";
		case OfferType::OFFER_TYPE_DIAMONDS: return "free_diamonds";
		case OfferType::OFFER_TYPE_UNICORN_POWER: return "buy_unicorn_power";
		case OfferType::OFFER_TYPE_CARD_STACK_NORMAL: return "buy_training_employee_t0";
		case OfferType::OFFER_TYPE_CARD_STACK_RARE: return "buy_training_employee_t1";
		case OfferType::OFFER_TYPE_CARD_STACK_LEGENDARY: return "buy_training_employee_t2";
		case OfferType::OFFER_TYPE_CHEST_PLATIN: return "buy_chest_t5";
		case OfferType::OFFER_TYPE_CHEST_MEGA: return "buy_chest_t6";
		case OfferType::OFFER_TYPE_CHEST_ULTRA: return "buy_chest_t7";
		case OfferType::OFFER_TYPE_DOUBLE_GOLD: return "buy_gold_x2";
		case OfferType::OFFER_TYPE_UNICORN_FOOD: return "buy_unicorn_food";
		default: return "";
	}
}

// Whoever has just been given diamonds may like the game. He is asked seldom, and only where there is a page to rate it.
static void RequestRating() {
	GameManager &game = Game();
	if(Player().rated || GameManager::GetRatingPage().empty())
		return;
	const int count = ++Player().rateMeShowCounter;
	if(count >= 3 && count != 5 && count != 9 && count != 14)
		return;
	game.triggerRateMeCounter = RATE_ME_DELAY;
	game.triggerShowMenuRateMe = true;
}

// A gift is gone with its list. What costs diamonds is still sold to whoever was asked before the list changed.
void DiamondPurchases::BuyOffer(Offer &offer) {
	const bool isGift = offer.offerPrice <= 0;
	if(offer.purchased || (isGift && !IsListed(offer)) || !HasRoomFor(offer)
			|| !Pay(ProductName(offer.offerType), offer.offerPrice))
		return;
	FinishBuyOffer(offer);
	if(offer.offerType == OfferType::OFFER_TYPE_DIAMONDS && offer.adOfferPool == 0)
		RequestRating();
	if(isGift && offer.offerType == OfferType::OFFER_TYPE_CHEST_PLATIN)
		Player().offers->freePromotionChest = 1;
	GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_OFFER_FINISH, &offer);
}

static void GiveCards(const Offer &offer) {
	EmployeeManager &employees = Employees();
	EmployeeData *employee = employees.FindEmployeeById(offer.offerDetail);
	if(!employee)
		return;
	employee->AddCollected(offer.offerSize);
	if(const int news = employees.GetNotifyCount(); news >= 1)
		Game().GetBottomBarManager()->SetNotification(BottomBarManager::TAB_EMPLOYEES, news);
}

static void GiveChest(int tier) {
	Game().CreateTreasureCollect(TreasureData::CreateChest(tier, Player().cityLevel).get());
}

static void GiveGoods(const Offer &offer) {
	PlayerData &player = Player();
	switch(offer.offerType) {
		case OfferType::OFFER_TYPE_GOLD: player.AddGold(offer.offerSize, true); break;
		case OfferType::OFFER_TYPE_DIAMONDS:
			player.diamonds += offer.offerSize;
			player.diamondsFree += offer.offerSize;
			break;
		case OfferType::OFFER_TYPE_UNICORN_POWER: player.AddUnicornSend(offer.offerSize); break;
		case OfferType::OFFER_TYPE_CARD_STACK_NORMAL:
		case OfferType::OFFER_TYPE_CARD_STACK_RARE:
		case OfferType::OFFER_TYPE_CARD_STACK_LEGENDARY: GiveCards(offer); break;
		case OfferType::OFFER_TYPE_CHEST_GOLD: GiveChest(TreasureData::GOLD); break;
		case OfferType::OFFER_TYPE_CHEST_PLATIN: GiveChest(TreasureData::PLATINUM); break;
		case OfferType::OFFER_TYPE_CHEST_MEGA: GiveChest(TreasureData::MEGA); break;
		case OfferType::OFFER_TYPE_CHEST_ULTRA: GiveChest(TreasureData::ULTRA); break;
		case OfferType::OFFER_TYPE_DOUBLE_GOLD:
			player.AddBonusGoldTime(static_cast<float>(offer.offerSize * SECONDS_PER_MINUTE));
			break;
		case OfferType::OFFER_TYPE_UNICORN_FOOD: player.AddUnicornFood(offer.offerSize); break;
		default: break;
	}
}

void DiamondPurchases::FinishBuyOffer(Offer &offer) {
	GiveGoods(offer);
	offer.removeTimer = 2;
	offer.purchased = true;
	ShopOffers &offers = *Player().offers;
	if(offer.adOfferPool != 0)
		GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_AD_OFFER_CLEAN_UP, &offer);
	else {
		++(offer.offerSlot == 0 ? offers.freeOffersCollected : offers.offersBought);
		GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_OFFER_CLEAN_UP, &offer);
	}
	// A chest brings its own sound.
	if(offer.offerType < OfferType::OFFER_TYPE_CHEST_GOLD || offer.offerType > OfferType::OFFER_TYPE_CHEST_ULTRA)
		Play(SFX::KACHING_2);
}

// --- The unicorn

void DiamondPurchases::RefillUnicorn() {
	PlayerData &player = Player();
	if(!Pay("refill_unicorn", player.sendUnicornMax * 2 + 5))
		return;
	player.AddUnicornSend(player.sendUnicornMax);
	player.SendUnicorn();
	player.unicornAvailable = false;
	Play(SFX::KACHING_2);
}
