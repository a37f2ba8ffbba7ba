#pragma once

#include "engine/Handle.h"
#include "tutorial/TutorialData.h"

#include <memory>
#include <vector>

class BuildingData;
class TutorialDialog;
class VisualBlockingLayer;

// Leads the player through the story, one lesson after the other. A lesson begins with a talk, for which the game waits.
// The first ones then give him a mission to try what he has heard, and a hand shows him each step of it. When the mission is
// done and he is back in the town, the next lesson may come.
class TutorialManager {
public:
	static constexpr float LEVEL_TUTORIAL_PAUSE_TIME = 0.01f;

	void InitTutorialManager();
	void PostLoadGame();
	void Dispose();
	void Update(float seconds);

	bool HasTutorialSolved(TutorialEvent lesson) const;
	bool HasTutorialConditionReached(TutorialCondition condition) const;
	// The game reports here what lessons wait for.
	void AddTutorialCondition(TutorialCondition condition);
	void AddDelayedTutorialCondition(TutorialCondition condition, float delay);
	TutorialEvent GetCurrentTutorialEvent() const;
	bool HasTutorialScriptRunning() const { return tutorialScreen; }
	// Somebody talks, or will in a moment.
	bool WillTriggerTutorial() const;
	// The speaker on screen has finished.
	void TriggerTutorialDialogDone();

	std::vector<TutorialEvent> tutorialsSolved;
	std::vector<TutorialCondition> tutorialConditionReached;
	// The lesson in progress, or none.
	std::shared_ptr<TutorialData> currentTutorial;
	// What the player is to do now. Menus hang their own hands over it.
	TutorialPointerTarget currentTutorialPointer = TutorialPointerTarget::NONE;
	// The screen is darkened for a talk.
	bool tutorialScreen = false;

private:
	// --- Lessons
	void AddTutorials();
	std::shared_ptr<TutorialData> FindTutorial(TutorialEvent lesson) const;
	std::shared_ptr<TutorialData> FindNextTutorial() const;
	void StartNextTutorial();
	void Solve(TutorialEvent lesson);
	bool IsTalkOver() const;
	bool IsTutorialOver(float seconds);
	void FinishTutorial();
	void AddTutorialLayer();
	void UpdateTutorialScript();
	void UpdateTutorialLayer(float seconds);
	void UpdateDelayedCondition(float seconds);

	// --- Missions and the hand that leads through them
	void PrepareTutorialQuest() const;
	void UpdateTutorialQuest();
	void UpdateTutorialPointer(float seconds);
	void ShowOnMap(BuildingData *place, float seconds);

	std::vector<std::shared_ptr<TutorialData>> tutorials;
	Handle<VisualBlockingLayer> visualBlockingLayer;
	Handle<TutorialDialog> dialog;
	// How far the screen is darkened, from 0 to 1.
	float scriptStatus = 0;
	// The building or field with the hand.
	Link<BuildingData> currentTutorialPointerBuilding;
	float pointerUnseenSeconds = 0;
	TutorialCondition delayedCondition = TutorialCondition::TUTORIAL_MAX_CONDITION;
	float delayedConditionTimer = 0;
};
