#pragma once

#include "engine/Edges.h"

#include <SDL_render.h>

#include <vector>

struct Letter;

// Part of a page on which letters are drawn when a text first needs them.
class LetterStrip {
public:
	// A letter's picture: its edges around the start of the baseline, in em, and where it lies on the page.
	struct Place {
		Edges corners;
		Edges source;
		bool isMade = false;
	};

	// Letters are drawn with so many pixels to the em.
	LetterStrip(SDL_Texture *texture, int width, int height, int top, int pixelsPerEm);
	// Makes the letter if it isn't there yet. None if the strip is full.
	const Place *Find(const Letter &letter, bool isOutline);
	bool IsFull() const { return isFull; }
	// Begins anew, perhaps with letters of another size.
	void Clear(int newPixelsPerEm);

private:
	bool Make(const Letter &letter, bool isOutline, Place &place);

	SDL_Texture *texture;
	int width, height, top, pixelsPerEm;
	// The next free place, in rows.
	int x = 0, y = 0, rowHeight = 0;
	bool isFull = false;
	// Face and outline of each letter, by its number.
	std::vector<Place> places;
};
