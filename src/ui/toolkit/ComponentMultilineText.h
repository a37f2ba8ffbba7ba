#pragma once

#include "engine/Color.h"
#include "ui/toolkit/BaseComponent.h"

#include <string>

// A row with a text that wraps, maybe beside a picture.
class ComponentMultilineText : public BaseComponent {
public:
	void Create(const std::string &text, float letterSize, float width, float margin);
	// Without an outline, in this colour.
	void Create(const std::string &text, float letterSize, float width, float margin, Color plain);
	// The picture is named without "GFX/".
	void CreateWithImage(const std::string &text, float letterSize, float width, float margin, const std::string &image,
		float scale);
	// Beside a taller picture the text stands at its foot (0), at its top (1), or in between.
	void CreateWithImage(const std::string &text, float letterSize, float width, float margin, const std::string &image,
		float scale, Color plain, float newOrientation = 1);
	void SetText(const std::string &text);
	void SetImage(const std::string &newImage);
	void SetColor(Color face, Color outline);
	float GetHeight() const override { return height; }

private:
	void AddImage(const std::string &path, float scale, float margin);
	void Build(const std::string &text, float letterSize, float width, float margin, const Color *plain);
	void LayOut();

	Handle<SceneObject> headerText, image;
	float height = 0;
	float spacer = 0;
	float orientation = 0;
	// As drawn.
	float imageWidth = 0;
	float imageHeight = 0;
	// With the margins around it.
	float totalImageWidth = 0;
};
