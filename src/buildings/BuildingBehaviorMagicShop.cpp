#include "buildings/BuildingBehaviorMagicShop.h"

#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "employees/Skills.h"
#include "engine/Chance.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>

using enum InventoryItem;

static constexpr float FAVOURITE_BONUS = 0.2f;
static constexpr int FIGHT_CHANCE_FAVOURITE = 60, FIGHT_CHANCE = 40;

static bool IsIce(InventoryItem kind) { return kind == STAFF_ICE || kind == STAFF_ICE_CURSED; }
static bool IsFire(InventoryItem kind) { return kind == STAFF_FIRE || kind == STAFF_FIRE_CURSED; }

float BuildingBehaviorMagicShop::GetValueForHero(HeroData *hd) {
	const bool isMage = hd->heroClass == HeroClass::MAGE;
	const float weapon = isMage ? hd->GetNeed(HeroNeed::WEAPON) : -1;
	const float amulet = hd->GetNeed(HeroNeed::AMULET), ring = hd->GetNeed(HeroNeed::RING);
	const float strongest = std::max({weapon, amulet, ring});
	if(strongest < hd->motivationCut)
		return isMage ? 0 : -1;
	float value = strongest;
	if(weapon == strongest) {
		const bool isElf = hd->heroRace == HeroRace::ELF;
		const float own = std::max({HasItem(isElf ? STAFF_ICE : STAFF_FIRE),
			HasItem(isElf ? STAFF_ICE_CURSED : STAFF_FIRE_CURSED),
			HasItem(STAFF_LIGHTNING)});
		value *= std::max(1.1f * own, HasItem(isElf ? STAFF_FIRE : STAFF_ICE));
	}
	if(amulet == strongest)
		value *= HasItem(MAGIC_AMULET);
	if(ring == strongest)
		value *= HasItem(MAGIC_RING);
	return value;
}

// Taste changes with the mood of the moment: now and then a mage falls for lightning, or for the other element.
int BuildingBehaviorMagicShop::GetBestItemPosition(HeroData *hd) {
	const int mood = Chance::Rules().Range(0, 100);
	const float lightning = mood < 5 ? 10 : mood < 15 ? 1.5f + 0.03f * static_cast<float>(15 - mood) : 1;
	const float element = mood > 90 ? 10 : mood > 70 ? 1.5f + 0.02f * static_cast<float>(mood - 70) : 1;
	return FindBest(hd, [&](const InventoryItemData &item) {
		const InventoryItem kind = item.inventoryItem;
		if(kind == MAGIC_RING || kind == MAGIC_AMULET)
			return hd->Count(kind == MAGIC_RING ? HeroNeed::RING : HeroNeed::AMULET) > 0 ? Rate(hd, item, 1) : NO_USE;
		const bool isStaff = IsIce(kind) || IsFire(kind) || kind == STAFF_LIGHTNING;
		if(!isStaff || hd->heroClass != HeroClass::MAGE || hd->weaponLevel >= item.level || hd->Count(HeroNeed::WEAPON) <= 0)
			return NO_USE;
		if(kind == STAFF_LIGHTNING)
			return Rate(hd, item, lightning);
		const bool isForeign = (IsIce(kind) && hd->heroRace == HeroRace::HUMAN)
			|| (IsFire(kind) && hd->heroRace == HeroRace::ELF);
		const bool isCursed = kind == STAFF_ICE_CURSED || kind == STAFF_FIRE_CURSED;
		return Rate(hd, item, element * (isCursed ? 1.05f : 1)) * (isForeign ? 0.2f / element : 1);
	});
}

// A new staff wants to be tried, the favourite one all the more.
void BuildingBehaviorMagicShop::SellStaff(HeroData *hd, InventoryItemData *item) {
	const InventoryItem kind = item->inventoryItem;
	const bool isFavourite = (IsIce(kind) && hd->heroRace == HeroRace::ELF)
		|| (IsFire(kind) && hd->heroRace == HeroRace::HUMAN);
	hd->weaponLevel = item->level;
	hd->weaponDestructionChance = item->destructionChance;
	hd->UpdateWeaponNeed();
	hd->Modifier(HeroNeed::WEAPON) = 0;
	parent->SellItemToHero(hd, item, isFavourite ? FAVOURITE_BONUS : 0);
	if(isFavourite || kind == STAFF_LIGHTNING)
		MaybeWantFight(hd, isFavourite ? FIGHT_CHANCE_FAVOURITE : FIGHT_CHANCE);
}

bool BuildingBehaviorMagicShop::ServiceCustomer(HeroData *hd) {
	const bool leaves = ShopBehavior::ServiceCustomer(hd);
	if(parent->noServiceDone)
		hd->Modifier(HeroNeed::WEAPON) = 0;
	return leaves;
}

bool BuildingBehaviorMagicShop::Sell(HeroData *hd, InventoryItemData *iid) {
	if(iid->inventoryItem == MAGIC_RING || iid->inventoryItem == MAGIC_AMULET) {
		hd->RemoveNeed(iid->inventoryItem == MAGIC_RING ? HeroNeed::RING : HeroNeed::AMULET);
		parent->SellItemToHero(hd, iid);
	} else
		SellStaff(hd, iid);
	if(parent->HasLegendarySkill(Skills::SPECIAL_EXTRA_GOLD))
		hd->gold += static_cast<int>(static_cast<float>(hd->goldMax) * 0.1f);
	return true;
}

void BuildingBehaviorMagicShop::SetNegativeEffect(HeroData *hd, bool fullBuilding) {
	const Emote emote = HeroManager::GetMagicEmote(hd);
	hd->RequestEmote(emote, false, fullBuilding);
	static constexpr struct {
		Emote emote;
		HeroNeed need;
	} COMPLAINTS[] = {{Emote::NEED_WEAPON_STAFF, HeroNeed::WEAPON}, {Emote::NEED_RING, HeroNeed::RING},
		{Emote::NEED_AMULET, HeroNeed::AMULET}};
	for(const auto &complaint : COMPLAINTS) {
		if(emote != complaint.emote || hd->Count(complaint.need) <= 0
				|| (complaint.need == HeroNeed::WEAPON && hd->heroClass != HeroClass::MAGE))
			continue;
		hd->Modifier(complaint.need) = 0;
		hd->Fails(complaint.need) += fullBuilding ? 1 : 2;
		hd->UpdateNeedsByFailCheck();
	}
}
