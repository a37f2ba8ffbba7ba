#pragma once

#include "employees/EmployeeData.h"
#include "shell/GameEventReceiver.h"

#include <array>
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <unordered_map>
#include <vector>

class BuildingData;
enum class Skills;

// Owns all employees, hired or not: who is to be had at which level, who knows what, and who may work where.
class EmployeeManager : public GameEventReceiver {
public:
	// Employees whose presence changes rules elsewhere, by their ids.
	static constexpr int CAT_BABIES = 25;
	static constexpr int ROYAL_UNICORN_TRAINING = 67;
	static constexpr int ROYAL_AUTOMOVE = 68;
	static constexpr int ROYAL_SUPER_HERO = 69;
	static constexpr int ROYAL_CAT_LADY = 70;
	static constexpr int ROYAL_THIEF = 71;
	static constexpr int ROYAL_SERVICE = 72;
	static constexpr int ROYAL_COMBAT = 73;
	static constexpr int ROYAL_LOOT = 74;
	static constexpr int ROYAL_TREASURE = 75;
	static constexpr int ROYAL_TEMPLE = 76;
	static constexpr int ROYAL_UNICORN_GENDER = 77;
	static constexpr int SPECIAL_LEGENDARY_SANTA = 78;
	static constexpr int SPECIAL_START_SUPER_TRADERS = 79;
	static constexpr int SPECIAL_END_SUPER_TRADERS = 85;
	static constexpr int MAX_SUPER_TRADERS = 7;
	static constexpr int MYSTERY_BOX_TIME = 28800;

	EmployeeManager();
	~EmployeeManager() override;

	void Init();
	void PrepareSaveGame();
	void PostLoadGame();
	void PrepareForVerifyEmployees();
	void Dispose();
	void OnEventReceived(const GameEvent &event) override;

	EmployeeData *FindEmployeeById(int id) const;
	int GetEmployeeCountForSameLevelOrLower(int level) const;
	int GetEmployeesForLevelAmmount(int level) const { return GetEmployeeCountForSameLevelOrLower(level); }
	EmployeeData *GetEmployeeForLevel(int level, int position) const;
	std::vector<std::shared_ptr<EmployeeData>> GetEmployeeListForExactLevel(int level) const;
	std::vector<std::shared_ptr<EmployeeData>> GetEmployeeListForLevel(int level) const;
	std::vector<std::shared_ptr<EmployeeData>> GetEmployeeListForBuilding(BuildingData *bd) const;
	EmployeeData *GetFirstForBuilding(BuildingData *bd) const;
	bool IsSkillUnlocked(Skills skill) const;
	void AddSkillsUnlocked(EmployeeData *ed);
	int GetNotCollectedCount() const { return notCollectedCount; }
	int GetSuperTradersAvailable() const { return superTradersAvailable; }
	void GetFreeUnitsForLevel(int level);
	void UpdateNotCollectedCount();
	int GetNotifyCount() const;
	void ClearNotifyCount();
	void SetEmployeeNotified(EmployeeData *ed);
	void SetSuperTraderNotification(bool status);
	void AssignEmployee(EmployeeData *ed, BuildingData *bd, int slot);
	void ResetSkillpoints(EmployeeData *ed);

	// Adds the whole table, with nobody hired.
	static void FillEmployeeList(std::vector<std::shared_ptr<EmployeeData>> &list);
	// Rare, legendary and common employees learn at different speeds.
	static int GetSkillLookup(const EmployeeData *ed);
	float GetSkillValue(const EmployeeData *ed, int cards) const;
	static float GetMaxSkillValue(const EmployeeData *ed);
	// Cards of a full training.
	int GetTrainingTotal(const EmployeeData *ed) const;

	// Takes marked cards back out of the mystery box.
	void RemoveFromMysteryBox(EmployeeData *ed, int cards);

	// Royal employees gather experience through what happens in town.
	void UpdateRoyalProgress(int employeeID, int value);
	void AddRoyalValue(EmployeeData *ed, int value);
	static int GetRoyalLevelMaxCollectValue(int employeeID, int royalLevel);
	int GetRoyalLevelMaxDiamondCost(EmployeeData *ed) const;

	std::vector<std::shared_ptr<EmployeeData>> employeeList;
	std::unordered_map<int, EmployeeData *> employeeDict;
	std::vector<Skills> skillsUnlocked;
	std::array<std::vector<float>, 4> skillLevelAtTrainingPoint;
	std::array<std::vector<float>, 4> cardsPerSkillLevelTotal;
	int notCollectedCount = 0;
	int superTradersAvailable = 0;
	int superTradersCollected = 0;
	bool mysteryBoxMode = false;
	int64_t mysteryBoxTimeTick = 0;
	bool mysteryBoxNotified = false;
	EmployeeSortMode sortModeCollected = EmployeeSortMode::BY_BUILDING;
	EmployeeSortMode sortModeUncollected = EmployeeSortMode::BY_QUALITY;

private:
	void CopyToEmployeeDict();
	void CreateTrainingLookup();
	void ShowNotifyCount() const;
};

// Whether somebody who is hired has one of these skills.
bool TownKnows(std::initializer_list<Skills> skills);
