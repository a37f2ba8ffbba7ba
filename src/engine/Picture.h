#pragma once

#include "engine/Edges.h"
#include "engine/Vector.h"

#include <string>
#include <string_view>
#include <vector>

struct PicturePages;

// A drawing on an atlas page. It lives for the whole run; code passes pointers to it around.
struct Picture {
	// In world units. A missing picture measures 128 x 128, so that layouts can divide by it.
	Vector2 size{128, 128};
	// The point of the picture that lies on the object's position, as a fraction from its lower left corner.
	Vector2 pivot{0.5f, 0.5f};
	// The part that isn't empty, as fractions from the lower left corner.
	Edges shown{0, 0, 1, 1};
	// Where that part lies: page below 0 means that there is nothing to show.
	int page = -1;
	float left = 0, top = 0, right = 0, bottom = 0;
	std::string path;

	bool IsMissing() const { return page < 0; }
};

// The frames of a sheet in their order. Reading past the end gives a missing picture, never a crash.
class PictureSheet {
public:
	PictureSheet() = default;
	explicit PictureSheet(std::vector<const Picture *> frames) : frames(std::move(frames)) {}
	const Picture *operator[](size_t index) const;
	size_t size() const { return frames.size(); }
	bool empty() const { return frames.empty(); }

private:
	std::vector<const Picture *> frames;
};

// Finds pictures and sheets by the path of the game ("GFX/HUD/coin"), whatever the case of its letters, and never outside
// the asset folder. What is missing is logged once and given as a picture that shows nothing.
namespace Pictures {
	// Opens the asset folder. Without this call (rules, unit tests) every picture is missing but has its size.
	bool Open(const std::string &folder);
	const PicturePages &Pages();
	const Picture *Find(const std::string &path);
	const PictureSheet &FindSheet(std::string_view path);
}
