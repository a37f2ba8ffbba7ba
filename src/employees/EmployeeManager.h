#pragma once

#include "employees/EmployeeData.h"
#include "shell/GameEventReceiver.h"

#include <array>
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <string>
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
	static constexpr int MYSTERY_BOX_MIN_LEVEL = 22;
	static constexpr int MYSTERY_BOX_TIME = 28800;

	EmployeeManager();
	~EmployeeManager() override;

	void Init();
	void PrepareSaveGame();
	void PostLoadGame();
	void PrepareForVerifyEmployees();
	void OnEventReceived(const GameEvent &event) override;

	EmployeeData *FindEmployeeById(int id) const;
	int GetEmployeeCountForSameLevelOrLower(int level) const;
	EmployeeData *GetEmployeeForLevel(int level, int position) const;
	std::vector<std::shared_ptr<EmployeeData>> GetEmployeeListForExactLevel(int level) const;
	std::vector<std::shared_ptr<EmployeeData>> GetEmployeeListForLevel(int level) const;
	std::vector<std::shared_ptr<EmployeeData>> GetEmployeeListForBuilding(BuildingData *building) const;
	EmployeeData *GetFirstForBuilding(BuildingData *building) const;
	bool IsSkillUnlocked(Skills skill) const;
	void AddSkillsUnlocked(EmployeeData *employee);
	void GetFreeUnitsForLevel(int level);
	void UpdateNotCollectedCount();
	int GetNotifyCount() const;
	void ClearNotifyCount();
	void SetEmployeeNotified(EmployeeData *employee);
	void SetSuperTraderNotification(bool status);
	void AssignEmployee(EmployeeData *employee, BuildingData *building, int slot);
	void ResetSkillpoints(EmployeeData *employee);

	// Adds the whole table, with nobody hired.
	static void FillEmployeeList(std::vector<std::shared_ptr<EmployeeData>> &list);
	// Rare, legendary and common employees learn at different speeds.
	static int GetSkillLookup(const EmployeeData *employee);
	float GetSkillValue(const EmployeeData *employee, int cards) const;
	static float GetMaxSkillValue(const EmployeeData *employee);
	// Cards for all steps up to that value of a skill.
	int GetCardsForSkillValue(const EmployeeData *employee, int value) const;
	// Cards of a full training.
	int GetTrainingTotal(const EmployeeData *employee) const;

	// Royal employees gather experience through what happens in town, but only while they work.
	void UpdateRoyalProgress(int royalEffect, int value);
	void AddRoyalValue(EmployeeData *employee, int value);
	static int GetRoyalLevelMaxCollectBaseValue(int id);
	static int GetRoyalLevelMaxCollectValue(int id, int level);
	// What the rest of a royal level costs; 0 where nothing is left to buy.
	static int GetRoyalLevelMaxDiamondCost(const EmployeeData *employee);
	static int GetRoyalLevelMaxDiamondCost(int level, float progress);

	// The mystery box turns spare training cards into a chest. Then it rests for some hours.
	void SetMysteryBoxMode(bool b) { mysteryBoxMode = b; }
	void AddToMysteryBox(EmployeeData *employee, int amount);
	void RemoveFromMysteryBox(EmployeeData *employee, int amount);
	void UpdateMysteryBoxOutput();
	void CollectMysteryBox();
	void ResetMysteryBox();
	std::string GetMysteryBoxOutputString() const;
	// How long the box still rests; 0 when it is ready.
	int GetMysteryBoxSecondsLeft();

	std::vector<std::shared_ptr<EmployeeData>> employeeList;
	std::unordered_map<int, EmployeeData *> employeeDict;
	std::vector<Skills> skillsUnlocked;
	std::array<std::vector<float>, 4> skillLevelAtTrainingPoint;
	std::array<std::vector<float>, 4> cardsPerSkillLevelTotal;
	int notCollectedCount = 0;
	int superTradersAvailable = 0;
	int superTradersCollected = 0;
	// Taps on employees put their cards into the box.
	bool mysteryBoxMode = false;
	// When it was last opened.
	int64_t mysteryBoxTimeTick = 0;
	// The player has been told that it is ready.
	bool mysteryBoxNotified = false;
	// Cards in the box: all, and of common, rare and better employees.
	int mysteryBoxInputTotal = 0;
	int mysteryBoxInputNormal = 0;
	int mysteryBoxInputExpert = 0;
	int mysteryBoxInputLegendary = 0;
	// What the chest will hold at least: gold, and cards of common, rare and legendary employees.
	int mysteryBoxOutputGold = 0;
	int mysteryBoxOutputNormal = 0;
	int mysteryBoxOutputExpert = 0;
	int mysteryBoxOutputLegendary = 0;
	EmployeeSortMode sortModeCollected = EmployeeSortMode::BY_BUILDING;
	EmployeeSortMode sortModeUncollected = EmployeeSortMode::BY_QUALITY;

private:
	void CopyToEmployeeDict();
	void CreateTrainingLookup();
	void ShowNotifyCount() const;
	void LevelUpRoyal(EmployeeData *employee);
	// What the player buys or asks for on the card of an employee. Nothing happens if he can't pay.
	void Hire(EmployeeData *employee);
	void BuyRoyalLevel(EmployeeData *employee);
	void BuyTrainingCard(EmployeeData *employee);
	void UseSuperTraderImprovement(EmployeeData *employee);
	void SkipMysteryBoxRest();
};

// Whether somebody who is hired has one of these skills.
bool TownKnows(std::initializer_list<Skills> skills);
