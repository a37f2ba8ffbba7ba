#pragma once

#include "shell/EventType.h"
#include "ui/toolkit/InputRow.h"

#include <string>

// A label and a bar with a knob. While the player drags the knob or taps the bar, its place from 0 to 1 goes out as an
// event.
class ComponentSlider : public InputRow {
public:
	// The bar takes this part of the row.
	void Create(MenuBaseComponent *section, const std::string &label, float ratio, float width, float height, float position,
		EventType event);

	bool OnClick(float x, float y) override;
	bool OnPress(float x, float y) override;
	bool OnMove(float dx, float dy, float dt) override;
	bool OnMoveStop(float dy, float dt) override;

private:
	void MoveTo(float screenX);
	float KnobX() const;

	Handle<SceneObject> sliderBar;
	Handle<SceneObject> slider;
	float sliderPosition = 0;
	float sliderWidth = 0;
	float barX = 0;
	// Where the finger holds the knob; 0 if it doesn't.
	float clickX = 0;
	EventType eventType = EventType::NONE;
};
