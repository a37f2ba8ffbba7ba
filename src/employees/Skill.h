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
	void SetSkillPoints(const EmployeeData *employee, int points);
	void AddSkillPoints(const EmployeeData *employee, int points) { SetSkillPoints(employee, skillPoints + points); }
	// What a service skill gives in percent: at once, and by training.
	float GetServiceSkillBaseValue() const;
	float GetServiceSkillValue(const EmployeeData *employee) const;
	// Both together, as a text.
	std::string GetServiceText(const EmployeeData *employee) const;
	std::string GetSkillName(const EmployeeData *employee) const;
	std::string GetSkillDescription(const EmployeeData *employee) const;

	// Training cards spent on it, and what it is worth with them: whole levels, and the part of the next one.
	int skillPoints = 0;
	float skillValue = 0;
	Skills skill = Skills::NONE;
	SkillKind skillKind = SkillKind::PRODUCE;
	std::string imageFileName;
	// What it makes, what one costs when it is begun, and by how many more than usual they come.
	InventoryItem associatedItem = InventoryItem::NONE;
	int productionCost = 0;
	int bonusStack = 0;
	// A service skill that is switched on.
	bool active = false;
};
