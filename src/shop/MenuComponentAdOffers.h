#pragma once

#include "shop/MenuComponentOfferGrid.h"

// Three gifts, each hidden until the player has watched an advert for it.
class MenuComponentAdOffers : public MenuComponentOfferGrid {
public:
	MenuComponentAdOffers();
	void AddComponents() override;
	void OnEventReceived(const GameEvent &event) override;
};
