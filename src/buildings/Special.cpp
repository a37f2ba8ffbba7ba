#include "buildings/Special.h"

#include "buildings/BuildingData.h"
#include "buildings/SpecialFunction.h"
#include "shell/Game.h"
#include "tutorial/HintManager.h"

void Special::Create(BuildingData *building, const std::string &newName, const std::string &description) {
	buildingData = building;
	name = newName;
	additionalDescription = description;
}

void Special::AddFunction(const std::string &description, SpecialStyle style, float value,
		const std::vector<InventoryItem> &items, const std::string &icon) {
	auto function = std::make_shared<SpecialFunction>();
	function->description = description;
	function->style = style;
	function->parent = this;
	function->value = value;
	function->itemArray = items;
	function->iconGfx = icon;
	if(function->IsEvent())
		buildingData->specialFunctionMaxCooldown = function->GetSalesBetweenEvents();
	specialFunctions.push_back(std::move(function));
}

// The effect in force, or none.
SpecialFunction *Special::Selected() const {
	const bool isSelected = purchased && selected >= 0 && selected < static_cast<int>(specialFunctions.size());
	return isSelected ? specialFunctions[selected].get() : nullptr;
}

std::string Special::GetName() const {
	if(!purchased || specialFunctions.size() < 2)
		return name;
	return name + "  [" + std::to_string(selected + 1) + "/" + std::to_string(specialFunctions.size()) + "]";
}

const std::string &Special::GetDescription() const {
	if(const SpecialFunction *function = Selected())
		return function->description;
	return specialFunctions.size() > 1 && !additionalDescription.empty() ? additionalDescription
		: specialFunctions[0]->description;
}

const std::string &Special::GetIconFileString() const {
	const SpecialFunction *function = Selected();
	return (function ? function : specialFunctions[0].get())->iconGfx;
}

void Special::OnPurchased() {
	purchased = true;
	for(const std::shared_ptr<SpecialFunction> &function : specialFunctions)
		function->OnPurchased();
	if(specialFunctions.size() > 1)
		Hints().SetTriggerMultipleSpecialHint();
	OnSelect(0);
}

void Special::OnSelect(int position) {
	if(!purchased || position == selected || position < 0 || position >= static_cast<int>(specialFunctions.size()))
		return;
	if(SpecialFunction *old = Selected())
		old->OnDeselect();
	selected = position;
	Selected()->OnSelect();
}

void Special::Toggle() {
	OnSelect((selected + 1) % static_cast<int>(specialFunctions.size()));
	Hints().SolveHint(HintType::HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION);
}

void Special::OnActivate() {
	if(SpecialFunction *function = Selected())
		function->OnActivate();
}

void Special::ModifyProductionItem(InventoryItemData *item) const {
	if(const SpecialFunction *function = Selected())
		function->ModifyProductionItem(item);
}

float Special::ModifyValueBySpecial(SpecialStyle style, const InventoryItemData *item, float value) const {
	const SpecialFunction *function = Selected();
	return function ? function->ModifyValueBySpecial(style, item, value) : value;
}
