#include "tutorial/TutorialManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "town/CityMapManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialSteps.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

// The missions that follow the lessons: what the player gets for them, and what the story's hand points at.

using enum TutorialPointerTarget;

static constexpr float ABOVE_BUILDING = 300, ABOVE_FIELD = 250;
// The upper half of the hand, and the paper with the task that hangs under the HUD.
static constexpr float HAND_AND_PAPER = 220;
// So long the player may look at other places before the map takes him back to the hand.
static constexpr float SECONDS_TO_LOOK_ROUND = 8;

// What the missions ask for at each workplace.
static constexpr struct {
	BuildingType type;
	QuestTrigger build, hire, fill;
} ERRANDS[] = {
	{BuildingType::POTION_SHOP, QuestTrigger::TUTORIAL_BUILD_POTION_SHOP, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_POTION_SHOP,
		QuestTrigger::TUTORIAL_FILL_SLOTS_IN_POTION_SHOP},
	{BuildingType::GOBLIN_FARM, QuestTrigger::TUTORIAL_BUILD_GOBLIN_FARM, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_GOBLIN_FARM,
		QuestTrigger::TUTORIAL_FILL_SLOTS_IN_MONSTER_FARM},
	{BuildingType::JUNK_FACTORY, QuestTrigger::TUTORIAL_BUILD_JUNK_FACTORY,
		QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_JUNK_FACTORY, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY},
	{BuildingType::TAVERN, QuestTrigger::TUTORIAL_BUILD_TAVERN, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_TAVERN,
		QuestTrigger::TUTORIAL_FILL_SLOTS_IN_TAVERN},
	{BuildingType::ARMOR_SMITH, QuestTrigger::TUTORIAL_BUILD_ARMOR_SMITH, QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_ARMORER,
		QuestTrigger::NONE},
	{BuildingType::DUNGEON_1, QuestTrigger::NONE, QuestTrigger::NONE, QuestTrigger::TUTORIAL_FILL_SLOTS_IN_DUNGEON},
};

// Everything that the player needs for it, so that he can't get stuck for want of gold.
void TutorialManager::PrepareTutorialQuest() const {
	PlayerData &player = Player();
	const auto giveBuilding = [&](BuildingType type) {
		if(Buildings().GetBuildingsLeft(type) > 0)
			player.AddFreeBuilding(type, 1);
	};
	const auto showHint = [&](HintType hint) {
		Hints().RemoveHint();
		Hints().QueueHint(hint, 0);
	};
	switch(GetCurrentTutorialEvent()) {
		case TutorialEvent::TUTORIAL_BUILD_POTION_SHOP: giveBuilding(BuildingType::POTION_SHOP); break;
		case TutorialEvent::TUTORIAL_PUT_RATS_INTO_DUNGEON:
			player.AddToMonsterPool(InventoryItem::MONSTER_RAT, 1);
			player.AddToMonsterPool(InventoryItem::MONSTER_RAT, 1);
			break;
		case TutorialEvent::TUTORIAL_BUILD_GOBLIN_FARM: giveBuilding(BuildingType::GOBLIN_FARM); break;
		case TutorialEvent::TUTORIAL_BUILD_JUNK_FACTORY:
			giveBuilding(BuildingType::JUNK_FACTORY);
			player.AddFreeInventory(BuildingType::DUNGEON_1, 1);
			break;
		case TutorialEvent::TUTORIAL_BUILD_TAVERN: giveBuilding(BuildingType::TAVERN); break;
		case TutorialEvent::TUTORIAL_EXPAND_TAVERN:
			player.AddFreeCustomerSlot(BuildingType::TAVERN, 1);
			player.AddFreeInventory(BuildingType::TAVERN, 1);
			break;
		case TutorialEvent::TUTORIAL_INVITE_MORE_HEROES: showHint(HintType::HINT_TUTORIAL_HERO_LEAVES); break;
		case TutorialEvent::TUTORIAL_BUILD_ARMOR_SMITH: giveBuilding(BuildingType::ARMOR_SMITH); break;
		case TutorialEvent::TUTORIAL_COLLECT_XP: showHint(HintType::HINT_TUTORIAL_AP); break;
		case TutorialEvent::TUTORIAL_OPEN_CHEST:
			player.treasureRoom->AddTreasure(TreasureData::CreatePracticeChest().get());
			break;
		default: break;
	}
}

// The first open task of the mission, or none.
static const QuestTask *CurrentTask() {
	const QuestData *mission = Quests().GetTutorialQuestRunning();
	return mission ? mission->GetFirstUnsolvedTask() : nullptr;
}

// Whoever has gone ahead of the story isn't asked again: he may have no room, nobody left to hire and no cards to train with.
static bool IsDone(QuestTrigger trigger) {
	const BuildingManager &buildings = Buildings();
	if(trigger == QuestTrigger::TUTORIAL_IMPROVE_EMPLOYEE_LEVEL_2)
		return Employees().FindEmployeeById(0)->level >= 2;
	for(const auto &[type, build, hire, fill] : ERRANDS) {
		if(trigger == build)
			return buildings.GetBuildingsLeft(type) <= 0;
		if(trigger == hire)
			return std::ranges::any_of(buildings.buildingList, [&](const auto &building) {
				return building->bType == type && building->employees[0];
			});
		if(trigger == fill)
			return buildings.CheckForFullInventory(type);
	}
	return false;
}

