#include "employees/EmployeeManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"

#include <algorithm>
#include <cmath>
#include <limits>

// Royal employees are not trained. They rise by what happens in town.

// How many times its worth an employee has to see of his matter, by his level.
static constexpr int ROYAL_REQUIREMENT_TRAINING_MULTIPLIER_ON_LEVEL[] = {1, 1, 2, 5, 10, 20, 40, 75, 125, 200, 200};
// Diamonds for a whole level.
static constexpr int ROYAL_REQUIREMENT_DIAMOND_ON_LEVEL[] = {0, 50, 75, 125, 200, 275, 350, 450, 600, 800};
// From this level on the castle adds to all royal experience: so many hundredths for each level.
static constexpr int FIRST_CASTLE_LEVEL_WITH_BONUS = 10;
static constexpr int CASTLE_BONUS = 5;
// Fractions of experience never make up a diamond.
static constexpr float ROUNDING_NOISE = 0.001f;

int EmployeeManager::GetRoyalLevelMaxCollectBaseValue(int id) {
	switch(id) {
		case ROYAL_SUPER_HERO: return 500;
		case ROYAL_THIEF: return 25;
		case ROYAL_SERVICE: return 200;
		case ROYAL_TREASURE: return 100'000;
		default: return 50;
	}
}

int EmployeeManager::GetRoyalLevelMaxCollectValue(int id, int level) {
	return ROYAL_REQUIREMENT_TRAINING_MULTIPLIER_ON_LEVEL[std::clamp(level, 0, 10)] * GetRoyalLevelMaxCollectBaseValue(id);
}

int EmployeeManager::GetRoyalLevelMaxDiamondCost(const EmployeeData *employee) {
	return GetRoyalLevelMaxDiamondCost(employee->level, employee->GetRoyalProgress());
}

int EmployeeManager::GetRoyalLevelMaxDiamondCost(int level, float progress) {
	if(level < 1 || level >= static_cast<int>(std::size(ROYAL_REQUIREMENT_DIAMOND_ON_LEVEL)) || progress >= 1)
		return 0;
	const float price = (1 - progress) * static_cast<float>(ROYAL_REQUIREMENT_DIAMOND_ON_LEVEL[level]);
	return std::max(static_cast<int>(std::ceil(price - ROUNDING_NOISE)), 1);
}

// These sums only ever grow.
static void AddUpTo(int &sum, int64_t value, int most = std::numeric_limits<int>::max()) {
	sum = static_cast<int>(std::min<int64_t>(sum + value, most));
}

void EmployeeManager::UpdateRoyalProgress(int royalEffect, int value) {
	EmployeeData *employee = FindEmployeeById(royalEffect);
	if(!employee)
		return;
	AddUpTo(employee->royalTotalCollect, value);
	if(employee->workSpace)
		AddRoyalValue(employee, value);
}

// What a great castle adds. Hundredths are kept for the next time.
static int64_t TakeCastleBonus(EmployeeData &employee, int value) {
	const BuildingData *castle = Buildings().FindBuildingByType(BuildingType::CASTLE);
	if(!castle || castle->level < FIRST_CASTLE_LEVEL_WITH_BONUS)
		return 0;
	const int64_t hundredths = employee.royalMicroCollect
		+ int64_t{value} * CASTLE_BONUS * (castle->level - FIRST_CASTLE_LEVEL_WITH_BONUS + 1);
	employee.royalMicroCollect = static_cast<int>(hundredths % 100);
	return hundredths / 100;
}

void EmployeeManager::AddRoyalValue(EmployeeData *employee, int value) {
	const int64_t gain = value + TakeCastleBonus(*employee, value);
	AddUpTo(employee->royalXPCollectedVisual, gain);
	int64_t collected = employee->royalLevelCollect + gain;
	while(employee->level < employee->royalMaxLevel && collected >= employee->royalLevelMaxCollect) {
		collected -= employee->royalLevelMaxCollect;
		LevelUpRoyal(employee);
	}
	// At the highest level the bar stays full.
	employee->royalLevelCollect = static_cast<int>(std::min<int64_t>(collected, employee->royalLevelMaxCollect));
}

void EmployeeManager::LevelUpRoyal(EmployeeData *employee) {
	const GameManager &game = Game();
	++employee->level;
	employee->royalLevelMaxCollect = GetRoyalLevelMaxCollectValue(employee->uniqueID, employee->level);
	employee->isUpgradableNotify = employee->showLevelUpOnEnter = true;
	ShowNotifyCount();
	GameEventManager::SendEvent(EventType::GAME_EVENT_LEVEL_UP_ROYAL_EMPLOYEE, employee);
	if(!game.isCatchingUp && !game.IsOpen(ScreenKind::EMPLOYEE_CARD))
		Play(SFX::BOOST_LVL_UP);
	Achievements().IncreateValueWithConditionalLevel(AchievementType::LEVEL_ROYAL_EMPLOYEES, employee->level);
	Player().UpdateUnicornMaxCoolDownTime();
	BuildingData::UpdateTownAfterRoyalChange(employee->uniqueID);
}
