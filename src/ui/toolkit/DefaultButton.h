#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "shell/GameEvent.h"
#include "town/InputControlElement.h"

#include <cstdint>
#include <vector>

// A button: its content shrinks a little while it is held, and a tap sends an event. It can also send one after a second
// of holding, and one in every frame of a hold.
class DefaultButton : public Behaviour, public InputControlElement {
public:
	// The touch area follows the button. Sizes are in the content's units; the touch scale turns them into the screen's.
	virtual void CreateDynamic(SceneObject *content, float newWidth, float newHeight, float touchScale, float z,
		float borderScale = 1, bool isCenter = false);
	void Update(float seconds) override;
	virtual void Hide();
	virtual void Show();

	void SetClickEvent(EventType type, EventPayload object = {}, EventPayload optional = {});
	void SetLongPressEvent(EventType type, EventPayload object = {}, EventPayload optional = {});
	void SetHoldEvent(EventType type, EventPayload object = {}, EventPayload optional = {});
	// Changes its look with the button's state.
	void AddSwitchableComponent(SceneObject *component);
	// In the screen's units.
	void SetSize(float width, float height);
	// How much movement the button swallows before a list behind it scrolls.
	void SetMoveTollerancy(float tolerance) { moveTollerancy = tolerance; }
	void SetScale(float scale);
	float GetScale() const { return contentScale; }

	bool OnClick(float x, float y) override;
	// The list behind may have scrolled along, and has to hear of the end.
	bool OnMoveStop(float, float) override { return false; }
	bool OnPress(float x, float y) override;
	bool OnPressCanceled(float x, float y) override;
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return true; }
	bool OnScroll(float, float) override { return false; }

protected:
	// What a tap does.
	virtual void Click();
	bool HasHoldEvent() const { return holdEvent.eventType != EventType::NONE; }
	// One tap a frame counts; whoever asks uses it up.
	bool TakeClick();
	// From the object's place, in the screen's units.
	float MiddleX() const { return isCenter ? 0 : width * touchScale / 2; }

	Handle<SceneObject> contentHolder;
	std::vector<Handle<SceneObject>> switchableComponents;

private:
	void Register();
	void ApplyScale();

	GameEvent clickEvent;
	GameEvent longPressEvent;
	GameEvent holdEvent;
	float width = 0;
	float height = 0;
	float touchScale = 1;
	float borderScale = 1;
	float registeredZValue = 0;
	bool isCenter = false;
	float contentScale = 1;
	float minScale = 1;
	float moveTollerancy = 0.1f;
	bool pressed = false;
	// Since the last frame.
	bool pressReported = false;
	float longPressTime = 0;
	bool longPressTriggered = false;
	uint64_t lastClickFrame = 0;
	float frameSeconds = 0;
};
