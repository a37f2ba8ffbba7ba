#pragma once

#include "buildings/InventoryItem.h"

// Families of items, by their bounds.
inline bool IsBetween(InventoryItem kind, InventoryItem first, InventoryItem last) { return kind >= first && kind <= last; }
// Every monster and boss.
inline bool IsMonsterKind(InventoryItem kind) {
	return kind > InventoryItem::START_MONSTER && kind < InventoryItem::END_MONSTER;
}
inline bool IsLootKind(InventoryItem kind) { return kind > InventoryItem::START_JUNK && kind < InventoryItem::END_JUNK; }
inline bool IsBossKind(InventoryItem kind) { return kind > InventoryItem::START_BOSS && kind < InventoryItem::END_BOSS; }
// A cure that the temple keeps after use; it turns fresh again when it is made anew.
inline bool IsUsedCure(InventoryItem kind) {
	return kind > InventoryItem::START_CURE_USED && kind < InventoryItem::END_CURE_USED;
}
constexpr int CURE_TO_USED = 11;
