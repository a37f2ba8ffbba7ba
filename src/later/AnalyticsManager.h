#pragma once

#include "engine/Behaviour.h"
#include "shell/OfferType.h"

class PlayerData;

// Would tell the makers how the game is played. Nothing ever leaves the machine.
class AnalyticsManager : public Behaviour {
public:
	void Init() {}
	void SendEventLevelUp(PlayerData *) {}
	void SendEventTrackOffer(UniqueOfferType) {}
	void SetUserPropertyLevel(int) {}
	void TrackAttributionReEngage() {}
};
