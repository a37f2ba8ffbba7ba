#include "tutorial/TutorialManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/PlayerData.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

// The missions that follow the lessons: what the player gets for them, and what the story's hand points at.

using enum TutorialPointerTarget;

// So many heroes keep the shops busy.
static constexpr int GOOD_BUSINESS = 4;
static constexpr float ABOVE_BUILDING = 350, ABOVE_FIELD = 250;

// Where something is made for the missions, and what they ask for there.
struct Workplace {
	BuildingType type;
	TutorialPointerTarget hire, produce, fill;
};

static constexpr Workplace WORKPLACES[] = {
	{BuildingType::POTION_SHOP, POINT_TO_POTION_SHOP_EMPLOYEE, POINT_TO_POTION_SHOP_PRODUCE, POINT_TO_POTION_SHOP_FILL_SLOTS},
	{BuildingType::TAVERN, POINT_TO_TAVERN_EMPLOYEE, POINT_TO_TAVERN_PRODUCE, POINT_TO_TAVERN_FILL_SLOTS},
	{BuildingType::GOBLIN_FARM, POINT_TO_MONSTER_FARM_EMPLOYEE, POINT_TO_MONSTER_FARM_PRODUCE, POINT_TO_MONSTER_FARM_FILL_SLOTS},
	{BuildingType::JUNK_FACTORY, POINT_TO_JUNK_FACTORY_EMPLOYEE, POINT_TO_JUNK_FACTORY_PRODUCE, POINT_TO_JUNK_FACTORY_FILL_SLOTS},
};

static constexpr struct {
	BuildingType type;
	QuestTrigger trigger;
} FULL_STOCKS[] = {
	{BuildingType::TAVERN, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_TAVERN},
	{BuildingType::POTION_SHOP, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_POTION_SHOP},
	{BuildingType::DUNGEON_1, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_DUNGEON},
	{BuildingType::GOBLIN_FARM, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_MONSTER_FARM},
	{BuildingType::JUNK_FACTORY, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY},
};

// Everything that the player needs for it, so that he can't get stuck for want of gold.
void TutorialManager::PrepareTutorialQuest() const {
	const GameManager &game = *GameManager::instance;
	PlayerData &player = *game.GetPlayerData();
	const auto showHint = [&](HintType hint) {
		game.GetHintManager()->RemoveHint();
		game.GetHintManager()->QueueHint(hint, 0);
	};
	switch(GetCurrentTutorialEvent()) {
		case TutorialEvent::TUTORIAL_BUILD_POTION_SHOP: player.AddFreeBuilding(BuildingType::POTION_SHOP, 1); break;
		case TutorialEvent::TUTORIAL_PUT_RATS_INTO_DUNGEON:
			player.AddToMonsterPool(InventoryItem::MONSTER_RAT, 1);
			player.AddToMonsterPool(InventoryItem::MONSTER_RAT, 1);
			break;
		case TutorialEvent::TUTORIAL_BUILD_GOBLIN_FARM: player.AddFreeBuilding(BuildingType::GOBLIN_FARM, 1); break;
		case TutorialEvent::TUTORIAL_BUILD_JUNK_FACTORY:
			player.AddFreeBuilding(BuildingType::JUNK_FACTORY, 1);
			player.AddFreeInventory(BuildingType::DUNGEON_1, 1);
			break;
		case TutorialEvent::TUTORIAL_BUILD_TAVERN: player.AddFreeBuilding(BuildingType::TAVERN, 1); break;
		case TutorialEvent::TUTORIAL_EXPAND_TAVERN:
			player.AddFreeCustomerSlot(BuildingType::TAVERN, 1);
			player.AddFreeInventory(BuildingType::TAVERN, 1);
			break;
		case TutorialEvent::TUTORIAL_INVITE_MORE_HEROES: showHint(HintType::HINT_TUTORIAL_HERO_LEAVES); break;
		case TutorialEvent::TUTORIAL_BUILD_ARMOR_SMITH: player.AddFreeBuilding(BuildingType::ARMOR_SMITH, 1); break;
		case TutorialEvent::TUTORIAL_COLLECT_XP: showHint(HintType::HINT_TUTORIAL_AP); break;
		case TutorialEvent::TUTORIAL_OPEN_CHEST: player.treasureRoom->AddTreasure(TreasureData::CreatePracticeChest().get()); break;
		default: break;
	}
}

