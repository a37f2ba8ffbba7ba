#pragma once

#include "engine/Behaviour.h"

// Adverts that a player may watch for a reward: one more trip of the unicorn, or an offer of the shop. Screens ask by event
// and are answered by event. It exists only where ENABLE_REWARDED_ADS is on.
class AdManager : public Behaviour {
public:
	void Init() {}
	// An advert was already running when this frame's events were handed out.
	bool HasAdInProgress() const { return false; }
};
