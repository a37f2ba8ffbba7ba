#include "progress/AchievementManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Clock.h"
#include "progress/AchievementData.h"
#include "progress/AchievementTable.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>
#include <cmath>

using enum AchievementType;

// Counts go on behind their goal; this much a save can hold.
static constexpr int HIGHEST_COUNT = 1'000'000'000;
static constexpr int FAST_QUEST_SECONDS = 60;
// The royal who asks for a town of women counts for two.
static constexpr int WOMEN_AT_COURT = 2;
static constexpr int CATS_OF_THE_FAMILY = 4;

// One sale can count for several.
static constexpr struct {
	InventoryItem first, last;
	AchievementType type;
} SALES[] = {
	{InventoryItem::FOOD_START, InventoryItem::DRINK_END, SELL_FOOD_AND_DRINKS},
	{InventoryItem::POTION_START, InventoryItem::POTION_END, SELL_POTIONS},
	{InventoryItem::START_CURE, InventoryItem::END_CURE, SELL_CURES},
	{InventoryItem::START_CURE_USED, InventoryItem::END_CURE_USED, SELL_CURES},
	{InventoryItem::START_BLESSING, InventoryItem::END_BLESSING, SELL_BLESSINGS},
	{InventoryItem::WEAPON_START, InventoryItem::WEAPON_END, SELL_WEAPONS},
	{InventoryItem::ARMOR_START, InventoryItem::ARMOR_END, SELL_ARMORS},
	{InventoryItem::STAFF_START, InventoryItem::STAFF_END, SELL_MAGIC_STUFF},
	{InventoryItem::MAGIC_START, InventoryItem::MAGIC_END, SELL_MAGIC_STUFF},
	{InventoryItem::START_TRAINING, InventoryItem::END_TRAINING, SELL_TRAINING},
};

AchievementManager::AchievementManager() = default;
AchievementManager::~AchievementManager() = default;

void AchievementManager::InitAchievementManager() {
	achievementList.clear();
	for(const AchievementRow &row : ACHIEVEMENTS)
		achievementList.push_back(std::make_shared<AchievementData>(row));
	GameEventManager::instance->Register(this);
}

// A save remembers how far the player has come; what an achievement asks for and gives stands in the table.
void AchievementManager::PostLoadGame() {
	const std::vector<std::shared_ptr<AchievementData>> saved = std::move(achievementList);
	InitAchievementManager();
	for(const std::shared_ptr<AchievementData> &achievement : achievementList) {
		const auto found = std::ranges::find(saved, achievement->uniqueID,
			[](const std::shared_ptr<AchievementData> &record) { return record->uniqueID; });
		if(found == saved.end())
			continue;
		achievement->levelRequirement = (*found)->levelRequirement;
		achievement->achieved = (*found)->achieved;
		achievement->collected = (*found)->collected;
		achievement->amount = (*found)->amount;
	}
	RestoreStatue();
	RecountTown();
	CountCollected();
	UpdateAchievementRewards();
	// Some may wait since the last time.
	if(std::ranges::any_of(achievementList, [&](const std::shared_ptr<AchievementData> &achievement) {
			return achievement->achieved && !achievement->collected && achievement->statueLevel <= statueLevel;
		}))
		SetStatueWarning(2);
}

void AchievementManager::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_COMPLETE_ACHIEVEMENT)
		if(AchievementData *achievement = event.eventObject.Get<AchievementData>())
			CollectAchievement(achievement);
}

// --- Counting

// Changes the count of all achievements of a kind. What is reached once stays reached.
template <class Change>
void AchievementManager::Count(AchievementType type, Change change) {
	if(!IsEnabled())
		return;
	for(const std::shared_ptr<AchievementData> &achievement : achievementList) {
		if(achievement->achievementType != type)
			continue;
		change(*achievement);
		if(achievement->amount >= achievement->amountRequirement)
			SetAchieved(*achievement);
	}
}

void AchievementManager::AddValue(AchievementType type, int value) {
	Count(type, [&](AchievementData &achievement) {
		achievement.amount = static_cast<int>(std::min<int64_t>(int64_t{achievement.amount} + value, HIGHEST_COUNT));
	});
}

