#include "ui/building/MenuComponentAutoMove.h"

#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/building/ComponentAutoMove.h"
#include "ui/toolkit/ComponentText.h"

static const TemplateOf<MenuComponentAutoMove> TEMPLATE(PrefabFactory::MENU_COMPONENT_AUTO_MOVE);

static constexpr float EMPLOYEE_BOX_HEIGHT = 168;

void MenuComponentAutoMove::UpdateComponents() {
	RemoveAllComponents();
	const Handle<ComponentAutoMove> choice = PrefabFactory::Create<ComponentAutoMove>(PrefabFactory::COMPONENT_AUTO_MOVE);
	choice->Create(this, width - 2 * spacer, EMPLOYEE_BOX_HEIGHT, buildingData.get(), spacer, scale);
	AddRow(choice);
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(GetText("YOUR_AUTO_MOVE"), 35, spacer);
	AddRow(headline);
	ForceHeightCorrection();
	UpdateBasePositions();
}
