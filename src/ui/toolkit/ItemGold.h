#pragma once

#include "ui/toolkit/ItemAmount.h"

// Gold from a chest.
class ItemGold : public ItemAmount {
public:
	using BaseItem::Create;
	void Create(float width, float height, int gold, float countSeconds, float touchDepth);
};
