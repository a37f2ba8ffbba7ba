/*
 * Weighs a hero's armour need against stock, picks the piece he would buy and settles the sale or
 * the disappointment. GetValueForHero only asks whether each weight is in stock;
 * GetBestItemPosition rates the single items through the WEIGHTS table. Sell and SetNegativeEffect
 * then change the hero's need, one after a purchase, the other after a failed visit.
 */
#include "buildings/BuildingBehaviorArmorSmith.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum InventoryItem;

// From light to heavy: the kinds, their worth, and what a class thinks of armour that is too light for it. 0: can't wear it.
static constexpr struct {
	InventoryItem plain, cursed, improved;
	float factor;
	float warrior, archer, mage;
} WEIGHTS[] = {
	{ARMOR_LIGHT, ARMOR_LIGHT_CURSED, ARMOR_LIGHT_IMPROVED, 1, 0.25f, 0.25f, 1},
	{ARMOR_MEDIUM, ARMOR_MEDIUM_CURSED, ARMOR_MEDIUM_IMPROVED, 1.25f, 0.25f, 1, 0},
	{ARMOR_HEAVY, ARMOR_HEAVY_CURSED, ARMOR_HEAVY_IMPROVED, 1.5f, 1, 0, 0},
};
static constexpr float BETTER_FACTOR = 1.2f;

float BuildingBehaviorArmorSmith::GetValueForHero(HeroData *hero) {
	const float need = hero->GetNeed(HeroNeed::ARMOR);
	if(need < hero->motivationCut)
		return 0;
	const auto stock = [&](int weight) {
		return std::max({HasItem(WEIGHTS[weight].plain), HasItem(WEIGHTS[weight].cursed),
			HasItem(WEIGHTS[weight].improved)});
	};
	// Readiness outweighs weight: heavy armour still to come counts 1.1 * 0.5 = 0.55, less than
	// ready light armour at 1.
	const float light = stock(0), medium = 1.05f * stock(1), heavy = 1.1f * stock(2);
	if(hero->heroClass == HeroClass::MAGE)
		return need * light;
	return need * (hero->heroClass == HeroClass::ARCHER ? std::max(light, medium) : std::max({light, medium, heavy}));
}

int BuildingBehaviorArmorSmith::GetBestItemPosition(HeroData *hero) {
	return FindBest(hero, [&](const InventoryItemData &item) {
		// Armour no better than what he wears is out, so equal levels don't sell.
		if(hero->armorLevel >= item.level)
			return NO_USE;
		for(const auto &weight : WEIGHTS) {
			if(item.inventoryItem != weight.plain && item.inventoryItem != weight.cursed
					&& item.inventoryItem != weight.improved)
				continue;
			const float taste = hero->heroClass == HeroClass::WARRIOR ? weight.warrior : hero->heroClass == HeroClass::ARCHER
				? weight.archer : weight.mage;
			const float quality = item.inventoryItem == weight.plain ? 1 : BETTER_FACTOR;
			return taste == 0 ? NO_USE : taste * Rate(hero, item, weight.factor * quality);
		}
		return NO_USE;
	});
}

bool BuildingBehaviorArmorSmith::Sell(HeroData *hero, InventoryItemData *item) {
	hero->armorLevel = item->level;
	hero->armorDestructionChance = item->destructionChance;
	hero->UpdateArmorNeed();
	hero->Modifier(HeroNeed::ARMOR) = 0;
	--hero->Count(HeroNeed::ARMOR);
	parent->SellItemToHero(hero, item);
	return true;
}

void BuildingBehaviorArmorSmith::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	hero->RequestEmote(HeroManager::GetArmorEmote(hero), false, fullBuilding);
	hero->Modifier(HeroNeed::ARMOR) = 0;
	// Finding nothing inside counts as two failures, being turned away at the door as one.
	hero->Fails(HeroNeed::ARMOR) += fullBuilding ? 1 : 2;
	hero->UpdateNeedsByFailCheck();
}
