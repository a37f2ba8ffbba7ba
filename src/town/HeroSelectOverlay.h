#pragma once

#include "engine/Behaviour.h"

// The heroes that the unicorn has brought, to choose from.
class HeroSelectOverlay : public Behaviour {
public:
	void Create(int) {}
	void Dispose();
};
