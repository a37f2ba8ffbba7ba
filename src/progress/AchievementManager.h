#pragma once

#include "buildings/InventoryItem.h"
#include "progress/AchievementTypes.h"
#include "shell/GameEventReceiver.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

class AchievementData;
class BuildingData;
class QuestData;

// Achievements and the statue that they belong to. While no statue stands nothing is counted. Collected achievements give
// lasting bonuses to the whole town, and honour that raises the statue.
class AchievementManager : public GameEventReceiver {
public:
	static constexpr int MAX_STATUE_LEVEL = 5;
	// The first target of each level's donations.
	static constexpr std::array<int, MAX_STATUE_LEVEL> DONATION_BASE_VALUE = {10'000, 20'000, 30'000, 40'000, 0};
	static constexpr int HONOR_PER_DONATION = 1;
	static constexpr int HONOR_PER_DONATION_COMPLETE = 10;
	static constexpr int HONOR_PER_RANK_ONE_PLUS_DAILY = 10;

	AchievementManager();
	~AchievementManager() override;

	void InitAchievementManager();
	void PostLoadGame();
	void Update(float seconds);
	void OnEventReceived(const GameEvent &event) override;

	// --- Counting
	bool IsEnabled() const { return statueLevel > 0; }
	void AddValue(AchievementType type, int value);
	// For counts that can only grow.
	void SetValue(AchievementType type, int value);
	void IncreateValueWithConditionalLevel(AchievementType type, int levelReached);
	void TriggerSellAchievement(InventoryItem item, int sold);
	void LevelUpBuilding(BuildingData *building);
	void UpdateLevelStatus();
	void UpdateSpecialFemaleAchievementResult();
	void UpdateSpecialCatsAchievementResult();
	void OnQuestStarted();
	void OnGoldEarned(int gold, bool shopGold);
	void OnQuestFinished(QuestData *quest);

	// --- Collecting
	void CollectAchievement(AchievementData *achievement);
	// The sum of what all collected achievements give.
	int GetAchievementReward(AchievementReward type) const;

	// --- The statue, and the honour that raises it
	void PlaceStatue();
	void LevelUpStatue();
	void SetStatueSelected(int design);
	int GetStatueLevel() const { return statueLevel; }
	// Part of the picture's name.
	int GetStatueOpticalID() const { return statueSelected; }
	void AddHonorPoints(int points);

	// --- Donations. Each level of the statue but the last collects gold for a target of its own.
	int GetMaxGold(int statue) const;
	int GetCurrentGold(int statue) const;
	// What one donation costs, and the experience it brings.
	int GetDonationSize(int statue) const;
	int GetRPReward(int statue) const { return GetDonationSize(statue); }
	// False if the player can't pay.
	bool Donate(int statue);
	void AddGold(int statue, int gold);

	// --- Each new level of the statue puts an offer on sale for some days.
	bool HasStatueOffer() const { return statueOfferRunning; }
	void StopStatueOffer(int number) { statueOfferRunning &= number != lastStatueOffer; }

	// The level of the statue in town, or 0.
	int statueLevel = 0;
	std::vector<std::shared_ptr<AchievementData>> achievementList;
	// Since the last regular quest began.
	int64_t questStartTimeTick = 0;
	int goldInQuest = 0;
	// The design that the statue shows, 1 to 5.
	int statueSelected = 1;
	// The tab last looked at in the statue's menu, 0 to 4.
	int statueSelectionHighlight = 0;
	std::array<int, static_cast<size_t>(AchievementReward::BONUS_MAX_VALUE)> rewardTypeBonus{};
	// Honour that was won while the statue's menu was closed.
	int storedHonorPoints = 0;
	std::array<int, MAX_STATUE_LEVEL> donationsCompleted{};
	std::array<int, MAX_STATUE_LEVEL> currentDonationGold{};
	std::array<int, MAX_STATUE_LEVEL> currentDonationMaxGold = DONATION_BASE_VALUE;
	// The number of the last offer, 0 for none.
	int lastStatueOffer = 0;
	int64_t statueOfferTimeTick = 0;
	bool statueOfferRunning = false;

private:
	template <class Change> void Count(AchievementType type, Change change);
	void SetCurrentValue(AchievementType type, int value);
	void SetAchieved(AchievementData &achievement);
	void RestoreStatue();
	// Levels, cats and women, which are counted in the town as it stands.
	void RecountTown();
	void SetStatueWarning(int level) const;
	void CountCollected();
	void UpdateAchievementRewards();
};
