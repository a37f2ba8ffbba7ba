/*
 * Leads a hero through a visit turn by turn and settles what he fights, what he carries off and
 * when he goes. ServiceCustomer records him as the fighter, lets TakeTurn pick monster and loot,
 * and either arms a new bout or passes to CloseVisit, which gives him loot or sends him off
 * without. What must last between turns stands in parent: the chosen monster and loot and flags
 * such as monsterKilled and monsterLooted. EndCombat is called before a new hero is recorded and
 * again when he leaves.
 */
#include "buildings/BuildingBehaviorDungeon.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemKinds.h"
#include "buildings/Special.h"
#include "buildings/SpecialFunction.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/building/AttackFX.h"

#include <algorithm>
#include <cmath>

// A hero's visit to a dungeon: what he finds, and how he leaves. The blows are in DungeonFight.cpp.

static constexpr int FIRST_LEVEL_WITH_HINTS = 3;
static constexpr int GOLD_OF_FULL_DUNGEON_HINT = 500;

// Its improvements for experience tell how much they bring.
static void FillInPercentages(Special &special) {
	// Both numbers come from the special's first two functions, so it must have at least two. A
	// value of 0.25 is written as 25.
	const auto fill = [&](std::string &text) {
		for(const auto &[placeholder, function] : {std::pair("$NUMBER1", 0), std::pair("$NUMBER2", 1)})
			text = Fill(text, placeholder, static_cast<int>(std::lround(special.specialFunctions[function]->value * 100)));
	};
	fill(special.additionalDescription);
	for(const std::shared_ptr<SpecialFunction> &function : special.specialFunctions)
		fill(function->description);
}

void BuildingBehaviorDungeon::Init() {
	// The base writes the type's data first; the price is doubled and the texts are filled in on
	// top of it.
	BuildingBehavior::Init();
	parent->purchasePrice *= 2;
	parent->UpdateMaxCombatTime();
	FillInPercentages(*parent->specials[0]);
	FillInPercentages(*parent->specials[2]);
}

float BuildingBehaviorDungeon::GetValueForHero(HeroData *hero) {
	if(parent->isClosed || Player().cityLevel < parent->minLevel
			|| Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_BUILD_POTION_SHOP)
		return 0;
	// Stock plays no part here: an empty dungeon attracts as much as a full one, and the hero
	// finds out inside.
	return hero->GetNeed(HeroNeed::MONSTER);
}

void BuildingBehaviorDungeon::SetNegativeEffect(HeroData *hero, bool fullDungeon) {
	hero->RequestEmote(Emote::NEED_FIGHT, false, fullDungeon);
	// A hero who found nothing inside only shows the bubble. His need and his count of failures
	// change only when he was turned away.
	if(!fullDungeon)
		return;
	hero->Modifier(HeroNeed::MONSTER) = 0;
	++hero->Fails(HeroNeed::MONSTER);
	hero->UpdateNeedsByFailCheck();
	if(Player().cityLevel >= FIRST_LEVEL_WITH_HINTS && Player().gold >= GOLD_OF_FULL_DUNGEON_HINT)
		Hints().RequestHint(HintType::HINT_FULL_DUNGEON);
}

// --- The choice

// The strongest that suits him. While a boss is here he is left to heroes who have already won a fight.
void BuildingBehaviorDungeon::ChooseMonster(HeroData *hero) {
	float best = -1;
	for(const std::shared_ptr<InventoryItemData> &item : parent->inventoryList) {
		if(!item->isReady || item->stackSize <= 0 || !item->IsMonster())
			continue;
		// Level decides and stack size breaks ties: at level 5, a stack of 1 scores 4.999 and a
		// stack of 3 scores 4.997. For a hero of level 4 the latter is halved to 2.4985, so a
		// level 3 monster at about 2.999 comes first.
		float score = static_cast<float>(item->level) - STACK_SIZE_PENALTY * static_cast<float>(item->stackSize);
		if(hero->level < item->level)
			score *= 0.5f;
		// Pushes back bosses for a hero without a win and ordinary monsters for one who has won.
		// They are not ruled out: a level 5 boss still scores about 0.05 and is taken if nothing
		// else is there.
		if(parent->bossCount > 0 && item->IsBoss() == (hero->monsterBeaten == 0))
			score *= 0.01f;
		if(score <= best)
			continue;
		best = score;
		parent->combatMonsterData = item;
	}
}

