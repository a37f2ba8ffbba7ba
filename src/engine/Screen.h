#pragma once

// The portrait screen in world units: 1080 wide, origin at the lower left, as high as the window's shape allows between
// 4:3 and 19.5:9. Fixed at start.
namespace Screen {
	void Set(float width, float height);
	// The same for a window of this size in pixels.
	void SetShape(float width, float height);
	float Width();
	float Height();
	// Whether this world place is on the screen, with so many units to spare.
	bool Shows(float x, float y, float margin = 0);
}
