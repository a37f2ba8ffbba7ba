/*
 * Keeps the list of employees and answers who can be had, who is hired and who fits a building.
 * employeeList owns the objects, while employeeDict holds plain pointers to them and must be
 * rebuilt when the list changes. Init fills the list from the table, and PostLoadGame merges a
 * loaded list with a fresh copy of the table; both build the lookups that turn training cards into
 * skill values. After a hiring UpdateNotCollectedCount has to run, or TownKnows and the counters
 * keep their old state. Badge flags sit on the employees, and the bottom bar is given their count.
 */
#include "employees/EmployeeManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeTable.h"
#include "employees/Skill.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <cmath>
#include <numeric>

// Training cards for each step of a skill: common with one skill, common with two, rare, and all better ones.
static const std::vector<float> CARDS_PER_SKILL_LEVEL[4] = {
	{2, 4, 6, 8, 12, 16, 20, 25, 30, 35, 40, 45, 50, 58, 66, 74, 82, 90, 100, 110, 120, 130, 140, 150},
	{2, 4, 6, 8, 12, 16, 20, 25, 30, 35, 40, 45, 50, 58, 66, 74, 82, 90, 100},
	{1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 23, 26, 29, 32, 36, 40, 44},
	{1, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16},
};
// Sums of fractions snap to whole steps.
static constexpr float SNAP = 0.001f;

EmployeeManager::EmployeeManager() = default;
EmployeeManager::~EmployeeManager() = default;

void EmployeeManager::Init() {
	employeeList.clear();
	FillEmployeeList(employeeList);
	CopyToEmployeeDict();
	CreateTrainingLookup();
	GameEventManager::instance->Register(this);
}

void EmployeeManager::FillEmployeeList(std::vector<std::shared_ptr<EmployeeData>> &list) {
	for(const EmployeeRow &row : EMPLOYEES) {
		list.push_back(std::make_shared<EmployeeData>());
		list.back()->Create(row);
	}
}

void EmployeeManager::CopyToEmployeeDict() {
	// Clearing first drops the pointers of employees who have left the list; employeeList alone
	// keeps the objects alive.
	employeeDict.clear();
	for(const std::shared_ptr<EmployeeData> &employee : employeeList)
		employeeDict[employee->uniqueID] = employee.get();
}

// Builds two tables for each learning speed: the cards up to each whole step, and the skill value
// after each single card. With steps of 2, 4 and 6 cards the totals begin 2, 6, 12 and the values
// 0, 0.5, 1, 1.25.
void EmployeeManager::CreateTrainingLookup() {
	for(int lookup = 0; lookup < 4; ++lookup) {
		const std::vector<float> &cards = CARDS_PER_SKILL_LEVEL[lookup];
		std::vector<float> &totals = cardsPerSkillLevelTotal[lookup];
		totals.resize(cards.size());
		std::partial_sum(cards.begin(), cards.end(), totals.begin());
		std::vector<float> &values = skillLevelAtTrainingPoint[lookup];
		// Entry 0 stands for no cards, so a number of cards serves directly as the index.
		values.assign(1, 0);
		float value = 0;
		for(int point = 1; point <= static_cast<int>(totals.back()); ++point) {
			// A card adds its share of the step in which the value now stands. The last card lifts
			// the value to the number of steps, and the loop ends before that is used as an index.
			value += 1 / cards[static_cast<int>(value)];
			// Shares such as 1/6 don't add up exactly. A value left just below a whole number
			// would be charged for the finished step once more and would lose that step when cut
			// to an integer. The smallest share, 1/150, is larger than SNAP, so no card is
			// swallowed.
			if(value - std::floor(value) < SNAP)
				value = std::floor(value);
			if(std::ceil(value) - value < SNAP)
				value = std::ceil(value);
			values.push_back(value);
		}
	}
}

// The result indexes CARDS_PER_SKILL_LEVEL and both lookup arrays, so their order must match these
// numbers. Legendary employees and all above them share row 3. A common employee with exactly two
// skills gets the shorter row of 19 steps instead of 24.
int EmployeeManager::GetSkillLookup(const EmployeeData *employee) {
	if(employee->qualityLevel >= EmployeeData::QUALITY_LEGENDARY)
		return 3;
	if(employee->qualityLevel == EmployeeData::QUALITY_RARE)
		return 2;
	return employee->skills.size() == 2 ? 1 : 0;
}

