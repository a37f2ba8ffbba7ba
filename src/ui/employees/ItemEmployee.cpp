#include "ui/employees/ItemEmployee.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

static const TemplateOf<ItemEmployee> TEMPLATE(PrefabFactory::ITEM_EMPLOYEE);

static constexpr int MOST_CARDS_SHOWN = 999;
// Heights above the lower edge.
static constexpr float BAR_Y = 22, BAR_MIDDLE = 48;
// The bar's right end belongs to the work marker.
static constexpr float MARKER_SIZE = 64;
static constexpr float ICON_ROOM = 40;
static constexpr float ROYAL_BORDER = 9, ROYAL_BAR_HEIGHT = 42, YELLOW_SIZE = 32;
static constexpr float STACK_NUMBER_X = -16.72f, STACK_NUMBER_WIDTH = 64;
static constexpr float TOUCH_SPEED = 0.75f, TOUCH_SHRINK = 0.05f;
static constexpr float DIM_SPEED = 2;
static constexpr float PLUS_SIZE = 1.2f, PLUS_BUMP = 0.25f;
static constexpr Color INK{0, 0, 0, 1};
static constexpr Color NO_OUTLINE{1, 1, 1, 0};
// Boxes with new cards, by quality; royal ones stay as they are drawn.
static constexpr Color STACK_COLORS[] = {{1, 0.97f, 0.92f, 1}, {0.4f, 0.75f, 1, 1}, {0.8f, 0.4f, 1, 1}, {0.8f, 0.4f, 1, 1},
	{1, 1, 1, 1}};

void ItemEmployee::Create(EmployeeData *employee, float width, float height, float, int stackGain, float touchDepth) {
	CreateCard(employee, width, height, touchDepth);
	stackSizeGain = stackGain;
	if(employee->isNewNotify)
		AddNewBadge(true);
	if(employee->employeeCollected) {
		if(employee->CanRise()) {
			levelPreviewText = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
			levelPreviewText->Create(employee->level, employee);
			levelPreviewText->object->SetParent(rootObject);
			levelPreviewText->object->SetPosition(width - SPACER - 4, height - SPACER - 4, -0.15f);
			levelPreviewText->object->SetScale(1.2f, 1.2f, 1);
		}
		AddWorkMarker();
	}
	if(stackGain > 0)
		CreateStackSize();
	CreateProgressBar();
}

void ItemEmployee::Update(float seconds) {
	const bool isGrowing = IsGrowingIn();
	ItemEmployeeBase::Update(seconds);
	if(!isGrowing)
		UpdateTouch(seconds);
	UpdateProgressBar();
	UpdateWorkMarker();
	UpdateMysteryBox(seconds);
}

// A card under a finger shrinks a little, and springs back.
void ItemEmployee::UpdateTouch(float seconds) {
	const float target = onTouchCount > 0 ? TOUCH_SHRINK : 0;
	onTouchCount = std::max(onTouchCount - 1, 0);
	if(iconScaleTouchAdd == target)
		return;
	iconScaleTouchAdd = Approach(iconScaleTouchAdd, target, TOUCH_SPEED * seconds);
	ScaleCard(1 - iconScaleTouchAdd);
}

// --- Badges

void ItemEmployee::AddNewBadge(bool reallyNew) {
	if(!newBadge)
		newBadge = Elements::AddSprite(rootObject, reallyNew ? "GFX/Employee/new" : "GFX/Employee/new_level",
			{SPACER, height - SPACER, -0.25f}, 0.5f);
}

void ItemEmployee::RemoveNewBadge() {
	if(newBadge)
		newBadge->Destroy();
}

void ItemEmployee::UpdateLevel() {
	if(levelPreviewText)
		levelPreviewText->SetLevel(employeeData->level);
}

