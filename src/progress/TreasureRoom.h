#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class TreasureData;

// The treasure room: slots that keep their places, and the goblins who open what lies in them. Part of the player's record.
class TreasureRoom {
public:
	void Init();
	void PrepareSaveGame();
	void CleanUpAfterPrepareJSON();
	void PostLoadGame();

	TreasureData *GetTreasure(int slot) const;
	int GetTreasureRoomSize() const { return treasureRoomSize; }
	int GetUnusedTreasureSlot() const;
	bool AddTreasure(TreasureData *chest);
	bool RemoveTreasure(int slot);
	bool RemoveTreasure(TreasureData *chest);
	void AddSecondTreasureSlot();
	void HandleOpenChestRequest(TreasureData *treasure);

	// --- The way to the chest screen. A chest stays in the queue until it has paid, so that every save holds it.
	void QueueTreasure(TreasureData *chest);
	bool IsQueued(const TreasureData *chest) const;
	// The clock must not have been set back since the last chest.
	void CheckClock();
	// The first in the queue has shown everything: it pays what is left, and goes.
	void FinishTreasure();

	void UpdateEffectOnTreasureDuration();
	// Raises the badge of the quests tab once for every chest that has opened.
	void NotifyOpenChests();
	void IncreaseChestOpened() { ++chestsOpened; }
	int GetChestsOpened() const { return chestsOpened; }
	void IncreaseTreasureCreated() { ++treasuresCreated; }
	int GetTreasureCreated() const { return treasuresCreated; }
	static std::string GetTreasureName(int visualType);
	// What is at least in a chest of that tier that was made in a town of that level.
	static std::string GetTreasureDescription(int visualType, int townLevel);
	static std::string GetTreasureDescriptionFull(int visualType, int townLevel);

	// Treasure-room slots in order.
	std::vector<std::shared_ptr<TreasureData>> treasures;
	// Number of treasure-room slots, 3 or 6.
	int treasureRoomSize = 0;
	// Number of goblins that open chests at the same time, 1 or 2.
	int treasureRoomUnlocker = 0;
	// Opened chests, the one on screen first. None stands for a payout without a chest.
	std::vector<std::shared_ptr<TreasureData>> queuedTreasureCollect;
	// Counters kept by the quest chest rewards.
	int lastSuperHighRollCounter = 0;
	int lastUnicornRollCounter = 0;
	int treasureBonusCountdown = 0;
	int lastDailyOfferTreasureBonus = 0;
	// Chests opened so far.
	int chestsOpened = 0;
	// Chests created so far.
	int treasuresCreated = 0;
	// Time stamp of the last chest-collect screen.
	int64_t lastChestOpenTime = 0;
	// Counters kept by that clock check and read by chest rewards.
	int chestCheatCount = 0;
	int badChestCount = 0;
};
