#pragma once

#include "engine/Color.h"
#include "engine/Text.h"
#include "engine/Vector.h"
#include "shell/PrefabFactory.h"

#include <string>
#include <string_view>

// The pictures and texts that widgets are put together from.
namespace Elements {
	// Texts are laid out small and shown at this scale; measured sizes times it are the widget's units.
	constexpr float TEXT_SCALE = 12;

	struct TextStyle {
		float size = 35;
		// Also decides the point of the text that lies on its place.
		TextAlignment alignment = TextAlignment::LEFT;
		Color face{1, 1, 1, 1};
		Color outline{0, 0, 0, 1};
		const char *prefab = PrefabFactory::EMPTY_TEXT_PREFAB;
		float scale = TEXT_SCALE;
		// A longer text gets smaller letters; 0 lets it be as long as it is.
		float maxWidth = 0;
		// A longer text goes on in the next line; 0 keeps it on one.
		float wrapWidth = 0;
	};

	// The path is whole ("GFX/HUD/gold_64").
	SceneObject *AddSprite(SceneObject *parent, const std::string &path, Vector3 place, float scale = 1);
	// A rectangle of one colour, by its middle.
	SceneObject *AddArea(SceneObject *parent, Vector3 middle, float width, float height, Color color);
	// Lies over the whole screen, clear at first; its owner darkens it.
	SceneObject *AddVeil(SceneObject *parent, float z);
	// Scales the picture so that its longer side gets this length.
	void FitSprite(SceneObject &sprite, float size);
	SceneObject *AddText(SceneObject *parent, std::string_view content, Vector3 place, const TextStyle &style);
	// Sets a text in this size, or in a smaller one if it is wider than its place. Languages differ in length.
	void FitText(SceneObject &text, float size, float width);
	// The same for a text of several lines.
	void FitTextHeight(SceneObject &text, float size, float height);
	// Width and height in the units of the widget.
	float TextWidth(const SceneObject &text);
	float TextHeight(const SceneObject &text);
	// Whether a place on the screen lies on that rectangle of an object.
	bool Covers(const SceneObject &object, Vector2 corner, Vector2 size, float x, float y);
}
