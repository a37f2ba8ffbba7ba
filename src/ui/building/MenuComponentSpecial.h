#pragma once

#include "ui/building/MenuComponentSlotRows.h"

// The specials of a building, from the first slot down: those that it has, those that its level allows, and the next one.
class MenuComponentSpecial : public MenuComponentSlotRows {
public:
	void UpdateComponents() override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	BaseComponent *MakeSlotRow(int slot) override;

private:
	BaseComponent *MakeOffer(int slot);
	BaseComponent *MakeTeaser(int slot);
	void OfferReachedSpecials();
	void BuySpecial(int slot);
};
