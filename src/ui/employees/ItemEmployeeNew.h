#pragma once

#include "ui/employees/ItemEmployeeBase.h"

// The tile of somebody who has just come into the team.
class ItemEmployeeNew : public ItemEmployeeBase {
public:
	using ItemEmployeeBase::Create;
	void Create(EmployeeData *employee, float width, float height, float touchScale, int stackGain, float touchDepth);
};
