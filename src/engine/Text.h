#pragma once

#include "engine/Color.h"
#include "engine/Vector.h"

#include <string>
#include <string_view>
#include <vector>

struct Letter;

enum class TextFont { LATIN, CHINESE_SIMPLIFIED, CHINESE_TRADITIONAL };

// Where lines lie in the text's box. The short names are in the vertical middle.
enum class TextAlignment { LEFT, CENTER, RIGHT, TOP_LEFT, TOP, TOP_RIGHT, BOTTOM_LEFT, BOTTOM, BOTTOM_RIGHT };

// Letters on a scene object, laid out and measured in the call that sets them, with or without a window.
// Lengths are before the object's scale: at scale 12, a box of width 50 is 600 world units wide, and a text of
// font size 35 stands 42 units high. "\n" breaks the line; <nobr>...</nobr> keeps words on one line.
class Text {
public:
	// How many units an em measures for each step of the font size, before the object's scale.
	static constexpr float EM_PER_FONT_SIZE = 0.1f;
	// In em.
	static constexpr float LINE_HEIGHT = 1.2f;

	// How far to the right and up lines of this alignment stand in their box, from 0 to 1.
	static Vector2 PlaceOf(TextAlignment alignment);

	void SetText(std::string_view utf8);
	const std::string &GetText() const { return content; }

	void SetFont(TextFont newFont);
	void SetFontSize(float size);
	// The point of the box that lies on the object's position.
	void SetPivot(float x, float y) { pivot = {x, y}; }
	void SetAlignment(TextAlignment newAlignment) { alignment = newAlignment; }
	// The width in which the text wraps; 0 lets the box fit its content.
	void SetWidth(float width);
	void SetColor(Color face);
	const Color &GetColor() const { return color; }
	// Without alpha there is no outline.
	void SetOutlineColor(Color newOutline);
	const Color &GetOutlineColor() const { return outline; }
	// Both colours' alpha at once, for fades.
	void SetAlpha(float alpha);
	void SetVisible(bool newVisible) { visible = newVisible; }
	bool IsVisible() const { return visible; }

	// The letters of the widest line; 0 for an empty text.
	float Width() const { return measured.x; }
	// 1.2 em for each line; 0 for an empty text.
	float Height() const { return measured.y; }
	int Lines() const { return int(lineWidths.size()); }
	// Where the letters begin, as seen from the object's position.
	Vector2 TopLeft() const;

private:
	friend class Renderer;
	// Whether a line may end before a letter. A poor place is taken only where there is no good one.
	enum class Break { NONE, POOR, GOOD };
	// One letter that shows. Places are in em.
	struct Glyph {
		const Letter *letter;
		// As if its paragraph stood on one endless line.
		float way;
		Break before;
		// From the start of its line.
		float x = 0;
		int line = 0;
	};
	void LayOut();
	void AddParagraph(std::string_view words, float limit);
	void AddLetters(std::string_view words);
	void BreakLines(size_t first, float limit);
	// How much of the room beside a short line lies on its left.
	float Indent() const;

	std::string content;
	TextFont font = TextFont::LATIN;
	TextAlignment alignment = TextAlignment::CENTER;
	float fontSize = 36;
	float boxWidth = 0;
	Vector2 pivot{0.5f, 0.5f};
	Color color;
	Color outline{0, 0, 0, 0};
	bool visible = true;
	Vector2 measured;
	std::vector<Glyph> glyphs;
	// In em.
	std::vector<float> lineWidths;
};
