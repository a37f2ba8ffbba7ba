#include "shell/PlayerData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Preferences.h"
#include "platform/AnalyticsManager.h"
#include "platform/ChannelGlue.h"
#include "platform/IAPManager.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shop/ShopOffers.h"
#include "town/HeroData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

// Levels, the record's step of each frame, the unicorn's energy, heroes and vouchers.

static constexpr int SECONDS_TO_LEARN_THE_TIME = 60;
static constexpr int64_t ONE_DAY = 86'400 * PlayerData::TICKS_TO_SECOND;
static constexpr int MAX_BONUS_HEROES = 10;
static constexpr int HEROES_WITHOUT_BONUS = 20;
static constexpr int MAX_CHALLENGE_RANK = 3;
static constexpr int MOST_REGENERATION_ROUNDS = 99;
static constexpr float FIRST_SECONDS_WITHOUT_OFFERS = 3;

// More diamonds than anybody can have come by honestly: all that were bought or given, with a generous margin.
static constexpr int64_t DIAMOND_ALLOWANCE = 10'000, DIAMONDS_PER_LEVEL = 500, DIAMONDS_PER_GRANTED = 2;

// --- Levels

int64_t PlayerData::GetXPForLevel(int level) {
	const int64_t step = level <= 10 ? level : level <= 20 ? 3 * level - 20 : 6 * level - 80;
	return 1000 * step * step;
}

int64_t PlayerData::GetTotalXPForLevel(int level) {
	int64_t total = 0;
	for(int passed = 1; passed <= level; ++passed)
		total += GetXPForLevel(passed);
	return total;
}

bool PlayerData::HasLevelUp() const {
	return cityLevelXPLong >= GetXPForLevel(cityLevel);
}

int PlayerData::GetMaxHeroCount() const {
	return std::min(cityLevel + 3, HEROES_WITHOUT_BONUS) + bonusMaxHeroes;
}

int PlayerData::GetDiamondsForLevel(int level) {
	return (level / 4 + 1) * 5;
}

int PlayerData::GetUnicornsForLevel(int level) {
	return level < 5 ? 5 : level / 15 * 5 + 10;
}

// Quests hear of everything that was earned; the player keeps what his level cap leaves him.
void PlayerData::GainXP(int64_t xp) {
	GameManager &game = Game();
	if(GameManager::DEBUG_GOD_MODE)
		xp *= GameManager::DEBUG_GOD_MODE_XP_MULTIPLIER;
	int64_t gain = std::min(xp, GameManager::MAX_AP - totalCityXPLong);
	if(cityLevel <= 3 && GameManager::DEBUG_START_WITH_TUTORIAL
			&& !Tutorial().HasTutorialConditionReached(
				TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD))
		gain = std::min(gain, GameManager::MAX_TUTORIAL_AP - totalCityXPLong);
	if(xp >= 1)
		Quests().TriggerInviteGainXpEvent(static_cast<int>(xp));
	if(gain > 0) {
		totalCityXPLong += gain;
		cityLevelXPLong += gain;
		if(HUDManager *hud = game.GetHUDManager())
			hud->visualXPMissing += gain;
	}
	if(HasLevelUp() && !markedForLevelUp) {
		markedForLevelUp = true;
		game.requestShowLevelUp = true;
	}
}

void PlayerData::DoLevelUp() {
	if(!markedForLevelUp)
		return;
	for(int levels = GameManager::DEBUG_GOD_MODE ? 99 : 1; levels > 0 && HasLevelUp(); --levels) {
		cityLevelXPLong -= GetXPForLevel(cityLevel);
		++cityLevel;
		diamonds += GetDiamondsForLevel(cityLevel);
		diamondsFree += GetDiamondsForLevel(cityLevel);
		if(!GameManager::DEBUG_GOD_MODE)
			sendUnicorn += GetUnicornsForLevel(cityLevel);
		Employees().GetFreeUnitsForLevel(cityLevel);
		if(AnalyticsManager *analytics = Game().GetAnalyticsManager())
			analytics->SendEventLevelUp(this);
		Achievements().IncreateValueWithConditionalLevel(AchievementType::LEVEL_CITY, cityLevel);
	}
	GameEventManager::SendEvent(EventType::GAME_EVENT_LEVEL_UP);
	markedForLevelUp = false;
	Preferences::SetInt("level_reached", cityLevel);
	Preferences::Save();
	if(ChannelGlue *channel = ChannelGlue::getInstance())
		channel->onRoleUpdated();
}

