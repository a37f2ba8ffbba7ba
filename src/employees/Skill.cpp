#include "employees/Skill.h"

#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/SkillTable.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"

#include <cmath>

static SkillKind KindOf(Skills skill) {
	if(GetSkillConstants(skill).associatedItem != InventoryItem::NONE)
		return SkillKind::PRODUCE;
	if(skill >= Skills::ROYAL_UNICORN_TRAINING)
		return SkillKind::ROYAL;
	if(skill >= Skills::SPECIAL_LOVE_POTION)
		return SkillKind::SPECIAL;
	return skill >= Skills::SERVICE_MONEY ? SkillKind::SERVICE : SkillKind::PRODUCE;
}

void Skill::Create(Skills newSkill) {
	const SkillConstants &constants = GetSkillConstants(newSkill);
	skill = newSkill;
	skillKind = KindOf(newSkill);
	skillPoints = 0;
	skillValue = 0;
	bonusStack = constants.bonusStack;
	productionCost = constants.productionCost;
	imageFileName = constants.imageFileName;
	associatedItem = constants.associatedItem;
}

void Skill::SetSkillPoints(const EmployeeData *employee, int points) {
	skillPoints = points;
	skillValue = Employees().GetSkillValue(employee, points);
}

float Skill::GetServiceSkillBaseValue() const {
	return skill == Skills::SERVICE_MONEY ? 10 : skillKind == SkillKind::SERVICE ? 20 : 0;
}

float Skill::GetServiceSkillValue(const EmployeeData *employee) const {
	if(skillKind != SkillKind::SERVICE)
		return 0;
	const float value = std::floor(skillValue) + static_cast<float>(2 * ((employee->level + 5) / 10));
	return skill == Skills::SERVICE_MONEY ? value : 2 * value;
}

std::string Skill::GetServiceText(const EmployeeData *employee) const {
	return "+" + std::to_string(static_cast<int>(GetServiceSkillBaseValue() + GetServiceSkillValue(employee))) + "%";
}

// What the skill makes, as an item at hand.
static std::shared_ptr<InventoryItemData> ItemOf(const Skill &skill, const EmployeeData *employee) {
	auto item = std::make_shared<InventoryItemData>();
	item->Create(skill.associatedItem, const_cast<EmployeeData *>(employee), 0, 0, 0, skill.bonusStack);
	return item;
}

std::string Skill::GetSkillName(const EmployeeData *employee) const {
	if(skillKind == SkillKind::PRODUCE)
		return GetText("PRODUCES") + LocalizationManager::GetColon() + ItemOf(*this, employee)->GetItemName();
	if(skillKind != SkillKind::SERVICE)
		return "";
	return GetText("SERVICE") + LocalizationManager::GetColon() + GetText(skill == Skills::SERVICE_MONEY ? "SERVICE_MONEY"
		: skill == Skills::SERVICE_PRODUCTION ? "SERVICE_SPEED" : "SERVICE_CUSTOMER");
}

std::string Skill::GetSkillDescription(const EmployeeData *employee) const {
	if(skillKind == SkillKind::SERVICE)
		return GetText(skill == Skills::SERVICE_MONEY ? "SERVICE_MONEY_DESC"
			: skill == Skills::SERVICE_PRODUCTION ? "SERVICE_SPEED_DESC" : "SERVICE_CUSTOMER_DESC");
	if(skillKind != SkillKind::PRODUCE)
		return "";
	const std::string description = ItemOf(*this, employee)->GetItemDescription();
	if(associatedItem != InventoryItem::UNICORN_FOOD || !employee)
		return description;
	return description + "\n\n" + GetText("UNICORN_FOOD_INFO")
		+ CountdownToString(static_cast<int>(InventoryItemData::GetUnicornFoodProductionTime(employee)));
}
