#include "buildings/BuildingManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"

#include <algorithm>
#include <cmath>

// In a save records name each other by their ids; here both are brought together.

static constexpr int NOBODY = -1;

template <class T> static int IdOf(const T &record) { return record ? record->uniqueID : NOBODY; }

template <class List> static std::vector<int> IdsOf(const List &records) {
	std::vector<int> ids;
	for(const auto &record : records)
		ids.push_back(IdOf(record));
	return ids;
}

void BuildingManager::PrepareSaveGame() {
	std::erase(buildingList, nullptr);
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		std::erase(building->customers, nullptr);
		std::erase(building->rejected, nullptr);
		std::erase(building->inventoryList, nullptr);
		building->customersUniqueID = IdsOf(building->customers);
		building->rejectedUniqueID = IdsOf(building->rejected);
		building->employeesUniqueIDs = IdsOf(building->employees);
		building->currentCustomerUniqueID = IdOf(building->currentCustomer);
		building->combatHeroDataUniqueID = IdOf(building->combatHeroData);
		building->combatMonsterDataUniqueID = IdOf(building->combatMonsterData);
		building->combatLootDataUniqueID = IdOf(building->combatLootData);
		for(const std::shared_ptr<InventoryItemData> &item : building->inventoryList) {
			item->producedByUniqueID = IdOf(item->producedBy);
			item->producedInUniqueID = IdOf(item->producedIn);
			item->currentLocationUniqueID = IdOf(item->currentLocation);
		}
	}
}

static bool IsInBuildingArea(const BuildingData &building) {
	return building.positionX >= CityMapManager::BUILDING_AREA_MIN_X
		&& building.positionX <= CityMapManager::BUILDING_AREA_MAX_X
		&& building.positionY >= CityMapManager::BUILDING_AREA_MIN_Y
		&& building.positionY <= CityMapManager::BUILDING_AREA_MAX_Y;
}

void BuildingManager::PostLoadGame() {
	castleEmployeeSlotsBought = std::max(castleEmployeeSlotsBought, 0);
	std::erase(buildingList, nullptr);
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		AddBehaviorByType(*building, building->bType);
		building->behavior->Init();
		// Old saves counted in map units.
		if(building->positionY > CityMapManager::TILESIZE)
			building->SetPosition(std::floor(building->positionX / CityMapManager::TILESIZE),
				std::floor(building->positionY / CityMapManager::TILESIZE));
		if(!building->isStored && IsInBuildingArea(*building))
			CreateBuilding(building->positionX, building->positionY, building.get(), true);
		else
			building->isStored = true;
	}
	for(const std::shared_ptr<BuildingData> &building : buildingList)
		Relink(*building);
	UpdateBuildingWarningStatus();
	UpdateSuperTraderPower();
	GameEventManager::instance->Register(this);
}

template <class T> static T At(const std::vector<T> &values, size_t index, T missing) {
	return index < values.size() ? values[index] : missing;
}

// A save may hold anything.
static void KeepWithinBounds(BuildingData &building) {
	building.level = std::clamp(building.level, 1, GameManager::MAX_BUILDING_LEVEL);
	const int mostItems = static_cast<int>(building.inventorySlotsAvailableLevelLookUp.size());
	const int mostCustomers = static_cast<int>(building.customerSlotsAvailableLevelLookUp.size());
	building.inventorySlotsSize = std::clamp(building.inventorySlotsSize, 0, mostItems);
	building.customerSlotsSize = std::clamp(building.customerSlotsSize, 1, mostCustomers);
	building.employeeSlotsSize = std::clamp(building.employeeSlotsSize, 0, building.behavior->GetMaxEmployeeSlots());
	building.deleteBorder = std::clamp(building.deleteBorder, 0, 25);
	for(int *count : {&building.cachedGold, &building.levelXP, &building.reproductionSlots, &building.bossCount,
			&building.specialFunctionCooldown})
		*count = std::max(*count, 0);
}

static std::shared_ptr<HeroData> FindHero(int id) {
	return Share(Heroes().FindHeroById(id));
}

