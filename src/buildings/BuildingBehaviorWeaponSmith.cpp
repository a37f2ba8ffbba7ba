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
static float Skill(const HeroData &hero, Arms arms) {
	const bool isDwarf = hero.heroRace == HeroRace::DWARF;
	switch(hero.heroClass) {
		case HeroClass::WARRIOR:
			if(arms == Arms::SWORD)
				return isDwarf ? 0.25f : 1;
			return arms != Arms::AXE ? 0 : hero.heroRace == HeroRace::HUMAN ? 0.25f : 1;
		case HeroClass::ARCHER: return arms == (isDwarf ? Arms::CROSSBOW : Arms::BOW) ? 1 : 0;
		default: return 0;
	}
}

float BuildingBehaviorWeaponSmith::GetValueForHero(HeroData *hero) {
	static constexpr float FAVOURITE_FACTOR = 1.1f;
	if(hero->heroClass == HeroClass::MAGE)
		return -1;
	const float need = hero->GetNeed(HeroNeed::WEAPON);
	if(need < hero->motivationCut)
		return 0;
	const Arms favourite = hero->heroRace == HeroRace::DWARF ? Arms::AXE : Arms::SWORD;
	float best = 0;
	for(const auto &weapon : WEAPONS)
		if(Skill(*hero, weapon.arms) > 0)
			best = std::max(best, HasItem(weapon.kind) * (weapon.arms == favourite ? FAVOURITE_FACTOR : 1));
	return need * best;
}

int BuildingBehaviorWeaponSmith::GetBestItemPosition(HeroData *hero) {
	return FindBest(hero, [&](const InventoryItemData &item) {
		const auto *weapon = FindWeapon(item.inventoryItem);
		const float skill = weapon ? Skill(*hero, weapon->arms) : 0;
		return skill > 0 && item.level > hero->weaponLevel ? skill * Rate(hero, item, weapon->factor) : NO_USE;
	});
}

bool BuildingBehaviorWeaponSmith::Sell(HeroData *hero, InventoryItemData *item) {
	const Arms arms = FindWeapon(item->inventoryItem)->arms;
	const bool isFavourite = (arms == Arms::SWORD && hero->heroRace == HeroRace::HUMAN)
		|| (arms == Arms::AXE && hero->heroRace == HeroRace::DWARF);
	hero->weaponLevel = item->level;
	hero->weaponDestructionChance = item->destructionChance;
	hero->UpdateWeaponNeed();
	hero->Modifier(HeroNeed::WEAPON) = 0;
	parent->SellItemToHero(hero, item, isFavourite ? FAVOURITE_BONUS : 0);
	if(isFavourite || arms == Arms::BOW || arms == Arms::CROSSBOW)
		MaybeWantFight(hero, FIGHT_CHANCE);
	return true;
}

void BuildingBehaviorWeaponSmith::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	hero->RequestEmote(HeroManager::GetWeaponEmote(hero), false, fullBuilding);
	hero->Fails(HeroNeed::WEAPON) += fullBuilding ? 1 : 2;
	hero->Modifier(HeroNeed::WEAPON) = 0;
	hero->UpdateNeedsByFailCheck();
}
