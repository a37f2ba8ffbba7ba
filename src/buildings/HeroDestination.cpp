#include "buildings/BuildingManager.h"

#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "engine/Chance.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

// Which building a hero heads for.

// How many needs that nobody serves he gives up in one go.
static constexpr int MOST_NEEDS_DROPPED = 5;

// Staffs for mages are magic; all other weapons come from the smith.
static bool Serves(const BuildingData &building, HeroNeed need, const HeroData &hero) {
	if(need == HeroNeed::WEAPON && (hero.heroClass == HeroClass::MAGE) != (building.bType == BuildingType::MAGIC_SHOP))
		return false;
	const std::vector<HeroNeed> &needs = GetBuildingTypeRow(building.bType).needs;
	return std::ranges::find(needs, need) != needs.end();
}

static void PrepareForFight(HeroData &hero) {
	if(hero.Count(HeroNeed::MONSTER) <= 0) {
		hero.Count(HeroNeed::MONSTER) = 1;
		hero.Modifier(HeroNeed::MONSTER) = hero.Strength(HeroNeed::MONSTER) = 1;
	}
	hero.health = hero.maxHealth;
	hero.mana = hero.maxMana;
	hero.stamina = hero.maxStamina;
}

// Also when the dungeon is too full for what the player has to put in.
static bool AsksForFight(const QuestTask &task) {
	return task.questKind == QuestKind::DEFEAT_NUMBER || task.questKind == QuestKind::FIND_LOOT_NUMBER
		|| (task.questKind == QuestKind::PUT_INTO_DUNGEON
			&& Buildings().CheckForFullInventory(BuildingType::DUNGEON_1));
}

// Where the tavern has nothing but food, the thirsty eat, and the other way round: a new player can't clear its shelves yet.
static void TakeWhatThereIs(HeroData &hero) {
	const BuildingData *tavern = Buildings().FindBuildingByType(BuildingType::TAVERN);
	if(!tavern || tavern->inventoryList.empty())
		return;
	const auto isDrink = [](const auto &item) { return item->inventoryItem >= InventoryItem::DRINK_BEER; };
	const auto drinks = std::ranges::count_if(tavern->inventoryList, isDrink);
	if(drinks > 0 && drinks < std::ssize(tavern->inventoryList))
		return;
	const HeroNeed wish = drinks > 0 ? HeroNeed::EAT : HeroNeed::DRINK, other = drinks > 0 ? HeroNeed::DRINK : HeroNeed::EAT;
	if(hero.Count(wish) <= 0)
		return;
	hero.Count(other) += hero.Count(wish);
	hero.Strength(other) = std::max(hero.Strength(other), hero.Strength(wish));
	hero.Modifier(other) = 1;
	hero.RemoveNeed(wish);
}

// While the story asks for a fight, everybody wants one, and is fit for it.
static void PrepareForStory(HeroData &hero) {
	const QuestData *quest = Quests().GetTutorialQuestRunning();
	if(!quest || Tutorial().GetCurrentTutorialEvent() == TutorialEvent::NONE)
		return;
	TakeWhatThereIs(hero);
	const QuestTask *task = quest->GetFirstUnsolvedTask();
	if(!task || !AsksForFight(*task))
		return;
	PrepareForFight(hero);
	if(!hero.destinationBuilding || hero.destinationBuilding->bType != BuildingType::DUNGEON_1)
		hero.forceRandomPositionForBadService = 0;
}

void BuildingManager::SendHeroesToDungeon(int count) const {
	BuildingData *dungeon = FindBuildingByType(BuildingType::DUNGEON_1);
	if(!dungeon)
		return;
	constexpr float TILE = CityMapManager::TILESIZE;
	const Vector2 door{std::trunc(dungeon->positionX), std::trunc(dungeon->positionY) - 1};
	for(const std::shared_ptr<HeroData> &hero : Heroes().heroList) {
		if(hero->inBuilding || hero->leaveCity || !hero->unit || count-- <= 0)
			continue;
		PrepareForFight(*hero);
		hero->hasPreDestinationPosition = false;
		hero->nextWayPoint = door;
		hero->destinationPosition = {door.x - 0.5f, door.y};
		hero->destinationBuilding = dungeon;
		hero->unit->SetPosition((door.x + 0.5f) * TILE, door.y * TILE);
		hero->unit->SetDirection(HeroUnit::LEFT);
	}
}

