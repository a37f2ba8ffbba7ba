#pragma once

#include "engine/Record.h"
#include "shell/OfferType.h"

#include <string>

// One slot of the shop's offer lists.
class Offer : public Record {
public:
	// What the player gets, in his language and for his level of today.
	std::string GetText() const;

	// What the offer gives.
	OfferType offerType = OfferType::OFFER_TYPE_NONE;
	// How much: gold, diamonds, energy points, cards, minutes of double gold, food units.
	int offerSize = 0;
	// Price in diamonds.
	int offerPrice = 0;
	// Position in its list.
	int offerSlot = 0;
	// For card offers, the unique id of the employee whose cards are given.
	int offerDetail = 0;
	bool purchased = false;
	// Seconds, counted by the once-a-second step, until a bought slot is refilled.
	int removeTimer = 0;
	// This slot is the discounted one.
	bool isSpecialOffer = false;
	// Discount in percent: 10, 15, 20 or 25.
	int specialOfferDiscount = 0;
	bool hasAd = false;
	// Pool of an advert offer, 1 to 3.
	int adOfferPool = 0;
};
