#pragma once

#include "employees/EmployeeData.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class ItemEmployee;

// A grid with the tiles of employees.
class ComponentEmployeeGrid : public ComponentBaseItemList {
public:
	static constexpr const char *PREFAB = "Prefabs/Menu/ComponentEmployeeGrid";

	void Create(MenuBaseComponent *section, const std::vector<EmployeeData *> &employees);
	// None for somebody who isn't here.
	ItemEmployee *Find(const EmployeeData *employee) const;
	std::vector<ItemEmployee *> GetTiles() const;
	void Add(EmployeeData &employee);
	void Remove(const EmployeeData &employee);
	void Sort(EmployeeSortMode mode);
	// Points out who has got training cards since the player last looked at him.
	void ShowNewLevels() const;

private:
	SceneObject *MakeTile(EmployeeData &employee) const;
};
