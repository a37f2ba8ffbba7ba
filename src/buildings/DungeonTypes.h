#pragma once

#include "buildings/BuildingType.h"

class BuildingData;

// Writes into the record what is fixed about one of the four dungeons.
void ApplyDungeonType(BuildingData &building, BuildingType type);
