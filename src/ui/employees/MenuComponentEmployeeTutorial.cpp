#include "ui/employees/MenuComponentEmployee.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/BaseComponent.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>

// Where the story's hand points while the player hires his first employees.

static constexpr float HAND_X = 84;
static constexpr float HAND_Y = 222;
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
	{BuildingType::ARMOR_SMITH, TutorialPointerTarget::POINT_TO_ARMOR_SMITH_EMPLOYEE,
		TutorialPointerTarget::POINT_TO_ARMOR_SMITH_PRODUCE},
};

// It hangs on the first slot, however many rows there are below.
void MenuComponentEmployee::UpdateTutorialPointer() {
	const TutorialPointerTarget current = Tutorial().currentTutorialPointer;
	const auto hand = std::ranges::find(HANDS, buildingData->bType, [](const auto &entry) { return entry.type; });
	const bool isSkill = hand != std::end(HANDS) && current == hand->produce;
	const bool isSlot = hand != std::end(HANDS) && current == hand->assign;
	if((!isSlot && !isSkill) || isSkill != isPointingAtSkill)
		TutorialHand::Remove(tutorialPointer);
	isPointingAtSkill = isSkill;
	if(isSlot || isSkill)
		TutorialHand::Add(tutorialPointer, componentList[PlaceOf(0)].component->object,
			{HAND_X + (isSkill ? SKILL_OFFSET : 0), HAND_Y, -1.5f}, TutorialPointer::SHOP);
}
