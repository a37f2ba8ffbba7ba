#include "town/HeroData.h"

#include "employees/EmployeeManager.h"
#include "employees/Skills.h"
#include "engine/Chance.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <functional>
#include <span>

// What a hero wants, and how long he puts up with not getting it.

// Below this much gold a need is dropped.
static constexpr std::array PRICES = {20, 20, 20, 40, 10, 20, 70, 100, 0, 50, 60, 80, 100, 80, 50, 60};
static_assert(PRICES.size() == HeroData::NEEDS);
static constexpr float FADE_SECONDS = 0.5f;

static constexpr HeroNeed POTIONS[] = {HeroNeed::HEALTH_POTION, HeroNeed::MANA_POTION, HeroNeed::STAMINA_POTION,
	HeroNeed::XP_POTION};
static constexpr HeroNeed MEALS[] = {HeroNeed::EAT, HeroNeed::DRINK};

// Whether somebody in town can make what this hero would need.
static bool CanServe(const HeroData &hero, HeroNeed need) {
	using enum Skills;
	switch(need) {
		case HeroNeed::MANA_POTION: return TownKnows({CREATE_MANA_POTION, CREATE_MANA_POTION_IMPROVED});
		case HeroNeed::STAMINA_POTION: return TownKnows({CREATE_STAMINA_POTION, CREATE_STAMINA_POTION_IMPROVED});
		case HeroNeed::XP_POTION: return TownKnows({CREATE_LEVEL_UP_POTION});
		case HeroNeed::WEAPON:
			if(hero.heroClass != HeroClass::ARCHER)
				return true;
			return hero.heroRace == HeroRace::DWARF ? TownKnows({CREATE_CROSSBOW, CREATE_CROSSBOW_CURSED})
				: TownKnows({CREATE_BOW, CREATE_BOW_IMPROVED});
		case HeroNeed::BLESSING:
			return TownKnows({BLESS_HERO_ALL, hero.heroRace == HeroRace::HUMAN ? BLESS_HERO_HUMAN
				: hero.heroRace == HeroRace::ELF ? BLESS_HERO_ELF : BLESS_HERO_DWARF});
		case HeroNeed::HEAL_DISEASE: return TownKnows({CREATE_CURE_DISEASE});
		case HeroNeed::HEAL_BONE_FRACTURE: return TownKnows({CREATE_CURE_BONE_FRACTURE});
		case HeroNeed::HEAL_BURN: return TownKnows({CREATE_CURE_BURN});
		case HeroNeed::TRAINING:
			return TownKnows({hero.heroClass == HeroClass::WARRIOR ? TRAIN_MELEE
				: hero.heroClass == HeroClass::ARCHER ? TRAIN_RANGED : TRAIN_MAGIC});
		default: return true;
	}
}

float HeroData::GetUnmodifiedNeed(HeroNeed need) const {
	return CanServe(*this, need) ? needs[static_cast<int>(need)] : 0;
}

float HeroData::GetNeed(HeroNeed need) const {
	const size_t index = static_cast<size_t>(need);
	return index >= needs.size() || needCount[index] < 1 ? 0 : GetUnmodifiedNeed(need) * needModifier[index];
}

std::vector<HeroNeed> HeroData::GetHightestNeedsList() const {
	std::vector<HeroNeed> list;
	for(int i = 0; i < static_cast<int>(HeroNeed::MAX_NEEDS); ++i)
		list.push_back(static_cast<HeroNeed>(i));
	std::array<float, NEEDS> strength;
	std::ranges::transform(list, strength.begin(), [&](HeroNeed need) { return GetNeed(need); });
	std::ranges::stable_sort(list, std::greater(), [&](HeroNeed need) { return strength[static_cast<int>(need)]; });
	return list;
}

HeroNeed HeroData::GetHighestNeed() const {
	return GetHightestNeedsList().front();
}

void HeroData::RemoveNeed(HeroNeed need) {
	Count(need) = 0;
	Strength(need) = Modifier(need) = 0;
}

void HeroData::UpdateNeedsByGoldCheck() {
	for(size_t i = 0; i < PRICES.size(); ++i)
		if(needCount[i] >= 1 && gold < PRICES[i])
			RemoveNeed(static_cast<HeroNeed>(i));
}

int HeroData::GetFailLimit() {
	const int cityLevel = Player().cityLevel;
	return cityLevel < FIRST_LEVEL_WITH_COMPLAINTS ? 999 : cityLevel == FIRST_LEVEL_WITH_COMPLAINTS ? 4 : 2;
}

