#pragma once

#include "engine/Behaviour.h"

// The story's pointing hand. Until the story is built nobody asks for it.
class TutorialPointer : public Behaviour {
public:
	enum Location { CITY, HUD, SHOP };

	void Create(float, Location) {}
	void TriggerRemoveMe() {}
};
