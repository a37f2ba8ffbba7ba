#include "buildings/BuildingBehavior.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"

#include <algorithm>

// Tells lists how long a used-up item still shows.
static constexpr float CONSUMED_DELETE_DELAY = 0.3f;
static constexpr float PAUSE_OF_REJECTED = 2.5f;

void BuildingBehavior::Init() {
	ApplyTypeData(*parent, GetBuildingTypeRow(parent->bType));
}

int BuildingBehavior::GetMaxEmployeeSlots() const {
	return BuildingData::EMPLOYEE_SLOTS_MAX;
}

bool BuildingBehavior::ServiceCustomer(HeroData *) {
	parent->noServiceDone = false;
	return true;
}

void BuildingBehavior::AddItem(InventoryItemData *item) {
	parent->AddInventoryItem(item);
	if(parent->building)
		parent->building->SetWarningLevel(0);
}

void BuildingBehavior::RemoveItem(InventoryItemData *item) {
	parent->RemoveInventoryItem(item);
}

float BuildingBehavior::GetValueForHero(HeroData *) {
	return Chance::Rules().Whole(0, 100) * 0.01f;
}

std::string BuildingBehavior::GetInventoryUseDescription() const {
	return GetText(GetBuildingTypeRow(parent->bType).goods);
}

float BuildingBehavior::HasItem(InventoryItem kind) const {
	float found = 0;
	for(const std::shared_ptr<InventoryItemData> &item : parent->inventoryList)
		if(item && item->inventoryItem == kind && item->stackSize >= 1)
			found = std::max(found, item->isReady ? 1 : 0.5f);
	return found;
}

float BuildingBehavior::GetCantAffordPenalty(int heroGold, const InventoryItemData *item) {
	return 1 / static_cast<float>(std::max(item->level, 1))
		* (static_cast<float>(heroGold) / static_cast<float>(std::max(item->price, 1)));
}

void BuildingBehavior::Update(float seconds) {
	if(Game().IsPaused())
		return;
	if(!parent->customers.empty())
		UpdateService(seconds);
	SendRejectedOn();
	UpdateProduction(seconds);
	ClearAway();
}

// One hero at a time. Half-way through his time he gets what he came for; whoever is still busy with his last purchase is
// passed over.
void BuildingBehavior::UpdateService(float seconds) {
	BuildingData &building = *parent;
	if(building.inService && building.currentCustomer) {
		const std::shared_ptr<HeroData> hero = building.currentCustomer;
		building.currentServiceTime -= building.GetServiceSpeedModifier() * seconds;
		if(building.currentServiceTime < 0.5f * building.maxServiceTime && !building.serviceTried) {
			hero->leaveAfterServiceDone = ServiceCustomer(hero.get());
			building.serviceTried = true;
		}
		if(building.currentServiceTime < HeroData::LEAVE_AFTER_SERVICE_DONE_MAX_COUNTDOWN
				&& !building.startedVisualRemoveCustomer
				&& hero->leaveAfterServiceDone) {
			building.startedVisualRemoveCustomer = true;
			hero->leaveAfterServiceDoneCountdown = HeroData::LEAVE_AFTER_SERVICE_DONE_MAX_COUNTDOWN;
		}
		if(building.currentServiceTime < 0 && building.serviceTried)
			FinishService(hero.get());
		return;
	}
	std::erase(building.customers, nullptr);
	const auto next = std::ranges::find_if(building.customers, [](const auto &hero) { return hero->busyTimer <= 0; });
	if(next == building.customers.end())
		return;
	building.currentCustomer = *next;
	building.currentServiceTime = building.maxServiceTime;
	building.inService = true;
	building.serviceTried = false;
	building.startedVisualRemoveCustomer = false;
	building.combatCounter = 0;
}

void BuildingBehavior::FinishService(HeroData *hero) {
	if(hero->leaveAfterServiceDone) {
		// So that he doesn't come straight back.
		hero->lastDestinationBuilding = parent;
		Heroes().FindDestination(hero);
		hero->SetInBuilding(false);
		parent->ReleaseCustomers(hero);
		if(Game().IsCityTabActive())
			Play(SFX::DOOR_CLOSE);
	}
	parent->currentCustomer = nullptr;
	parent->inService = false;
	parent->serviceTried = false;
}

