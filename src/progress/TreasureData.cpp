#include "progress/TreasureData.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "engine/Clock.h"
#include "platform/NotificationManager.h"
#include "progress/AchievementManager.h"
#include "progress/EmployeeReward.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

const int TreasureData::TREASURE_CONTENT_LIST[7][9] = {
	{1000, 1200, 50, 40, 60, 0, 0, 0, 0},
	{2000, 2400, 100, 100, 140, 10, 23, 0, 0},
	{3500, 4000, 150, 200, 310, 30, 42, 0, 4},
	{5000, 6000, 200, 400, 550, 70, 93, 10, 23},
	{10000, 12000, 300, 700, 850, 200, 230, 30, 47},
	{25000, 29000, 500, 1200, 1420, 500, 560, 80, 113},
	{50000, 60000, 1000, 1800, 2100, 1000, 1070, 200, 250},
};

// Seconds that a tier takes to open: some follow the pace of the game, but where it is the usual one they have their own.
static constexpr struct {
	float perTimeFactor;
	int usual;
} OPENING_TIMES[7] = {{0, 300}, {1800, 2700}, {5400, 9000}, {14'400, 25'200}, {28'800, 43'200}, {43'200, 0}, {86'400, 0}};
static constexpr int CURSED_OPENING_TIME = 28'800;
static constexpr float USUAL_TIME_FACTOR = 2;
static constexpr int LOWEST_LEVEL = 4;

// The mystery box gives up to so much more than it promises.
static constexpr float MYSTERY_LUCK = 1.4f;

// Both helpers together never come near this.
static constexpr float HIGHEST_EFFECT = 0.45f;

// --- Making

std::shared_ptr<TreasureData> TreasureData::CreateEmpty() {
	PlayerData &player = Player();
	const auto chest = std::make_shared<TreasureData>();
	chest->uniqueTreasureID = player.treasureRoom->GetTreasureCreated();
	player.treasureRoom->IncreaseTreasureCreated();
	return chest;
}

static int OpeningTime(int tier) {
	const auto &[perTimeFactor, usual] = OPENING_TIMES[tier - 1];
	const bool isUsual = perTimeFactor == 0 || (usual > 0 && GameManager::TIME_FACTOR >= USUAL_TIME_FACTOR);
	return isUsual ? usual : static_cast<int>(GameManager::TIME_FACTOR * perTimeFactor);
}

std::shared_ptr<TreasureData> TreasureData::CreateChest(int tier, int level, float bonus) {
	const std::shared_ptr<TreasureData> chest = CreateEmpty();
	tier = std::clamp(tier, WOODEN, ULTRA);
	chest->visualChest = tier;
	chest->level = std::max(level, LOWEST_LEVEL);
	chest->bonus = bonus;
	chest->openingTime = OpeningTime(tier);
	const auto &content = TREASURE_CONTENT_LIST[tier - 1];
	const int levels = static_cast<int>(std::floor((1 + bonus) * static_cast<float>(chest->level) - LOWEST_LEVEL));
	chest->goldPerLevel = content[2];
	chest->minGold = content[0] + content[2] * levels;
	chest->maxGold = content[1] + content[2] * levels;
	chest->minCards = {content[3], content[5], content[7]};
	chest->maxCards = {content[4], content[6], content[8]};
	chest->LetsRoll();
	chest->UpdateOpeningEffects();
	return chest;
}

std::shared_ptr<TreasureData> TreasureData::CreateCursedWoodenChest(int level, float bonus) {
	const std::shared_ptr<TreasureData> chest = CreateChest(WOODEN, level, bonus);
	chest->openingTime = CURSED_OPENING_TIME;
	return chest;
}

std::shared_ptr<TreasureData> TreasureData::CreatePracticeChest() {
	static constexpr struct {
		int employee, cards;
	} REWARDS[] = {{3, 3}, {0, 2}, {5, 0}};
	const std::shared_ptr<TreasureData> chest = CreateEmpty();
	chest->visualChest = WOODEN;
	chest->openingTime = OpeningTime(WOODEN);
	chest->gold = Chance::Rules().Range(1000, 1100);
	chest->cardStacks = static_cast<int>(std::size(REWARDS));
	for(const auto &[employee, cards] : REWARDS)
		chest->employeeRewards.push_back(std::make_shared<EmployeeReward>(
			Employees().FindEmployeeById(employee), cards));
	return chest;
}

std::shared_ptr<TreasureData> TreasureData::CreateMysteryChest(int gold, int common, int rare, int legendary) {
	const std::shared_ptr<TreasureData> chest = CreateEmpty();
	chest->visualChest = MYSTERY;
	chest->level = Player().cityLevel;
	chest->minGold = gold;
	chest->maxGold = static_cast<int>(MYSTERY_LUCK * static_cast<float>(gold));
	chest->minCards = {10 * common, 10 * rare, 10 * legendary};
	chest->maxCards = {14 * common, 14 * rare, 14 * legendary};
	chest->LetsRoll();
	return chest;
}

