#pragma once

#include "buildings/BuildingType.h"
#include "buildings/InventoryItem.h"
#include "buildings/MenuElement.h"
#include "buildings/SpecialStyle.h"
#include "engine/Vector.h"
#include "town/HeroTypes.h"

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

class BuildingBehavior;
class BuildingData;
class HeroData;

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

// Short strips that play on a building's picture. After one pass some rest a while; the others go on without end.
struct BuildingAnimation {
	std::vector<const char *> strips = {};
	float secondsPerFrame = 0;
	Vector2 place = {};
	float shortestRest = 0, longestRest = 0;
};

// All that is fixed about a type of building. Texts are keys.
struct BuildingTypeRow {
	BuildingType type;
	// Its name; the same key with _DESCRIPTION tells what it is.
	const char *name;
	BuildingGroup group = BuildingGroup::CITY_BUILDING;
	std::unique_ptr<BuildingBehavior> (*makeBehavior)();

	// What heroes come for, and what they think of on the way.
	std::vector<HeroNeed> needs = {};
	Emote (*wish)(HeroData *) = nullptr;
	// The dungeons that it fills, as bits like those of automoveFlags.
	int dungeons = 0;
	// What is made or kept here, as the inventory section says it.
	const char *goods = "";
	// The cards of those who work here, and their place in lists of people.
	uint32_t cardColor = 0;
	int cardOrder = 0;

	const char *gfxFileName;
	float offsetY = 0;
	BuildingAnimation animation = {};
	// Puffs of smoke, if there are any, and where they come out.
	const char *cloudFileName = "";
	int cloudVariations = 0;
	Vector3 chimney = {75, 230, -10};
	// Where its gold lies, where a glow tells of an event, and where a chain hangs before it can be used.
	float goldHeight = 128;
	Vector2 glow = {0, 240};
	Vector2 chain = {};
	float chainScale = 0.7f;

	// The level of the town from which it can be built.
	int minLevel;
	float priceFactor;
	float timeFactor = 1;
	float serviceTime = 5;
	std::vector<MenuElement> menu;
	// As many as there are places for them, or none without their section in the menu.
	std::vector<SpecialRow> specials = {};
};

// All types, in the order in which the player is offered them.
std::span<const BuildingTypeRow> GetBuildingTypeRows();
// An unknown type, from a strange save, is an empty place.
const BuildingTypeRow &GetBuildingTypeRow(BuildingType type);
// Writes all of it into a record.
void ApplyTypeData(BuildingData &building, const BuildingTypeRow &row);
