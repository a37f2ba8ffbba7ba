#pragma once

#include "buildings/InventoryItem.h"
#include "progress/AchievementTypes.h"

#include <cstdint>
#include <vector>

class BuildingData;
class QuestData;

// Achievements, the statue and honour. Until they are built nothing is counted, and there is no statue and no bonus; the
// fields are kept as they stand in a save.
class AchievementManager {
public:
	static constexpr int MAX_STATUE_LEVEL = 5;

	void InitAchievementManager() {}
	void SetDataStructure() {}
	void PrepareSaveGame() {}
	void PostLoadGame() {}
	void Dispose() {}
	void Update(float) {}

	int GetAchievementReward(AchievementReward) const { return 0; }
	bool IsEnabled() const { return statueLevel > 0; }
	void AddValue(AchievementType, int) {}
	void TriggerSellAchievement(InventoryItem) {}
	void SetValue(AchievementType, int) {}
	void IncreateValueWithConditionalLevel(AchievementType, int) {}
	void LevelUpBuilding(BuildingData *) {}
	void UpdateSpecialFemaleAchievementResult() {}
	void UpdateSpecialCatsAchievementResult() {}
	void OnGoldEarned(int, bool) {}
	void OnQuestStarted() {}
	void OnQuestFinished(QuestData *) {}
	void PlaceStatue() {}
	void LevelUpStatue() {}
	void AddHonorPoints(int) {}
	int GetStatueLevel() const { return statueLevel; }
	int GetStatueOpticalID() const { return 1; }

	int statueLevel = 0;

	// None is counted yet.
	std::vector<int> achievementList;
	int64_t questStartTimeTick = 0;
	int goldInQuest = 0;
	int statueSelected = 1;
	int statueSelectionHighlight = 0;
	std::vector<int> rewardTypeBonus = std::vector<int>(14);
	int storedHonorPoints = 0;
	std::vector<int> donationsCompleted = std::vector<int>(MAX_STATUE_LEVEL);
	std::vector<int> currentDonationGold = std::vector<int>(MAX_STATUE_LEVEL);
	std::vector<int> currentDonationMaxGold = {10000, 20000, 30000, 40000, 0};
	int lastStatueOffer = 0;
	int64_t statueOfferTimeTick = 0;
	bool statueOfferRunning = false;
};
