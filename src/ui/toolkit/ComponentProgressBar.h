#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <string>

class TiledBar;

// A row with a framed bar that fills, and a text on it.
class ComponentProgressBar : public BaseComponent {
public:
	static ComponentProgressBar *Make(float width, float height, float letterSize,
		const char *fillPicture = "HUD/default_yellow_bar2");
	// From 0 to 1.
	void SetFill(float part);
	// A longer text gets smaller letters.
	void SetText(const std::string &text);
	float GetHeight() const override { return height; }

private:
	void Create(float width, float height, float letterSize, const char *fillPicture);

	Handle<TiledBar> fill;
	Handle<SceneObject> number;
	float width = 0;
	float height = 0;
	float fontSize = 0;
};
