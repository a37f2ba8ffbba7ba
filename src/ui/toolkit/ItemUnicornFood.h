#pragma once

#include "ui/toolkit/ItemAmount.h"

// Sweets for the unicorn, from a chest.
class ItemUnicornFood : public ItemAmount {
public:
	using BaseItem::Create;
	void Create(float width, float height, int food, float countSeconds, float touchDepth);
};