void ItemEmployee::AddWorkMarker() {
	inWorkIndicator = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	inWorkIndicator->Create("GFX/HUD/employee_card_on_64");
	inWorkIndicator->AddVariation("GFX/HUD/employee_card_off_64");
	inWorkIndicator->object->SetParent(rootObject);
	inWorkIndicator->object->SetPosition(width - SPACER - MARKER_SIZE / 2, BAR_MIDDLE, -1.3f);
	inWorkIndicator->object->SetScale(1, 1, 1);
	visibleInWorkIndicator = employeeData->workSpace;
	inWorkIndicator->SetVariation(visibleInWorkIndicator ? 0 : 1);
}

void ItemEmployee::UpdateWorkMarker() {
	const bool isAtWork = employeeData->workSpace;
	if(!inWorkIndicator || isAtWork == visibleInWorkIndicator)
		return;
	visibleInWorkIndicator = isAtWork;
	inWorkIndicator->SetVariation(isAtWork ? 0 : 1);
}

// --- Unspent cards

void ItemEmployee::CreateProgressBar() {
	progressBarOuter = Elements::AddSprite(rootObject, "GFX/HUD/employee_white_bar_160x52", {SPACER + 4, BAR_Y, -1.1f});
	if(!employeeData->IsRoyal()) {
		const float size = LocalizationManager::IsChinese() ? 29 : 32;
		progressText = Elements::AddText(rootObject, "", {0, 0, 0}, {.size = size});
		progressIcon = Elements::AddSprite(rootObject, "GFX/HUD/trainingcard", {0, 0, 0}, 0.5f);
	} else if(employeeData->CanRise())
		royalProgressBarInner = Elements::AddSprite(rootObject, "GFX/HUD/yellow32x32", {0, 0, 0});
	UpdateProgressBar();
}

// Cards in the mystery box are still his, so they keep the bar green.
void ItemEmployee::UpdateProgressBar() {
	const int shown = employeeData->pointsAvailable - employeeData->markedForMysteryBox;
	if(shown != visibleTrainingPoints) {
		visibleTrainingPoints = shown;
		const bool hasCards = employeeData->pointsAvailable > 0;
		progressBarOuter->GetSprite().SetPicture(SpriteResourceManager::Load(
			hasCards ? "GFX/HUD/employee_green_bar_160x52" : "GFX/HUD/employee_white_bar_160x52"));
		if(progressText) {
			progressText->AddText().SetColor(hasCards ? Color{1, 1, 1, 1} : INK);
			progressText->AddText().SetOutlineColor(hasCards ? Color{0, 0, 0, 1} : NO_OUTLINE);
			ShowTrainingPoints(shown);
		}
	}
	if(royalProgressBarInner)
		UpdateRoyalBar();
}

void ItemEmployee::ShowTrainingPoints(int shown) {
	const bool isHired = employeeData->employeeCollected;
	progressText->AddText().SetText(isHired ? GetNumberText(std::min(shown, MOST_CARDS_SHOWN)) : "?");
	const float length = Elements::TextWidth(*progressText), middle = SPACER + (width - MARKER_SIZE) / 2;
	progressText->SetPosition(isHired ? middle - (length + ICON_ROOM) / 2 : (width - length) / 2, BAR_MIDDLE, -1.3f);
	progressIcon->SetPosition(middle + length / 2, BAR_MIDDLE - 1, -1.3f);
	progressIcon->SetActive(isHired);
	if(visualMysteryBoxMode && stackSizeRecievedBox)
		UpdateStackSize();
}

void ItemEmployee::UpdateRoyalBar() {
	const float length = (width - 2 * (SPACER + ROYAL_BORDER)) * employeeData->GetRoyalProgress();
	royalProgressBarInner->SetPosition(SPACER + ROYAL_BORDER + length / 2, BAR_MIDDLE, -1.2f);
	royalProgressBarInner->SetScale(length / YELLOW_SIZE, ROYAL_BAR_HEIGHT / YELLOW_SIZE, 1);
}

// --- Cards that he has just got, or that go into the mystery box

