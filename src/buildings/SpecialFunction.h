#pragma once

#include "buildings/InventoryItem.h"
#include "buildings/SpecialStyle.h"
#include "engine/Record.h"

#include <string>
#include <vector>

class InventoryItemData;
class Special;

// One effect that a building's special offers.
class SpecialFunction : public Record {
public:
	// An event that the player fires over the town.
	bool IsEvent() const { return style > SpecialStyle::EVENT_START_EVENT && style < SpecialStyle::EVENT_END_EVENT; }
	int GetSalesBetweenEvents() const;
	void OnPurchased();
	void OnSelect();
	void OnDeselect();
	void OnActivate();
	void ModifyProductionItem(InventoryItemData *item) const;
	float ModifyValueBySpecial(SpecialStyle wanted, const InventoryItemData *item, float value) const;
	bool HasItem(const InventoryItemData *item) const;

	std::string description;
	SpecialStyle style = SpecialStyle::NONE;
	Link<Special> parent;
	// The amount; what it means depends on the style.
	float value = 0;
	std::string iconGfx;
	// The kinds of items that the effect is limited to; empty means every item.
	std::vector<InventoryItem> itemArray;
};
