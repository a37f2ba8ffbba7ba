#pragma once

#include "shell/EventType.h"
#include "shell/OfferType.h"

#include <span>

// What differs in their rules.
enum class PurchaseKind { TREASURE_SLOT, UNIQUE, BLITZ, SANTA, STATUE, SUPER_TRADER, DIAMONDS };

struct PurchaseGoods {
	bool hasSecondGoblin = false;
	int diamonds = 0;
	int gold = 0;
	int sends = 0;
	int doubleGoldHours = 0;
	int chests = 0;
	int chestTier = 0;
};

// One kind of purchase for money.
struct PurchaseRow {
	// The event that brings the goods is the next one.
	EventType start;
	PurchaseKind kind;
	// The offer that it fulfils.
	UniqueOfferType offer;
	// As the player's spending is booked; packs of diamonds bring their own.
	float price;
	PurchaseGoods goods;
	// What the player reads, for how long, and how high on the screen.
	const char *thanks;
	float thanksSeconds;
	float thanksHeight;

	EventType Finish() const { return static_cast<EventType>(static_cast<int>(start) + 1); }
};

extern const std::span<const PurchaseRow> PURCHASE_TABLE;
