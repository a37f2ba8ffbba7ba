#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

#include <vector>

class Building;
class GoldFX;
class TiledBar;

// The gold that waits on a building until the player takes it, or it flows to him by itself.
class BuildingGold : public Behaviour {
public:
	void Create(Building *parent, float raisedHeight);
	void SetVisible(bool visible);
	// Throws a coin for every five.
	void CreateGoldFX(int value);
	void Dispose();
	void Update(float seconds) override;

private:
	void CountTowards(int target);
	void Place(float seconds);

	Handle<Building> parentBuilding;
	Handle<TiledBar> goldBar;
	Handle<SceneObject> goldIcon, goldNumberText;
	int gold = 0;
	int digits = 1;
	float noGoldChangeTimer = 0;
	float showHeight = 0;
	float targetY = 0, currentY = 0;
	float width = 96, targetWidth = 96;
	// Coins that have landed fly again.
	std::vector<Handle<GoldFX>> goldFXList;
	int poolUsed = 0;
	// Not yet turned into coins.
	int goldCreationCount = 0;
};
