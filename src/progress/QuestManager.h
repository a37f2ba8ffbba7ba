#pragma once

#include "engine/Clock.h"
#include "progress/DailyLadder.h"
#include "progress/QuestTypes.h"
#include "shell/GameEventReceiver.h"

#include <cstdint>
#include <initializer_list>
#include <memory>
#include <vector>

class HeroData;
class InventoryItemData;
class PlayerData;
class QuestData;
class QuestTask;
enum class TutorialEvent;

// Hands out quests, counts what heroes and player do for them, runs their clocks and pays them. There is at most one quest
// of chance, one daily challenge and one super trader's challenge at a time, beside the missions of the story.
class QuestManager : public GameEventReceiver {
public:
	// The town's level from which on quests come.
	static constexpr int MIN_LEVEL = 4;
	static constexpr int QUESTS_SOLVED_MAX_HISTORY = 10;
	static constexpr int DAILY_CHALLENGE_MAX_TRYS = 3;
	static constexpr int DAILY_CHALLENGE_MIN_LEVEL = 10;
	static constexpr int SUPER_TRADER_CHALLENGE_MIN_LEVEL = 18;
	static constexpr int SUPER_TRADER_CHALLENGE_COOLDOWN_TIME = 28800;
	// Minutes between two changes that cost nothing.
	static int QuestChangeDuration();
	// The midnight after a day.
	static int64_t DayEnd(int day) { return (day + 1) * (86400 * Clock::TICKS_PER_SECOND); }

	void InitQuestManager();
	void PrepareSaveGame();
	void CleanUpAfterPrepareJSON();
	void PostLoadGame();
	void Update(float seconds);
	void OnEventReceived(const GameEvent &event) override;

	// --- What happens in the game, reported by those who do it
	void TriggerSellEvent(HeroData *hero, InventoryItemData *item, int price);
	void TriggerDefeatEvent(HeroData *hero, InventoryItemData *item, int ap);
	void TriggerFindLootEvent(HeroData *hero, InventoryItemData *item, int ap);
	void TriggerProduceEvent(InventoryItemData *item);
	void TriggerPutIntoDungeonEvent(InventoryItemData *item);
	void TriggerInviteHeroesEvent();
	void TriggerInviteGainXpEvent(int ammount);
	void TriggerLeaveHappyEvent(HeroData *hero);
	void TriggerLeavePoorEvent(HeroData *hero);
	void TriggerDefeatHPEvent(HeroData *hero, InventoryItemData *item, int hp);
	void TriggerConsumePotionsEvent(HeroData *hero);
	void TriggerBreakWeaponEvent(HeroData *hero);
	void TriggerDefeatTwiceEvent(HeroData *hero);
	void TriggerFleeEvent(HeroData *hero);
	void TriggerQuestTriggerEvent(QuestTrigger trigger);

	// --- The current quests. Running means active and not solved; none where there is none.
	QuestData *GetFirstQuestRunning() const;
	QuestData *GetRegularQuestRunning() const;
	QuestData *GetTimedQuestRunning() const;
	QuestData *GetSuperTraderQuestRunning() const;
	QuestData *GetDailyQuestRunning() const;
	QuestData *GetDailyQuest() const;
	QuestData *GetTutorialQuestRunning() const;
	bool CheckOnTutorialQuestRunning() const;
	// One that the player can start now, without paying.
	QuestData *GetTimedQuestReadyToStart() const;
	QuestData *GetQuestReadyToCollect() const;
	bool IsAnyTimerRunning() const;
	// From 0 on the day is over, and the prizes of its challenge can be collected.
	int GetSecondsToChallengeEnd() const;

	// Whether a quest of that catalogue id is among the ones finished last.
	bool CheckOnRandomNumberIDPreviouslyUsed(int id, int range) const;

	// --- Starting, changing, collecting
	void CreateTutorialQuest(TutorialEvent lesson);
	// Whether the player may start it, or begin another try. A trader who still keeps him waiting comes for diamonds.
	bool MayStart(const QuestData *quest) const;
	// Whether the day is long enough for another try of its challenge, and the player has one left.
	bool HasDailyTry() const;
	// Whether it may be changed, reset or made harder. All who do that ask here first.
	bool MayChange(const QuestData *quest) const;
	void StartQuest(QuestData *quest);
	// Finishes and pays it in a moment.
	void ActivateDelayedCollectReward(QuestData *quest);
	// Below 1 the next change costs nothing.
	int GetSecondsToNextChangeQuest() const;
	void RemoveNextQuestDelay() { delayedNextQuest = 0; }
	// Gives running quests more time, one second after the other.
	void AddBonusTime(int seconds);
	void UpdateEffectOnTreasureDuration();

	// --- The super trader
	// Below 1 his challenge goes on for nothing.
	int GetSecondsToSuperTraderChallenge() const;
	// What each sale counts at least.
	int GetSuperTraderAmountValue(const QuestData &quest) const;
	// Improvements for the challenge that is being solved; 0 is a free pick.
	int GetSuperTraderAward() const;

	std::vector<std::shared_ptr<QuestData>> slots;
	// Catalogue ids of the quests finished last, in a ring.
	std::vector<int> questsSolvedRandomIDs = std::vector<int>(QUESTS_SOLVED_MAX_HISTORY, -1);
	int questsSolvedIndex = 0;
	// Seconds until the next quest may come.
	float delayedNextQuest = 0;
	// The longer no quest of a kind came, the likelier it is.
	int lastSolvedUntimed = 0;
	int lastSolvedTimed = 0;
	// Unused, kept for the save.
	int lastSolvedGold = 0;
	int lastSolvedNumber = 0;
	int totalQuestsSolved = 0;
	DailyLadder ladder;
	int dailyChallengeTryCount = 0;
	bool dailyChallengeEndedNotified = false;
	// How long clocks still stand while the game is held.
	float stopQuestTime = 0;
	int superTraderChallengesSolved = 0;
	// Thousandths of progress, carried from sale to sale.
	int superTraderMicroProgress = 0;
	int64_t superTraderChallengeTimeTick = 0;
	bool superTraderChallengeNotified = false;
	// Unused, kept for the save.
	int dailyChallengeLeague = 0;
	float bonusTimeTicker = 0;
	int64_t lastChangeQuestTimeTick = 0;

private:
	// Something that counts for tasks of a kind, and how much.
	struct Deed {
		QuestKind kind;
		int amount;
	};

	void Report(const HeroData *hero, const InventoryItemData *item, std::initializer_list<Deed> deeds);
	bool IsOpen(const QuestData *quest) const;
	QuestData *GetFirst(QuestType type) const;
	QuestData *GetRunning(QuestType type) const;
	void UpdateClock(QuestData &quest, float seconds);
	void UpdateBonusTime(float seconds);
	void FinishQuest(QuestData &quest);
	void HandOutNextQuest(float seconds);
	void AddQuest(const std::shared_ptr<QuestData> &quest);
	void CreateRandomQuest();
	void CreateDailyChallenge();
	void ChangeQuest(QuestData &quest);

	void CreateSuperTraderChallenge();
	int CountSuperTraderSale(const QuestData &quest, int price);
	void PaySuperTrader(QuestData &quest);

	// Seconds still to be given to running quests.
	int bonusTime = 0;
};