// Well stocked buildings without a queue are liked best; nobody goes straight back to where he was.
static float Attraction(BuildingData &building, HeroData *hero) {
	Chance &chance = Chance::Rules();
	float value = building.GetValueForHero(hero);
	const int customers = static_cast<int>(building.customers.size()), items =
		static_cast<int>(building.inventoryList.size());
	if(building.bGroup == BuildingGroup::DUNGEON && building.bossCount >= 1 && customers < building.customerSlotsSize - 1)
		value += 0.005f * chance.Whole(5, 10);
	if(customers <= 2 && items > 0)
		value += 0.01f * static_cast<float>(3 - customers);
	if(items > 0)
		value += 0.0025f * chance.Whole(items / 4, items + 2);
	return building.building && hero->lastDestinationBuilding.Get() == &building ? -1 : value;
}

// After a service, and all the more after a disappointment, he strolls about first.
static bool WantsToStroll(HeroData &hero) {
	const bool isUpset = hero.forceRandomPositionForBadService > 0;
	if(!isUpset && hero.forceRandomPositionAfterService <= 0)
		return false;
	if(isUpset)
		--hero.forceRandomPositionForBadService;
	if(Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EXPAND_TAVERN)
		hero.forceRandomPositionForBadService = 0;
	if(hero.forceRandomPositionAfterService > 0)
		--hero.forceRandomPositionAfterService;
	hero.lastDestinationBuilding = nullptr;
	return true;
}

// The one that attracts him most, an open one if there is any. None if the need is still weak; isServed tells whether there
// is a building for it at all.
static BuildingData *ChooseBuilding(const BuildingManager &buildings, HeroData *hero, HeroNeed need, bool &isServed) {
	const int cityLevel = Player().cityLevel;
	const bool isStrong = hero->GetNeed(need) >= hero->motivationCut;
	BuildingData *chosen = nullptr;
	// An empty shop attracts nobody, but he still goes there, and complains.
	float best = -0.1f;
	isServed = false;
	for(const std::shared_ptr<BuildingData> &building : buildings.buildingList) {
		// A dungeon that the player can't open yet is no place to go.
		const bool isLocked = building->bGroup == BuildingGroup::DUNGEON && building->minLevel > cityLevel;
		if(!Serves(*building, need, *hero) || isLocked)
			continue;
		isServed = true;
		const float value = Attraction(*building, hero);
		const bool isBetter = value > best || (chosen && chosen->isClosed);
		if(!isStrong || !isBetter || (building->isClosed && chosen))
			continue;
		best = value;
		chosen = building.get();
	}
	return chosen;
}

BuildingData *BuildingManager::FindBuildingForHero(HeroData *hero) {
	PrepareForStory(*hero);
	if(WantsToStroll(*hero))
		return nullptr;
	for(int dropped = 0; dropped < MOST_NEEDS_DROPPED; ++dropped) {
		const HeroNeed need = hero->GetHighestNeed();
		bool isServed;
		BuildingData *chosen = ChooseBuilding(*this, hero, need, isServed);
		if(!isServed || (chosen && chosen->isClosed)) {
			hero->RemoveNeed(need);
			hero->forceRandomPositionForBadService = 1;
		}
		if(chosen && (chosen->isClosed || chosen->isStored)) {
			hero->forceRandomPositionForBadService = 2;
			chosen->behavior->SetNegativeEffect(hero, false);
			return nullptr;
		}
		if(isServed)
			return chosen;
	}
	return nullptr;
}
