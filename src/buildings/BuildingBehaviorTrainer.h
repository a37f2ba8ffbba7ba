#pragma once

#include "buildings/ShopBehavior.h"

// Trains heroes who are ready for their next level.
class BuildingBehaviorTrainer : public ShopBehavior {
public:
	bool ServiceCustomer(HeroData *hero) override;
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;
};
