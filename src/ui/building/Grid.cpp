#include "ui/building/Grid.h"

#include "buildings/InventoryItemData.h"
#include "shell/PrefabFactory.h"
#include "ui/building/ItemInventoryItem.h"

#include <algorithm>

void Grid::ShowItems(ComponentBaseItemList &grid, const std::vector<std::shared_ptr<InventoryItemData>> &items, int slots,
		float tileSize, float touchZ, float delay) {
	RemoveIf<ItemInventoryItem>(grid, delay, [&](const ItemInventoryItem &tile) {
		return std::ranges::find(items, tile.inventoryItemData) == items.end();
	});
	for(const std::shared_ptr<InventoryItemData> &item : items) {
		const int slot = FindFreeSlot(grid, slots);
		const auto showsIt = [&](const ItemInventoryItem &tile) { return tile.inventoryItemData == item; };
		if(slot < 0 || Find<ItemInventoryItem>(grid, showsIt))
			continue;
		const Handle<ItemInventoryItem> tile = PrefabFactory::Create<ItemInventoryItem>(PrefabFactory::ITEM_INVENTORY_ITEM);
		tile->Create(item.get(), tileSize, tileSize, touchZ);
		grid.AddItem(tile->object, slot);
	}
}
