#include "progress/QuestManager.h"

#include "engine/Chance.h"
#include "engine/Clock.h"
#include "platform/AnalyticsManager.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestTable.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "shop/ShopOffers.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

static constexpr int FIRST_LEVEL_WITH_TIMED_QUESTS = 5;
// Goals grow with each challenge of the super trader, up to what a number holds. Nobody solves so many.
static constexpr int MOST_SUPER_TRADER_CHALLENGES = 1000;
static constexpr float COLLECT_DELAY = 0.5f;
static constexpr float DELAY_AFTER_FINISHED_QUEST = 3, DELAY_BETWEEN_QUESTS = 1;
static constexpr float BONUS_SECOND_DELAY = 0.1f;
// Clocks stand so long while the game is held. A dialog left open is no way to gain time.
static constexpr float STOP_QUEST_TIME_MAX = 600;
// No try is begun that would run into the next day.
static constexpr int LAST_SECONDS_WITHOUT_TRY = 300;

int QuestManager::QuestChangeDuration() {
	return static_cast<int>(GameManager::TIME_FACTOR * 240);
}

void QuestManager::InitQuestManager() {
	GameEventManager::instance->Register(this);
}

// --- Looking for quests

static bool IsRunning(const QuestData &quest) {
	return quest.isActive && !quest.isSolved;
}

template <class Test>
static QuestData *FindQuest(const std::vector<std::shared_ptr<QuestData>> &slots, Test test) {
	const auto quest = std::ranges::find_if(slots, [&](const auto &known) { return test(*known); });
	return quest == slots.end() ? nullptr : quest->get();
}

QuestData *QuestManager::GetFirst(QuestType type) const {
	return FindQuest(slots, [&](const QuestData &quest) { return quest.questType == type; });
}

QuestData *QuestManager::GetRunning(QuestType type) const {
	return FindQuest(slots, [&](const QuestData &quest) { return quest.questType == type && IsRunning(quest); });
}

QuestData *QuestManager::GetFirstQuestRunning() const {
	return FindQuest(slots, IsRunning);
}

static bool IsRegular(const QuestData &quest) {
	return quest.questType == QuestType::NORMAL || quest.questType == QuestType::WITH_TIME_LIMIT;
}

QuestData *QuestManager::GetRegularQuestRunning() const {
	return FindQuest(slots, [](const QuestData &quest) { return IsRegular(quest) && IsRunning(quest); });
}

QuestData *QuestManager::GetTimedQuestRunning() const {
	return GetRunning(QuestType::WITH_TIME_LIMIT);
}

QuestData *QuestManager::GetSuperTraderQuestRunning() const {
	return GetRunning(QuestType::SUPER_TRADER_CHALLENGE);
}

QuestData *QuestManager::GetDailyQuestRunning() const {
	return GetRunning(QuestType::DAILY_CHALLENGE);
}

QuestData *QuestManager::GetDailyQuest() const {
	return GetFirst(QuestType::DAILY_CHALLENGE);
}

QuestData *QuestManager::GetTutorialQuestRunning() const {
	return GetRunning(QuestType::TUTORIAL_MISSION);
}

bool QuestManager::CheckOnTutorialQuestRunning() const {
	return GetFirst(QuestType::TUTORIAL_MISSION);
}

QuestData *QuestManager::GetTimedQuestReadyToStart() const {
	return FindQuest(slots, [&](const QuestData &quest) {
		const bool isTrader = quest.questType == QuestType::SUPER_TRADER_CHALLENGE;
		return MayStart(&quest) && (!isTrader || GetSecondsToSuperTraderChallenge() < 1);
	});
}

QuestData *QuestManager::GetQuestReadyToCollect() const {
	return FindQuest(slots, [](const QuestData &quest) { return quest.isSolved && !quest.startAutoCollect; });
}

bool QuestManager::IsAnyTimerRunning() const {
	return FindQuest(slots, [](const QuestData &quest) { return quest.hasTimeLimit && IsRunning(quest); });
}

// --- The step of each frame

