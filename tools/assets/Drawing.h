#pragma once

#include <cstdint>
#include <string>
#include <vector>

// Pixels with their alpha multiplied in, row by row from the top.
struct Drawing {
	int width = 0;
	int height = 0;
	std::vector<uint32_t> pixels;

	Drawing() = default;
	Drawing(int width, int height) : width(width), height(height), pixels(size_t(width) * size_t(height)) {}
	uint32_t &At(int x, int y) { return pixels[size_t(y) * size_t(width) + size_t(x)]; }
	uint32_t At(int x, int y) const { return pixels[size_t(y) * size_t(width) + size_t(x)]; }

	// A part of it, in pixels.
	Drawing Cut(int left, int top, int cutWidth, int cutHeight) const;
};

// Renders an SVG file, at full size or at half of it. The size comes back in units of the world. Fails with an exception.
Drawing Render(const std::string &file, bool isHalf, int &width, int &height);

// Another look of a picture, so that it needn't be drawn again: "plus", "cursed" or "grey".
Drawing ChangeLook(const Drawing &base, const std::string &look, bool isHalf);
