#pragma once

#include "shell/OfferType.h"
#include "ui/toolkit/MenuBaseComponent.h"

// An offer inside a menu. Until the shop is built it never shows.
class MenuComponentSpecialOffer : public MenuBaseComponent {
public:
	void UpdateComponents() override { requestHideMe = true; }

	UniqueOfferType offerType{};
};
