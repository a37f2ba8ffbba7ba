#pragma once

#include "engine/Vector.h"
#include "shell/PaymentInProcess.h"
#include "shop/PaidOrders.h"

#include <cstdint>
#include <memory>
#include <vector>

class EmployeeData;
class HeroData;
class InventoryItemData;
class ShopOffers;
class TreasureRoom;
enum class BuildingType;
enum class InventoryItem;

// Everything about the player that is not a building, an employee, a hero, a quest, a tutorial step, a hint or an
// achievement.
class PlayerData {
public:
	static constexpr int MAX_HERO_GOLD_HISTORY_TRACKING_SIZE = 30;
	static constexpr int64_t TICKS_TO_SECOND = 10'000'000;
	static constexpr int CHALLENGE_POINTS_PER_RANK = 5000;
	static constexpr int BOSS_MONSTER_POOL_MAX = 10;
	static constexpr int UNICORN_BASE_ENERGY = 10;
	static constexpr int MAX_UNICORN_FOOD = 99;
	static constexpr int UNICORN_FOOD_MIN_LEVEL = 11;

	PlayerData();
	~PlayerData();
	void Init();
	void Update(float seconds);
	void PrepareSaveGame();
	void CleanUpAfterPrepareJSON();
	void PostLoadGame();

	// --- Gold and diamonds. Callers test first whether the player can pay.
	int GetGold() const { return gold; }
	void SetGold(int amount);
	void AddGold(int amount, bool shopGold = false);
	void RemoveGold(int amount);
	void RemoveDiamonds(int amount);
	void AddBonusGoldTime(float seconds);
	int GetBonusGoldTimeRemaining() const;
	void AddBonusGold(int amount);
	void SetDailyChallengeData(int gold, int goldBonusPerc, InventoryItem bossMonsterKind, int bossMonsterLevel,
		int bossMonsterBonusLevel, int treasure, int treasureBonus, int score);

	// --- Level and experience
	void GainXP(int64_t xp);
	static int64_t GetXPForLevel(int level);
	static int64_t GetTotalXPForLevel(int level);
	int64_t GetCurrentLevelXP() const { return cityLevelXPLong; }
	int64_t GetCurrentLevelMaxXP() const { return GetXPForLevel(cityLevel); }
	int GetCityLevel() const { return cityLevel; }
	bool HasLevelUp() const;
	int GetMaxHeroCount() const;
	static int GetDiamondsForLevel(int level);
	static int GetUnicornsForLevel(int level);
	void DoLevelUp();

	// --- The unicorn's energy and food
	void AddUnicornSend(int amount);
	void SendUnicorn();
	void UpdateUnicornMaxCoolDownTime();
	void UpdateSendUnicornMax();
	void AddUnicornFood(int amount);

	// --- Heroes and bosses
	void AddBonusMaxHero();
	void AddHero();
	void RemoveHero(HeroData *hero);
	int GetAverageHeroGoldSpent() const;
	int GetAverageHeroGoldMax() const;
	void AddToMonsterPool(InventoryItem kind, int level);

	// --- Challenge score and vouchers
	void SetChallengePoints(int points);
	void AddChallengePoints(int points);
	void AddOutStandingChallengePoints();
	void AddFreeBuilding(BuildingType type, int count);
	void AddFreeInventory(BuildingType type, int count);
	void AddFreeCustomerSlot(BuildingType type, int count);
	void RemoveFreeBuilding(BuildingType type, int count);
	void RemoveFreeInventory(BuildingType type, int count);
	void RemoveFreeCustomerSlot(BuildingType type, int count);
	bool HasFreeBuilding(BuildingType type) const;
	bool HasFreeInventory(BuildingType type) const;
	bool HasFreeCustomerSlot(BuildingType type) const;

	// --- What has rules of its own
	const std::unique_ptr<ShopOffers> offers;
	const std::unique_ptr<TreasureRoom> treasureRoom;

	// Gold the player holds.
	int gold = 0;
	// Diamonds (premium currency) the player holds.
	int diamonds = 0;
	// Player level, 1 to MAX_LEVEL (100).
	int cityLevel = 0;
	// Experience within the current level as a 32-bit value, as written by older saves.
	int cityLevelXP = 0;
	// Experience gathered within the current level.
	int64_t cityLevelXPLong = 0;
	// Total experience as a 32-bit value, as written by older saves.
	int totalCityXP = 0;
	// Total experience ever gathered, never above MAX_AP.
	int64_t totalCityXPLong = 0;
	// Integrity value over gold, diamonds, unicorn energy and level, written at save and tested at load.
	int checkSum = 0;
	// The experience of the current level is complete and the level-up screen was requested.
	bool markedForLevelUp = false;
	// Diamonds the player has bought.
	int diamondsPurchased = 0;
	// Diamonds granted for free (level-up rewards, achievements, rewards).
	int diamondsFree = 0;
	// Diamonds spent through RemoveDiamonds.
	int diamondsSpent = 0;
	// Real money spent, summed from the list prices of purchased products (for example 7.99).
	float moneySpent = 0;

	// Unicorn energy: how many recruiting runs the player may start.
	int sendUnicorn = 0;
	// Seconds until the next energy point.
	float sendUnicornCooldown = 0;
	// Time stamp from which the running energy regeneration counts.
	int64_t sendUnicornStartTime = 0;
	// Unicorn food units, spent when energy is 0.
	int unicornFood = 0;
	// The unicorn is at home and may be sent.
	bool unicornAvailable = false;
	// Set when a run is started.
	bool unicornReachedHerosTrigger = false;
	// Seconds per energy point.
	float sendUnicornMaxCoolDown = 0;
	int sendUnicornMax = 0;
	// Saved copy of the unicorn walker's state of the same name, taken at save and given back at load.
	bool unicornReturning = false;
	bool unicornFirstHeroCall = false;
	bool unicornAccelarating = false;
	bool unicornWaitingForPlayerSelection = false;
	float unicornAccelaratingTimer = 0;
	bool unicornFetching = false;
	// Saved copy of the unicorn walker's position.
	Vector3 uniconCurrentPosition;

