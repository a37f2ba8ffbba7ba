#include "shop/ShopOffers.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "platform/AdManager.h"
#include "platform/AnalyticsManager.h"
#include "platform/NotificationManager.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shop/PurchaseRow.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>

static constexpr int UNICORN_SLOT = 2, PLATIN_SLOT = 3, SMALL_GOLD_SLOT = 6;
static constexpr int PLATIN_PRICE = 250;
static constexpr int MOST_GOLD_STEPS = 14;
static constexpr int AD_OFFERS = 3;
static constexpr int EMPLOYEE_TRIES = 100;
static constexpr int PLAY_TIME_UNIT = 2700;
static constexpr int SANTA_LAST_CHANCE = 86'400;

static bool Holds(const std::vector<UniqueOfferType> &offers, UniqueOfferType offer) {
	return std::ranges::find(offers, offer) != offers.end();
}

// Gold offers grow with the player's level.
static int GoldStep(int cityLevel) {
	return std::clamp((cityLevel - 4) / 2, 0, MOST_GOLD_STEPS) + 1;
}

static bool HasRun(int64_t startTime, float length) {
	return GameManager::SecondsSince(startTime) > static_cast<int64_t>(length);
}

static bool IsQuestTutorialSolved() {
	return Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST);
}

// --- The list

void ShopOffers::RenewOffers() {
	offerDuration = static_cast<float>(static_cast<int>(offerMaxDuration) - GameManager::SecondsSince(offerStartTime));
	if(!IsQuestTutorialSolved())
		return;
	// Nobody watches an advert for a gift that is gone when it ends.
	const AdManager *adverts = Game().GetAdManager();
	if((offerDuration <= 0 || offerStartTime == 0) && !(adverts && adverts->HasAdInProgress())) {
		CreateOfferListStatic();
		CreateAdOfferList();
		offerDuration = offerMaxDuration;
		if(NotificationManager *notifications = Game().GetNotificationManager())
			notifications->FireNotification(NotificationManager::FREE, offerMaxDuration);
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_OFFER_LIST);
	}
	if(adOfferList.empty())
		CreateAdOfferList();
}

bool ShopOffers::IsPlatinPromoted() const {
	return freePromotionChest == -1 || (GameManager::PROMOTION_VERSION && freePromotionChest <= 0);
}

void ShopOffers::CreateOfferListStatic() {
	// A free chest that was not taken stays free.
	const bool platinIsFree = IsPlatinPromoted()
		|| (!GameManager::PROMOTION_VERSION && std::ranges::any_of(offerList, [](const std::shared_ptr<Offer> &offer) {
			return offer->offerType == OfferType::OFFER_TYPE_CHEST_PLATIN && offer->offerPrice == 0 && !offer->purchased;
		}));
	offerStartTime = GameManager::Now();
	++offersCreated;
	offerList = {MakeFreeGift()};
	offerSpecialOffer = RollNewOfferSlot();
	for(int slot = 1; slot < GameManager::OFFER_LIST_SIZE; ++slot) {
		offerList.push_back(MakeOffer(slot, platinIsFree));
		if(slot != offerSpecialOffer)
			continue;
		Discount(*offerList.back());
		if(BottomBarManager *bar = Game().GetBottomBarManager())
			bar->SetNotification(BottomBarManager::TAB_SHOP, 1);
	}
}