void HeroData::UpdateNeedsByFailCheck() {
	const int limit = GetFailLimit();
	for(size_t i = 0; i < needFails.size(); ++i)
		if(needFails[i] >= limit)
			RemoveNeed(static_cast<HeroNeed>(i));
}

static void WantIfMissing(HeroData &hero, HeroNeed need, int itemLevel) {
	const bool isMissing = itemLevel == 0;
	hero.Strength(need) = isMissing ? 0.9f + Chance::Rules().Whole(1, 10) * 0.01f : 0;
	hero.Count(need) = isMissing;
}

void HeroData::UpdateWeaponNeed() { WantIfMissing(*this, HeroNeed::WEAPON, weaponLevel); }
void HeroData::UpdateArmorNeed() { WantIfMissing(*this, HeroNeed::ARMOR, armorLevel); }

// --- After a dungeon

// He has had his fight, or has given up on it. Upset, he also forgets what else he wanted.
static void EndFight(HeroData &hero, int fails, std::initializer_list<std::span<const HeroNeed>> forgotten) {
	hero.Fails(HeroNeed::MONSTER) += fails;
	--hero.Count(HeroNeed::MONSTER);
	hero.Modifier(HeroNeed::MONSTER) = 0;
	if(Player().cityLevel < HeroData::FIRST_LEVEL_WITH_COMPLAINTS)
		return;
	for(const std::span<const HeroNeed> &needs : forgotten)
		for(const HeroNeed need : needs)
			hero.Count(need) = 0;
}

void HeroData::UpdateHappynessAfterVictoryAndLoot() { EndFight(*this, 0, {}); }
void HeroData::UpdateHappynessAfterNoCombatButLoot() { EndFight(*this, 2, {POTIONS}); }
void HeroData::UpdateHappynessAfterVictoryAndMissingLoot() { EndFight(*this, 0, {MEALS}); }

void HeroData::UpdateHappynessAfterNoCombatNoLoot() {
	EndFight(*this, 2, {POTIONS, MEALS});
	UpdateNeedsByFailCheck();
}

void HeroData::UpdateHappynessAfterFleeingInCombat() {
	Modifier(HeroNeed::MONSTER) = 0;
	if(Count(HeroNeed::MONSTER) < 1)
		return;
	++Fails(HeroNeed::MONSTER);
	UpdateNeedsByFailCheck();
}

std::string HeroData::GetClassAsString() const {
	static constexpr const char *KEYS[][2] = {
		{"WARRIOR_MALE", "WARRIOR_FEMALE"}, {"ARCHER_MALE", "ARCHER_FEMALE"}, {"MAGE_MALE", "MAGE_FEMALE"}};
	return GetText(KEYS[static_cast<int>(heroClass)][static_cast<int>(heroGender)]);
}

std::string HeroData::GetRaceAsString() const {
	static constexpr const char *KEYS[] = {"HUMAN", "ELF", "DWARF"};
	return GetText(KEYS[static_cast<int>(heroRace)]);
}

// --- Inside and outside

void HeroData::SetInBuilding(bool isInside) {
	inBuilding = isInside;
	if(isInside) {
		emoteDuration = 0;
		enterBuildingTimer = FADE_SECONDS;
		return;
	}
	leaveBuildingTimer = FADE_SECONDS;
	serviceCounter = 0;
	lastServicedItem = InventoryItem::NONE;
}

// One thought at a time. The story introduces them one after the other; what comes too early is never thought.
void HeroData::RequestEmote(Emote emote, bool isPositive, bool buildingFull) {
	const auto isSolved = [&](TutorialEvent step) { return Tutorial().HasTutorialSolved(step); };
	if(buildingFull && !isPositive && Player().cityLevel < FIRST_LEVEL_WITH_COMPLAINTS)
		return;
	if(queuedEmote != Emote::NONE || emoteDuration > 0 || !isSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP))
		return;
	const bool isDungeonThought = emote == Emote::NEED_FIGHT || emote == Emote::NEED_LOOT;
	const TutorialEvent firstComplaint =
		isDungeonThought ? TutorialEvent::TUTORIAL_BUILD_GOBLIN_FARM : TutorialEvent::TUTORIAL_EXPAND_TAVERN;
	if(!isPositive && !isSolved(firstComplaint))
		return;
	if(emote == Emote::NEED_HAPPY_SERVICE && !isSolved(TutorialEvent::TUTORIAL_REFILL_SLOTS))
		return;
	queuedEmote = emote;
	queuedEmotePosivite = isPositive;
}
