#pragma once

#include "engine/Behaviour.h"
#include "shell/EventType.h"
#include "town/InputControlElement.h"

// An invisible rectangle that swallows every touch, so that nothing behind it reacts. It may send an event when tapped.
class BlockingLayer : public Behaviour, public InputControlElement {
public:
	void Create(float x, float y, float width, float height, float z, EventType onClick = EventType::NONE);
	void Show();
	void Hide();

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return true; }

private:
	EventType eventTriggerOnClick = EventType::NONE;
	float xPos = 0, yPos = 0, zPos = 0;
	float width = 0, height = 0;
};
