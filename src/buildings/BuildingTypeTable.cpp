#include "buildings/BuildingTypeData.h"

#include "buildings/BuildingBehaviorArmorSmith.h"
#include "buildings/BuildingBehaviorCastle.h"
#include "buildings/BuildingBehaviorDungeon.h"
#include "buildings/BuildingBehaviorEmpty.h"
#include "buildings/BuildingBehaviorFarm.h"
#include "buildings/BuildingBehaviorMagicShop.h"
#include "buildings/BuildingBehaviorPotionShop.h"
#include "buildings/BuildingBehaviorStatue.h"
#include "buildings/BuildingBehaviorTavern.h"
#include "buildings/BuildingBehaviorTemple.h"
#include "buildings/BuildingBehaviorTrainer.h"
#include "buildings/BuildingBehaviorWeaponSmith.h"
#include "buildings/BuildingData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum BuildingType;
using enum InventoryItem;
using BuildingGroup::DUNGEON, BuildingGroup::EMPTY, BuildingGroup::LOOT_FACTORY, BuildingGroup::MONSTER_FARM;

template <class T> static std::unique_ptr<BuildingBehavior> Make() {
	return std::make_unique<T>();
}

static const std::vector<MenuElement> SHOP_MENU = {
	MenuElement::INFO_HEADER, MenuElement::CUSTOMERS, MenuElement::INVENTORY, MenuElement::EMPLOYEES, MenuElement::SPECIAL};
static const std::vector<MenuElement> FARM_MENU = {
	MenuElement::INFO_HEADER, MenuElement::INVENTORY, MenuElement::AUTO_MOVE, MenuElement::EMPLOYEES, MenuElement::SPECIAL};

// So many more goods are made anew as soon as they are used up: 2, 4 or 10.
static SpecialRow MoreReproduction(int slots, const char *description) {
	static constexpr struct {
		int slots;
		const char *name, *icon;
	} SIZES[] = {{2, "SPECIAL_2X_PRODUCTION", "reproduce_plus_2"}, {4, "SPECIAL_4X_PRODUCTION", "reproduce_plus_4"},
		{10, "SPECIAL_10X_PRODUCTION", "reproduce_plus_10"}};
	const auto &size = *std::ranges::find(SIZES, slots, [](const auto &known) { return known.slots; });
	return {size.name, "", {{description, SpecialStyle::ADD_REPRODUCTION_SLOTS, static_cast<float>(slots), {}, size.icon}}};
}

// --- Dungeons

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
static BuildingTypeRow Dungeon(BuildingType type, const char *name, const char *picture, int minLevel, float priceFactor,
		float firstXP, float secondXP, SpecialRow second, SpecialRow fourth) {
	return {
		.type = type, .name = name, .group = DUNGEON, .makeBehavior = Make<BuildingBehaviorDungeon>,
		.needs = {HeroNeed::MONSTER}, .wish = [](HeroData *) { return Emote::NEED_FIGHT; }, .goods = "FOR_MONSTERS_AND_LOOT",
		.gfxFileName = picture, .minLevel = minLevel, .priceFactor = priceFactor, .serviceTime = 2,
		.menu = {MenuElement::INFO_HEADER, MenuElement::CUSTOMERS, MenuElement::INVENTORY, MenuElement::MONSTER_SELECT,
			MenuElement::LOOT_SELECT, MenuElement::SPECIAL},
		.specials = {MoreExperience("SPECIAL_DUNGEON_IMPROVED_XP_I", firstXP), std::move(second),
			MoreExperience("SPECIAL_DUNGEON_IMPROVED_XP_II", secondXP), std::move(fourth), STRONGEST_SPECIAL},
	};
}

// --- Farms

