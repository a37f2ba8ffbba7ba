#pragma once

#include "engine/Behaviour.h"

class BuildingData;
class EmployeeData;

enum class EmployeeCardOption { NONE, SELECT, BUY };

// All about an employee on one card.
class EmployeeCard : public Behaviour {
public:
	void SetBuyOption(EmployeeData *) {}
	void SetSelectOption(BuildingData *, int) {}
	void Create(EmployeeData *) {}
};
