#pragma once

#include "buildings/BuildingBehavior.h"

#include <functional>

// What all shops have in common: they sell a hero the item that suits him best, or hear his complaint, and warn the player
// of empty shelves.
class ShopBehavior : public BuildingBehavior {
public:
	bool ServiceCustomer(HeroData *hero) override;

protected:
	// Sells him what he has chosen; returns whether he has all he came for.
	virtual bool Sell(HeroData *hero, InventoryItemData *item) = 0;
	// He leaves with what he could get.
	virtual void SayGoodbye(HeroData *hero);
	// Little stock, or heroes who keep leaving with nothing. Returns whether a warning was raised.
	virtual bool WarnOfEmptyShelves();

	// The place of the item with the best score; a score below -1 means that the hero has no use for it. Among equals the
	// later item wins.
	int FindBest(HeroData *hero, const std::function<float(const InventoryItemData &)> &score) const;
	// A base score, lowered for items above the hero's level or his purse.
	static float Rate(const HeroData *hero, const InventoryItemData &item, float factor);
	// He gets into the mood for a fight, if he has none ahead.
	static void MaybeWantFight(HeroData *hero, int chance, int weakest = 50);

	static constexpr float NO_USE = -2;
};