void TutorialManager::UpdateTutorialQuest() {
	QuestManager &quests = Quests();
	const QuestData *mission = quests.GetTutorialQuestRunning();
	if(!mission)
		return;
	for(const std::shared_ptr<QuestTask> &task : mission->tasks)
		if(task->questTrigger != QuestTrigger::NONE && !task->isSolved && IsDone(task->questTrigger))
			quests.TriggerQuestTriggerEvent(task->questTrigger);
	const QuestTask *task = CurrentTask();
	if(task && task->questTrigger == QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM)
		TutorialSteps::MakeRoomForBetterPotion(*task);
}

// --- Showing it

static bool IsField(const BuildingData &building) {
	return building.bType == BuildingType::EMPTY_CITY || building.bType == BuildingType::EMPTY_OUTSIDE;
}

static void ShowOnTab(int tab, bool isWanted) {
	const GameManager &game = Game();
	BottomBarManager &bar = *game.GetBottomBarManager();
	const bool isThere = bar.GetCurrentTab() == tab && !game.IsMenuForgeActive();
	if(isWanted && !isThere)
		bar.AddTutorialPointer(tab);
	else
		bar.RemoveTutorialPointer(tab);
}

// The map shows at once or on the way there: a menu in the way has to be left, another tab to be chosen. In the right menu
// its own hand takes over.
void TutorialManager::UpdateTutorialPointer(float seconds) {
	const GameManager &game = Game();
	const QuestTask *task = CurrentTask();
	currentTutorialPointer = task ? TutorialSteps::Next(*task) : NONE;

	BuildingData *place = TutorialSteps::PlaceOf(currentTutorialPointer);
	ShowOnMap(place, seconds);
	const bool isUnicorn = currentTutorialPointer == POINT_TO_SEND_UNICORN;
	if(isUnicorn)
		game.GetHUDManager()->AddTutorialPointer();
	else
		game.GetHUDManager()->RemoveTutorialPointer();

	const bool isNextLessonDue = currentTutorial ? !task && IsTalkOver() && currentTutorial->delayedNextTutorial <= 0
		: FindNextTutorial() != nullptr;
	const bool isNeededInTown = (place && !game.IsMenuForgeActive(place)) || isUnicorn || isNextLessonDue;
	// Whoever leaves the choice of heroes for another tab makes the game wait.
	const bool isChoosing = game.IsOpen(ScreenKind::HERO_SELECT);
	ShowOnTab(BottomBarManager::TAB_QUESTS, currentTutorialPointer == POINT_TO_TREASURE_ROOM);
	ShowOnTab(BottomBarManager::TAB_EMPLOYEES, currentTutorialPointer == POINT_TO_EMPLOYEE_TAB);
	ShowOnTab(BottomBarManager::TAB_MY_CITY, isChoosing || (isNeededInTown && !game.IsPaused()));
}

// The map glides to a new place at once, and back to it when the player has lost it and moves it no more.
void TutorialManager::ShowOnMap(BuildingData *place, float seconds) {
	const GameManager &game = Game();
	if(place != currentTutorialPointerBuilding) {
		if(currentTutorialPointerBuilding && currentTutorialPointerBuilding->building)
			currentTutorialPointerBuilding->building->RemoveTutorialPointer();
		currentTutorialPointerBuilding = place;
		pointerUnseenSeconds = SECONDS_TO_LOOK_ROUND;
	}
	if(!place || !place->building)
		return;
	const float height = IsField(*place) ? ABOVE_FIELD : ABOVE_BUILDING;
	place->building->AddTutorialPointer(height);
	if(game.IsPaused() || !game.IsCityTabActive())
		return;
	CityMapManager &map = *game.GetCityMapManager();
	const Vector3 at = place->building->object->Position();
	const float x = map.cityPosition.x + at.x * map.cityScale.x;
	const auto onScreen = [&](float y) { return map.cityPosition.y + y * map.cityScale.y; };
	// At its upper end the map can't make room for hand and paper.
	const float roomAbove = onScreen(CityMapManager::TILESIZE * static_cast<float>(map.sizeY)) - Screen::Height();
	const float roomUnderHud = Screen::Height() - game.GetHUDManager()->GetHudHeight() - onScreen(at.y + height);
	const bool isSeen = x > 0 && x < Screen::Width() && onScreen(at.y) > game.GetBottomBarManager()->GetBottomBarHeight()
		&& (roomUnderHud > HAND_AND_PAPER || roomAbove < 1);
	if(isSeen || map.IsScrolling())
		pointerUnseenSeconds = 0;
	else if(!Input::Get().IsHeld() && (pointerUnseenSeconds += seconds) >= SECONDS_TO_LOOK_ROUND)
		map.SetTutorialCameraPosition(at.x, at.y + (height + HAND_AND_PAPER / map.cityScale.y) / 2);
}
