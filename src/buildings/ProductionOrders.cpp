#include "buildings/BuildingManager.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "engine/Chance.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

// What an employee is told to make.

// Seconds of work for each item level.
static constexpr float PRODUCTION_TIMES[] = {2, 4, 6, 8, 10, 12.5f, 15, 17.5f, 20, 22.5f, 25, 27, 29, 31, 33, 35,
	36, 37, 38, 39, 40, 41, 42, 43, 44, 45};

InventoryItemData *BuildingManager::AddInventoryItem(BuildingData *building, EmployeeData *employee, Skill *skill) {
	const std::shared_ptr<InventoryItemData> item = CreateInventoryItem(building, employee, skill,
		currentUniqueItemIDCount++);
	building->AddItem(item.get());
	PlayerData &player = Player();
	const bool isFree = building->bType == BuildingType::ARMOR_SMITH
		&& building->HasLegendarySkill(Skills::SPECIAL_NO_PRODUCTION_PRICE);
	if(!isFree && skill->productionCost >= 1)
		player.RemoveGold(std::min(skill->productionCost, player.gold));
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_ADDED, building);
	return item.get();
}

std::shared_ptr<InventoryItemData> BuildingManager::CreateInventoryItem(BuildingData *building, EmployeeData *employee,
		Skill *skill, int id) {
	const int first = employee->GetProductionSkillMinLevel(skill->skillValue),
		second = employee->GetProductionSkillMaxLevel(skill->skillValue);
	const int low = std::min(first, second), high = std::max(first, second);
	const int raised =
		low + Achievements().GetAchievementReward(AchievementReward::BONUS_PRODUCTION_MIN_LEVEL);
	const int top = std::max(high, raised), bottom = std::min(high, raised);
	int level = Chance::Rules().Range(bottom, top + 1);
	if(Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_OPEN_CHEST
			&& building->bType == BuildingType::POTION_SHOP && top >= 2)
		level = 2;

	const InventoryItem kind = skill->associatedItem;
	auto item = std::make_shared<InventoryItemData>();
	item->Create(kind, employee, level, InventoryItemData::GetPriceForLevel(kind, level), id, skill->bonusStack);
	for(const std::shared_ptr<Special> &special : building->specials)
		if(special)
			special->ModifyProductionItem(item.get());
	const float seconds = kind == InventoryItem::UNICORN_FOOD
		? static_cast<float>(InventoryItemData::GetUnicornFoodProductionTime(employee))
		: PRODUCTION_TIMES[std::clamp(top, 1, static_cast<int>(std::size(PRODUCTION_TIMES))) - 1];
	item->SetProductionTime(seconds * building->productionTimeMultiplier);
	if(kind == InventoryItem::FOOD_SNACK)
		Hints().SolveHint(HintType::HINT_SNACKS);
	if(kind == InventoryItem::DRINK_BOOZE)
		Hints().SolveHint(HintType::HINT_BOOZE);
	return item;
}

// The same once more, if its maker still knows how. The mark moves on to the new item.
void BuildingManager::ReproduceInventoryItem(BuildingData *building, InventoryItemData *old) {
	EmployeeData *maker = old->producedBy;
	Skill *skill = nullptr;
	if(maker)
		for(const std::shared_ptr<Skill> &known : maker->skills)
			if(known->associatedItem == old->inventoryItem)
				skill = known.get();
	old->reproduceMe = false;
	if(!skill) {
		--building->reproductionSlotsUsed;
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, building);
		return;
	}
	AddInventoryItem(building, maker, skill)->reproduceMe = true;
}
