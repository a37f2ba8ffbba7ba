#include "ui/toolkit/ScrollableMenu.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "town/CityMapManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ScrollableMenu> TEMPLATE(PrefabFactory::SCROLLABLE_MENU);

static constexpr float HUD_STRIP_OVERLAP = 8;
static constexpr float SLOWEST_SCROLL = 0.25f;
// What is nearer to the edge counts as out of sight.
static constexpr float VISIBLE_BORDER = 190;
static constexpr float SCROLL_TO_SPEED = 1500;
static constexpr float SECONDS_TO_LOOK_ROUND = 8;

void ScrollableMenu::Create(float touchDepth) {
	BaseMenu::Create(touchDepth);
	width = Screen::Width();
	contentPosition = {0, 0, CityMapManager::MENU_Z};
	contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);
	contentHolder->SetPosition(contentPosition);

	const auto hudOverlayBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	hudOverlayBar->Create({"HUD/default_brown_bar"}, Screen::Width(), upperHudHeight);
	hudOverlayBar->object->SetParent(object);
	hudOverlayBar->object->SetPosition(0, 0, CityMapManager::HUD_Z + 5);

	const float strip = upperHudHeight - HUD_STRIP_OVERLAP;
	blockingLayer = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	blockingLayer->Create(0, Screen::Height() - strip, Screen::Width(), strip, touchDepth - 1);
	blockingLayer->object->SetParent(object);
	RegisterTouch();
	InitComponents();
}

void ScrollableMenu::RegisterTouch() {
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), touchBaseZ + 5);
}

void ScrollableMenu::Update(float seconds) {
	BaseMenu::Update(seconds);
	scrollSpeed *= KeepPace(scrollFrame, seconds);
	ScrollTo(contentY + scrollSpeed);
	scrollSpeed *= std::pow(1 - std::min(seconds, 1.f), 3.f);
	if(std::abs(scrollSpeed) < SLOWEST_SCROLL)
		scrollSpeed = 0;
}

// Whoever comes back finds it at rest.
void ScrollableMenu::Hide() {
	BaseMenu::Hide();
	scrollSpeed = 0;
	Game().GetInputControlManager()->Unregister(this);
	blockingLayer->Hide();
}

void ScrollableMenu::Show() {
	BaseMenu::Show();
	RegisterTouch();
	blockingLayer->Show();
}

void ScrollableMenu::ScrollTo(float y) {
	contentY = WithinContent(y);
	contentPosition.y = std::trunc(contentY);
	contentHolder->SetPosition(contentPosition);
}

void ScrollableMenu::ResetScrollPosition() {
	scrollSpeed = 0;
	contentY = 0;
}

float ScrollableMenu::WithinContent(float y) const {
	const float view = Screen::Height() - upperHudHeight - lowerHudHeight;
	return std::max(std::min(y, contentHeight + SPACE_Y * scale - view), 0.f);
}

bool ScrollableMenu::ScrollToHand(float y, float seconds, bool isNew) {
	const float lowest = lowerHudHeight + VISIBLE_BORDER * scale;
	const float highest = Screen::Height() - upperHudHeight - VISIBLE_BORDER * scale;
	const float missing = std::max(lowest - y, 0.f) + std::min(highest - y, 0.f);
	const float wanted = WithinContent(contentY + missing);
	handUnseenSeconds += seconds;
	if(isNew || handUnseenSeconds > SECONDS_TO_LOOK_ROUND)
		contentY = Approach(contentY, wanted, SCROLL_TO_SPEED * seconds);
	if(contentY != wanted)
		return false;
	handUnseenSeconds = 0;
	return true;
}

void ScrollableMenu::MoveContentPosition(float dy) {
	handUnseenSeconds = 0;
	scrollSpeed = InputControlManager::invertYAxis ? -dy : dy;
	scrollFrame = 0;
}

bool ScrollableMenu::OnMoveStop(float, float) {
	totalMoveX = totalMoveY = 0;
	return true;
}

// The finger has to travel a little before the stack follows, or every tap would shake it.
bool ScrollableMenu::OnMove(float dx, float dy, float) {
	totalMoveX += dx;
	totalMoveY += dy;
	if(std::abs(totalMoveX) + std::abs(totalMoveY) > InputControlManager::MAX_START_SCROLL_DISTANCE * scale)
		MoveContentPosition(dy);
	return true;
}

bool ScrollableMenu::OnScroll(float dy, float) {
	MoveContentPosition(dy);
	return true;
}
