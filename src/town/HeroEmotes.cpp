#include "town/HeroManager.h"

#include "employees/EmployeeManager.h"
#include "employees/Skills.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"

#include <algorithm>

// What heroes think of: the strongest of the needs that a building serves, or what has just happened to them.

static constexpr int FIRST_LEVEL_WITH_BETTER_ARMOR = 4;

struct Wish {
	HeroNeed need;
	Emote emote;
};

// The first of the strongest.
static Emote Strongest(const HeroData &hero, std::initializer_list<Wish> wishes) {
	return std::ranges::max_element(wishes, {}, [&](const Wish &wish) { return hero.GetNeed(wish.need); })->emote;
}

Emote HeroManager::GetPotionShopEmote(HeroData *hd) {
	return Strongest(*hd, {{HeroNeed::HEALTH_POTION, Emote::NEED_POTION_HEALTH},
		{HeroNeed::MANA_POTION, Emote::NEED_POTION_MANA}, {HeroNeed::STAMINA_POTION, Emote::NEED_POTION_STAMINA},
		{HeroNeed::XP_POTION, Emote::NEED_POTION_XP}});
}

Emote HeroManager::GetTavernEmote(HeroData *hd) {
	return Strongest(*hd, {{HeroNeed::DRINK, Emote::NEED_TAVERN_DRINK}, {HeroNeed::EAT, Emote::NEED_TAVERN_FOOD}});
}

Emote HeroManager::GetMagicEmote(HeroData *hd) {
	if(hd->heroClass == HeroClass::MAGE)
		return Strongest(*hd, {{HeroNeed::WEAPON, Emote::NEED_WEAPON_STAFF}, {HeroNeed::AMULET, Emote::NEED_AMULET},
			{HeroNeed::RING, Emote::NEED_RING}});
	return Strongest(*hd, {{HeroNeed::AMULET, Emote::NEED_AMULET}, {HeroNeed::RING, Emote::NEED_RING}});
}

Emote HeroManager::GetTempleEmote(HeroData *hd) {
	return Strongest(*hd, {{HeroNeed::HEAL_BONE_FRACTURE, Emote::NEED_CURE_BONE_FRACTURE},
		{HeroNeed::HEAL_BURN, Emote::NEED_CURE_BURN}, {HeroNeed::HEAL_DISEASE, Emote::NEED_CURE_DISEASE},
		{HeroNeed::BLESSING, Emote::NEED_BLESSING}});
}

Emote HeroManager::GetTempleEffectEmote(HeroData *hd) {
	return Strongest(*hd, {{HeroNeed::HEAL_BONE_FRACTURE, Emote::EFFECT_BONE_FRACTURE},
		{HeroNeed::HEAL_BURN, Emote::EFFECT_BURN}, {HeroNeed::HEAL_DISEASE, Emote::EFFECT_DISEASE},
		{HeroNeed::BLESSING, Emote::NEED_BLESSING}});
}

// The best kind of armour for his class that the town can make.
Emote HeroManager::GetArmorEmote(HeroData *hd) {
	using enum Skills;
	if(Player().cityLevel < FIRST_LEVEL_WITH_BETTER_ARMOR || hd->heroClass == HeroClass::MAGE)
		return Emote::NEED_ARMOR_LIGHT;
	if(hd->heroClass == HeroClass::WARRIOR && TownKnows({CREATE_HEAVY_ARMOR, CREATE_HEAVY_ARMOR_IMPROVED}))
		return Emote::NEED_ARMOR_HEAVY;
	return TownKnows({CREATE_MEDIUM_ARMOR, CREATE_MEDIUM_ARMOR_IMPROVED})
		? Emote::NEED_ARMOR_MEDIUM : Emote::NEED_ARMOR_LIGHT;
}

Emote HeroManager::GetArmorEffectEmote(HeroData *hd) {
	switch(hd->heroClass) {
		case HeroClass::WARRIOR: return Emote::EFFECT_ARMOR_BROKE_HEAVY;
		case HeroClass::ARCHER: return Emote::EFFECT_ARMOR_BROKE_MEDIUM;
		default: return Emote::EFFECT_ARMOR_BROKE_LIGHT;
	}
}

Emote HeroManager::GetWeaponEmote(HeroData *hd) {
	const bool isDwarf = hd->heroRace == HeroRace::DWARF;
	switch(hd->heroClass) {
		case HeroClass::WARRIOR: return isDwarf ? Emote::NEED_WEAPON_AXE : Emote::NEED_WEAPON_SWORD;
		case HeroClass::ARCHER: return isDwarf ? Emote::NEED_WEAPON_XBOW : Emote::NEED_WEAPON_BOW;
		default: return Emote::NEED_WEAPON_STAFF;
	}
}

Emote HeroManager::GetWeaponEffectEmote(HeroData *hd) {
	const bool isDwarf = hd->heroRace == HeroRace::DWARF;
	switch(hd->heroClass) {
		case HeroClass::WARRIOR: return isDwarf ? Emote::EFFECT_WEAPON_BROKE_AXE : Emote::EFFECT_WEAPON_BROKE_SWORD;
		case HeroClass::ARCHER: return isDwarf ? Emote::EFFECT_WEAPON_BROKE_XBOW : Emote::EFFECT_WEAPON_BROKE_BOW;
		default: return hd->heroRace == HeroRace::HUMAN ? Emote::EFFECT_WEAPON_BROKE_STAFF_FIRE
			: Emote::EFFECT_WEAPON_BROKE_STAFF_ICE;
	}
}

Emote HeroManager::GetTrainingEmote(HeroData *hd) {
	switch(hd->heroClass) {
		case HeroClass::WARRIOR: return Emote::NEED_TRAIN_MELEE;
		case HeroClass::ARCHER: return Emote::NEED_TRAIN_RANGED;
		default: return Emote::NEED_TRAIN_MAGIC;
	}
}
