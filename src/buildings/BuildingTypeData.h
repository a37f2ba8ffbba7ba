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

// So many more goods are made anew as soon as they are used up: 2, 4 or 10.
SpecialRow MoreReproduction(int slots, const char *description);

// What is fixed about a type of building. Texts are keys.
struct BuildingTypeRow {
	BuildingType type;
	BuildingGroup group = BuildingGroup::CITY_BUILDING;
	const char *gfxFileName;
	// Puffs of smoke, if there are any.
	const char *cloudFileName = "";
	int cloudVariations = 0;
	// The level of the town from which it can be built.
	int minLevel;
	float priceFactor;
	float timeFactor = 1;
	float serviceTime = 5;
	float offsetY = 0;
	std::vector<MenuElement> menu;
	std::vector<SpecialRow> specials = {};
};

inline const std::vector<MenuElement> SHOP_MENU = {
	MenuElement::INFO_HEADER, MenuElement::CUSTOMERS, MenuElement::INVENTORY, MenuElement::EMPLOYEES, MenuElement::SPECIAL};

// Writes all of it into a record.
void ApplyTypeData(BuildingData &building, const BuildingTypeRow &row);