// Choices already in the record are kept, so repeated calls during a bout don't swap the monster
// or the loot. The result is the place of the loot while loot is open, otherwise that of a monster
// wanted in this call, or -1. TakeTurn ignores the result and calls it for the choices alone.
int BuildingBehaviorDungeon::GetBestItemPosition(HeroData *hero) {
	const auto positionOf = [&](const std::shared_ptr<InventoryItemData> &item) {
		const auto found = std::ranges::find(parent->inventoryList, item);
		return !item || found == parent->inventoryList.end() ? -1 : static_cast<int>(found - parent->inventoryList.begin());
	};
	const bool isMonsterWanted = !parent->monsterKilled && !parent->combatMonsterData;
	if(isMonsterWanted)
		ChooseMonster(hero);
	if(parent->monsterLooted || parent->combatLootData)
		return isMonsterWanted ? positionOf(parent->combatMonsterData) : -1;
	float best = -1;
	for(const std::shared_ptr<InventoryItemData> &item : parent->inventoryList) {
		if(!IsLootKind(item->inventoryItem))
			continue;
		// Ranks loot by lootAP, with the same small deduction for big stacks and the same halving
		// above the hero's level as for monsters.
		const float score = (item->lootAP - STACK_SIZE_PENALTY * static_cast<float>(item->stackSize))
			* (hero->level < item->level ? 0.5f : 1);
		if(score <= best)
			continue;
		best = score;
		parent->combatLootData = item;
	}
	return positionOf(parent->combatLootData);
}

// --- The visit

bool BuildingBehaviorDungeon::ServiceCustomer(HeroData *hero) {
	// Cleared for each turn and set by Disappoint, so the check below speaks of this turn alone.
	parent->noServiceDone = false;
	if(!parent->combatHeroData) {
		parent->EndCombat();
		parent->combatHeroData = Share(hero);
		hero->treasuresLooted = 0;
	}
	bool leaves = TakeTurn(hero);
	// TakeTurn returns false for a disappointed hero, so he is sent off here. Loot from earlier in
	// the visit spares him the loss of mood.
	if(parent->noServiceDone) {
		hero->forceRandomPositionForBadService = 2;
		if(hero->treasuresLooted == 0
				&& Tutorial().GetCurrentTutorialEvent() != TutorialEvent::TUTORIAL_PUT_RATS_INTO_DUNGEON)
			hero->UpdateHappynessAfterNoCombatNoLoot();
		leaves = true;
	} else
		hero->forceRandomPositionAfterService = 1;
	// Reads monsterAttacked, so it has to come before EndCombat.
	WarnAfterVisit();
	if(parent->heroDown) {
		Quests().TriggerFleeEvent(hero);
		hero->UpdateHappynessAfterFleeingInCombat();
		leaves = true;
	}
	if(leaves)
		parent->EndCombat();
	return leaves;
}

// The next bout, or the end of the visit.
bool BuildingBehaviorDungeon::TakeTurn(HeroData *hero) {
	if(parent->inventoryList.empty()) {
		Disappoint(hero);
		return false;
	}
	GetBestItemPosition(hero);
	// A chosen monster isn't enough: once it is dead or the hero is down, the turn goes on to the
	// end of the visit instead of arming again.
	const bool isNewBout = parent->combatMonsterData && !parent->monsterKilled && !parent->heroDown;
	if(isNewBout) {
		parent->monsterAttacked = true;
		parent->combatPhase = ARMED;
		parent->combatTimer = parent->maxCombatTime;
	}
	// Loot is open after a kill, or at once if no monster was ever attacked. A hero beaten by a
	// living monster gets none, and heroDown makes him leave in ServiceCustomer.
	const bool mayLoot = !isNewBout && (parent->monsterKilled || !parent->monsterAttacked) && !parent->monsterLooted;
	if(mayLoot || hero->treasuresLooted > 0)
		return CloseVisit(hero);
	if(!parent->monsterAttacked)
		Disappoint(hero);
	return false;
}

