#pragma once

#include "Drawing.h"

#include <string>
#include <vector>

// A picture or a sheet as the drawing programs handed it over.
struct DrawnPicture {
	std::string path;
	bool isSheet = false;
	float pivotX = 0.5f, pivotY = 0.5f;
	std::vector<Drawing> frames;
	// Slices of a box or a bar stand in rows of this length; 0 for everything else.
	size_t columns = 0;

	// Renders what the list in this folder names, as far as its path begins so. What can't be drawn costs a line on the
	// error output and is left out.
	static std::vector<DrawnPicture> RenderAll(const std::string &folder, const std::string &start = "");
};
