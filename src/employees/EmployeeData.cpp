#include "employees/EmployeeData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/BuildingTypeData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeeTable.h"
#include "employees/Skill.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

static constexpr int ALL_SHOPS_SORT_INDEX = 90;

// What a royal employee brings for each of his levels, and how it is told.
static constexpr struct {
	int employeeID;
	float effect;
	const char *text;
} ROYAL_EFFECTS[] = {
	{EmployeeManager::ROYAL_UNICORN_TRAINING, 2, "EMPLOYEE_ROYAL_BONUS"},
	{EmployeeManager::ROYAL_SUPER_HERO, 2, "EMPLOYEE_ROYAL_CHANCE"},
	{EmployeeManager::ROYAL_THIEF, 25, "EMPLOYEE_ROYAL_LOOT"},
	{EmployeeManager::ROYAL_SERVICE, 5, "EMPLOYEE_ROYAL_BONUS"},
	{EmployeeManager::ROYAL_COMBAT, 2, "EMPLOYEE_ROYAL_CHANCE"},
	{EmployeeManager::ROYAL_LOOT, 3.5f, "EMPLOYEE_ROYAL_CHANCE"},
	{EmployeeManager::ROYAL_TREASURE, 2, "EMPLOYEE_ROYAL_REDUCTION"},
	{EmployeeManager::ROYAL_TEMPLE, 10, "EMPLOYEE_ROYAL_CHANCE"},
};
static constexpr int KITTENS_WORTH_A_WORD = 4;

static Color ColorOf(uint32_t rgb) {
	const auto part = [&](int shift) { return static_cast<float>(rgb >> shift & 255) / 255; };
	return {part(16), part(8), part(0), 1};
}

void EmployeeData::Create(const EmployeeRow &row) {
	uniqueID = row.id;
	minLevel = row.minLevel;
	qualityLevel = row.quality;
	gender = row.gender;
	freeCards = row.freeCards;
	skills.clear();
	for(const Skills skill : row.skills) {
		skills.push_back(std::make_shared<Skill>());
		skills.back()->Create(skill);
	}
	for(int i = static_cast<int>(skills.size()) - 1; i >= 0; --i)
		ToggleActiveSkill(i);

	if(row.worksIn == EmployeeRow::ALL_SHOPS)
		AddAllServiceQualification();
	else
		AddQualification(row.worksIn);
	const std::string portrait = std::string("portrait_employee_") + row.portrait;
	imageFileNameLarge = "EmployeeCardPortraits/" + portrait;
	imageFileNameSmall = "Employee/" + portrait + "_shop";
	name = "EMPLOYEE_" + std::to_string(row.id);
	description = name + "_DESC";
	if(qualityLevel == QUALITY_LEGENDARY || qualityLevel == QUALITY_LEGENDARY_PLUS)
		legendaryDescription = name + "_LEGENDARY";
	if(!IsRoyal())
		return;
	royalDescription = name + "_ROYAL";
	const bool hasOneLevel = GetRoyalEffect(1) == 0;
	royalMaxLevel = hasOneLevel ? 1 : 10;
	if(!hasOneLevel)
		royalLevelMaxCollect = EmployeeManager::GetRoyalLevelMaxCollectValue(uniqueID, 1);
}

void EmployeeData::CompleteFrom(const EmployeeData &row) {
	bgColor = row.bgColor;
	name = row.name;
	description = row.description;
	legendaryDescription = row.legendaryDescription;
	royalDescription = row.royalDescription;
	imageFileNameLarge = row.imageFileNameLarge;
	imageFileNameSmall = row.imageFileNameSmall;
	royalMaxLevel = row.royalMaxLevel;
	qualificationList = row.qualificationList;
	qualityLevel = row.qualityLevel;
	minLevel = row.minLevel;
	sortIndex = row.sortIndex;
	gender = row.gender;
	pointsAvailable = std::max(pointsAvailable, 0);
	const int fullTraining = Employees().GetTrainingTotal(&row);
	skills.resize(std::max(skills.size(), row.skills.size()));
	for(size_t i = 0; i < skills.size(); ++i) {
		if(!skills[i])
			skills[i] = std::make_shared<Skill>();
		Skill &skill = *skills[i];
		const bool isKnown = i < row.skills.size();
		const int points = std::clamp(skill.skillPoints, 0, isKnown ? fullTraining : 0);
		// Cards for what he can't learn any more can be spent on something else.
		pointsAvailable += std::clamp(skill.skillPoints - points, 0, GameManager::MAX_TRAINING);
		if(!isKnown)
			continue;
		skill.Create(row.skills[i]->skill);
		skill.SetSkillPoints(&row, points);
	}
	skills.resize(row.skills.size());
}

