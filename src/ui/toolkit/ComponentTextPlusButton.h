#pragma once

#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "ui/toolkit/ComponentText.h"

class DefaultButton;

// A headline with a small button in its upper right corner. Name the button before the row is created.
class ComponentTextPlusButton : public ComponentText {
public:
	// The picture's whole path ("GFX/Menu/button_close_64").
	void SetButton(const std::string &gfx, float width, float height, EventType type, EventPayload payload = {});
	// Moves a wide button further to the left.
	void SetButtonOffsetCorrectionX(float x) { buttonOffsetCorrectionX = x; }
	void Create(const std::string &text, float width, float letterSize, float margin, float touchScale);
	void SetButtonGfx(const std::string &gfx);
	void ShowButton(bool isShown);
	void Show() override;
	void Hide() override;

private:
	Handle<DefaultButton> extraButton;
	Handle<SceneObject> extraIcon;
	EventType eventType = EventType::NONE;
	EventPayload eventObject;
	std::string buttonGfx;
	float buttonWidth = 0, buttonHeight = 0;
	float buttonOffsetCorrectionX = 0;
};
