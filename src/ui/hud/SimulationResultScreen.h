#pragma once

#include "engine/Behaviour.h"
#include "town/SimulationEarnings.h"

// Would welcome the player back with what his village has earned meanwhile. Until it is built he just finds the gold.
class SimulationResultScreen : public Behaviour {
public:
	static constexpr bool IS_BUILT = false;

	void Create(const SimulationEarnings &) {}
};
