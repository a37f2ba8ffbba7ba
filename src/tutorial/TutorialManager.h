#pragma once

#include "tutorial/TutorialData.h"

#include <memory>
#include <vector>

// Leads a new player through the game. Until the story is built every step counts as solved, so nothing is locked and
// nobody points.
class TutorialManager {
public:
	void InitTutorialManager() {
		tutorialsSolved.clear();
		for(int step = 1; step < static_cast<int>(TutorialEvent::TUTORIAL_MAX_TUTORIAL); ++step)
			tutorialsSolved.push_back(static_cast<TutorialEvent>(step));
	}
	void PrepareSaveGame() {}
	void CleanUpAfterPrepareJSON() {}
	void PostLoadGame() {}
	void Dispose() {}
	void Update(float) {}

	bool HasTutorialSolved(TutorialEvent) const { return true; }
	bool HasTutorialConditionReached(TutorialCondition) const { return true; }
	void AddTutorialCondition(TutorialCondition) {}
	void AddDelayedTutorialCondition(TutorialCondition, float) {}
	TutorialEvent GetCurrentTutorialEvent() const { return TutorialEvent::NONE; }
	TutorialEvent GetTutorialEventRunning() const { return TutorialEvent::NONE; }
	bool HasTutorialScriptRunning() const { return false; }
	bool WillTriggerTutorial() const { return false; }
	void RemoveTutorialPointer(TutorialPointerTarget) {}
	TutorialPointerTarget GetCurrentTutorialPointer() const { return TutorialPointerTarget::NONE; }
	bool HasTutorialScreenRunning() const { return tutorialScreen; }

	std::vector<TutorialEvent> tutorialsSolved;
	std::vector<TutorialCondition> tutorialConditionReached;
	// The lesson in progress, or none.
	std::shared_ptr<TutorialData> currentTutorial;
	bool tutorialScreen = false;
	TutorialPointerTarget currentTutorialPointer = TutorialPointerTarget::NONE;
	int currentTutorialPointerBuildingUniqueID = 0;
	int currentTutorialTaskCounter = 0;
};
