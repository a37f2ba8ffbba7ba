#pragma once

#include "engine/Behaviour.h"
#include "engine/Record.h"
#include "shell/GameEventReceiver.h"
#include "shell/Offer.h"

#include <string>

class Advert;
enum class EventType;

// Adverts that a player may watch for a reward: one more trip of the unicorn, or an offer of the shop. Screens ask by event
// and are answered by event. It exists only where ENABLE_REWARDED_ADS is on.
class AdManager : public Behaviour, public GameEventReceiver {
public:
	void Init();
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;
	// Whoever hears a request after this manager sees here whether another advert was running already.
	bool HasAdInProgress() const { return adInProgress && progressTick > 0; }

	// --- What the advert reports
	void OnVideoComplete();
	void OnRewardVerify(bool rewardVerify, int rewardAmount, const std::string &rewardName);
	void OnVideoError();
	void OnAdClose();
	void OnDownloadFinished();
	void OnInstalled();

private:
	enum class AdGroup { ENERGY_AD, SHOP_AD, NONE };

	void LoadRewardAd();
	void PayReward();
	void EndRequest(EventType energyAnswer, EventType shopAnswer);

	bool adInProgress = false;
	// Frames since the request.
	int progressTick = 0;
	float requestTimeout = 0;
	// Due in the next frame.
	bool payReward = false;
	// The screen that asked shows that it waits.
	bool hasAdSpinners = false;
	// What the reward is for; none once it is paid.
	AdGroup adGroup = AdGroup::NONE;
	Link<Offer> shopOffer;
	Handle<Advert> advert;
	bool isWatching = false;
};