// --- The step of each frame

void PlayerData::Update(float seconds) {
	const GameManager &game = Game();
	if(sendUnicorn < sendUnicornMax)
		RegenerateEnergy();
	else
		sendUnicornCooldown = 0;
	offers->RenewOffers();
	if(unicornReachedHerosTrigger) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_START_TELL_UNICORN);
		unicornReachedHerosTrigger = false;
	}
	updateInterval -= seconds;
	if(updateInterval < 0) {
		updateInterval += 1;
		UpdateOnceASecond();
	}
	sessionPlayTime += seconds;
	if(!game.IsPaused() && game.IsCityTabActive()) {
		bonusGoldPayoutDelay += seconds;
		lastCatProgression += seconds;
	}
	UpdateBonusGold();
	if(!GameManager::DEBUG_GOD_MODE && int64_t{diamonds} + diamondsSpent > DIAMOND_ALLOWANCE + DIAMONDS_PER_LEVEL * cityLevel
			+ DIAMONDS_PER_GRANTED * (int64_t{diamondsPurchased} + diamondsFree))
		diamonds = 0;
	if(sessionPlayTime > FIRST_SECONDS_WITHOUT_OFFERS && ((game.GetIAPManager() && game.GetIAPManager()->IsInitialized())
			|| GameManager::DEBUG_VERSION || GameManager::USE_VORLIND_AS_CURRENCY))
		offers->ScheduleSpecialOffers();
}

// Something new waits on that tab. The player is told once.
static void NotifyOnce(bool &isNotified, int tab) {
	if(isNotified)
		return;
	isNotified = true;
	if(BottomBarManager *bar = Game().GetBottomBarManager())
		bar->SetNotification(tab, 1);
}

// What began under a clock that was ahead, or further east, begins now, or the player would wait for hours or years. A phone
// that was empty gets a minute to learn the time: until then only its clock is wrong. The last chest's time is not among the
// starts, since it tells whether somebody sets the clock back.
void PlayerData::MendStarts() {
	QuestManager &quests = Quests();
	const bool isTimeKnown = secondsAhead >= SECONDS_TO_LEARN_THE_TIME;
	bool isAhead = false;
	const auto mend = [&](int64_t &start) {
		isAhead |= start > GameManager::Now();
		if(isTimeKnown)
			GameManager::MendStart(start);
	};
	for(int64_t *start : {&sendUnicornStartTime, &bonusGoldStartTime, &offers->offerStartTime, &offers->lastPurchaseTime,
			&offers->lastBlitzPurchaseTime, &offers->uniqueSpecialOfferTimeTick, &offers->uniqueSpecialOfferRemoveTimeTick,
			&offers->santaSpecialOfferTimeTick, &offers->superTraderOfferTimeTick, &offers->superTraderOfferRemoveTimeTick,
			&Employees().mysteryBoxTimeTick, &quests.lastChangeQuestTimeTick, &quests.superTraderChallengeTimeTick,
			&Achievements().questStartTimeTick, &Achievements().statueOfferTimeTick})
		mend(*start);
	for(const std::shared_ptr<TreasureData> &chest : treasureRoom->treasures)
		if(chest)
			mend(chest->openingStartTime);
	if(QuestData *daily = quests.GetDailyQuest()) {
		int64_t start = daily->dailyChallengeEndTime - ONE_DAY;
		mend(start);
		daily->dailyChallengeEndTime = start + ONE_DAY;
	}
	secondsAhead = isAhead ? secondsAhead + 1 : 0;
}