void AchievementManager::SetValue(AchievementType type, int value) {
	Count(type, [&](AchievementData &achievement) { achievement.amount = std::max(achievement.amount, value); });
}

// For counts that can fall again. Once the goal is reached only the best one shows.
void AchievementManager::SetCurrentValue(AchievementType type, int value) {
	Count(type, [&](AchievementData &achievement) {
		achievement.amount = achievement.achieved ? std::max(achievement.amount, value) : value;
	});
}

void AchievementManager::IncreateValueWithConditionalLevel(AchievementType type, int levelReached) {
	Count(type, [&](AchievementData &achievement) { achievement.amount += achievement.levelRequirement == levelReached; });
}

void AchievementManager::TriggerSellAchievement(InventoryItem item, int sold) {
	for(const auto &sale : SALES)
		if(item >= sale.first && item <= sale.last)
			AddValue(sale.type, sold);
	AddValue(SELL_STUFF, sold);
}

static bool IsMeant(AchievementType type, const BuildingData &building) {
	switch(type) {
		case LEVEL_TRAINER: return building.bType == BuildingType::TRAINER;
		case LEVEL_TEMPLE: return building.bType == BuildingType::TEMPLE;
		case LEVEL_LOOT_FACTORY: return building.bType == BuildingType::JUNK_FACTORY;
		case LEVEL_GRAVEYARD: return building.bType == BuildingType::GRAVEYARD;
		case LEVEL_CASTLE: return building.bType == BuildingType::CASTLE;
		case LEVEL_MONSTERFARM: return building.bGroup == BuildingGroup::MONSTER_FARM;
		case LEVEL_DUNGEONS: return building.bGroup == BuildingGroup::DUNGEON;
		case LEVEL_BUILDINGS: return true;
		default: return false;
	}
}

// A dungeon counts among all buildings only from the next recount on.
void AchievementManager::LevelUpBuilding(BuildingData *building) {
	for(const AchievementType type : {LEVEL_TRAINER, LEVEL_TEMPLE, LEVEL_LOOT_FACTORY, LEVEL_GRAVEYARD, LEVEL_MONSTERFARM,
			LEVEL_CASTLE, LEVEL_DUNGEONS, LEVEL_BUILDINGS})
		if(IsMeant(type, *building) && (type != LEVEL_BUILDINGS || building->bGroup != BuildingGroup::DUNGEON))
			IncreateValueWithConditionalLevel(type, building->level);
}

// How many buildings, employees or towns have the level that is asked for.
static int CountAtLevel(AchievementType type, int level) {
	if(type == LEVEL_CITY)
		return Player().cityLevel >= level;
	if(type == LEVEL_EMPLOYEES || type == LEVEL_ROYAL_EMPLOYEES)
		return static_cast<int>(std::ranges::count_if(Employees().employeeList, [&](const auto &employee) {
			return employee->level >= level && employee->IsRoyal() == (type == LEVEL_ROYAL_EMPLOYEES);
		}));
	return static_cast<int>(std::ranges::count_if(Buildings().buildingList, [&](const auto &building) {
		return building->level >= level && IsMeant(type, *building);
	}));
}

void AchievementManager::UpdateLevelStatus() {
	for(int type = static_cast<int>(LEVEL_TRAINER); type <= static_cast<int>(LEVEL_BUILDINGS); ++type)
		Count(static_cast<AchievementType>(type), [](AchievementData &achievement) {
			achievement.amount = CountAtLevel(achievement.achievementType, achievement.levelRequirement);
		});
}

static bool IsAtWork(int employeeID) {
	const EmployeeData *employee = Employees().FindEmployeeById(employeeID);
	return employee && employee->workSpace;
}

// Women at work and among the heroes, as long as there is no man.
static int CountWomen() {
	if(!IsAtWork(EmployeeManager::ROYAL_UNICORN_GENDER))
		return 0;
	int women = WOMEN_AT_COURT;
	for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList) {
		if(!employee->workSpace)
			continue;
		if(employee->gender == EmployeeGender::MALE)
			return 0;
		women += employee->gender == EmployeeGender::FEMALE;
	}
	for(const std::shared_ptr<HeroData> &hero : Heroes().heroList) {
		if(hero->heroGender == HeroGender::MALE)
			return 0;
		women += hero->heroGender == HeroGender::FEMALE;
	}
	return women;
}

