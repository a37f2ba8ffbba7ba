#include "progress/QuestFactory.h"

#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTable.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"

#include <algorithm>
#include <cmath>

// Enough to find a quest that fits, and no search without an end where none does.
static constexpr int MOST_DRAWS = 99;

static int TownLevel() {
	return Player().cityLevel;
}

static void AddTask(QuestData &quest, const char *text, int number, auto... contents) {
	const auto task = std::make_shared<QuestTask>();
	task->CreateTask(text + std::string(1, static_cast<char>('A' + number)), contents...);
	quest.AddTask(task);
}

// --- Quests of chance

static bool IsMet(const QuestNeeds &needs) {
	const auto isUnlocked = [](Skills skill) { return Employees().IsSkillUnlocked(skill); };
	return needs.learned == Learned::ALL_OF ? std::ranges::all_of(needs.skills, isUnlocked)
		: std::ranges::any_of(needs.skills, isUnlocked);
}

// The catalogue id of a quest that suits the town, and that was not among the last ones. The longer the search, the fewer of
// those count.
static int Draw(const std::vector<QuestRow> &rows, int offset) {
	const QuestManager &quests = Quests();
	const auto mayCome = [](const QuestRow &row) { return row.minLevel <= TownLevel(); };
	const int pool = static_cast<int>(std::ranges::count_if(rows, mayCome));
	int history = std::min(pool - 1, QuestManager::QUESTS_SOLVED_MAX_HISTORY);
	int id = 0;
	for(int attempt = 1; attempt <= MOST_DRAWS; ++attempt) {
		int draws = 0;
		do
			id = Chance::Rules().Range(0, pool);
		while(quests.CheckOnRandomNumberIDPreviouslyUsed(offset + id, history) && ++draws < MOST_DRAWS);
		if(IsMet(rows[id].needs))
			break;
		if(attempt % 2 == 0)
			--history;
	}
	return id;
}

static void AddTasks(QuestData &quest, const QuestRow &row, const QuestGrowth &growth) {
	int number = 0;
	for(const QuestTaskRow &task : row.tasks) {
		const int kinds = static_cast<int>(task.items.size()), kind = Chance::Rules().Range(0, kinds);
		const int goal = static_cast<int>(growth.*task.growth * task.factor + task.offset);
		AddTask(quest, row.text, number + kind, task.kind, task.items[kind], goal, row.positive, row.negative);
		number += kinds;
	}
}

// From one limit on it grows at half the speed, from the next on at a third.
static float Dampen(float value, float half, float third) {
	if(value < half)
		return value;
	return value < third ? half + (value - half) * 0.5f : (value - third) / 3 + (half + third) / 2;
}

std::shared_ptr<QuestData> QuestFactory::CreateRandomCollect() {
	const int level = TownLevel();
	const float scale = 1 + 0.01f * Chance::Rules().Whole(0, 25);
	const int strength = static_cast<int>(scale * static_cast<float>(std::clamp(level - 3, 1, 20)));
	const float damped = Dampen(static_cast<float>(strength), 12, 20);
	const QuestGrowth growth{static_cast<float>(strength), damped, std::floor(1.5f * damped) + 1, 0};

	// Beginners get the easiest ones first.
	static constexpr int FIRST_QUESTS[] = {2, 3, 0, 4, 1};
	const int solved = Quests().totalQuestsSolved;
	const int id = level <= 5 && solved < std::ssize(FIRST_QUESTS) ? FIRST_QUESTS[solved] : Draw(UNTIMED_QUESTS, 0);
	const auto quest = std::make_shared<QuestData>(QuestType::NORMAL, id);
	quest->headerString = UNTIMED_QUESTS[id].text;
	quest->xpReward = (strength + (level < 24 ? 1 : level - 22)) / 2 * 1000 + 1000;
	AddTasks(*quest, UNTIMED_QUESTS[id], growth);
	quest->SetTreasureReward(scale);
	return quest;
}

