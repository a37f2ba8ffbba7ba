#include "buildings/BuildingBehaviorFarm.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"

#include <algorithm>

using enum InventoryItem;

struct FarmRow {
	// What it makes, as the inventory section says it.
	const char *use;
	BuildingTypeRow type;
};

static constexpr const char *HEALTH_ICON = "monster_health";
static constexpr const char *XP_ICON = "monster_AP";
static constexpr const char *DAMAGE_ICON = "monster_damage";

// All monster farms offer the same improvements, and one that suits their family.
static std::vector<SpecialRow> MonsterSpecials(const std::array<const char *, 3> &descriptions,
		const std::array<SpecialFunctionRow, 3> &own) {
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

static const std::vector<MenuElement> MENU = {
	MenuElement::INFO_HEADER, MenuElement::INVENTORY, MenuElement::AUTO_MOVE, MenuElement::EMPLOYEES, MenuElement::SPECIAL};

static const FarmRow FARMS[] = {
	{"FOR_MONSTER", {
		.type = BuildingType::GOBLIN_FARM, .group = BuildingGroup::MONSTER_FARM,
		.gfxFileName = "objects_buildings_goblinfarm", .minLevel = 1, .priceFactor = 1, .offsetY = -24, .menu = MENU,
		.specials = MonsterSpecials({"SPECIAL_MONSTER_FARM_I", "SPECIAL_MONSTER_FARM_II", "SPECIAL_MONSTER_FARM_III"},
			{{{"SPECIAL_DUNGEON_DMG_20", SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE, 0.2f, {}, DAMAGE_ICON},
				{"SPECIAL_DUNGEON_DMG_25", SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE, 0.25f, {}, DAMAGE_ICON},
				{"SPECIAL_DUNGEON_DMG_30", SpecialStyle::PRODUCTION_ADD_MONSTER_DAMAGE, 0.3f, {}, DAMAGE_ICON}}}),
	}},
	{"FOR_UNDEAD_MONSTER", {
		.type = BuildingType::GRAVEYARD, .group = BuildingGroup::MONSTER_FARM, .gfxFileName = "objects_buildings_Friedhof",
		.cloudFileName = "fx_Bodennebel_0", .cloudVariations = 2, .minLevel = 4, .priceFactor = 2, .offsetY = -16,
		.menu = MENU,
		.specials = MonsterSpecials(
			{"SPECIAL_MONSTER_GRAVEYARD_I", "SPECIAL_MONSTER_GRAVEYARD_II", "SPECIAL_MONSTER_GRAVEYARD_III"},
			SameThrice({"SPECIAL_DUNGEON_MONSTER_SICK_10", SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_DISEASE, 0.1f, {},
				"heal_sick"})),
	}},
	{"FOR_STONE_MONSTER", {
		.type = BuildingType::QUARRY, .group = BuildingGroup::MONSTER_FARM, .gfxFileName = "objects_buildings_steinmetz",
		.minLevel = 10, .priceFactor = 3, .timeFactor = 1.5f, .offsetY = -8, .menu = MENU,
		.specials = MonsterSpecials({"SPECIAL_MONSTER_QUARRY_I", "SPECIAL_MONSTER_QUARRY_II", "SPECIAL_MONSTER_QUARRY_III"},
			SameThrice({"SPECIAL_DUNGEON_MONSTER_FRACTURE_10", SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_BONE_BREAK,
				0.1f, {}, "heal_fracture"})),
	}},
	{"FOR_FIRE_MONSTER", {
		.type = BuildingType::FIRE_PIT, .group = BuildingGroup::MONSTER_FARM, .gfxFileName = "objects_buildings_lava",
		.cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1, .minLevel = 12, .priceFactor = 5, .timeFactor = 2,
		.offsetY = -16, .menu = MENU,
		.specials = MonsterSpecials(
			{"SPECIAL_MONSTER_FIRE_PIT_I", "SPECIAL_MONSTER_FIRE_PIT_II", "SPECIAL_MONSTER_FIRE_PIT_III"},
			SameThrice({"SPECIAL_DUNGEON_MONSTER_BURN_10", SpecialStyle::PRODUCTION_ADD_MONSTER_CHANCE_BURN, 0.1f, {},
				"heal_burn"})),
	}},
	{"FOR_LOOT", {
		.type = BuildingType::JUNK_FACTORY, .group = BuildingGroup::LOOT_FACTORY,
		.gfxFileName = "objects_buildings_ramschfabrik", .cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1,
		.minLevel = 2, .priceFactor = 1, .menu = MENU,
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
	}},
};

BuildingBehaviorFarm::BuildingBehaviorFarm(BuildingType type)
	: row(*std::ranges::find(FARMS, type, [](const FarmRow &farm) { return farm.type.type; })) {}

void BuildingBehaviorFarm::Init() {
	BuildingBehavior::Init();
	ApplyTypeData(*parent, row.type);
}

void BuildingBehaviorFarm::RemoveItem(InventoryItemData *iid) {
	parent->RemoveInventoryItem(iid);
	if(!parent->building)
		return;
	const int slots = parent->inventorySlotsSize;
	const float left = static_cast<float>(parent->inventoryList.size());
	if(parent->inventoryList.empty())
		parent->building->SetWarningLevel(2);
	else if((slots > GameManager::INVENTORY_WARN_MIN_SIZE
			&& GameManager::INVENTORY_WARN_LIMIT * static_cast<float>(slots) > left)
			|| parent->noServiceCounter >= BuildingData::BAD_SERVICE_WARN_LIMIT)
		parent->building->SetWarningLevel(1);
}

std::string BuildingBehaviorFarm::GetInventoryUseDescription() const {
	return GetText(row.use);
}
