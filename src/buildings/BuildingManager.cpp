#include "buildings/BuildingManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/SpecialFunction.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "shell/Game.h"
#include "shell/GameEvent.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/CityMapManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>

// The town's list of buildings: finding, removing, and what concerns all of them.

// Powers that famous traders bring to the whole town.
static constexpr Skills SUPER_TRADER_POWERS[] = {
	Skills::SPECIAL_FASTER_ARMOR_BUILDING_SPECIAL, Skills::SPECIAL_FASTER_TEMPLE_BUILDING_SPECIAL,
	Skills::SPECIAL_FOOD_PRODUCTION, Skills::SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL,
	Skills::SPECIAL_LARGER_WEAPON_BUILDING_SPECIAL, Skills::SPECIAL_ADVANCED_MAGIC_BUILDING_SPECIAL,
	Skills::SPECIAL_POTION_SERVICE};

static constexpr float NOTICE_SECONDS = 1.5f;

BuildingManager::BuildingManager() = default;
BuildingManager::~BuildingManager() = default;

void BuildingManager::Init() {
	buildingList.clear();
	InitSuperTraderPowerActive();
	GameEventManager::instance->Register(this);
}

// --- Removing

void BuildingManager::RemoveBuilding(BuildingData *building) {
	if(!building)
		return;
	const std::shared_ptr<BuildingData> removed = Share(building);
	if(!building->isStored) {
		building->SetPosition(0, 0);
		RemoveFromMap(*building);
	}
	std::erase(buildingList, removed);
}

void BuildingManager::RemoveAllBuildings() {
	while(!buildingList.empty())
		RemoveBuilding(buildingList.front().get());
}

void BuildingManager::RemoveFromMap(BuildingData &building) {
	if(buildingSpecialActivate.get() == &building)
		buildingSpecialActivate = nullptr;
	if(building.building)
		building.building->Dispose();
	building.building = nullptr;
}

// Leaves an empty slot behind. The building keeps its level and what was bought for it, but loses staff, guests and goods.
void BuildingManager::StoreBuilding(BuildingData *building) {
	const std::shared_ptr<BuildingData> stored = Share(building);
	const float x = building->positionX, y = building->positionY;
	const int slotID = Game().GetCityMapManager()->GetBuildingSlotIDByPosition(
		x * CityMapManager::TILESIZE, y * CityMapManager::TILESIZE);
	const BuildingType ruins = IsFarm(building->bGroup) ? BuildingType::EMPTY_OUTSIDE
		: building->bGroup == BuildingGroup::DUNGEON ? BuildingType::EMPTY_DUNGEON : BuildingType::EMPTY_CITY;
	CreateBuilding(x, y, ruins, slotID, true);
	RemoveFromMap(*building);
	building->SetPosition(0, 0);
	Empty(*building);
}

// Staff leaves first, so that nothing is made anew.
void BuildingManager::Empty(BuildingData &building) {
	building.isStored = true;
	building.inService = false;
	building.currentCustomer = nullptr;
	building.RemoveAllCustomers();
	building.RemoveAllEmployees();
	building.RemoveAllItems();
}

// --- Finding

BuildingData *BuildingManager::FindBuildingByType(BuildingType type) const {
	const auto found = std::ranges::find(buildingList, type, [](const auto &building) { return building->bType; });
	return found == buildingList.end() ? nullptr : found->get();
}

BuildingData *BuildingManager::FindBuildingByID(int id) const {
	const auto found = std::ranges::find(buildingList, id, [](const auto &building) { return building->uniqueID; });
	return found == buildingList.end() ? nullptr : found->get();
}

// In map units. A building covers two by two tiles; its place is the middle of their lower edge.
Building *BuildingManager::GetBuildingByPixel(float x, float y) const {
	constexpr float TILE = CityMapManager::TILESIZE;
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		if(building->isStored || !building->building)
			continue;
		const float dx = x - building->positionX * TILE, dy = y - building->positionY * TILE;
		if(dx >= -TILE && dx < TILE && dy >= 0 && dy < building->building->GetVisualHeight())
			return building->building;
	}
	return nullptr;
}

BuildingData *BuildingManager::GetFreeSpace(BuildingType type) const {
	BuildingData *best = nullptr;
	float bestKey = 999;
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		const float key = static_cast<float>(building->minLevel) + 0.01f * static_cast<float>(building->minLevelPrio);
		if(building->bType != type || key >= bestKey)
			continue;
		bestKey = key;
		best = building.get();
	}
	return best;
}

bool BuildingManager::CheckForFullInventory(BuildingType type) const {
	return std::ranges::any_of(buildingList, [&](const auto &building) {
		return building->bType == type && static_cast<int>(building->inventoryList.size()) == building->inventorySlotsSize;
	});
}

int BuildingManager::GetMaxAvailableBuildingCountByType(BuildingType type) {
	const bool isSingle = (type >= BuildingType::DUNGEON_1 && type <= BuildingType::DUNGEON_4)
		|| type == BuildingType::CASTLE || type == BuildingType::STATUE;
	return isSingle ? 1 : MAX_BUILDINGS_PER_TYPE;
}

int BuildingManager::GetBuildingCountByType(BuildingType type) const {
	return static_cast<int>(std::ranges::count_if(buildingList,
		[&](const auto &building) { return building->bType == type && !building->isStored; }));
}

bool BuildingManager::MayCloseDungeon(const BuildingData &building) const {
	const int cityLevel = Player().cityLevel;
	const auto open = std::ranges::count_if(buildingList, [&](const auto &other) {
		return other->bGroup == BuildingGroup::DUNGEON && other->minLevel <= cityLevel && !other->isClosed
			&& !other->isStored;
	});
	return open >= 2 && building.bossCount == 0;
}

