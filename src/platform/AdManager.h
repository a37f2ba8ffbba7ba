#pragma once

#include "engine/Behaviour.h"

// Adverts that a player may watch for a reward. Until they are built there are none.
class AdManager : public Behaviour {
public:
	void Init() {}
};