void EmployeeData::KeepInBounds() {
	pointsBought = std::max(pointsBought, 0);
	if(IsRoyal()) {
		level = std::clamp(level, employeeCollected ? 1 : 0, royalMaxLevel);
		royalLevelMaxCollect = EmployeeManager::GetRoyalLevelMaxCollectValue(uniqueID, level);
		royalLevelCollect = std::clamp(royalLevelCollect, 0, royalLevelMaxCollect);
		royalMicroCollect = std::clamp(royalMicroCollect, 0, 99);
	} else if(employeeCollected) {
		highestLevelReached = std::min(highestLevelReached, GetMaxLevel());
		UpdateLevel();
	}
}

void EmployeeData::AddQualification(BuildingType type) {
	qualificationList.push_back(type);
	const BuildingTypeRow &place = GetBuildingTypeRow(type);
	sortIndex = place.cardOrder;
	bgColor = ColorOf(place.cardColor);
}

void EmployeeData::AddAllServiceQualification() {
	for(const BuildingTypeRow &place : GetBuildingTypeRows())
		if(place.group == BuildingGroup::CITY_BUILDING && !place.needs.empty())
			qualificationList.push_back(place.type);
	sortIndex = ALL_SHOPS_SORT_INDEX;
	bgColor = {1, 1, 1, 1};
}

int EmployeeData::GetSortIndex(EmployeeSortMode mode) const {
	if(mode == EmployeeSortMode::BY_QUALITY)
		return sortIndex * 100 + uniqueID - qualityLevel * 100'000 + 500'000;
	return uniqueID + (sortIndex - qualityLevel) * 10'000 + 50'000;
}

bool EmployeeData::IsSuperTrader() const {
	return qualityLevel == QUALITY_LEGENDARY_PLUS && uniqueID != EmployeeManager::SPECIAL_LEGENDARY_SANTA;
}

bool EmployeeData::IsFreePick() const {
	return IsSuperTrader() && Player().stFreePicksAvailable > 0;
}

int EmployeeData::GetInstantUnlockCost() const {
	if(uniqueID == EmployeeManager::SPECIAL_LEGENDARY_SANTA)
		return 750;
	return qualityLevel <= QUALITY_LEGENDARY ? 100 + 50 * qualityLevel : 500;
}

void EmployeeData::AddCollected(int cards) {
	if(!employeeCollected) {
		employeeCollected = true;
		isNewNotify |= minLevel >= 4;
		level = 1;
		highestLevelReached = 1;
		Employees().UpdateNotCollectedCount();
		WelcomeSpecialEmployee();
	}
	totalPointsCollected += cards;
	const bool hadNone = pointsAvailable <= 0;
	// Cards that were given back or bought may already be more.
	pointsAvailable = std::max(pointsAvailable, std::min(pointsAvailable + cards, GameManager::MAX_TRAINING));
	if(hadNone && pointsAvailable >= 1)
		isUpgradableNotify = true;
	Achievements().AddValue(AchievementType::TOTAL_IMPROVEMENT_POINTS, cards);
	GameEventManager::SendEvent(EventType::GAME_EVENT_MODIFY_EMPLOYEE, this);
}

// Some change the town on the day they are hired.
void EmployeeData::WelcomeSpecialEmployee() {
	if(uniqueID == EmployeeManager::CAT_BABIES) {
		BuildingData *castle = Buildings().FindBuildingByType(BuildingType::CASTLE);
		if(castle && castle->FindEmployeeByID(EmployeeManager::ROYAL_CAT_LADY))
			castle->SpawnCats();
	}
	if(!IsSuperTrader())
		return;
	const int condition = static_cast<int>(TutorialCondition::TUTORIAL_CONDITION_EMPLOYEE_79);
	Tutorial().AddTutorialCondition(
		static_cast<TutorialCondition>(condition + uniqueID - EmployeeManager::SPECIAL_START_SUPER_TRADERS));
}

