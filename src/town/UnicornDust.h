#pragma once

#include "engine/Behaviour.h"

// A puff of dust under the unicorn's hooves.
class UnicornDust : public Behaviour {
public:
	void Create();
	void Update(float seconds) override;

private:
	float cloudSpeed = 0;
	float cloudTimer = 0;
	float moveXTo = 0;
	float moveYTo = -20;
};