void ItemEmployee::CreateStackSize() {
	stackSizeRecievedBox = Elements::AddSprite(rootObject, "GFX/HUD/price_bar_skill2",
		{width / 2, height + (visualMysteryBoxMode ? -8 : 8), -0.3f}, visualMysteryBoxMode ? 1 : 1.4f);
	stackSizeRecievedBox->GetSprite().SetColor(STACK_COLORS[employeeData->qualityLevel]);
	stackSizeRecievedText = Elements::AddText(stackSizeRecievedBox, "", {STACK_NUMBER_X, 0, -0.05f},
		{.alignment = TextAlignment::CENTER});
	stackSizeRecievedIcon = Elements::AddSprite(stackSizeRecievedBox, "GFX/HUD/trainingcard", {0, 0, -0.05f}, 0.46f);
	PlaceStackSize();
}

void ItemEmployee::PlaceStackSize() {
	stackSizeRecievedText->AddText().SetText(
		visualMysteryBoxMode ? GetNumberText(employeeData->markedForMysteryBox) : "+" + GetNumberText(stackSizeGain));
	Elements::FitText(*stackSizeRecievedText, LocalizationManager::IsChinese() ? 23 : 26, STACK_NUMBER_WIDTH);
	stackSizeRecievedIcon->SetPosition(Elements::TextWidth(*stackSizeRecievedText) / 2 + 2, 0, -0.05f);
}

void ItemEmployee::UpdateStackSize() {
	if(!stackSizeRecievedBox) {
		CreateStackSize();
		return;
	}
	PlaceStackSize();
	plusScale = std::max(plusScale - PLUS_BUMP, 1 - PLUS_BUMP);
}

void ItemEmployee::RemoveStackSize() {
	for(const Handle<SceneObject> &part : {stackSizeRecievedBox, plusOverlay})
		if(part)
			part->Destroy();
}

void ItemEmployee::AddPlusOverlay() {
	plusOverlay = Elements::AddSprite(rootObject, "GFX/Menu/mystery_plus8_128", {width / 2, height / 2 + 30, -0.15f}, 0);
	plusOverlay->GetSprite().SetAlpha(0.7f);
	plusScale = 1 - PLUS_BUMP;
}

void ItemEmployee::UpdateMysteryBox(float seconds) {
	const bool isFilling = joinsMysteryBox && Employees().mysteryBoxMode;
	if(isFilling != visualMysteryBoxMode) {
		visualMysteryBoxMode = isFilling;
		RemoveStackSize();
		visibleTrainingPoints = -1;
		if(isFilling) {
			hasNothingForBox = employeeData->pointsAvailable <= 0;
			if(!hasNothingForBox) {
				CreateStackSize();
				AddPlusOverlay();
			}
		}
	}
	const float status = Approach(boxModeVisualStatus, isFilling ? 1 : 0, DIM_SPEED * seconds);
	if(status != boxModeVisualStatus) {
		boxModeVisualStatus = status;
		if(hasNothingForBox)
			Dim(status);
	}
	if(plusOverlay)
		UpdatePlus(seconds);
}

// The plus goes once all his cards are in the box.
void ItemEmployee::UpdatePlus(float seconds) {
	plusOverlay->SetScale(PLUS_SIZE * plusScale, PLUS_SIZE * plusScale, 1);
	const bool isMoreLeft = employeeData->markedForMysteryBox < employeeData->pointsAvailable;
	plusScale = Approach(plusScale, isMoreLeft ? 1 : 0, (isMoreLeft ? 2 : 4) * seconds);
}

void ItemEmployee::Dim(float part) {
	const float light = 1 - part / 2;
	const Color grey{light, light, light, 1};
	const Color &color = employeeData->bgColor;
	employeeIconBackground->GetSprite().SetColor(employeeData->IsRoyal() ? grey
		: Color{color.r * (1 - part) + part / 2, color.g * (1 - part) + part / 2, color.b * (1 - part) + part / 2, 1});
	for(const Handle<SceneObject> &picture : {borderBox, progressBarOuter, royalProgressBarInner, progressIcon,
			Handle<SceneObject>(inWorkIndicator ? inWorkIndicator->object : nullptr)})
		if(picture)
			picture->GetSprite().SetColor(grey);
	employeeIcon->GetSprite().SetAlpha(1 - part / 4);
	if(levelPreviewText)
		levelPreviewText->SetVivid(light);
}
