#pragma once

#include "buildings/InventoryItem.h"
#include "ui/toolkit/BaseItem.h"

#include <string>

class LevelPrefab;

// A prize of the daily challenge: gold, a boss or a chest. The tile pops up after its delay. A bonus stands below it as a
// line, and then shows in the prize itself. It only shows what somebody else pays.
class ItemDailyChallengeReward : public BaseItem {
public:
	// The line about a lost boss is longer than the others, and stays so much longer.
	static constexpr float LOSS_SECONDS = 2;

	void CreateGold(float width, float height, int amount, float touchDepth, float delay);
	void CreateBoss(float width, float height, InventoryItem kind, int level, float touchDepth, float delay);
	void CreateChest(float width, float height, int tier, float touchDepth, float delay);
	// The line of a bonus; its delay counts from when the tile has popped up.
	void SetGoldInfo(int percent, float delay);
	void SetBossInfo(int levels, int poolSize, float delay);
	void SetTreasureInfo(int tiers, float delay);
	// Shrinks away. A tile that hasn't appeared yet never will.
	void SetFadeOut(float delay);
	void Update(float seconds) override;

private:
	enum class Line { NONE, FADE_IN, SHOWN, FADE_OUT };

	void CreateBox(float width, float height, float touchDepth, float newDelay);
	void ApplyScale();
	void CountGold();
	void AddLine(const std::string &text, bool isGood, float delay);
	void UpdateLine(float seconds);
	void ShowBossBonus();
	void ShowChestBonus();

	// All pictures of the tile hang on it, and it alone grows and shrinks.
	Handle<SceneObject> box;
	Handle<SceneObject> icon, numberText;
	Handle<LevelPrefab> levelBadge;
	float delay = 0;
	float scale = 0;
	bool isFadingOut = false;
	float fadeOutDelay = 0;

	int gold = 0, visualGold = 0, goldBonus = 0;
	int bossLevel = 0, bossBonus = 0;
	bool isMonsterPoolFull = false;
	int chestTier = 0, chestBonus = 0;
	bool hasChestBonus = false;

	Handle<SceneObject> lineText;
	Line line = Line::NONE;
	float lineDelay = 0;
	float lineAlpha = 0;
	// Seconds that the line still shows.
	float lineSeconds = 1;
};
