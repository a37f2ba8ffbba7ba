#include "progress/QuestManager.h"

#include "platform/AnalyticsManager.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "shop/ShopOffers.h"
#include "tutorial/HintManager.h"

#include <algorithm>

// What the player does with quests: starts, changes and collects them.

static constexpr float COLLECT_DELAY = 0.5f;
// Clocks stand so long while the game is held. A dialog left open is no way to gain time.
static constexpr float STOP_QUEST_TIME_MAX = 600;
// No try is begun that would run into the next day.
static constexpr int LAST_SECONDS_WITHOUT_TRY = 300;

// Buttons of a quest that is on its way out still take taps for a moment.
bool QuestManager::IsOpen(const QuestData *quest) const {
	return quest && !quest->startAutoCollect && std::ranges::find(slots, quest,
		&std::shared_ptr<QuestData>::get) != slots.end();
}

bool QuestManager::MayChange(const QuestData *quest) const {
	return IsOpen(quest) && !quest->isSolved;
}

bool QuestManager::MayStart(const QuestData *quest) const {
	if(!MayChange(quest) || !quest->hasTimeLimit || quest->isActive)
		return false;
	return quest->questType != QuestType::DAILY_CHALLENGE || HasDailyTry();
}

bool QuestManager::HasDailyTry() const {
	return dailyChallengeTryCount < DAILY_CHALLENGE_MAX_TRYS && GetSecondsToChallengeEnd() > LAST_SECONDS_WITHOUT_TRY;
}

void QuestManager::StartQuest(QuestData *quest) {
	if(!MayStart(quest))
		return;
	if(quest->questType == QuestType::SUPER_TRADER_CHALLENGE) {
		// What was sold in earlier runs stays.
		superTraderChallengeTimeTick = GameManager::Now();
		superTraderChallengeNotified = false;
		quest->timeLeft = quest->timeLimitMax;
	} else
		quest->ResetQuest();
	quest->isFailed = false;
	quest->isActive = true;
	quest->isNewerThanAbsence = Game().missedTicks >= Clock::TICKS_PER_SECOND;
	stopQuestTime = STOP_QUEST_TIME_MAX;
	if(quest->questType == QuestType::DAILY_CHALLENGE)
		++dailyChallengeTryCount;
	else {
		Hints().SolveHint(HintType::HINT_TIMED_QUESTS);
		Achievements().OnQuestStarted();
	}
	Play(SFX::QUEST_START);
}

int QuestManager::QuestChangeDuration() {
	return static_cast<int>(GameManager::TIME_FACTOR * 240);
}

static int SecondsLeft(int64_t start, int duration) {
	const int64_t passed = GameManager::NowCorrection((GameManager::Now() - start) / Clock::TICKS_PER_SECOND);
	return static_cast<int>(std::clamp<int64_t>(duration - passed, 0, duration));
}

int QuestManager::GetSecondsToNextChangeQuest() const {
	return SecondsLeft(lastChangeQuestTimeTick, QuestChangeDuration() * 60);
}

int QuestManager::GetSecondsToChallengeEnd() const {
	const QuestData *daily = GetDailyQuest();
	return daily ? static_cast<int>(GameManager::NowCorrection(
		(daily->dailyChallengeEndTime - GameManager::Now()) / Clock::TICKS_PER_SECOND)) : 0;
}

int QuestManager::GetSecondsToSuperTraderChallenge() const {
	return SecondsLeft(superTraderChallengeTimeTick, SUPER_TRADER_CHALLENGE_COOLDOWN_TIME);
}

static void FinishSoon(QuestData &quest) {
	quest.startAutoCollect = true;
	quest.autoCollectTimer = COLLECT_DELAY;
}

void QuestManager::ChangeQuest(QuestData &quest) {
	lastChangeQuestTimeTick = GameManager::Now();
	quest.isChanged = true;
	FinishSoon(quest);
}

void QuestManager::ActivateDelayedCollectReward(QuestData *quest) {
	FinishSoon(*quest);
	Player().offers->disableSpecialUnlockOffer = false;
}

void QuestManager::OnEventReceived(const GameEvent &event) {
	GameManager &game = Game();
	PlayerData &player = Player();
	QuestData *quest = event.eventObject.Get<QuestData>();
	if(!IsOpen(quest))
		return;
	switch(event.eventType) {
		case EventType::GAME_EVENT_FINISH_QUEST_SOLVED:
			if(!quest->isSolved)
				return;
			if(quest->questType == QuestType::SUPER_TRADER_CHALLENGE)
				PaySuperTrader(*quest);
			else if(player.treasureRoom->GetUnusedTreasureSlot() > 0)
				ActivateDelayedCollectReward(quest);
			else
				game.CreateMenuConfirmFinishQuestWithoutLoot(quest);
			return;
		case EventType::GAME_EVENT_CONFIRM_FINISH_QUEST:
			if(quest->isSolved)
				ActivateDelayedCollectReward(quest);
			return;
		case EventType::GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE:
			if(MayChange(quest))
				ChangeQuest(*quest);
			return;
		case EventType::GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID: {
			const int price = GameManager::GetDiamondsToSkip(GetSecondsToNextChangeQuest());
			if(!MayChange(quest) || player.diamonds < price)
				return;
			ChangeQuest(*quest);
			player.RemoveDiamonds(price);
			game.GetAnalyticsManager()->SendEventBuyProduct("change_quest", price);
			return;
		}
		case EventType::GAME_EVENT_FINISH_DAILY_CHALLENGE:
			if(quest->questType == QuestType::DAILY_CHALLENGE && !quest->isActive && GetSecondsToChallengeEnd() <= 0)
				FinishSoon(*quest);
			return;
		default: return;
	}
}