// All monster farms offer the same improvements, and one that suits their family.
static std::vector<SpecialRow> MonsterSpecials(const std::array<const char *, 3> &descriptions,
		const std::array<SpecialFunctionRow, 3> &own) {
	static constexpr const char *HEALTH_ICON = "monster_health", *XP_ICON = "monster_AP";
	return {
		MoreReproduction(2, "SPECIAL_MONSTER_2X_PRODUCTION_DESC"),
		{"SPECIAL_MONSTER_IMPROVED_I", descriptions[0], {own[0],
			{"SPECIAL_MONSTER_HP_20", SpecialStyle::PRODUCTION_ADD_MONSTER_HP, 0.2f, {}, HEALTH_ICON},
			{"SPECIAL_MONSTER_AP_20", SpecialStyle::PRODUCTION_ADD_MONSTER_AP, 0.2f, {}, XP_ICON}}},
		{"SPECIAL_MONSTER_IMPROVED_II", descriptions[1], {own[1],
			{"SPECIAL_MONSTER_HP_25", SpecialStyle::PRODUCTION_ADD_MONSTER_HP, 0.25f, {}, HEALTH_ICON},
			{"SPECIAL_MONSTER_AP_25", SpecialStyle::PRODUCTION_ADD_MONSTER_AP, 0.25f, {}, XP_ICON}}},
		{"SPECIAL_MONSTER_IMPROVED_III", descriptions[2], {own[2],
			{"SPECIAL_MONSTER_HP_30", SpecialStyle::PRODUCTION_ADD_MONSTER_HP, 0.3f, {}, HEALTH_ICON},
			{"SPECIAL_MONSTER_AP_30", SpecialStyle::PRODUCTION_ADD_MONSTER_AP, 0.3f, {}, XP_ICON}}},
		MoreReproduction(10, "SPECIAL_MONSTER_10X_PRODUCTION_DESC"),
	};
}

static std::array<SpecialFunctionRow, 3> SameThrice(const SpecialFunctionRow &function) {
	return {function, function, function};
}

// --- Others

static BuildingTypeRow Ruins(BuildingType type) {
	return {.type = type, .name = "", .group = EMPTY, .makeBehavior = Make<BuildingBehaviorEmpty>, .gfxFileName = "",
		.minLevel = 0, .priceFactor = 0, .menu = {}};
}

// Each of the castle's specials lets one more hero into town.
static const SpecialRow EXTRA_HERO = {
	"SPECIAL_CASTLE_EXTRA_HERO", "", {{"SPECIAL_CASTLE_EXTRA_HERO_DESC", SpecialStyle::ADD_HERO, 1, {}, "hero_plus"}}};

