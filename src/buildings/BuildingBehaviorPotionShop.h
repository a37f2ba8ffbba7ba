#pragma once

#include "buildings/ShopBehavior.h"

// Sells potions for health, mana, stamina and experience. A hero stays until he has all that he wants.
class BuildingBehaviorPotionShop : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;
	void SayGoodbye(HeroData *hero) override;
	bool WarnOfEmptyShelves() override;
};
