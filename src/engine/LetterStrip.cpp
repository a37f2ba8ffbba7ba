#include "engine/LetterStrip.h"

#include "engine/Fonts.h"

#include <algorithm>
#include <cstdint>

// Free pixels around each letter and above the strip, so that neighbours don't shine through at the edges.
static constexpr int BORDER = 1;

LetterStrip::LetterStrip(SDL_Texture *texture, int width, int height, int top, int pixelsPerEm)
	: texture(texture), width(width), height(height), top(top), pixelsPerEm(pixelsPerEm), y(top + BORDER) {}

const LetterStrip::Place *LetterStrip::Find(const Letter &letter, bool isOutline) {
	const size_t number = letter.number * 2 + isOutline;
	if(number >= places.size())
		places.resize(number + 1);
	Place &place = places[number];
	return place.isMade || Make(letter, isOutline, place) ? &place : nullptr;
}

void LetterStrip::Clear(int newPixelsPerEm) {
	pixelsPerEm = newPixelsPerEm;
	places.clear();
	// What is left of old letters would show as thin lines at the edges of new ones.
	const SDL_Rect strip{0, top, width, height - top};
	const std::vector<uint32_t> blank(size_t(strip.w) * size_t(strip.h));
	SDL_UpdateTexture(texture, &strip, blank.data(), strip.w * 4);
	x = rowHeight = 0;
	y = top + BORDER;
	isFull = false;
}

bool LetterStrip::Make(const Letter &letter, bool isOutline, Place &place) {
	const LetterImage image = Fonts::Draw(letter, pixelsPerEm, isOutline);
	const int wide = image.width + 2 * BORDER;
	const int high = image.height + 2 * BORDER;
	if(x + wide > width) {
		x = 0;
		y += rowHeight;
		rowHeight = 0;
	}
	if(wide > width || y + high > height) {
		isFull = true;
		return false;
	}

	std::vector<uint32_t> pixels(size_t(wide) * size_t(high));
	for(int row = 0; row < image.height; ++row)
		for(int column = 0; column < image.width; ++column)
			pixels[size_t(row + BORDER) * size_t(wide) + size_t(column + BORDER)]
				= image.alpha[size_t(row) * size_t(image.width) + size_t(column)] * 0x01010101u;
	const SDL_Rect area{x, y, wide, high};
	SDL_UpdateTexture(texture, &area, pixels.data(), wide * 4);

	const float em = float(pixelsPerEm);
	const float left = float(image.left - BORDER) / em;
	const float upper = float(image.top + BORDER) / em;
	place = {{left, upper - float(high) / em, left + float(wide) / em, upper},
		{float(x) / float(width), float(y + high) / float(height), float(x + wide) / float(width), float(y) / float(height)},
		true};
	x += wide;
	rowHeight = std::max(rowHeight, high);
	return true;
}
