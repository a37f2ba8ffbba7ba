#include "ui/building/MenuComponentInventory.h"

#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemAPInformation.h"
#include "buildings/ItemSplashInformation.h"
#include "engine/Templates.h"
#include "later/QuestManager.h"
#include "later/TutorialManager.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/building/AttackFX.h"
#include "ui/building/ComponentInventoryHeader.h"
#include "ui/building/Grid.h"
#include "ui/building/InfoTouchElement.h"
#include "ui/building/ItemInventoryItem.h"
#include "ui/toolkit/BaseMenu.h"

#include <algorithm>
#include <tuple>

static const TemplateOf<MenuComponentInventory> TEMPLATE(PrefabFactory::MENU_COMPONENT_INVENTORY);

static constexpr float ITEM_SIZE = 140;
static constexpr float HEADER_FONT_SIZE = 35;
static constexpr float POPUP_TOUCH_Z = -20;
static constexpr float POPUP_Z = -5;

bool MenuComponentInventory::IsDungeon() const {
	return buildingData->bGroup == BuildingGroup::DUNGEON;
}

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

void MenuComponentInventory::CreateGrid() {
	const float itemSize = Grid::TileSize(ITEM_SIZE);
	itemListComponent->Create(this, width - 2 * SPACER, itemSize, itemSize, spacer, buildingData->inventorySlotsSize, scale,
		{"shop_square_item_128", "shop_square_item_dungeon_128"}, IsDungeon());
	if(buildingData->inventorySlotsSize < buildingData->inventorySlotsSizeMax) {
		const SlotOffer offer = NextSlot();
		itemListComponent->AddAdditionalItemSlot(EventType::GAME_EVENT_ADD_INVENTORY_SLOT, offer.level, offer.price, offer.ap);
	}
}

void MenuComponentInventory::UpdateComponents() {
	MenuBaseComponent::UpdateComponents();
	itemListComponent->RemoveAllSlots();
	SetVariation(IsDungeon());
	CreateGrid();
	header->UpdateReproductionForNewBuildingData(buildingData.get());
	header->SetText(GetInventoryLocationText());
	UpdateInventoryList(true, 0);
	ForceHeightCorrection();
	UpdateBasePositions();
}

// What the next slot asks for and brings. A voucher makes it free; the experience follows the list price all the same.
MenuComponentInventory::SlotOffer MenuComponentInventory::NextSlot() const {
	const size_t next = static_cast<size_t>(buildingData->inventorySlotsSize);
	const int price = buildingData->inventorySlotsAvailablePriceLookUp[next];
	const bool isFree = GameManager::instance->GetPlayerData()->HasFreeInventory(buildingData->bType);
	return {buildingData->inventorySlotsAvailableLevelLookUp[next], isFree ? 0 : price,
		static_cast<int>(buildingData->goldToPlayerXPMultiplier * static_cast<float>(price))};
}

std::string MenuComponentInventory::GetInventoryLocationText() const {
	const std::string slots = std::to_string(buildingData->inventorySlotsSize) + " ";
	const std::string text = IsDungeon()
		? LocalizationManager::GetText("YOUR_DUNGEON") + ": " + slots + LocalizationManager::GetText("DUNGEON_SLOTS")
		: slots + LocalizationManager::GetText("INVENTORY_SLOTS");
	return text + " " + buildingData->behavior->GetInventoryUseDescription();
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
		const auto place = item->isReady ? std::ranges::find_if(sorted, [&](const auto &other) { return rank(*other) < rank(*item); })
			: sorted.end();
		sorted.insert(place, item);
	}
	return sorted;
}

void MenuComponentInventory::UpdateInventoryList(bool sorted, float updateDelay) {
	const std::vector<std::shared_ptr<InventoryItemData>> &inventory = buildingData->inventoryList;
	Grid::RemoveIf<ItemInventoryItem>(*itemListComponent, updateDelay, [&](const ItemInventoryItem &tile) {
		return std::ranges::find(inventory, tile.inventoryItemData) == inventory.end();
	});
	const float itemSize = Grid::TileSize(ITEM_SIZE);
	for(const std::shared_ptr<InventoryItemData> &item : sorted ? SortedInventory() : inventory) {
		const auto isShown = [&](const ItemInventoryItem &tile) { return tile.inventoryItemData == item; };
		const int slot = Grid::FindFreeSlot(*itemListComponent, buildingData->inventorySlotsSize);
		if(slot < 0 || Grid::Find<ItemInventoryItem>(*itemListComponent, isShown))
			continue;
		const Handle<ItemInventoryItem> tile = PrefabFactory::Create<ItemInventoryItem>(PrefabFactory::ITEM_INVENTORY_ITEM);
		tile->Create(item.get(), itemSize, itemSize, menuParent->touchBaseZ);
		itemListComponent->AddItem(tile->object, slot);
	}
}

