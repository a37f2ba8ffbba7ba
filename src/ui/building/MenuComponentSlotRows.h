#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

// A section of the building menu with a row for each slot: those that the building has, and below them those that it can buy
// now or soon. The headline is on top.
class MenuComponentSlotRows : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;

protected:
	static constexpr float BOX_HEIGHT = 168;
	static constexpr float AVAILABLE_SOON_BOX_HEIGHT = 48;

	// The row of a slot that the building has.
	virtual BaseComponent *MakeSlotRow(int slot) = 0;

	void AddHeadline(const char *key);
	// Beyond the end of the list for a slot without a row.
	size_t PlaceOf(int slot) const;
	void ReplaceSlotRow(int slot);
	// A new offer starts small and grows.
	void InsertOffer(BaseComponent *offer, size_t place);
	// Takes the gold for a slot that the building has just got. Half of it comes back as experience, which floats up from
	// the slot's row.
	void PayForSlot(int slot, int price);
};
