#pragma once

#include "engine/Vector.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class SceneObject;

// What the player can see, for scripts and tests that look for things on the screen.

// An object that shows something, itself or through what hangs below it.
struct SeenObject {
	SceneObject *object = nullptr;
	// Names from the top of the scene down; siblings of one name are counted: "HUDManager/TiledBar[2]".
	std::string path;
	// Around its picture, its text and everything below it.
	Vector2 lowerLeft;
	Vector2 upperRight;

	Vector2 Center() const { return {(lowerLeft.x + upperRight.x) / 2, (lowerLeft.y + upperRight.y) / 2}; }
};

// Everything that is at least partly on the screen, parents before children.
std::vector<SeenObject> SeenObjects();
// The class of the object's first behaviour; empty without one.
std::string ClassOf(const SceneObject &object);
// The front-most text that reads so, or else the front-most one that holds it.
std::optional<SeenObject> FindText(std::string_view text);
// The front-most object of that name or class, or whose path ends so.
std::optional<SeenObject> FindObject(std::string_view name);