static BuildingManager &Buildings() {
	return *GameManager::instance->GetBuildingManager();
}

static bool IsFull(const BuildingData &bd) {
	return static_cast<int>(bd.inventoryList.size()) >= bd.inventorySlotsSize;
}

// The first building of the type, or better the first in which somebody works.
static BuildingData *FindWorkplace(BuildingType type) {
	BuildingData *found = nullptr;
	for(const std::shared_ptr<BuildingData> &bd : Buildings().buildingList)
		if(bd->bType == type && !bd->isStored && (!found || (bd->employees[0] && !found->employees[0])))
			found = bd.get();
	return found;
}

static bool IsWanted(const InventoryItemData &item, const QuestTask &task) {
	return task.questTrigger == QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM
		? item.inventoryItem == InventoryItem::POTION_HEALTH && item.level > 1 : task.CheckItem(&item);
}

// Whether the orders that are running will bring all that is missing.
static bool IsEnoughOrdered(const BuildingData &bd, const QuestTask &task) {
	int missing = std::max(task.GetMaxAmmount() - task.ammount, 1);
	for(const std::shared_ptr<InventoryItemData> &item : bd.inventoryList)
		if(!item->isReady && IsWanted(*item, task))
			missing -= item->stackSize;
	return missing <= 0;
}

// Somebody has to work there first. When all is ordered, the player only has to wait.
static TutorialPointerTarget StepAt(const Workplace &workplace, const QuestTask &task) {
	const BuildingData *bd = FindWorkplace(workplace.type);
	if(!bd)
		return NONE;
	if(!bd->employees[0])
		return workplace.hire;
	return IsFull(*bd) || IsEnoughOrdered(*bd, task) ? NONE : workplace.produce;
}

// The better potion needs a free place on a shelf that may have filled up long ago.
static void MakeRoomForBetterPotion(const QuestTask &task) {
	BuildingData *shop = FindWorkplace(BuildingType::POTION_SHOP);
	if(!shop || !IsFull(*shop) || IsEnoughOrdered(*shop, task))
		return;
	const auto last = std::ranges::find_if(shop->inventoryList.rbegin(), shop->inventoryList.rend(),
		[](const auto &item) { return item->isReady && !item->reproduceMe; });
	if(last == shop->inventoryList.rend())
		return;
	shop->RemoveItem(last->get());
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED, shop);
}

// The first open task of the mission, or none.
static const QuestTask *CurrentTask() {
	const QuestData *mission = GameManager::instance->GetQuestManager()->GetTutorialQuestRunning();
	return mission ? mission->GetFirstUnsolvedTask() : nullptr;
}

void TutorialManager::UpdateTutorialQuest() {
	QuestManager &quests = *GameManager::instance->GetQuestManager();
	if(GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_REFILL_SLOTS)
		for(const auto &[type, trigger] : FULL_STOCKS)
			if(Buildings().CheckForFullInventory(type))
				quests.TriggerQuestTriggerEvent(trigger);
	const QuestTask *task = CurrentTask();
	if(task && task->questTrigger == QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM)
		MakeRoomForBetterPotion(*task);
}

// --- The next step. Each frame it is worked out anew from the first open task and the state of the town, so that it is
// right whatever the player does in between, and after a load.

static bool HasReadyItem(const std::vector<std::shared_ptr<InventoryItemData>> &items) {
	return std::ranges::any_of(items, [](const auto &item) { return item->isReady; });
}

// Monsters before loot. Where nothing is left to put in, more has to be made.
static TutorialPointerTarget StepAtDungeon(TutorialPointerTarget asked, const QuestTask &task) {
	const BuildingData *farm = FindWorkplace(BuildingType::GOBLIN_FARM), *factory = FindWorkplace(BuildingType::JUNK_FACTORY);
	if(IsFull(*Buildings().FindBuildingByType(BuildingType::DUNGEON_1)))
		return NONE;
	if(asked != POINT_TO_DUNGEON_PLACE_JUNK
			&& (HasReadyItem(GameManager::instance->GetPlayerData()->monsterPool) || (farm && HasReadyItem(farm->inventoryList))))
		return POINT_TO_DUNGEON_PLACE_MONSTER;
	if(asked != POINT_TO_DUNGEON_PLACE_MONSTER && factory && HasReadyItem(factory->inventoryList))
		return POINT_TO_DUNGEON_PLACE_JUNK;
	const BuildingType source = asked == POINT_TO_DUNGEON_PLACE_JUNK ? BuildingType::JUNK_FACTORY : BuildingType::GOBLIN_FARM;
	return StepAt(*std::ranges::find(WORKPLACES, source, &Workplace::type), task);
}

