#include "engine/Input.h"
#include "engine/Settings.h"
#include "platform/AdManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/Offer.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <vector>

using enum EventType;

namespace {
	// Whom the adverts answer.
	class Ear : public GameEventReceiver {
	public:
		void OnEventReceived(const GameEvent &event) override {
			if(event.eventType > GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD && event.eventType < GAME_EVENT_TOGGLE_AUTO_MOVE_FULL
					&& event.eventType != GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD)
				heard.push_back(event.eventType);
		}

		std::vector<EventType> heard;
	};
}

class Adverts : public testing::Test {
protected:
	void TearDown() override { Settings::Clear(); }

	// The answers to a request.
	std::vector<EventType> Ask(const char *behaviour, EventType request, double seconds, void (*meanwhile)() = nullptr) {
		Settings::Set("ADVERT", behaviour);
		run.Start("Ida", "en");
		Ear ear;
		GameEventManager::instance->Register(&ear);
		Player().unicornAvailable = false;
		energy = Player().sendUnicorn;
		GameEventManager::SendEvent(request, offer);
		run.Run(1);
		if(meanwhile)
			meanwhile();
		run.Run(seconds);
		energy = Player().sendUnicorn - energy;
		EXPECT_FALSE(Game().GetAdManager()->HasAdInProgress());
		EXPECT_GT(Game().GetSoundManager()->musicDefaultVolume, 0);
		return ear.heard;
	}

	GameRun run;
	const std::shared_ptr<Offer> offer = std::make_shared<Offer>();
	int energy = 0;
};

TEST_F(Adverts, AnswerWhoeverAsked) {
	const EventType forEnergy = GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, forOffer = GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD;
	using Answers = std::vector<EventType>;
	EXPECT_EQ(Ask("play", forEnergy, 4), Answers{GAME_EVENT_FINISH_REQUEST_REWARDED_ENERGY_AD});
	EXPECT_EQ(energy, 1);
	EXPECT_EQ(Ask("play", forOffer, 4), (Answers{GAME_EVENT_AWARD_REWARDED_SHOP_AD, GAME_EVENT_FINISH_REQUEST_REWARDED_SHOP_AD}));
	EXPECT_EQ(energy, 0);
	for(const auto &[behaviour, seconds] : {std::pair("fail", 1), std::pair("silent", 10)}) {
		EXPECT_EQ(Ask(behaviour, forEnergy, seconds), Answers{GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD}) << behaviour;
		EXPECT_EQ(Ask(behaviour, forOffer, seconds), Answers{GAME_EVENT_REQUEST_REWARDED_SHOP_AD_NOT_AVAILABLE}) << behaviour;
		EXPECT_EQ(energy, 0);
	}
}

TEST_F(Adverts, PayOnlyThoseWhoWatchToTheEnd) {
	Ask("play", GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, 4, [] { Input::Get().PressBack(); });
	EXPECT_EQ(energy, 0);
	Ask("play", GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, 4,
		[] { GameEventManager::SendEvent(GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD); });
	EXPECT_EQ(energy, 1) << "a second request while the first one runs";
	Ask("silent", GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, 10, [] {
		AdManager &adverts = *Game().GetAdManager();
		adverts.OnAdClose();
		adverts.OnRewardVerify(false, 0, "");
		adverts.OnRewardVerify(true, 1, "");
	});
	EXPECT_EQ(energy, 1) << "the reward comes after the end, and twice";
	Ask("silent", GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, 10, [] {
		Game().GetAdManager()->OnAdClose();
		Game().GetAdManager()->OnDownloadFinished();
		Game().GetAdManager()->OnInstalled();
	});
	EXPECT_EQ(energy, 1) << "what was advertised is loaded after the end";
}
