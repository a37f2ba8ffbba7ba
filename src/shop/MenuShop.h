#pragma once

#include "shell/GameEventReceiver.h"
#include "shell/OfferType.h"
#include "ui/toolkit/ScrollableMenu.h"

class MenuComponentSpecialOffer;

// The shop: packs of diamonds, the special offer that runs just now, what diamonds buy, and gifts for adverts. More of it
// opens with the town's level.
class MenuShop : public ScrollableMenu, public GameEventReceiver {
public:
	void InitComponents() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void AddSection(const char *prefab);
	void AddSpecialOffer(int position, UniqueOfferType offer);
	void AddSpoiler(const char *title, const char *description);
	void AddMoreOffers();
	void OnLevelUp();

	Handle<MenuBaseComponent> spoiler;
	Handle<MenuComponentSpecialOffer> specialOffer;
};
