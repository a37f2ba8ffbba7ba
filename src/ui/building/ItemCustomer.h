#pragma once

#include "ui/toolkit/BaseItem.h"

#include <memory>

class BuildingData;
class HeroData;

// The tile of a hero inside a building: in a shop with his gold, in a dungeon with his health, mana or stamina, and the
// potions he has left.
class ItemCustomer : public BaseItem {
public:
	using BaseItem::Create;
	void Create(HeroData *hero, BuildingData *building, float width, float height, float touchDepth);
	void Update(float seconds) override;

	std::shared_ptr<HeroData> heroData;

private:
	// One side of a dungeon's tile: a bar that grows upward, over a potion with its number.
	struct Side {
		Handle<SceneObject> bar, number;
		float x = 0;
		// What is left of the tile's height at full length.
		float room = 0;
		int visualPotions = 0;
		float visualValue = 0;
	};
	bool UsesMana() const;
	void AddGold();
	Side AddSide(const char *potion, int potions, float value, bool isRight);
	void UpdateScale(float seconds);
	void UpdateGold();
	void UpdatePotions(Side &side, int potions);
	// Returns whether the bar is falling.
	bool UpdateBar(Side &side, float value, float maxValue);
	void ShowHit();
	void Pulse();
	void UpdatePulse(float seconds);

	std::shared_ptr<BuildingData> buildingData;
	Handle<SceneObject> rootObject, customerIcon, goldText;
	float itemScale = 0;
	float iconBaseScale = 1;
	// Seconds left of the portrait's pulse.
	float scaleIconTimer = 0;
	int visualGold = 0;
	// The amount that has last let the portrait pulse.
	int lastGoldCheck = 0;
	Side left, right;
	// The hero's health at the last splash.
	float healthUpdateValue = 0;
};
