#include "engine/Text.h"

#include <gtest/gtest.h>

// Sizes as the game uses them: font size 40 is an em of 4, and a box 50 wide holds 12.5 em.
static Text Lay(std::string_view content, float width = 0, TextFont font = TextFont::LATIN) {
	Text text;
	text.SetFont(font);
	text.SetFontSize(40);
	text.SetWidth(width);
	text.SetText(content);
	return text;
}

TEST(Text, MeasuresWhatShows) {
	const Text word = Lay("Gold");
	EXPECT_GT(word.Width(), 6);
	EXPECT_LT(word.Width(), 12);
	EXPECT_FLOAT_EQ(word.Height(), 4.8f);
	EXPECT_FLOAT_EQ(Lay("Gold   ").Width(), word.Width());
	EXPECT_FLOAT_EQ(Lay("<nobr>Gold</nobr>").Width(), word.Width());
	EXPECT_FLOAT_EQ(Lay("i\nGold").Width(), word.Width());
	EXPECT_FLOAT_EQ(Lay("i\nGold").Height(), 9.6f);
	EXPECT_FLOAT_EQ(Lay("金币").Width(), 8);
	EXPECT_FLOAT_EQ(Lay("金币", 0, TextFont::CHINESE_TRADITIONAL).Height(), 4.8f);
	EXPECT_EQ(Lay("").Width(), 0);
	EXPECT_EQ(Lay("").Height(), 0);
	EXPECT_GT(Lay("cut off \xE9\x87").Width(), Lay("cut off").Width());
}

TEST(Text, WrapsBetweenWords) {
	const struct {
		const char *content;
		float width;
		int lines;
	} CASES[] = {
		{"one two", 0, 1},
		{"one two", 10, 2},
		{"one two", Lay("one two").Width(), 1},
		{"incomprehensibilities", 10, 1},
		{"a incomprehensibilities a", 10, 3},
		{"for <nobr>5 000 gold</nobr>", 24, 2},
		// Five to a line, four in the last case. Numbers stay whole; no line starts with a closing mark or ends with an opening one.
		{"一二三四五六七八九十", 20, 2},
		{"一二三四五，七八九十", 20, 3},
		{"一二三四（六七八九）", 20, 3},
		{"需要12345金币", 16, 3},
	};
	for(const auto &[content, width, lines] : CASES)
		EXPECT_EQ(Lay(content, width, TextFont::CHINESE_SIMPLIFIED).Lines(), lines) << content;
}

TEST(Text, LeavesNoShortWordAloneOnTheLastLine) {
	const float room = Lay("seven heroes wait").Width();
	const Text shared = Lay("seven heroes wait up", room);
	EXPECT_EQ(shared.Lines(), 2);
	EXPECT_FLOAT_EQ(shared.Width(), Lay("seven heroes").Width());
	// A long last line, and words that have no room above, stay.
	EXPECT_FLOAT_EQ(Lay("seven heroes wait outside", room).Width(), room);
	EXPECT_EQ(Lay("incomprehensibilities up", Lay("incomprehensibilities").Width()).Lines(), 2);
	// Of Chinese letters, three are company enough.
	EXPECT_FLOAT_EQ(Lay("一二三四五六七八九十一二三", 40, TextFont::CHINESE_SIMPLIFIED).Width(), 40);
}

TEST(Text, BreaksNoLineBetweenWordsThatBelongTogether) {
	const struct {
		const char *start, *last, *next;
	} CASES[] = {
		{"waiting for", " 5", " heroes"},
		{"heroes with", " a", " broom"},
		{"a quiet old town of", " heroes", " — once"},
		{"все герои ждут", " на", " мосту"},
	};
	for(const auto &[start, last, next] : CASES) {
		const std::string line = std::string(start) + last;
		const Text text = Lay(line + next, Lay(line).Width());
		EXPECT_EQ(text.Lines(), 2) << line;
		EXPECT_FLOAT_EQ(text.Width(), Lay(start).Width()) << line;
	}
}
