#pragma once

#include "engine/Behaviour.h"
#include "town/InputControlElement.h"

#include <string>

// A page to read, over everything else. The text scrolls under the finger; only the button in the corner closes the page.
class LegalPage : public Behaviour, public InputControlElement {
public:
	static void Open(SceneObject *parent, const std::string &title, const std::string &text);

	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return true; }

private:
	void Create(const std::string &title, const std::string &text);
	void ScrollTo(float newScroll);

	Handle<SceneObject> body;
	// Where the foot of the text lies before it is scrolled, how far it is scrolled, and how far it can be.
	float bodyY = 0;
	float scroll = 0;
	float maxScroll = 0;
};
