#pragma once

#include "engine/Behaviour.h"
#include "town/InputControlElement.h"

#include <string>

// A page to read, over everything else. A tap closes it.
class LegalPage : public Behaviour, public InputControlElement {
public:
	static void Open(SceneObject *parent, const std::string &title, const std::string &text);

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return true; }

private:
	void Create(const std::string &title, const std::string &text);
};
