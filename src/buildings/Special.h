#pragma once

#include "buildings/InventoryItem.h"
#include "buildings/SpecialStyle.h"
#include "engine/Record.h"

#include <memory>
#include <string>
#include <vector>

class BuildingData;
class InventoryItemData;
class SpecialFunction;

// One of a building's five specials: bought once, with one of its effects selected. Built anew from the building's type;
// the building remembers what was bought and selected.
class Special : public Record {
public:
	void Create(BuildingData *building, const std::string &newName, const std::string &description);
	void AddFunction(const std::string &description, SpecialStyle style, float value,
		const std::vector<InventoryItem> &items, const std::string &icon);
	std::string GetName() const;
	const std::string &GetDescription() const;
	const std::string &GetIconFileString() const;

	void OnPurchased();
	void OnSelect(int position);
	// Goes on to the next effect.
	void Toggle();
	void OnActivate();
	void ModifyProductionItem(InventoryItemData *item) const;
	float ModifyValueBySpecial(SpecialStyle style, const InventoryItemData *item, float value) const;

	Link<BuildingData> buildingData;
	bool purchased = false;
	// Index of the selected effect; -1 until it is bought.
	int selected = -1;
	std::string name;
	// Shown while several effects are offered; may be empty.
	std::string additionalDescription;
	std::vector<std::shared_ptr<SpecialFunction>> specialFunctions;

private:
	SpecialFunction *Selected() const;
};
