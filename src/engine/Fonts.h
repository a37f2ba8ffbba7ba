#pragma once

#include "engine/Text.h"

// From here on letters are Chinese, and as wide as they are high.
constexpr char32_t FIRST_CHINESE_CHARACTER = 0x2E80;

// One letter of a font. It lives for the whole run.
struct Letter {
	char32_t character = 0;
	// How far the next letter stands from it, in em.
	float advance = 0;
	// Its font file, and its number there. A letter that a font lacks comes from the other one.
	TextFont font = TextFont::LATIN;
	unsigned glyph = 0;
	// Counts up over the run.
	size_t number = 0;
};

// A letter as pixels, row by row from its top.
struct LetterImage {
	int width = 0, height = 0;
	// From the start of the baseline to the left edge, and up to the top edge.
	int left = 0, top = 0;
	std::vector<unsigned char> alpha;
};

// The font files. A missing one costs its letters: they are measured roughly and not shown.
namespace Fonts {
	const Letter &Find(TextFont font, char32_t character);
	// The letter itself, or what lies behind it as its outline and shadow.
	LetterImage Draw(const Letter &letter, int pixelsPerEm, bool isOutline);
}
