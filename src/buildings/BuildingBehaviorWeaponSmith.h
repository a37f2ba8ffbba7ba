#pragma once

#include "buildings/ShopBehavior.h"

// Sells swords, axes, bows and crossbows. Every people has its favourite.
class BuildingBehaviorWeaponSmith : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;
};
