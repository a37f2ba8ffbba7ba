#pragma once

#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

#include <string>

// A row with a picture across the section, maybe with a shine behind it. A part of it may take taps.
class ComponentFullGFX : public BaseComponent, public InputControlElement {
public:
	// The picture is named without "GFX/" and fills this share of the width.
	void Create(const std::string &image, float w, float share = 1);
	void SetImage(const std::string &image);
	void SetSpotlight(float opacity, float heightFactor);
	// From where, and how wide, as parts of the row.
	void SetTouch(MenuBaseComponent *p, float x, float w, EventType type, EventPayload payload);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;
	void Dispose() override { Hide(); }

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
	float gfxScale = 1;
	float touchX = 0, touchW = 0;
	EventType clickEvent = EventType::NONE;
	EventPayload clickObject;
};