static const BuildingTypeRow TYPES[] = {
	Ruins(EMPTY_CITY),
	Ruins(EMPTY_DUNGEON),
	Ruins(EMPTY_OUTSIDE),
	{
		.type = POTION_SHOP, .name = "POTION_SHOP", .makeBehavior = Make<BuildingBehaviorPotionShop>,
		.needs = {HeroNeed::HEALTH_POTION, HeroNeed::MANA_POTION, HeroNeed::STAMINA_POTION, HeroNeed::XP_POTION},
		.wish = HeroManager::GetPotionShopEmote, .goods = "FOR_POTIONS", .cardColor = 0x01cfff, .cardOrder = 0,
		.gfxFileName = "objects_buildings_potion_v2", .cloudFileName = "effects_potion_cloud_0", .cloudVariations = 3,
		.chain = {-4, 18}, .chainScale = 0.725f,
		.minLevel = 1, .priceFactor = 1, .serviceTime = 3, .menu = SHOP_MENU,
		.specials = {
			{"SPECIAL_POTION_SHOP_S1", "", {{"SPECIAL_POTION_SHOP_S1_DESC", SpecialStyle::ADD_STACKSIZE, 1,
				{POTION_MANA, POTION_MANA_IMPROVED, POTION_HEALTH, POTION_HEALTH_IMPROVED, POTION_STAMINA,
					POTION_STAMINA_IMPROVED}, "production_plus"}}},
			MoreReproduction(4, "SPECIAL_POTIONS_4X_PRODUCTION_DESC"),
			{"SPECIAL_POTION_SHOP_S3", "", {{"SPECIAL_POTION_SHOP_S3_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {},
				"production_speed"}}},
			{"SPECIAL_POTION_SHOP_S4", "", {{"SPECIAL_POTION_SHOP_S4_DESC", SpecialStyle::EVENT_HEALTH_PANIC, 600, {},
				"potion"}}},
			MoreReproduction(10, "SPECIAL_POTIONS_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = TAVERN, .name = "TAVERN", .makeBehavior = Make<BuildingBehaviorTavern>,
		.needs = {HeroNeed::DRINK, HeroNeed::EAT}, .wish = HeroManager::GetTavernEmote, .goods = "FOR_FOOD",
		.cardColor = 0xf0573b, .cardOrder = 10,
		.gfxFileName = "objects_buildings_Gasthaus", .cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1,
		.chimney = {-20, 240, 0}, .glow = {48, 240}, .chainScale = 0.625f,
		.minLevel = 2, .priceFactor = 1, .serviceTime = 2.5f, .menu = SHOP_MENU,
		.specials = {
			{"SPECIAL_TAVERN_S1", "", {{"SPECIAL_TAVERN_S1_DESC", SpecialStyle::ADD_STACKSIZE, 2,
				{DRINK_BEER, DRINK_BEER_IMPROVED, FOOD_MEAT, FOOD_MEAT_IMPROVED}, "production_plus_2"}}},
			MoreReproduction(4, "SPECIAL_ITEMS_4X_PRODUCTION_DESC"),
			{"SPECIAL_TAVERN_S3", "", {{"SPECIAL_TAVERN_S3_DESC", SpecialStyle::EVENT_BACON_FLAVOR, 0, {}, "hungry"}}},
			{"SPECIAL_TAVERN_S4", "", {{"SPECIAL_TAVERN_S4_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {},
				"production_speed"}}},
			MoreReproduction(10, "SPECIAL_ITEMS_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = ARMOR_SMITH, .name = "ARMOR_SMITH", .makeBehavior = Make<BuildingBehaviorArmorSmith>,
		.needs = {HeroNeed::ARMOR}, .wish = HeroManager::GetArmorEmote, .goods = "FOR_ARMOR",
		.cardColor = 0xff9311, .cardOrder = 20,
		.gfxFileName = "objects_buildings_Ruestungen", .cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1,
		.chainScale = 0.65f,
		.minLevel = 3, .priceFactor = 2, .timeFactor = 1.5f, .menu = SHOP_MENU,
		.specials = {
			MoreReproduction(2, "SPECIAL_ARMOR_2X_PRODUCTION_DESC"),
			{"SPECIAL_ARMOR_FAST_PRODUCTION", "", {{"SPECIAL_ARMOR_FAST_PRODUCTION_DESC",
				SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {}, "production_speed"}}},
			{"SPECIAL_ARMOR_CURSE", "", {{"SPECIAL_ARMOR_CURSE_DESC", SpecialStyle::EVENT_ARMOR_CURSE, 600, {}, "curse_2"}}},
			{"SPECIAL_ARMOR_DOUBLE", "", {{"SPECIAL_ARMOR_DOUBLE_DESC", SpecialStyle::ADD_STACKSIZE, 1,
				{ARMOR_LIGHT, ARMOR_LIGHT_CURSED, ARMOR_LIGHT_IMPROVED, ARMOR_MEDIUM, ARMOR_MEDIUM_CURSED,
					ARMOR_MEDIUM_IMPROVED, ARMOR_HEAVY, ARMOR_HEAVY_CURSED, ARMOR_HEAVY_IMPROVED}, "production_plus"}}},
			MoreReproduction(10, "SPECIAL_ARMOR_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = WEAPON_SMITH, .name = "WEAPON_SMITH", .makeBehavior = Make<BuildingBehaviorWeaponSmith>,
		.needs = {HeroNeed::WEAPON}, .wish = HeroManager::GetWeaponEmote, .goods = "FOR_WEAPONS",
		.cardColor = 0xff042e, .cardOrder = 30,
		.gfxFileName = "objects_buildings_Waffenschmiede",
		.animation = {.strips = {"animation_buildings_Waffenschmiede"}, .secondsPerFrame = 0.1f},
		.cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1, .glow = {-32, 252}, .chainScale = 0.635f,
		.minLevel = 5, .priceFactor = 2, .timeFactor = 1.5f, .menu = SHOP_MENU,
		.specials = {
			MoreReproduction(2, "SPECIAL_PRODUCTION_2X_WEAPON_DESC"),
			{"SPECIAL_WEAPON_SMITH_S2", "", {{"SPECIAL_WEAPON_SMITH_S2_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f,
				{}, "production_speed"}}},
			{"SPECIAL_WEAPON_SMITH_S3", "", {{"SPECIAL_WEAPON_SMITH_S3_DESC", SpecialStyle::ADD_STACKSIZE, 1,
				{WEAPON_AXE, WEAPON_AXE_IMPROVED, WEAPON_AXE_CURSED, WEAPON_SWORD, WEAPON_SWORD_IMPROVED,
					WEAPON_SWORD_CURSED, WEAPON_BOW, WEAPON_BOW_IMPROVED, WEAPON_CROSSBOW, WEAPON_CROSSBOW_IMPROVED,
					WEAPON_CROSSBOW_CURSED}, "production_plus"}}},
			{"SPECIAL_WEAPON_SMITH_S4", "", {{"SPECIAL_WEAPON_SMITH_S4_DESC", SpecialStyle::EVENT_WEAPON_CHECK, 0, {},
				"sword"}}},
			MoreReproduction(10, "SPECIAL_PRODUCTION_10X_WEAPON_DESC"),
		},
	},
	{
		.type = MAGIC_SHOP, .name = "MAGIC_SHOP", .makeBehavior = Make<BuildingBehaviorMagicShop>,
		.needs = {HeroNeed::WEAPON, HeroNeed::RING, HeroNeed::AMULET}, .wish = HeroManager::GetMagicEmote,
		.goods = "FOR_MAGIC_STAFFS", .cardColor = 0xd52bae, .cardOrder = 40,
		.gfxFileName = "objects_buildings_zauber", .offsetY = 24,
		.cloudFileName = "effects_magic_cloud_0", .cloudVariations = 3, .chimney = {0, 160, 0},
		.glow = {24, 248}, .chain = {0, 18}, .chainScale = 0.675f,
		.minLevel = 5, .priceFactor = 2, .timeFactor = 1.5f, .menu = SHOP_MENU,
		.specials = {
			MoreReproduction(2, "SPECIAL_ITEMS_2X_PRODUCTION_DESC"),
			{"SPECIAL_MAGIC_SHOP_S2", "", {{"SPECIAL_MAGIC_SHOP_S2_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {},
				"production_speed"}}},
			{"SPECIAL_MAGIC_SHOP_S3", "", {{"SPECIAL_MAGIC_SHOP_S3_DESC", SpecialStyle::ADD_STACKSIZE, 1,
				{STAFF_FIRE, STAFF_FIRE_CURSED, STAFF_ICE, STAFF_ICE_CURSED, STAFF_LIGHTNING}, "production_plus"}}},
			{"SPECIAL_MAGIC_SHOP_S4", "", {{"SPECIAL_MAGIC_SHOP_S4_DESC", SpecialStyle::EVENT_MAGIC_CHECK, 600, {},
				"wand"}}},
			MoreReproduction(10, "SPECIAL_ITEMS_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = TEMPLE, .name = "TEMPLE", .makeBehavior = Make<BuildingBehaviorTemple>,
		.needs = {HeroNeed::BLESSING, HeroNeed::HEAL_DISEASE, HeroNeed::HEAL_BONE_FRACTURE, HeroNeed::HEAL_BURN},
		.wish = HeroManager::GetTempleEmote, .goods = "FOR_CURE", .cardColor = 0x2d2aff, .cardOrder = 50,
		.gfxFileName = "objects_buildings_priester", .offsetY = 12, .chain = {0, -20}, .chainScale = 0.75f,
		.minLevel = 7, .priceFactor = 3, .timeFactor = 2, .menu = SHOP_MENU,
		.specials = {
			MoreReproduction(2, "SPECIAL_CURE_2X_PRODUCTION_DESC"),
			{"SPECIAL_TEMPLE_S2", "SPECIAL_TEMPLE_S2_DESC", {
				{"SPECIAL_TEMPLE_S2_A", SpecialStyle::POST_NEED_CURE_HEALTH_POTION, 0.5f, {}, "potion"},
				{"SPECIAL_TEMPLE_S2_B", SpecialStyle::POST_NEED_CURE_MANA_STAMINA_POTION, 0.5f, {}, "potion"}}},
			{"SPECIAL_TEMPLE_S3", "", {{"SPECIAL_TEMPLE_S3_DESC", SpecialStyle::ADD_STACKSIZE, 1,
				{BLESSING_ALL, BLESSING_HUMAN, BLESSING_ELF, BLESSING_DWARF}, "production_plus"}}},
			{"SPECIAL_TEMPLE_S4", "", {{"SPECIAL_TEMPLE_S4_DESC", SpecialStyle::EVENT_HYPOCHONDER, 0, {}, "sickness"}}},
			MoreReproduction(10, "SPECIAL_CURE_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = TRAINER, .name = "TRAINER", .makeBehavior = Make<BuildingBehaviorTrainer>, .needs = {HeroNeed::TRAINING},
		.wish = HeroManager::GetTrainingEmote, .goods = "FOR_TRAINING", .cardColor = 0x9600f3, .cardOrder = 60,
		.gfxFileName = "objects_buildings_trainer", .goldHeight = 140, .glow = {0, 264}, .chain = {0, 16},
		.chainScale = 0.65f,
		.minLevel = 9, .priceFactor = 3, .timeFactor = 2, .serviceTime = 8, .menu = SHOP_MENU,
		.specials = {
			MoreReproduction(2, "SPECIAL_ITEMS_2X_PRODUCTION_DESC"),
			{"SPECIAL_TRAINER_S2", "", {{"SPECIAL_TRAINER_S2_DESC", SpecialStyle::IMPROVE_SERVICE_TIME, 0.5f, {},
				"service_speed"}}},
			{"SPECIAL_TRAINER_S3", "", {{"SPECIAL_TRAINER_S3_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {},
				"production_speed"}}},
			{"SPECIAL_TRAINER_S4", "", {{"SPECIAL_TRAINER_S4_DESC", SpecialStyle::EVENT_XP_BOOST, 0, {}, "XP_2"}}},
			MoreReproduction(10, "SPECIAL_ITEMS_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = STATUE, .name = "STATUE", .makeBehavior = Make<BuildingBehaviorStatue>,
		.gfxFileName = "objects_buildings_statue", .offsetY = 32, .minLevel = 14, .priceFactor = 10,
		.menu = {MenuElement::INFO_HEADER, MenuElement::STATUE_SELECT, MenuElement::STATUE_OFFER, MenuElement::ACHIEVEMENTS},
	},
	{
		.type = CASTLE, .name = "CASTLE", .makeBehavior = Make<BuildingBehaviorCastle>,
		.cardColor = 0xffef40, .cardOrder = 0,
		.gfxFileName = "objects_buildings_schloss", .offsetY = 8,
		.animation = {.strips = {"objects_castle_flag"}, .secondsPerFrame = 0.3f, .place = {-1, -10}},
		.minLevel = 20, .priceFactor = 25,
		.menu = {MenuElement::INFO_HEADER, MenuElement::EMPLOYEES, MenuElement::SPECIAL},
		.specials = {EXTRA_HERO, EXTRA_HERO, EXTRA_HERO, EXTRA_HERO, EXTRA_HERO},
	},
	Dungeon(DUNGEON_1, "DUNGEON_1", "objects_buildings_dungeon_1", 1, 1, 0.1f, 0.15f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_1_S3_DESC", {
			{"SPECIAL_DUNGEON_1_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, 0.1f, UNDEAD, "sickness"},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_1_S4_DESC", {
			{"SPECIAL_DUNGEON_1_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, GOBLINS, DAMAGE_ICON},
			{"SPECIAL_DUNGEON_1_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, UNDEAD, DAMAGE_ICON}}}),
	Dungeon(DUNGEON_2, "DUNGEON_2", "objects_buildings_dungeon_2", 8, 2, 0.15f, 0.2f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_2_S3_DESC", {
			{"SPECIAL_DUNGEON_2_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, 0.2f, STONE, FRACTURE_ICON},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_2_S4_DESC", {
			{"SPECIAL_DUNGEON_2_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, 0.3f, UNDEAD, SICK_ICON},
			{"SPECIAL_DUNGEON_2_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, STONE, DAMAGE_ICON}}}),
	Dungeon(DUNGEON_3, "DUNGEON_3", "objects_buildings_dungeon_3", 12, 3, 0.2f, 0.25f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_3_S3_DESC", {
			{"SPECIAL_DUNGEON_3_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BURN, 0.25f, FIRE, BURN_ICON},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_3_S4_DESC", {
			{"SPECIAL_DUNGEON_3_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, 0.35f, STONE, FRACTURE_ICON},
			{"SPECIAL_DUNGEON_3_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.25f, FIRE, DAMAGE_ICON}}}),
	Dungeon(DUNGEON_4, "DUNGEON_4", "objects_buildings_dungeon_4", 16, 5, 0.25f, 0.3f,
		{"SPECIAL_DUNGEON_IMPROVED_I", "SPECIAL_DUNGEON_4_S3_DESC", {
			{"SPECIAL_DUNGEON_4_S3_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, 0.25f, GOBLINS, SICK_ICON},
			{"SPECIAL_DUNGEON_4_S3_B", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, 0.25f, GOBLINS, FRACTURE_ICON},
			ALL_HIT_HARDER}},
		{"SPECIAL_DUNGEON_IMPROVED_II", "SPECIAL_DUNGEON_4_S4_DESC", {
			{"SPECIAL_DUNGEON_4_S4_A", SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BURN, 0.4f, FIRE, BURN_ICON},
			{"SPECIAL_DUNGEON_4_S4_B", SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, 0.3f, GOBLINS, DAMAGE_ICON}}}),
	// Each dungeon draws on two farms, and each farm feeds two dungeons. Loot goes everywhere.
	{
		.type = GOBLIN_FARM, .name = "GOBLIN_FARM", .group = MONSTER_FARM, .makeBehavior = Make<BuildingBehaviorFarm>,
		.dungeons = BuildingData::AUTO_MOVE_DUNGEON1 | BuildingData::AUTO_MOVE_DUNGEON4, .goods = "FOR_MONSTER",
		.cardColor = 0xd67443, .cardOrder = 200,
		.gfxFileName = "objects_buildings_goblinfarm", .offsetY = -24,
		.animation = {{"kv_animation_monsterfarm_skull_01", "kv_animation_monsterfarm_bone_01"}, 0.1f, {0, 68}, 5, 15},
		.minLevel = 1, .priceFactor = 1, .menu = FARM_MENU,
		.specials = MonsterSpecials({"SPECIAL_MONSTER_FARM_I", "SPECIAL_MONSTER_FARM_II", "SPECIAL_MONSTER_FARM_III"},
			{{{"SPECIAL_DUNGEON_DMG_20", SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE, 0.2f, {}, DAMAGE_ICON},
				{"SPECIAL_DUNGEON_DMG_25", SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE, 0.25f, {}, DAMAGE_ICON},
				{"SPECIAL_DUNGEON_DMG_30", SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE, 0.3f, {}, DAMAGE_ICON}}}),
	},
	{
		.type = JUNK_FACTORY, .name = "JUNK_FACTORY", .group = LOOT_FACTORY, .makeBehavior = Make<BuildingBehaviorFarm>,
		.dungeons = BuildingData::AUTO_MOVE_DUNGEON1 | BuildingData::AUTO_MOVE_DUNGEON2 | BuildingData::AUTO_MOVE_DUNGEON3
			| BuildingData::AUTO_MOVE_DUNGEON4,
		.goods = "FOR_LOOT", .cardColor = 0x97c230, .cardOrder = 100,
		.gfxFileName = "objects_buildings_ramschfabrik",
		.animation = {.strips = {"animation_buildings_ramschfabrik"}, .secondsPerFrame = 0.2f},
		.cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1, .chimney = {60, 250, 0},
		.minLevel = 2, .priceFactor = 1, .menu = FARM_MENU,
		.specials = {
			MoreReproduction(2, "SPECIAL_ITEMS_2X_PRODUCTION_DESC"),
			{"SPECIAL_JUNK_FACTORY_S2", "", {{"SPECIAL_JUNK_FACTORY_S2_DESC", SpecialStyle::ADD_STACKSIZE, 2,
				{JUNK_CROWN, JUNK_GOBLET, JUNK_GOLD_BAG, JUNK_GOLD_BAG_IMPROVED}, "production_plus_2"}}},
			{"SPECIAL_JUNK_FACTORY_S3", "", {{"SPECIAL_JUNK_FACTORY_S3_DESC", SpecialStyle::PRODUCTION_ADD_LOOT_AP,
				0.25f, {}, "treasure_AP"}}},
			{"SPECIAL_JUNK_FACTORY_S4", "", {{"SPECIAL_JUNK_FACTORY_S4_DESC", SpecialStyle::ADD_STACKSIZE, 1,
				{JUNK_CHEST, JUNK_CHEST_IMPROVED}, "production_plus"}}},
			MoreReproduction(10, "SPECIAL_ITEMS_10X_PRODUCTION_DESC"),
		},
	},
	{
		.type = GRAVEYARD, .name = "GRAVEYARD", .group = MONSTER_FARM, .makeBehavior = Make<BuildingBehaviorFarm>,
		.dungeons = BuildingData::AUTO_MOVE_DUNGEON1 | BuildingData::AUTO_MOVE_DUNGEON2, .goods = "FOR_UNDEAD_MONSTER",
		.cardColor = 0x8b4893, .cardOrder = 210,
		.gfxFileName = "objects_buildings_Friedhof", .offsetY = -16,
		.cloudFileName = "fx_Bodennebel_0", .cloudVariations = 2,
		.minLevel = 4, .priceFactor = 2, .menu = FARM_MENU,
		.specials = MonsterSpecials(
			{"SPECIAL_MONSTER_GRAVEYARD_I", "SPECIAL_MONSTER_GRAVEYARD_II", "SPECIAL_MONSTER_GRAVEYARD_III"},
			SameThrice({"SPECIAL_DUNGEON_MONSTER_SICK_10", SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_DISEASE, 0.1f, {},
				SICK_ICON})),
	},
	{
		.type = QUARRY, .name = "QUARRY", .group = MONSTER_FARM, .makeBehavior = Make<BuildingBehaviorFarm>,
		.dungeons = BuildingData::AUTO_MOVE_DUNGEON2 | BuildingData::AUTO_MOVE_DUNGEON3, .goods = "FOR_STONE_MONSTER",
		.cardColor = 0x525cc7, .cardOrder = 220,
		.gfxFileName = "objects_buildings_steinmetz", .offsetY = -8,
		.minLevel = 10, .priceFactor = 3, .timeFactor = 1.5f, .menu = FARM_MENU,
		.specials = MonsterSpecials({"SPECIAL_MONSTER_QUARRY_I", "SPECIAL_MONSTER_QUARRY_II", "SPECIAL_MONSTER_QUARRY_III"},
			SameThrice({"SPECIAL_DUNGEON_MONSTER_FRACTURE_10", SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_BONE_BREAK,
				0.1f, {}, FRACTURE_ICON})),
	},
	{
		.type = FIRE_PIT, .name = "FIRE_PIT", .group = MONSTER_FARM, .makeBehavior = Make<BuildingBehaviorFarm>,
		.dungeons = BuildingData::AUTO_MOVE_DUNGEON3 | BuildingData::AUTO_MOVE_DUNGEON4, .goods = "FOR_FIRE_MONSTER",
		.cardColor = 0xad3d3d, .cardOrder = 230,
		.gfxFileName = "objects_buildings_lava", .offsetY = -16,
		.animation = {{"kv_animation_flammenschmiede_bubble_01"}, 0.1f, {0, 200}, 0.6f, 1.1f},
		.cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1, .chimney = {0, 210, 0},
		.minLevel = 12, .priceFactor = 5, .timeFactor = 2, .menu = FARM_MENU,
		.specials = MonsterSpecials(
			{"SPECIAL_MONSTER_FIRE_PIT_I", "SPECIAL_MONSTER_FIRE_PIT_II", "SPECIAL_MONSTER_FIRE_PIT_III"},
			SameThrice({"SPECIAL_DUNGEON_MONSTER_BURN_10", SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_BURN, 0.1f, {},
				BURN_ICON})),
	},
};
static_assert(std::size(TYPES) == static_cast<size_t>(MAX), "Each type of building has its row");

std::span<const BuildingTypeRow> GetBuildingTypeRows() {
	return TYPES;
}

// Heroes ask this of every building each time they look for a way, so nothing is searched then.
static const auto ROW_OF_TYPE = [] {
	std::array<const BuildingTypeRow *, std::size(TYPES)> rows{};
	for(const BuildingTypeRow &row : TYPES)
		rows[static_cast<size_t>(row.type)] = &row;
	return rows;
}();

const BuildingTypeRow &GetBuildingTypeRow(BuildingType type) {
	const auto number = static_cast<size_t>(type);
	return number < ROW_OF_TYPE.size() ? *ROW_OF_TYPE[number] : TYPES[0];
}
