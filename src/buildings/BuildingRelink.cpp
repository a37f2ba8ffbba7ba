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
	for(const std::shared_ptr<BuildingData> &bd : buildingList) {
		std::erase(bd->customers, nullptr);
		std::erase(bd->rejected, nullptr);
		std::erase(bd->inventoryList, nullptr);
		bd->customersUniqueID = IdsOf(bd->customers);
		bd->rejectedUniqueID = IdsOf(bd->rejected);
		bd->employeesUniqueIDs = IdsOf(bd->employees);
		bd->currentCustomerUniqueID = IdOf(bd->currentCustomer);
		bd->combatHeroDataUniqueID = IdOf(bd->combatHeroData);
		bd->combatMonsterDataUniqueID = IdOf(bd->combatMonsterData);
		bd->combatLootDataUniqueID = IdOf(bd->combatLootData);
		for(const std::shared_ptr<InventoryItemData> &item : bd->inventoryList) {
			item->producedByUniqueID = IdOf(item->producedBy);
			item->producedInUniqueID = IdOf(item->producedIn);
			item->currentLocationUniqueID = IdOf(item->currentLocation);
		}
	}
}

static bool IsInBuildingArea(const BuildingData &bd) {
	return bd.positionX >= CityMapManager::BUILDING_AREA_MIN_X && bd.positionX <= CityMapManager::BUILDING_AREA_MAX_X
		&& bd.positionY >= CityMapManager::BUILDING_AREA_MIN_Y && bd.positionY <= CityMapManager::BUILDING_AREA_MAX_Y;
}

void BuildingManager::PostLoadGame() {
	std::erase(buildingList, nullptr);
	for(const std::shared_ptr<BuildingData> &bd : buildingList) {
		AddBehaviorByType(*bd, bd->bType);
		bd->behavior->Init();
		// Old saves counted in map units.
		if(bd->positionY > CityMapManager::TILESIZE)
			bd->SetPosition(std::floor(bd->positionX / CityMapManager::TILESIZE),
				std::floor(bd->positionY / CityMapManager::TILESIZE));
		if(!bd->isStored && IsInBuildingArea(*bd))
			CreateBuilding(bd->positionX, bd->positionY, bd.get(), true);
		else
			bd->isStored = true;
	}
	for(const std::shared_ptr<BuildingData> &bd : buildingList)
		Relink(*bd);
	UpdateBuildingWarningStatus();
	UpdateSuperTraderPower();
	GameEventManager::instance->Register(this);
}

template <class T> static T At(const std::vector<T> &values, size_t index, T missing) {
	return index < values.size() ? values[index] : missing;
}

// A save may hold anything.
static void KeepWithinBounds(BuildingData &bd) {
	bd.level = std::clamp(bd.level, 1, GameManager::MAX_BUILDING_LEVEL);
	const int mostItems = static_cast<int>(bd.inventorySlotsAvailableLevelLookUp.size());
	const int mostCustomers = static_cast<int>(bd.customerSlotsAvailableLevelLookUp.size());
	bd.inventorySlotsSize = std::clamp(bd.inventorySlotsSize, 0, mostItems);
	bd.customerSlotsSize = std::clamp(bd.customerSlotsSize, 1, mostCustomers);
	bd.employeeSlotsSize = std::clamp(bd.employeeSlotsSize, 0, bd.behavior->GetMaxEmployeeSlots());
	bd.deleteBorder = std::clamp(bd.deleteBorder, 0, 25);
	for(int *count : {&bd.cachedGold, &bd.levelXP, &bd.reproductionSlots, &bd.bossCount, &bd.specialFunctionCooldown})
		*count = std::max(*count, 0);
}

static std::shared_ptr<HeroData> FindHero(int id) {
	return Share(Heroes().FindHeroById(id));
}

static EmployeeData *FindEmployee(int id) {
	return Employees().FindEmployeeById(id);
}

