#pragma once

#include "engine/Behaviour.h"

// A hero or a street character as he walks through town.
class HeroUnit : public Behaviour {
public:
	void RemoveEmote();
};
