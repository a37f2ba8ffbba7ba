#pragma once

#include "buildings/InventoryItem.h"
#include "employees/Skills.h"
#include "engine/Record.h"

#include <string>

// One skill of an employee, and how far it is trained.
class Skill : public Record {
public:
	// Training cards spent on this slot.
	int skillPoints = 0;
	// Skill value reached with those cards (0 to 24, fractional between whole steps).
	float skillValue = 0;
	// Extra stack size of the produced item.
	int bonusStack = 0;
	// Gold the player pays when the employee starts producing one item.
	int productionCost = 0;
	// Which skill this slot holds.
	Skills skill = Skills::NONE;
	// Kind of the skill.
	SkillKind skillKind = SkillKind::PRODUCE;
	// Icon resource path.
	std::string imageFileName;
	// Item kind that the skill produces.
	InventoryItem associatedItem = InventoryItem::NONE;
	// A service skill that is switched on.
	bool active = false;
};
