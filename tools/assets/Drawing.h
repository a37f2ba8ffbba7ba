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

	Drawing Cut(int left, int top, int cutWidth, int cutHeight) const;
	// At half its size.
	Drawing Shrink() const;
	// Another look, so that a picture needn't be drawn again: "plus", "cursed" or "grey".
	Drawing ChangeLook(const std::string &look) const;
};

// Renders an SVG file. The pixels are kept beside it and used again as long as the drawing stays the same. Throws.
Drawing Render(const std::string &file);