// Cards beyond a full training give the highest value, and negative numbers count as none. Until
// CreateTrainingLookup has run the answer is 0.
float EmployeeManager::GetSkillValue(const EmployeeData *employee, int cards) const {
	const std::vector<float> &values = skillLevelAtTrainingPoint[GetSkillLookup(employee)];
	return values.empty() ? 0 : values[std::clamp(cards, 0, static_cast<int>(values.size()) - 1)];
}

float EmployeeManager::GetMaxSkillValue(const EmployeeData *employee) {
	return static_cast<float>(CARDS_PER_SKILL_LEVEL[GetSkillLookup(employee)].size());
}

// Counts whole steps from zero: value 3 of a common employee with one skill gives 2 + 4 + 6 = 12.
// The total for value n is at index n - 1, and values past the last step give the full total.
int EmployeeManager::GetCardsForSkillValue(const EmployeeData *employee, int value) const {
	const std::vector<float> &totals = cardsPerSkillLevelTotal[GetSkillLookup(employee)];
	return value <= 0 ? 0 : static_cast<int>(totals[std::min(static_cast<size_t>(value), totals.size()) - 1]);
}

// This is for one skill, not for the whole employee: 370 cards for a rare one, 165 for a legendary
// one. Entry 0 of the lookup is no card, hence the minus one.
int EmployeeManager::GetTrainingTotal(const EmployeeData *employee) const {
	return static_cast<int>(skillLevelAtTrainingPoint[GetSkillLookup(employee)].size()) - 1;
}

// --- Finding

EmployeeData *EmployeeManager::FindEmployeeById(int id) const {
	const auto found = employeeDict.find(id);
	return found == employeeDict.end() ? nullptr : found->second;
}

int EmployeeManager::GetEmployeeCountForSameLevelOrLower(int level) const {
	return static_cast<int>(std::ranges::count_if(employeeList,
		[&](const std::shared_ptr<EmployeeData> &employee) { return employee->minLevel <= level; }));
}

// The position counts from 0 among those whose level is reached, in list order, so it must stay
// below GetEmployeeCountForSameLevelOrLower for the same level. Otherwise the result is null.
EmployeeData *EmployeeManager::GetEmployeeForLevel(int level, int position) const {
	for(const std::shared_ptr<EmployeeData> &employee : employeeList)
		if(employee->minLevel <= level && position-- == 0)
			return employee.get();
	return nullptr;
}

template <class Test>
static std::vector<std::shared_ptr<EmployeeData>> Select(const std::vector<std::shared_ptr<EmployeeData>> &list, Test test) {
	std::vector<std::shared_ptr<EmployeeData>> selected;
	std::ranges::copy_if(list, std::back_inserter(selected), [&](const auto &employee) { return test(*employee); });
	return selected;
}

std::vector<std::shared_ptr<EmployeeData>> EmployeeManager::GetEmployeeListForExactLevel(int level) const {
	return Select(employeeList, [&](const EmployeeData &employee) { return employee.minLevel == level; });
}

std::vector<std::shared_ptr<EmployeeData>> EmployeeManager::GetEmployeeListForLevel(int level) const {
	return Select(employeeList, [&](const EmployeeData &employee) { return employee.minLevel <= level; });
}

static bool IsQualified(const EmployeeData &employee, const BuildingData &building) {
	return std::ranges::find(employee.qualificationList, building.bType) != employee.qualificationList.end();
}

// The best fitting first: hired specialists, hired all-rounders who are free, then busy ones, then those still to be had.
std::vector<std::shared_ptr<EmployeeData>> EmployeeManager::GetEmployeeListForBuilding(BuildingData *building) const {
	const int cityLevel = Player().cityLevel;
	// Lower ranks come first and -1 leaves somebody out. A hired specialist has rank 0 even if he
	// already works somewhere; being busy matters just for all-rounders.
	const auto rank = [&](const EmployeeData &employee) {
		if(!IsQualified(employee, *building) || (!employee.employeeCollected && employee.minLevel > cityLevel))
			return -1;
		const bool isSpecialist = employee.qualificationList.size() == 1;
		if(!employee.employeeCollected)
			return isSpecialist ? 3 : 4;
		return isSpecialist ? 0 : employee.workSpace ? 2 : 1;
	};
	auto candidates = Select(employeeList, [&](const EmployeeData &employee) { return rank(employee) >= 0; });
	// The sort is stable, so employees of equal rank keep the order of the list.
	std::ranges::stable_sort(candidates, {}, [&](const std::shared_ptr<EmployeeData> &employee) { return rank(*employee); });
	return candidates;
}

