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

float BuildingBehaviorArmorSmith::GetValueForHero(HeroData *hd) {
	const float need = hd->GetNeed(HeroNeed::ARMOR);
	if(need < hd->motivationCut)
		return 0;
	const auto stock = [&](int weight) {
		return std::max({HasItem(WEIGHTS[weight].plain), HasItem(WEIGHTS[weight].cursed),
			HasItem(WEIGHTS[weight].improved)});
	};
	const float light = stock(0), medium = 1.05f * stock(1), heavy = 1.1f * stock(2);
	if(hd->heroClass == HeroClass::MAGE)
		return need * light;
	return need * (hd->heroClass == HeroClass::ARCHER ? std::max(light, medium) : std::max({light, medium, heavy}));
}

int BuildingBehaviorArmorSmith::GetBestItemPosition(HeroData *hd) {
	return FindBest(hd, [&](const InventoryItemData &item) {
		if(hd->armorLevel >= item.level)
			return NO_USE;
		for(const auto &weight : WEIGHTS) {
			if(item.inventoryItem != weight.plain && item.inventoryItem != weight.cursed
					&& item.inventoryItem != weight.improved)
				continue;
			const float taste = hd->heroClass == HeroClass::WARRIOR ? weight.warrior : hd->heroClass == HeroClass::ARCHER
				? weight.archer : weight.mage;
			const float quality = item.inventoryItem == weight.plain ? 1 : BETTER_FACTOR;
			return taste == 0 ? NO_USE : taste * Rate(hd, item, weight.factor * quality);
		}
		return NO_USE;
	});
}

bool BuildingBehaviorArmorSmith::Sell(HeroData *hd, InventoryItemData *iid) {
	hd->armorLevel = iid->level;
	hd->armorDestructionChance = iid->destructionChance;
	hd->UpdateArmorNeed();
	hd->Modifier(HeroNeed::ARMOR) = 0;
	--hd->Count(HeroNeed::ARMOR);
	parent->SellItemToHero(hd, iid);
	return true;
}

void BuildingBehaviorArmorSmith::SetNegativeEffect(HeroData *hd, bool fullBuilding) {
	hd->RequestEmote(HeroManager::GetArmorEmote(hd), false, fullBuilding);
	hd->Modifier(HeroNeed::ARMOR) = 0;
	hd->Fails(HeroNeed::ARMOR) += fullBuilding ? 1 : 2;
	hd->UpdateNeedsByFailCheck();
}
