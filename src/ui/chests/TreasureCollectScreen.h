#pragma once

#include "engine/Vector.h"
#include "ui/chests/ChestReward.h"
#include "ui/toolkit/TapScreen.h"

#include <memory>
#include <vector>

class ChestStage;
class DailyPayout;
class RewardPanel;
class TabToContinue;

// Opens a chest before the player's eyes and pays it, one reward a tap. What is paid is taken off the chest at once, so the
// game may end at any moment.
class TreasureCollectScreen : public TapScreen {
public:
	void Create(TreasureData *chest);
	void Update(float seconds) override;

	bool OnClick(float x, float y) override;

private:
	struct Tile {
		Handle<BaseItem> item;
		Vector2 place, target;
	};

	void ShowPayout();
	void CollectPayout();
	void CreateChest();
	void ListRewards();
	void PlanTiles();
	void StartRevealing();
	void Reveal();
	void CollectReward();
	void AskToContinue(float delay);
	bool TouchCard(float x, float y) const;

	std::shared_ptr<TreasureData> treasureData;
	Handle<SceneObject> contentHolder;
	// Comes before the chest, when the daily challenge has paid.
	Handle<DailyPayout> payout;
	Handle<ChestStage> chest;
	Handle<RewardPanel> panel;
	Handle<TabToContinue> tabToContinue;
	float scale = 1;
	float scaledWidth = 0, scaledHeight = 0;
	float panelHeight = 0;
	std::vector<ChestReward> rewards;
	// Where the collected rewards go.
	std::vector<Vector2> places;
	std::vector<Tile> tiles;
	bool isOpen = false;
};
