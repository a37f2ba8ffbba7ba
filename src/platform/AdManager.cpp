#include "platform/AdManager.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/Advert.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"

using enum EventType;

// Without any sign of the advert, the screen may ask again.
static constexpr float LONGEST_WAIT = 10;

void AdManager::Init() {
	GameEventManager::instance->Register(this);
}

void AdManager::OnEventReceived(const GameEvent &event) {
	const bool isShop = event.eventType == GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD;
	if(adInProgress || (!isShop && event.eventType != GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD))
		return;
	adGroup = isShop ? AdGroup::SHOP_AD : AdGroup::ENERGY_AD;
	shopOffer = isShop ? event.eventObject.Get<Offer>() : nullptr;
	requestTimeout = LONGEST_WAIT;
	adInProgress = hasAdSpinners = true;
	LoadRewardAd();
}

// There is no network of adverts. The setting ADVERT tries what one can do: play, fail, or stay silent.
void AdManager::LoadRewardAd() {
	const std::string behaviour = Settings::Text("ADVERT", "play");
	if(behaviour == "silent")
		return;
	if(behaviour == "play")
		advert = Advert::Open();
	isWatching = advert != nullptr;
	if(isWatching)
		Game().GetSoundManager()->Mute();
	else
		After(0, [this] { OnVideoError(); });
}

void AdManager::Update(float seconds) {
	Behaviour::Update(seconds);
	progressTick = adInProgress ? progressTick + 1 : 0;
	if(payReward)
		PayReward();
	if(isWatching && !advert) {
		isWatching = false;
		OnAdClose();
	}
	if(!hasAdSpinners)
		return;
	requestTimeout -= seconds;
	if(requestTimeout < 0)
		EndRequest(GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD, GAME_EVENT_REQUEST_REWARDED_SHOP_AD_NOT_AVAILABLE);
}

// A load may have replaced the offer meanwhile: then nobody waits for an answer.
void AdManager::EndRequest(EventType energyAnswer, EventType shopAnswer) {
	Game().GetSoundManager()->Unmute();
	if(adGroup == AdGroup::ENERGY_AD)
		GameEventManager::SendEvent(energyAnswer);
	else if(shopOffer)
		GameEventManager::SendEvent(shopAnswer, shopOffer);
	adInProgress = hasAdSpinners = false;
}

void AdManager::OnVideoComplete() {
	Log("rewardVideoAd complete");
}

void AdManager::OnVideoError() {
	Log("rewardVideoAd error");
	EndRequest(GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD, GAME_EVENT_REQUEST_REWARDED_SHOP_AD_NOT_AVAILABLE);
}

void AdManager::OnAdClose() {
	Log("rewardVideoAd close");
	EndRequest(GAME_EVENT_FINISH_REQUEST_REWARDED_ENERGY_AD, GAME_EVENT_FINISH_REQUEST_REWARDED_SHOP_AD);
}

// It counts whatever the network says about it.
void AdManager::OnRewardVerify(bool rewardVerify, int rewardAmount, const std::string &rewardName) {
	Log("verify:" + std::string(rewardVerify ? "true" : "false") + " amount:" + std::to_string(rewardAmount)
		+ " name:" + rewardName);
	PayReward();
}

// Whoever downloads the game that was advertised is rewarded, too.
void AdManager::OnDownloadFinished() {
	Log("on finish");
	payReward = true;
}

void AdManager::OnInstalled() {
	Log("on install");
	payReward = true;
}

// One reward for each request. It may come after the close.
void AdManager::PayReward() {
	payReward = false;
	if(adGroup == AdGroup::NONE)
		return;
	PlayerData &player = Player();
	if(adGroup == AdGroup::ENERGY_AD) {
		player.AddUnicornSend(1);
		if(player.unicornAvailable)
			player.SendUnicorn();
		player.unicornAvailable = false;
	}
	EndRequest(GAME_EVENT_FINISH_REQUEST_REWARDED_ENERGY_AD, GAME_EVENT_AWARD_REWARDED_SHOP_AD);
	adGroup = AdGroup::NONE;
}
