#include "platform/AntiAddictionManager.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/IAPManager.h"
#include "shell/Game.h"

#include <utility>

// What the service reports.
enum AgeCheckResult {
	PLAYER_KNOWN = 500,
	MAY_PLAY = 1010,
	MAY_PAY = 1020,
	MAY_NOT_PAY = 1025,
	MAY_NOT_PLAY = 1030,
	PAUSE = 2000,
	RESUME = 2500,
};

void AntiAddictionManager::Init() {
	blockStart = Settings::Switch("AGE_CHECK_BLOCKS_START", false);
	blockGame = Settings::Switch("AGE_CHECK_BLOCKS_GAME", false);
}

void AntiAddictionManager::RequestPurchase(const std::string &p) {
	Game().GetIAPManager()->BuyProductIDChecked(p);
}

void AntiAddictionManager::onAntiAddictionHandler(int resultCode, const std::string &msg) {
	Log("onAntiAddictionHandler " + std::to_string(resultCode) + " msg: " + msg);
	GameManager &game = Game();
	switch(resultCode) {
		case PLAYER_KNOWN: blockStart = false; break;
		case MAY_PLAY: blockGame = false; break;
		case MAY_NOT_PLAY: blockGame = true; break;
		case MAY_PAY:
			if(!requestedPurchase.empty())
				game.GetIAPManager()->BuyProductIDChecked(std::exchange(requestedPurchase, ""));
			break;
		case MAY_NOT_PAY:
			if(!std::exchange(requestedPurchase, "").empty())
				game.SetPurchasePending(false);
			break;
		case PAUSE: game.Pause(); break;
		case RESUME: game.Resume(); break;
		default: break;
	}
}
