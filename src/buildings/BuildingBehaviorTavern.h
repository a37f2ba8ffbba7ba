#pragma once

#include "buildings/ShopBehavior.h"

// Sells food and drink. A hero stays until he has had enough.
class BuildingBehaviorTavern : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;
	void SayGoodbye(HeroData *hero) override;
	bool WarnOfEmptyShelves() override;
};
