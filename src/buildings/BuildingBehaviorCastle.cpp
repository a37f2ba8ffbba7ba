/*
 * Sums two constants of BuildingData into the employee slot limit of this building.
 */
#include "buildings/BuildingBehaviorCastle.h"

#include "buildings/BuildingData.h"

int BuildingBehaviorCastle::GetMaxEmployeeSlots() const {
	return BuildingData::EMPLOYEE_SLOTS_MAX + BuildingData::EMPLOYEE_SLOTS_CASTLE_ADDITIONAL;
}
