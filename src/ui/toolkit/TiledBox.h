#pragma once

#include "engine/Behaviour.h"
#include "engine/Picture.h"

#include <array>
#include <string>
#include <vector>

// A panel of any size, drawn from nine slices: the corners keep their size, edges and centre stretch. It can hold several
// looks and switch between them. Its origin is its lower left corner.
class TiledBox : public Behaviour {
public:
	// The sheets are named without "GFX/". Create a box before it hangs under a scaled parent.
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

private:
	void ShowSlices();

	std::vector<const PictureSheet *> sheets;
	std::array<Handle<SceneObject>, 9> tiles;
	int selected = 0;
	float tileWidth = 0;
	float tileHeight = 0;
	float width = 0;
	float height = 0;
	// A sheet of eight slices has no centre.
	bool emptyCenterElement = false;
};
