#include "ui/building/MenuComponentDungeonSelect.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/HeroManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/building/Grid.h"
#include "ui/building/ItemInventoryItem.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>
#include <tuple>

static const TemplateOf<MenuComponentDungeonSelect> TEMPLATE(PrefabFactory::MENU_COMPONENT_DUNGEON_SELECT);

static constexpr float ITEM_SIZE = 120;
static constexpr float HEADER_FONT_SIZE = 35;
static constexpr int FEWEST_SLOTS = 2;
static constexpr float BOSS_CHECK_SECONDS = 1;
static constexpr float HAND_HEIGHT = 120;

void MenuComponentDungeonSelect::CreateMonsterSelectWithBox(BaseMenu *menu, float height) {
	isMonsterSelect = true;
	CreateWithBox(menu, MENU_WOODEN_BOX, height, true);
}

void MenuComponentDungeonSelect::CreateLootSelectWithBox(BaseMenu *menu, float height) {
	isMonsterSelect = false;
	CreateWithBox(menu, MENU_WOODEN_BOX, height, true);
}

void MenuComponentDungeonSelect::AddComponents() {
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	CreateGrid();
	AddRow(itemListComponent);
	const Handle<ComponentText> header = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	header->Create(GetText(isMonsterSelect ? "YOUR_MONSTER" : "YOUR_LOOT"), HEADER_FONT_SIZE, spacer);
	AddRow(header);
	UpdateInventoryList(0);
	GameEventManager::instance->Register(this);
}

void MenuComponentDungeonSelect::UpdateComponents() {
	MenuBaseComponent::UpdateComponents();
	itemListComponent->RemoveAllSlots();
	CreateGrid();
	UpdateInventoryList(0);
	ForceHeightCorrection();
	UpdateBasePositions();
}

std::vector<BuildingData *> MenuComponentDungeonSelect::FeedingBuildings() const {
	const BuildingGroup source = isMonsterSelect ? BuildingGroup::MONSTER_FARM : BuildingGroup::LOOT_FACTORY;
	const int dungeon = BuildingData::GetDungeonBit(buildingData->bType);
	std::vector<BuildingData *> buildings;
	for(const std::shared_ptr<BuildingData> &building : Buildings().buildingList)
		if(building->bGroup == source && (building->GetAvailableDungeons() & dungeon))
			buildings.push_back(building.get());
	return buildings;
}

// Room for everything that lies there now, or is still being made, and for the bosses.
void MenuComponentDungeonSelect::CreateGrid() {
	itemCount = static_cast<int>(Player().monsterPool.size());
	for(const BuildingData *building : FeedingBuildings())
		itemCount += static_cast<int>(building->inventoryList.size());
	itemCount = std::max(itemCount, FEWEST_SLOTS);
	const float itemSize = Grid::TileSize(ITEM_SIZE);
	itemListComponent->Create(this, width - 2 * SPACER, itemSize, itemSize, spacer, itemCount, scale);
}

// Ready items by kind, then the highest levels and the largest stacks first. Bosses stand before all others, the newest
// first.
std::vector<std::shared_ptr<InventoryItemData>> MenuComponentDungeonSelect::GatherItems() const {
	const auto rank = [](const InventoryItemData &item) {
		return std::tuple(item.inventoryItem, -item.level, -item.stackSize);
	};
	std::vector<std::shared_ptr<InventoryItemData>> items;
	for(const BuildingData *building : FeedingBuildings())
		for(const std::shared_ptr<InventoryItemData> &item : building->inventoryList)
			if(item->isReady) {
				const auto comesLater = [&](const auto &other) { return rank(*other) > rank(*item); };
				items.insert(std::ranges::find_if(items, comesLater), item);
			}
	if(isMonsterSelect)
		for(const std::shared_ptr<InventoryItemData> &boss : Player().monsterPool)
			if(boss->isReady)
				items.insert(items.begin(), boss);
	return items;
}

void MenuComponentDungeonSelect::UpdateInventoryList(float updateDelay) {
	Grid::ShowItems(*itemListComponent, GatherItems(), itemCount, Grid::TileSize(ITEM_SIZE), menuParent->touchBaseZ,
		updateDelay);
}

bool MenuComponentDungeonSelect::IsDungeonFull() const {
	return static_cast<int>(buildingData->inventoryList.size()) >= buildingData->inventorySlotsSize;
}

void MenuComponentDungeonSelect::OnObjectClicked(SceneObject *object) {
	const ItemInventoryItem *tile = object->Get<ItemInventoryItem>();
	if(!tile || IsDungeonFull())
		return;
	if(tile->inventoryItemData->IsBoss())
		Game().CreateMenuConfirmSetBoss(tile->inventoryItemData.get());
	else
		UseClickedObject(tile->inventoryItemData.get());
}

// A confirmation may arrive after the dungeon has filled up, so everything is looked at again.
void MenuComponentDungeonSelect::UseClickedObject(InventoryItemData *itemData) {
	const std::shared_ptr<InventoryItemData> item = Share(itemData);
	if(!item || IsDungeonFull() || !item->isReady)
		return;
	// The farm decides whether to make it anew while the item still has its mark.
	if(BuildingData *farm = item->currentLocation) {
		farm->RemoveItem(item.get());
		item->reproduceMe = false;
		item->currentLocation = buildingData;
	} else
		PlaceBoss(item.get());
	buildingData->AddItem(item.get());
	UpdateInventoryList(0);
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_ADDED, buildingData);
	Play(SFX::PLOPP_1);
	Quests().TriggerPutIntoDungeonEvent(item.get());
}

// A boss opens a closed dungeon, and a hero to fight him is looked for at once.
void MenuComponentDungeonSelect::PlaceBoss(InventoryItemData *item) {
	if(item->IsBoss()) {
		++buildingData->bossCount;
		buildingData->isClosed = false;
		item->currentLocation = buildingData;
		Heroes().spawnForBossCheckDelay = BOSS_CHECK_SECONDS;
		Play(SFX::BOOST_2);
	}
	std::erase_if(Player().monsterPool, [&](const auto &boss) { return boss.get() == item; });
}

void MenuComponentDungeonSelect::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_ITEM_MONSTER_READY:
		case EventType::GAME_EVENT_ITEM_JUNK_READY:
		case EventType::GAME_EVENT_REQUEST_DUNGEON_SELECT_UPDATE_INVENTORY_LIST: UpdateInventoryList(0); break;
		case EventType::GAME_EVENT_CONFIRM_SET_BOSS:
			if(isMonsterSelect)
				UseClickedObject(event.eventObject.Get<InventoryItemData>());
			break;
		default: break;
	}
}

void MenuComponentDungeonSelect::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	UpdateTutorialPointer();
}

// While the story asks for it, a hand points at the first tile, which is in the highest row.
void MenuComponentDungeonSelect::UpdateTutorialPointer() {
	const float middle = Grid::TileSize(ITEM_SIZE) / 2;
	const Vector3 place{middle, itemListComponent->GetHeight() - middle + HAND_HEIGHT, -5};
	if(Tutorial().currentTutorialPointer == (isMonsterSelect
			? TutorialPointerTarget::POINT_TO_DUNGEON_PLACE_MONSTER : TutorialPointerTarget::POINT_TO_DUNGEON_PLACE_JUNK))
		TutorialHand::Add(tutorialPointer, itemListComponent->object, place, TutorialPointer::SHOP);
	else
		TutorialHand::Remove(tutorialPointer);
	if(tutorialPointer)
		tutorialPointer->object->SetPosition(place);
}
