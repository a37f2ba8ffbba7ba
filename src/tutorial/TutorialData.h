#pragma once

#include "engine/Record.h"
#include "tutorial/TutorialScript.h"
#include "tutorial/TutorialTypes.h"

#include <vector>

// One lesson of the story: when it comes, what is said, and what follows.
class TutorialData : public Record {
public:
	TutorialEvent tutorialEvent = TutorialEvent::NONE;
	// The player gets a mission to try what he has heard.
	bool startsQuest = false;
	bool questStarted = false;
	// Seconds of play between the mission and the next lesson.
	float delayedNextTutorial = 0;
	std::vector<TutorialScript> tutorialScript;
	// How much of the script has run.
	int scriptCounter = 0;
	int minLevel = 1;
	TutorialCondition minCondition = TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD;
	bool hasMinCondition = false;
};
