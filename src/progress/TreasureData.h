#pragma once

#include "engine/Record.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

class EmployeeReward;

// A treasure chest: how long it takes to open, and what is in it. All of that is decided when the chest is made; opening
// only reveals it.
class TreasureData : public Record {
public:
	// Each tier has its own look, name and contents.
	static constexpr int WOODEN = 1, BRONZE = 2, SILVER = 3, GOLD = 4, PLATINUM = 5, MEGA = 6, ULTRA = 7, MYSTERY = 8;
	// For each tier: gold from, to, and per level; then the fewest and most common, rare and legendary cards, in tenths.
	static const int TREASURE_CONTENT_LIST[7][9];

	// A chest of a tier from wooden to ultra, for a town of that level. The bonus is a share of the level on top.
	static std::shared_ptr<TreasureData> CreateChest(int tier, int level, float bonus = 0);
	// Looks harmless, and takes eight hours.
	static std::shared_ptr<TreasureData> CreateCursedWoodenChest(int level, float bonus = 0);
	// The first chest of a game always holds the same.
	static std::shared_ptr<TreasureData> CreatePracticeChest();
	// What the mystery box gives for its cards: at least so much gold, and so many common, rare and legendary cards.
	static std::shared_ptr<TreasureData> CreateMysteryChest(int gold, int common, int rare, int legendary);

	void StartOpenChest(int goblin);
	// Below 1 it is open.
	int GetSecondsToOpen() const;
	void ModifySecondsToOpen();

	// Decides what is in the chest, once.
	void LetsRoll();
	// An ultra chest promises somebody new, as long as there is somebody. One that has waited too long is rolled again.
	void KeepPromise();
	void PayGold();
	void PayUnicornFood();
	// Pays what is still in the chest.
	void GainRewards();

	void PrepareSaveGame();
	void PostLoadGame();
	// What an empty slot looks like in a save.
	bool IsBlank() const { return gold == 0 && cardStacks == 0 && level == 0; }

	int uniqueTreasureID = 0;
	// Level the contents were scaled for: the level passed to the constructor, at least 4.
	int level = 0;
	// Clock ticks (GameManager.Now, 10,000,000 per second) when opening started or was last rebased.
	int64_t openingStartTime = 0;
	// Opening time in seconds before effects.
	int openingTime = 0;
	// Fraction (0..1) by which the royal treasure employee shortens opening.
	float royalOpeningTimeEffect = 0;
	// Fraction (0..1) by which the achievement bonus shortens opening.
	float achievementOpeningTimeEffect = 0;
	// Opening has been started.
	bool isOpening = false;
	// Index of the goblin opening the chest (0 or 1), or -1.
	int isOpenedBy = -1;
	// The ready badge of the quests tab has been raised for this chest.
	bool notified = false;
	int gold = 0;
	// Gold range after level scaling.
	int minGold = 0;
	int maxGold = 0;
	// Gold added per effective level above 4.
	int goldPerLevel = 0;
	// Rolled unicorn food.
	int unicornFood = 0;
	// Number of card stacks of the last roll.
	int cardStacks = 0;
	// Card bounds per quality, in tenths of a card.
	std::array<int, 3> minCards{};
	std::array<int, 3> maxCards{};
	// Work array of the roll: stacks still to hand out per quality.
	std::array<int, 3> cardQualityStacks{};
	// Work array of the roll: cards still to hand out per quality.
	std::array<int, 3> cards{};
	// Level bonus factor for the gold range.
	float bonus = 0;
	// Tier: 1 wooden, 2 bronze, 3 silver, 4 gold, 5 platinum, 6 mega, 7 ultra, 8 mystery.
	int visualChest = 0;
	// The rolled reward entries, in reveal order.
	std::vector<std::shared_ptr<EmployeeReward>> employeeRewards;

private:
	static std::shared_ptr<TreasureData> CreateEmpty();
	void UpdateOpeningEffects();
};