void BuildingBehaviorDungeon::Disappoint(HeroData *hero) {
	parent->noServiceDone = true;
	SetNegativeEffect(hero, false);
}

void BuildingBehaviorDungeon::WarnAfterVisit() {
	if(!parent->building)
		return;
	if(parent->IsStockLow())
		parent->building->SetWarningLevel(1);
	if(!parent->monsterAttacked)
		parent->building->SetWarningLevel(2);
}

bool BuildingBehaviorDungeon::CloseVisit(HeroData *hero) {
	int ap = 0;
	bool leaves = false;
	if(parent->combatLootData)
		leaves = TakeLoot(hero, ap);
	else if(parent->monsterKilled && !parent->monsterLooted)
		leaves = LeaveWithoutLoot(hero);
	// When TakeLoot grants a second piece it sets monsterLooted back to false, which keeps the
	// hero from being disappointed between the two. A visit that ends without a fight does end in
	// Disappoint, even with loot in the bag.
	const bool looksForMore = hero->treasuresLooted > 0 && !parent->monsterLooted;
	if(!parent->monsterAttacked && !looksForMore)
		Disappoint(hero);
	if(ap > 0)
		parent->AddPlayerXP(ap);
	return leaves;
}

static float RoyalEffectOf(int employeeID) {
	const EmployeeData *employee = Employees().FindEmployeeById(employeeID);
	// Turns percent into a chance: an effect of 20 gives 0.2. An employee who is not found or has
	// no workSpace gives 0.
	return employee && employee->workSpace ? employee->GetRoyalEffect(employee->level) * 0.01f : 0;
}

bool BuildingBehaviorDungeon::TakeLoot(HeroData *hero, int &ap) {
	// Holds its own share, so the piece stays valid while the record lets go of it.
	const std::shared_ptr<InventoryItemData> loot = parent->combatLootData;
	parent->monsterLooted = true;
	--loot->stackSize;
	if(loot->stackSize <= 0)
		WarnOfShortage();
	// The gain goes back through ap, and CloseVisit credits it to the player.
	ap = ReportGain(loot, parent->ModifyValueBySpecial(SpecialStyle::DUNGEON_ADD_LOOT_AP, loot.get(), loot->lootAP),
		AchievementReward::BONUS_LOOT_RP, EventType::GAME_EVENT_LOOT_COLLECTED);
	AttackFX::Fly(loot.get(), hero, 0.35f * parent->maxCombatTime);
	Quests().TriggerFindLootEvent(hero, loot.get(), ap);
	Achievements().AddValue(AchievementType::COLLECT_LOOT, 1);
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_LOOT, 1);
	++hero->treasuresLooted;

	// The royal treasure hunter shows him a second piece, if there is one.
	const bool isMoreLeft = std::ranges::any_of(parent->inventoryList,
		[](const auto &item) { return IsLootKind(item->inventoryItem) && item->stackSize > 0; });
	// The count already includes this piece, so the chance comes after the first piece but not
	// after the second. Clearing the choice and the flag lets the next turn pick loot again, while
	// monsterKilled stays set.
	if(hero->treasuresLooted <= 1 && isMoreLeft && Chance::Rules().Happens(RoyalEffectOf(EmployeeManager::ROYAL_LOOT))) {
		parent->combatLootData = nullptr;
		parent->monsterLooted = false;
		return false;
	}
	if(!parent->monsterKilled) {
		hero->UpdateHappynessAfterNoCombatButLoot();
		if(Player().cityLevel >= FIRST_LEVEL_WITH_HINTS)
			Hints().RequestHint(HintType::HINT_FILL_DUNGEON_WITH_MONSTER);
		hero->RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
		return true;
	}
	hero->UpdateHappynessAfterVictoryAndLoot();
	// Counted before the decision below: the first win makes 1 and still allows another fight, the
	// second makes 2 and ends the visit.
	if(++hero->monsterBeaten == 2)
		Quests().TriggerDefeatTwiceEvent(hero);
	hero->RequestEmote(GetEmoteAfterFight(), true);
	const float again = parent->ModifyValueBySpecial(
		SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_SECOND_ATTACK, parent->combatMonsterData.get(),
		RoyalEffectOf(EmployeeManager::ROYAL_COMBAT));
	// With a boss in the dungeon the second fight is certain, whatever the chance says.
	const bool fightsAgain = (Chance::Rules().Happens(again) || parent->bossCount > 0) && hero->monsterBeaten <= 1;
	return fightsAgain ? StayForAnotherFight() : true;
}

