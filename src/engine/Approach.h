#pragma once

#include <algorithm>

// Moves a value towards its target by one step, and never past it.
inline float Approach(float value, float target, float step) {
	return value < target ? std::min(value + step, target) : std::max(value - step, target);
}
