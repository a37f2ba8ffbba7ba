#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The file format between the asset compiler and the game: pages full of pictures, and an index that says where each lies.
// Every page exists twice: in full size and, for small windows, in half size.
struct PicturePages {
	struct Page {
		int width = 0;
		int height = 0;
		// Below this line the page is free for letters.
		int stripTop = 0;
		// Loaded only when one of its pictures is drawn.
		int isLate = 0;
	};
	struct Entry {
		std::string path;
		// The place in its sheet, or -1 for a single picture.
		int frame = -1;
		int width = 0, height = 0;
		// The part that isn't empty, counted from the upper left, and where it lies.
		int shownLeft = 0, shownTop = 0, shownWidth = 0, shownHeight = 0;
		int page = 0, left = 0, top = 0;
		float pivotX = 0.5f, pivotY = 0.5f;
	};
	std::vector<Page> pages;
	std::vector<Entry> entries;

	bool Read(const std::string &folder);
	bool Write(const std::string &folder) const;

	// Premultiplied pixels as cairo draws them, row by row from the top; compressed on the disk.
	bool ReadPixels(const std::string &folder, size_t page, bool isHalf, std::vector<uint32_t> &pixels) const;
	static bool WritePixels(const std::string &folder, size_t page, bool isHalf, const std::vector<uint32_t> &pixels,
		int level);
};