static EmployeeData *FindEmployee(int id) {
	return Employees().FindEmployeeById(id);
}

// Whoever is missing is left out, so that a damaged town plays on with what is sound in it.
static void RelinkPeople(BuildingData &building) {
	const auto heroes = [&](const std::vector<int> &ids) {
		std::vector<std::shared_ptr<HeroData>> found;
		for(const int id : ids)
			if(const std::shared_ptr<HeroData> hero = FindHero(id))
				found.push_back(hero);
		return found;
	};
	building.customers = heroes(building.customersUniqueID);
	building.rejected = heroes(building.rejectedUniqueID);
	building.currentCustomer = FindHero(building.currentCustomerUniqueID);
	if(!building.currentCustomer)
		building.inService = building.serviceTried = false;

	building.employeesSlotsSizeMax = building.behavior->GetMaxEmployeeSlots();
	building.employees.assign(building.employeesSlotsSizeMax, nullptr);
	for(size_t slot = 0; slot < building.employees.size(); ++slot)
		building.employees[slot] = Share(FindEmployee(At(building.employeesUniqueIDs, slot, NOBODY)));
}

static void RelinkItems(BuildingData &building) {
	const BuildingManager &buildings = Buildings();
	building.reproductionSlotsUsed = 0;
	for(const std::shared_ptr<InventoryItemData> &item : building.inventoryList) {
		item->producedBy = FindEmployee(item->producedByUniqueID);
		item->producedIn = buildings.FindBuildingByID(item->producedInUniqueID);
		item->currentLocation = buildings.FindBuildingByID(item->currentLocationUniqueID);
		building.reproductionSlotsUsed += item->reproduceMe;
		item->CompleteData();
	}
}

static void RestoreSpecials(BuildingData &building) {
	for(size_t i = 0; i < building.specials.size(); ++i) {
		if(!building.specials[i])
			continue;
		building.specials[i]->purchased = building.specialPurchased[i];
		const int last = static_cast<int>(building.specials[i]->specialFunctions.size()) - 1;
		building.specials[i]->OnSelect(std::clamp(building.specialFunctionSelected[i], 0, last));
	}
}

// A stored building has nobody and nothing.
void BuildingManager::Relink(BuildingData &building) {
	KeepWithinBounds(building);
	if(building.isStored) {
		building.customersUniqueID.clear();
		building.rejectedUniqueID.clear();
		building.employeesUniqueIDs.clear();
		building.currentCustomerUniqueID = building.combatHeroDataUniqueID = NOBODY;
		building.inventoryList.clear();
	}
	RelinkPeople(building);
	RelinkItems(building);
	RestoreSpecials(building);
	building.combatHeroData = FindHero(building.combatHeroDataUniqueID);
	building.combatMonsterData = Share(building.FindItemByID(building.combatMonsterDataUniqueID));
	building.combatLootData = Share(building.FindItemByID(building.combatLootDataUniqueID));
	if(building.combatHeroData && !building.combatMonsterData && !building.monsterKilled)
		building.EndCombat();
	ArmSpecialEvents(building);
}

// Employees and heroes have just been told that they are nowhere.
void BuildingManager::VerifyEmployees() {
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		const bool hasStaff = building->bGroup == BuildingGroup::CITY_BUILDING || IsFarm(building->bGroup);
		if(building->isStored || !hasStaff)
			continue;
		for(const std::shared_ptr<EmployeeData> &employee : building->employees)
			if(employee)
				employee->workSpace = building;
	}
}

void BuildingManager::VerifyHeroes() {
	for(const std::shared_ptr<BuildingData> &building : buildingList)
		if(!building->isStored && (building->bGroup == BuildingGroup::CITY_BUILDING
				|| building->bGroup == BuildingGroup::DUNGEON))
			for(const std::shared_ptr<HeroData> &hero : building->customers) {
				hero->inBuilding = true;
				if(hero->unit)
					hero->unit->SetOpacity(0);
			}
}
