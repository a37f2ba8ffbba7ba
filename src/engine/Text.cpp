#include "engine/Text.h"

#include "engine/Fonts.h"
#include "engine/Utf8.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <utility>

// A box of a given width is this high, whatever it holds.
static constexpr float FIXED_BOX_HEIGHT = 4;
// A box as wide as its own text must not wrap it.
static constexpr float WRAP_TOLERANCE = 0.001f;
// A last line below this part of the width holds a lonely word. Narrower lines, step by step, may give it company.
static constexpr float LONELY = 0.3f, NARROWER = 0.96f, NARROWEST = 0.7f;
// Chinese is content with two letters and their mark there: its lines are full, and break inside words.
static constexpr float LONELY_CHINESE_EMS = 2.5f;
static constexpr std::string_view NO_BREAK_START = "<nobr>";
static constexpr std::string_view NO_BREAK_END = "</nobr>";
static constexpr std::u32string_view OPENING_MARKS = U"([{“‘（［｛〈《「『【〔〖";
static constexpr std::u32string_view CLOSING_MARKS = U")]}”’）］｝〉》」』】〕〗,.!?:;%…—·，。、．！？：；％～ー";

static bool IsChinese(char32_t character) {
	return character >= FIRST_CHINESE_CHARACTER;
}

// Between two letters that both show. Chinese breaks anywhere but before closing marks and after opening ones.
static bool MayBreakBetween(char32_t before, char32_t after) {
	if(!IsChinese(before) && !IsChinese(after))
		return false;
	return OPENING_MARKS.find(before) == std::u32string_view::npos
		&& CLOSING_MARKS.find(after) == std::u32string_view::npos;
}

// A number and a word of one letter belong to the next word, a dash to the one before it. In Russian words of two letters do,
// too: they are mostly prepositions.
static bool KeepsTogether(char32_t lastLetter, size_t wordLength, std::string_view rest) {
	const bool isNumber = lastLetter >= '0' && lastLetter <= '9';
	const size_t shortWord = lastLetter >= U'а' && lastLetter <= U'я' ? 2 : 1;
	return isNumber || (wordLength <= shortWord && lastLetter != U'—') || rest.starts_with("—");
}

Vector2 Text::PlaceOf(TextAlignment alignment) {
	static constexpr Vector2 PLACES[] = {{0, 0.5f}, {0.5f, 0.5f}, {1, 0.5f}, {0, 1}, {0.5f, 1}, {1, 1}, {0, 0}, {0.5f, 0},
		{1, 0}};
	return PLACES[static_cast<size_t>(alignment)];
}

void Text::SetText(std::string_view utf8) {
	if(content == utf8)
		return;
	content = utf8;
	LayOut();
}

void Text::SetFont(TextFont newFont) {
	if(font == newFont)
		return;
	font = newFont;
	LayOut();
}

void Text::SetFontSize(float size) {
	if(fontSize == size)
		return;
	fontSize = size;
	LayOut();
}

void Text::SetWidth(float width) {
	if(boxWidth == width)
		return;
	boxWidth = width;
	LayOut();
}

// Callers speak of white, black and yellow; this game's letters are cream, ink and gold. Greys are mixed from cream and
// ink, but an outline is always one of the two.
static Color InStyle(Color asked, bool isOutline = false) {
	static constexpr Color CREAM{1, 0.961f, 0.863f, 1}, GOLD{1, 0.839f, 0.42f, 1}, INK{0.231f, 0.137f, 0.078f, 1};
	if(asked.r == 1 && asked.g == 1 && asked.b == 0)
		return {GOLD.r, GOLD.g, GOLD.b, asked.a};
	if(asked.r != asked.g || asked.g != asked.b)
		return asked;
	const float lightness = isOutline ? std::round(asked.r - 0.1f) : asked.r;
	const auto mixed = [&](float dark, float light) { return dark + (light - dark) * lightness; };
	return {mixed(INK.r, CREAM.r), mixed(INK.g, CREAM.g), mixed(INK.b, CREAM.b), asked.a};
}

void Text::SetColor(Color face) {
	color = InStyle(face);
}

void Text::SetOutlineColor(Color newOutline) {
	outline = InStyle(newOutline, true);
}

void Text::SetAlpha(float alpha) {
	color.a = alpha;
	outline.a = alpha;
}

// Steps over <nobr> or </nobr>, if one stands at this position, and says whether words are kept on one line from here on.
static bool SkipMark(std::string_view content, size_t &position, bool &isKept) {
	const std::string_view rest = content.substr(position);
	const bool isStart = rest.starts_with(NO_BREAK_START);
	if(!isStart && !rest.starts_with(NO_BREAK_END))
		return false;
	isKept = isStart;
	position += (isStart ? NO_BREAK_START : NO_BREAK_END).size();
	return true;
}

