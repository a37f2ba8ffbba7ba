#pragma once

#include "employees/Skills.h"
#include "progress/DailyLadder.h"
#include "progress/QuestTypes.h"
#include "tutorial/TutorialTypes.h"

#include <vector>

// What the goals of new quests grow with.
struct QuestGrowth {
	// The town's level, from 0 or 1 on.
	float level;
	// The same, but slower the higher it is.
	float damped;
	float potions;
	float hitPoints;
};

// One task of a quest of chance. Where it names several kinds of items, one is drawn.
struct QuestTaskRow {
	QuestKind kind;
	std::vector<QuestItem> items;
	// The goal: so many for each step of that growth, and some more or less.
	float QuestGrowth::*growth;
	float factor;
	float offset = 0;
};

// What somebody in town must have learned before a quest may come.
enum class Learned { ONE_OF, ALL_OF };
struct QuestNeeds {
	Learned learned = Learned::ALL_OF;
	std::vector<Skills> skills;
};

// A quest that may come by chance. Its place in the table is its catalogue id, so new ones go to the end. A town draws from
// the first rows, as many as suit its level, so no row may have a lower level than the one before.
struct QuestRow {
	// Key of its title; its tasks have the same with a letter.
	const char *text;
	int minLevel;
	std::vector<QuestTaskRow> tasks;
	QuestNeeds needs = {};
	// Whose deeds count, and whose count against it.
	std::vector<QuestTarget> positive = {QuestTarget::ALL};
	std::vector<QuestTarget> negative = {QuestTarget::NONE};
};

extern const std::vector<QuestRow> UNTIMED_QUESTS, TIMED_QUESTS;

// The challenges of the days, one after the other.
struct DailyChallengeRow {
	const char *text;
	QuestKind kind;
	QuestItem item;
	// The lowest step of the ladder.
	int baseScore;
};

constexpr int DAILY_CHALLENGES = DailyLadder::MAX_DAILY_CHALLENGES;
extern const DailyChallengeRow DAILY_CHALLENGE_ROWS[DAILY_CHALLENGES];

// The challenges of the super trader, one after the other.
struct SuperTraderRow {
	const char *text;
	QuestItem item;
	int amountPerSale;
};

constexpr int SUPER_TRADER_CHALLENGES = 7;
extern const SuperTraderRow SUPER_TRADER_ROWS[SUPER_TRADER_CHALLENGES];

// One task of a mission: it waits for a step of the story, or counts up to a goal.
struct MissionTaskRow {
	QuestTrigger trigger = QuestTrigger::NONE;
	QuestKind kind = QuestKind::NONE;
	QuestItem item = QuestItem::NONE;
	int goal = 0;
	TutorialPointerTarget pointer = TutorialPointerTarget::NONE;
};

struct MissionRow {
	const char *text;
	int xp;
	std::vector<MissionTaskRow> tasks;
};

// In the order of the story's first steps.
extern const std::vector<MissionRow> MISSIONS;
