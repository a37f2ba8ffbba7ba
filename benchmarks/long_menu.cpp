// A menu with a grid of 200 items under a scrolling finger, without drawing.

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/InputControlManager.h"
#include "ui/building/ItemInventoryItem.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/ScrollableMenu.h"

#include <benchmark/benchmark.h>

static constexpr int TILES = 200;
static constexpr float TILE_SIZE = 140;

class Shelves : public MenuBaseComponent {
public:
	void AddComponents() override {
		const Handle<ComponentBaseItemList> grid = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
		grid->Create(this, width - 2 * SPACER, TILE_SIZE, TILE_SIZE, spacer, TILES, scale);
		InventoryItemData *item = Buildings().FindBuildingByType(BuildingType::POTION_SHOP)->inventoryList[0].get();
		for(int i = 0; i < TILES; ++i) {
			const Handle<ItemInventoryItem> tile = PrefabFactory::Create<ItemInventoryItem>(PrefabFactory::ITEM_INVENTORY_ITEM);
			tile->Create(item, TILE_SIZE, TILE_SIZE, menuParent->touchBaseZ);
			grid->AddItem(tile->object, i);
		}
		AddRow(grid);
	}
};

class LongMenu : public ScrollableMenu {
public:
	void InitComponents() override {
		Shelves *shelves = SceneObject::Create("Shelves")->Add<Shelves>();
		shelves->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, 512);
		AddComponent(shelves);
	}
};

static void ScrollAFrame(benchmark::State &state) {
	GameRun run;
	run.Start("", "en");
	BuildShopTown();
	const bool hasMenu = state.range(0) != 0;
	if(hasMenu)
		SceneObject::Create("LongMenu")->Add<LongMenu>()->Create(InputControlManager::SCROLLABLE_MENU_Z);
	run.Run(2);
	float y = 600;
	Input::Get().TouchDown(1, {500, y});
	for(auto _ : state) {
		y = y < 1500 ? y + 20 : 600;
		Input::Get().TouchMove(1, {500, y});
		run.Frame();
	}
}
BENCHMARK(ScrollAFrame)->ArgName("menu")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);
