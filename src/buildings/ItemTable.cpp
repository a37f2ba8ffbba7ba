#include "buildings/ItemTable.h"

#include <algorithm>
#include <iterator>

using enum InventoryItem;
using MonsterSpecialEffect::BONE_FRACTURE, MonsterSpecialEffect::BURN, MonsterSpecialEffect::DISEASE;

// Language files know a kind by its own name.
#define NAMED(kind) kind, #kind

static constexpr ItemConstants Goods(InventoryItem kind, const char *key, const char *image, int stack, int basePrice,
		float destructionChance = 0, float drinkNeedChance = 0) {
	return {.kind = kind, .key = key, .image = image, .stack = stack, .basePrice = basePrice,
		.destructionChance = destructionChance, .drinkNeedChance = drinkNeedChance};
}

// What it can take, what its end brings the player, and how it hits.
static constexpr ItemConstants Monster(InventoryItem kind, const char *key, const char *image, int stack, float hp, float ap,
		float damage, MonsterSpecialEffect ailment = MonsterSpecialEffect::NONE, float ailmentChance = 0) {
	return {.kind = kind, .key = key, .image = image, .stack = stack, .monsterHP = hp, .monsterAP = ap,
		.monsterDamage = damage, .ailment = ailment, .ailmentChance = ailmentChance};
}

static constexpr ItemConstants Loot(InventoryItem kind, const char *key, const char *image, int stack, float ap) {
	return {.kind = kind, .key = key, .image = image, .stack = stack, .lootAP = ap};
}

