#pragma once

// A rectangle by its sides.
struct Edges {
	float left = 0;
	float bottom = 0;
	float right = 0;
	float top = 0;
};
