#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

#include <memory>

class BuildingData;

// The dialog in which the player chooses what to build on an empty slot.
class MenuBuildingSelect : public StaticOverlayMenu {
public:
	void InitComponents() override;
	// The empty slot; given before the dialog is made.
	void SetBuildingData(BuildingData *building);

private:
	std::shared_ptr<BuildingData> buildingData;
};