	// Heroes now in the village.
	int heroCount = 0;
	// Extra hero capacity, 0 to 10.
	int bonusMaxHeroes = 0;
	// Ring of the gold spent by the last departed heroes, MAX_HERO_GOLD_HISTORY_TRACKING_SIZE (30) entries.
	std::vector<int> heroGoldSpent;
	// Ring of the gold those heroes brought, same size.
	std::vector<int> heroMaxGold;
	// Count of departed heroes.
	int heroesLeft = 0;

	// Hundredths of a piece of bonus gold that wait for the next gain.
	int goldBonusRemainder = 0;
	// Pot of extra gold earned during a bonus period and not yet paid out.
	int bonusGold = 0;
	// Time stamp at which the running bonus period began.
	int64_t bonusGoldStartTime = 0;
	// Length of the running bonus period in seconds.
	float bonusGoldTotalTime = 0;
	// A bonus period runs.
	bool bonusGoldActive = false;
	// Seconds since the pot last grew, counted only while the game is not paused and the town tab is shown.
	float bonusGoldPayoutDelay = 0;
	// The pot is being paid out, a portion per frame.
	bool bonusGoldPayout = false;

	// One entry per voucher for a free building of that type.
	std::vector<BuildingType> freeBuildingList;
	// One entry per voucher for a free inventory slot in a building of that type.
	std::vector<BuildingType> freeInventoryList;
	// One entry per voucher for a free customer slot in a building of that type.
	std::vector<BuildingType> freeCustomerSlotList;

	// Loot of a won daily challenge waits to be collected.
	bool dailyChallengeLootAvailable = false;
	int dailyChallengeGold = 0;
	int dailyChallengeGoldBonusPerc = 0;
	InventoryItem dailyChallengeBossMonsterKind{};
	int dailyChallengeBossMonsterLevel = 0;
	int dailyChallengeBossMonsterBonusLevel = 0;
	int dailyChallengeTreasure = 0;
	int dailyChallengeTreasureBonus = 0;
	// Challenge score won with that loot, booked into challengePoints by AddOutStandingChallengePoints.
	int dailyChallengeChallengeScoreGain = 0;
	// Daily-challenge score.
	int challengePoints = 0;
	// Challenge rank 0 to 3 derived from the score.
	int challengeRank = 0;
	// Super-trader free picks and improvements the player may still use.
	int stFreePicksAvailable = 0;
	int stImprovementsAvailable = 0;

	// Boss monsters won and not yet put into a dungeon, ordered by kind and level.
	std::vector<std::shared_ptr<InventoryItemData>> monsterPool;

	// The intro pages are still to be shown.
	bool showIntro = false;
	// Rate-me prompt: times shown and whether the player rated.
	int rateMeShowCounter = 0;
	bool rated = false;
	// Seconds until the next once-a-second step of the per-frame update.
	float updateInterval = 0;
	// For how many seconds of play something has begun later than now.
	int secondsAhead = 0;
	// Time stamp of the last autosave, written by the autosave.
	int64_t lastSavegameTime = 0;
	bool askConnectForCloudsave = false;
	int64_t gameServiceSaveGameDate = 0;
	// A purchase is under way.
	bool purchasePending = false;
	int sessionCount = 0;
	// Seconds played in all sessions.
	float totalPlayTime = 0;
	// Seconds played in this session.
	double sessionPlayTime = 0;
	double lastAutosaveUsedGameTime = 0;
	bool requestFasterAutosaveOnCityTab = false;
	// The last save couldn't be written, and the player knows.
	bool hasSaveFailed = false;
	// Time stamp of the first session and whether the next-day return was reported to analytics.
	int64_t startTime = 0;
	int dayTracked = 0;
	// Ids of the scheduled local notifications.
	int notificationIDtreasure1 = 0;
	int notificationIDtreasure2 = 0;
	int notificationIDfree = 0;
	int notificationIDlongTerm = 0;
	// The player switched notifications off (settings dialog).
	bool disableNotifications = false;
	// Town camera position and zoom, taken at save and given back at load.
	float screenX = 0;
	float screenY = 0;
	float screenScale = 0;
	// What was new on each tab, taken at save and given back at load.
	std::vector<int> tabNotifications;
	// Save-format version number written at save.
	int saveGameVersion = 0;
	// Number of saves written.
	int saveGameCounter = 0;
	// Whether the game was paused when the save was written, and up to when the town has lived.
	bool saveGamePaused = false;
	int64_t saveGameTime = 0;
	// Effect and music volume at save time, given back at load.
	float saveGameSFXVolume = 0;
	float saveGameMusicVolume = 0;
	// The most cats that were in the village at the same time.
	int catMaxCount = 0;
	// Cats now in the village, cats touched, and the play time counted for the cats.
	int catTotalCount = 0;
	int catTouchCount = 0;
	float lastCatProgression = 0;
	// Payments started and not yet confirmed.
	std::vector<PaymentInProcess> paymentPendingList;
	PaidOrders orders;

private:
	void ReceiveGold(int amount, bool shopGold);
	void UpdateBonusGold();
	int GetCheckSum() const;
	void GiveBackUnicorn();
	void UpdateOnceASecond();
	void MendStarts();
	void RegenerateEnergy();
};