static constexpr ItemConstants ITEMS[] = {
	Goods(NAMED(POTION_HEALTH), "Items/icon_shop_potion_red_112", 4, 20),
	Goods(NAMED(POTION_HEALTH_IMPROVED), "Items/icon_shop_potion_red_plus_112", 4, 24),
	Goods(NAMED(POTION_MANA), "Items/icon_shop_potion_blue_112", 4, 20),
	Goods(NAMED(POTION_MANA_IMPROVED), "Items/icon_shop_potion_blue_plus_112", 4, 24, 0, 0.25f),
	Goods(NAMED(POTION_STAMINA), "Items/icon_shop_potion_green_112", 4, 20),
	Goods(NAMED(POTION_STAMINA_IMPROVED), "Items/icon_shop_potion_green_plus_112", 4, 24, 0, 0.25f),
	Goods(NAMED(POTION_LEVEL_UP), "Items/icon_shop_potion_lvl_112", 2, 40),
	Goods(POTION_LOVE, "", "HeroCard/potion", 1, 100),
	Goods(NAMED(FOOD_MEAT), "Items/icon_shop_meat_112", 6, 20),
	Goods(NAMED(FOOD_MEAT_IMPROVED), "Items/icon_shop_meat_plus_112", 6, 24),
	Goods(NAMED(FOOD_SNACK), "Items/icon_shop_snack_112", 10, 10),
	Goods(NAMED(DRINK_BEER), "Items/icon_shop_beer_112", 6, 10),
	Goods(NAMED(DRINK_BEER_IMPROVED), "Items/icon_shop_beer_plus_112", 6, 12),
	Goods(NAMED(DRINK_BOOZE), "Items/icon_shop_drink_112", 10, 10),
	Goods(NAMED(WEAPON_SWORD), "Items/icon_shop_weapon_sword2_112", 1, 60),
	Goods(NAMED(WEAPON_SWORD_CURSED), "Items/icon_shop_weapon_sword_cursed_112", 1, 60, 0.28f),
	Goods(NAMED(WEAPON_AXE), "Items/icon_shop_weapon_axe_112", 1, 70),
	Goods(NAMED(WEAPON_AXE_CURSED), "Items/icon_shop_weapon_axe_cursed_112", 1, 70, 0.28f),
	Goods(NAMED(WEAPON_BOW), "Items/icon_shop_weapon_bow_112", 1, 80),
	Goods(NAMED(WEAPON_BOW_IMPROVED), "Items/icon_shop_weapon_bow_plus_a_112", 1, 100),
	Goods(NAMED(WEAPON_CROSSBOW), "Items/icon_shop_weapon_crossbow_112", 1, 80),
	Goods(NAMED(WEAPON_CROSSBOW_CURSED), "Items/icon_shop_weapon_crossbow_cursed_112", 1, 80),
	Goods(NAMED(STAFF_ICE), "Items/icon_shop_weapon_wand2_ice_112", 1, 100),
	Goods(NAMED(STAFF_FIRE), "Items/icon_shop_weapon_wand2_fire_112", 1, 100),
	Goods(NAMED(STAFF_LIGHTNING), "Items/icon_shop_weapon_wand2_blitz_112", 1, 120),
	Goods(NAMED(WEAPON_SWORD_IMPROVED), "Items/icon_shop_weapon_sword2_plus_112", 1, 100),
	Goods(NAMED(WEAPON_AXE_IMPROVED), "Items/icon_shop_weapon_axe_plus_112", 1, 100),
	Goods(NAMED(WEAPON_CROSSBOW_IMPROVED), "Items/icon_shop_weapon_crossbow_plus_112", 1, 100),
	Goods(NAMED(STAFF_ICE_CURSED), "Items/icon_shop_weapon_wand2_ice_cursed_112", 1, 100, 0.37f),
	Goods(NAMED(STAFF_FIRE_CURSED), "Items/icon_shop_weapon_wand2_fire_cursed_112", 1, 100, 0.37f),
	Goods(NAMED(ARMOR_LIGHT), "Items/icon_shop_armor1_112", 1, 100),
	Goods(NAMED(ARMOR_LIGHT_IMPROVED), "Items/icon_shop_armor2_plus_112", 1, 120),
	Goods(NAMED(ARMOR_MEDIUM), "Items/icon_shop_armor_silver1_112", 1, 120),
	Goods(NAMED(ARMOR_MEDIUM_IMPROVED), "Items/icon_shop_armor_silver_plus_112", 1, 140),
	Goods(NAMED(ARMOR_HEAVY), "Items/icon_shop_armor_gold1_112", 1, 140),
	Goods(NAMED(ARMOR_HEAVY_IMPROVED), "Items/icon_shop_armor_gold_plus_112", 1, 160),
	Goods(NAMED(ARMOR_LIGHT_CURSED), "Items/icon_shop_armor1_cursed_112", 1, 100, 0.37f),
	Goods(NAMED(ARMOR_MEDIUM_CURSED), "Items/icon_shop_armor_silver1_cursed_112", 1, 120, 0.37f),
	Goods(NAMED(ARMOR_HEAVY_CURSED), "Items/icon_shop_armor_gold1_cursed_112", 1, 140, 0.37f),
	Goods(NAMED(MAGIC_RING), "Items/icon_shop_magic_ring_112", 3, 50),
	Goods(NAMED(MAGIC_AMULET), "Items/icon_shop_magic_amulet_112", 3, 60),
	Goods(NAMED(TRAIN_MELEE), "Items/icon_shop_training_melee_112", 1, 80),
	Goods(NAMED(TRAIN_RANGED), "Items/icon_shop_training_range_112", 1, 90),
	Goods(NAMED(TRAIN_MAGIC), "Items/icon_shop_training_magic_112", 1, 100),
	Goods(NAMED(TRAIN_UNIVERSAL), "Items/icon_shop_training_universal_112", 1, 60),
	Goods(NAMED(CURE_DISEASE), "Items/icon_shop_heal_sick_112", 1, 60),
	Goods(NAMED(CURE_BONE_FRACTURE), "Items/icon_shop_heal_fracture_112", 1, 80),
	Goods(NAMED(CURE_BURN), "Items/icon_shop_heal_burn_112", 1, 100),
	Goods(NAMED(BLESSING_HUMAN), "Items/icon_shop_bless_humans_112", 1, 50),
	Goods(NAMED(BLESSING_ELF), "Items/icon_shop_bless_elves_112", 1, 50),
	Goods(NAMED(BLESSING_DWARF), "Items/icon_shop_bless_dwarfs_112", 1, 50),
	Goods(NAMED(BLESSING_ALL), "Items/icon_shop_bless_unicorn_112", 1, 50),
	Goods(NAMED(CURE_DISEASE_USED), "Items/icon_shop_heal_sick_used_112", 1, 60),
	Goods(NAMED(CURE_BONE_FRACTURE_USED), "Items/icon_shop_heal_fracture_used_112", 1, 80),
	Goods(NAMED(CURE_BURN_USED), "Items/icon_shop_heal_burn_used_112", 1, 100),
	Monster(NAMED(MONSTER_RAT), "Items/icon_shop_rat_112", 1, 25, 50, 5),
	Monster(NAMED(MONSTER_GOBLIN), "Items/icon_shop_goblin_112", 4, 50, 50, 10),
	Monster(NAMED(MONSTER_ORC), "Items/icon_shop_orc_112", 2, 125, 60, 25),
	Monster(NAMED(MONSTER_IMP), "Items/icon_shop_imp1_112", 4, 75, 50, 20),
	Monster(NAMED(MONSTER_SKELETON), "Items/icon_shop_skeleton_112", 3, 75, 50, 20, DISEASE, 0.4f),
	Monster(NAMED(MONSTER_SKELETON_IMPROVED), "Items/icon_shop_skeleton_plus_112", 3, 75, 50, 20, DISEASE, 0.6f),
	Monster(NAMED(MONSTER_ZOMBIE), "Items/icon_shop_zombie_112", 2, 125, 60, 20, DISEASE, 0.4f),
	Monster(NAMED(MONSTER_ZOMBIE_IMPROVED), "Items/icon_shop_zombie_plus_112", 2, 125, 60, 20, DISEASE, 0.6f),
	Monster(NAMED(MONSTER_MUMMY), "Items/icon_shop_mummy_112", 3, 100, 50, 20, DISEASE, 0.4f),
	Monster(NAMED(MONSTER_MUMMY_IMPROVED), "Items/icon_shop_mummy_plus_112", 3, 100, 50, 20, DISEASE, 0.6f),
	Monster(NAMED(MONSTER_GARGOYLE), "Items/icon_shop_gargoyle_112", 3, 100, 60, 25, BONE_FRACTURE, 0.4f),
	Monster(NAMED(MONSTER_GOLEM), "Items/icon_shop_golem_112", 2, 150, 70, 30, BONE_FRACTURE, 0.4f),
	Monster(NAMED(MONSTER_GOLEM_IMPROVED), "Items/icon_shop_golem_improved_112", 2, 150, 70, 30, BONE_FRACTURE, 0.6f),
	Monster(NAMED(MONSTER_TROLL), "Items/icon_shop_troll_112", 2, 125, 60, 25, BONE_FRACTURE, 0.4f),
	Monster(NAMED(MONSTER_FIRE_ELEMENT), "Items/icon_shop_fire_element_112", 4, 75, 50, 20, BURN, 0.4f),
	Monster(NAMED(MONSTER_FIRE_DEMON), "Items/icon_shop_fire_demon_112", 2, 100, 60, 30, BURN, 0.4f),
	Monster(NAMED(MONSTER_FIRE_DRAGON), "Items/icon_shop_fire_dragon_112", 1, 150, 80, 40, BURN, 0.4f),
	Monster(NAMED(MONSTER_FIRE_DRAGON_IMPROVED), "Items/icon_shop_fire_dragon_improved_112", 1, 150, 80, 40, BURN, 0.6f),
	Monster(NAMED(MONSTER_BOSS_ORC), "Items/icon_daily_boss_1c_112", 1, 250, 100, 25),
	Monster(NAMED(MONSTER_BOSS_MUMMY), "Items/icon_daily_boss_2c_112", 1, 250, 125, 25, DISEASE, 0.6f),
	Monster(NAMED(MONSTER_BOSS_GOLEM), "Items/icon_daily_boss_4c_112", 1, 300, 150, 30, BONE_FRACTURE, 0.6f),
	Monster(NAMED(MONSTER_BOSS_DRAGON), "Items/icon_daily_boss_3c_112", 1, 300, 175, 40, BURN, 0.6f),
	Monster(NAMED(MONSTER_BOSS_MUMMY_ADVANCED), "Items/icon_daily_boss_5c_112", 1, 350, 200, 40, DISEASE, 0.68f),
	Monster(NAMED(MONSTER_BOSS_GOLEM_ADVANCED), "Items/icon_daily_boss_6c_112", 1, 350, 200, 40, BONE_FRACTURE, 0.68f),
	Loot(NAMED(JUNK_GOBLET), "Items/icon_shop_loot1_112", 6, 20),
	Loot(NAMED(JUNK_CROWN), "Items/icon_shop_loot2_112", 6, 20),
	Loot(JUNK_RING, "", "HeroCard/potion", 1, 0),
	Loot(JUNK_AMULET, "", "HeroCard/potion", 1, 0),
	Loot(NAMED(JUNK_CHEST), "Items/icon_shop_loot3_112", 2, 40),
	Loot(NAMED(JUNK_CHEST_IMPROVED), "Items/icon_shop_loot4_112", 2, 50),
	Loot(NAMED(JUNK_GOLD_BAG), "Items/icon_shop_loot5_112", 6, 20),
	Loot(NAMED(JUNK_GOLD_BAG_IMPROVED), "Items/icon_shop_loot6_112", 6, 24),
	Loot(NAMED(JUNK_GIFT), "Items/icon_shop_present_2_112", 4, 50),
	Goods(NAMED(UNICORN_FOOD), "Items/icon_shop_candy_2_112", 1, 0),
};

// Whatever has no row is a single thing without a use.
static constexpr ItemConstants UNKNOWN = Goods(NONE, "", "HeroCard/potion", 1, 0);

const ItemConstants &GetItemConstants(InventoryItem kind) {
	const auto found = std::ranges::find(ITEMS, kind, &ItemConstants::kind);
	return found == std::end(ITEMS) ? UNKNOWN : *found;
}
