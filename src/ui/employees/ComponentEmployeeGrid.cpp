#include "ui/employees/ComponentEmployeeGrid.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/employees/ItemEmployee.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <algorithm>

static const TemplateOf<ComponentEmployeeGrid> TEMPLATE(ComponentEmployeeGrid::PREFAB);

static constexpr float ITEM_WIDTH = 200, ITEM_HEIGHT = 264;

void ComponentEmployeeGrid::Create(MenuBaseComponent *section, const std::vector<EmployeeData *> &employees) {
	ComponentBaseItemList::Create(section, section->width - 2 * section->spacer, ITEM_WIDTH, ITEM_HEIGHT, section->spacer,
		static_cast<int>(employees.size()), section->scale, {});
	employeeSortMode = true;
	for(size_t i = 0; i < employees.size(); ++i)
		AddItem(MakeTile(*employees[i]), static_cast<int>(i));
}

SceneObject *ComponentEmployeeGrid::MakeTile(EmployeeData &employee) const {
	const Handle<ItemEmployee> tile = PrefabFactory::Create<ItemEmployee>(PrefabFactory::ITEM_EMPLOYEE);
	tile->joinsMysteryBox = true;
	tile->Create(&employee, ITEM_WIDTH, ITEM_HEIGHT, menuComponentParent->scale, 0,
		menuComponentParent->menuParent->touchBaseZ);
	return tile->object;
}

std::vector<ItemEmployee *> ComponentEmployeeGrid::GetTiles() const {
	std::vector<ItemEmployee *> tiles;
	for(const BaseItemStruct &cell : itemList)
		if(cell.item)
			tiles.push_back(cell.item->Get<ItemEmployee>());
	return tiles;
}

ItemEmployee *ComponentEmployeeGrid::Find(const EmployeeData *employee) const {
	for(ItemEmployee *tile : GetTiles())
		if(tile->employeeData.get() == employee)
			return tile;
	return nullptr;
}

void ComponentEmployeeGrid::Add(EmployeeData &employee) {
	InsertItem(MakeTile(employee), static_cast<int>(itemList.size()));
}

void ComponentEmployeeGrid::Remove(const EmployeeData &employee) {
	const SceneObject *tile = Find(&employee)->object;
	const auto found = std::ranges::find_if(itemList, [&](const BaseItemStruct &cell) { return cell.item == tile; });
	RemoveItem(static_cast<int>(found - itemList.begin()), true, STANDARD_DELETE_DELAY);
	RemoveLastSlot();
}

void ComponentEmployeeGrid::Sort(EmployeeSortMode mode) {
	std::vector<ItemEmployee *> tiles = GetTiles();
	std::ranges::sort(tiles, {}, [&](const ItemEmployee *tile) { return tile->employeeData->GetSortIndex(mode); });
	std::vector<SceneObject *> objects;
	for(const ItemEmployee *tile : tiles)
		objects.push_back(tile->object);
	Reorder(objects);
}

void ComponentEmployeeGrid::ShowNewLevels() const {
	for(ItemEmployee *tile : GetTiles())
		if(tile->employeeData->isUpgradableNotify)
			tile->AddNewBadge(false);
}
