#pragma once

#include "engine/Behaviour.h"
#include "shell/OfferType.h"

#include <string>

class PlayerData;

// Would tell the makers how the game is played. Nothing ever leaves the machine.
class AnalyticsManager : public Behaviour {
public:
	void Init() {}
	void SendEventBuyProduct(const std::string &, int) {}
	void SendEventLevelUp(PlayerData *) {}
	void SendEventTrackOffer(UniqueOfferType) {}
	void SetUserPropertyLevel(int) {}
	void TrackAttributionReEngage() {}
};
