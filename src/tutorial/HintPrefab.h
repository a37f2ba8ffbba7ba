#pragma once

#include "engine/Behaviour.h"
#include "town/InputControlElement.h"

#include <string>

class TiledBox;

// The unicorn's box with a tip. It slides in from the right above the tabs and leaves after a while. It steps aside while
// something covers the town, but comes back only once.
class HintPrefab : public Behaviour, public InputControlElement {
public:
	// Nobody would see a tip now.
	static bool IsTownCovered();
	// The box stands this high above the lower edge of the screen.
	void Create(const std::string &text, float showSeconds, float height);
	void FadeOut() { fadeOut = true; }
	void Update(float seconds) override;

	// The town behind can still be dragged.
	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return false; }
	bool OnPinchZoom(float, float, float) override { return false; }

private:
	void UpdateCover();

	Handle<TiledBox> backgroundBox;
	float scaledWidth = 0;
	// How far the box has come in, in its own units.
	float shownWidth = 0;
	float secondsLeft = 0;
	float delay = 0;
	float totalLifeTime = 0;
	bool isAside = false;
	bool wasAside = false;
	bool fadeOut = false;
};
