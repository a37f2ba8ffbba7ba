#pragma once

#include "buildings/BuildingType.h"

#include <span>
#include <vector>

enum class EmployeeGender;
enum class Skills;

// One employee as the game knows him from the start.
struct EmployeeRow {
	// Stands for the seven kinds of shops.
	static constexpr BuildingType ALL_SHOPS = BuildingType::MAX;

	int id;
	// From this level of the town on he can be had.
	int minLevel;
	int quality;
	std::vector<Skills> skills;
	BuildingType worksIn;
	// Comes by himself when the town reaches his level.
	int freeCards;
	EmployeeGender gender;
	const char *portrait;
};

// All who can ever work in town.
extern const std::span<const EmployeeRow> EMPLOYEES;
