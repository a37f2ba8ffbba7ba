#pragma once

// Takes touches while it is registered with the touch dispatcher; leaves it by itself when it is destroyed.
// Each call returns whether the touch ends here; otherwise whoever lies behind is asked.
class InputControlElement {
public:
	InputControlElement() = default;
	InputControlElement(const InputControlElement &) = delete;
	InputControlElement &operator=(const InputControlElement &) = delete;
	virtual ~InputControlElement();

	// A tap. The place is where the finger went down.
	virtual bool OnClick(float x, float y) = 0;
	// The finger went up, after a tap or a drag.
	virtual bool OnMoveStop(float dy, float dt) = 0;
	// In every frame while the finger rests.
	virtual bool OnPress(float x, float y) = 0;
	// The resting finger has moved too far for a tap.
	virtual bool OnPressCanceled(float x, float y) = 0;
	virtual bool OnMove(float dx, float dy, float dt) = 0;
	virtual bool OnPinchZoom(float zoom, float dt, float scale) = 0;
	// The wheel moves what a finger would.
	virtual bool OnScroll(float dy, float dt) { return OnMove(0, dy, dt); }
	// The player still means what lies behind.
	virtual bool IsSeenThrough() const { return false; }
	// A tap costs gold, diamonds or whatever else a text tells.
	virtual bool HasPrice() const { return false; }
};
