#pragma once

#include "buildings/ShopBehavior.h"

// Sells potions for health, mana, stamina and experience. A hero stays until he has all that he wants.
class BuildingBehaviorPotionShop : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hd) override;
	float GetValueForHero(HeroData *hd) override;
	void SetNegativeEffect(HeroData *hd, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hd, InventoryItemData *iid) override;
	void SayGoodbye(HeroData *hd) override;
	bool WarnOfEmptyShelves() override;
};
