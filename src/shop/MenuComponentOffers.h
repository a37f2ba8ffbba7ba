#pragma once

#include "shop/MenuComponentOfferGrid.h"

// What diamonds buy, and one gift.
class MenuComponentOffers : public MenuComponentOfferGrid {
public:
	MenuComponentOffers();
};
