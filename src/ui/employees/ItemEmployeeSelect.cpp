#include "ui/employees/ItemEmployeeSelect.h"

#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"

static const TemplateOf<ItemEmployeeSelect> TEMPLATE(PrefabFactory::ITEM_EMPLOYEE_SELECT);

static constexpr float SPACER = 8;
static constexpr float BACKGROUND_SIZE = 192;
static constexpr float FRAME_SIZE = 128;
static constexpr float ROYAL_INSET = 12;
static constexpr float ROYAL_BAR_HEIGHT = 22;
static constexpr Color DIMMED{0.75f, 0.75f, 0.75f, 0.75f};
static constexpr Color NOBODY{0.75f, 0.75f, 0.75f, 1};

void ItemEmployeeSelect::Create(EmployeeData *employee, float width, float height, bool, float touchDepth) {
	BaseItem::Create(width, height, touchDepth);
	employeeData = Share(employee);
	showCollected = employee && employee->employeeCollected;

	itemIcon = Elements::AddSprite(object,
		employee ? "GFX/" + employee->imageFileNameSmall : "GFX/Employee/portrait_shop_employee_empty2",
		{width / 2, SPACER, -0.2f});
	const float itemScale = (width - 2 * SPACER) / itemIcon->GetSprite().Size().x;
	itemIcon->SetScale(itemScale, itemScale, 1);
	itemBackground = Elements::AddSprite(object, employee && employee->IsRoyal() ? "GFX/Employee/shop_employee_BG_castle_192"
		: "GFX/Employee/shop_employee_BG_192", {width / 2, height / 2, -0.05f});
	itemBackground->SetScale((width - 2 * SPACER) / BACKGROUND_SIZE, (height - 2 * SPACER) / BACKGROUND_SIZE, 1);

	if(!employee) {
		itemIcon->GetSprite().SetAlpha(0.25f);
		itemBackground->GetSprite().SetColor(NOBODY);
	} else if(showCollected)
		ShowAsHired();
	else {
		itemIcon->GetSprite().SetColor(DIMMED);
		const Color &color = employee->bgColor;
		if(!employee->IsRoyal())
			itemBackground->GetSprite().SetColor({color.r / 2, color.g / 2, color.b / 2, 1});
	}
	if(employee) {
		if(employee->pointsAvailable > 0)
			training.Create(object, -0.3f, 0.4f, 38, 18);
		training.Show(employee->pointsAvailable);
		royalProgress.Create(object, *employee, width, ROYAL_INSET, ROYAL_BAR_HEIGHT);
	}
	selectedIndicatorBar = Elements::AddSprite(object, "GFX/HUD/shop_square_overlay_alpha_128", {0, 0, 0});
	selectedIndicatorBar->SetScale(width / FRAME_SIZE, height / FRAME_SIZE, 1);
	selectedIndicatorBar->SetActive(false);
}

void ItemEmployeeSelect::ShowAsHired() {
	showCollected = true;
	itemIcon->GetSprite().SetColor({1, 1, 1, 1});
	if(!employeeData->IsRoyal())
		itemBackground->GetSprite().SetColor(employeeData->bgColor);
	AddLevel();
}

// Royal employees that can't rise have no badge.
void ItemEmployeeSelect::AddLevel() {
	if(employeeData->level <= 0 || !employeeData->CanRise())
		return;
	levelPreviewText = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
	levelPreviewText->Create(employeeData->level, employeeData.get());
	levelPreviewText->object->SetParent(object);
	levelPreviewText->object->SetPosition(width - 12, height - 12, -0.3f);
	levelPreviewText->object->SetScale(1, 1, 1);
	visualLevel = employeeData->level;
}

void ItemEmployeeSelect::SetSelectedIndicator(bool isSelected) {
	selectedIndicatorBar->SetActive(isSelected);
}

void ItemEmployeeSelect::MarkAsFromOtherBuilding() {
	if(employeeData && employeeData->employeeCollected)
		itemIcon->GetSprite().SetColor(DIMMED);
}

// He may be hired or trained while the tile shows.
void ItemEmployeeSelect::Update(float seconds) {
	BaseItem::Update(seconds);
	if(!employeeData)
		return;
	if(employeeData->employeeCollected && !showCollected)
		ShowAsHired();
	training.Show(employeeData->pointsAvailable);
	if(levelPreviewText && visualLevel != employeeData->level) {
		visualLevel = employeeData->level;
		levelPreviewText->SetLevel(visualLevel);
	}
	royalProgress.Update(*employeeData);
}