void QuestManager::Update(float seconds) {
	MendTimeStamps();
	const bool isHeld = GameManager::instance->IsPaused();
	const auto mayClocksRun = [&] { return !isHeld || stopQuestTime <= 0; };
	if(mayClocksRun())
		UpdateBonusTime(seconds);
	for(size_t i = 0; i < slots.size(); ++i) {
		const std::shared_ptr<QuestData> quest = slots[i];
		quest->lifeTime += seconds;
		if(quest->hasTimeLimit && IsRunning(*quest)) {
			if(isHeld)
				stopQuestTime -= seconds;
			if(mayClocksRun())
				UpdateClock(*quest, seconds);
		}
		if(quest->startAutoCollect && (quest->autoCollectTimer -= seconds) < 0)
			FinishQuest(*quest);
	}
	std::erase_if(slots, [](const auto &quest) { return quest->isFinished; });
	if(!dailyChallengeEndedNotified && GetDailyQuest() && GetSecondsToChallengeEnd() < 0) {
		dailyChallengeEndedNotified = true;
		GameManager::instance->GetBottomBarManager()->SetNotification(BottomBarManager::TAB_SOCIAL, 1);
	}
	HandOutNextQuest(seconds);
}

// A clock that was ahead once must not keep the player waiting for weeks.
void QuestManager::MendTimeStamps() {
	GameManager::MendStart(lastChangeQuestTimeTick);
	GameManager::MendStart(superTraderChallengeTimeTick);
	if(QuestData *daily = GetDailyQuest(); daily && GameManager::IsTooFarAhead(daily->dailyChallengeEndTime))
		daily->dailyChallengeEndTime = DayEnd(GameManager::Day());
}

void QuestManager::UpdateClock(QuestData &quest, float seconds) {
	quest.timeLeft -= seconds;
	if(quest.timeLeft >= 0)
		return;
	quest.timeLeft = 0;
	quest.isActive = false;
	quest.isFailed = true;
	if(quest.questType == QuestType::DAILY_CHALLENGE)
		EndTry(quest);
}

void QuestManager::AddBonusTime(int seconds) {
	if(bonusTime == 0)
		bonusTimeTicker = 1;
	bonusTime += seconds;
}

// It is used up even while no clock runs.
void QuestManager::UpdateBonusTime(float seconds) {
	if(bonusTime < 1)
		return;
	bonusTimeTicker -= seconds;
	if(bonusTimeTicker > 0)
		return;
	bonusTimeTicker += BONUS_SECOND_DELAY;
	--bonusTime;
	for(const std::shared_ptr<QuestData> &quest : slots)
		if(quest->hasTimeLimit && IsRunning(*quest))
			++quest->timeLeft;
	if(IsAnyTimerRunning())
		GameManager::instance->GetSoundManager()->PlaySFX(SFX::KLICK_1);
}

// --- New quests

void QuestManager::HandOutNextQuest(float seconds) {
	const GameManager &game = *GameManager::instance;
	const int level = game.GetPlayerData()->cityLevel;
	if(level < MIN_LEVEL || !game.GetTutorialManager()->HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST))
		return;
	void (QuestManager::*create)() = nullptr;
	if(!FindQuest(slots, IsRegular))
		create = &QuestManager::CreateRandomQuest;
	else if(level >= DAILY_CHALLENGE_MIN_LEVEL && !GetDailyQuest())
		create = &QuestManager::CreateDailyChallenge;
	else if(level >= SUPER_TRADER_CHALLENGE_MIN_LEVEL && !GetFirst(QuestType::SUPER_TRADER_CHALLENGE))
		create = &QuestManager::CreateSuperTraderChallenge;
	if(!create)
		return;
	if(delayedNextQuest > 0) {
		delayedNextQuest -= seconds;
		return;
	}
	(this->*create)();
	delayedNextQuest = DELAY_BETWEEN_QUESTS;
}

void QuestManager::AddQuest(const std::shared_ptr<QuestData> &quest) {
	slots.push_back(quest);
	if(quest->questType != QuestType::TUTORIAL_MISSION)
		GameManager::instance->GetBottomBarManager()->SetNotification(
			IsRegular(*quest) ? BottomBarManager::TAB_QUESTS : BottomBarManager::TAB_SOCIAL, 1);
}

