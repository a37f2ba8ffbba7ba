#pragma once

#include "buildings/ShopBehavior.h"

// Heals what dungeons have done to heroes, and blesses them.
class BuildingBehaviorTemple : public ShopBehavior {
public:
	int GetBestItemPosition(HeroData *hd) override;
	float GetValueForHero(HeroData *hd) override;
	void SetNegativeEffect(HeroData *hd, bool fullBuilding) override;

protected:
	bool Sell(HeroData *hd, InventoryItemData *iid) override;
	// He gives thanks for each cure and blessing at once.
	void SayGoodbye(HeroData *) override {}

private:
	void AfterCure(HeroData *hd, InventoryItemData &item);
};
