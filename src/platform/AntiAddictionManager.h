#pragma once

#include "engine/Behaviour.h"

#include <string>

// Between the game and a service that checks how old the player is and how long he may play. The service reports by numbers.
// Without one nobody is held up, unless the settings ask for it.
class AntiAddictionManager : public Behaviour {
public:
	void Init();
	void HandlePause(bool) {}
	// Every purchase for money comes through here.
	void RequestPurchase(const std::string &p);
	void onAntiAddictionHandler(int resultCode, const std::string &msg);

	// Loading waits, or the game stands still, while these are set.
	bool blockStart = false;
	bool blockGame = false;
	// A purchase for which the service has still to say yes.
	std::string requestedPurchase;
};
