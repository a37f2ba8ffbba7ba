#pragma once

#include "progress/QuestTypes.h"

#include <cstdint>
#include <memory>
#include <vector>

class HeroData;
class InventoryItemData;
class QuestData;

// Hands out quests and counts what heroes and player do for them. Until quests are built none runs and nothing is counted;
// the fields are kept as they stand in a save.
class QuestManager {
public:
	static constexpr int SUPER_TRADER_CHALLENGE_COOLDOWN_TIME = 28800;

	void InitQuestManager() {}
	void PrepareSaveGame() {}
	void CleanUpAfterPrepareJSON() {}
	void PostLoadGame() {}
	void Dispose() {}
	void Update(float) {}

	void TriggerSellEvent(HeroData *, InventoryItemData *, int) {}
	void TriggerDefeatEvent(HeroData *, InventoryItemData *, int) {}
	void TriggerFindLootEvent(HeroData *, InventoryItemData *, int) {}
	void TriggerProduceEvent(InventoryItemData *) {}
	void TriggerPutIntoDungeonEvent(InventoryItemData *) {}
	void TriggerInviteHeroesEvent(HeroData *) {}
	void TriggerInviteGainXpEvent(int) {}
	void TriggerLeaveHappyEvent(HeroData *) {}
	void TriggerLeavePoorEvent(HeroData *) {}
	void TriggerDefeatHPEvent(HeroData *, InventoryItemData *, int) {}
	void TriggerConsumePotionsEvent(HeroData *) {}
	void TriggerBreakWeaponEvent(HeroData *) {}
	void TriggerDefeatTwiceEvent(HeroData *) {}
	void TriggerFleeEvent(HeroData *) {}
	void TriggerQuestTriggerEvent(QuestTrigger) {}

	int GetNumberOfQuests() const { return 0; }
	QuestData *GetQuest(int) const { return nullptr; }
	QuestData *GetFirstQuestRunning() const { return nullptr; }
	QuestData *GetRegularQuestRunning() const { return nullptr; }
	QuestData *GetTimedQuestRunning() const { return nullptr; }
	QuestData *GetSuperTraderQuestRunning() const { return nullptr; }
	QuestData *GetDailyQuestRunning() const { return nullptr; }
	QuestData *GetDailyQuest() const { return nullptr; }
	QuestData *GetTutorialQuestRunning() const { return nullptr; }
	bool CheckOnTutorialQuestRunning() const { return false; }
	QuestData *GetTimedQuestReadyToStart() const { return nullptr; }
	QuestData *GetQuestReadyToCollect() const { return nullptr; }
	bool IsAnyTimerRunning() const { return false; }
	int GetQuestsRunning() const { return 0; }
	int GetSecondsToNextChangeQuest() const { return 0; }
	void AddBonusTime(int) {}
	void RemoveNextQuestDelay() {}
	void UpdateEffectOnTreasureDuration() {}

	std::vector<std::shared_ptr<QuestData>> slots;
	std::vector<int> questsSolvedRandomIDs = std::vector<int>(10, -1);
	int questsSolvedIndex = 0;
	float delayedNextQuest = 0;
	int lastSolvedUntimed = 0;
	int lastSolvedTimed = 0;
	int lastSolvedGold = 0;
	int lastSolvedNumber = 0;
	int totalQuestsSolved = 0;
	int dailyChallengeCurrentRank = 0;
	int dailyChallengeBestScore = 0;
	int dailyChallengeTryCount = 0;
	bool dailyChallengeEndedNotified = false;
	std::vector<int> dailyChallengePersonalBest = std::vector<int>(8);
	bool stopQuestTime = false;
	int superTraderChallengesSolved = 0;
	int superTraderMicroProgress = 0;
	int64_t superTraderChallengeTimeTick = 0;
	bool superTraderChallengeNotified = false;
	int dailyChallengeLeague = 0;
	bool dailyChallengeHonorPointsCollected = false;
	int dailyChallengeRewardDay = 0;
	float bonusTimeTicker = 0;
	int64_t lastChangeQuestTimeTick = 0;
};
