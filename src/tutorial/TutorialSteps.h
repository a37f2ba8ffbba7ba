#pragma once

#include "tutorial/TutorialTypes.h"

class BuildingData;
class QuestTask;

// What a new player has to do next for his mission. It is worked out from the first open task and the state of the town, so
// that it is right whatever he does in between, and after a load.
namespace TutorialSteps {
	// Nothing while he only has to wait.
	TutorialPointerTarget Next(const QuestTask &task);
	// The building or field where the step is done, if it is one.
	BuildingData *PlaceOf(TutorialPointerTarget step);
	// The shelf may have filled up long ago.
	void MakeRoomForBetterPotion(const QuestTask &task);
}
