#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <array>
#include <string>

class DefaultButton;

// Two buttons that lead to the game's pages on the web, and a text beside them.
class ComponentExternalLinks : public BaseComponent {
public:
	void Create(float width, float letterSize, float margin, float touchScale);
	void SetText(const std::string &text);
	float GetHeight() const override { return height; }
	void Show() override;
	void Hide() override;

private:
	Handle<SceneObject> headerText;
	// The social page and the chat group.
	std::array<Handle<DefaultButton>, 2> buttons;
	float height = 0;
};
