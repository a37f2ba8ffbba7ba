#pragma once

#include <string>
#include <vector>

struct DrawnPicture;

// Draws pictures side by side, each at full and at half size, to judge whether they belong together. Throws.
void WriteContactSheet(const std::vector<DrawnPicture> &pictures, const std::string &file);
