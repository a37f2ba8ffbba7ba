#include "ui/toolkit/DefaultButton.h"

#include "engine/Approach.h"
#include "engine/Scene.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"

#include <utility>

static const TemplateOf<DefaultButton> TEMPLATE(PrefabFactory::DEFAULT_BUTTON_PREFAB);

static constexpr float MIN_SCALE = 0.9f;
static constexpr float SCALE_SPEED = 0.75f;
static constexpr float REQUIRED_LONG_PRESS_TIME = 1;

// Wide buttons shrink less, or they would seem to jump.
static float SmallestScale(float width) {
	if(width > Screen::Width() / 2)
		return (MIN_SCALE + 2) * 0.33334f;
	return width > Screen::Width() / 4 ? (MIN_SCALE + 1) * 0.5f : MIN_SCALE;
}

void DefaultButton::CreateDynamic(SceneObject *content, float newWidth, float newHeight, float newTouchScale, float z,
		float newBorderScale, bool isMiddle) {
	contentHolder = content;
	width = newWidth;
	height = newHeight;
	touchScale = newTouchScale;
	borderScale = newBorderScale;
	isCenter = isMiddle;
	minScale = SmallestScale(newWidth);
	registeredZValue = z;
	Register();
}

void DefaultButton::Register() {
	Game().GetInputControlManager()->Register(
		this, object, width * touchScale, height * touchScale, registeredZValue, isCenter, borderScale);
}

void DefaultButton::Hide() {
	Game().GetInputControlManager()->Unregister(this);
	pressed = false;
}

void DefaultButton::Show() {
	Register();
}

void DefaultButton::SetClickEvent(EventType type, EventPayload object, EventPayload optional) {
	clickEvent = {type, std::move(object), std::move(optional)};
}

void DefaultButton::SetLongPressEvent(EventType type, EventPayload object, EventPayload optional) {
	longPressEvent = {type, std::move(object), std::move(optional)};
}

void DefaultButton::SetHoldEvent(EventType type, EventPayload object, EventPayload optional) {
	holdEvent = {type, std::move(object), std::move(optional)};
}

void DefaultButton::AddSwitchableComponent(SceneObject *component) {
	switchableComponents.push_back(component);
}

void DefaultButton::SetSize(float newWidth, float newHeight) {
	width = newWidth;
	height = newHeight;
	Game().GetInputControlManager()->SetSize(this, newWidth, newHeight);
}

void DefaultButton::SetScale(float scale) {
	contentScale = scale;
	ApplyScale();
}

void DefaultButton::Update(float seconds) {
	Behaviour::Update(seconds);
	frameSeconds = seconds;
	// A finger on the button is reported in every frame. It may leave in ways that nobody hears of.
	if(!std::exchange(pressReported, false))
		pressed = longPressTriggered = false;
	contentScale = Approach(contentScale, pressed && !longPressTriggered ? minScale : 1, SCALE_SPEED * seconds);
	ApplyScale();
}

// Content that hangs by its corner shrinks around its centre all the same.
void DefaultButton::ApplyScale() {
	if(!contentHolder)
		return;
	const float inset = isCenter ? 0 : (1 - contentScale) * 0.5f;
	contentHolder->SetPosition(inset * width, inset * height, 0);
	contentHolder->SetScale(contentScale, contentScale, 1);
}

static void Send(const GameEvent &event) {
	if(event.eventType != EventType::NONE)
		GameEventManager::SendEvent(event.eventType, event.eventObject, event.eventObjectOpt);
}

bool DefaultButton::OnPress(float, float) {
	if(longPressEvent.eventType != EventType::NONE) {
		if(!pressed) {
			longPressTime = REQUIRED_LONG_PRESS_TIME;
			longPressTriggered = false;
		}
		longPressTime -= frameSeconds;
		if(longPressTime < 0 && !longPressTriggered) {
			longPressTriggered = true;
			Send(longPressEvent);
		}
	}
	Send(holdEvent);
	pressed = pressReported = true;
	return true;
}

bool DefaultButton::OnPressCanceled(float, float) {
	pressed = false;
	return true;
}

// A long press has taken the place of the tap that ends it.
bool DefaultButton::OnClick(float, float) {
	pressed = false;
	if(!longPressTriggered && TakeClick())
		Click();
	return true;
}

bool DefaultButton::TakeClick() {
	const uint64_t frame = Scene::Get().Frame();
	const bool isFirst = lastClickFrame != frame;
	lastClickFrame = frame;
	return isFirst;
}

void DefaultButton::Click() {
	Send(clickEvent);
}

// Small trembling stays here; a real drag goes on to the list behind.
bool DefaultButton::OnMove(float dx, float dy, float dt) {
	return (dx * dx + dy * dy) * dt <= moveTollerancy;
}
