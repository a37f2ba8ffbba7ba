#pragma once

#include "buildings/BuildingType.h"

#include <array>

// What the village earned while the player was away, and in which kind of building.
struct SimulationEarnings {
	int gold = 0;
	int xp = 0;
	std::array<int, static_cast<int>(BuildingType::MAX)> goldByBuildingType{};
	std::array<int, static_cast<int>(BuildingType::MAX)> xpByBuildingType{};
};
