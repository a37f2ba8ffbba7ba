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
	// Some royal employees stay as they are.
	bool CanRise() const { return !IsRoyal() || royalMaxLevel > 1; }
	// The part of the next royal level that is done; 1 where there is none.
	float GetRoyalProgress() const;
	// They can't be found in chests.
	bool IsSuperTrader() const;
	// A super trader whom the player may choose without paying.
	bool IsFreePick() const;

	// Receives training cards; the first call hires the employee.
	void AddCollected(int cards);
	void SetAvailable();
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
	std::string GetSkillRangeAsText(int skillSlot) const;
	// For explanations.
	std::string GetSkillNameWithLevels(const Skill &skill) const;

	const std::string &GetName() const;
	const std::string &GetDescription() const;
	const std::string &GetLegendaryDescription() const;
	std::string GetRoyalDescription(bool newline) const;
	float GetRoyalEffect(int royalLevel) const;
	std::string GetTextualRoyalEffect(float effect) const;
	// What his gift does from the next level on.
	std::string GetNextRoyalEffect() const;

	// His id in the table.
	int uniqueID = 0;
	int qualityLevel = 0;
	EmployeeGender gender = EmployeeGender::MALE;
	// City level at which he becomes available.
	int minLevel = 0;
	// 1 for somebody who comes for free at that level, until he has come.
	int freeCards = 0;
	std::vector<BuildingType> qualificationList;
	// Orders the lists by workplace.
	int sortIndex = 0;
	Color bgColor;
	// Keys of his texts; the special and the royal skill have one of their own.
	std::string name, description, legendaryDescription, royalDescription;
	std::string imageFileNameSmall, imageFileNameLarge;

	bool employeeCollected = false;
	std::vector<std::shared_ptr<Skill>> skills;
	// The slot that was switched on last, compared by identity.
	std::shared_ptr<Skill> lastServiceSkillActivated;
	// From the skills, or what royal employees have reached by their work.
	int level = 0;
	int highestLevelReached = 0;
	// The part of the next level that he has, from 0 to below 1.
	float levelProgress = 0;
	// Training cards: all that he ever got, those not yet spent, and those bought on his card.
	int totalPointsCollected = 0;
	int pointsAvailable = 0;
	int pointsBought = 0;
	int markedForMysteryBox = 0;
	bool isNewNotify = false;
	bool isUpgradableNotify = false;

	// Where he works and what he is making. Saves hold their ids, or -1.
	Link<BuildingData> workSpace;
	std::shared_ptr<InventoryItemData> workItem;
	int workSpaceUniqueID = 0;
	int workItemUniqueID = 0;

	// Experience of royal employees: for the next level, what it takes, hundredths, and all that they have seen.
	int royalLevelCollect = 0;
	int royalLevelMaxCollect = 0;
	int royalMicroCollect = 0;
	int royalTotalCollect = 0;
	int royalMaxLevel = 0;
	// Gained since his row in the building menu last showed it.
	int royalXPCollectedVisual = 0;
	// His card has still to celebrate a new royal level.
	bool showLevelUpOnEnter = false;

private:
	void WelcomeSpecialEmployee();
	void PayLevelReward(int reached);
	// The lowest and the highest, with what achievements add.
	std::pair<int, int> GetItemLevels(const Skill &skill) const;
	void TellTraining(int skillSlot, float oldValue, int oldLevel);
};
