#include "drive/Driver.h"
#include "drive/Script.h"

#include <gtest/gtest.h>

using Words = std::vector<std::string>;

TEST(Script, SplitsLinesIntoWords) {
	const std::pair<const char *, Words> CASES[] = {{"", {}}, {"  # only a note", {}}, {"tap 5 10 # there", {"tap", "5", "10"}},
		{"\ttap-text \"Buy # now\" ", {"tap-text", "Buy # now"}}, {"a \"say \\\"yes\\\"\\n\" \"\"", {"a", "say \"yes\"\n", ""}},
		{"event A#1\r", {"event", "A#1"}}};
	for(const auto &[line, words] : CASES)
		EXPECT_EQ(WordsOf(line), words) << line;
	EXPECT_THROW(WordsOf("tap-text \"never closed"), ScriptError);
}

TEST(Script, RefusesWhatItDoesNotUnderstand) {
	Driver driver("");
	const std::pair<Words, const char *> CASES[] = {{{"fly"}, "there is no command \"fly\""}, {{"seed"}, "it goes: seed N"},
		{{"seed", "1x"}, "\"1x\" is no whole number"}, {{"seed", "1", "2"}, "it goes: seed N"},
		{{"clock", "yesterday"}, "\"yesterday\" is no time like 2026-05-01T10:00:00"}, {{"screen", "0", "5"}, "a screen has a size above 0"},
		{{"tap", "1", "2"}, "the game is not running"}};
	for(const auto &[words, message] : CASES)
		try {
			driver.Do(words);
			ADD_FAILURE() << message;
		}
		catch(const std::exception &error) {
			EXPECT_STREQ(error.what(), message);
		}
}
