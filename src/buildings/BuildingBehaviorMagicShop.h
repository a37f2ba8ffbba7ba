#pragma once

#include "buildings/ShopBehavior.h"

// Sells staffs to mages, rings and amulets to everybody.
class BuildingBehaviorMagicShop : public ShopBehavior {
public:
	bool ServiceCustomer(HeroData *hd) override;
	int GetBestItemPosition(HeroData *hd) override;
	float GetValueForHero(HeroData *hd) override;
	void SetNegativeEffect(HeroData *hd, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hd, InventoryItemData *iid) override;

private:
	void SellStaff(HeroData *hd, InventoryItemData *item);
};
