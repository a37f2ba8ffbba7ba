#pragma once

// Parts from 0 to 1. An alpha above 1 counts as 1.
struct Color {
	float r = 1;
	float g = 1;
	float b = 1;
	float a = 1;

	bool operator==(const Color &) const = default;
};
