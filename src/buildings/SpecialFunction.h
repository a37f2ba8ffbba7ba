#pragma once

#include "buildings/InventoryItem.h"
#include "buildings/SpecialStyle.h"
#include "engine/Record.h"

#include <string>
#include <vector>

class Special;

// One effect that a building's special offers.
class SpecialFunction : public Record {
public:
	std::string description;
	SpecialStyle style = SpecialStyle::NONE;
	Link<Special> parent;
	// The amount; what it means depends on the style.
	float value = 0;
	std::string iconGfx;
	// The kinds of items that the effect is limited to; empty means every item.
	std::vector<InventoryItem> itemArray;
};
