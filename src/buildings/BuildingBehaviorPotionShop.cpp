#include "buildings/BuildingBehaviorPotionShop.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "shell/Game.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

using enum InventoryItem;

// Each need, the potions that serve it, and the bubble of a hero who got none.
static constexpr struct {
	HeroNeed need;
	InventoryItem plain;
	InventoryItem improved;
	Emote emote;
} POTIONS[] = {
	{HeroNeed::HEALTH_POTION, POTION_HEALTH, POTION_HEALTH_IMPROVED, Emote::NEED_POTION_HEALTH},
	{HeroNeed::MANA_POTION, POTION_MANA, POTION_MANA_IMPROVED, Emote::NEED_POTION_MANA},
	{HeroNeed::STAMINA_POTION, POTION_STAMINA, POTION_STAMINA_IMPROVED, Emote::NEED_POTION_STAMINA},
	{HeroNeed::XP_POTION, POTION_LEVEL_UP, POTION_LEVEL_UP, Emote::NEED_POTION_XP},
};
static constexpr float IMPROVED_FACTOR = 1.2f;

float BuildingBehaviorPotionShop::GetValueForHero(HeroData *hd) {
	float best = 0;
	for(const auto &potion : POTIONS)
		if(const float need = hd->GetNeed(potion.need); need >= hd->motivationCut)
			best = std::max(best, need * std::max(HasItem(potion.plain), HasItem(potion.improved)));
	return best;
}

int BuildingBehaviorPotionShop::GetBestItemPosition(HeroData *hd) {
	return FindBest(hd, [&](const InventoryItemData &item) {
		for(const auto &potion : POTIONS) {
			if(item.inventoryItem != potion.plain && item.inventoryItem != potion.improved)
				continue;
			if(hd->Count(potion.need) <= 0 || (potion.need == HeroNeed::XP_POTION && hd->hasXpPotion))
				return NO_USE;
			return Rate(hd, item, hd->GetNeed(potion.need) * (item.inventoryItem == potion.plain ? 1 : IMPROVED_FACTOR));
		}
		return NO_USE;
	});
}

// Puts the potion into the hero's bag.
static void Take(HeroData *hd, const InventoryItemData &item, HeroNeed need) {
	--hd->Count(need);
	// Improved potions make thirsty once they are drunk.
	hd->drinkNeedChance = std::max(hd->drinkNeedChance, item.drinkNeedChance);
	switch(need) {
		case HeroNeed::HEALTH_POTION: ++hd->healthPotions; break;
		case HeroNeed::MANA_POTION: ++hd->manaPotions; break;
		case HeroNeed::STAMINA_POTION: ++hd->staminaPotions; break;
		default:
			hd->hasXpPotion = true;
			hd->xpPotionLevel = item.level;
			hd->Strength(need) = 0;
			hd->Modifier(need) = 0;
	}
}

bool BuildingBehaviorPotionShop::Sell(HeroData *hd, InventoryItemData *iid) {
	for(const auto &potion : POTIONS)
		if(iid->inventoryItem == potion.plain || iid->inventoryItem == potion.improved)
			Take(hd, *iid, potion.need);
	parent->SellItemToHero(hd, iid);
	return std::ranges::all_of(POTIONS, [&](const auto &potion) { return hd->Count(potion.need) <= 0; });
}

// Whoever would have liked more of what he had last remembers it.
void BuildingBehaviorPotionShop::SayGoodbye(HeroData *hd) {
	ShopBehavior::SayGoodbye(hd);
	for(const auto &potion : POTIONS)
		if(potion.need != HeroNeed::XP_POTION && hd->Count(potion.need) > 0
				&& (hd->lastServicedItem == potion.plain || hd->lastServicedItem == potion.improved)) {
			++hd->Fails(potion.need);
			hd->Modifier(potion.need) = 0;
		}
}

bool BuildingBehaviorPotionShop::WarnOfEmptyShelves() {
	const bool isWarning = ShopBehavior::WarnOfEmptyShelves();
	if(isWarning && Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EARN_GOLD)
		Hints().RequestHint(HintType::HINT_TUTORIAL_EARN_GOLD);
	return isWarning;
}

void BuildingBehaviorPotionShop::SetNegativeEffect(HeroData *hd, bool fullBuilding) {
	const Emote emote = HeroManager::GetPotionShopEmote(hd);
	hd->RequestEmote(emote, false, fullBuilding);
	for(const auto &potion : POTIONS) {
		if(emote == potion.emote && hd->Count(potion.need) > 0)
			hd->Fails(potion.need) += fullBuilding ? 1 : 2;
		hd->Modifier(potion.need) = 0;
	}
	hd->UpdateNeedsByFailCheck();
}