bool BuildingBehaviorDungeon::LeaveWithoutLoot(HeroData *hero) {
	hero->UpdateHappynessAfterVictoryAndMissingLoot();
	if(parent->bossCount != 0 && hero->monsterBeaten < 1) {
		// Counts the win although there was no loot, so that ChooseMonster now favours the boss.
		++hero->monsterBeaten;
		return StayForAnotherFight();
	}
	if(Player().cityLevel >= FIRST_LEVEL_WITH_HINTS)
		Hints().RequestHint(HintType::HINT_FILL_DUNGEON_WITH_LOOT);
	hero->RequestEmote(Emote::NEED_LOOT, false);
	return true;
}

bool BuildingBehaviorDungeon::StayForAnotherFight() {
	// The flag is carried over EndCombat because WarnAfterVisit still runs in this turn and would
	// otherwise raise warning level 2 despite the fight.
	const bool wasAttacked = parent->monsterAttacked;
	parent->EndCombat();
	parent->monsterAttacked = wasAttacked;
	return false;
}

// The worst that has happened to him.
Emote BuildingBehaviorDungeon::GetEmoteAfterFight() const {
	HeroData *hero = parent->combatHeroData.get();
	if(parent->heroLostWeapon)
		return HeroManager::GetWeaponEffectEmote(hero);
	if(parent->heroLostArmor)
		return HeroManager::GetArmorEffectEmote(hero);
	if(parent->heroNeedsTemple)
		return HeroManager::GetTempleEffectEmote(hero);
	return parent->heroHasLevelUp ? Emote::EFFECT_LEVEL_UP : Emote::NEED_HAPPY_SERVICE;
}

// Few entries, or few pieces in them, for the size of the dungeon.
static bool IsShort(int entries, int pieces, int slots) {
	// Bigger dungeons need more: with 12 slots, 3 entries of 5 pieces in all are short and 6
	// pieces are enough; with 16 slots, 6 are short as well.
	return pieces < 2 || entries == 0 || (entries == 1 && slots > 5) || (pieces <= 3 && entries <= 2 && slots > 5)
		|| (pieces <= 5 && entries <= 3 && slots > 10) || (pieces <= 7 && entries <= 4 && slots >= 16);
}

void BuildingBehaviorDungeon::WarnOfShortage() {
	int loot = 0, lootPieces = 0, monsters = 0, monsterPieces = 0;
	for(const std::shared_ptr<InventoryItemData> &item : parent->inventoryList) {
		if(!item->isReady || item->stackSize < 1)
			continue;
		if(IsLootKind(item->inventoryItem)) {
			++loot;
			lootPieces += item->stackSize;
		} else if(IsMonsterKind(item->inventoryItem)) {
			++monsters;
			monsterPieces += item->stackSize;
		}
	}
	const int slots = parent->inventorySlotsSize;
	// Loot and monsters are judged apart, so plenty of one doesn't hide a lack of the other.
	if(parent->building && (IsShort(loot, lootPieces, slots) || IsShort(monsters, monsterPieces, slots)))
		parent->building->SetWarningLevel(1);
}
