#pragma once

#include "engine/Behaviour.h"

// Asks how old the player is and how long he may play. This one never holds anybody up.
class AntiAddictionManager : public Behaviour {
public:
	void Init() {}
	void HandlePause(bool) {}

	// Loading waits, or the game stands still, while these are set.
	bool blockStart = false;
	bool blockGame = false;
};
