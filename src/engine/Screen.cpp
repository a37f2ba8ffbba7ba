#include "engine/Screen.h"

#include <algorithm>
#include <cmath>

static constexpr float WORLD_WIDTH = 1080;
// The world follows the window's shape from 4:3 up to 19.5:9.
static constexpr float LOWEST_WORLD = 1440;
static constexpr float HIGHEST_WORLD = 2340;

static float screenWidth = 1080;
static float screenHeight = 1920;

void Screen::Set(float width, float height) {
	screenWidth = width;
	screenHeight = height;
}

void Screen::SetShape(float width, float height) {
	Set(WORLD_WIDTH, std::clamp(std::round(WORLD_WIDTH * height / std::max(width, 1.0f)), LOWEST_WORLD, HIGHEST_WORLD));
}

float Screen::Width() {
	return screenWidth;
}

float Screen::Height() {
	return screenHeight;
}

bool Screen::Shows(float x, float y, float margin) {
	return x >= -margin && x <= screenWidth + margin && y >= -margin && y <= screenHeight + margin;
}
