#include "ui/building/MenuComponentInventory.h"

#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemAPInformation.h"
#include "buildings/ItemSplashInformation.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/building/ComponentInventoryHeader.h"
#include "ui/building/Grid.h"
#include "ui/building/InfoTouchElement.h"
#include "ui/building/ItemInventoryItem.h"
#include "ui/toolkit/BaseMenu.h"

#include <algorithm>
#include <tuple>

static const TemplateOf<MenuComponentInventory> TEMPLATE(PrefabFactory::MENU_COMPONENT_INVENTORY);

static constexpr float HEADER_FONT_SIZE = 35;
static constexpr float POPUP_TOUCH_Z = -20;
static constexpr float POPUP_Z = -5;

void MenuComponentInventory::AddComponents() {
	baseComponentSpacer = spacer;
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	CreateGrid();
	AddRow(itemListComponent);

	header = PrefabFactory::Create<ComponentInventoryHeader>(PrefabFactory::COMPONENT_INVENTORY_HEADER);
	header->Create(this, GetInventoryLocationText(), HEADER_FONT_SIZE, spacer, width - 2 * spacer, buildingData.get());
	AddRow(header);

	UpdateInventoryList(true, 0);
	GameEventManager::instance->Register(this);
}

void MenuComponentInventory::UpdateComponents() {
	MenuBaseComponent::UpdateComponents();
	itemListComponent->RemoveAllSlots();
	CreateGrid();
	header->UpdateReproductionForNewBuildingData(buildingData.get());
	header->SetText(GetInventoryLocationText());
	UpdateInventoryList(true, 0);
	ForceHeightCorrection();
	UpdateBasePositions();
}

MenuComponentSlots::Slots MenuComponentInventory::GetSlots() const {
	BuildingData &building = *buildingData;
	return {building.inventorySlotsSize, building.inventorySlotsSizeMax, building.inventorySlotsAvailableLevelLookUp,
		building.inventorySlotsAvailablePriceLookUp, Player().HasFreeInventory(building.bType),
		EventType::GAME_EVENT_ADD_INVENTORY_SLOT};
}

void MenuComponentInventory::RemoveVoucher() {
	Player().RemoveFreeInventory(buildingData->bType, 1);
}

void MenuComponentInventory::SlotAdded() {
	header->SetText(GetInventoryLocationText());
	if(buildingData->bType == BuildingType::TAVERN)
		Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_TAVERN_INVENTORY);
	else if(buildingData->bType == BuildingType::DUNGEON_1)
		Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_DUNGEON_INVENTORY);
}

std::string MenuComponentInventory::GetInventoryLocationText() const {
	const std::string slots = LocalizationManager::GetCount(buildingData->inventorySlotsSize, "INVENTORY_SLOTS");
	return Fill(Fill(GetText(IsDungeon() ? "YOUR_DUNGEON" : "INVENTORY_SLOTS_AND_GOODS"), "$NUMBER", slots), "$NAME",
		buildingData->behavior->GetInventoryUseDescription());
}

// Goods for sale come before blessings, monsters and loot; within the goods the first kinds are worth most here.
int MenuComponentInventory::GetSortOrder(InventoryItem kind) {
	int order = static_cast<int>(kind);
	if(order < 215)
		order = 215 - order;
	return order > 300 ? order - 100 : order;
}

// Ready items by kind, level and stack, the highest first; those still in the making stay where the inventory has them.
std::vector<std::shared_ptr<InventoryItemData>> MenuComponentInventory::SortedInventory() const {
	const auto rank = [](const InventoryItemData &item) {
		return std::tuple(GetSortOrder(item.inventoryItem), item.level, item.stackSize);
	};
	std::vector<std::shared_ptr<InventoryItemData>> sorted;
	for(const std::shared_ptr<InventoryItemData> &item : buildingData->inventoryList) {
		const auto comesLater = [&](const auto &other) { return rank(*other) < rank(*item); };
		sorted.insert(item->isReady ? std::ranges::find_if(sorted, comesLater) : sorted.end(), item);
	}
	return sorted;
}

void MenuComponentInventory::UpdateInventoryList(bool sorted, float updateDelay) {
	Grid::ShowItems(*itemListComponent, sorted ? SortedInventory() : buildingData->inventoryList,
		buildingData->inventorySlotsSize, Grid::TileSize(ITEM_SIZE), menuParent->touchBaseZ, updateDelay);
}

void MenuComponentInventory::OnObjectClicked(SceneObject *object) {
	const ItemInventoryItem *tile = object->Get<ItemInventoryItem>();
	if(!tile || (infoElement && infoElement->GetItem() == tile->inventoryItemData.get()))
		return;
	const Vector2 place = tile->IconPosition();
	infoElement = PrefabFactory::Create<InfoTouchElement>(PrefabFactory::INFO_TOUCH_ELEMENT);
	infoElement->object->SetPosition(0, 0, POPUP_Z);
	infoElement->Create(tile->inventoryItemData.get(), place.x, place.y, POPUP_TOUCH_Z);
}

void MenuComponentInventory::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP:
		case EventType::GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_INVENTORY: UpdateNextSlot(); break;
		case EventType::GAME_EVENT_ADD_INVENTORY_SLOT: BuySlot(); break;
		case EventType::GAME_EVENT_INVENTORY_ITEM_ADDED:
			if(event.eventObject.Get<BuildingData>() == buildingData.get())
				UpdateInventoryList(false, 0);
			break;
		case EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED:
			if(event.eventObject.Get<BuildingData>() == buildingData.get()) {
				const float *delay = event.eventObjectOpt.As<float>();
				UpdateInventoryList(false, delay ? *delay : 0);
			}
			break;
		case EventType::GAME_EVENT_MONSTER_DEFEATED:
		case EventType::GAME_EVENT_LOOT_COLLECTED:
			if(ItemAPInformation *gain = event.eventObject.Get<ItemAPInformation>())
				itemListComponent->AddXpForXpFX(*gain);
			break;
		case EventType::GAME_EVENT_MONSTER_SPLASH:
			if(ItemSplashInformation *splash = event.eventObject.Get<ItemSplashInformation>())
				itemListComponent->AddSplashFX(*splash);
			break;
		case EventType::GAME_EVENT_ATTACK_SOURCE_REQUEST:
		case EventType::GAME_EVENT_ATTACK_TARGET_REQUEST:
			if(const InventoryItemData *item = event.eventObject.Get<InventoryItemData>(); item && !hideMe) {
				const auto shows = [&](const ItemInventoryItem &tile) { return tile.inventoryItemData.get() == item; };
				if(const ItemInventoryItem *tile = Grid::Find<ItemInventoryItem>(*itemListComponent, shows))
					AnswerFlyingItem(event, tile->object);
			}
			break;
		case EventType::GAME_EVENT_ON_SERVICE_MONEY_CHANGE:
			Grid::ForEach<ItemInventoryItem>(*itemListComponent, [](ItemInventoryItem &tile) { tile.UpdatePrice(true); });
			break;
		case EventType::GAME_EVENT_ON_SERVICE_SPEED_CHANGE:
			Grid::ForEach<ItemInventoryItem>(
				*itemListComponent, [](ItemInventoryItem &tile) { tile.UpdateProductionTime(true); });
			break;
		case EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS: header->UpdateReproductionInfo(); break;
		default: break;
	}
}

// The back key closes the menu without a touch that would close the popup.
void MenuComponentInventory::Hide() {
	MenuBaseComponent::Hide();
	if(infoElement)
		infoElement->PrepareDispose();
}
