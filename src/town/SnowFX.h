#pragma once

#include "engine/Behaviour.h"

// A snowflake that sways down, spins and fades.
class SnowFX : public Behaviour {
public:
	// A push aside, its full size, and one of four pictures.
	void Create(float push, float newSize, int picture);
	void Update(float seconds) override;

private:
	float scaleValue = 0.05f;
	float size = 0;
	float snowSpeed = 0;
	float snowTimer = 0;
	// Degrees a frame.
	float snowRotate = 0;
	float moveXTo = 0;
};
