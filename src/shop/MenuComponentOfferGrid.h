#pragma once

#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <memory>
#include <vector>

class ComponentBaseItemList;
class ItemOffers;
class Offer;
class ShopOffers;

// A box that shows one of the player's lists of offers, under a title with the time until all of them are renewed. The list
// itself changes elsewhere; here its tiles follow.
class MenuComponentOfferGrid : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *object) override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	using OfferList = std::vector<std::shared_ptr<Offer>>;
	struct Kind {
		OfferList ShopOffers::*list;
		int slots;
		const char *title;
		// The offer in a slot was taken, or another one has come there.
		EventType takenEvent, replacedEvent;
	};
	explicit MenuComponentOfferGrid(const Kind &kind) : kind(kind) {}
	// The tile that shows this very offer, or none.
	ItemOffers *FindTile(const Offer *offer) const { return GetTile(FindSlot(offer)); }

private:
	ItemOffers *GetTile(int slot) const;
	int FindSlot(const Offer *offer) const;
	void PutTile(int slot, bool isGrowing);
	void RemoveNextTile();
	void SetTilesLeft(int count);
	void ShowDiamonds(int slot, int amount) const;

	const Kind kind;
	Handle<ComponentBaseItemList> itemListComponent;
	// After a renewal the tiles go one by one, from the last to the first. Then the new ones come together.
	int replaceItems = -1;
	float replaceCount = 0;
};
