#include "buildings/BuildingData.h"

#include "buildings/Building.h"
#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingManager.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/Skills.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"
#include "tutorial/HintManager.h"

#include <algorithm>

// What the record is, how it is prepared, and how it grows.

// Level and gold for each further slot, by the number of slots already owned.
static constexpr std::array<int, 20> INVENTORY_LEVELS = {0, 0, 1, 1, 1, 1, 2, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8};
static constexpr std::array<int, 20> INVENTORY_PRICES = {
	0, 0, 100, 200, 300, 500, 750, 1000, 1500, 2000, 3000, 4000, 5000, 7500, 10000, 12500, 15000, 17500, 20000, 25000};
static constexpr std::array<int, 10> CUSTOMER_LEVELS = {0, 1, 1, 1, 2, 2, 3, 3, 4, 5};
static constexpr std::array<int, 10> CUSTOMER_PRICES = {0, 0, 250, 500, 750, 1500, 2500, 4000, 7000, 10000};
static constexpr std::array<int, 3> EMPLOYEE_LEVELS = {0, 3, 7};
static constexpr std::array<int, 3> EMPLOYEE_PRICES = {0, 5000, 40000};
static constexpr std::array<int, 5> SPECIAL_LEVELS = {2, 4, 6, 8, 10};
static constexpr std::array<int, 5> SPECIAL_PRICES = {2500, 10000, 20000, 60000, 100000};

static constexpr int BUILDING_BASE_LVL_XP = 500;
// Honour that completes each level of the statue.
static constexpr int STATUE_LEVEL_BORDER[] = {0, 500, 2000, 7500, 15000, 999999999};
static constexpr int REPRODUCTION_SLOT_LEVELS[] = {2, 5, 9};

BuildingData::BuildingData() = default;
BuildingData::~BuildingData() = default;

void BuildingData::SetBehavior(std::unique_ptr<BuildingBehavior> newBehavior) {
	behavior = std::move(newBehavior);
	behavior->parent = this;
}

void BuildingData::Init() {
	employeesSlotsSizeMax = behavior->GetMaxEmployeeSlots();
	employees.assign(employeesSlotsSizeMax, nullptr);
	level = 1;
	inventorySlotsSize = 2;
	customerSlotsSize = 2;
	employeeSlotsSize = 1;
	behavior->Init();
}

template <size_t SIZE>
static std::array<int, SIZE> Times(const std::array<int, SIZE> &prices, float factor) {
	std::array<int, SIZE> result;
	std::ranges::transform(prices, result.begin(),
		[&](int price) { return static_cast<int>(factor * static_cast<float>(price)); });
	return result;
}

void BuildingData::SetDefaultData(float prices, float times) {
	priceMultiplier = prices;
	productionTimeMultiplier = times;
	inventorySlotsSizeMax = static_cast<int>(INVENTORY_LEVELS.size());
	customerSlotsSizeMax = static_cast<int>(CUSTOMER_LEVELS.size());
	specialSlotsSizeMax = SPECIAL_SLOTS_MAX;
	levelUpValue = 100;
	purchasePrice = static_cast<int>(prices * 1000);
	offsetY = 0;
	goldToPlayerXPMultiplier = 0.5f;
	inventorySlotsAvailableLevelLookUp = INVENTORY_LEVELS;
	customerSlotsAvailableLevelLookUp = CUSTOMER_LEVELS;
	employeeSlotsAvailableLevelLookUp = EMPLOYEE_LEVELS;
	specialSlotsAvailableLevelLookUp = SPECIAL_LEVELS;
	inventorySlotsAvailablePriceLookUp = Times(INVENTORY_PRICES, prices);
	customerSlotsAvailablePriceLookUp = Times(CUSTOMER_PRICES, prices);
	employeeSlotsAvailablePriceLookUp = Times(EMPLOYEE_PRICES, prices);
	specialSlotsAvailablePriceLookUp = Times(SPECIAL_PRICES, prices);
}

void BuildingData::SetPosition(float x, float y) {
	positionX = x;
	positionY = y;
}

void BuildingData::SetMinLevel(int newMinLevel, int priority) {
	minLevel = newMinLevel;
	minLevelPrio = priority;
}

std::string BuildingData::GetBuildingName() const {
	return bGroup == BuildingGroup::EMPTY ? "unknown" : GetTypeName(bType);
}

const std::string &BuildingData::GetTypeName(BuildingType type) {
	return GetText(GetBuildingTypeRow(type).name);
}

std::string BuildingData::GetBuildingDescription() const {
	if(bGroup == BuildingGroup::EMPTY)
		return "unknown";
	if(bType == BuildingType::CASTLE)
		return GetText("CASTLE_DESCRIPTION_NEW");
	return GetText(std::string(GetBuildingTypeRow(bType).name) + "_DESCRIPTION");
}

