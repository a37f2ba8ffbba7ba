#pragma once

#include "engine/Record.h"

#include <memory>
#include <string>
#include <vector>

class BuildingData;
class SpecialFunction;

// One of a building's five specials: bought once, with one of its effects selected. Built anew from the building's type;
// the building remembers what was bought and selected.
class Special : public Record {
public:
	Link<BuildingData> buildingData;
	bool purchased = false;
	// Index of the selected effect; -1 until it is bought.
	int selected = -1;
	std::string name;
	// Shown while several effects are offered; may be empty.
	std::string additionalDescription;
	std::vector<std::shared_ptr<SpecialFunction>> specialFunctions;
};
