#pragma once

class HeroData;
class InventoryItemData;

// An item that flies from its shelf to the hero in the building's menu. Until it is drawn it arrives at once.
class AttackFX {
public:
	static void Fly(InventoryItemData *, HeroData *, float) {}
};
