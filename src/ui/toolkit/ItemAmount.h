#pragma once

#include "ui/toolkit/BaseItem.h"

// A tile that shows how much of something the player gets. The number may count up.
class ItemAmount : public BaseItem {
public:
	enum Kind { GOLD, DIAMONDS, UNICORN_FOOD, UNICORN_POWER };

	using BaseItem::Create;
	void Create(Kind newKind, float w, float h, int newAmount, float countSeconds, bool hasBorder, float tz);
	void Update(float seconds) override;
	Kind GetKind() const { return kind; }
	int GetAmount() const { return amount; }

private:
	void ShowNumber(int number);

	Handle<SceneObject> numberText;
	Kind kind = GOLD;
	int amount = 0;
	float maxShowTime = 0;
	float showTime = 0;
};