void BuildingBehavior::SendRejectedOn() {
	while(!parent->rejected.empty()) {
		const std::shared_ptr<HeroData> hero = parent->rejected.front();
		parent->rejected.erase(parent->rejected.begin());
		if(!hero)
			continue;
		if(Player().cityLevel >= HeroData::FIRST_LEVEL_WITH_COMPLAINTS) {
			hero->emoteDuration = 0;
			if(hero->unit)
				hero->unit->RemoveEmote();
			hero->pauseMovement = PAUSE_OF_REJECTED;
			SetNegativeEffect(hero.get(), true);
		}
		hero->forceRandomPositionForBadService = 1;
		Heroes().FindDestination(hero.get());
	}
}

void BuildingBehavior::UpdateProduction(float seconds) {
	parent->isProducing = false;
	for(size_t slot = 0; slot < parent->employees.size(); ++slot) {
		const std::shared_ptr<EmployeeData> employee = parent->employees[slot];
		if(!employee)
			continue;
		if(!employee->workItem)
			TakeNextItem(employee.get());
		if(const std::shared_ptr<InventoryItemData> item = employee->workItem) {
			item->UpdateProduction(seconds);
			parent->isProducing = true;
		}
	}
}

// The first of his items that waits. It is rolled again now, since he may have learned something meanwhile.
void BuildingBehavior::TakeNextItem(EmployeeData *employee) {
	const auto next = std::ranges::find_if(parent->inventoryList, [&](const std::shared_ptr<InventoryItemData> &item) {
		return item && item->inProductionQueue && item->producedBy.Get() == employee;
	});
	if(next == parent->inventoryList.end())
		return;
	InventoryItemData &item = **next;
	employee->workItem = *next;
	item.inProduction = true;
	item.inProductionQueue = false;
	const auto skill = std::ranges::find(employee->skills, item.inventoryItem,
		[](const auto &known) { return known->associatedItem; });
	if(skill == employee->skills.end())
		return;
	const auto fresh = Buildings().CreateInventoryItem(parent, employee, skill->get(), -1);
	item.level = fresh->level;
	item.price = fresh->price;
	item.monsterHP = fresh->monsterHP;
	item.monsterMaxHP = fresh->monsterMaxHP;
	item.monsterDamage = fresh->monsterDamage;
	item.monsterXP = fresh->monsterXP;
	item.monsterSpecialDamage = fresh->monsterSpecialDamage;
	item.monsterSpecialDamageChance = fresh->monsterSpecialDamageChance;
	item.lootAP = fresh->lootAP;
	item.stackSize = fresh->stackSize;
	item.destructionChance = fresh->destructionChance;
	item.drinkNeedChance = fresh->drinkNeedChance;
}

// What is marked goes now; what is used up is marked, and goes in the next frame.
void BuildingBehavior::ClearAway() {
	std::erase(parent->inventoryList, nullptr);
	bool hasRemoved = false;
	for(size_t i = 0; i < parent->inventoryList.size();) {
		const std::shared_ptr<InventoryItemData> item = parent->inventoryList[i];
		if(item->deleteMe) {
			const bool isFood = item->isReady && item->inventoryItem == InventoryItem::UNICORN_FOOD;
			const bool hasRoom = Player().unicornFood < PlayerData::MAX_UNICORN_FOOD;
			// The larder has filled up since it was finished: an hour's work isn't thrown away.
			if(isFood && !hasRoom && !item->deletedByUser) {
				item->deleteMe = false;
				++i;
				continue;
			}
			if(isFood && hasRoom) {
				Player().AddUnicornFood(1);
				Play(SFX::TREASURE_SMALL);
			}
			parent->RemoveInventoryItem(item.get());
			hasRemoved = true;
			continue;
		}
		if(item->isReady && item->stackSize <= 0) {
			item->deleteMe = true;
			break;
		}
		++i;
	}
	if(hasRemoved)
		GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED, parent, CONSUMED_DELETE_DELAY);
}
