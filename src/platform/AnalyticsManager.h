#pragma once

#include "engine/Behaviour.h"
#include "shell/OfferType.h"

#include <string>

class PlayerData;

// Would tell the makers how the game is played. Nothing ever leaves the machine.
class AnalyticsManager : public Behaviour {
public:
	void Init() {}
	void SendEventPurchaseDiamonds(float, int) {}
	void SendEventPurchaseItem(const std::string &, float) {}
	void SendEventPurchaseStatueOffer(float, int) {}
	void SendEventBuyProduct(const std::string &, int) {}
	void SendEventAdRewardReceived(const std::string &) {}
	void SendEventLevelUp(PlayerData *) {}
	void SendEventTrackOffer(UniqueOfferType) {}
	void SetUserPropertyLevel(int) {}
	void TrackAttributionReEngage() {}
};