EmployeeData *EmployeeManager::GetFirstForBuilding(BuildingData *building) const {
	EmployeeData *allRounder = nullptr;
	// A specialist without a workplace ends the search at once. Otherwise each matching
	// all-rounder replaces the one before, and the last in the list is returned.
	for(const std::shared_ptr<EmployeeData> &employee : employeeList) {
		if(employee->workSpace || !IsQualified(*employee, *building))
			continue;
		if(employee->qualificationList.size() == 1)
			return employee.get();
		allRounder = employee.get();
	}
	return allRounder;
}

bool EmployeeManager::IsSkillUnlocked(Skills skill) const {
	return std::ranges::find(skillsUnlocked, skill) != skillsUnlocked.end();
}

bool TownKnows(std::initializer_list<Skills> skills) {
	const EmployeeManager &employees = Employees();
	return std::ranges::any_of(skills, [&](Skills skill) { return employees.IsSkillUnlocked(skill); });
}

// Skills that several employees share are entered once.
void EmployeeManager::AddSkillsUnlocked(EmployeeData *employee) {
	for(const std::shared_ptr<Skill> &skill : employee->skills)
		if(!IsSkillUnlocked(skill->skill))
			skillsUnlocked.push_back(skill->skill);
}

// --- Hiring and badges

void EmployeeManager::GetFreeUnitsForLevel(int level) {
	for(const std::shared_ptr<EmployeeData> &employee : employeeList) {
		if(employee->minLevel != level)
			continue;
		if(employee->freeCards == 0) {
			employee->SetAvailable();
			continue;
		}
		// Hiring itself uses up the first card: with freeCards at 1 this is AddCollected(0), which
		// hires him without any cards to spend.
		employee->AddCollected(employee->freeCards - 1);
		employee->freeCards = 0;
	}
	UpdateNotCollectedCount();
	if(GetNotifyCount() > 0)
		ShowNotifyCount();
}

void EmployeeManager::ShowNotifyCount() const {
	if(BottomBarManager *bar = Game().GetBottomBarManager())
		bar->SetNotification(BottomBarManager::TAB_EMPLOYEES, GetNotifyCount());
}

// Recounts everything from scratch, so it may be called at any time. Super traders are counted as
// available only until they are hired; afterwards they move to the other counter.
void EmployeeManager::UpdateNotCollectedCount() {
	const int cityLevel = Player().cityLevel;
	notCollectedCount = superTradersAvailable = superTradersCollected = 0;
	skillsUnlocked.clear();
	for(const std::shared_ptr<EmployeeData> &employee : employeeList) {
		if(employee->employeeCollected) {
			superTradersCollected += employee->IsSuperTrader();
			AddSkillsUnlocked(employee.get());
		} else if(employee->minLevel <= cityLevel) {
			superTradersAvailable += employee->IsSuperTrader();
			// Employees of exactly this quality are left out of the count of those still to be
			// had.
			notCollectedCount += employee->qualityLevel != EmployeeData::QUALITY_LEGENDARY_PLUS;
		}
	}
}

int EmployeeManager::GetNotifyCount() const {
	return static_cast<int>(std::ranges::count_if(employeeList, [](const std::shared_ptr<EmployeeData> &employee) {
		return employee->employeeCollected && (employee->isNewNotify || employee->isUpgradableNotify);
	}));
}

void EmployeeManager::ClearNotifyCount() {
	for(const std::shared_ptr<EmployeeData> &employee : employeeList)
		employee->isNewNotify = employee->isUpgradableNotify = false;
}

void EmployeeManager::SetEmployeeNotified(EmployeeData *employee) {
	employee->isNewNotify = employee->isUpgradableNotify = false;
	// The bar is told only when the last badge has gone.
	if(GetNotifyCount() == 0)
		ShowNotifyCount();
}

