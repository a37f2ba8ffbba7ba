#pragma once

#include "employees/EmployeeData.h"
#include "engine/Record.h"

// Cards of one employee in a chest. Somebody who isn't hired yet is announced by an entry of his own, without cards.
class EmployeeReward : public Record {
public:
	EmployeeReward() = default;
	EmployeeReward(EmployeeData *employee, int cards)
		: employeeData(employee), ammount(cards), remainingPayouts(cards), isNew(cards == 0) {}

	// Hands the employee some of his cards. The first time hires him, also without cards.
	void PayOut(int cards) {
		remainingPayouts -= cards;
		employeeData->AddCollected(cards);
	}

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
