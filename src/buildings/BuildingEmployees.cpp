#include "buildings/BuildingData.h"

#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"

#include <algorithm>

// Who works here, and what that changes here and all over town.

// Legendary employees have one special skill, in their fourth slot.
static Skills SpecialSkillOf(const EmployeeData &employee) {
	return employee.skills.size() > 3 ? employee.skills[3]->skill : Skills::NONE;
}

EmployeeData *BuildingData::FindEmployeeByID(int id) const {
	const auto found = std::ranges::find_if(employees,
		[&](const auto &employee) { return employee && employee->uniqueID == id; });
	return found == employees.end() ? nullptr : found->get();
}

bool BuildingData::HasLegendarySkill(Skills skill) const {
	return std::ranges::any_of(employees, [&](const auto &employee) {
		return employee && employee->qualityLevel == EmployeeData::QUALITY_LEGENDARY && SpecialSkillOf(*employee) == skill;
	});
}

static void TellProductionPrice(const EmployeeData &employee) {
	if(employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY
			&& SpecialSkillOf(employee) == Skills::SPECIAL_NO_PRODUCTION_PRICE)
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_PRODUCTION_PRICE);
}

// What he has begun here is lost; what he has finished stays, but isn't made again.
void BuildingData::LeaveWorkplace(EmployeeData *employee) {
	const std::vector<std::shared_ptr<InventoryItemData>> items = inventoryList;
	for(const std::shared_ptr<InventoryItemData> &item : items) {
		if(!item || item->producedBy.Get() != employee)
			continue;
		if(item->inProduction || item->inProductionQueue)
			RemoveInventoryItem(item.get());
		else if(item->isReady && item->reproduceMe)
			FreeReproductionSlot(item.get());
	}
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED, this);
	const auto slot = std::ranges::find(employees, employee, &std::shared_ptr<EmployeeData>::get);
	if(slot != employees.end()) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_EMPLOYEE_SLOT, this,
			static_cast<int>(slot - employees.begin()));
		*slot = nullptr;
	}
	employee->workSpace = nullptr;
	employee->workItem = nullptr;
	UpdateServiceSkillBonus(nullptr, nullptr);
	TellProductionPrice(*employee);
	if(employee->IsRoyal())
		RemoveRoyalEmployee(employee);
}

void BuildingData::ReplaceEmployee(EmployeeData *employee, int slot) {
	if(slot < 0 || slot >= static_cast<int>(employees.size()))
		return;
	const std::shared_ptr<EmployeeData> newcomer = Share(employee);
	// Kittens that were won move house with their lady.
	const int kittens = Player().catTotalCount;
	if(const std::shared_ptr<EmployeeData> old = employees[slot])
		LeaveWorkplace(old.get());
	if(newcomer) {
		if(newcomer->workSpace)
			newcomer->workSpace->LeaveWorkplace(newcomer.get());
		employees[slot] = newcomer;
		newcomer->workSpace = this;
		newcomer->workItem = nullptr;
		TellProductionPrice(*newcomer);
		if(newcomer->IsRoyal())
			StartRoyalEmployee(newcomer.get(), kittens);
	}
	UpdateServiceSkillBonus(nullptr, nullptr);
	Player().UpdateUnicornMaxCoolDownTime();
	Buildings().UpdateSuperTraderPower();
	Achievements().UpdateSpecialFemaleAchievementResult();
	Achievements().UpdateSpecialCatsAchievementResult();
}

void BuildingData::RemoveAllEmployees() {
	for(int slot = 0; slot < static_cast<int>(employees.size()); ++slot)
		ReplaceEmployee(nullptr, slot);
}

void BuildingData::StartRoyalEmployee(EmployeeData *employee, int cats) {
	if(employee->uniqueID == EmployeeManager::ROYAL_THIEF)
		Heroes().SpawnNpc(NPCStyle::THIEF, positionX - 0.5f, positionY - 1);
	if(employee->uniqueID == EmployeeManager::ROYAL_CAT_LADY) {
		const EmployeeData *kittens = Employees().FindEmployeeById(EmployeeManager::CAT_BABIES);
		if(kittens && kittens->employeeCollected)
			SpawnCats(cats);
	}
	UpdateTownAfterRoyalChange(employee->uniqueID);
}

void BuildingData::RemoveRoyalEmployee(EmployeeData *employee) {
	HeroManager &heroes = Heroes();
	if(employee->uniqueID == EmployeeManager::ROYAL_THIEF)
		heroes.RemoveNpcs(NPCStyle::THIEF);
	if(employee->uniqueID == EmployeeManager::ROYAL_CAT_LADY)
		heroes.RemoveNpcs(NPCStyle::CAT_BABY);
	UpdateTownAfterRoyalChange(employee->uniqueID);
}

void BuildingData::UpdateTownAfterRoyalChange(int employeeID) {
	const GameManager &game = Game();
	if(employeeID == EmployeeManager::ROYAL_UNICORN_GENDER && game.GetCityMapManager())
		game.GetCityMapManager()->UpdateRecruiter();
	if(employeeID == EmployeeManager::ROYAL_SERVICE)
		Buildings().UpdateRoyalSpeedEffect();
	if(employeeID == EmployeeManager::ROYAL_TREASURE) {
		Player().treasureRoom->UpdateEffectOnTreasureDuration();
		Quests().UpdateEffectOnTreasureDuration();
	}
}

void BuildingData::UpdateServiceSkillBonus(EmployeeData *employeeData, const Skill *skill) {
	const float oldMoney = currentServiceMoneyBonus, oldProduction = currentServiceProductionSpeedBonus;
	if(employeeData)
		employeeData->ToggleActiveSkill(skill);
	float money = 0, production = 0, customers = 0;
	for(const std::shared_ptr<EmployeeData> &employee : employees) {
		if(!employee)
			continue;
		for(const std::shared_ptr<Skill> &active : employee->skills) {
			if(active->skillKind != SkillKind::SERVICE || !active->active)
				continue;
			const float percent = active->GetServiceSkillBaseValue() + active->GetServiceSkillValue(employee.get());
			(active->skill == Skills::SERVICE_MONEY ? money
				: active->skill == Skills::SERVICE_PRODUCTION ? production : customers) += percent;
		}
	}
	currentServiceMoneyBonus = money / 100;
	currentServiceProductionSpeedBonus = production / 100;
	currentServiceCustomerSpeedBonus = customers / 100;
	if(currentServiceMoneyBonus != oldMoney)
		GameEventManager::SendEvent(EventType::GAME_EVENT_ON_SERVICE_MONEY_CHANGE);
	if(currentServiceProductionSpeedBonus != oldProduction)
		GameEventManager::SendEvent(EventType::GAME_EVENT_ON_SERVICE_SPEED_CHANGE);
}

void BuildingData::UpdateRoyalSpeedEffect() {
	const EmployeeManager &employeeManager = Employees();
	const EmployeeData *steward = employeeManager.FindEmployeeById(EmployeeManager::ROYAL_SERVICE);
	royalSpeedEffect = bGroup == BuildingGroup::CITY_BUILDING && steward && steward->workSpace
		? steward->GetRoyalEffect(steward->level) / 100 : 0;
}