// Each quest of one sort makes the other sort likelier.
void QuestManager::CreateRandomQuest() {
	const GameManager &game = *GameManager::instance;
	const bool isTimed = Chance::Rules().Range(0, lastSolvedUntimed + lastSolvedTimed) < lastSolvedTimed
		&& game.GetPlayerData()->cityLevel >= FIRST_LEVEL_WITH_TIMED_QUESTS;
	if(isTimed) {
		++lastSolvedUntimed;
		lastSolvedTimed = 1;
		AddQuest(QuestFactory::CreateRandomTimed());
		return;
	}
	lastSolvedUntimed = 1;
	++lastSolvedTimed;
	AddQuest(QuestFactory::CreateRandomCollect());
	game.GetSoundManager()->PlaySFX(SFX::QUEST_START);
	game.GetAchievementManager()->OnQuestStarted();
}

void QuestManager::CreateTutorialQuest(TutorialEvent te) {
	const std::shared_ptr<QuestData> mission = QuestFactory::CreateTutorialQuest(te);
	if(!mission->tasks.empty())
		AddQuest(mission);
}

// --- Starting, changing, collecting

// Buttons of a quest that is on its way out still take taps for a moment.
bool QuestManager::IsOpen(const QuestData *qd) const {
	return qd && !qd->startAutoCollect && FindQuest(slots, [&](const QuestData &quest) { return &quest == qd; });
}

bool QuestManager::MayChange(const QuestData *qd) const {
	return IsOpen(qd) && !qd->isSolved;
}

bool QuestManager::MayStart(const QuestData *qd) const {
	if(!MayChange(qd) || !qd->hasTimeLimit || qd->isActive)
		return false;
	return qd->questType != QuestType::DAILY_CHALLENGE
		|| (dailyChallengeTryCount < DAILY_CHALLENGE_MAX_TRYS && GetSecondsToChallengeEnd() > LAST_SECONDS_WITHOUT_TRY);
}

void QuestManager::StartQuest(QuestData *qd) {
	if(!MayStart(qd))
		return;
	const GameManager &game = *GameManager::instance;
	if(qd->questType == QuestType::SUPER_TRADER_CHALLENGE) {
		// What was sold in earlier runs stays.
		superTraderChallengeTimeTick = GameManager::Now();
		superTraderChallengeNotified = false;
		qd->timeLeft = qd->timeLimitMax;
	} else
		qd->ResetQuest();
	qd->isFailed = false;
	qd->isActive = true;
	stopQuestTime = STOP_QUEST_TIME_MAX;
	if(qd->questType == QuestType::DAILY_CHALLENGE)
		++dailyChallengeTryCount;
	else {
		game.GetHintManager()->SolveHint(HintType::HINT_TIMED_QUESTS);
		game.GetAchievementManager()->OnQuestStarted();
	}
	game.GetSoundManager()->PlaySFX(SFX::QUEST_START);
}

bool QuestManager::CheckOnRandomNumberIDPreviouslyUsed(int id, int range) const {
	for(int back = 1; back <= range; ++back)
		if(questsSolvedRandomIDs[(questsSolvedIndex - back + QUESTS_SOLVED_MAX_HISTORY) % QUESTS_SOLVED_MAX_HISTORY] == id)
			return true;
	return false;
}

static int SecondsLeft(int64_t start, int duration) {
	const int64_t passed = GameManager::NowCorrection((GameManager::Now() - start) / Clock::TICKS_PER_SECOND);
	return static_cast<int>(std::clamp<int64_t>(duration - passed, 0, duration));
}

