#pragma once

#include "town/InputControlElement.h"
#include "ui/toolkit/BaseMenu.h"

class BlockingLayer;

// A menu that fills the screen between the HUD and the tabs, and scrolls under the finger with momentum.
class ScrollableMenu : public BaseMenu, public InputControlElement {
public:
	void Create(float touchDepth) override;
	void Update(float seconds) override;
	void Hide() override;
	void Show() override;
	// Back to the top.
	virtual void ResetScrollPosition();
	// Moves on towards a height on the screen that is out of sight. Gives whether it shows by now.
	bool ScrollTo(float y, float seconds);

	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float dy, float dt) override;
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return true; }

protected:
	void MoveContentPosition(float dy);

	// Keeps taps on the HUD strip from what has scrolled behind it.
	Handle<BlockingLayer> blockingLayer;
	float scrollSpeed = 0;

private:
	void RegisterTouch();
	float WithinContent(float y) const;

	float totalMoveX = 0;
	float totalMoveY = 0;
};
