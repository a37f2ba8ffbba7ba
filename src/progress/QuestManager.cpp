#include "progress/QuestManager.h"

#include "engine/Chance.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestTable.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

static constexpr int FIRST_LEVEL_WITH_TIMED_QUESTS = 5;
// Goals grow with each challenge of the super trader, up to what a number holds. Nobody solves so many.
static constexpr int MOST_SUPER_TRADER_CHALLENGES = 1000;
static constexpr float DELAY_AFTER_FINISHED_QUEST = 3, DELAY_BETWEEN_QUESTS = 1;
static constexpr float BONUS_SECOND_DELAY = 0.1f;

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

// Challenges wait all day, and come last.
QuestData *QuestManager::GetTimedQuestReadyToStart() const {
	using enum QuestType;
	for(const QuestType type : {WITH_TIME_LIMIT, DAILY_CHALLENGE, SUPER_TRADER_CHALLENGE}) {
		QuestData *quest = GetFirst(type);
		if(MayStart(quest) && (type != SUPER_TRADER_CHALLENGE || GetSecondsToSuperTraderChallenge() < 1))
			return quest;
	}
	return nullptr;
}

QuestData *QuestManager::GetQuestReadyToCollect() const {
	return FindQuest(slots, [](const QuestData &quest) { return quest.isSolved && !quest.startAutoCollect; });
}

bool QuestManager::IsAnyTimerRunning() const {
	return FindQuest(slots, [](const QuestData &quest) { return quest.hasTimeLimit && IsRunning(quest); });
}

// --- The step of each frame

void QuestManager::Update(float seconds) {
	const bool isHeld = Game().IsPaused();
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
		Game().GetBottomBarManager()->SetNotification(BottomBarManager::TAB_SOCIAL, 1);
	}
	HandOutNextQuest(seconds);
}

void QuestManager::UpdateClock(QuestData &quest, float seconds) {
	quest.timeLeft -= seconds;
	if(quest.timeLeft >= 0)
		return;
	quest.timeLeft = 0;
	quest.isActive = false;
	quest.isFailed = true;
	GameEventManager::SendEvent(EventType::GAME_EVENT_FAILED_TIMED_QUEST, &quest);
	if(quest.questType == QuestType::DAILY_CHALLENGE)
		ladder.EndTry(quest);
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
		Play(SFX::KLICK_1);
}

void QuestManager::FinishQuest(QuestData &quest) {
	quest.FinishQuestAndCheckReward();
	delayedNextQuest = DELAY_AFTER_FINISHED_QUEST;
	questsSolvedRandomIDs[questsSolvedIndex] = quest.randomRollID;
	questsSolvedIndex = (questsSolvedIndex + 1) % QUESTS_SOLVED_MAX_HISTORY;
	++totalQuestsSolved;
}

// --- New quests

void QuestManager::HandOutNextQuest(float seconds) {
	const int level = Player().cityLevel;
	if(level < MIN_LEVEL || !Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST))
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
	GameEventManager::SendEvent(EventType::GAME_EVENT_ADD_QUEST, quest);
	if(quest->questType != QuestType::TUTORIAL_MISSION)
		Game().GetBottomBarManager()->SetNotification(
			IsRegular(*quest) ? BottomBarManager::TAB_QUESTS : BottomBarManager::TAB_SOCIAL, 1);
}

// Each quest of one sort makes the other sort likelier.
void QuestManager::CreateRandomQuest() {
	const bool isTimed = Chance::Rules().Range(0, lastSolvedUntimed + lastSolvedTimed) < lastSolvedTimed
		&& Player().cityLevel >= FIRST_LEVEL_WITH_TIMED_QUESTS;
	if(isTimed) {
		++lastSolvedUntimed;
		lastSolvedTimed = 1;
		AddQuest(QuestFactory::CreateRandomTimed());
		return;
	}
	lastSolvedUntimed = 1;
	++lastSolvedTimed;
	AddQuest(QuestFactory::CreateRandomCollect());
	Play(SFX::QUEST_START);
	Achievements().OnQuestStarted();
}

void QuestManager::CreateDailyChallenge() {
	const int day = GameManager::Day();
	const std::shared_ptr<QuestData> daily = QuestFactory::CreateDailyChallenge(day);
	dailyChallengeTryCount = 0;
	dailyChallengeEndedNotified = false;
	ladder.Begin(*daily, day);
	AddQuest(daily);
}

void QuestManager::CreateTutorialQuest(TutorialEvent lesson) {
	const std::shared_ptr<QuestData> mission = QuestFactory::CreateTutorialQuest(lesson);
	if(!mission->tasks.empty())
		AddQuest(mission);
}

bool QuestManager::CheckOnRandomNumberIDPreviouslyUsed(int id, int range) const {
	for(int back = 1; back <= range; ++back)
		if(questsSolvedRandomIDs[(questsSolvedIndex - back + QUESTS_SOLVED_MAX_HISTORY) % QUESTS_SOLVED_MAX_HISTORY] == id)
			return true;
	return false;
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
	ladder.PostLoadGame(GetDailyQuest());
	GameEventManager::instance->Register(this);
}
