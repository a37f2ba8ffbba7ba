#pragma once

#include "engine/Vector.h"

#include <cmath>
#include <numbers>

// Carries places from an object's own coordinates into the world's: a flat picture plane, and depth beside it.
struct Transform {
	float xx = 1, xy = 0;
	float yx = 0, yy = 1;
	float zz = 1;
	float x = 0, y = 0, z = 0;

	Vector3 operator*(Vector3 place) const {
		return {xx * place.x + xy * place.y + x, yx * place.x + yy * place.y + y, zz * place.z + z};
	}

	// The transform of a child with this place, scale and turns.
	Transform Child(Vector3 place, Vector3 scale, float turn, float flip) const {
		const Vector3 origin = *this * place;
		if(turn == 0 && flip == 0)
			return {xx * scale.x, xy * scale.y, yx * scale.x, yy * scale.y, zz * scale.z, origin.x, origin.y, origin.z};
		constexpr double RADIANS = std::numbers::pi / 180;
		const float cosine = float(std::cos(turn * RADIANS));
		const float sine = float(std::sin(turn * RADIANS));
		// A turn about the vertical axis narrows the picture and its depth alike, and mirrors both behind 90 degrees.
		const float narrow = float(std::cos(flip * RADIANS));
		const float width = scale.x * narrow;
		return {(xx * cosine + xy * sine) * width, (xy * cosine - xx * sine) * scale.y,
			(yx * cosine + yy * sine) * width, (yy * cosine - yx * sine) * scale.y, zz * scale.z * narrow,
			origin.x, origin.y, origin.z};
	}
};