std::shared_ptr<QuestData> QuestFactory::CreateRandomTimed() {
	const int level = TownLevel(), strength = std::clamp(level - 5, 0, 20);
	const QuestGrowth growth{static_cast<float>(strength), Dampen(static_cast<float>(strength), 8, 14), 0,
		std::floor(1.6f * static_cast<float>(strength))};
	const int id = Draw(TIMED_QUESTS, TIMED_QUEST_OFFSET);
	const auto quest = std::make_shared<QuestData>(QuestType::WITH_TIME_LIMIT, TIMED_QUEST_OFFSET + id);
	quest->headerString = TIMED_QUESTS[id].text;
	quest->xpReward = ((level < 26 ? 1 : level - 24) + strength + 5) / 2 * 1000;
	AddTasks(*quest, TIMED_QUESTS[id], growth);
	quest->SetTreasureReward(0);
	return quest;
}

// --- Challenges and missions

std::shared_ptr<QuestData> QuestFactory::CreateDailyChallenge(int day) {
	const int id = day % DAILY_CHALLENGES;
	const DailyChallengeRow &row = DAILY_CHALLENGE_ROWS[id];
	const auto quest = std::make_shared<QuestData>(QuestType::DAILY_CHALLENGE, DAILY_CHALLENGE_OFFSET + id);
	quest->dailyChallengeEndTime = QuestManager::DayEnd(day);
	quest->headerString = row.text;
	// The ladder sets the goal.
	AddTask(*quest, row.text, 0, row.kind, row.item, 0);
	return quest;
}

// A long goal, which grows with each challenge.
std::shared_ptr<QuestData> QuestFactory::CreateSuperTraderChallenge() {
	const int solved = Quests().superTraderChallengesSolved;
	const int id = solved % SUPER_TRADER_CHALLENGES;
	const SuperTraderRow &row = SUPER_TRADER_ROWS[id];
	const auto quest = std::make_shared<QuestData>(QuestType::SUPER_TRADER_CHALLENGE, SUPER_TRADER_CHALLENGE_OFFER + id);
	AddTask(*quest, row.text, 0, QuestKind::SUPER_TRADER_COLLECT, row.item, 1000 * (solved + 1) * (solved + 2) / 2);
	return quest;
}

// Nobody is called to the smith where there are customers enough, or no room for more.
static bool NeedsMoreHeroes() {
	const auto wantsArmor = [](const std::shared_ptr<HeroData> &hero) {
		return !hero->leaveCity && hero->Count(HeroNeed::ARMOR) >= 1 && hero->gold >= 100;
	};
	const HeroManager &heroes = Heroes();
	return std::ranges::count_if(heroes.heroList, wantsArmor) <= 1
		&& heroes.GetHeroCount() < Player().GetMaxHeroCount();
}

std::shared_ptr<QuestData> QuestFactory::CreateTutorialQuest(TutorialEvent lesson) {
	const int number = static_cast<int>(lesson);
	const auto quest = std::make_shared<QuestData>(QuestType::TUTORIAL_MISSION, TUTORIAL_QUEST_OFFET + number);
	if(number < 1 || number > std::ssize(MISSIONS))
		return quest;
	const MissionRow &row = MISSIONS[number - 1];
	quest->headerString = row.text;
	quest->xpReward = row.xp;
	for(int i = 0; i < std::ssize(row.tasks); ++i) {
		const MissionTaskRow &task = row.tasks[i];
		if(lesson == TutorialEvent::TUTORIAL_BUILD_ARMOR_SMITH && task.kind == QuestKind::INVITE_HEROES
				&& !NeedsMoreHeroes())
			continue;
		if(task.trigger != QuestTrigger::NONE)
			AddTask(*quest, row.text, i, task.trigger);
		else
			AddTask(*quest, row.text, i, task.kind, task.item, task.goal);
		quest->tasks.back()->tutorialPointer = task.pointer;
	}
	return quest;
}
