#include "buildings/DungeonTypes.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/Special.h"
#include "buildings/SpecialFunction.h"
#include "employees/EmployeeData.h"
#include "shell/Placeholders.h"

#include <cmath>

using enum InventoryItem;

static const std::vector<InventoryItem> GOBLINS = {MONSTER_GOBLIN, MONSTER_ORC, MONSTER_IMP};
static const std::vector<InventoryItem> UNDEAD = {
	MONSTER_ZOMBIE, MONSTER_ZOMBIE_IMPROVED, MONSTER_SKELETON, MONSTER_SKELETON_IMPROVED, MONSTER_MUMMY,
	MONSTER_MUMMY_IMPROVED};
static const std::vector<InventoryItem> STONE = {MONSTER_GARGOYLE, MONSTER_GOLEM, MONSTER_GOLEM_IMPROVED, MONSTER_TROLL};
static const std::vector<InventoryItem> FIRE = {
	MONSTER_FIRE_DEMON, MONSTER_FIRE_ELEMENT, MONSTER_FIRE_DRAGON, MONSTER_FIRE_DRAGON_IMPROVED};

static constexpr const char *DAMAGE_ICON = "monster_damage";
static constexpr const char *SICK_ICON = "heal_sick";
static constexpr const char *FRACTURE_ICON = "heal_fracture";
static constexpr const char *BURN_ICON = "heal_burn";
static const SpecialFunctionRow ALL_HIT_HARDER = {
	"SPECIAL_DUNGEON_S3_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.2f, {}, DAMAGE_ICON};

// More experience from monsters, or twice as much more from loot.
static SpecialRow MoreExperience(const char *name, float monsters) {
	return {name, "SPECIAL_DUNGEON_IMPROVED_XP_DESC", {
		{"SPECIAL_DUNGEON_IMPROVED_XP_A", SpecialStyle::DUNGEON_ADD_MONSTER_AP, monsters, {}, "monster_AP"},
		{"SPECIAL_DUNGEON_IMPROVED_XP_B", SpecialStyle::DUNGEON_ADD_LOOT_AP, 2 * monsters, {}, "treasure_AP"}}};
}

static const SpecialRow STRONGEST_SPECIAL = {"SPECIAL_DUNGEON_IMPROVED_III", "SPECIAL_DUNGEON_IMPROVED_III_DESC", {
	{"SPECIAL_DUNGEON_IMPROVED_III_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_ARMOR_BREAK, 0.1f, {}, "curse_3"},
	{"SPECIAL_DUNGEON_IMPROVED_III_B", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_WEAPON_BREAK, 0.1f, {}, "weapons_cursed"},
	{"SPECIAL_DUNGEON_IMPROVED_III_C", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_SECOND_ATTACK, 0.25f, {}, "fight_twice_2"}}};

// The first and the third special are the same for all, but for their size; so is the last.
static BuildingTypeRow Dungeon(BuildingType type, const char *picture, int minLevel, float priceFactor, float firstXP,
		float secondXP, SpecialRow second, SpecialRow fourth) {
	return {
		.type = type, .group = BuildingGroup::DUNGEON, .gfxFileName = picture, .minLevel = minLevel,
		.priceFactor = priceFactor, .serviceTime = 2,
		.menu = {MenuElement::INFO_HEADER, MenuElement::CUSTOMERS, MenuElement::INVENTORY, MenuElement::MONSTER_SELECT,
			MenuElement::LOOT_SELECT, MenuElement::SPECIAL},
		.specials = {MoreExperience("SPECIAL_DUNGEON_IMPROVED_XP_I", firstXP), std::move(second),
			MoreExperience("SPECIAL_DUNGEON_IMPROVED_XP_II", secondXP), std::move(fourth), STRONGEST_SPECIAL},
	};
}

static const BuildingTypeRow DUNGEONS[] = {
	Dungeon(BuildingType::DUNGEON_1, "objects_buildings_dungeon_1", 1, 1, 0.1f, 0.15f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_1_S3_DESC", {
			{"SPECIAL_DUNGEON_1_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, 0.1f, UNDEAD, "sickness"},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_1_S4_DESC", {
			{"SPECIAL_DUNGEON_1_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, GOBLINS, DAMAGE_ICON},
			{"SPECIAL_DUNGEON_1_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, UNDEAD, DAMAGE_ICON}}}),
	Dungeon(BuildingType::DUNGEON_2, "objects_buildings_dungeon_2", 8, 2, 0.15f, 0.2f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_2_S3_DESC", {
			{"SPECIAL_DUNGEON_2_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, 0.2f, STONE, FRACTURE_ICON},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_2_S4_DESC", {
			{"SPECIAL_DUNGEON_2_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, 0.3f, UNDEAD, SICK_ICON},
			{"SPECIAL_DUNGEON_2_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, STONE, DAMAGE_ICON}}}),
	Dungeon(BuildingType::DUNGEON_3, "objects_buildings_dungeon_3", 12, 3, 0.2f, 0.25f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_3_S3_DESC", {
			{"SPECIAL_DUNGEON_3_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BURN, 0.25f, FIRE, BURN_ICON},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_3_S4_DESC", {
			{"SPECIAL_DUNGEON_3_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, 0.35f, STONE, FRACTURE_ICON},
			{"SPECIAL_DUNGEON_3_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, FIRE, DAMAGE_ICON}}}),
	Dungeon(BuildingType::DUNGEON_4, "objects_buildings_dungeon_4", 16, 5, 0.25f, 0.3f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_4_S3_DESC", {
			{"SPECIAL_DUNGEON_4_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, 0.25f, GOBLINS, SICK_ICON},
			{"SPECIAL_DUNGEON_4_S3_B", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, 0.25f, GOBLINS, FRACTURE_ICON},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_4_S4_DESC", {
			{"SPECIAL_DUNGEON_4_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BURN, 0.4f, FIRE, BURN_ICON},
			{"SPECIAL_DUNGEON_4_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.3f, GOBLINS, DAMAGE_ICON}}}),
};

static void FillInPercentages(Special &special) {
	const auto fill = [&](std::string &text) {
		for(const auto &[placeholder, function] : {std::pair("$NUMBER1", 0), std::pair("$NUMBER2", 1)})
			text = Fill(text, placeholder, static_cast<int>(std::lround(special.specialFunctions[function]->value * 100)));
	};
	fill(special.additionalDescription);
	for(const std::shared_ptr<SpecialFunction> &function : special.specialFunctions)
		fill(function->description);
}

void ApplyDungeonType(BuildingData &building, BuildingType type) {
	ApplyTypeData(building, DUNGEONS[static_cast<int>(type) - static_cast<int>(BuildingType::DUNGEON_1)]);
	building.purchasePrice *= 2;
	building.UpdateMaxCombatTime();
	FillInPercentages(*building.specials[0]);
	FillInPercentages(*building.specials[2]);
}
