#pragma once

#include "engine/Color.h"
#include "ui/toolkit/BaseComponent.h"

#include <string>

// A row with one line of text: the headline of many sections.
class ComponentText : public BaseComponent {
public:
	// Takes a margin like all rows of text, though one line has no use for it.
	void Create(const std::string &text, float letterSize, float margin);
	void SetText(const std::string &text);
	void SetFontSize(float letterSize);
	void SetColor(Color face, Color outline);
	// Takes a smaller font if the line is longer than this.
	void ScaleDownTextWidth(float maxWidth);
	float GetHeight() const override { return height; }

protected:
	Handle<SceneObject> headerText;

private:
	float height = 0;
	float fontSize = 0;
};
