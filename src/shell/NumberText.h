#pragma once

#include <cstdint>
#include <string>

// Numbers as players read them, with separators.
std::string GetNumberText(int64_t number);
// A real number in its shortest form: "7", "17.5".
std::string GetFloatText(float number);
// Seconds as "m:ss".
std::string CountdownToString(int seconds);
// The same, and as "h:mm:ss" from an hour on.
std::string CountdownToLongString(int seconds);
