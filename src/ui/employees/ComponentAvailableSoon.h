#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <string>

class BuildingData;

// A low row that tells from which level of the building on another slot can be bought.
class ComponentAvailableSoon : public BaseComponent {
public:
	void CreateSpecialTeaser(MenuBaseComponent *section, float width, float height, BuildingData *building, int slot,
		float spacer, float scale);
	void CreateEmployeeTeaser(MenuBaseComponent *section, float width, float height, BuildingData *building, int slot,
		float spacer, float scale);
	float GetHeight() const override { return height; }

	int availableAtLevel = 0;

private:
	void Create(float width, float height, const std::string &slotName, const BuildingData &building, int level,
		float spacer);

	float height = 0;
};
