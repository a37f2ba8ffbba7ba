#pragma once

#include "engine/Record.h"
#include "progress/QuestTypes.h"
#include "tutorial/TutorialTypes.h"

#include <string>
#include <vector>

class HeroData;
class InventoryItemData;
class QuestData;

// One thing to do for a quest, with its count.
class QuestTask : public Record {
public:
	// Waits for a step of the story.
	void CreateTask(std::string text, QuestTrigger trigger);
	// Counts deeds up to a goal.
	void CreateTask(std::string text, QuestKind kind, QuestItem item, int goal,
		std::vector<QuestTarget> positive = {QuestTarget::ALL}, std::vector<QuestTarget> negative = {QuestTarget::NONE});

	bool CheckItem(const InventoryItemData *item) const;
	// What a hero's deed is worth: 1 in the task's favour, -1 against it, or 0.
	int CheckCondition(const HeroData &hero) const;
	// Whether it can be solved at all.
	bool IsSound() const;
	// The goal at the difficulty that the player has chosen.
	int GetMaxAmmount() const;
	void AddProgress(int amount);
	std::string GetDescription() const;

	// The quest that holds the task.
	Link<QuestData> questParent;
	// Index of the parent quest in the quest manager's list, for the save.
	int questParentSlot = 0;
	// The task is done. One that was never filled asks for nothing.
	bool isSolved = true;
	// The tutorial step the task waits for.
	QuestTrigger questTrigger = QuestTrigger::NONE;
	// Where the tutorial's pointing hand points while this task is the first unsolved one.
	TutorialPointerTarget tutorialPointer = TutorialPointerTarget::NONE;
	// Progress counted so far.
	int ammount = 0;
	int maxAmmount = 0;
	// Key of the text, so that it follows the player's language.
	std::string description;
	// Item category that the task accepts.
	QuestItem questItem = QuestItem::NONE;
	// What the task counts.
	QuestKind questKind = QuestKind::NONE;
	// Hero groups whose actions count for the task.
	std::vector<QuestTarget> positiveTargetGroup;
	// Hero groups whose actions count against the task: he must belong to all of them.
	std::vector<QuestTarget> negativeTargetGroup;
};