void AchievementManager::UpdateSpecialFemaleAchievementResult() {
	SetCurrentValue(SPECIAL_WOMEN_ONLY, CountWomen());
}

void AchievementManager::UpdateSpecialCatsAchievementResult() {
	const int family = IsAtWork(EmployeeManager::CAT_BABIES) ? CATS_OF_THE_FAMILY : 0;
	SetCurrentValue(SPECIAL_CATS, family + Player().catTotalCount);
}

void AchievementManager::RecountTown() {
	UpdateLevelStatus();
	UpdateSpecialCatsAchievementResult();
	UpdateSpecialFemaleAchievementResult();
}

void AchievementManager::OnQuestStarted() {
	goldInQuest = 0;
	questStartTimeTick = GameManager::Now();
	SetCurrentValue(SPECIAL_QUEST_RICH, goldInQuest);
}

// Counted without a statue, too: one that is placed during a quest must know what was earned before.
void AchievementManager::OnGoldEarned(int gold, bool shopGold) {
	if(!shopGold && Quests().GetRegularQuestRunning())
		goldInQuest = static_cast<int>(std::min<int64_t>(int64_t{goldInQuest} + gold, HIGHEST_COUNT));
	SetCurrentValue(SPECIAL_QUEST_RICH, goldInQuest);
}

void AchievementManager::OnQuestFinished(QuestData *quest) {
	int64_t seconds = (GameManager::Now() - questStartTimeTick) / Clock::TICKS_PER_SECOND;
	if(quest->questType == QuestType::WITH_TIME_LIMIT)
		seconds = std::min(seconds, static_cast<int64_t>(std::floor(quest->timeLimitMax - quest->timeLeft)));
	if(goldInQuest == 0)
		AddValue(SPECIAL_QUEST_NO_GOLD, 1);
	if(seconds <= FAST_QUEST_SECONDS)
		AddValue(SPECIAL_QUEST_FAST, 1);
}

void AchievementManager::SetAchieved(AchievementData &achievement) {
	if(achievement.achieved)
		return;
	achievement.achieved = true;
	if(achievement.statueLevel <= statueLevel)
		SetStatueWarning(2);
}

// --- Collecting

void AchievementManager::CollectAchievement(AchievementData *achievement) {
	if(achievement->collected)
		return;
	achievement->collected = true;
	CountCollected();
	AddHonorPoints(achievement->honorPoints);
	Play(SFX::TREASURE_BIG);
	SetStatueWarning(0);
	UpdateAchievementRewards();
	if(achievement->rewardType == AchievementReward::BONUS_DIAMONDS) {
		Player().diamonds += achievement->rewardAmount;
		Player().diamondsFree += achievement->rewardAmount;
	}
}

// The last achievement asks for all the others.
void AchievementManager::CountCollected() {
	SetValue(SPECIAL_DEMONIC_UNICORN, static_cast<int>(std::ranges::count_if(achievementList,
		[](const std::shared_ptr<AchievementData> &achievement) { return achievement->collected; })));
}

int AchievementManager::GetAchievementReward(AchievementReward type) const {
	return rewardTypeBonus[static_cast<size_t>(type)];
}

// Heroes, chests and the unicorn keep a copy of their bonus, and are told.
void AchievementManager::UpdateAchievementRewards() {
	rewardTypeBonus.fill(0);
	for(const std::shared_ptr<AchievementData> &achievement : achievementList)
		if(achievement->achieved && achievement->collected)
			rewardTypeBonus[static_cast<size_t>(achievement->rewardType)] += achievement->rewardAmount;
	Heroes().UpdateHeroMovementSpeed();
	Player().treasureRoom->UpdateEffectOnTreasureDuration();
	Quests().UpdateEffectOnTreasureDuration();
	Player().UpdateSendUnicornMax();
}
