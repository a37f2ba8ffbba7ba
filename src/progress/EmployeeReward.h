#pragma once

#include "engine/Record.h"

class EmployeeData;

// Cards of one employee in a chest.
class EmployeeReward : public Record {
public:
	// The employee the cards belong to.
	Link<EmployeeData> employeeData;
	// That employee's uniqueID, written just before saving.
	int employeeDataUniqueID = 0;
	// Cards shown for this entry.
	int ammount = 0;
	// Cards of this entry not yet credited to the employee.
	int remainingPayouts = 0;
	// The entry announces an employee the player does not own yet.
	bool isNew = false;
};
