#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// Reads the character that starts at this position and moves the position behind it. A damaged one reads as U+FFFD.
char32_t NextCharacter(std::string_view utf8, size_t &position);
int CountCharacters(std::string_view utf8);
// Latin capitals made small, whatever the machine's language; other letters stay.
std::string LowerCase(std::string text);
