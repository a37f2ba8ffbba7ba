#pragma once

#include "buildings/InventoryItem.h"
#include "employees/Skills.h"
#include "engine/Record.h"

#include <string>

class EmployeeData;

// One skill of an employee, and how far it is trained.
class Skill : public Record {
public:
	void Create(Skills newSkill);
	// Cards spent on the skill so far; its value follows from them.
	void SetSkillPoints(const EmployeeData *ed, int points);
	void AddSkillPoints(const EmployeeData *ed, int points) { SetSkillPoints(ed, skillPoints + points); }
	bool IsActive() const { return active; }
	void SetActive(bool newActive) { active = newActive; }
	// What a service skill gives in percent: at once, and by training.
	float GetServiceSkillBaseValue() const;
	float GetServiceSkillValue(const EmployeeData *ed) const;
	// Both together, as a text.
	std::string GetServiceText(const EmployeeData *ed) const;
	std::string GetSkillName(const EmployeeData *ed) const;
	std::string GetSkillDescription(const EmployeeData *ed) const;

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
