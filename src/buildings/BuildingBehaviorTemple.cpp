#include "buildings/BuildingBehaviorTemple.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "shell/Game.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"

#include <algorithm>

using enum InventoryItem;

static constexpr struct {
	HeroNeed need;
	InventoryItem fresh;
	InventoryItem used;
} CURES[] = {
	{HeroNeed::HEAL_BONE_FRACTURE, CURE_BONE_FRACTURE, CURE_BONE_FRACTURE_USED},
	{HeroNeed::HEAL_DISEASE, CURE_DISEASE, CURE_DISEASE_USED},
	{HeroNeed::HEAL_BURN, CURE_BURN, CURE_BURN_USED},
};
// By people.
static constexpr InventoryItem BLESSINGS[] = {BLESSING_HUMAN, BLESSING_ELF, BLESSING_DWARF};

float BuildingBehaviorTemple::GetValueForHero(HeroData *hero) {
	float best = 0;
	const auto consider = [&](HeroNeed need, InventoryItem first, InventoryItem second) {
		if(const float strength = hero->GetNeed(need); strength >= hero->motivationCut)
			best = std::max(best, strength * std::max(HasItem(first), HasItem(second)));
	};
	for(const auto &cure : CURES)
		consider(cure.need, cure.fresh, cure.used);
	consider(HeroNeed::BLESSING, BLESSINGS[static_cast<int>(hero->heroRace)], BLESSING_ALL);
	return best;
}

// The cure that is just strong enough, or the strongest there is. A need counts as severe as it is high.
static float RateCure(HeroData *hero, HeroNeed need, const InventoryItemData &item) {
	const int strength = item.level < hero->Count(need) ? item.level : 100 - item.level;
	return hero->GetNeed(need) * 1000 + static_cast<float>(strength) * 0.01f;
}

// The need of this hero that the item serves; MAX_NEEDS for none.
static HeroNeed NeedFor(HeroData *hero, InventoryItem kind) {
	for(const auto &cure : CURES)
		if(kind == cure.fresh || kind == cure.used)
			return hero->Count(cure.need) > 0 ? cure.need : HeroNeed::MAX_NEEDS;
	const bool isBlessing = kind == BLESSING_ALL || kind == BLESSINGS[static_cast<int>(hero->heroRace)];
	return isBlessing ? HeroNeed::BLESSING : HeroNeed::MAX_NEEDS;
}

int BuildingBehaviorTemple::GetBestItemPosition(HeroData *hero) {
	return FindBest(hero, [&](const InventoryItemData &item) {
		const HeroNeed need = NeedFor(hero, item.inventoryItem);
		if(need == HeroNeed::MAX_NEEDS || hero->GetNeed(need) <= hero->motivationCut)
			return NO_USE;
		if(need == HeroNeed::BLESSING)
			return Rate(hero, item, hero->GetNeed(need));
		return RateCure(hero, need, item) * (hero->gold < item.price ? GetCantAffordPenalty(hero->gold, &item) : 1);
	});
}

// Drinks one potion and wants another; who has none makes room for it.
static void DrinkPotion(HeroData *hero, HeroNeed need, float &power, float maxPower, int &potions, int &room) {
	power = std::min(power + 0.75f * maxPower, maxPower);
	if(potions > 0)
		--potions;
	else
		++room;
	++hero->Count(need);
	hero->Strength(need) = std::clamp(hero->Strength(need) + 0.2f, 0.5f, 1.f);
}

void BuildingBehaviorTemple::AfterCure(HeroData *hero, InventoryItemData &item) {
	EmployeeManager &employees = Employees();
	hero->RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
	hero->Strength(HeroNeed::BLESSING) = 1;
	hero->Count(HeroNeed::BLESSING) = 1;
	employees.UpdateRoyalProgress(EmployeeManager::ROYAL_TEMPLE, 1);

	const auto happens = [&](SpecialStyle style) {
		const float chance = parent->ModifyValueBySpecial(style, &item, 0);
		return chance > 0 && Chance::Rules().Happens(chance);
	};
	if(happens(SpecialStyle::POST_NEED_CURE_HEALTH_POTION))
		DrinkPotion(hero, HeroNeed::HEALTH_POTION, hero->health, hero->maxHealth, hero->healthPotions,
			hero->healthPotionsMax);
	if(happens(SpecialStyle::POST_NEED_CURE_MANA_STAMINA_POTION)) {
		if(hero->manaPotionsMax > 0)
			DrinkPotion(hero, HeroNeed::MANA_POTION, hero->mana, hero->maxMana, hero->manaPotions, hero->manaPotionsMax);
		else
			DrinkPotion(hero, HeroNeed::STAMINA_POTION, hero->stamina, hero->maxStamina, hero->staminaPotions,
				hero->staminaPotionsMax);
	}

	// The royal healer saves a cure now and then.
	const EmployeeData *healer = employees.FindEmployeeById(EmployeeManager::ROYAL_TEMPLE);
	if(healer && healer->workSpace && IsFreshCure(item.inventoryItem)
			&& Chance::Rules().Range(0, 1000) < static_cast<int>(healer->GetRoyalEffect(healer->level) * 10)) {
		++item.stackSize;
		item.inventoryItem = AsUsed(item.inventoryItem);
		item.requestVisualUpdate = true;
	}
}

static bool IsIll(HeroData *hero) {
	return std::ranges::any_of(CURES, [&](const auto &cure) { return hero->Count(cure.need) > 0; });
}

bool BuildingBehaviorTemple::Sell(HeroData *hero, InventoryItemData *item) {
	const HeroNeed need = NeedFor(hero, item->inventoryItem);
	hero->RemoveNeed(need);
	if(need != HeroNeed::BLESSING)
		AfterCure(hero, *item);
	else if(!IsIll(hero))
		hero->RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
	parent->SellItemToHero(hero, item);
	return !IsIll(hero) && hero->Count(HeroNeed::BLESSING) <= 0;
}

void BuildingBehaviorTemple::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	hero->RequestEmote(HeroManager::GetTempleEmote(hero), false, fullBuilding);
	for(const HeroNeed need : {HeroNeed::HEAL_DISEASE, HeroNeed::HEAL_BONE_FRACTURE, HeroNeed::HEAL_BURN,
			HeroNeed::BLESSING}) {
		if(hero->Count(need) > 0) {
			hero->Fails(need) += fullBuilding ? 1 : 2;
			if(need == HeroNeed::BLESSING && !fullBuilding)
				Hints().RequestHint(HintType::HINT_BLESSING);
		}
		hero->Modifier(need) = 0;
	}
	hero->UpdateNeedsByFailCheck();
}