// The building or field where the step is done, if it is one.
static BuildingData *PlaceOf(TutorialPointerTarget step) {
	switch(step) {
		case POINT_TO_FREE_CITY_FIELD: return Buildings().GetFreeCitySpace();
		case POINT_TO_FREE_HIDDEN_FIELD: return Buildings().GetFreeOutsideSpace();
		case POINT_TO_DUNGEON_PLACE_MONSTER:
		case POINT_TO_DUNGEON_PLACE_JUNK:
		case POINT_TO_DUNGEON_EXPAND_INVENTORY: return Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
		case POINT_TO_TAVERN_EXPAND_INVENTORY:
		case POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT: return FindWorkplace(BuildingType::TAVERN);
		// Any building will do, and the one that is open best.
		case POINT_TO_IMPROVE_BUILDINGS:
			if(BuildingData *open = GameManager::instance->GetMenuForgeBuilding())
				return open;
			return FindWorkplace(BuildingType::POTION_SHOP);
		default: break;
	}
	for(const Workplace &workplace : WORKPLACES)
		if(step == workplace.hire || step == workplace.produce)
			return FindWorkplace(workplace.type);
	return nullptr;
}

static bool CanImprove() {
	const BuildingData *bd = PlaceOf(POINT_TO_IMPROVE_BUILDINGS);
	return bd && GameManager::instance->GetPlayerData()->GetGold() >= bd->GetBuyXPProgressPrice();
}

// Without heroes nothing is bought and nobody fights. Those on their way count already.
static bool NeedsHeroes(const QuestTask &task) {
	const HeroManager &heroes = *GameManager::instance->GetHeroManager();
	if(task.questKind == QuestKind::INVITE_HEROES)
		return task.ammount + std::ssize(heroes.spawningQueue) < task.GetMaxAmmount();
	const bool needsGold = task.questKind == QuestKind::SELL_GOLD || (task.questKind == QuestKind::COLLECT_XP && !CanImprove());
	return (task.tutorialPointer == NONE && heroes.GetHeroCount() == 0) || (needsGold && heroes.GetHeroCount() < GOOD_BUSINESS);
}

// Gold comes by itself, as long as the heroes find something to buy.
static TutorialPointerTarget StepAtShops(const QuestTask &task) {
	for(const Workplace &shop : WORKPLACES) {
		const BuildingData *bd = FindWorkplace(shop.type);
		if(bd && bd->IsShop() && bd->IsStockLow())
			return StepAt(shop, task);
	}
	return NONE;
}

// Where nothing is asked of the player, the heroes do the rest. What they shall fight or find may have been thrown away.
static TutorialPointerTarget StepForHeroes(const QuestTask &task) {
	if(task.questKind == QuestKind::SELL_GOLD && task.questItem == QuestItem::ALL)
		return StepAtShops(task);
	const TutorialPointerTarget refill = task.questKind == QuestKind::DEFEAT_NUMBER ? POINT_TO_DUNGEON_PLACE_MONSTER
		: task.questKind == QuestKind::FIND_LOOT_NUMBER ? POINT_TO_DUNGEON_PLACE_JUNK : NONE;
	const auto &items = Buildings().FindBuildingByType(BuildingType::DUNGEON_1)->inventoryList;
	return std::ranges::any_of(items, [&](const auto &item) { return task.CheckItem(item.get()); }) ? NONE : refill;
}

