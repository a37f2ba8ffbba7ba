/*
 * Serves four potion needs from one table that links each need to its potions and its complaint
 * bubble. The table drives attraction, choice, sale and complaint alike, so a new row reaches all
 * of them, but Take needs its own case for the bag. Unlike a shop for a single purchase, Sell
 * reports whether all potion needs are met.
 */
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

float BuildingBehaviorPotionShop::GetValueForHero(HeroData *hero) {
	// Needs below motivationCut don't count, and the best product wins: a need of 0.8 with the
	// potion ready beats a need of 1 with it still to come, 0.8 against 0.5.
	float best = 0;
	for(const auto &potion : POTIONS)
		if(const float need = hero->GetNeed(potion.need); need >= hero->motivationCut)
			best = std::max(best, need * std::max(HasItem(potion.plain), HasItem(potion.improved)));
	return best;
}

int BuildingBehaviorPotionShop::GetBestItemPosition(HeroData *hero) {
	return FindBest(hero, [&](const InventoryItemData &item) {
		for(const auto &potion : POTIONS) {
			if(item.inventoryItem != potion.plain && item.inventoryItem != potion.improved)
				continue;
			// A hero carries one XP potion at most, so a second is refused even while the need is
			// open.
			if(hero->Count(potion.need) <= 0 || (potion.need == HeroNeed::XP_POTION && hero->hasXpPotion))
				return NO_USE;
			// POTION_LEVEL_UP fills both columns of its row and matches plain first, so it doesn't
			// get IMPROVED_FACTOR.
			return Rate(hero, item, hero->GetNeed(potion.need) * (item.inventoryItem == potion.plain ? 1 : IMPROVED_FACTOR));
		}
		return NO_USE;
	});
}

// Puts the potion into the hero's bag.
static void Take(HeroData *hero, const InventoryItemData &item, HeroNeed need) {
	--hero->Count(need);
	// Improved potions make thirsty once they are drunk.
	hero->drinkNeedChance = std::max(hero->drinkNeedChance, item.drinkNeedChance);
	switch(need) {
		case HeroNeed::HEALTH_POTION: ++hero->healthPotions; break;
		case HeroNeed::MANA_POTION: ++hero->manaPotions; break;
		case HeroNeed::STAMINA_POTION: ++hero->staminaPotions; break;
		// Reached by XP_POTION, the last need in the table. It is a flag with a level instead of a
		// count, and its need is silenced at once.
		default:
			hero->hasXpPotion = true;
			hero->xpPotionLevel = item.level;
			hero->Strength(need) = 0;
			hero->Modifier(need) = 0;
	}
}

bool BuildingBehaviorPotionShop::Sell(HeroData *hero, InventoryItemData *item) {
	for(const auto &potion : POTIONS)
		if(item->inventoryItem == potion.plain || item->inventoryItem == potion.improved)
			Take(hero, *item, potion.need);
	parent->SellItemToHero(hero, item);
	// With one health and one mana potion wanted, the first sale returns false and the second
	// true.
	return std::ranges::all_of(POTIONS, [&](const auto &potion) { return hero->Count(potion.need) <= 0; });
}

// Whoever would have liked more of what he had last remembers it.
void BuildingBehaviorPotionShop::SayGoodbye(HeroData *hero) {
	ShopBehavior::SayGoodbye(hero);
	// The failure goes to the kind he had last: if he still wants mana and health but last bought
	// mana, only mana counts.
	for(const auto &potion : POTIONS)
		if(potion.need != HeroNeed::XP_POTION && hero->Count(potion.need) > 0
				&& (hero->lastServicedItem == potion.plain || hero->lastServicedItem == potion.improved)) {
			++hero->Fails(potion.need);
			hero->Modifier(potion.need) = 0;
		}
}

bool BuildingBehaviorPotionShop::WarnOfEmptyShelves() {
	const bool isWarning = ShopBehavior::WarnOfEmptyShelves();
	// The hint is an addition for one tutorial stage; the caller gets the base's answer unchanged.
	if(isWarning && Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EARN_GOLD)
		Hints().RequestHint(HintType::HINT_TUTORIAL_EARN_GOLD);
	return isWarning;
}

void BuildingBehaviorPotionShop::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	const Emote emote = HeroManager::GetPotionShopEmote(hero);
	hero->RequestEmote(emote, false, fullBuilding);
	// Failures go to the need shown in the bubble, but the modifiers of all four are cleared.
	for(const auto &potion : POTIONS) {
		if(emote == potion.emote && hero->Count(potion.need) > 0)
			hero->Fails(potion.need) += fullBuilding ? 1 : 2;
		hero->Modifier(potion.need) = 0;
	}
	hero->UpdateNeedsByFailCheck();
}
