#pragma once

#include "engine/Behaviour.h"
#include "shell/OfferType.h"

#include <map>
#include <string>
#include <vector>

class PlayerData;

// Tells the makers what is bought and who comes back, once a publisher has connected a service. Without one nothing leaves
// the machine, and with USE_ATTRIBUTION off nothing is even written down.
class AnalyticsManager : public Behaviour {
public:
	void Init();
	void SendEventPurchaseDiamonds(float price, int diamonds);
	void SendEventPurchaseItem(const std::string &item, float price);
	void SendEventPurchaseStatueOffer(float price, int statue);
	void TrackAttributionReEngage();
	// Reported to nobody.
	void SendEventBuyProduct(const std::string &, int) {}
	void SendEventLevelUp(PlayerData *) {}
	void SendEventTrackOffer(UniqueOfferType) {}
	void SetUserPropertyLevel(int) {}

	// What the service would get: the parameters of each event.
	std::vector<std::map<std::string, std::string>> events;

private:
	void TrackAttributionPurchase(const std::string &key, float value);

	bool isUsed = false;
};
