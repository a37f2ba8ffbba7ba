#pragma once

// What stands on a building slot. MAX counts the types and is never the type of a record.
enum class BuildingType {
	EMPTY_CITY,
	EMPTY_DUNGEON,
	EMPTY_OUTSIDE,
	POTION_SHOP,
	ARMOR_SMITH,
	TAVERN,
	MAGIC_SHOP,
	WEAPON_SMITH,
	TRAINER,
	TEMPLE,
	DUNGEON_1,
	DUNGEON_2,
	DUNGEON_3,
	DUNGEON_4,
	GOBLIN_FARM,
	GRAVEYARD,
	QUARRY,
	FIRE_PIT,
	JUNK_FACTORY,
	CASTLE,
	STATUE,
	MAX,
};

// Buildings that share their rules.
enum class BuildingGroup {
	NONE,
	EMPTY,
	DECORATION,
	CITY_BUILDING,
	DUNGEON,
	MONSTER_FARM,
	LOOT_FACTORY,
};

// They stand outside the town and make what dungeons need.
inline bool IsFarm(BuildingGroup group) {
	return group == BuildingGroup::MONSTER_FARM || group == BuildingGroup::LOOT_FACTORY;
}
