#pragma once

#include "engine/Handle.h"
#include "ui/toolkit/BaseItem.h"

#include <memory>
#include <string>

class Offer;
class PurchaseDefaultButton;

// One offer of the shop: what it gives and what it costs. A gift for an advert stays hidden until the advert has paid, and
// where an offer was taken a thank-you is left.
class ItemOffers : public BaseItem {
public:
	static constexpr float WIDTH = 280;
	static constexpr float HEIGHT = 360;

	using BaseItem::Create;
	// A tile that takes the place of another one grows from nothing.
	void Create(const std::shared_ptr<Offer> &newOffer, float touchDepth, float scale, bool isGrowing);
	void Update(float seconds) override;
	// It shrinks away; whoever asked for that removes it.
	void SetScaleDown() { scaleDown = true; }
	// The advert has paid: the tile turns over and shows its gift.
	void StartToggleAd();
	// A sign turns while the advert is on its way.
	void ToggleAdWaitState(bool isWaiting);

	std::shared_ptr<Offer> offer;
	// What the offer is called.
	std::string headerString;

private:
	void ChooseBackground();
	void AddOffer();
	void AddPicture();
	void AddDiscountBadge();
	void AddPriceButton();
	void AddGlow(SceneObject *bar) const;
	void AddAdvert();
	void AddThanks();
	void ToggleAdMode(bool isHidden);
	void UpdateSize(float step);

	// All that shrinks and turns, from the tile's centre.
	Handle<SceneObject> contentHolder;
	Handle<SceneObject> background, offerFace, adFace, specialOfferIcon, adSpinner;
	Handle<PurchaseDefaultButton> button, adButton;
	float scale = 1;
	float size = 1;
	bool scaleDown = false;
	// The tile's width while it turns over.
	float turn = 1;
	bool isTurning = false;
	float specialOfferScale = 0;
	float offerScaleAnimation = 0;
	bool adWaitMode = false;
	float adWaitModeState = 0;
};