void Text::LayOut() {
	glyphs.clear();
	lineWidths.clear();
	measured = {};
	if(content.empty())
		return;
	const float em = fontSize * EM_PER_FONT_SIZE;
	const float limit = boxWidth > 0 && em > 0 ? boxWidth / em + WRAP_TOLERANCE : 0;
	for(size_t start = 0; start <= content.size();) {
		const size_t end = std::min(content.find('\n', start), content.size());
		AddParagraph(std::string_view(content).substr(start, end - start), limit);
		start = end + 1;
	}
	measured = {std::ranges::max(lineWidths) * em, LINE_HEIGHT * em * float(lineWidths.size())};
}

// No short word stands alone on a last line: the lines above leave it some company, as long as that takes no further line.
void Text::AddParagraph(std::string_view words, float limit) {
	const size_t firstGlyph = glyphs.size(), firstLine = lineWidths.size();
	AddLetters(words);
	const auto linesAt = [&](float width) {
		lineWidths.resize(firstLine);
		BreakLines(firstGlyph, width);
		return lineWidths.size() - firstLine;
	};
	const size_t lines = linesAt(limit);
	const bool isChinese = glyphs.size() > firstGlyph && IsChinese(glyphs.back().letter->character);
	const float lonely = isChinese ? std::min(LONELY_CHINESE_EMS, LONELY * limit) : LONELY * limit;
	const auto isLonely = [&] { return lineWidths.back() < lonely; };
	if(lines == 1 || !isLonely())
		return;
	for(float width = limit * NARROWER; width > limit * NARROWEST && linesAt(width) == lines; width *= NARROWER)
		if(!isLonely())
			return;
	linesAt(limit);
}

// Sets the letters of a paragraph on one endless line, and finds out where it may break.
void Text::AddLetters(std::string_view words) {
	size_t wordStart = glyphs.size();
	float way = 0;
	char32_t before = 0;
	Break gap = Break::NONE;
	// Inside <nobr>, and whether the last letter was.
	bool isKept = false, wasKept = false;
	for(size_t position = 0; position < words.size();) {
		if(SkipMark(words, position, isKept))
			continue;
		const char32_t character = NextCharacter(words, position);
		if(character < ' ')
			continue;
		const Letter &letter = Fonts::Find(font, character);
		if(character == ' ' || character == 0xA0) {
			const bool isPoor = KeepsTogether(before, glyphs.size() - wordStart, words.substr(position));
			if(!isKept && character == ' ')
				gap = std::max(gap, isPoor ? Break::POOR : Break::GOOD);
			wordStart = glyphs.size();
			before = 0;
		} else {
			if(!(isKept && wasKept) && before != 0 && MayBreakBetween(before, character))
				gap = Break::GOOD;
			glyphs.push_back({&letter, way, std::exchange(gap, Break::NONE)});
			before = character;
			wasKept = isKept;
		}
		way += letter.advance;
	}
}

// A letter that no longer fits takes all since the last possible break to a new line.
void Text::BreakLines(size_t first, float limit) {
	size_t lineStart = first, goodBreak = first, poorBreak = first;
	float wayBefore = 0;
	int line = int(lineWidths.size());
	for(size_t i = first; i < glyphs.size(); ++i) {
		if(glyphs[i].before != Break::NONE)
			(glyphs[i].before == Break::GOOD ? goodBreak : poorBreak) = i;
		const size_t breakAt = goodBreak > lineStart ? goodBreak : poorBreak;
		const bool isFull = limit > 0 && glyphs[i].way + glyphs[i].letter->advance - wayBefore > limit;
		size_t moved = i;
		if(isFull && breakAt > lineStart) {
			moved = lineStart = breakAt;
			wayBefore = glyphs[breakAt].way;
			++line;
		}
		for(; moved <= i; ++moved) {
			glyphs[moved].x = glyphs[moved].way - wayBefore;
			glyphs[moved].line = line;
		}
	}
	lineWidths.resize(size_t(line) + 1);
	for(const Glyph &glyph : std::span(glyphs).subspan(first))
		lineWidths[size_t(glyph.line)] = glyph.x + glyph.letter->advance;
}

float Text::Indent() const {
	return PlaceOf(alignment).x;
}

Vector2 Text::TopLeft() const {
	const Vector2 box = boxWidth > 0 ? Vector2{boxWidth, FIXED_BOX_HEIGHT} : measured;
	const Vector2 place = PlaceOf(alignment);
	return {place.x * (box.x - measured.x) - pivot.x * box.x, (1 - pivot.y) * box.y - (1 - place.y) * (box.y - measured.y)};
}
