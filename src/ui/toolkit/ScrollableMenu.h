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
	// Stands there at once: a new menu is drawn before its first step.
	void ScrollTo(float y);
	// Back to the top.
	void ResetScrollPosition();
	// Scrolls to what one of the story's hands points at: at once when the hand is new, and again when the player has looked
	// round for a while. Gives whether it is in sight.
	bool ScrollToHand(float y, float seconds, bool isNew);

	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float dy, float dt) override;
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return true; }
	bool OnScroll(float dy, float dt) override;

protected:
	void MoveContentPosition(float dy);

	// Keeps taps on the HUD strip from what has scrolled behind it.
	Handle<BlockingLayer> blockingLayer;
	float scrollSpeed = 0;
	float scrollFrame = 0;

private:
	void RegisterTouch();
	float WithinContent(float y) const;

	// Since one of the hands was in sight.
	float handUnseenSeconds = 0;
	float totalMoveX = 0;
	float totalMoveY = 0;
};
