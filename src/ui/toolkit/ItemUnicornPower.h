#pragma once

#include "ui/toolkit/ItemAmount.h"

// Energy for the unicorn.
class ItemUnicornPower : public ItemAmount {
public:
	using BaseItem::Create;
	// Full energy shows as "10/10", whatever the amount.
	void Create(float width, float height, int power, bool isFull, bool hasBorder, float touchDepth);
};
