#pragma once

#include "buildings/BuildingBehavior.h"

#include <functional>

// What all shops have in common: they choose the best item for a hero, complain about empty shelves, and warn the player.
class ShopBehavior : public BuildingBehavior {
public:
	void AddItem(InventoryItemData *iid) override;

protected:
	// The place of the item with the best score; a score below -1 means that the hero has no use for it. Among equals the
	// later item wins.
	int FindBest(HeroData *hd, const std::function<float(const InventoryItemData &)> &score) const;
	// A base score, lowered for items above the hero's level or his purse.
	static float Rate(const HeroData *hd, const InventoryItemData &iid, float factor);
	// Little stock, or heroes who keep leaving with nothing. Returns whether a warning was raised.
	bool WarnOfEmptyShelves();

	// He gets into the mood for a fight, if he has none ahead.
	static void MaybeWantFight(HeroData *hd, int chance, int weakest = 50);

	static constexpr float NO_USE = -2;
};
