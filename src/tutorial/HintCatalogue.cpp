#include "tutorial/HintCatalogue.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

using enum HintType;

static constexpr int TIMED = QuestFactory::TIMED_QUEST_OFFSET;

// --- Occasions that take more than a level, gold or a quest

static const QuestData *RunningQuest() {
	return Quests().GetFirstQuestRunning();
}

static bool IsTimedQuestWaiting() {
	return Quests().GetTimedQuestReadyToStart();
}

// One thing is done while another is far behind: the quest can be solved either way.
static bool IsOneTaskBehind() {
	const auto &tasks = RunningQuest()->tasks;
	return std::ranges::any_of(tasks, [](const auto &task) { return task->isSolved; })
		&& std::ranges::any_of(tasks, [](const auto &task) { return 2 * task->ammount < task->GetMaxAmmount(); });
}

static bool HasAnybody(std::initializer_list<int> employees) {
	return std::ranges::any_of(employees, [](int id) {
		const EmployeeData *employee = Employees().FindEmployeeById(id);
		return employee && employee->employeeCollected;
	});
}

static bool HasCardsToTrain() {
	const auto &team = Employees().employeeList;
	return Player().treasureRoom->GetChestsOpened() >= 7 && std::ranges::any_of(team, [](const auto &employee) {
		return employee->employeeCollected && employee->pointsAvailable > 0;
	});
}

// Nothing new can be made there until a hero buys, or the player throws something away.
static bool IsAnyShelfFull() {
	return std::ranges::any_of(Buildings().buildingList, [](const auto &building) {
		return building->IsShop() && !building->isStored
			&& std::ssize(building->inventoryList) >= building->inventorySlotsSize
			&& std::ranges::all_of(building->inventoryList, [](const auto &item) { return item->isReady; });
	});
}

static bool IsGiftWaiting() {
	const auto &offers = Player().offers->offerList;
	return !offers.empty() && offers.front() && !offers.front()->purchased && offers.front()->offerPrice == 0;
}

static bool IsSpecialJustBought() {
	return Hints().triggerMultipleSpecialHint;
}

static bool IsRichEnoughForStatue() {
	return Player().cityLevel > 20 || Player().gold > 25'000;
}

// While a mission keeps the player busy in his shops, nobody misses the heroes.
static bool IsBusyWithMission() {
	const QuestTask *task = RunningQuest() ? RunningQuest()->GetFirstUnsolvedTask() : nullptr;
	if(!task)
		return false;
	const QuestTrigger trigger = task->questTrigger;
	return task->questKind == QuestKind::PRODUCE_NUMBER
		|| (trigger >= QuestTrigger::TUTORIAL_FILL_SLOTS_IN_DUNGEON
			&& trigger <= QuestTrigger::TUTORIAL_FILL_SLOTS_IN_JUNK_FACTORY)
		|| (trigger >= QuestTrigger::TUTORIAL_HIRE_EMPLOYEE_ARMORER
		&& trigger <= QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM);
}

// Hardly anybody is in town, though the unicorn could go often.
static bool IsTownEmpty() {
	const PlayerData &player = Player();
	const bool isTired = player.sendUnicorn <= 0 && player.unicornFood <= 0;
	if(!player.unicornAvailable || isTired || player.cityLevel < 2 || player.cityLevel > 9
			|| (player.cityLevel < 5 && IsBusyWithMission()))
		return false;
	const int heroes = Heroes().GetHeroCount(), sends = player.sendUnicorn;
	const bool isEarningGold = Tutorial().GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EARN_GOLD;
	return (heroes <= 3 && ((sends >= 10 && heroes < player.GetMaxHeroCount() / 2) || isEarningGold))
		|| (heroes <= 2 && sends > 8) || (heroes <= 1 && sends > 6) || (heroes <= 0 && sends > 4);
}

// --- The tips