// Whoever is missing is left out, so that a damaged town plays on with what is sound in it.
static void RelinkPeople(BuildingData &bd) {
	const auto heroes = [&](const std::vector<int> &ids) {
		std::vector<std::shared_ptr<HeroData>> found;
		for(const int id : ids)
			if(const std::shared_ptr<HeroData> hero = FindHero(id))
				found.push_back(hero);
		return found;
	};
	bd.customers = heroes(bd.customersUniqueID);
	bd.rejected = heroes(bd.rejectedUniqueID);
	bd.currentCustomer = FindHero(bd.currentCustomerUniqueID);
	if(!bd.currentCustomer)
		bd.inService = bd.serviceTried = false;

	bd.employeesSlotsSizeMax = bd.behavior->GetMaxEmployeeSlots();
	bd.employees.assign(bd.employeesSlotsSizeMax, nullptr);
	for(size_t slot = 0; slot < bd.employees.size(); ++slot)
		bd.employees[slot] = Share(FindEmployee(At(bd.employeesUniqueIDs, slot, NOBODY)));
}

static void RelinkItems(BuildingData &bd) {
	const BuildingManager &buildings = Buildings();
	bd.reproductionSlotsUsed = 0;
	for(const std::shared_ptr<InventoryItemData> &item : bd.inventoryList) {
		item->producedBy = FindEmployee(item->producedByUniqueID);
		item->producedIn = buildings.FindBuildingByID(item->producedInUniqueID);
		item->currentLocation = buildings.FindBuildingByID(item->currentLocationUniqueID);
		bd.reproductionSlotsUsed += item->reproduceMe;
		item->CompleteData();
	}
}

static void RestoreSpecials(BuildingData &bd) {
	for(size_t i = 0; i < bd.specials.size(); ++i) {
		if(!bd.specials[i])
			continue;
		bd.specials[i]->purchased = bd.specialPurchased[i];
		const int last = static_cast<int>(bd.specials[i]->specialFunctions.size()) - 1;
		bd.specials[i]->OnSelect(std::clamp(bd.specialFunctionSelected[i], 0, last));
	}
}

// A stored building has nobody and nothing.
void BuildingManager::Relink(BuildingData &bd) {
	KeepWithinBounds(bd);
	if(bd.isStored) {
		bd.customersUniqueID.clear();
		bd.rejectedUniqueID.clear();
		bd.employeesUniqueIDs.clear();
		bd.currentCustomerUniqueID = bd.combatHeroDataUniqueID = NOBODY;
		bd.inventoryList.clear();
	}
	RelinkPeople(bd);
	RelinkItems(bd);
	RestoreSpecials(bd);
	bd.combatHeroData = FindHero(bd.combatHeroDataUniqueID);
	bd.combatMonsterData = Share(bd.FindItemByID(bd.combatMonsterDataUniqueID));
	bd.combatLootData = Share(bd.FindItemByID(bd.combatLootDataUniqueID));
	if(bd.combatHeroData && !bd.combatMonsterData && !bd.monsterKilled)
		bd.EndCombat();
	ArmSpecialEvents(bd);
}

// Employees and heroes have just been told that they are nowhere.
void BuildingManager::VerifyEmployees() {
	for(const std::shared_ptr<BuildingData> &bd : buildingList) {
		const bool hasStaff = bd->bGroup == BuildingGroup::CITY_BUILDING || IsFarm(bd->bGroup);
		if(bd->isStored || !hasStaff)
			continue;
		for(const std::shared_ptr<EmployeeData> &employee : bd->employees)
			if(employee)
				employee->workSpace = bd;
	}
}

void BuildingManager::VerifyHeroes() {
	for(const std::shared_ptr<BuildingData> &bd : buildingList)
		if(!bd->isStored && (bd->bGroup == BuildingGroup::CITY_BUILDING || bd->bGroup == BuildingGroup::DUNGEON))
			for(const std::shared_ptr<HeroData> &hero : bd->customers) {
				hero->inBuilding = true;
				if(hero->unit)
					hero->unit->SetOpacity(0);
			}
}
