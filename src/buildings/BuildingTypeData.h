#pragma once

#include "buildings/BuildingType.h"
#include "buildings/InventoryItem.h"
#include "buildings/MenuElement.h"
#include "buildings/SpecialStyle.h"

#include <vector>

class BuildingData;

// One effect that a special of this type offers. No items means all.
struct SpecialFunctionRow {
	const char *description;
	SpecialStyle style;
	float value;
	std::vector<InventoryItem> items;
	// What follows GFX/Items/specials/icons_specials_ in the name of its picture.
	const char *icon;
};

struct SpecialRow {
	const char *name;
	// Shown while one of several effects is still to be chosen.
	const char *description;
	std::vector<SpecialFunctionRow> functions;
};

// What is fixed about a type of building. Texts are keys.
struct BuildingTypeRow {
	BuildingType type;
	BuildingGroup group;
	const char *gfxFileName;
	const char *cloudFileName;
	int cloudVariations;
	// The level of the town from which it can be built.
	int minLevel;
	float priceFactor;
	float timeFactor;
	float serviceTime;
	float offsetY;
	std::vector<MenuElement> menu;
	std::vector<SpecialRow> specials;
};

// Writes all of it into a record.
void ApplyTypeData(BuildingData &building, const BuildingTypeRow &row);