void PlayerData::UpdateOnceASecond() {
	// Whole seconds: after some days of play a single frame is too little for this number.
	++totalPlayTime;
	MendStarts();
	treasureRoom->NotifyOpenChests();
	offers->RefillBoughtOffers();
	EmployeeManager &employees = Employees();
	if(cityLevel >= EmployeeManager::MYSTERY_BOX_MIN_LEVEL && employees.GetMysteryBoxSecondsLeft() <= 0)
		NotifyOnce(employees.mysteryBoxNotified, BottomBarManager::TAB_EMPLOYEES);
	QuestManager &quests = Quests();
	if(cityLevel >= QuestManager::SUPER_TRADER_CHALLENGE_MIN_LEVEL && quests.GetSecondsToSuperTraderChallenge() <= 0)
		NotifyOnce(quests.superTraderChallengeNotified, BottomBarManager::TAB_SOCIAL);
}

// --- The unicorn

// One point after each full period since the start stamp; the time away counts as well.
void PlayerData::RegenerateEnergy() {
	if(sendUnicorn >= sendUnicornMax)
		return;
	const float waited = static_cast<float>(GameManager::SecondsSince(sendUnicornStartTime));
	sendUnicornCooldown = std::max(sendUnicornMaxCoolDown - waited, -sendUnicornMaxCoolDown * sendUnicornMax);
	if(sendUnicornCooldown >= 0)
		return;
	int rounds = 0;
	while(sendUnicornCooldown < 0 && rounds < MOST_REGENERATION_ROUNDS) {
		if(sendUnicorn < sendUnicornMax)
			AddUnicornSend(1);
		sendUnicornStartTime += static_cast<int64_t>(sendUnicornMaxCoolDown * TICKS_TO_SECOND);
		sendUnicornCooldown += sendUnicornMaxCoolDown;
		++rounds;
	}
	if(rounds == MOST_REGENERATION_ROUNDS || sendUnicornStartTime > GameManager::Now())
		sendUnicornStartTime = GameManager::Now();
}

void PlayerData::AddUnicornSend(int amount) {
	sendUnicorn += amount;
}

// Food stands in for energy that is used up.
void PlayerData::SendUnicorn() {
	if(sendUnicorn <= 0 && unicornFood > 0) {
		--unicornFood;
		Hints().SolveHint(HintType::HINT_UNICORN_FOOD);
		if(unicornFood >= MAX_UNICORN_FOOD - 2)
			Buildings().RemoveUnicornFood();
	} else
		--sendUnicorn;
	if(sendUnicorn < sendUnicornMax && sendUnicornCooldown <= 0)
		sendUnicornStartTime = GameManager::Now();
	unicornReachedHerosTrigger = true;
}

void PlayerData::UpdateUnicornMaxCoolDownTime() {
	const EmployeeManager &employees = Employees();
	const auto isAtWork = [](const EmployeeData *employee) { return employee && employee->workSpace; };
	float reduction = cityLevel >= QuestManager::DAILY_CHALLENGE_MIN_LEVEL ? (challengeRank + 1) * 0.05f : 0;
	if(isAtWork(employees.FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA)))
		reduction += 0.1f;
	if(const EmployeeData *trainer = employees.FindEmployeeById(EmployeeManager::ROYAL_UNICORN_TRAINING); isAtWork(trainer))
		reduction += trainer->GetRoyalEffect(trainer->level) * 0.01f;
	sendUnicornMaxCoolDown = GameManager::TIME_FACTOR * 600 * (1 - reduction);
}

void PlayerData::UpdateSendUnicornMax() {
	sendUnicornMax = UNICORN_BASE_ENERGY
		+ Achievements().GetAchievementReward(AchievementReward::BONUS_UNICORN_ENERGY);
}

void PlayerData::AddUnicornFood(int amount) {
	HintManager &hints = Hints();
	unicornFood += amount;
	if(amount > 0 && hints.IsHintAvailable(HintType::HINT_UNICORN_FOOD))
		hints.QueueHint(HintType::HINT_UNICORN_FOOD, 1);
}

// --- Heroes and bosses

void PlayerData::AddBonusMaxHero() {
	bonusMaxHeroes = std::min(bonusMaxHeroes + 1, MAX_BONUS_HEROES);
}

void PlayerData::AddHero() {
	++heroCount;
	Achievements().AddValue(AchievementType::TOTAL_HEROES, 1);
	Achievements().UpdateSpecialFemaleAchievementResult();
}

