#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <string>

class BuildingData;

// A low row that tells from which level of the building on another slot can be bought.
class ComponentAvailableSoon : public BaseComponent {
public:
	void CreateSpecialTeaser(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl, float s, float sc);
	void CreateEmployeeTeaser(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl, float s, float sc);
	float GetHeight() const override { return height; }

	int availableAtLevel = 0;

private:
	void Create(float w, float h, const std::string &slotName, const BuildingData &bd, int level, float s);

	float height = 0;
};
