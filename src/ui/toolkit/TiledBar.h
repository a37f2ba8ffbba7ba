#pragma once

#include "engine/Behaviour.h"
#include "engine/Color.h"
#include "engine/Picture.h"

#include <array>
#include <string>
#include <vector>

// A bar of any length: a cap, a middle that stretches, a cap. It can hold several looks and switch between them. Its
// origin is its lower left corner.
class TiledBar : public Behaviour {
public:
	// The sheets are named without "GFX/". The caps keep their proportions at the height given here.
	void Create(const std::vector<std::string> &variations, float width, float height, int selectedVariation = 0);
	void SetSize(float width, float height);
	void SetWidth(float width) { SetSize(width, height); }
	void SetHeight(float height) { SetSize(width, height); }
	float GetWidth() const { return width; }
	float GetHeight() const { return height; }
	// A variation that doesn't exist changes nothing.
	void SetVariation(int variation);
	int GetVariation() const { return selected; }
	void SetOpacity(float alpha);
	void SetColor(Color color);

private:
	std::vector<const PictureSheet *> sheets;
	std::array<Handle<SceneObject>, 3> tiles;
	int selected = 0;
	float capWidth = 0;
	float width = 0;
	float height = 0;
};
