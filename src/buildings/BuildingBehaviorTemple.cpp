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

float BuildingBehaviorTemple::GetValueForHero(HeroData *hd) {
	float best = 0;
	const auto consider = [&](HeroNeed need, InventoryItem first, InventoryItem second) {
		if(const float strength = hd->GetNeed(need); strength >= hd->motivationCut)
			best = std::max(best, strength * std::max(HasItem(first), HasItem(second)));
	};
	for(const auto &cure : CURES)
		consider(cure.need, cure.fresh, cure.used);
	consider(HeroNeed::BLESSING, BLESSINGS[static_cast<int>(hd->heroRace)], BLESSING_ALL);
	return best;
}

// The cure that is just strong enough, or the strongest there is. A need counts as severe as it is high.
static float RateCure(HeroData *hd, HeroNeed need, const InventoryItemData &item) {
	const int strength = item.level < hd->Count(need) ? item.level : 100 - item.level;
	return hd->GetNeed(need) * 1000 + static_cast<float>(strength) * 0.01f;
}

// The need of this hero that the item serves; MAX_NEEDS for none.
static HeroNeed NeedFor(HeroData *hd, InventoryItem kind) {
	for(const auto &cure : CURES)
		if(kind == cure.fresh || kind == cure.used)
			return hd->Count(cure.need) > 0 ? cure.need : HeroNeed::MAX_NEEDS;
	const bool isBlessing = kind == BLESSING_ALL || kind == BLESSINGS[static_cast<int>(hd->heroRace)];
	return isBlessing ? HeroNeed::BLESSING : HeroNeed::MAX_NEEDS;
}

int BuildingBehaviorTemple::GetBestItemPosition(HeroData *hd) {
	return FindBest(hd, [&](const InventoryItemData &item) {
		const HeroNeed need = NeedFor(hd, item.inventoryItem);
		if(need == HeroNeed::MAX_NEEDS || hd->GetNeed(need) <= hd->motivationCut)
			return NO_USE;
		if(need == HeroNeed::BLESSING)
			return Rate(hd, item, hd->GetNeed(need));
		return RateCure(hd, need, item) * (hd->gold < item.price ? GetCantAffordPenalty(hd->gold, &item) : 1);
	});
}

// Drinks one potion and wants another; who has none makes room for it.
static void DrinkPotion(HeroData *hd, HeroNeed need, float &power, float maxPower, int &potions, int &room) {
	power = std::min(power + 0.75f * maxPower, maxPower);
	if(potions > 0)
		--potions;
	else
		++room;
	++hd->Count(need);
	hd->Strength(need) = std::clamp(hd->Strength(need) + 0.2f, 0.5f, 1.f);
}

void BuildingBehaviorTemple::AfterCure(HeroData *hd, InventoryItemData &item) {
	EmployeeManager &employees = Employees();
	hd->RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
	hd->Strength(HeroNeed::BLESSING) = 1;
	hd->Count(HeroNeed::BLESSING) = 1;
	employees.UpdateRoyalProgress(EmployeeManager::ROYAL_TEMPLE, 1);

	const auto happens = [&](SpecialStyle style) {
		const float chance = parent->ModifyValueBySpecial(style, &item, 0);
		return chance > 0 && Chance::Rules().Happens(chance);
	};
	if(happens(SpecialStyle::POST_NEED_CURE_HEALTH_POTION))
		DrinkPotion(hd, HeroNeed::HEALTH_POTION, hd->health, hd->maxHealth, hd->healthPotions, hd->healthPotionsMax);
	if(happens(SpecialStyle::POST_NEED_CURE_MANA_STAMINA_POTION)) {
		if(hd->manaPotionsMax > 0)
			DrinkPotion(hd, HeroNeed::MANA_POTION, hd->mana, hd->maxMana, hd->manaPotions, hd->manaPotionsMax);
		else
			DrinkPotion(hd, HeroNeed::STAMINA_POTION, hd->stamina, hd->maxStamina, hd->staminaPotions,
				hd->staminaPotionsMax);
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

static bool IsIll(HeroData *hd) {
	return std::ranges::any_of(CURES, [&](const auto &cure) { return hd->Count(cure.need) > 0; });
}

bool BuildingBehaviorTemple::Sell(HeroData *hd, InventoryItemData *iid) {
	const HeroNeed need = NeedFor(hd, iid->inventoryItem);
	hd->RemoveNeed(need);
	if(need != HeroNeed::BLESSING)
		AfterCure(hd, *iid);
	else if(!IsIll(hd))
		hd->RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
	parent->SellItemToHero(hd, iid);
	return !IsIll(hd) && hd->Count(HeroNeed::BLESSING) <= 0;
}

void BuildingBehaviorTemple::SetNegativeEffect(HeroData *hd, bool fullBuilding) {
	hd->RequestEmote(HeroManager::GetTempleEmote(hd), false, fullBuilding);
	for(const HeroNeed need : {HeroNeed::HEAL_DISEASE, HeroNeed::HEAL_BONE_FRACTURE, HeroNeed::HEAL_BURN,
			HeroNeed::BLESSING}) {
		if(hd->Count(need) > 0) {
			hd->Fails(need) += fullBuilding ? 1 : 2;
			if(need == HeroNeed::BLESSING && !fullBuilding)
				Hints().RequestHint(HintType::HINT_BLESSING);
		}
		hd->Modifier(need) = 0;
	}
	hd->UpdateNeedsByFailCheck();
}
