#include "ui/building/MenuBuildingSelect.h"

#include "buildings/BuildingData.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/building/MenuComponentBuildingSelect.h"

static const TemplateOf<MenuBuildingSelect> TEMPLATE(PrefabFactory::MENU_BUILDING_SELECT);

void MenuBuildingSelect::SetBuildingData(BuildingData *building) {
	buildingData = Share(building);
}

void MenuBuildingSelect::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const Handle<MenuComponentBuildingSelect> section
		= PrefabFactory::Create<MenuComponentBuildingSelect>(PrefabFactory::MENU_COMPONENT_BUILDING_SELECT);
	section->buildingData = buildingData;
	section->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
