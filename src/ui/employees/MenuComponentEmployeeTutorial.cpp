#include "ui/employees/MenuComponentEmployee.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "shell/GameManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/BaseComponent.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>

// Where the story's hand points while the player hires his first employees.

static constexpr float HAND_X = 84;
static constexpr float HAND_Y = 344;
// From the first slot to its first skill.
static constexpr float SKILL_OFFSET = 190;

static constexpr struct {
	BuildingType type;
	TutorialPointerTarget assign, produce;
} HANDS[] = {
	{BuildingType::POTION_SHOP, TutorialPointerTarget::POINT_TO_POTION_SHOP_EMPLOYEE,
		TutorialPointerTarget::POINT_TO_POTION_SHOP_PRODUCE},
	{BuildingType::TAVERN, TutorialPointerTarget::POINT_TO_TAVERN_EMPLOYEE, TutorialPointerTarget::POINT_TO_TAVERN_PRODUCE},
	{BuildingType::GOBLIN_FARM, TutorialPointerTarget::POINT_TO_MONSTER_FARM_EMPLOYEE,
		TutorialPointerTarget::POINT_TO_MONSTER_FARM_PRODUCE},
	{BuildingType::JUNK_FACTORY, TutorialPointerTarget::POINT_TO_JUNK_FACTORY_EMPLOYEE,
		TutorialPointerTarget::POINT_TO_JUNK_FACTORY_PRODUCE},
};

// The flags outlive a visit to another building: a hand that has been shown for a step doesn't come back for it.
void MenuComponentEmployee::UpdateTutorialPointer() {
	const TutorialManager &tutorial = *GameManager::instance->GetTutorialManager();
	const TutorialPointerTarget current = tutorial.currentTutorialPointer;
	const auto hand = std::ranges::find(HANDS, buildingData->bType, [](const auto &entry) { return entry.type; });
	const bool isKnown = hand != std::end(HANDS);
	const bool mayAssign = isKnown && current == hand->assign;
	const bool mayProduce = isKnown && current == hand->produce;
	// It hangs on the lowest row and reaches up to the first slot.
	const auto addHand = [&](float offset) {
		TutorialHand::Add(tutorialPointer, componentList[0].component->object, {HAND_X + offset, HAND_Y, -1.5f},
			TutorialPointer::SHOP);
	};

	if(tutorialEmployeePointer && isKnown && !mayAssign) {
		TutorialHand::Remove(tutorialPointer);
		tutorialEmployeePointer = false;
	}
	if(tutorialProducePointer
			&& (tutorial.currentTutorialTaskCounter != lastCurrentTutorialTaskCounter || (isKnown && !mayProduce))) {
		TutorialHand::Remove(tutorialPointer);
		tutorialProducePointer = false;
	}
	if(mayAssign && !tutorialEmployeePointer) {
		addHand(0);
		tutorialEmployeePointer = true;
	}
	if(mayProduce && !tutorialProducePointer && buildingData->employees[0]) {
		addHand(SKILL_OFFSET);
		tutorialProducePointer = true;
		lastCurrentTutorialTaskCounter = tutorial.currentTutorialTaskCounter;
	}
}