// --- Powers of employees over the whole town

void BuildingManager::InitSuperTraderPowerActive() {
	superTraderPowerActive.clear();
	for(const Skills power : SUPER_TRADER_POWERS)
		superTraderPowerActive[power] = false;
}

void BuildingManager::UpdateSuperTraderPower() {
	InitSuperTraderPowerActive();
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		if(building->bGroup != BuildingGroup::CITY_BUILDING)
			continue;
		for(const std::shared_ptr<EmployeeData> &employee : building->employees) {
			if(!employee || !employee->IsSuperTrader() || employee->skills.size() < 4)
				continue;
			const auto power = superTraderPowerActive.find(employee->skills[3]->skill);
			if(power != superTraderPowerActive.end())
				power->second = true;
		}
	}
}

bool BuildingManager::HasSuperTraderPowerActive(Skills skill) const {
	const auto power = superTraderPowerActive.find(skill);
	return power != superTraderPowerActive.end() && power->second;
}

bool BuildingManager::HasActiveCastleEmployee(int id) const {
	const BuildingData *castle = FindBuildingByType(BuildingType::CASTLE);
	return castle && castle->FindEmployeeByID(id);
}

void BuildingManager::UpdateRoyalSpeedEffect() {
	for(const std::shared_ptr<BuildingData> &building : buildingList)
		building->UpdateRoyalSpeedEffect();
}

// The unicorn eats what is ready.
void BuildingManager::RemoveUnicornFood() {
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		if(building->bType != BuildingType::JUNK_FACTORY)
			continue;
		for(const std::shared_ptr<InventoryItemData> &item : building->inventoryList) {
			if(!item || !item->isReady || item->inventoryItem != InventoryItem::UNICORN_FOOD)
				continue;
			item->deleteMe = true;
			return;
		}
	}
}

// --- On the map

void BuildingManager::AddSpecialEventButton(BuildingData *building, SpecialFunction *special) {
	if(!building->building)
		return;
	// The building's own goes on waiting for its tap.
	if(buildingSpecialActivate.get() != building)
		RemoveSpecialEventButton();
	building->building->CreateBuildingSpecialActivate(special);
	buildingSpecialActivate = Share(building);
}

void BuildingManager::RemoveSpecialEventButton() {
	if(buildingSpecialActivate && buildingSpecialActivate->building)
		buildingSpecialActivate->building->CancelSpecialAction();
	buildingSpecialActivate = nullptr;
}

void BuildingManager::UpdateBuildingUnlockStatus() {
	for(const std::shared_ptr<BuildingData> &building : buildingList)
		if(building->building)
			building->building->UpdateBuildingGFX();
}

void BuildingManager::SetVisible(bool visible) {
	for(const std::shared_ptr<BuildingData> &building : buildingList)
		if(building->building)
			building->building->SetVisible(visible);
}

// Only ever warns: a building takes back its warning itself when something comes in.
void BuildingManager::UpdateBuildingWarningStatus() {
	const int cityLevel = Player().cityLevel;
	for(const std::shared_ptr<BuildingData> &building : buildingList) {
		if(!building->building || building->minLevel > cityLevel || building->bType == BuildingType::CASTLE
				|| building->bType == BuildingType::STATUE)
			continue;
		if(building->IsStockLow())
			building->building->SetWarningLevel(1);
		if(building->inventoryList.empty())
			building->building->SetWarningLevel(2);
	}
}

// --- Events

// The employee may have lost his place since the button was tapped.
void BuildingManager::ActivateSkill(EmployeeData *employee, Skill *skill) {
	BuildingData *building = employee ? employee->workSpace.Get() : nullptr;
	if(!building || !skill)
		return;
	if(skill->skillKind == SkillKind::SERVICE)
		building->UpdateServiceSkillBonus(employee, skill);
	else if(skill->skillKind == SkillKind::PRODUCE && skill->associatedItem != InventoryItem::NONE) {
		if(static_cast<int>(building->inventoryList.size()) >= building->inventorySlotsSize) {
			InfoTouchText::ShowNotice(GetText("INFO_INVENTORY_FULL"), Screen::Width() / 2, Screen::Height() / 2,
				NOTICE_SECONDS);
			Play(SFX::LOCK);
			return;
		}
		AddInventoryItem(building, employee, skill);
	}
	Play(SFX::PLOPP_1);
}

// A tooltip at the thing that was tapped, which may be gone by now.
static void Explain(const char *headline, const std::string &body, SceneObject *tapped) {
	if(!tapped)
		return;
	const Vector3 place = tapped->WorldPosition();
	PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT)
		->Create(GetText(headline), body, place.x, place.y, InfoTouchText::FRONT);
	Play(SFX::KLICK_1);
}

void BuildingManager::OnEventReceived(const GameEvent &event) {
	EmployeeData *employee = event.eventObject.Get<EmployeeData>();
	switch(event.eventType) {
		case EventType::GAME_EVENT_LEVEL_UP: UpdateBuildingUnlockStatus(); break;
		case EventType::GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL:
			ActivateSkill(employee, event.eventObjectOpt.Get<Skill>());
			break;
		case EventType::GAME_EVENT_SHOW_SPECIAL_SKILL:
			if(employee)
				Explain("LEGENDARY_FEATURE", employee->GetLegendaryDescription(), event.eventObjectOpt.Object());
			break;
		case EventType::GAME_EVENT_SHOW_ROYAL_SKILL:
			if(employee)
				Explain("ROYAL_SKILL", employee->GetNextRoyalEffect(), event.eventObjectOpt.Object());
			break;
		default: break;
	}
}
