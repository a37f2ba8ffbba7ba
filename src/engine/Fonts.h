#pragma once

#include "engine/Text.h"

// One letter of a font. It lives for the whole run.
struct Letter {
	char32_t character = 0;
	// How far the next letter stands from it, in em.
	float advance = 0;
	// Its font file, and its number there. A letter that a font lacks comes from the other one.
	TextFont font = TextFont::LATIN;
	unsigned glyph = 0;
};

// The font files. A missing one costs its letters: they are measured roughly and not shown.
namespace Fonts {
	const Letter &Find(TextFont font, char32_t character);
}
