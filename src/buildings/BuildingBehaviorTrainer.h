#pragma once

#include "buildings/ShopBehavior.h"

// Trains heroes who are ready for their next level.
class BuildingBehaviorTrainer : public ShopBehavior {
public:
	bool ServiceCustomer(HeroData *hd) override;
	int GetBestItemPosition(HeroData *hd) override;
	float GetValueForHero(HeroData *hd) override;
	void SetNegativeEffect(HeroData *hd, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hd, InventoryItemData *iid) override;
};
