#pragma once

#include "engine/SceneObject.h"
#include "shell/GameManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"

class InventoryItemData;

// What the sections with a grid of tiles have in common. A tile stands for one thing of the building; it keeps its slot,
// and a new one takes the first that is free.
namespace Grid {
	// Tiles get smaller on wide screens.
	inline float TileSize(float size) {
		const float ratio = GameManager::GetScreenRatio();
		return ratio > 1.5f ? size : size - (1.7f - ratio) * 64;
	}

	// The first tile of that class that passes the test, or none.
	template <class Tile, class Test>
	Tile *Find(const ComponentBaseItemList &grid, Test test) {
		for(size_t i = 0; i < grid.itemList.size(); ++i)
			if(SceneObject *object = grid.GetItem(static_cast<int>(i)))
				if(Tile *tile = object->Get<Tile>(); tile && test(*tile))
					return tile;
		return nullptr;
	}

	template <class Tile, class Action>
	void ForEach(const ComponentBaseItemList &grid, Action action) {
		Find<Tile>(grid, [&](Tile &tile) { return action(tile), false; });
	}

	// The first of so many slots without a tile, or -1. The cell that sells a slot comes after them and never counts.
	inline int FindFreeSlot(const ComponentBaseItemList &grid, int slots) {
		for(int i = 0; i < slots && i < static_cast<int>(grid.itemList.size()); ++i)
			if(!grid.GetItem(i))
				return i;
		return -1;
	}

	// Removes all tiles that pass the test. The next one moves up into the free slot, so the same place is looked at again.
	template <class Tile, class Test>
	void RemoveIf(ComponentBaseItemList &grid, float delay, Test test) {
		for(int i = 0; i < static_cast<int>(grid.itemList.size());) {
			const SceneObject *object = grid.GetItem(i);
			const Tile *tile = object ? object->Get<Tile>() : nullptr;
			if(tile && test(*tile))
				grid.RemoveItem(i, true, delay);
			else
				++i;
		}
	}

	// Brings the tiles in line with these items: what is gone leaves after the delay, what is new takes a free slot.
	void ShowItems(ComponentBaseItemList &grid, const std::vector<std::shared_ptr<InventoryItemData>> &items, int slots,
		float tileSize, float touchZ, float delay);
}
