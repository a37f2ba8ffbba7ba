#pragma once

#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

// A row that takes touches by itself, over its whole width.
class InputRow : public BaseComponent, public InputControlElement {
public:
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return false; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return false; }

protected:
	// Lies so far in front of the other rows of its menu.
	void TakeTouches(MenuBaseComponent *section, float newWidth, float newHeight, float distance);
	// Units of the screen to a unit of the row, once its menu has opened.
	float TouchScale() const;

	float width = 0;
	float height = 0;

private:
	float inputZ = 0;
};
