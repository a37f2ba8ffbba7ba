#include "progress/QuestTable.h"

// Each of them has a NONE, which stands where nothing is said.
namespace triggers { using enum QuestTrigger; }
namespace kinds { using enum QuestKind; }
namespace items { using enum QuestItem; }
namespace pointers { using enum TutorialPointerTarget; }
using namespace triggers;
using namespace kinds;
using namespace items;
using namespace pointers;

// What a new player does after each lesson.
const std::vector<MissionRow> MISSIONS = {
	{"QUEST_TUT2", 200, {
		{.trigger = TUTORIAL_BUILD_POTION_SHOP, .pointer = POINT_TO_FREE_CITY_FIELD},
		{.trigger = TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP, .pointer = POINT_TO_POTION_SHOP_EMPLOYEE},
		{.kind = PRODUCE_NUMBER, .item = ALL_POTIONS, .goal = 8, .pointer = POINT_TO_POTION_SHOP_PRODUCE},
	}},
	{"QUEST_TUT1", 200, {
		{.trigger = TUTORIAL_SEND_UNICORN, .pointer = POINT_TO_SEND_UNICORN},
		{.kind = INVITE_HEROES, .item = ALL, .goal = 3},
	}},
	{"QUEST_TUT3", 200, {
		{.kind = PUT_INTO_DUNGEON, .item = MONSTER_RAT, .goal = 2, .pointer = POINT_TO_DUNGEON_PLACE_MONSTER},
		{.kind = DEFEAT_NUMBER, .item = ALL_MONSTER, .goal = 2},
	}},
	{"QUEST_TUT4", 300, {
		{.trigger = TUTORIAL_BUILD_GOBLIN_FARM, .pointer = POINT_TO_FREE_HIDDEN_FIELD},
		{.trigger = TUTORIAL_HIRE_EMPLOYEE_GOBLIN_FARM, .pointer = POINT_TO_MONSTER_FARM_EMPLOYEE},
		{.kind = PRODUCE_NUMBER, .item = MONSTER_GOBLIN, .goal = 8, .pointer = POINT_TO_MONSTER_FARM_PRODUCE},
		{.kind = PUT_INTO_DUNGEON, .item = MONSTER_GOBLIN, .goal = 8, .pointer = POINT_TO_DUNGEON_PLACE_MONSTER},
		{.kind = DEFEAT_NUMBER, .item = MONSTER_GOBLIN, .goal = 1},
	}},
	{"QUEST_TUT5", 600, {
		{.trigger = TUTORIAL_BUILD_JUNK_FACTORY, .pointer = POINT_TO_FREE_HIDDEN_FIELD},
		{.trigger = TUTORIAL_HIRE_EMPLOYEE_JUNK_FACTORY, .pointer = POINT_TO_JUNK_FACTORY_EMPLOYEE},
		{.kind = PRODUCE_NUMBER, .item = ALL_JUNK, .goal = 12, .pointer = POINT_TO_JUNK_FACTORY_PRODUCE},
		{.trigger = TUTORIAL_IMPROVE_DUNGEON_INVENTORY, .pointer = POINT_TO_DUNGEON_EXPAND_INVENTORY},
		{.kind = PUT_INTO_DUNGEON, .item = ALL_JUNK, .goal = 6, .pointer = POINT_TO_DUNGEON_PLACE_JUNK},
		{.kind = FIND_LOOT_NUMBER, .item = ALL_JUNK, .goal = 1},
	}},
	{"QUEST_TUT6", 300, {
		{.trigger = TUTORIAL_BUILD_TAVERN, .pointer = POINT_TO_FREE_CITY_FIELD},
		{.trigger = TUTORIAL_HIRE_EMPLOYEE_TAVERN, .pointer = POINT_TO_TAVERN_EMPLOYEE},
		{.kind = PRODUCE_NUMBER, .item = ALL_FOOD_AND_DRINKS, .goal = 12, .pointer = POINT_TO_TAVERN_PRODUCE},
	}},
	{"QUEST_TUT7", 300, {
		{.trigger = TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT, .pointer = POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT},
		{.trigger = TUTORIAL_IMPROVE_TAVERN_INVENTORY, .pointer = POINT_TO_TAVERN_EXPAND_INVENTORY},
	}},
	{"QUEST_TUT8", 300, {
		{.kind = INVITE_HEROES, .item = ALL, .goal = 3, .pointer = POINT_TO_SEND_UNICORN},
	}},
	{"QUEST_TUT9", 500, {
		{.trigger = TUTORIAL_FILL_SLOTS_IN_POTION_SHOP, .pointer = POINT_TO_POTION_SHOP_FILL_SLOTS},
		{.trigger = TUTORIAL_FILL_SLOTS_IN_TAVERN, .pointer = POINT_TO_TAVERN_FILL_SLOTS},
		{.trigger = TUTORIAL_FILL_SLOTS_IN_MONSTER_FARM, .pointer = POINT_TO_MONSTER_FARM_FILL_SLOTS},
		{.trigger = TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY, .pointer = POINT_TO_JUNK_FACTORY_FILL_SLOTS},
		{.trigger = TUTORIAL_FILL_SLOTS_IN_DUNGEON, .pointer = POINT_TO_DUNGEON_FILL_SLOTS},
	}},
	{"QUEST_TUT10", 2000, {
		{.kind = SELL_GOLD, .item = ALL, .goal = 250},
	}},
	{"QUEST_TUT11", 2500, {
		{.trigger = TUTORIAL_BUILD_ARMOR_SMITH, .pointer = POINT_TO_FREE_CITY_FIELD},
		{.kind = PRODUCE_NUMBER, .item = ALL_ARMORS, .goal = 2},
		{.kind = INVITE_HEROES, .item = ALL, .goal = 3, .pointer = POINT_TO_SEND_UNICORN},
		{.kind = SELL_GOLD, .item = ALL_ARMORS, .goal = 200},
	}},
	{"QUEST_TUT12", 2500, {
		{.kind = COLLECT_XP, .item = ALL, .goal = 750, .pointer = POINT_TO_IMPROVE_BUILDINGS},
	}},
	{"QUEST_TUT13", 8000, {
		{.trigger = TUTORIAL_OPEN_CHEST, .pointer = POINT_TO_TREASURE_ROOM},
		{.trigger = TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2, .pointer = POINT_TO_EMPLOYEE_TAB},
		{.trigger = TUTORIAL_BUILD_IMPROVED_ITEM, .pointer = POINT_TO_POTION_SHOP_PRODUCE},
	}},
};
