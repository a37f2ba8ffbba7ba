#pragma once

#include "buildings/ShopBehavior.h"

// Sells light armour to everybody, medium to warriors and archers, heavy to warriors.
class BuildingBehaviorArmorSmith : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hd) override;
	float GetValueForHero(HeroData *hd) override;
	void SetNegativeEffect(HeroData *hd, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hd, InventoryItemData *iid) override;
};
