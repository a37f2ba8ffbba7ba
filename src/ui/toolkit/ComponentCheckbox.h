#pragma once

#include "shell/EventType.h"
#include "ui/toolkit/InputRow.h"

#include <string>

class ToggleSpritePrefab;

// A box to tick, with its label. Each tap sends the event of the new state.
class ComponentCheckbox : public InputRow {
public:
	void Create(MenuBaseComponent *section, const std::string &text, float letterSize, float width, float margin,
		bool ticked, EventType enable, EventType disable);
	void Toggle();
	bool OnClick(float x, float y) override;

private:
	Handle<ToggleSpritePrefab> iconObject;
	EventType enableEvent = EventType::NONE;
	EventType disableEvent = EventType::NONE;
	bool status = false;
};