void EmployeeData::SetAvailable() {
	GameEventManager::SendEvent(EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE, this);
}

// --- What he makes

int EmployeeData::GetProductionSkillMinLevel(float skillValue) const {
	return static_cast<int>((skillValue + 2) / 3) + (level + 5) / 10 + 1;
}

int EmployeeData::GetProductionSkillMaxLevel(float skillValue) const {
	return skillValue == 0 ? 1 : static_cast<int>(skillValue + 1);
}

std::pair<int, int> EmployeeData::GetItemLevels(const Skill &skill) const {
	const auto [lower, upper]
		= std::minmax({GetProductionSkillMinLevel(skill.skillValue), GetProductionSkillMaxLevel(skill.skillValue)});
	if(skill.associatedItem == InventoryItem::UNICORN_FOOD)
		return {lower + upper - 1, lower + upper - 1};
	const AchievementManager &achievements = Achievements();
	const int bonus = achievements.GetAchievementReward(AchievementReward::BONUS_PRODUCTION_MIN_LEVEL);
	return std::minmax({lower + bonus, upper});
}

static std::string RangeText(std::pair<int, int> levels) {
	const auto [lower, upper] = levels;
	return lower == upper ? std::to_string(lower) : std::to_string(lower) + "-" + std::to_string(upper);
}

std::string EmployeeData::GetSkillRangeAsText(int skillSlot) const {
	return RangeText(GetItemLevels(*skills[skillSlot]));
}

std::string EmployeeData::GetSkillNameWithLevels(const Skill &skill) const {
	return Fill(Fill(GetText("SKILL_AND_LEVELS"), "$NUMBER", RangeText(GetItemLevels(skill))), "$NAME",
		skill.GetSkillName(this));
}

// --- Texts

const std::string &EmployeeData::GetName() const {
	return GetText(name);
}

const std::string &EmployeeData::GetDescription() const {
	return GetText(description);
}

const std::string &EmployeeData::GetLegendaryDescription() const {
	return GetText(legendaryDescription);
}

std::string EmployeeData::GetRoyalDescription(bool newline) const {
	std::string text = GetText(royalDescription);
	const int kittens = Player().catMaxCount;
	if(uniqueID == EmployeeManager::ROYAL_CAT_LADY && kittens >= KITTENS_WORTH_A_WORD)
		text = kittens >= GameManager::MAX_CATS ? GetText("EMPLOYEE_70_ROYAL_EASTER_EGG_OPTIONAL_MAX")
			: Fill(GetText("EMPLOYEE_70_ROYAL_EASTER_EGG_OPTIONAL"), "$NUMBER", kittens);
	const float effect = GetRoyalEffect(level);
	if(effect <= 0)
		return text;
	// Short Chinese sentences leave the effect a line of its own.
	return text + (newline ? "\n\n" : LocalizationManager::IsChinese() ? "\n" : " ") + GetTextualRoyalEffect(effect);
}

float EmployeeData::GetRoyalProgress() const {
	if(level >= royalMaxLevel || royalLevelMaxCollect <= 0)
		return 1;
	return static_cast<float>(royalLevelCollect) / static_cast<float>(royalLevelMaxCollect);
}

float EmployeeData::GetRoyalEffect(int royalLevel) const {
	for(const auto &royal : ROYAL_EFFECTS)
		if(royal.employeeID == uniqueID)
			return royal.effect * static_cast<float>(royalLevel);
	return 0;
}

std::string EmployeeData::GetTextualRoyalEffect(float effect) const {
	const auto royal = std::ranges::find_if(ROYAL_EFFECTS, [&](const auto &entry) { return entry.employeeID == uniqueID; });
	if(royal == std::end(ROYAL_EFFECTS))
		return "";
	const std::string text = GetText(royal->text) + " ";
	if(uniqueID == EmployeeManager::ROYAL_THIEF)
		return text + std::to_string(static_cast<int>(effect)) + " " + GetText("GOLD");
	return text + GetFloatText(effect) + "%";
}

std::string EmployeeData::GetNextRoyalEffect() const {
	if(royalMaxLevel <= 1 || level >= royalMaxLevel)
		return GetText("ROYAL_SKILL_NO_MORE_TRAINING");
	return GetText("NEXT_LEVEL") + LocalizationManager::GetColon() + "\n"
		+ GetTextualRoyalEffect(GetRoyalEffect(level + 1));
}