// What the player has to do now for this task; nothing while he only has to wait.
static TutorialPointerTarget NextStep(const QuestTask &task) {
	const GameManager &game = *GameManager::instance;
	const TutorialPointerTarget asked = NeedsHeroes(task) ? POINT_TO_SEND_UNICORN
		: task.questKind == QuestKind::INVITE_HEROES ? NONE
		: task.tutorialPointer == NONE ? StepForHeroes(task) : task.tutorialPointer;
	switch(asked) {
		case POINT_TO_SEND_UNICORN:
			return game.GetHUDManager()->unicornFetchStatus == HUDManager::UnicornFetchStatus::READY ? asked : NONE;
		case POINT_TO_DUNGEON_PLACE_MONSTER:
		case POINT_TO_DUNGEON_PLACE_JUNK:
		case POINT_TO_DUNGEON_FILL_SLOTS: return StepAtDungeon(asked, task);
		case POINT_TO_IMPROVE_BUILDINGS: return CanImprove() ? asked : StepAtShops(task);
		default: break;
	}
	for(const Workplace &workplace : WORKPLACES)
		if(asked == workplace.produce || asked == workplace.fill)
			return StepAt(workplace, task);
	return asked;
}

// --- Showing it

static bool IsField(const BuildingData &bd) {
	return bd.bType == BuildingType::EMPTY_CITY || bd.bType == BuildingType::EMPTY_OUTSIDE;
}

static void ShowOnTab(int tab, bool isWanted) {
	const GameManager &game = *GameManager::instance;
	BottomBarManager &bar = *game.GetBottomBarManager();
	const bool isThere = bar.GetCurrentTab() == tab && !game.IsMenuForgeActive();
	if(isWanted && !isThere)
		bar.AddTutorialPointer(tab);
	else
		bar.RemoveTutorialPointer(tab);
}

// The map shows at once or on the way there: a menu in the way has to be left, another tab to be chosen. In the right menu
// its own hand takes over.
void TutorialManager::UpdateTutorialPointer() {
	const GameManager &game = *GameManager::instance;
	const QuestTask *task = CurrentTask();
	currentTutorialPointer = task ? NextStep(*task) : NONE;

	BuildingData *place = PlaceOf(currentTutorialPointer);
	ShowOnMap(place);
	const bool isUnicorn = currentTutorialPointer == POINT_TO_SEND_UNICORN;
	if(isUnicorn)
		game.GetHUDManager()->AddTutorialPointer();
	else
		game.GetHUDManager()->RemoveTutorialPointer();

	const bool isNextLessonDue = !task && IsTalkOver() && currentTutorial->delayedNextTutorial <= 0;
	const bool isNeededInTown = (place && !game.IsMenuForgeActive(place)) || isUnicorn || isNextLessonDue;
	ShowOnTab(BottomBarManager::TAB_QUESTS, currentTutorialPointer == POINT_TO_TREASURE_ROOM);
	ShowOnTab(BottomBarManager::TAB_EMPLOYEES, currentTutorialPointer == POINT_TO_EMPLOYEE_TAB);
	ShowOnTab(BottomBarManager::TAB_MY_CITY, isNeededInTown && !game.IsPaused());
}

// The map glides until the place has come into sight.
void TutorialManager::ShowOnMap(BuildingData *place) {
	const GameManager &game = *GameManager::instance;
	if(place != currentTutorialPointerBuilding) {
		if(currentTutorialPointerBuilding && currentTutorialPointerBuilding->building)
			currentTutorialPointerBuilding->building->RemoveTutorialPointer();
		currentTutorialPointerBuilding = place;
		isPointerSeen = false;
	}
	if(!place || !place->building)
		return;
	const float height = IsField(*place) ? ABOVE_FIELD : ABOVE_BUILDING;
	place->building->AddTutorialPointer(height);
	if(isPointerSeen || game.IsPaused() || !game.IsCityTabActive())
		return;
	CityMapManager &map = *game.GetCityMapManager();
	const Vector3 at = place->building->object->Position();
	const float x = map.cityPosition.x + at.x * map.cityScale.x;
	const auto onScreen = [&](float y) { return map.cityPosition.y + y * map.cityScale.y; };
	isPointerSeen = x > 0 && x < Screen::Width() && onScreen(at.y) > game.GetBottomBarManager()->GetBottomBarHeight()
		&& onScreen(at.y + height) < Screen::Height() - game.GetHUDManager()->GetHudHeight();
	if(!isPointerSeen)
		map.SetTutorialCameraPosition(at.x, at.y);
}
