#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

#include <memory>

class BuildingData;

// The dialog in which the player chooses who works in a slot of a building.
class MenuEmployeeSelect : public StaticOverlayMenu {
public:
	void InitComponents() override;
	// The tile of that number is chosen first. Given before the dialog is made.
	void SetData(BuildingData *building, int slotNumber, int selection);

private:
	std::shared_ptr<BuildingData> buildingData;
	int slot = 0;
	int preSelection = 0;
};
