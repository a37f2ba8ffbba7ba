#pragma once

// A place or a size on the plane, in world units.
struct Vector2 {
	float x = 0;
	float y = 0;

	bool operator==(const Vector2 &) const = default;
};

// A place or a scale with depth: a smaller z lies in front.
struct Vector3 {
	float x = 0;
	float y = 0;
	float z = 0;

	bool operator==(const Vector3 &) const = default;
};

inline Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
inline Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
inline Vector3 operator*(Vector3 a, float factor) { return {a.x * factor, a.y * factor, a.z * factor}; }
