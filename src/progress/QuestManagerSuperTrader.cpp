#include "progress/QuestManager.h"

#include "employees/EmployeeManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestTable.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/SoundManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

// The super trader's challenge: a long goal in short runs, which go on from each other.

static constexpr int THOUSAND = 1000;

void QuestManager::CreateSuperTraderChallenge() {
	// The first run needs no waiting.
	superTraderChallengeTimeTick = GameManager::Now() - (SUPER_TRADER_CHALLENGE_COOLDOWN_TIME + 1) * Clock::TICKS_PER_SECOND;
	AddQuest(QuestFactory::CreateSuperTraderChallenge());
}

// A fifth more for each round through all his challenges, rounded up.
int QuestManager::GetSuperTraderAmountValue(const QuestData &quest) const {
	const int base = SUPER_TRADER_ROWS[quest.randomRollID - QuestFactory::SUPER_TRADER_CHALLENGE_OFFER].amountPerSale;
	return (base * (5 + superTraderChallengesSolved / SUPER_TRADER_CHALLENGES) + 4) / 5;
}

// A fixed amount, and some thousandths of the price. What is left of those waits for the next sale.
int QuestManager::CountSuperTraderSale(const QuestData &quest, int price) {
	int share = 10 + 2 * superTraderChallengesSolved;
	if(share > 20)
		share = share / 2 + 10;
	superTraderMicroProgress += price * share;
	const int whole = superTraderMicroProgress / THOUSAND;
	superTraderMicroProgress %= THOUSAND;
	return GetSuperTraderAmountValue(quest) + whole;
}

// Each fourth challenge is worth one of the seven traders, until all are owned or picked.
int QuestManager::GetSuperTraderAward() const {
	const int solved = superTraderChallengesSolved, improvements = solved - solved / 4;
	const int traders = Employees().superTradersCollected + Player().stFreePicksAvailable;
	if(solved % 4 == 0 && traders < EmployeeManager::MAX_SUPER_TRADERS)
		return 0;
	return std::max(improvements, 1);
}

void QuestManager::PaySuperTrader(QuestData &quest) {
	PlayerData &player = Player();
	if(const int improvements = GetSuperTraderAward(); improvements > 0) {
		player.stImprovementsAvailable += improvements;
		Employees().SetSuperTraderNotification(true);
	} else
		++player.stFreePicksAvailable;
	Game().GetBottomBarManager()->SetNotification(BottomBarManager::TAB_EMPLOYEES, 1);
	++superTraderChallengesSolved;
	Play(SFX::TREASURE_BIG);
	ActivateDelayedCollectReward(&quest);
	SaveGame().Save(SaveGame::AUTOSAVE, true);
}
