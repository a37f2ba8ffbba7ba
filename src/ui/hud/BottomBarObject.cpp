#include "ui/hud/BottomBarObject.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/Screens.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/ToggleSpritePrefab.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<BottomBarObject> TEMPLATE(PrefabFactory::BOTTOM_BAR_OBJECT);

// How far above its tab the hand points.
static constexpr float HAND_HEIGHT = 80;
static constexpr float ANIMATION_TIME = 0.15f;
static constexpr float ANIMATION_BADGE_TIME = 0.3f;
static constexpr float LABEL_SCALE = 10;
static constexpr float FONT_SIZE = 40;
static constexpr float PRESS_SPEED = 0.75f;
static constexpr float MOST_SHRINK = 0.1f;
static constexpr float FLIPS_A_SECOND = 2;

void BottomBarObject::Create(float newWidth, float newHeight, int iconNumber, const std::string &text, bool isSelected) {
	width = minWidth = maxWidth = newWidth;
	height = newHeight;
	selected = isSelected;
	selectedVisualState = selected ? 1 : 0;
	bottomBarTile = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bottomBarTile->Create({"HUD/bottom_bar_unselected", "HUD/bottom_bar_selected"}, newWidth, newHeight, selected);
	bottomBarTile->object->SetParent(object);
	AddIcon(iconNumber);
	bottomBarText = Elements::AddText(object, text, {}, {.size = FONT_SIZE, .alignment = TextAlignment::CENTER,
		.prefab = PrefabFactory::BOTTOM_BAR_TEXT, .scale = LABEL_SCALE});
	notificationBadge = Elements::AddSprite(bottomBarTile->object, "GFX/HUD/button_notification", {}, 0.75f);
	Elements::AddText(notificationBadge, "!", {0, 0, -0.1f}, {.size = 52, .alignment = TextAlignment::CENTER});
	notificationBadge->SetActive(false);
	ApplyState();
}

void BottomBarObject::AddIcon(int number) {
	isTown = number == BottomBarManager::TAB_MY_CITY;
	iconHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	iconHolder->SetParent(object);
	iconBackground = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	iconBackground->Create("GFX/HUD/bottom_bar_icon_bg_dark");
	iconBackground->AddVariation("GFX/HUD/bottom_bar_icon_bg_light");
	iconBackground->object->SetParent(iconHolder);
	iconBackground->object->SetScale(0.9f, 0.9f, 1);
	const std::string path = "GFX/HUD/bottom_bar_icon_" + std::to_string(number + 1);
	icon = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	icon->Create(isTown ? path + "a" : path);
	if(isTown)
		icon->AddVariation(path + "b");
	icon->object->SetParent(iconHolder);
	icon->object->SetPosition(0, 0, -0.1f);
}

void BottomBarObject::SetWidthRange(float min, float max) {
	minWidth = min;
	maxWidth = max;
}

// Whoever opens a tab has seen what was new there.
void BottomBarObject::SetSelected(bool isSelected) {
	if(selected == isSelected)
		return;
	selected = isSelected;
	notificationCount = 0;
	bottomBarTile->SetVariation(selected);
}

bool BottomBarObject::UpdateSelectedVisualState(float seconds) {
	if(selectedVisualState == (selected ? 1 : 0))
		return true;
	const float step = seconds / ANIMATION_TIME;
	selectedVisualState = std::clamp(selectedVisualState + (selected ? step : -step), 0.f, 1.f);
	width = minWidth + selectedVisualState * (maxWidth - minWidth);
	bottomBarTile->SetWidth(width);
	ApplyState();
	return false;
}

void BottomBarObject::ApplyState() {
	iconBackground->SetVariation(selected);
	iconHolder->SetPosition(width / 2, height * (0.5f + 0.075f * selectedVisualState), -0.1f);
	bottomBarText->SetPosition(width / 2, height * 0.2f, -0.3f);
	bottomBarText->AddText().SetAlpha(selectedVisualState);
	notificationBadge->SetPosition(width / 2, height, -0.2f);
	if(tutorialPointer)
		tutorialPointer->object->SetPosition(width / 2, height + HAND_HEIGHT, -0.5f);
}

void BottomBarObject::Update(float seconds) {
	Behaviour::Update(seconds);
	animT += seconds;
	UpdateBadge(seconds);
	pressShrink = Approach(pressShrink, onTouchCount > 0 ? MOST_SHRINK : 0, PRESS_SPEED * seconds);
	onTouchCount = std::max(onTouchCount - 1, 0);
	const float scale = 0.7f + 0.04f * selectedVisualState - pressShrink;
	iconHolder->SetScale(scale, scale, 1);
	if(isTown)
		FlipTownIcon(seconds);
}

void BottomBarObject::UpdateBadge(float seconds) {
	const bool isShown = notificationCount > 0 && !selected;
	notificationStatus = Approach(notificationStatus, isShown ? 1 : 0, seconds / ANIMATION_BADGE_TIME);
	notificationBadge->SetActive(notificationStatus > 0);
	const float scale = 0.2f + (1 + 0.1f * std::sin(5 * animT)) * notificationStatus * 0.5f;
	notificationBadge->SetScale(scale, scale, 1);
}

// Turns edge-on, changes its picture there, and turns back.
void BottomBarObject::FlipTownIcon(float seconds) {
	const float target = Game().IsOpen(ScreenKind::BUILDING_MENU) ? 1 : 0;
	if(flip == target)
		return;
	flip = Approach(flip, target, FLIPS_A_SECOND * seconds);
	icon->SetVariation(flip > 0.5f);
	icon->object->SetFlip(180 * std::min(flip, 1 - flip));
}

void BottomBarObject::AddTutorialPointer() {
	TutorialHand::Add(tutorialPointer, object, {width / 2, height + HAND_HEIGHT, -0.5f}, TutorialPointer::BOTTOM_BAR);
}

void BottomBarObject::RemoveTutorialPointer() {
	TutorialHand::Remove(tutorialPointer);
}
