#pragma once

#include "buildings/ShopBehavior.h"

// Sells swords, axes, bows and crossbows. Every people has its favourite.
class BuildingBehaviorWeaponSmith : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hd) override;
	float GetValueForHero(HeroData *hd) override;
	void SetNegativeEffect(HeroData *hd, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hd, InventoryItemData *iid) override;
};
