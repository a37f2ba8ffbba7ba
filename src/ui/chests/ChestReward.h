#pragma once

#include "engine/Handle.h"

#include <memory>

class BaseItem;
class EmployeeData;
class EmployeeReward;
class TreasureData;

// One of the things in a chest, as its screen shows and pays it.
struct ChestReward {
	static constexpr float CARD_WIDTH = 200, CARD_HEIGHT = 264;
	static constexpr float GOLD_SECONDS = 1.5f, FOOD_SECONDS = 0.75f;

	enum Kind { GOLD, FOOD, CARDS } kind;
	// Of gold or food.
	int amount = 0;
	std::shared_ptr<EmployeeReward> cards;

	// Whose card it is, or none.
	EmployeeData *GetEmployee() const;
	bool IsNew() const;
	// While it is revealed the number on the card counts up.
	Handle<BaseItem> MakeCard(bool isRevealed) const;
	// Pays what hasn't been paid yet.
	void Collect(TreasureData &chest) const;
};
