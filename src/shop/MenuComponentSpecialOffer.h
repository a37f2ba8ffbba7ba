#pragma once

#include "shell/OfferType.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentFullButton;
class ComponentFullGFX;
class ComponentMultilineText;
class ComponentOffersHeader;
struct SpecialOffer;

// The box of one special offer that runs for a time: a picture, what is in it, and a button with its price in money. Name
// the offer before the box is created.
class MenuComponentSpecialOffer : public MenuBaseComponent {
public:
	void AddComponents() override;
	// In the statue's menu each level of the statue has its own offer.
	void UpdateComponents() override;

	UniqueOfferType offerType = UniqueOfferType::NONE;

private:
	int GetEmployeeId() const;
	void AddBuyButton(const SpecialOffer &offer);
	void AddDescription(const SpecialOffer &offer);
	void AddPicture(const SpecialOffer &offer);
	void AddTitle(const SpecialOffer &offer);

	Handle<ComponentFullButton> purchaseButton;
	Handle<ComponentMultilineText> teaserText;
	Handle<ComponentFullGFX> teaserImage;
	Handle<ComponentOffersHeader> headerText;
};