std::string BuildingData::GetPictureName() const {
	if(bType != BuildingType::STATUE)
		return gfxFileNameUnlocked;
	return gfxFileNameUnlocked + std::to_string(Achievements().GetStatueOpticalID());
}

bool BuildingData::IsShop() const {
	return bGroup == BuildingGroup::CITY_BUILDING && bType != BuildingType::CASTLE && bType != BuildingType::STATUE;
}

void BuildingData::Update(float seconds) { behavior->Update(seconds); }
bool BuildingData::ServiceCustomer(HeroData *hero) { return behavior->ServiceCustomer(hero); }
void BuildingData::CheckWarning() { behavior->CheckWarning(); }
void BuildingData::AddItem(InventoryItemData *item) { behavior->AddItem(item); }
void BuildingData::RemoveItem(InventoryItemData *item) { behavior->RemoveItem(item); }
float BuildingData::GetValueForHero(HeroData *hero) { return behavior->GetValueForHero(hero); }

// --- Experience

int BuildingData::GetXPForLevel(int forLevel) const {
	if(bType == BuildingType::STATUE)
		return STATUE_LEVEL_BORDER[std::clamp(forLevel, 0, 5)];
	return static_cast<int>(priceMultiplier * static_cast<float>(forLevel * forLevel * BUILDING_BASE_LVL_XP));
}

// At the highest level the bar fills to one short of full and stays there.
int BuildingData::GainXP(int xp) {
	const int needed = GetXPForLevel(level);
	if(level >= GameManager::MAX_BUILDING_LEVEL)
		xp = std::max(std::min(xp, needed - levelXP - 1), 0);
	levelXP += xp;
	AddPlayerXP(xp);
	// An old save may hold more than the last level needs.
	if(levelXP >= needed && level < GameManager::MAX_BUILDING_LEVEL)
		LevelUp();
	return xp;
}

void BuildingData::AddPlayerXP(int xp) {
	if(building)
		building->AddVisualXp(xp);
	Player().GainXP(xp);
}

// One level at a time; what is left over waits for the next gain.
void BuildingData::LevelUp() {
	levelXP -= GetXPForLevel(level);
	++level;
	const bool isStatue = bType == BuildingType::STATUE;
	if(isStatue)
		Achievements().LevelUpStatue();
	else
		Player().GainXP(static_cast<int>(levelUpValue * static_cast<float>(level)));
	if(!isStatue && bType != BuildingType::CASTLE && bGroup != BuildingGroup::DUNGEON
			&& std::ranges::find(REPRODUCTION_SLOT_LEVELS, level) != std::end(REPRODUCTION_SLOT_LEVELS)) {
		++reproductionSlots;
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, this);
	}
	HintManager &hints = Hints();
	if(level == 2)
		hints.SolveHint(HintType::HINT_IMPROVE_BUILDING_TO_LEVEL_2);
	if(level == 3)
		hints.SolveHint(HintType::HINT_IMPROVE_BUILDING_TO_LEVEL_3);
	if(bGroup == BuildingGroup::DUNGEON)
		UpdateMaxCombatTime();
	// Mostly the player is in its menu now.
	if(level > 4 && !inventoryList.empty() && hints.IsHintReady(HintType::HINT_DELETE_MULTIPLE_ITEMS))
		hints.QueueHint(HintType::HINT_DELETE_MULTIPLE_ITEMS, 1);
	Achievements().LevelUpBuilding(this);
}

// Old dungeons fight faster.
void BuildingData::UpdateMaxCombatTime() {
	maxCombatTime = maxServiceTime;
	if(level >= BUILDING_BONUS_BASE_LEVEL)
		maxCombatTime /= 1 + static_cast<float>(level - BUILDING_BONUS_BASE_LEVEL + 1) * 0.03f;
}

// --- Specials

float BuildingData::ModifyValueBySpecial(SpecialStyle style, const InventoryItemData *item, float value) const {
	for(const std::shared_ptr<Special> &special : specials)
		if(special)
			value = special->ModifyValueBySpecial(style, item, value);
	return value;
}

int BuildingData::GetModifiedSpecialCooldown() const {
	static constexpr int SALES_SAVED = 20;
	const BuildingManager &buildings = Buildings();
	const bool isFaster = (bType == BuildingType::ARMOR_SMITH
			&& buildings.HasSuperTraderPowerActive(Skills::SPECIAL_FASTER_ARMOR_BUILDING_SPECIAL))
		|| (bType == BuildingType::TEMPLE
			&& buildings.HasSuperTraderPowerActive(Skills::SPECIAL_FASTER_TEMPLE_BUILDING_SPECIAL));
	return std::max(specialFunctionCooldown - (isFaster ? SALES_SAVED : 0), 0);
}

void BuildingData::ArmSpecialEvent() {
	if(!building)
		return;
	building->canSpecialActivateTimerCheck = true;
	building->showCanSpecialActivateTimer = 0.5f + Chance::Looks().Whole(0, 10) * 0.1f;
}
