#include "engine/Screen.h"

static float screenWidth = 1080;
static float screenHeight = 1920;

void Screen::Set(float width, float height) {
	screenWidth = width;
	screenHeight = height;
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
