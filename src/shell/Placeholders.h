#pragma once

#include "shell/NumberText.h"

#include <string>
#include <string_view>

// Puts a value into a text, wherever the placeholder stands. Fill "$NUMBER1" before "$NUMBER", which is its beginning.
inline std::string Fill(std::string text, std::string_view placeholder, std::string_view value) {
	for(size_t at = 0; (at = text.find(placeholder, at)) != std::string::npos; at += value.size())
		text.replace(at, placeholder.size(), value);
	return text;
}

inline std::string Fill(std::string text, std::string_view placeholder, int64_t number) {
	return Fill(std::move(text), placeholder, GetNumberText(number));
}
