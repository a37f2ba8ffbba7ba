#pragma once

#include "buildings/InventoryItem.h"
#include "ui/building/MenuComponentSlots.h"

class ComponentInventoryHeader;
class InfoTouchElement;
class InventoryItemData;

// The shelves of a building: a tile for each item, and the next slot for sale. It follows what happens in the building as
// long as the menu lives.
class MenuComponentInventory : public MenuComponentSlots {
public:
	void AddComponents() override;
	void UpdateComponents() override;
	void Hide() override;
	// Opens the popup of the tapped item.
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

	// Sorted, the most valuable kinds come first; without it, tiles stay where they are and new ones fill the gaps.
	void UpdateInventoryList(bool sorted, float updateDelay);
	static int GetSortOrder(InventoryItem kind);

private:
	Slots GetSlots() const override;
	void RemoveVoucher() override;
	void SlotAdded() override;
	std::string GetInventoryLocationText() const;
	std::vector<std::shared_ptr<InventoryItemData>> SortedInventory() const;

	Handle<ComponentInventoryHeader> header;
	// The popup that opened last.
	Handle<InfoTouchElement> infoElement;
};
