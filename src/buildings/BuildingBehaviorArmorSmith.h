#pragma once

#include "buildings/ShopBehavior.h"

// Sells light armour to everybody, medium to warriors and archers, heavy to warriors.
class BuildingBehaviorArmorSmith : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;
};
