#include "buildings/BuildingBehaviorWeaponSmith.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum InventoryItem;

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
