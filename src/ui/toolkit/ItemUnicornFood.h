#pragma once

#include "ui/toolkit/ItemAmount.h"

// Sweets for the unicorn, from a chest.
class ItemUnicornFood : public ItemAmount {
public:
	using BaseItem::Create;
	void Create(float w, float h, int food, float countSeconds, float touchDepth);
};
