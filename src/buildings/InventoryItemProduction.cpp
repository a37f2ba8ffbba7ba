#include "buildings/InventoryItemData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/ItemKinds.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "tutorial/TutorialManager.h"

// How an item comes to be: its clock runs at the speed of the building that holds it.

static constexpr int SLOWEST_UNICORN_FOOD = 3690, SECONDS_PER_UNICORN_FOOD_LEVEL = 45;

void InventoryItemData::SetProductionTime(float time) {
	productionTime = time;
	if(time > 0)
		inProductionQueue = true;
	else
		isReady = true;
}

float InventoryItemData::GetProductionTime() const {
	return productionTime / GetProductionSpeedModifier();
}

float InventoryItemData::GetProductionSpeedModifier() const {
	const BuildingData *location = currentLocation;
	if(!location)
		return 1;
	float speed = location->level < 10 ? 1 : 1 + 0.05f * static_cast<float>(location->level - 9);
	const float bonus = location->currentServiceProductionSpeedBonus + location->specialEffectProuctionSpeed;
	if((inventoryItem == InventoryItem::MONSTER_FIRE_DRAGON || inventoryItem == InventoryItem::MONSTER_FIRE_DRAGON_IMPROVED)
			&& producedIn && producedIn->HasLegendarySkill(Skills::SPECIAL_IMPROVED_DRAGON))
		return (speed + bonus) * 2;
	const int percent = Achievements().GetAchievementReward(AchievementReward::BONUS_PRODUCTION_SPEED);
	speed += 0.01f * static_cast<float>(percent);
	if(location->bType == BuildingType::TAVERN
			&& Buildings().HasSuperTraderPowerActive(Skills::SPECIAL_FOOD_PRODUCTION))
		speed += 0.25f;
	return speed + bonus;
}

void InventoryItemData::UpdateProduction(float seconds) {
	GameManager &game = Game();
	if(game.IsPaused() || isReady)
		return;
	productionTime -= GetProductionSpeedModifier() * seconds;
	if(productionTime > 0)
		return;
	productionTime = 0;
	isReady = true;
	inProduction = false;
	if(producedBy)
		producedBy->workItem = nullptr;

	if(IsMonsterKind(inventoryItem))
		GameEventManager::SendEvent(EventType::GAME_EVENT_ITEM_MONSTER_READY);
	if(IsLootKind(inventoryItem))
		GameEventManager::SendEvent(EventType::GAME_EVENT_ITEM_JUNK_READY);
	Quests().TriggerProduceEvent(this);
	if(inventoryItem == InventoryItem::POTION_HEALTH && level > 1) {
		Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD);
		Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL);
		Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM);
	}
	if(producedIn && game.IsMenuForgeActive(producedIn))
		Play(SFX::BLING_2);
	if(inventoryItem == InventoryItem::UNICORN_FOOD && Player().unicornFood < PlayerData::MAX_UNICORN_FOOD)
		deleteMe = true;
}

int InventoryItemData::GetUnicornFoodProductionTime(const EmployeeData *employee) {
	const float value = employee->skills.empty() ? 0 : employee->skills[0]->skillValue;
	return SLOWEST_UNICORN_FOOD
		- SECONDS_PER_UNICORN_FOOD_LEVEL * (employee->GetProductionSkillMaxLevel(value)
		+ employee->GetProductionSkillMinLevel(value));
}
