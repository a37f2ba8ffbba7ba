#pragma once

#include "engine/Behaviour.h"

// The story's pointing hand. Until the story is built nobody asks for it.
class TutorialPointer : public Behaviour {
public:
	enum Location { CITY, HUD_UNICORN_FETCH, SHOP, BOTTOM_BAR = 4 };

	void Create(float, Location) {}
	void TriggerRemoveMe() {}
};
