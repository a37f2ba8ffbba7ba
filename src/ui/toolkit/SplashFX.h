#pragma once

#include "engine/Behaviour.h"

// A splash that widens and fades, where somebody was hit.
class SplashFX : public Behaviour {
public:
	void Create(float duration, float size);
	void Update(float seconds) override;

private:
	float status = 0;
	float maxDuration = 0;
	float maxScale = 0;
};
