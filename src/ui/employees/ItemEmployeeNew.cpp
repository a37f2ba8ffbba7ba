#include "ui/employees/ItemEmployeeNew.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ShinyFX.h"

static const TemplateOf<ItemEmployeeNew> TEMPLATE(PrefabFactory::ITEM_EMPLOYEE_NEW);

static constexpr float WORD_Y = 48;

void ItemEmployeeNew::Create(EmployeeData *employee, float width, float height, float, int, float touchDepth) {
	CreateCard(employee, width, height, touchDepth);
	Elements::AddText(rootObject, GetText("EMPLOYEE_NEW"), {width / 2, WORD_Y, -0.15f},
		{.size = 40, .alignment = TextAlignment::CENTER, .maxWidth = width - 2 * SPACER});
	for(const float place : {0.2f, 0.5f, 0.8f}) {
		const Handle<ShinyFX> glow = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
		glow->Create(1.25f, 0.5f);
		glow->object->SetParent(rootObject);
		glow->object->SetPosition(place * width, WORD_Y, -0.05f);
	}
}
