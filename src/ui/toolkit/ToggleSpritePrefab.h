#pragma once

#include "engine/Behaviour.h"
#include "engine/Color.h"
#include "engine/Picture.h"

#include <string>
#include <vector>

// One picture with others that can be shown in its place: icons, textures of panels, animation strips.
class ToggleSpritePrefab : public Behaviour {
public:
	// Paths are whole ("GFX/...").
	void Create(const std::string &path);
	// Every frame of a strip becomes a variation.
	void CreateFromStrip(const std::string &path);
	void AddVariation(const std::string &path);
	// A variation that doesn't exist changes nothing.
	void SetVariation(int variation);
	int Variations() const { return static_cast<int>(sprites.size()); }
	// Makes the picture white again.
	void SetOpacity(float alpha);
	void SetColor(Color color);
	// Scales the object so that the first picture gets this size.
	void SetSize(float width, float height);

private:
	std::vector<const Picture *> sprites;
};
