#include "buildings/BuildingBehaviorWeaponSmith.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "shell/LocalizationManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum InventoryItem;

static const BuildingTypeRow TYPE = {
	.type = BuildingType::WEAPON_SMITH, .gfxFileName = "objects_buildings_Waffenschmiede",
	.cloudFileName = "effects_generic_cloud_1", .cloudVariations = 1, .minLevel = 5, .priceFactor = 2, .timeFactor = 1.5f,
	.menu = SHOP_MENU,
	.specials = {
		MoreReproduction(2, "SPECIAL_PRODUCTION_2X_WEAPON_DESC"),
		{"SPECIAL_WEAPON_SMITH_S2", "", {{"SPECIAL_WEAPON_SMITH_S2_DESC", SpecialStyle::IMPROVE_PRODUCTION_TIME, 0.5f, {},
			"production_speed"}}},
		{"SPECIAL_WEAPON_SMITH_S3", "", {{"SPECIAL_WEAPON_SMITH_S3_DESC", SpecialStyle::ADD_STACKSIZE, 1,
			{WEAPON_AXE, WEAPON_AXE_IMPROVED, WEAPON_AXE_CURSED, WEAPON_SWORD, WEAPON_SWORD_IMPROVED, WEAPON_SWORD_CURSED,
				WEAPON_BOW, WEAPON_BOW_IMPROVED, WEAPON_CROSSBOW, WEAPON_CROSSBOW_IMPROVED, WEAPON_CROSSBOW_CURSED},
			"production_plus"}}},
		{"SPECIAL_WEAPON_SMITH_S4", "", {{"SPECIAL_WEAPON_SMITH_S4_DESC", SpecialStyle::EVENT_WEAPON_CHECK, 0, {},
			"sword"}}},
		MoreReproduction(10, "SPECIAL_PRODUCTION_10X_WEAPON_DESC"),
	},
};

static constexpr float FAVOURITE_BONUS = 0.2f;
static constexpr int FIGHT_CHANCE = 50;

enum class Arms { SWORD, AXE, BOW, CROSSBOW };

static constexpr struct {
	InventoryItem kind;
	Arms arms;
	// Improved and cursed ones are liked better.
	float factor;
} WEAPONS[] = {
	{WEAPON_SWORD, Arms::SWORD, 1}, {WEAPON_SWORD_IMPROVED, Arms::SWORD, 1.2f}, {WEAPON_SWORD_CURSED, Arms::SWORD, 1.2f},
	{WEAPON_AXE, Arms::AXE, 1}, {WEAPON_AXE_IMPROVED, Arms::AXE, 1.2f}, {WEAPON_AXE_CURSED, Arms::AXE, 1.2f},
	{WEAPON_BOW, Arms::BOW, 1}, {WEAPON_BOW_IMPROVED, Arms::BOW, 1.2f},
	{WEAPON_CROSSBOW, Arms::CROSSBOW, 1}, {WEAPON_CROSSBOW_IMPROVED, Arms::CROSSBOW, 1.2f},
	{WEAPON_CROSSBOW_CURSED, Arms::CROSSBOW, 1.2f},
};

static const auto *FindWeapon(InventoryItem kind) {
	const auto weapon = std::ranges::find_if(WEAPONS, [&](const auto &known) { return known.kind == kind; });
	return weapon == std::end(WEAPONS) ? nullptr : &*weapon;
}

// How well somebody handles a weapon: 0 for not at all.
static float Skill(const HeroData &hd, Arms arms) {
	const bool isDwarf = hd.heroRace == HeroRace::DWARF;
	switch(hd.heroClass) {
		case HeroClass::WARRIOR:
			if(arms == Arms::SWORD)
				return isDwarf ? 0.25f : 1;
			return arms != Arms::AXE ? 0 : hd.heroRace == HeroRace::HUMAN ? 0.25f : 1;
		case HeroClass::ARCHER: return arms == (isDwarf ? Arms::CROSSBOW : Arms::BOW) ? 1 : 0;
		default: return 0;
	}
}

void BuildingBehaviorWeaponSmith::Init() {
	ShopBehavior::Init();
	ApplyTypeData(*parent, TYPE);
}

float BuildingBehaviorWeaponSmith::GetValueForHero(HeroData *hd) {
	static constexpr float FAVOURITE_FACTOR = 1.1f;
	if(hd->heroClass == HeroClass::MAGE)
		return -1;
	const float need = hd->GetNeed(HeroNeed::WEAPON);
	if(need < hd->motivationCut)
		return 0;
	const Arms favourite = hd->heroRace == HeroRace::DWARF ? Arms::AXE : Arms::SWORD;
	float best = 0;
	for(const auto &weapon : WEAPONS)
		if(Skill(*hd, weapon.arms) > 0)
			best = std::max(best, HasItem(weapon.kind) * (weapon.arms == favourite ? FAVOURITE_FACTOR : 1));
	return need * best;
}

int BuildingBehaviorWeaponSmith::GetBestItemPosition(HeroData *hd) {
	return FindBest(hd, [&](const InventoryItemData &item) {
		const auto *weapon = FindWeapon(item.inventoryItem);
		const float skill = weapon ? Skill(*hd, weapon->arms) : 0;
		return skill > 0 && item.level > hd->weaponLevel ? skill * Rate(hd, item, weapon->factor) : NO_USE;
	});
}

bool BuildingBehaviorWeaponSmith::Sell(HeroData *hd, InventoryItemData *iid) {
	const Arms arms = FindWeapon(iid->inventoryItem)->arms;
	const bool isFavourite = (arms == Arms::SWORD && hd->heroRace == HeroRace::HUMAN)
		|| (arms == Arms::AXE && hd->heroRace == HeroRace::DWARF);
	hd->weaponLevel = iid->level;
	hd->weaponDestructionChance = iid->destructionChance;
	hd->UpdateWeaponNeed();
	hd->Modifier(HeroNeed::WEAPON) = 0;
	parent->SellItemToHero(hd, iid, isFavourite ? FAVOURITE_BONUS : 0);
	if(isFavourite || arms == Arms::BOW || arms == Arms::CROSSBOW)
		MaybeWantFight(hd, FIGHT_CHANCE);
	return true;
}

void BuildingBehaviorWeaponSmith::SetNegativeEffect(HeroData *hd, bool fullBuilding) {
	hd->RequestEmote(HeroManager::GetWeaponEmote(hd), false, fullBuilding);
	hd->Fails(HeroNeed::WEAPON) += fullBuilding ? 1 : 2;
	hd->Modifier(HeroNeed::WEAPON) = 0;
	hd->UpdateNeedsByFailCheck();
}

std::string BuildingBehaviorWeaponSmith::GetInventoryUseDescription() const {
	return GetText("FOR_WEAPONS");
}
