/*
 * Draws heroes by their strongest need among staff, amulet and ring, then picks an item by class,
 * race and a random mood. Sell settles rings and amulets itself and leaves staffs to SellStaff,
 * which also replaces the hero's weapon values and may make him want a fight. A visit without
 * service, or a complaint, lowers the needs again.
 */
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

float BuildingBehaviorMagicShop::GetValueForHero(HeroData *hero) {
	const bool isMage = hero->heroClass == HeroClass::MAGE;
	// Other classes get -1, which keeps the weapon from being their strongest need.
	const float weapon = isMage ? hero->GetNeed(HeroNeed::WEAPON) : -1;
	const float amulet = hero->GetNeed(HeroNeed::AMULET), ring = hero->GetNeed(HeroNeed::RING);
	const float strongest = std::max({weapon, amulet, ring});
	if(strongest < hero->motivationCut)
		return isMage ? 0 : -1;
	float value = strongest;
	if(weapon == strongest) {
		const bool isElf = hero->heroRace == HeroRace::ELF;
		const float own = std::max({HasItem(isElf ? STAFF_ICE : STAFF_FIRE),
			HasItem(isElf ? STAFF_ICE_CURSED : STAFF_FIRE_CURSED),
			HasItem(STAFF_LIGHTNING)});
		// An elf finds a ready fire staff worth 1, more than an ice staff still to come at 1.1 *
		// 0.5 = 0.55. Of the other element only the plain staff counts.
		value *= std::max(1.1f * own, HasItem(isElf ? STAFF_FIRE : STAFF_ICE));
	}
	if(amulet == strongest)
		value *= HasItem(MAGIC_AMULET);
	if(ring == strongest)
		value *= HasItem(MAGIC_RING);
	return value;
}

// Taste changes with the mood of the moment: now and then a mage falls for lightning, or for the other element.
int BuildingBehaviorMagicShop::GetBestItemPosition(HeroData *hero) {
	// One draw serves the whole stock, but each call draws anew and may choose differently. Mood
	// 10 gives lightning 1.5 + 0.03 * 5 = 1.65, mood 80 gives element 1.5 + 0.02 * 10 = 1.7, and
	// from 15 to 70 both stay at 1.
	const int mood = Chance::Rules().Range(0, 100);
	const float lightning = mood < 5 ? 10 : mood < 15 ? 1.5f + 0.03f * static_cast<float>(15 - mood) : 1;
	const float element = mood > 90 ? 10 : mood > 70 ? 1.5f + 0.02f * static_cast<float>(mood - 70) : 1;
	return FindBest(hero, [&](const InventoryItemData &item) {
		const InventoryItem kind = item.inventoryItem;
		if(kind == MAGIC_RING || kind == MAGIC_AMULET)
			return hero->Count(kind == MAGIC_RING ? HeroNeed::RING : HeroNeed::AMULET) > 0 ? Rate(hero, item, 1) : NO_USE;
		const bool isStaff = IsIce(kind) || IsFire(kind) || kind == STAFF_LIGHTNING;
		if(!isStaff || hero->heroClass != HeroClass::MAGE || hero->weaponLevel >= item.level
				|| hero->Count(HeroNeed::WEAPON) <= 0)
			return NO_USE;
		if(kind == STAFF_LIGHTNING)
			return Rate(hero, item, lightning);
		const bool isForeign = (IsIce(kind) && hero->heroRace == HeroRace::HUMAN)
			|| (IsFire(kind) && hero->heroRace == HeroRace::ELF);
		const bool isCursed = kind == STAFF_ICE_CURSED || kind == STAFF_FIRE_CURSED;
		// A foreign staff is rated with the mood's element factor and then weighted by 0.2 divided
		// by that factor: at mood 80, 1.7 goes in and about 0.12 is applied outside.
		return Rate(hero, item, element * (isCursed ? 1.05f : 1)) * (isForeign ? 0.2f / element : 1);
	});
}

// A new staff wants to be tried, the favourite one all the more.
void BuildingBehaviorMagicShop::SellStaff(HeroData *hero, InventoryItemData *item) {
	const InventoryItem kind = item->inventoryItem;
	const bool isFavourite = (IsIce(kind) && hero->heroRace == HeroRace::ELF)
		|| (IsFire(kind) && hero->heroRace == HeroRace::HUMAN);
	hero->weaponLevel = item->level;
	hero->weaponDestructionChance = item->destructionChance;
	hero->UpdateWeaponNeed();
	hero->Modifier(HeroNeed::WEAPON) = 0;
	parent->SellItemToHero(hero, item, isFavourite ? FAVOURITE_BONUS : 0);
	// A staff of the other element, or of ice or fire for any further race, brings no wish to
	// fight.
	if(isFavourite || kind == STAFF_LIGHTNING)
		MaybeWantFight(hero, isFavourite ? FIGHT_CHANCE_FAVOURITE : FIGHT_CHANCE);
}

bool BuildingBehaviorMagicShop::ServiceCustomer(HeroData *hero) {
	const bool leaves = ShopBehavior::ServiceCustomer(hero);
	// Clears the weapon modifier whatever he came for, even if his complaint was about a ring.
	if(parent->noServiceDone)
		hero->Modifier(HeroNeed::WEAPON) = 0;
	return leaves;
}

bool BuildingBehaviorMagicShop::Sell(HeroData *hero, InventoryItemData *item) {
	if(item->inventoryItem == MAGIC_RING || item->inventoryItem == MAGIC_AMULET) {
		hero->RemoveNeed(item->inventoryItem == MAGIC_RING ? HeroNeed::RING : HeroNeed::AMULET);
		parent->SellItemToHero(hero, item);
	} else
		SellStaff(hero, item);
	// Added after the sale, so it can't help pay for this item. The tenth is cut to whole gold: a
	// goldMax of 255 brings 25.
	if(parent->HasLegendarySkill(Skills::SPECIAL_EXTRA_GOLD))
		hero->gold += static_cast<int>(static_cast<float>(hero->goldMax) * 0.1f);
	return true;
}

void BuildingBehaviorMagicShop::SetNegativeEffect(HeroData *hero, bool fullBuilding) {
	const Emote emote = HeroManager::GetMagicEmote(hero);
	hero->RequestEmote(emote, false, fullBuilding);
	static constexpr struct {
		Emote emote;
		HeroNeed need;
	} COMPLAINTS[] = {{Emote::NEED_WEAPON_STAFF, HeroNeed::WEAPON}, {Emote::NEED_RING, HeroNeed::RING},
		{Emote::NEED_AMULET, HeroNeed::AMULET}};
	for(const auto &complaint : COMPLAINTS) {
		// Only the need named by the bubble is punished, and only if the hero still has it open.
		if(emote != complaint.emote || hero->Count(complaint.need) <= 0
				|| (complaint.need == HeroNeed::WEAPON && hero->heroClass != HeroClass::MAGE))
			continue;
		hero->Modifier(complaint.need) = 0;
		hero->Fails(complaint.need) += fullBuilding ? 1 : 2;
		hero->UpdateNeedsByFailCheck();
	}
}
