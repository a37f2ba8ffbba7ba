#pragma once

#include <cstdint>
#include <string>
#include <vector>

// A picture as a PNG file. Pixels are red, green and blue, row by row from the top.
std::string EncodePng(int width, int height, const std::vector<uint8_t> &pixels);
