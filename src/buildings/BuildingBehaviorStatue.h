#pragma once

#include "buildings/BuildingBehavior.h"

// The hero's monument: it grows with the player's honour. The fifth one curses armour that comes too near.
class BuildingBehaviorStatue : public BuildingBehavior {
public:
	void Update(float seconds) override;
	void AddItem(InventoryItemData *) override {}
	void RemoveItem(InventoryItemData *) override {}
	float GetValueForHero(HeroData *) override { return 0; }

private:
	// One hero is looked at in each frame, in turn.
	int controlCounter = 0;
};
