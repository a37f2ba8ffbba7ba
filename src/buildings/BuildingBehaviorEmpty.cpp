/*
 * Turns a record into a ruin with an empty menu, its picture drawn by chance in town, number 1 for
 * dungeons and 3 for the rest.
 */
#include "buildings/BuildingBehaviorEmpty.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "engine/Chance.h"

void BuildingBehaviorEmpty::Init() {
	const BuildingType type = GetBuildingTypeRow(parent->bType).type;
	parent->menuElementList.clear();
	parent->bGroup = BuildingGroup::EMPTY;
	parent->bType = type;
	const int ruin = type == BuildingType::EMPTY_CITY ? Chance::Looks().Range(1, 5)
		: type == BuildingType::EMPTY_DUNGEON ? 1 : 3;
	parent->gfxFileNameUnlocked = "objects_buildings_ruins_" + std::to_string(ruin);
}