int QuestManager::GetSecondsToNextChangeQuest() const {
	return SecondsLeft(lastChangeQuestTimeTick, QuestChangeDuration() * 60);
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

void QuestManager::ActivateDelayedCollectReward(QuestData *qd) {
	FinishSoon(*qd);
	GameManager::instance->GetPlayerData()->offers->disableSpecialUnlockOffer = false;
}

void QuestManager::FinishQuest(QuestData &quest) {
	quest.FinishQuestAndCheckReward();
	delayedNextQuest = DELAY_AFTER_FINISHED_QUEST;
	questsSolvedRandomIDs[questsSolvedIndex] = quest.randomRollID;
	questsSolvedIndex = (questsSolvedIndex + 1) % QUESTS_SOLVED_MAX_HISTORY;
	++totalQuestsSolved;
}

void QuestManager::OnEventReceived(const GameEvent &event) {
	GameManager &game = *GameManager::instance;
	PlayerData &player = *game.GetPlayerData();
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

// --- Saving and loading

template <class Action>
static void ForEachChest(const std::vector<std::shared_ptr<QuestData>> &slots, Action action) {
	for(const std::shared_ptr<QuestData> &quest : slots)
		for(std::shared_ptr<TreasureData> &chest : quest->treasureReward)
			if(chest)
				action(chest);
}

void QuestManager::UpdateEffectOnTreasureDuration() {
	ForEachChest(slots, [](const std::shared_ptr<TreasureData> &chest) { chest->ModifySecondsToOpen(); });
}

void QuestManager::PrepareSaveGame() {
	ForEachChest(slots, [](const std::shared_ptr<TreasureData> &chest) { chest->PrepareSaveGame(); });
	for(size_t i = 0; i < slots.size(); ++i)
		for(const std::shared_ptr<QuestTask> &task : slots[i]->tasks)
			task->questParentSlot = static_cast<int>(i);
}

// In a file, none is a chest without anything.
void QuestManager::CleanUpAfterPrepareJSON() {
	ForEachChest(slots, [](std::shared_ptr<TreasureData> &chest) {
		if(chest->IsBlank())
			chest = nullptr;
	});
}

// Whether it can be solved and paid.
static bool IsSound(const QuestData &quest) {
	const int id = quest.randomRollID;
	const bool hasRow = quest.questType == QuestType::DAILY_CHALLENGE
		? id >= QuestFactory::DAILY_CHALLENGE_OFFSET && id < QuestFactory::DAILY_CHALLENGE_OFFSET + DAILY_CHALLENGES
		: quest.questType != QuestType::SUPER_TRADER_CHALLENGE || (id >= QuestFactory::SUPER_TRADER_CHALLENGE_OFFER
			&& id < QuestFactory::SUPER_TRADER_CHALLENGE_OFFER + SUPER_TRADER_CHALLENGES);
	return hasRow && !quest.isFinished && !quest.treasureReward.empty() && !quest.tasks.empty()
		&& std::ranges::all_of(quest.tasks, &QuestTask::IsSound);
}

void QuestManager::PostLoadGame() {
	questsSolvedRandomIDs.resize(QUESTS_SOLVED_MAX_HISTORY, -1);
	questsSolvedIndex = std::clamp(questsSolvedIndex, 0, QUESTS_SOLVED_MAX_HISTORY - 1);
	dailyChallengePersonalBest.resize(MAX_DAILY_CHALLENGES);
	totalQuestsSolved = std::max(totalQuestsSolved, 0);
	superTraderChallengesSolved = std::clamp(superTraderChallengesSolved, 0, MOST_SUPER_TRADER_CHALLENGES);
	// Without its mission the story would stand still. Any other quest that can't be solved makes room for a new one.
	for(std::shared_ptr<QuestData> &quest : slots) {
		const int event = quest->randomRollID - QuestFactory::TUTORIAL_QUEST_OFFET;
		if(quest->questType == QuestType::TUTORIAL_MISSION && !IsSound(*quest))
			quest = QuestFactory::CreateTutorialQuest(static_cast<TutorialEvent>(event));
	}
	std::erase_if(slots, [](const std::shared_ptr<QuestData> &quest) { return !IsSound(*quest); });
	ForEachChest(slots, [](const std::shared_ptr<TreasureData> &chest) { chest->PostLoadGame(); });
	for(const std::shared_ptr<QuestData> &quest : slots) {
		quest->difficulty = std::clamp(quest->difficulty, 0, static_cast<int>(quest->treasureReward.size()) - 1);
		for(const std::shared_ptr<QuestTask> &task : quest->tasks)
			task->questParent = quest;
	}
	if(const QuestData *daily = GetDailyQuest()) {
		SetupDailyChallengeData(*daily);
		SetLadderGoal(*daily->tasks[0]);
	}
	GameEventManager::instance->Register(this);
}
