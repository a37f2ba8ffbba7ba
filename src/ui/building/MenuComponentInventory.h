#pragma once

#include "buildings/InventoryItem.h"
#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentBaseItemList;
class ComponentInventoryHeader;
class InfoTouchElement;
class InventoryItemData;

// The shelves of a building: a tile for each item, and the next slot for sale. It follows what happens in the building as
// long as the menu lives.
class MenuComponentInventory : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void UpdateComponents() override;
	void Update(float seconds) override;
	void Hide() override;
	void Dispose() override;
	// Opens the popup of the tapped item.
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

	// Sorted, the most valuable kinds come first; without it, tiles stay where they are and new ones fill the gaps.
	void UpdateInventoryList(bool sorted, float updateDelay);
	static int GetSortOrder(InventoryItem kind);

private:
	struct SlotOffer {
		int level, price, ap;
	};
	bool IsDungeon() const;
	void CreateGrid();
	SlotOffer NextSlot() const;
	std::string GetInventoryLocationText() const;
	std::vector<std::shared_ptr<InventoryItemData>> SortedInventory() const;
	void BuyInventorySlot();
	void AnswerFlyingItem(const GameEvent &event);

	Handle<ComponentBaseItemList> itemListComponent;
	Handle<ComponentInventoryHeader> header;
	// Experience that the bar in the menu's header has still to be told about.
	int requestHouseXpBarUpdate = 0;
	// Popups on screen, the last one, and its item.
	int infoElementCount = 0;
	Handle<InfoTouchElement> infoElement;
	std::shared_ptr<InventoryItemData> lastInfoElement;
};
