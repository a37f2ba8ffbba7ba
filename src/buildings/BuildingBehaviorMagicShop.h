/*
 * Declares a shop that extends the common service turn and splits its sales, with SellStaff
 * handling the staffs and Sell the rings and amulets.
 */
#pragma once

#include "buildings/ShopBehavior.h"

// Sells staffs to mages, rings and amulets to everybody.
class BuildingBehaviorMagicShop : public ShopBehavior {
public:
	bool ServiceCustomer(HeroData *hero) override;
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;

private:
	void SellStaff(HeroData *hero, InventoryItemData *item);
};
