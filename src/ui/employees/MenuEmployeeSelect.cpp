#include "ui/employees/MenuEmployeeSelect.h"

#include "buildings/BuildingData.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/employees/MenuComponentEmployeeSelect.h"

static const TemplateOf<MenuEmployeeSelect> TEMPLATE(PrefabFactory::MENU_EMPLOYEE_SELECT);

void MenuEmployeeSelect::SetData(BuildingData *building, int slotNumber, int selection) {
	buildingData = Share(building);
	slot = slotNumber;
	preSelection = selection;
}

void MenuEmployeeSelect::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const Handle<MenuComponentEmployeeSelect> section
		= PrefabFactory::Create<MenuComponentEmployeeSelect>(PrefabFactory::MENU_COMPONENT_EMPLOYEE_SELECT);
	section->SetData(buildingData.get(), slot, preSelection);
	section->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
