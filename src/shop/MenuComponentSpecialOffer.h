#pragma once

#include "shell/OfferType.h"
#include "ui/toolkit/MenuBaseComponent.h"

// The box of one special offer that runs for a time. Name the offer before the box is created. Until it is built it never shows.
class MenuComponentSpecialOffer : public MenuBaseComponent {
public:
	void UpdateComponents() override { requestHideMe = true; }
	// Folds the box up to its title. Its menu removes it a moment later.
	void PrepareRemoveMe() {}

	UniqueOfferType offerType = UniqueOfferType::NONE;
};
