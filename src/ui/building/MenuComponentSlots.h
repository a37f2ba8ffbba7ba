#pragma once

#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <span>

class ComponentBaseItemList;

// A section of the building menu with a grid of slots. The cell after the last one sells the next.
class MenuComponentSlots : public MenuBaseComponent, public GameEventReceiver {
public:
	void Update(float seconds) override;

protected:
	static constexpr float ITEM_SIZE = 140;

	// One kind of slots that a building has.
	struct Slots {
		int &size;
		int sizeMax;
		// What the building must have reached, and what it costs, for each slot.
		std::span<const int> levels, prices;
		// The next one is free.
		bool hasVoucher;
		EventType buyEvent;
	};
	virtual Slots GetSlots() const = 0;
	virtual void RemoveVoucher() = 0;
	// After a purchase, for texts, hints and quests.
	virtual void SlotAdded() = 0;

	bool IsDungeon() const;
	void CreateGrid();
	// The price follows the building's level and the vouchers.
	void UpdateNextSlot();
	void BuySlot();
	// Something that flies between two sections asks where it starts and where it lands.
	static void AnswerFlyingItem(const GameEvent &event, SceneObject *tile);

	Handle<ComponentBaseItemList> itemListComponent;

private:
	struct Offer {
		int level, price, ap;
	};
	Offer NextSlot() const;
	void OfferNextSlot();
};