void PlayerData::RemoveHero(HeroData *hero) {
	--heroCount;
	const int slot = heroesLeft % MAX_HERO_GOLD_HISTORY_TRACKING_SIZE;
	heroMaxGold[slot] = hero->goldMax;
	heroGoldSpent[slot] = std::max(hero->goldMax - hero->gold, 0);
	++heroesLeft;
	Achievements().UpdateSpecialFemaleAchievementResult();
}

static int Average(const std::vector<int> &ring, int heroesLeft) {
	const int count = std::min(heroesLeft, PlayerData::MAX_HERO_GOLD_HISTORY_TRACKING_SIZE - 1);
	int64_t sum = 0;
	for(int i = 0; i < count; ++i)
		sum += ring[i];
	return count > 0 ? static_cast<int>(sum / count) : 0;
}

int PlayerData::GetAverageHeroGoldSpent() const {
	return Average(heroGoldSpent, heroesLeft);
}

int PlayerData::GetAverageHeroGoldMax() const {
	return Average(heroMaxGold, heroesLeft);
}

// Ordered by kind and level, the best first.
void PlayerData::AddToMonsterPool(InventoryItem kind, int level) {
	BuildingManager &buildings = Buildings();
	const auto monster = std::make_shared<InventoryItemData>();
	monster->Create(kind, nullptr, level, 0, buildings.currentUniqueItemIDCount++);
	monster->SetProductionTime(0);
	const auto place = std::ranges::find_if(monsterPool, [&](const std::shared_ptr<InventoryItemData> &other) {
		return other->inventoryItem < kind || other->level < level;
	});
	monsterPool.insert(place, monster);
}

// --- Challenge score and vouchers

void PlayerData::SetChallengePoints(int points) {
	challengePoints = points;
	const int rank = std::min(challengePoints / CHALLENGE_POINTS_PER_RANK, MAX_CHALLENGE_RANK);
	if(rank == challengeRank)
		return;
	challengeRank = rank;
	UpdateUnicornMaxCoolDownTime();
}

void PlayerData::AddChallengePoints(int points) {
	SetChallengePoints(challengePoints + points);
}

void PlayerData::AddOutStandingChallengePoints() {
	AddChallengePoints(dailyChallengeChallengeScoreGain);
	dailyChallengeChallengeScoreGain = 0;
}

static void RemoveFirst(std::vector<BuildingType> &vouchers, BuildingType type, int count) {
	std::erase_if(vouchers, [&](BuildingType voucher) { return voucher == type && count-- > 0; });
}

static bool Holds(const std::vector<BuildingType> &vouchers, BuildingType type) {
	return std::ranges::find(vouchers, type) != vouchers.end();
}

void PlayerData::AddFreeBuilding(BuildingType type, int count) {
	freeBuildingList.insert(freeBuildingList.end(), count, type);
}

void PlayerData::AddFreeInventory(BuildingType type, int count) {
	freeInventoryList.insert(freeInventoryList.end(), count, type);
	GameEventManager::SendEvent(EventType::GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_INVENTORY);
}

void PlayerData::AddFreeCustomerSlot(BuildingType type, int count) {
	freeCustomerSlotList.insert(freeCustomerSlotList.end(), count, type);
	GameEventManager::SendEvent(EventType::GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_CUSTOMER_SLOTS);
}

void PlayerData::RemoveFreeBuilding(BuildingType type, int count) {
	RemoveFirst(freeBuildingList, type, count);
}

void PlayerData::RemoveFreeInventory(BuildingType type, int count) {
	RemoveFirst(freeInventoryList, type, count);
}

void PlayerData::RemoveFreeCustomerSlot(BuildingType type, int count) {
	RemoveFirst(freeCustomerSlotList, type, count);
}

bool PlayerData::HasFreeBuilding(BuildingType type) const {
	return Holds(freeBuildingList, type);
}

bool PlayerData::HasFreeInventory(BuildingType type) const {
	return Holds(freeInventoryList, type);
}

bool PlayerData::HasFreeCustomerSlot(BuildingType type) const {
	return Holds(freeCustomerSlotList, type);
}
