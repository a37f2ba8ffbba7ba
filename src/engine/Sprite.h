#pragma once

#include "engine/Color.h"
#include "engine/Picture.h"
#include "engine/Vector.h"

// The picture on a scene object, with its tint.
class Sprite {
public:
	void SetPicture(const Picture *newPicture) { picture = newPicture; }
	const Picture *GetPicture() const { return picture; }

	// Multiplies red, green, blue and alpha of the picture.
	void SetColor(Color newColor) { color = newColor; }
	const Color &GetColor() const { return color; }
	void SetAlpha(float alpha) { color.a = alpha; }

	// Hides only the picture: the object and its children go on.
	void SetVisible(bool newVisible) { visible = newVisible; }
	bool IsVisible() const { return visible; }

	// The picture's own size; (0, 0) without one.
	Vector2 Size() const { return picture ? picture->size : Vector2{}; }

private:
	const Picture *picture = nullptr;
	Color color;
	bool visible = true;
};
