#pragma once

#include "engine/Vector.h"

#include <algorithm>
#include <cmath>
#include <utility>

// Moves a value towards its target by one step, and never past it.
inline float Approach(float value, float target, float step) {
	return value < target ? std::min(value + step, target) : std::max(value - step, target);
}

// Runs at first and walks the last bit: so many times the rest of the way a second, but never slower than that.
inline float ApproachSoftly(float value, float target, float timesRest, float slowest, float seconds) {
	return Approach(value, target, std::max(std::abs(target - value) * timesRest, slowest) * seconds);
}

// What glides by so much a frame goes on at its pace in frames of another length. The length is that of the last frame, or 0
// if the step was set for this one.
inline float KeepPace(float &length, float seconds) {
	const float last = std::exchange(length, seconds);
	return last > 0 ? seconds / last : 1;
}

// The same on the plane, in a bend: the longer way goes at full speed, the shorter one at less.
inline Vector2 ApproachInBend(Vector2 place, Vector2 target, float step) {
	const float wayX = std::abs(target.x - place.x), wayY = std::abs(target.y - place.y);
	const float stepX = wayX < wayY ? step * (wayX / wayY) * (wayX / wayY) : step;
	const float stepY = wayY < wayX ? step * (wayY / wayX) * (wayY / wayX) : step;
	return {Approach(place.x, target.x, stepX), Approach(place.y, target.y, stepY)};
}
