#pragma once

#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

#include <string>

// A row with a picture across the section, maybe with a shine behind it. A part of it may take taps.
class ComponentFullGFX : public BaseComponent, public InputControlElement {
public:
	// Pictures are named without "GFX/". This one fills a share of the width. The shine has an opacity (0 for none) and is
	// so many times as high as the row.
	void Create(MenuBaseComponent *section, const std::string &image, float width, float touchScale, float share,
		float spotlight = 0, float spotlightHeightFactor = 0);
	void SetImage(const std::string &image);
	// A second picture, in front of the first.
	void SetSideImage(const std::string &image, float x, float y, float imageScale);
	// From where, and how wide, as parts of the row. Taps beside it end here, too.
	void SetTouchEffect(EventType type, EventPayload payload, float x, float width);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return false; }
	bool OnPress(float, float) override { return false; }
	bool OnPressCanceled(float, float) override { return false; }
	bool OnMove(float, float, float) override { return false; }
	bool OnPinchZoom(float, float, float) override { return false; }

private:
	Handle<SceneObject> fullGfx;
	float width = 0;
	float height = 0;
	float scale = 1;
	float gfxScale = 1;
	bool hasTouch = false;
	float touchX = 0, touchW = 0;
	EventType clickEvent = EventType::NONE;
	EventPayload clickObject;
};
