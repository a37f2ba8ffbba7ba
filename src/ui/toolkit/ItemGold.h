#pragma once

#include "ui/toolkit/ItemAmount.h"

// Gold from a chest.
class ItemGold : public ItemAmount {
public:
	using BaseItem::Create;
	void Create(float w, float h, int gold, float countSeconds, float touchDepth);
};
