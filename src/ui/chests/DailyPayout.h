#pragma once

#include "engine/Behaviour.h"

#include <vector>

class ItemDailyChallengeReward;

// What the daily challenge has won, before the chest among it is opened: gold, maybe a boss, maybe that chest. The boss is
// the player's at once, the gold with a tap.
class DailyPayout : public Behaviour {
public:
	// In the middle of a space of this size.
	void Create(float width, float height);
	void Update(float seconds) override;
	// Pays the gold and fades away. Too early a tap does nothing.
	bool Collect();
	bool IsCollected() const { return isCollected; }
	// Until everything has been shown.
	float GetDuration() const { return duration; }

private:
	Handle<ItemDailyChallengeReward> AddTile();
	void AddBoss(float &lineDelay);
	void ShowTexts();

	Handle<SceneObject> headline, subline;
	std::vector<Handle<ItemDailyChallengeReward>> tiles;
	float nextX = 0;
	float tileY = 0;
	float duration = 0;
	float shownSeconds = 0;
	bool isCollected = false;
};
