#pragma once

#include "buildings/InventoryItem.h"
#include "employees/Skills.h"

// What is fixed about a skill.
struct SkillConstants {
	Skills skill;
	// What it produces, or nothing.
	InventoryItem associatedItem;
	// Gold to be paid when one is begun.
	int productionCost;
	int bonusStack;
	const char *imageFileName;
};

const SkillConstants &GetSkillConstants(Skills skill);
