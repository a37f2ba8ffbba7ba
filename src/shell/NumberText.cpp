#include "shell/NumberText.h"

#include "shell/LocalizationManager.h"

#include <algorithm>
#include <array>
#include <charconv>

// Players see at most three separators; no number of the game is longer.
static constexpr int MOST_SEPARATORS = 3;

// Where a comma begins the decimals, 2,500 gold would be two and a half. Spanish readers know both marks.
static const char *ThousandsMark() {
	switch(LocalizationManager::CurrentLanguageID()) {
		case LocalizationManager::GERMAN:
		case LocalizationManager::PORTUGUESE: return ".";
		case LocalizationManager::RUSSIAN: return "\u00A0";
		default: return ",";
	}
}

std::string GetNumberText(int64_t number) {
	std::string text = std::to_string(number);
	const char *mark = ThousandsMark();
	const int firstDigit = number < 0;
	int place = static_cast<int>(text.size()) - 3;
	for(int i = 0; i < MOST_SEPARATORS && place > firstDigit; ++i, place -= 3)
		text.insert(static_cast<size_t>(place), mark);
	return text;
}

std::string GetFloatText(float number) {
	std::array<char, 64> text;
	const auto [end, error] = std::to_chars(text.data(), text.data() + text.size(), number, std::chars_format::fixed);
	if(*ThousandsMark() != ',')
		std::replace(text.data(), end, '.', ',');
	return error == std::errc() ? std::string(text.data(), end) : "0";
}

static std::string TwoDigits(int number) {
	return (number < 10 ? "0" : "") + std::to_string(number);
}

std::string CountdownToString(int seconds) {
	return seconds < 0 ? "0:00" : std::to_string(seconds / 60) + ":" + TwoDigits(seconds % 60);
}

std::string CountdownToLongString(int seconds) {
	if(seconds < 3600)
		return CountdownToString(seconds);
	return std::to_string(seconds / 3600) + ":" + TwoDigits(seconds / 60 % 60) + ":" + TwoDigits(seconds % 60);
}
