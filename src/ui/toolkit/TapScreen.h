#pragma once

#include "engine/Behaviour.h"
#include "town/InputControlElement.h"

// Lies over the whole game: no touch goes past it, and only taps mean something. Two fingers and the wheel still zoom the
// town behind.
class TapScreen : public Behaviour, public InputControlElement {
public:
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return false; }
	bool OnScroll(float, float) override { return false; }

protected:
	void TakeTouches(float z);
};
