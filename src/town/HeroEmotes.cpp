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

Emote HeroManager::GetPotionShopEmote(HeroData *hero) {
	return Strongest(*hero, {{HeroNeed::HEALTH_POTION, Emote::NEED_POTION_HEALTH},
		{HeroNeed::MANA_POTION, Emote::NEED_POTION_MANA}, {HeroNeed::STAMINA_POTION, Emote::NEED_POTION_STAMINA},
		{HeroNeed::XP_POTION, Emote::NEED_POTION_XP}});
}

Emote HeroManager::GetTavernEmote(HeroData *hero) {
	return Strongest(*hero, {{HeroNeed::DRINK, Emote::NEED_TAVERN_DRINK}, {HeroNeed::EAT, Emote::NEED_TAVERN_FOOD}});
}

Emote HeroManager::GetMagicEmote(HeroData *hero) {
	if(hero->heroClass == HeroClass::MAGE)
		return Strongest(*hero, {{HeroNeed::WEAPON, Emote::NEED_WEAPON_STAFF}, {HeroNeed::AMULET, Emote::NEED_AMULET},
			{HeroNeed::RING, Emote::NEED_RING}});
	return Strongest(*hero, {{HeroNeed::AMULET, Emote::NEED_AMULET}, {HeroNeed::RING, Emote::NEED_RING}});
}

Emote HeroManager::GetTempleEmote(HeroData *hero) {
	return Strongest(*hero, {{HeroNeed::HEAL_BONE_FRACTURE, Emote::NEED_CURE_BONE_FRACTURE},
		{HeroNeed::HEAL_BURN, Emote::NEED_CURE_BURN}, {HeroNeed::HEAL_DISEASE, Emote::NEED_CURE_DISEASE},
		{HeroNeed::BLESSING, Emote::NEED_BLESSING}});
}

Emote HeroManager::GetTempleEffectEmote(HeroData *hero) {
	return Strongest(*hero, {{HeroNeed::HEAL_BONE_FRACTURE, Emote::EFFECT_BONE_FRACTURE},
		{HeroNeed::HEAL_BURN, Emote::EFFECT_BURN}, {HeroNeed::HEAL_DISEASE, Emote::EFFECT_DISEASE},
		{HeroNeed::BLESSING, Emote::NEED_BLESSING}});
}

// The best kind of armour for his class that the town can make.
Emote HeroManager::GetArmorEmote(HeroData *hero) {
	using enum Skills;
	if(Player().cityLevel < FIRST_LEVEL_WITH_BETTER_ARMOR || hero->heroClass == HeroClass::MAGE)
		return Emote::NEED_ARMOR_LIGHT;
	if(hero->heroClass == HeroClass::WARRIOR && TownKnows({CREATE_HEAVY_ARMOR, CREATE_HEAVY_ARMOR_IMPROVED}))
		return Emote::NEED_ARMOR_HEAVY;
	return TownKnows({CREATE_MEDIUM_ARMOR, CREATE_MEDIUM_ARMOR_IMPROVED})
		? Emote::NEED_ARMOR_MEDIUM : Emote::NEED_ARMOR_LIGHT;
}

Emote HeroManager::GetArmorEffectEmote(HeroData *hero) {
	switch(hero->heroClass) {
		case HeroClass::WARRIOR: return Emote::EFFECT_ARMOR_BROKE_HEAVY;
		case HeroClass::ARCHER: return Emote::EFFECT_ARMOR_BROKE_MEDIUM;
		default: return Emote::EFFECT_ARMOR_BROKE_LIGHT;
	}
}

Emote HeroManager::GetWeaponEmote(HeroData *hero) {
	const bool isDwarf = hero->heroRace == HeroRace::DWARF;
	switch(hero->heroClass) {
		case HeroClass::WARRIOR: return isDwarf ? Emote::NEED_WEAPON_AXE : Emote::NEED_WEAPON_SWORD;
		case HeroClass::ARCHER: return isDwarf ? Emote::NEED_WEAPON_XBOW : Emote::NEED_WEAPON_BOW;
		default: return Emote::NEED_WEAPON_STAFF;
	}
}

Emote HeroManager::GetWeaponEffectEmote(HeroData *hero) {
	const bool isDwarf = hero->heroRace == HeroRace::DWARF;
	switch(hero->heroClass) {
		case HeroClass::WARRIOR: return isDwarf ? Emote::EFFECT_WEAPON_BROKE_AXE : Emote::EFFECT_WEAPON_BROKE_SWORD;
		case HeroClass::ARCHER: return isDwarf ? Emote::EFFECT_WEAPON_BROKE_XBOW : Emote::EFFECT_WEAPON_BROKE_BOW;
		default: return hero->heroRace == HeroRace::HUMAN ? Emote::EFFECT_WEAPON_BROKE_STAFF_FIRE
			: Emote::EFFECT_WEAPON_BROKE_STAFF_ICE;
	}
}

Emote HeroManager::GetTrainingEmote(HeroData *hero) {
	switch(hero->heroClass) {
		case HeroClass::WARRIOR: return Emote::NEED_TRAIN_MELEE;
		case HeroClass::ARCHER: return Emote::NEED_TRAIN_RANGED;
		default: return Emote::NEED_TRAIN_MAGIC;
	}
}