// The first gifts are the same for everybody; later ones come in a shuffled order without repeats.
std::shared_ptr<Offer> ShopOffers::MakeFreeGift() {
	enum { DIAMONDS, ENERGY, GOLD };
	if(freeOfferPool.empty())
		freeOfferPool = {DIAMONDS, ENERGY, GOLD};
	const int drawn = Chance::Rules().Range(0, static_cast<int>(freeOfferPool.size()));
	int gift = freeOfferPool[drawn];
	freeOfferPool.erase(freeOfferPool.begin() + drawn);
	int size = 5 + 5 * (1 - prerollDailyFreeVariation);
	prerollDailyFreeVariation = Chance::Rules().Range(0, 2);
	if(offersCreated <= 3) {
		gift = offersCreated == 1 ? ENERGY : offersCreated == 2 ? DIAMONDS : GOLD;
		size = 10;
	}
	if(gift == GOLD)
		size = GoldStep(player.cityLevel) * 1000;

	static constexpr OfferType GIFTS[] = {OfferType::OFFER_TYPE_DIAMONDS, OfferType::OFFER_TYPE_UNICORN_POWER,
		OfferType::OFFER_TYPE_GOLD};
	auto offer = std::make_shared<Offer>();
	offer->offerType = GIFTS[gift];
	offer->offerSize = size;
	return offer;
}

