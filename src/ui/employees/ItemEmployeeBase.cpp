#include "ui/employees/ItemEmployeeBase.h"

#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static constexpr float SCALE_SPEED_UP = 7;
// Below the portrait there is room for a bar.
static constexpr float FOOT = 64;
static constexpr float BACKGROUND_SIZE = 192;

// By quality.
static constexpr const char *FRAMES[] = {"GFX/HUD/employee_box_normal_200x264", "GFX/HUD/employee_box_rare_2_200x264",
	"GFX/HUD/employee_box_legendary_2_200x264", "GFX/HUD/employee_box_santa_200x264", "GFX/HUD/employee_box_castle_200x264"};

void ItemEmployeeBase::CreateCard(EmployeeData *employee, float width, float height, float touchDepth) {
	BaseItem::Create(width, height, touchDepth);
	employeeData = Share(employee);
	rootObject = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	rootObject->SetParent(object);
	ScaleCard(itemScale);

	borderBox = Elements::AddSprite(rootObject, FRAMES[employee->qualityLevel], {0, 0, 0.05f});
	const float inner = width - 2 * SPACER;
	employeeIcon = Elements::AddSprite(rootObject, "GFX/" + employee->imageFileNameSmall,
		{width / 2, 2 * SPACER + 48, -0.1f});
	const float iconScale = inner / employeeIcon->GetSprite().Size().x;
	employeeIcon->SetScale(iconScale, iconScale, 1);
	const float ground = height - FOOT - 2 * SPACER;
	employeeIconBackground = Elements::AddSprite(rootObject,
		employee->IsRoyal() ? "GFX/Employee/shop_employee_BG_castle_192" : "GFX/Employee/shop_employee_BG_192",
		{width / 2, SPACER + FOOT + ground / 2, -0.05f});
	employeeIconBackground->SetScale(inner / BACKGROUND_SIZE, ground / BACKGROUND_SIZE, 1);
	if(!employee->IsRoyal())
		employeeIconBackground->GetSprite().SetColor(employee->bgColor);
}

void ItemEmployeeBase::ScaleCard(float cardScale) {
	rootObject->SetScale(cardScale, cardScale, 1);
	rootObject->SetPosition((1 - cardScale) * width / 2, (1 - cardScale) * height / 2, -0.1f);
}

void ItemEmployeeBase::Update(float seconds) {
	BaseItem::Update(seconds);
	if(!IsGrowingIn())
		return;
	itemScale = std::min(itemScale + SCALE_SPEED_UP * seconds, 1.f);
	ScaleCard(itemScale);
}
