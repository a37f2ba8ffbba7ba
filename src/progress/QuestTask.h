#pragma once

#include "engine/Record.h"
#include "progress/QuestTypes.h"
#include "tutorial/TutorialTypes.h"

#include <string>
#include <vector>

class QuestData;

// One thing to do for a quest, with its count.
class QuestTask : public Record {
public:
	// The quest that holds the task.
	Link<QuestData> questParent;
	// Index of the parent quest in the quest manager's list.
	int questParentSlot = 0;
	// The task is done.
	bool isSolved = false;
	// The tutorial step the task waits for.
	QuestTrigger questTrigger = QuestTrigger::NONE;
	// Where the tutorial's pointing hand points while this task is the first unsolved one.
	TutorialPointerTarget tutorialPointer = TutorialPointerTarget::NONE;
	// Progress counted so far.
	int ammount = 0;
	int maxAmmount = 0;
	// Localised task text, may hold the placeholders "$NUMBER" and "$NR1".
	std::string description;
	// Item category that the task accepts.
	QuestItem questItem = QuestItem::NONE;
	// What the task counts.
	QuestKind questKind = QuestKind::NONE;
	// Hero groups whose actions count for the task.
	std::vector<QuestTarget> positiveTargetGroup;
	// Hero groups whose actions count against the task.
	std::vector<QuestTarget> negativeTargetGroup;
};