// --- Opening

// Halves go to the even number.
static int Rounded(float value) {
	return static_cast<int>(std::nearbyint(value));
}

static float SpeedOf(const TreasureData &chest) {
	return 1 - chest.royalOpeningTimeEffect - chest.achievementOpeningTimeEffect;
}

// Helpers make the chest's own clock run faster.
int TreasureData::GetSecondsToOpen() const {
	const float speed = SpeedOf(*this);
	if(!isOpening)
		return Rounded(speed * openingTime);
	const int64_t begun = std::min(openingStartTime, GameManager::Now());
	const int64_t passed = static_cast<int64_t>(static_cast<float>(GameManager::Now() - begun) / speed);
	return Rounded(speed * static_cast<float>(openingTime - passed / Clock::TICKS_PER_SECOND));
}

void TreasureData::StartOpenChest(int goblin) {
	GameManager &game = Game();
	isOpening = true;
	isOpenedBy = goblin;
	openingStartTime = GameManager::Now();
	GameEventManager::SendEvent(EventType::GAME_EVENT_SEND_TREASURE_GOBLIN, this);
	if(game.GetNotificationManager())
		game.GetNotificationManager()->FireNotification(
			goblin == 0 ? NotificationManager::TREASURE1 : NotificationManager::TREASURE2,
			static_cast<float>(GetSecondsToOpen()));
	Player().requestFasterAutosaveOnCityTab = true;
}

// A change of the helpers acts only on the time that is still to run.
void TreasureData::ModifySecondsToOpen() {
	const float speed = SpeedOf(*this);
	const int left = GetSecondsToOpen();
	UpdateOpeningEffects();
	if(SpeedOf(*this) == speed)
		return;
	openingTime = Rounded(static_cast<float>(left) / speed);
	if(isOpening)
		openingStartTime = GameManager::Now();
}

void TreasureData::UpdateOpeningEffects() {
	const EmployeeData *treasurer = Employees().FindEmployeeById(EmployeeManager::ROYAL_TREASURE);
	royalOpeningTimeEffect = treasurer && treasurer->workSpace ? treasurer->GetRoyalEffect(treasurer->level) / 100 : 0;
	const int bonus = Achievements().GetAchievementReward(AchievementReward::BONUS_TREASURE_SPEED);
	achievementOpeningTimeEffect = static_cast<float>(bonus) / 100;
}

void TreasureData::PayGold() {
	Player().AddGold(std::exchange(gold, 0));
}

void TreasureData::PayUnicornFood() {
	Player().AddUnicornFood(std::exchange(unicornFood, 0));
}

// The chest's screen pays card by card and takes off what it has paid, so that nothing is paid twice.
void TreasureData::GainRewards() {
	PlayerData &player = Player();
	player.treasureRoom->IncreaseChestOpened();
	PayGold();
	PayUnicornFood();
	for(const std::shared_ptr<EmployeeReward> &reward : employeeRewards)
		reward->PayOut(reward->remainingPayouts);
	if(const int notices = Employees().GetNotifyCount(); notices > 0)
		Game().GetBottomBarManager()->SetNotification(BottomBarManager::TAB_EMPLOYEES, notices);
	if(visualChest == WOODEN && player.treasureRoom->badChestCount > 0)
		--player.treasureRoom->badChestCount;
}

// --- Saving

void TreasureData::PrepareSaveGame() {
	for(const std::shared_ptr<EmployeeReward> &reward : employeeRewards)
		reward->employeeDataUniqueID = reward->employeeData ? reward->employeeData->uniqueID : -1;
}

// Cards of people whom the game no longer knows are gone.
void TreasureData::PostLoadGame() {
	for(const std::shared_ptr<EmployeeReward> &reward : employeeRewards)
		reward->employeeData = Employees().FindEmployeeById(reward->employeeDataUniqueID);
	std::erase_if(employeeRewards, [](const std::shared_ptr<EmployeeReward> &reward) { return !reward->employeeData; });
	visualChest = std::clamp(visualChest, WOODEN, MYSTERY);
	isOpenedBy = std::clamp(isOpenedBy, -1, 1);
	// Saves may hold longer times from a clock that was wrong.
	const int longest = visualChest == WOODEN ? CURSED_OPENING_TIME : OpeningTime(std::min(visualChest, ULTRA));
	openingTime = std::clamp(openingTime, 0, longest);
	royalOpeningTimeEffect = std::clamp(royalOpeningTimeEffect, 0.f, HIGHEST_EFFECT);
	achievementOpeningTimeEffect = std::clamp(achievementOpeningTimeEffect, 0.f, HIGHEST_EFFECT);
}
