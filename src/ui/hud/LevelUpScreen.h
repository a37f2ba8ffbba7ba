#pragma once

#include "engine/Behaviour.h"

// What a new level brings.
class LevelUpScreen : public Behaviour {
public:
	void Create(int) {}
};