std::shared_ptr<Offer> ShopOffers::MakeOffer(int slot, bool platinIsFree) const {
	struct Goods {
		OfferType type;
		int size;
		int price;
	};
	const int gold = GoldStep(player.cityLevel);
	const Goods goods[] = {
		{},
		{OfferType::OFFER_TYPE_UNICORN_POWER, 50, 100},
		{OfferType::OFFER_TYPE_UNICORN_POWER, 250, 400},
		{OfferType::OFFER_TYPE_CHEST_PLATIN, 0, platinIsFree ? 0 : PLATIN_PRICE},
		{OfferType::OFFER_TYPE_CHEST_MEGA, 0, 500},
		{OfferType::OFFER_TYPE_CHEST_ULTRA, 0, 1000},
		{OfferType::OFFER_TYPE_GOLD, gold * 1000, 10},
		{OfferType::OFFER_TYPE_GOLD, gold * 10'000, 80},
		{OfferType::OFFER_TYPE_GOLD, gold * 100'000, 600},
	};
	Goods chosen = goods[slot];
	if(slot == UNICORN_SLOT && player.cityLevel >= PlayerData::UNICORN_FOOD_MIN_LEVEL && player.unicornFood < 50) {
		static constexpr Goods FOOD[] = {{OfferType::OFFER_TYPE_UNICORN_FOOD, 20, 75},
			{OfferType::OFFER_TYPE_UNICORN_FOOD, 50, 150}};
		if(const int drawn = Chance::Rules().Range(0, 3); drawn > 0)
			chosen = FOOD[drawn - 1];
	}
	auto offer = std::make_shared<Offer>();
	offer->offerType = chosen.type;
	offer->offerSize = chosen.size;
	offer->offerPrice = chosen.price;
	offer->offerSlot = slot;
	return offer;
}

void ShopOffers::Discount(Offer &offer) {
	offer.isSpecialOffer = true;
	offer.specialOfferDiscount = 10 + 5 * Chance::Rules().Range(0, 4);
	offer.offerPrice = static_cast<int>(
		static_cast<float>(offer.offerPrice) * static_cast<float>(100 - offer.specialOfferDiscount) / 100);
}

// Small change and free chests are never discounted.
int ShopOffers::RollNewOfferSlot() const {
	int slot;
	do
		slot = Chance::Rules().Range(1, GameManager::OFFER_LIST_SIZE);
	while(slot == SMALL_GOLD_SLOT || (slot == PLATIN_SLOT && IsPlatinPromoted()));
	return slot;
}

// A bought slot is filled again after some seconds; when it was the discounted one, the discount moves to another.
void ShopOffers::RefillBoughtOffers() {
	for(int slot = 1; slot < static_cast<int>(offerList.size()); ++slot) {
		const std::shared_ptr<Offer> sold = offerList[slot];
		if(!sold->purchased || --sold->removeTimer >= 0)
			continue;
		offerSpecialOffer = -1;
		offerList[slot] = MakeOffer(slot, IsPlatinPromoted());
		GameEventManager::SendEvent(EventType::GAME_EVENT_REPLACE_OFFER_SLOT, slot);
		if(!sold->isSpecialOffer)
			continue;
		// A new one in its place: whoever is being asked about the old one pays what he reads.
		const int next = RollNewOfferSlot();
		offerList[next] = std::make_shared<Offer>(*offerList[next]);
		Discount(*offerList[next]);
		GameEventManager::SendEvent(EventType::GAME_EVENT_REPLACE_OFFER_SLOT, next);
	}
}

// --- Gifts for adverts

// Halves go to the even number.
static int Rounded(float value) {
	return static_cast<int>(std::nearbyint(value));
}

void ShopOffers::CreateAdOfferList() {
	// Whoever has watched an advert gets what it was for, even after a renewal.
	std::erase_if(adOfferList, [](const std::shared_ptr<Offer> &offer) { return offer->hasAd || offer->purchased; });
	std::vector<int> pools = {0, 1, 2};
	for(size_t i = 0; i < adOfferList.size(); ++i) {
		adOfferList[i]->offerSlot = static_cast<int>(i);
		std::erase(pools, adOfferList[i]->adOfferPool - 1);
	}
	while(!pools.empty()) {
		const int drawn = Chance::Rules().Range(0, static_cast<int>(pools.size()));
		const int pool = pools[drawn];
		pools.erase(pools.begin() + drawn);
		adOfferList.push_back(MakeAdOffer(pool));
	}
}

// The higher the pool, the better the gift. One list has double gold only once.
std::shared_ptr<Offer> ShopOffers::MakeAdOffer(int pool) const {
	enum Kind { ENERGY, GOLD, DOUBLE_GOLD, DIAMONDS, LEGENDARY, RARE, COMMON };
	static constexpr int AD_OFFER_POOL_CHANCES[AD_OFFERS][7] = {
		{20, 20, 0, 20, 0, 20, 20}, {20, 20, 30, 10, 0, 10, 10}, {20, 20, 30, 10, 10, 10, 0}};
	const float x = static_cast<float>(std::clamp(player.cityLevel, 4, 20) - 4) / 16;
	const int gold = GoldStep(player.cityLevel);
	const struct {
		OfferType type;
		int sizes[AD_OFFERS];
	} KINDS[] = {
		{OfferType::OFFER_TYPE_UNICORN_POWER, {1, 3, 10}},
		{OfferType::OFFER_TYPE_GOLD, {gold * 200, gold * 1000, gold * 3000}},
		{OfferType::OFFER_TYPE_DOUBLE_GOLD, {0, 10, 30}},
		{OfferType::OFFER_TYPE_DIAMONDS, {1, 5, 20}},
		{OfferType::OFFER_TYPE_CARD_STACK_LEGENDARY, {0, 0, 2 + Rounded(2 * x)}},
		{OfferType::OFFER_TYPE_CARD_STACK_RARE, {1 + Rounded(x), 2 + Rounded(3 * x), 6 + Rounded(9 * x)}},
		{OfferType::OFFER_TYPE_CARD_STACK_NORMAL, {3 + Rounded(4 * x), 8 + Rounded(12 * x), 0}},
	};
	const bool hasDoubleGold = std::ranges::count(adOfferList, OfferType::OFFER_TYPE_DOUBLE_GOLD, &Offer::offerType) > 0;
	int kind;
	const EmployeeData *employee = nullptr;
	do {
		int roll = Chance::Rules().Range(0, 100);
		for(kind = 0; roll >= AD_OFFER_POOL_CHANCES[pool][kind]; ++kind)
			roll -= AD_OFFER_POOL_CHANCES[pool][kind];
		if(kind >= LEGENDARY)
			employee = FindEmployeeForCards(COMMON - kind);
	} while((kind >= LEGENDARY && !employee) || (kind == DOUBLE_GOLD && hasDoubleGold));

	auto offer = std::make_shared<Offer>();
	offer->offerType = KINDS[kind].type;
	offer->offerSize = KINDS[kind].sizes[pool];
	offer->offerDetail = employee ? employee->uniqueID : 0;
	offer->hasAd = true;
	offer->adOfferPool = pool + 1;
	offer->offerSlot = static_cast<int>(adOfferList.size());
	return offer;
}

// An employee of that quality whom the player has. One at the top of his level is passed over the first time.
EmployeeData *ShopOffers::FindEmployeeForCards(int quality) const {
	const EmployeeManager &employees = Employees();
	const int level = std::max(player.cityLevel, 4);
	const int count = employees.GetEmployeeCountForSameLevelOrLower(level);
	std::vector<int> passedOver;
	for(int i = 0; i < EMPLOYEE_TRIES; ++i) {
		EmployeeData *employee = employees.GetEmployeeForLevel(level, Chance::Rules().Range(0, count));
		if(!employee || !employee->employeeCollected)
			continue;
		const bool isLegendaryPlus = employee->qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS;
		if((isLegendaryPlus ? EmployeeData::QUALITY_LEGENDARY : employee->qualityLevel) != quality)
			continue;
		static constexpr int TOP_LEVELS[] = {30, 40, 50, 50, 50};
		const bool isAtTop = employee->level >= TOP_LEVELS[std::clamp(employee->qualityLevel, 0, 4)];
		if(isAtTop && std::ranges::find(passedOver, employee->uniqueID) == passedOver.end()) {
			passedOver.push_back(employee->uniqueID);
			continue;
		}
		return employee;
	}
	return nullptr;
}

// --- Special offers

void ShopOffers::AddSpecialOffer(UniqueOfferType offer) {
	const GameManager &game = Game();
	uniqueSpecialOfferSelection = offer;
	uniqueSpecialOfferRunning = true;
	uniqueSpecialOfferRunningOver = false;
	uniqueSpecialOfferRunningAccepted = false;
	uniqueSpecialOfferTimeTick = GameManager::Now();
	if(!Holds(uniqueSpecialOfferOfferList, offer))
		uniqueSpecialOfferOfferList.push_back(offer);
	uniqueSpecialOfferPlayTime = player.totalPlayTime;
	if(game.GetBottomBarManager())
		game.GetBottomBarManager()->AddNotification(BottomBarManager::TAB_SHOP, 1);
	if(game.GetAnalyticsManager())
		game.GetAnalyticsManager()->SendEventTrackOffer(offer);
}

static bool IsBlitz(UniqueOfferType offer) {
	return std::ranges::any_of(PURCHASE_TABLE, [&](const PurchaseRow &row) {
		return row.offer == offer && row.kind == PurchaseKind::BLITZ;
	});
}

void ShopOffers::CheckSpecialOfferRunning() {
	if(!uniqueSpecialOfferRunning)
		return;
	const int64_t running = GameManager::SecondsSince(uniqueSpecialOfferTimeTick);
	const int64_t length = static_cast<int64_t>(
		IsBlitz(uniqueSpecialOfferSelection) ? BLITZ_OFFER_TIME : UNIQUE_SPECIAL_OFFER_TIME);
	if(running <= length)
		return;
	uniqueSpecialOfferRunning = false;
	uniqueSpecialOfferRunningOver = true;
	uniqueSpecialOfferRemoveTimeTick = GameManager::Now() - (running - length) * PlayerData::TICKS_TO_SECOND;
	GameEventManager::SendEvent(EventType::GAME_EVENT_SPECIAL_OFFER_TIME_OUT);
}

void ShopOffers::SetUniqueOfferAccepted() {
	uniqueSpecialOfferRunningAccepted = true;
	uniqueSpecialOfferRunningOver = true;
	uniqueSpecialOfferRunning = false;
}

bool ShopOffers::IsTimedOfferRunning(UniqueOfferType offer) const {
	return uniqueSpecialOfferRunning && uniqueSpecialOfferSelection == offer;
}

void ShopOffers::EndOfferOf(int employee) {
	if(employee == EmployeeManager::SPECIAL_LEGENDARY_SANTA) {
		santaSpecialOfferRunning = false;
		santaSpecialOfferRunningOver = santaSpecialOfferLastChanceUsed = true;
	} else if(superTraderOfferRunning && employee == lastSuperTraderOffer) {
		superTraderOfferRunning = false;
		superTraderOfferRunningOver = true;
		superTraderOfferRemoveTimeTick = GameManager::Now();
	}
}

void ShopOffers::PostLoadGame() {
	// Lists that are damaged are made anew.
	if(offerList.size() != GameManager::OFFER_LIST_SIZE || adOfferList.size() != AD_OFFERS) {
		offerList.clear();
		offerStartTime = 0;
	}
	RememberOneTimeOffer();
	EndOldOffers();
	CheckSpecialOfferRunning();
	if(GameManager::DEBUG_TIME_FRAUD_CORRECTION)
		for(int64_t *stamp : {&offerStartTime, &lastPurchaseTime, &lastBlitzPurchaseTime, &uniqueSpecialOfferTimeTick,
				&uniqueSpecialOfferRemoveTimeTick, &santaSpecialOfferTimeTick, &superTraderOfferTimeTick})
			*stamp = GameManager::Now();
}

void ShopOffers::RememberOneTimeOffer() {
	if(uniqueSpecialOfferSelection != UniqueOfferType::ONE_TIME_OFFER_WITH_GOBLIN
			&& uniqueSpecialOfferSelection != UniqueOfferType::ONE_TIME_OFFER_WITHOUT_GOBLIN)
		return;
	if(!Holds(uniqueSpecialOfferOfferList, uniqueSpecialOfferSelection))
		uniqueSpecialOfferOfferList.push_back(uniqueSpecialOfferSelection);
	if(uniqueSpecialOfferRunningAccepted && !Holds(uniqueSpecialOfferPurchaseList, uniqueSpecialOfferSelection))
		uniqueSpecialOfferPurchaseList.push_back(uniqueSpecialOfferSelection);
}

void ShopOffers::EndOldOffers() {
	if(santaSpecialOfferRunning && HasRun(santaSpecialOfferTimeTick, SANTA_OFFER_TIME)) {
		santaSpecialOfferRunning = false;
		santaSpecialOfferRunningOver = true;
		santaSpecialOfferLastChanceUsed = true;
	}
	if(superTraderOfferRunning && HasRun(superTraderOfferTimeTick, SUPER_TRADER_OFFER_TIME)) {
		superTraderOfferRunning = false;
		superTraderOfferRunningOver = true;
		superTraderOfferRemoveTimeTick = GameManager::Now();
	}
}

void ShopOffers::ScheduleSpecialOffers() {
	EndOldOffers();
	if(!santaSpecialOfferRunning && !superTraderOfferRunning && player.cityLevel >= SANTA_MIN_LEVEL
			&& !GameManager::WINTER_MAP)
		StartSantaOffer();
	if(!santaSpecialOfferRunning && !superTraderOfferRunning)
		StartSuperTraderOffer();
	if(uniqueSpecialOfferRunning) {
		// The second goblin can be had only once.
		const bool hasGoblin = uniqueSpecialOfferSelection == UniqueOfferType::ONE_TIME_OFFER_WITH_GOBLIN
			|| uniqueSpecialOfferSelection == UniqueOfferType::BLITZ_OFFER_7;
		if(!hasGoblin || player.treasureRoom->treasureRoomUnlocker < 2) {
			CheckSpecialOfferRunning();
			return;
		}
		std::erase(uniqueSpecialOfferOfferList, uniqueSpecialOfferSelection);
		uniqueSpecialOfferRunning = false;
		uniqueSpecialOfferRunningOver = true;
		GameEventManager::SendEvent(EventType::GAME_EVENT_SPECIAL_OFFER_TIME_OUT);
	}
	StartTimedOffer();
}

// An offer that ended unseen by its last chance gets one more day.
void ShopOffers::StartSantaOffer() {
	const GameManager &game = Game();
	if(santaSpecialOfferRunningOver && santaSpecialOfferLastChanceUsed)
		return;
	if(santaSpecialOfferRunningOver) {
		santaSpecialOfferRunningOver = false;
		santaSpecialOfferLastChanceUsed = true;
	}
	const EmployeeData *santa = Employees().FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
	if(!santa || santa->employeeCollected) {
		santaSpecialOfferRunningOver = true;
		santaSpecialOfferLastChanceUsed = true;
		return;
	}
	santaSpecialOfferRunning = true;
	santaSpecialOfferTimeTick = GameManager::Now();
	if(santaSpecialOfferLastChanceUsed)
		santaSpecialOfferTimeTick -=
			(static_cast<int64_t>(SANTA_OFFER_TIME) - SANTA_LAST_CHANCE) * PlayerData::TICKS_TO_SECOND;
	if(game.GetAnalyticsManager())
		game.GetAnalyticsManager()->SendEventTrackOffer(UniqueOfferType::SANTA_WINTER_OFFER);
}

UniqueOfferType ShopOffers::GetSuperTraderOffer() const {
	const int number = std::clamp(lastSuperTraderOffer - EmployeeManager::SPECIAL_START_SUPER_TRADERS, 0,
		EmployeeManager::MAX_SUPER_TRADERS - 1);
	return static_cast<UniqueOfferType>(static_cast<int>(UniqueOfferType::SUPER_EMPLOYEE_OFFER_ID_79) + number);
}

void ShopOffers::StartSuperTraderOffer() {
	const GameManager &game = Game();
	const EmployeeManager &employees = Employees();
	if(GameManager::SecondsSince(superTraderOfferRemoveTimeTick) <= 72'000
			|| GameManager::SecondsSince(lastPurchaseTime) <= 3600 || employees.superTradersAvailable < 1)
		return;
	int id = lastSuperTraderOffer == 0 ? 81 : lastSuperTraderOffer;
	for(int tries = 0; tries < 8; ++tries) {
		id = id >= EmployeeManager::SPECIAL_END_SUPER_TRADERS ? EmployeeManager::SPECIAL_START_SUPER_TRADERS : id + 1;
		const EmployeeData *employee = employees.FindEmployeeById(id);
		if(!employee || employee->employeeCollected)
			continue;
		superTraderOfferRunning = true;
		superTraderOfferRunningOver = false;
		lastSuperTraderOffer = id;
		superTraderOfferTimeTick = GameManager::Now();
		if(game.GetAnalyticsManager())
			game.GetAnalyticsManager()->SendEventTrackOffer(GetSuperTraderOffer());
		return;
	}
}

// The first rule that holds starts its offer.
void ShopOffers::StartTimedOffer() {
	const TreasureRoom &room = *player.treasureRoom;
	const int level = player.cityLevel;
	const float playTime = player.totalPlayTime;
	const int64_t sinceStart = GameManager::SecondsSince(uniqueSpecialOfferTimeTick);
	const int64_t sinceEnd = GameManager::SecondsSince(uniqueSpecialOfferRemoveTimeTick);
	const int64_t sincePurchase = GameManager::SecondsSince(lastPurchaseTime);
	const float played = playTime - uniqueSpecialOfferPlayTime;
	const bool boughtAtEnd = sincePurchase >= sinceEnd - 300 && sincePurchase <= sinceEnd + 300;
	const bool none = uniqueSpecialOfferOfferList.empty();
	const bool hasOneGoblin = room.treasureRoomUnlocker < 2;
	const auto isNew = [&](UniqueOfferType offer) { return !Holds(uniqueSpecialOfferOfferList, offer); };
	using U = UniqueOfferType;
	const bool knowsOffers = player.moneySpent >= 1 || !isNew(U::ONE_TIME_OFFER_LEVEL_12_NON_PAYING);
	const bool hasRested = sinceEnd >= 57'600 || (boughtAtEnd && sinceEnd >= 3600);

	const struct {
		U offer;
		bool starts;
	} RULES[] = {
		{U::ONE_TIME_OFFER_WITH_GOBLIN, none && hasOneGoblin && playTime > 5400
			&& playTime - playTimeAtFirstUnlockOffer > 2700 && specialUnlockOfferShowCount > 6},
		{U::ONE_TIME_OFFER_WITHOUT_GOBLIN, none && !hasOneGoblin && playTime > 3600 && room.chestsOpened > 5
			&& playTime - playTimeAtPurchaseTreasureRoomUnlocker > 1800},
		{U::ONE_TIME_OFFER_WITHOUT_GOBLIN, none && hasOneGoblin && playTime > 10'800 && room.chestsOpened >= 9
			&& level >= 8},
		{U::ONE_TIME_OFFER_LEVEL_12_NON_PAYING, player.moneySpent < 1 && level >= 12 && !none && sinceStart >= 432'000
			&& played >= 4 * PLAY_TIME_UNIT && isNew(U::ONE_TIME_OFFER_LEVEL_12_NON_PAYING)},
		{U::ONE_TIME_OFFER_LEVEL_12_MIX, knowsOffers && !none && isNew(U::ONE_TIME_OFFER_LEVEL_12_MIX) && level >= 12
			&& played >= PLAY_TIME_UNIT && player.diamondsPurchased < 1750 && hasRested},
		{U::ONE_TIME_OFFER_LEVEL_12_CHESTS, knowsOffers && !none && isNew(U::ONE_TIME_OFFER_LEVEL_12_CHESTS) && level >= 12
			&& played >= PLAY_TIME_UNIT && (level >= 16 || player.diamondsPurchased >= 1750) && hasRested},
		{U::ONE_TIME_OFFER_LEVEL_20, isNew(U::ONE_TIME_OFFER_LEVEL_20) && level >= 20},
		{U::ONE_TIME_OFFER_LEVEL_25, isNew(U::ONE_TIME_OFFER_LEVEL_25) && level >= 25},
	};
	for(const auto &rule : RULES)
		if(rule.starts) {
			AddSpecialOffer(rule.offer);
			return;
		}
	if(MayStartBlitzOffer(sinceEnd, played))
		StartBlitzOffer();
}

bool ShopOffers::MayStartBlitzOffer(int64_t sinceEnd, float played) const {
	const int level = player.cityLevel;
	const bool hasRested = sinceEnd >= 57'600;
	if(level >= 17 && (hasRested || (sinceEnd >= 28'800 && GameManager::SecondsSince(lastBlitzPurchaseTime) >= 72'000)))
		return true;
	return level >= 13 && hasRested && played >= PLAY_TIME_UNIT
		&& (player.moneySpent <= 1 || Holds(uniqueSpecialOfferOfferList, UniqueOfferType::ONE_TIME_OFFER_LEVEL_12_CHESTS));
}

// Whoever can't use the offer that is drawn gets none in this frame.
void ShopOffers::StartBlitzOffer() {
	using U = UniqueOfferType;
	const struct {
		U offer;
		bool mayStart;
	} BLITZ[] = {
		{U::BLITZ_OFFER_UNICORN_CHEST_B, true},
		{U::BLITZ_OFFER_UNICORN_ENERGY_50, player.sendUnicorn + player.unicornFood < 20},
		{U::BLITZ_OFFER_DIAMONDS_400, player.diamonds <= 199},
		{U::BLITZ_OFFER_4, true},
		{U::BLITZ_OFFER_5, true},
		{U::BLITZ_OFFER_6, true},
		{U::BLITZ_OFFER_7, player.cityLevel >= 15 && player.treasureRoom->treasureRoomUnlocker < 2},
	};
	int drawn;
	do
		drawn = Chance::Rules().Range(0, static_cast<int>(std::size(BLITZ)));
	while(drawn == lastSpecialOfferID);
	if(!BLITZ[drawn].mayStart)
		return;
	lastSpecialOfferID = drawn;
	AddSpecialOffer(BLITZ[drawn].offer);
}
