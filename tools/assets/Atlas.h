#pragma once

#include <string>
#include <vector>

struct DrawnPicture;

// Packs pictures on pages by where they are seen together, and writes the pages with their index. Throws.
void WriteAtlas(const std::vector<DrawnPicture> &pictures, const std::string &folder, int compression);
