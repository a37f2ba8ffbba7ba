#pragma once

#include "buildings/BuildingType.h"
#include "engine/Color.h"
#include "engine/Record.h"

#include <memory>
#include <string>
#include <utility>
#include <vector>

class BuildingData;
class InventoryItemData;
class Skill;
struct EmployeeRow;

enum class EmployeeGender { MALE, FEMALE, DIVERSE };

// How the lists of employees are ordered.
enum class EmployeeSortMode { NONE, BY_BUILDING, BY_QUALITY };

// Experience and diamonds.
struct LevelReward {
	int xp = 0;
	int diamonds = 0;
};

// One employee: who he is, what he has learned, and where he works.
class EmployeeData : public Record {
public:
	static constexpr int QUALITY_COMMON = 0;
	static constexpr int QUALITY_RARE = 1;
	static constexpr int QUALITY_LEGENDARY = 2;
	static constexpr int QUALITY_LEGENDARY_PLUS = 3;
	static constexpr int QUALITY_ROYAL = 4;

	// A fresh record from the table of employees.
	void Create(const EmployeeRow &row);
	// Takes over from the table what a save doesn't hold.
	void CompleteFrom(const EmployeeData &row);
	// A save can hold any number.
	void KeepInBounds();
	void AddQualification(BuildingType type);
	void AddAllServiceQualification();
	int GetSortIndex(EmployeeSortMode mode) const;
	bool IsRoyal() const { return qualityLevel == QUALITY_ROYAL; }
	// They can't be found in chests.
	bool IsSuperTrader() const;
	// A super trader whom the player may choose without paying.
	bool IsFreePick() const;

	// Receives training cards; the first call hires the employee.
	void AddCollected(int cards);
	void SetAvailable();
	bool IsReadyForUpgrade() const { return pointsAvailable > 0; }
	// Spends cards and gold on one skill, if there are enough of both.
	bool UpgradeSkill(int skillSlot, int stackMultiplier);
	// Special skills are there from the start.
	int GetTrainableSkills() const;
	// What a level pays when it is reached for the first time.
	static LevelReward GetLevelReward(int level);
	// Some levels improve all skills.
	static bool IsBoostLevel(int level) { return level % 10 == 5; }
	int GetPriceForUpgrade(int skillSlot, int stackMultiplier) const;
	int GetCardStackMultiplier(int skillSlot) const;
	int GetInstantUnlockCost() const;
	int GetInstantBuyCost() const;
	void UpdateLevel();
	int GetMaxLevel() const;
	// Switches a service skill on or off; switching one on may switch another off.
	void ToggleActiveSkill(int skillSlot);
	void ToggleActiveSkill(const Skill *skill);

	// The levels of the items that he makes, with so much skill.
	int GetProductionSkillMinLevel(float skillValue) const;
	int GetProductionSkillMaxLevel(float skillValue) const;
	float GetProductionSkillMinLevelFloat(float skillValue) const;
	float GetProductionSkillMaxLevelFloat(float skillValue) const { return skillValue + 1; }
	std::string GetSkillRangeAsText(int skillSlot) const;
	// For explanations.
	std::string GetSkillNameWithLevels(const Skill &skill) const;

	const std::string &GetName() const;
	const std::string &GetDescription() const;
	const std::string &GetLegendaryDescription() const;
	std::string GetRoyalDescription(bool newline) const;
	float GetRoyalEffect(int royalLevel) const;
	std::string GetTextualRoyalEffect(float effect) const;

	// Employee id, 0 to 85.
	int uniqueID = 0;
	// One to four slots in table order.
	std::vector<std::shared_ptr<Skill>> skills;
	// The slot that was switched on last, compared by identity.
	std::shared_ptr<Skill> lastServiceSkillActivated;
	int qualityLevel = 0;
	EmployeeGender gender = EmployeeGender::MALE;
	// Every training card ever received.
	int totalPointsCollected = 0;
	// Training cards not yet spent.
	int pointsAvailable = 0;
	// Employee level: from the skill values, or the royal level for royal employees.
	int level = 0;
	// Highest level ever reached.
	int highestLevelReached = 0;
	// Fractional part of the level figure, 0 to below 1 (progress bar).
	float levelProgress = 0;
	// City level at which the employee becomes available.
	int minLevel = 0;
	// 1 if the employee is given away when the city reaches minLevel, set to 0 once given.
	int freeCards = 0;
	// Training cards bought for diamonds on the employee card.
	int pointsBought = 0;
	bool employeeCollected = false;
	// Orders the lists by workplace.
	int sortIndex = 0;
	// Building the employee works in, or null.
	Link<BuildingData> workSpace;
	// That building's unique id, -1 for none (written before saving).
	int workSpaceUniqueID = 0;
	// Item the employee is producing, or null.
	std::shared_ptr<InventoryItemData> workItem;
	// That item's unique id, -1 for none.
	int workItemUniqueID = 0;
	// Text key of the name, "EMPLOYEE_" + id.
	std::string name;
	// Text key of the description, "EMPLOYEE_" + id + "_DESC".
	std::string description;
	// Text key of the special skill (legendary and legendary-plus employees).
	std::string legendaryDescription;
	// Text key of the royal skill (royal employees).
	std::string royalDescription;
	// "Employee/" + portrait + "_shop".
	std::string imageFileNameSmall;
	// "EmployeeCardPortraits/" + portrait.
	std::string imageFileNameLarge;
	// Card colour of the employee's building group.
	Color bgColor;
	// Building types the employee may work in.
	std::vector<BuildingType> qualificationList;
	// Shows the new badge.
	bool isNewNotify = false;
	// Shows the upgradable badge.
	bool isUpgradableNotify = false;
	// Set on a royal level-up, cleared by the card once it has shown the level-up.
	bool showLevelUpOnEnter = false;
	// Sum of every royal-progress value reported for this royal employee, working or not.
	int royalTotalCollect = 0;
	// Royal XP gathered toward the next royal level.
	int royalLevelCollect = 0;
	// Hundredths of royal XP carried over from the castle bonus.
	int royalMicroCollect = 0;
	// Royal XP needed for the next royal level.
	int royalLevelMaxCollect = 0;
	// Highest royal level: 10, or 1 for employees 68, 70 and 77.
	int royalMaxLevel = 0;
	// Royal XP gained since the employee's slot row in the building menu last showed it as a floating "+ " number (the
	// row clears it).
	int royalXPCollectedVisual = 0;
	// Training cards of this employee put into the mystery box.
	int markedForMysteryBox = 0;

private:
	void WelcomeSpecialEmployee();
	void PayLevelReward(int reached);
	// The lowest and the highest, with what achievements add.
	std::pair<int, int> GetItemLevels(const Skill &skill) const;
	void TellTraining(int skillSlot, float oldValue, int oldLevel);
};