// Switching off spares traders who still have cards to spend, as their badge has a reason of its
// own. With one trader at 10 cards and another at 0, only the second loses it.
void EmployeeManager::SetSuperTraderNotification(bool status) {
	for(const std::shared_ptr<EmployeeData> &employee : employeeList) {
		if(!employee->employeeCollected || !employee->IsSuperTrader())
			continue;
		if(status)
			employee->isUpgradableNotify = true;
		else if(employee->pointsAvailable <= 0) {
			employee->isUpgradableNotify = false;
			GameEventManager::SendEvent(EventType::GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE, employee);
		}
	}
	if(!status && GetNotifyCount() == 0)
		ShowNotifyCount();
}

// --- Work

void EmployeeManager::AssignEmployee(EmployeeData *employee, BuildingData *building, int slot) {
	building->ReplaceEmployee(employee, slot);
}

// All cards come back, the gold doesn't.
void EmployeeManager::ResetSkillpoints(EmployeeData *employee) {
	// highestLevelReached stays as it is, so UpgradeSkill doesn't pay again for levels that are
	// regained.
	employee->level = 1;
	for(int slot = 0; slot < static_cast<int>(employee->skills.size()); ++slot) {
		Skill &skill = *employee->skills[slot];
		// The cards have to be taken back before the next line sets the skill's points to 0, or
		// their number would be lost.
		employee->pointsAvailable += skill.skillPoints;
		skill.SetSkillPoints(employee, 0);
		GameEventManager::SendEvent(EventType::GAME_EVENT_IMPROVE_EMPLOYEE_SKILL, employee, slot);
	}
	employee->levelProgress = 0;
	if(employee->workSpace)
		employee->workSpace->UpdateServiceSkillBonus(nullptr, nullptr);
	GameEventManager::SendEvent(EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL, employee);
}

// --- Saving

void EmployeeManager::PrepareSaveGame() {
	// Links can't be written to a save, so ids stand in for them; PostLoadGame looks them up
	// again.
	for(const std::shared_ptr<EmployeeData> &employee : employeeList) {
		employee->workSpaceUniqueID = employee->workSpace ? employee->workSpace->uniqueID : -1;
		employee->workItemUniqueID = employee->workItem ? employee->workItem->uniqueID : -1;
	}
}

// What is fixed about an employee comes from the table, what he has become from the save. New ones join at the end, and
// those whom the table no longer knows are gone.
void EmployeeManager::PostLoadGame() {
	std::vector<std::shared_ptr<EmployeeData>> table;
	FillEmployeeList(table);
	// Empty entries have to go first, because the loops below use each pointer unchecked.
	std::erase(employeeList, nullptr);
	for(const std::shared_ptr<EmployeeData> &employee : employeeList) {
		// An item can be looked up only within its building, so without a workplace he gets no
		// work item here.
		employee->workSpace = Buildings().FindBuildingByID(employee->workSpaceUniqueID);
		if(employee->workSpace)
			employee->workItem = Share(employee->workSpace->FindItemByID(employee->workItemUniqueID));
	}
	CreateTrainingLookup();
	for(const std::shared_ptr<EmployeeData> &row : table) {
		const auto found = std::ranges::find(employeeList, row->uniqueID, [](const auto &saved) { return saved->uniqueID; });
		const bool isKnown = found != employeeList.end();
		const std::shared_ptr<EmployeeData> employee = isKnown ? *found : row;
		if(isKnown)
			employee->CompleteFrom(*row);
		else
			employeeList.push_back(row);
		// Somebody who comes for free at a level that the city has already passed is hired here,
		// since GetFreeUnitsForLevel handles just the exact level it is given.
		if(row->freeCards > 0 && !employee->employeeCollected && Player().cityLevel >= row->minLevel) {
			employee->employeeCollected = true;
			employee->level = 1;
		}
		employee->KeepInBounds();
	}
	// An empty list of qualifications marks those for whom the table had no row.
	std::erase_if(employeeList, [](const auto &employee) { return employee->qualificationList.empty(); });
	// Both calls must follow the removal and the hirings above: the dictionary would otherwise
	// point to employees who are gone, and skills of those just hired would be missing.
	CopyToEmployeeDict();
	UpdateNotCollectedCount();
	GameEventManager::instance->Register(this);
}

// The buildings' slots decide who works where.
void EmployeeManager::PrepareForVerifyEmployees() {
	for(const std::shared_ptr<EmployeeData> &employee : employeeList)
		employee->workSpace = nullptr;
}
