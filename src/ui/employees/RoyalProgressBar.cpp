#include "ui/employees/RoyalProgressBar.h"

#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

static constexpr float BORDER = 2;
static constexpr float YELLOW_SIZE = 32;

void RoyalProgressBar::Create(SceneObject *parent, const EmployeeData &employee, float portraitWidth, float inset,
		float newHeight) {
	if(employee.level <= 0 || !employee.IsRoyal() || !employee.CanRise())
		return;
	spacer = inset;
	width = portraitWidth - 2 * inset;
	height = newHeight;
	const Handle<TiledBar> frame = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	frame->Create({"HUD/default_white_outline_bar"}, width, height);
	frame->SetOpacity(0.4f);
	frame->object->SetParent(parent);
	frame->object->SetPosition(spacer, spacer, -1.1f);
	frame->object->SetScale(1, 1, 1);
	fill = Elements::AddSprite(parent, "GFX/HUD/yellow32x32", {0, 0, 0});
	fill->GetSprite().SetAlpha(0.8f);
	Update(employee);
}

void RoyalProgressBar::Update(const EmployeeData &employee) {
	if(!fill || employee.royalLevelCollect == visualRoyalProgress)
		return;
	visualRoyalProgress = employee.royalLevelCollect;
	const float length = (width - 2 * BORDER) * employee.GetRoyalProgress();
	fill->SetPosition(spacer + BORDER + length / 2, spacer + height / 2, -1.2f);
	fill->SetScale(length / YELLOW_SIZE, (height - 2 * BORDER) / YELLOW_SIZE, 1);
}
