#pragma once

#include "ui/toolkit/ItemAmount.h"

// Diamonds for a new level.
class ItemDiamonds : public ItemAmount {
public:
	using BaseItem::Create;
	void Create(float width, float height, int diamonds, float countSeconds, bool hasBorder, float touchDepth);

protected:
	std::string NumberText(int number) const override { return std::to_string(number); }
};
