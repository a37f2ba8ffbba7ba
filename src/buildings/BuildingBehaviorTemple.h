#pragma once

#include "buildings/ShopBehavior.h"

// Heals what dungeons have done to heroes, and blesses them.
class BuildingBehaviorTemple : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hero) override;
	float GetValueForHero(HeroData *hero) override;
	void SetNegativeEffect(HeroData *hero, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hero, InventoryItemData *item) override;
	// He gives thanks for each cure and blessing at once.
	void SayGoodbye(HeroData *) override {}

private:
	void AfterCure(HeroData *hero, InventoryItemData &item);
};
