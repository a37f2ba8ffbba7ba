#pragma once

#include "buildings/InventoryItem.h"

// What is fixed about a kind of item, before its level counts.
struct ItemConstants {
	InventoryItem kind;
	// Its name in the language files; empty for what is never shown.
	const char *key;
	const char *image;
	int stack;
	int basePrice = 0;
	float destructionChance = 0;
	float drinkNeedChance = 0;
	float monsterHP = 0;
	float monsterAP = 0;
	float monsterDamage = 0;
	MonsterSpecialEffect ailment = MonsterSpecialEffect::NONE;
	float ailmentChance = 0;
	float lootAP = 0;
};

const ItemConstants &GetItemConstants(InventoryItem kind);