const HintRow HINTS[] = {
	{HINT_SEND_UNICORN, "HINT_SEND_UNICORN", 999, 999, 120, {.test = IsTownEmpty}},
	{HINT_FILL_DUNGEON_WITH_LOOT, "HINT_FILL_DUNGEON_WITH_LOOT", 2, 999, 600},
	{HINT_FILL_DUNGEON_WITH_MONSTER, "HINT_FILL_DUNGEON_WITH_MONSTER", 2, 999, 600},
	{HINT_IMPROVE_BUILDING_TO_LEVEL_2, "HINT_IMPROVE_BUILDING_TO_LEVEL_2", 5, 1, 600, {.level = 4, .gold = 4000}},
	{HINT_IMPROVE_BUILDING_TO_LEVEL_3, "HINT_IMPROVE_BUILDING_TO_LEVEL_3", 5, 1, 600, {.level = 6, .gold = 8000}},
	{HINT_DELETE_ITEMS, "HINT_DELETE_ITEMS", 5, 1, 2400, {.level = 8, .test = IsAnyShelfFull}},
	{HINT_REPRODUCE_ITEMS, "HINT_REPRODUCE_ITEMS", 5, 1, 600},
	{HINT_FULL_TAVERN, "HINT_FULL_TAVERN", 3, 1, 120},
	{HINT_FULL_DUNGEON, "HINT_FULL_DUNGEON", 3, 1, 120},
	{HINT_GRAVEYARD, "HINT_GRAVEYARD", 3, 1, 1200, {.level = 7, .gold = 4000}},
	{HINT_MULTIPLE_BUILDINGS, "HINT_MULTIPLE_BUILDINGS", 5, 1, 1200, {.level = 7, .gold = 3000}},
	{HINT_BOOZE, "HINT_BOOZE", 5, 1, 1200, {.test = [] { return HasAnybody({43, 27}); }}},
	{HINT_SNACKS, "HINT_SNACKS", 5, 1, 1200, {.level = 6, .test = [] { return HasAnybody({61, 8}); }}},
	{HINT_TIMED_QUESTS, "HINT_TIMED_QUESTS", 5, 1, 1200, {.level = 6, .test = IsTimedQuestWaiting}},
	{HINT_WEAPON_SMITH, "HINT_WEAPON_SMITH", 5, 1, 600, {.level = 6, .gold = 2500}},
	{HINT_BLESSING, "HINT_BLESSING", 1, 1, 1200},
	{HINT_TEMPLE, "HINT_TEMPLE", 5, 1, 600, {.level = 8, .gold = 6000}},
	{HINT_TRAINER, "HINT_TRAINER", 5, 1, 600, {.level = 10, .gold = 6000}},
	{HINT_CASTLE, "HINT_CASTLE", 5, 1, 600, {.level = 21, .gold = 50'000}},
	{HINT_TRAIN_EMPLOYEES, "HINT_TRAIN_EMPLOYEES", 5, 1, 600, {.level = 6, .gold = 2000, .test = HasCardsToTrain}},
	{HINT_QUEST_9, "HINT_QUEST_9", 1, 1, 600, {.quest = 9}},
	{HINT_QUEST_13, "HINT_QUEST_13", 1, 1, 600, {.quest = 13}},
	{HINT_QUEST_14, "HINT_QUEST_14", 1, 1, 600, {.quest = 14}},
	{HINT_QUEST_16, "HINT_QUEST_16", 1, 1, 600, {.quest = 16}},
	{HINT_QUEST_TIMED_8, "HINT_QUEST_TIMED_8", 1, 1, 600, {.quest = TIMED + 8}},
	{HINT_QUEST_TIMED_10, "HINT_QUEST_TIMED_10", 1, 1, 600, {.quest = TIMED + 10}},
	{HINT_QUEST_TIMED_12, "HINT_QUEST_TIMED_12", 1, 1, 600, {.quest = TIMED + 12}},
	{HINT_QUEST_TIMED_13, "HINT_QUEST_TIMED_13", 1, 1, 600, {.quest = TIMED + 13}},
	{HINT_QUEST_TIMED_16, "HINT_QUEST_TIMED_16", 1, 1, 600, {.quest = TIMED + 16}},
	{HINT_COLLECT_FREE_STUFF, "HINT_COLLECT_FREE_STUFF", 5, 1, 1200, {.level = 5, .test = IsGiftWaiting}},
	{HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION, "HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION", 5, 1, 600,
		{.test = IsSpecialJustBought}},
	{HINT_QUEST_ALTERNATIVE_10, "HINT_QUEST_ALTERNATIVE_10", 1, 1, 600, {.quest = 10, .test = IsOneTaskBehind}},
	{HINT_QUEST_ALTERNATIVE_24, "HINT_QUEST_ALTERNATIVE_24", 1, 1, 600, {.quest = 24, .test = IsOneTaskBehind}},
	{HINT_QUEST_ALTERNATIVE_26, "HINT_QUEST_ALTERNATIVE_26", 1, 1, 600, {.quest = 26, .test = IsOneTaskBehind}},
	{HINT_TUTORIAL_SELECT_HERO, "HINT_TUTORIAL_SELECT_HERO", 1, 1, 600},
	{HINT_TUTORIAL_AP, "HINT_TUTORIAL_AP", 1, 1, 600},
	{HINT_TUTORIAL_HERO_LEAVES, "HINT_TUTORIAL_HERO_LEAVES", 1, 1, 600},
	{HINT_TUTORIAL_EARN_GOLD, "HINT_TUTORIAL_EARN_GOLD", 1, 1, 600},
	{HINT_TUTORIAL_SELECT_HERO2, "HINT_TUTORIAL_SELECT_HERO2", 1, 1, 600},
	{HINT_START_TIMED_QUEST, "HINT_START_TIMED_QUEST", 3, 1, 600},
	{HINT_UNICORN_FOOD, "HINT_UNICORN_FOOD", 5, 1, 2400},
	{HINT_BOSS, "", 9999, 9999, 30},
	{HINT_TIME_CHEAT, "HINT_TIME_CHEAT", 5, 1, 600},
	{HINT_STATUE, "HINT_STATUE", 10, 1, 600, {.level = 15, .gold = 10'000, .test = IsRichEnoughForStatue}},
	{HINT_STORE_BUILDING, "HINT_STORE_BUILDING", 2, 1, 2400, {.level = 16}},
	{HINT_BUILDING_SPECIAL_ACTION, "HINT_BUILDING_SPECIAL_ACTION", 5, 1, 1200},
	{HINT_BUILDING_LONG_PRESS, "HINT_BUILDING_LONG_PRESS", 3, 1, 1200},
	{HINT_CATS, "HINT_CATS", 1, 1, 600},
	{HINT_CATS_NEW_CATS, "HINT_CATS_NEW_CATS", 3, 1, 600},
	{HINT_DELETE_MULTIPLE_ITEMS, "HINT_DELETE_MULTIPLE_ITEMS", 3, 1, 1200},
	{HINT_BUILDING_SPECIAL_TIME_BONUS, "HINT_BUILDING_SPECIAL_TIME_BONUS", 1, 1, 600},
	{HINT_SAVE_FAILED, "HINT_SAVE_FAILED", 1, 1, 600},
};
static_assert(std::size(HINTS) == static_cast<size_t>(HINT_MAX_HINT));

bool HintOccasion::IsNow() const {
	if(level == 0 && quest < 0 && !test)
		return false;
	const bool isQuest = quest < 0 || (RunningQuest() && RunningQuest()->randomRollID == quest);
	return isQuest && Player().cityLevel >= level && Player().gold > gold && (!test || test());
}
