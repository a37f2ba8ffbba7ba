#pragma once

#include "buildings/BuildingType.h"
#include "shell/GameEventReceiver.h"

#include <map>
#include <memory>
#include <vector>

class Building;
class BuildingData;
class EmployeeData;
class HeroData;
class InventoryItemData;
class Skill;
class SpecialFunction;
enum class Skills;

// Owns every building record of the town, stored ones and empty slots too. The order of the list is the order of every
// search.
class BuildingManager : public GameEventReceiver {
public:
	static constexpr int MAX_BUILDINGS_PER_TYPE = 2;

	BuildingManager();
	~BuildingManager() override;

	void Init();
	void PrepareSaveGame();
	void PostLoadGame();
	void VerifyEmployees();
	void VerifyHeroes();
	void OnEventReceived(const GameEvent &event) override;

	// --- Building and removing
	// A record of that type with its behaviour, placed nowhere.
	static std::shared_ptr<BuildingData> CreateBuildingDataByType(BuildingType type);
	static void AddBehaviorByType(BuildingData &building, BuildingType type);
	Building *CreateBuilding(float x, float y, BuildingType type, int slotID, bool instant);
	Building *CreateBuilding(float x, float y, BuildingData *buildingData, bool instant);
	void RemoveBuilding(BuildingData *building);
	void RemoveAllBuildings();
	void StoreBuilding(BuildingData *building);
	static void AddAllCityBuildingTypes(std::vector<BuildingType> &types);
	static void AddAllDungeonBuildingTypes(std::vector<BuildingType> &types);
	static void AddAllOutsideBuildingTypes(std::vector<BuildingType> &types);

	// --- Finding
	BuildingData *FindBuildingByType(BuildingType type) const;
	BuildingData *GetBuildingByType(BuildingType type) const { return FindBuildingByType(type); }
	BuildingData *FindBuildingByID(int id) const;
	Building *GetBuildingByPixel(float x, float y) const;
	BuildingData *GetFreeCitySpace() const { return GetFreeSpace(BuildingType::EMPTY_CITY); }
	BuildingData *GetFreeOutsideSpace() const { return GetFreeSpace(BuildingType::EMPTY_OUTSIDE); }
	bool CheckForFullInventory(BuildingType type) const;
	static int GetMaxAvailableBuildingCountByType(BuildingType type);
	int GetBuildingCountByType(BuildingType type) const;
	// How many more of that type may stand in the town.
	int GetBuildingsLeft(BuildingType type) const {
		return GetMaxAvailableBuildingCountByType(type) - GetBuildingCountByType(type);
	}
	// One dungeon at least stays open, and nobody locks in a boss.
	bool MayCloseDungeon(const BuildingData &building) const;
	BuildingData *GetBuildingSpecialActivate() const { return buildingSpecialActivate.get(); }
	int GetPriceForAdditionalCastleSlot() const { return castleEmployeeSlotsBought == 0 ? 400 : 800; }
	// Where a hero goes to have his strongest need served.
	BuildingData *FindBuildingForHero(HeroData *hero);
	// Some who walk through town stand before the first dungeon at once, and go in.
	void SendHeroesToDungeon(int count) const;

	// --- Production
	// Queues what the skill makes, and takes its cost as far as the gold goes.
	InventoryItemData *AddInventoryItem(BuildingData *building, EmployeeData *employee, Skill *skill);
	std::shared_ptr<InventoryItemData> CreateInventoryItem(BuildingData *building, EmployeeData *employee, Skill *skill,
		int id);
	void ReproduceInventoryItem(BuildingData *building, InventoryItemData *old);
	void RemoveUnicornFood();
	void StartOfflineSimulation(float seconds);

	// --- Powers that employees bring to the whole town
	void UpdateRoyalSpeedEffect();
	void UpdateSuperTraderPower();
	bool HasSuperTraderPowerActive(Skills skill) const;
	bool HasActiveCastleEmployee(int id) const;

	// --- On the map
	// Only one building at a time shows the button of its event.
	void AddSpecialEventButton(BuildingData *building, SpecialFunction *special);
	void RemoveSpecialEventButton();
	void UpdateBuildingUnlockStatus();
	void UpdateBuildingWarningStatus();
	void SetVisible(bool visible);

	std::vector<std::shared_ptr<BuildingData>> buildingList;
	int currentUniqueItemIDCount = 0;
	int currentUniqueBuildingIDCount = 0;
	int castleEmployeeSlotsBought = 0;

private:
	BuildingData *GetFreeSpace(BuildingType type) const;
	void InitSuperTraderPowerActive();
	void ActivateSkill(EmployeeData *employee, Skill *skill);
	void RemoveFromMap(BuildingData &building);
	// What happens to a building that leaves the map but is kept.
	static void Empty(BuildingData &building);
	static void Relink(BuildingData &building);
	static void ArmSpecialEvents(BuildingData &building);
	static void AddOverlays(Building &building);

	std::shared_ptr<BuildingData> buildingSpecialActivate;
	std::map<Skills, bool> superTraderPowerActive;
};
