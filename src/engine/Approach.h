#pragma once

#include <algorithm>
#include <cmath>

// Moves a value towards its target by one step, and never past it.
inline float Approach(float value, float target, float step) {
	return value < target ? std::min(value + step, target) : std::max(value - step, target);
}

// Runs at first and walks the last bit: so many times the rest of the way a second, but never slower than that.
inline float ApproachSoftly(float value, float target, float timesRest, float slowest, float seconds) {
	return Approach(value, target, std::max(std::abs(target - value) * timesRest, slowest) * seconds);
}
