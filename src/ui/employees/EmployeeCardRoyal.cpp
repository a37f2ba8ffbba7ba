#include "ui/employees/EmployeeCardRoyal.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "ui/employees/EmployeeCard.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static constexpr float SPACER = EmployeeCard::SPACER, CARD_WIDTH = EmployeeCard::WIDTH;
static constexpr float INNER_WIDTH = CARD_WIDTH - 2 * SPACER;
static constexpr float CROWN_ROW = 64, CROWN_SCALE = 0.8f;
static constexpr float BUTTON_WIDTH = 180, BAR_HEIGHT = EmployeeCardRoyal::HEIGHT - CROWN_ROW;
static constexpr float BORDER = 6, YELLOW_SIZE = 32;
static constexpr float BAR_SPEED = 5, SLOWEST_BAR = 0.1f;

// Levels, and the part of the next one. The last coin of a million must not look like a new level.
static float ProgressOf(const EmployeeData &royal) {
	const float part = royal.level < royal.royalMaxLevel ? std::min(royal.GetRoyalProgress(), 0.999f) : 0;
	return static_cast<float>(royal.level) + part;
}

void EmployeeCardRoyal::Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, Vector2 badgeCorner,
		float top, float scale, float touchZ) {
	employeeData = employee;
	visibleLevel = ProgressOf(*employee);
	if(employee->employeeCollected)
		badge.Create(card, *employee, badgeCorner);
	const float room = (CARD_WIDTH - 2 * SPACER) / static_cast<float>(crowns.size());
	for(size_t i = 0; i < crowns.size(); ++i)
		crowns[i] = Elements::AddSprite(card, "GFX/HUD/employee_skill_crown_empty",
			{SPACER + room * (static_cast<float>(i) + 0.5f), top - CROWN_ROW / 2, -1}, CROWN_SCALE);

	barMiddle = top - CROWN_ROW - BAR_HEIGHT / 2;
	const float bottom = barMiddle - BAR_HEIGHT / 2;
	progressBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	progressBar->Create({"HUD/default_white_outline_bar"}, INNER_WIDTH, BAR_HEIGHT);
	progressBar->object->SetParent(card);
	progressBar->object->SetPosition(SPACER, bottom, -1.1f);
	progressInner = Elements::AddSprite(card, "GFX/HUD/yellow32x32", {0, 0, 0});
	progressText = Elements::AddText(card, "", {0, 0, 0},
		{.alignment = TextAlignment::CENTER, .face = EmployeeCard::INK, .outline = {0.9f, 0.9f, 0.9f, 1}});
	AddButton(card, bottom, scale, touchZ);
	UpdatePrice();
	UpdateProgress();
	if(employee->showLevelUpOnEnter) {
		employee->showLevelUpOnEnter = false;
		badge.Celebrate();
		Play(SFX::BOOST_LVL_UP);
	}
}

void EmployeeCardRoyal::AddButton(SceneObject *card, float y, float scale, float touchZ) {
	button = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(card);
	button->object->SetPosition(CARD_WIDTH - SPACER - BUTTON_WIDTH, y, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, BUTTON_WIDTH, BAR_HEIGHT);
	bar->object->SetParent(button->object);
	priceText = Elements::AddText(bar->object, "", {BUTTON_WIDTH / 2 - 24, BAR_HEIGHT / 2, -0.1f},
		{.size = 38, .alignment = TextAlignment::CENTER});
	priceIcon = Elements::AddSprite(bar->object, "GFX/HUD/diamond", {0, 0, 0}, 0.4f);
	button->CreateDynamic(bar->object, BUTTON_WIDTH, BAR_HEIGHT, scale, touchZ);
	button->SetClickEvent(EventType::GAME_EVENT_BUY_ROYAL_UPGRADE_START, employeeData);
	for(SceneObject *part : {bar->object, priceText.Get(), priceIcon.Get()})
		button->AddSwitchableComponent(part);
}

float EmployeeCardRoyal::Update(float seconds) {
	const float target = ProgressOf(*employeeData);
	if(target > visibleLevel) {
		const float next = std::floor(visibleLevel) + 1;
		visibleLevel = std::min(ApproachSoftly(visibleLevel, target, BAR_SPEED, SLOWEST_BAR, seconds), next);
		if(visibleLevel == next)
			ReachLevel(static_cast<int>(next));
		UpdatePrice();
		UpdateProgress();
	}
	const float swollen = badge.Update(seconds);
	for(int i = 0; i < static_cast<int>(crowns.size()); ++i) {
		const float size = CROWN_SCALE + (i + 1 == employeeData->level ? 0.7f : 0.3f) * swollen;
		crowns[static_cast<size_t>(i)]->SetScale(size, size, 1);
	}
	return swollen;
}

void EmployeeCardRoyal::ReachLevel(int level) {
	badge.Show(level);
	badge.Celebrate();
	employeeData->showLevelUpOnEnter = false;
	Play(SFX::BOOST_LVL_UP);
	GameEventManager::SendEvent(EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL, employeeData);
}

void EmployeeCardRoyal::UpdateProgress() {
	const EmployeeData &royal = *employeeData;
	const int level = static_cast<int>(visibleLevel);
	float part = 1;
	if(level >= royal.royalMaxLevel)
		progressText->AddText().SetText(GetText("MAX"));
	else {
		part = visibleLevel - std::floor(visibleLevel);
		const int needed = EmployeeManager::GetRoyalLevelMaxCollectValue(royal.uniqueID, level);
		const bool isDone = visibleLevel == ProgressOf(royal);
		const int collected = isDone ? royal.royalLevelCollect : static_cast<int>(part * static_cast<float>(needed));
		progressText->AddText().SetText(GetNumberText(collected) + "/" + GetNumberText(needed));
	}
	for(int i = 0; i < static_cast<int>(crowns.size()); ++i)
		crowns[static_cast<size_t>(i)]->GetSprite().SetPicture(SpriteResourceManager::Load(
			i < level ? "GFX/HUD/employee_skill_crown_filled" : "GFX/HUD/employee_skill_crown_empty"));
	const float width = progressBar->GetWidth(), length = part * (width - 2 * BORDER);
	progressText->SetPosition(SPACER + width / 2, barMiddle, -1.3f);
	progressInner->SetPosition(SPACER + BORDER + length / 2, barMiddle, -1.2f);
	progressInner->SetScale(length / YELLOW_SIZE, (BAR_HEIGHT - 2 * BORDER) / YELLOW_SIZE, 1);
}

// Where nothing is left to buy there is no button, and the bar takes its place.
void EmployeeCardRoyal::UpdatePrice() {
	const int price = EmployeeManager::GetRoyalLevelMaxDiamondCost(employeeData.get());
	progressBar->SetWidth(INNER_WIDTH - (price > 0 ? BUTTON_WIDTH + SPACER / 2 : 0));
	if(price <= 0) {
		button->Hide();
		button->object->SetActive(false);
		return;
	}
	priceText->AddText().SetText(GetNumberText(price));
	priceIcon->SetPosition(BUTTON_WIDTH / 2 + Elements::TextWidth(*priceText) / 2 + 4, BAR_HEIGHT / 2, -0.1f);
	button->SetCosts(price, Currency::DIAMONDS);
}
