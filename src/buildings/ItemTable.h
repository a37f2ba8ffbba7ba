#pragma once

#include "buildings/InventoryItem.h"

#include <string>

// What is fixed about a kind of item, before its level counts.
struct ItemConstants {
	InventoryItem kind;
	const char *image;
	int stack;
	int basePrice;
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
std::string GetItemKey(InventoryItem kind);
