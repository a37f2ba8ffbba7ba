#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

class BuildingData;

// Chooses who works in a building's slot.
class MenuEmployeeSelect : public StaticOverlayMenu {
public:
	void SetData(BuildingData *, int, int) {}
};
