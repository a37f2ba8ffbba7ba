#pragma once

#include "buildings/BuildingType.h"

#include <array>

// What the village earned while the player was away: sales and fights in all, and in each type of building.
struct SimulationEarnings {
	using PerBuilding = std::array<int, static_cast<int>(BuildingType::MAX)>;

	// Before this town level nothing happens without the player.
	static constexpr int FIRST_LEVEL = 4;

	int gold = 0;
	int ap = 0;
	PerBuilding buildingGoldCount{};
	PerBuilding buildingAPCount{};
	PerBuilding buildingGoldSum{};
	PerBuilding buildingAPSum{};
};