void MenuComponentInventory::OnObjectClicked(SceneObject *object) {
	const ItemInventoryItem *tile = object->Get<ItemInventoryItem>();
	if(!tile || (infoElementCount > 0 && tile->inventoryItemData == lastInfoElement))
		return;
	const Vector2 place = tile->IconPosition();
	infoElement = PrefabFactory::Create<InfoTouchElement>(PrefabFactory::INFO_TOUCH_ELEMENT);
	infoElement->object->SetPosition(0, 0, POPUP_Z);
	infoElement->Create(tile->inventoryItemData.get(), place.x, place.y, POPUP_TOUCH_Z);
	++infoElementCount;
	lastInfoElement = tile->inventoryItemData;
}

void MenuComponentInventory::BuyInventorySlot() {
	BuildingData &bd = *buildingData;
	// The news may come after the last slot was sold.
	if(bd.inventorySlotsSize >= bd.inventorySlotsSizeMax)
		return;
	GameManager &game = *GameManager::instance;
	PlayerData &player = *game.GetPlayerData();
	const SlotOffer offer = NextSlot();
	const bool isFree = player.HasFreeInventory(bd.bType);
	if(isFree)
		player.RemoveFreeInventory(bd.bType, 1);
	else if(player.GetGold() < offer.price || bd.level < offer.level)
		return;

	itemListComponent->RemoveAdditionalItemSlot(true, offer.ap);
	player.RemoveGold(offer.price);
	requestHouseXpBarUpdate += bd.GainXP(offer.ap);
	++bd.inventorySlotsSize;
	header->SetText(GetInventoryLocationText());
	if(bd.inventorySlotsSize < bd.inventorySlotsSizeMax) {
		const SlotOffer next = NextSlot();
		itemListComponent->AddAdditionalItemSlot(EventType::GAME_EVENT_ADD_INVENTORY_SLOT, next.level, next.price, next.ap);
	}
	UpdateHeight();
	menuParent->UpdateHeight();

	if(bd.bType == BuildingType::TAVERN) {
		game.GetQuestManager()->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_TAVERN_INVENTORY);
		game.GetTutorialManager()->RemoveTutorialPointer(TutorialPointerTarget::POINT_TO_TAVERN_EXPAND_INVENTORY);
	} else if(bd.bType == BuildingType::DUNGEON_1) {
		game.GetQuestManager()->TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_DUNGEON_INVENTORY);
		game.GetTutorialManager()->RemoveTutorialPointer(TutorialPointerTarget::POINT_TO_DUNGEON_EXPAND_INVENTORY);
	}
	game.GetSoundManager()->PlaySFX(SFX::KACHING_2);
}

void MenuComponentInventory::AnswerFlyingItem(const GameEvent &event) {
	const InventoryItemData *item = event.eventObject.Get<InventoryItemData>();
	SceneObject *flying = event.eventObjectOpt.Object();
	AttackFX *effect = flying ? flying->Get<AttackFX>() : nullptr;
	if(hideMe || !item || !effect)
		return;
	const auto shows = [&](const ItemInventoryItem &tile) { return tile.inventoryItemData.get() == item; };
	const ItemInventoryItem *tile = Grid::Find<ItemInventoryItem>(*itemListComponent, shows);
	if(!tile)
		return;
	if(event.eventType == EventType::GAME_EVENT_ATTACK_SOURCE_REQUEST)
		effect->SetSourceObject(tile->object);
	else
		effect->SetTargetObject(tile->object);
}

void MenuComponentInventory::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
	case EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP:
	case EventType::GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_INVENTORY:
		if(buildingData->inventorySlotsSize < buildingData->inventorySlotsSizeMax) {
			const SlotOffer offer = NextSlot();
			itemListComponent->UpdateAdditionalItemSlot(offer.level, offer.price, offer.ap);
		}
		break;
	case EventType::GAME_EVENT_ADD_INVENTORY_SLOT:
		BuyInventorySlot();
		break;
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
		AnswerFlyingItem(event);
		break;
	case EventType::GAME_EVENT_ON_SERVICE_MONEY_CHANGE:
		Grid::ForEach<ItemInventoryItem>(*itemListComponent, [](ItemInventoryItem &tile) { tile.UpdatePrice(true); });
		break;
	case EventType::GAME_EVENT_ON_SERVICE_SPEED_CHANGE:
		Grid::ForEach<ItemInventoryItem>(*itemListComponent, [](ItemInventoryItem &tile) { tile.UpdateProductionTime(true); });
		break;
	case EventType::GAME_EVENT_REMOVE_INFO_ELEMENT:
		--infoElementCount;
		break;
	case EventType::GAME_EVENT_UPDATE_REPRODUCTION_SLOTS:
		header->UpdateReproductionInfo();
		break;
	default:
		break;
	}
}

void MenuComponentInventory::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(requestHouseXpBarUpdate > 0) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_HOUSE_XP_BAR, requestHouseXpBarUpdate);
		requestHouseXpBarUpdate = 0;
	}
	if(height == targetHeight)
		itemListComponent->UpdateFontColor(seconds);
}

// The back key closes the menu without a touch that would close the popup.
void MenuComponentInventory::Hide() {
	MenuBaseComponent::Hide();
	if(infoElement)
		infoElement->PrepareDispose();
}

void MenuComponentInventory::Dispose() {
	MenuBaseComponent::Dispose();
	GameEventManager::instance->Unregister(this);
}
