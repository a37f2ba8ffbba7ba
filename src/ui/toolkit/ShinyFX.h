#pragma once

#include "engine/Behaviour.h"

// A soft glow behind something worth attention: it breathes and turns, and after its life time shrinks away. Keep a handle
// to know whether it is still there.
class ShinyFX : public Behaviour {
public:
	void Create(float size, float intensity);
	// Starts at this part of its size.
	void SetBaseScale(float part);
	void SetLifeTime(float seconds);
	void SetScaleSpeed(float speed) { scaleSpeed = speed; }
	void SetVisible(bool visible);
	void Update(float seconds) override;

	float scaleSpeed = 1;
	// Set by the owner to remove it in the next frame.
	bool triggerDestroy = false;

private:
	float baseScale = 0;
	float baseTargetScale = 0;
	float animationT = 0;
	float lifeTime = 0;
	bool hasLifeTime = false;
};
