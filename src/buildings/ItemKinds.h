#pragma once

#include "buildings/InventoryItem.h"

// Families of items, by their bounds. Bosses are monsters too.
inline bool IsMonsterKind(InventoryItem kind) {
	return kind > InventoryItem::START_MONSTER && kind < InventoryItem::END_MONSTER;
}
inline bool IsLootKind(InventoryItem kind) { return kind > InventoryItem::START_JUNK && kind < InventoryItem::END_JUNK; }
inline bool IsBossKind(InventoryItem kind) { return kind > InventoryItem::START_BOSS && kind < InventoryItem::END_BOSS; }

// A cure may be left over after its use; it turns fresh again when it is made anew.
inline bool IsFreshCure(InventoryItem kind) { return kind > InventoryItem::START_CURE && kind < InventoryItem::END_CURE; }
inline bool IsUsedCure(InventoryItem kind) {
	return kind > InventoryItem::START_CURE_USED && kind < InventoryItem::END_CURE_USED;
}
constexpr int CURE_TO_USED = static_cast<int>(InventoryItem::START_CURE_USED) - static_cast<int>(InventoryItem::START_CURE);
inline InventoryItem AsUsed(InventoryItem cure) { return static_cast<InventoryItem>(static_cast<int>(cure) + CURE_TO_USED); }
inline InventoryItem AsFresh(InventoryItem kind) {
	return IsUsedCure(kind) ? static_cast<InventoryItem>(static_cast<int>(kind) - CURE_TO_USED) : kind;
}
