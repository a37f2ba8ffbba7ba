#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"

#include <gtest/gtest.h>

TEST(NumberText, HasSeparatorsAsPlayersReadThem) {
	const std::pair<int64_t, const char *> CASES[] = {{0, "0"}, {999, "999"}, {1000, "1,000"}, {999999, "999,999"},
		{9999999, "9,999,999"}, {2147483647, "2,147,483,647"}, {1000000000000, "1000,000,000,000"}, {-1500, "-1,500"}, {-999, "-999"}};
	for(const auto &[number, text] : CASES)
		EXPECT_EQ(GetNumberText(number), text);
	EXPECT_EQ(GetFloatText(7), "7");
	EXPECT_EQ(GetFloatText(17.5f), "17.5");
	EXPECT_EQ(GetFloatText(0.1f), "0.1");
}

TEST(NumberText, NoLanguageTakesThousandsForDecimals) {
	LocalizationManager texts;
	LocalizationManager::instance = &texts;
	const std::pair<int, const char *> CASES[] = {{LocalizationManager::GERMAN, "2.500 17,5"},
		{LocalizationManager::PORTUGUESE, "2.500 17,5"}, {LocalizationManager::RUSSIAN, "2\u00A0500 17,5"},
		{LocalizationManager::CHINESE_SIMPLIFIED, "2,500 17.5"}};
	for(const auto &[language, text] : CASES) {
		texts.currentLanguageID = language;
		EXPECT_EQ(GetNumberText(2500) + " " + GetFloatText(17.5f), text);
	}
}

TEST(NumberText, StandsInSentencesTheSameWay) {
	const std::string text = Fill("$NUMBER1 of $NUMBER diamonds", "$NUMBER1", 1500);
	EXPECT_EQ(Fill(text, "$NUMBER", 10000), "1,500 of 10,000 diamonds");
}

TEST(NumberText, Countdowns) {
	const struct {
		int seconds;
		const char *shortText, *longText;
	} CASES[] = {{0, "0:00", "0:00"}, {5, "0:05", "0:05"}, {605, "10:05", "10:05"}, {3599, "59:59", "59:59"},
		{3600, "60:00", "1:00:00"}, {3661, "61:01", "1:01:01"}, {90000, "1500:00", "25:00:00"}};
	for(const auto &[seconds, shortText, longText] : CASES) {
		EXPECT_EQ(CountdownToString(seconds), shortText);
		EXPECT_EQ(CountdownToLongString(seconds), longText);
	}
}
