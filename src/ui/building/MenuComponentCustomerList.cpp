#include "ui/building/MenuComponentCustomerList.h"

#include "buildings/BuildingData.h"
#include "buildings/SoldItemInformation.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "tutorial/HintManager.h"
#include "ui/building/Grid.h"
#include "ui/building/ItemCustomer.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>

static const TemplateOf<MenuComponentCustomerList> TEMPLATE(PrefabFactory::MENU_COMPONENT_CUSTOMER_LIST);

static constexpr float HEADER_FONT_SIZE = 35;
// With so many slots the player knows how it is done.
static constexpr int FULL_DUNGEON = 3;
static constexpr int FULL_TAVERN = 4;

void MenuComponentCustomerList::AddComponents() {
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	CreateGrid();
	AddRow(itemListComponent);
	headerText = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headerText->Create(HeaderText(), HEADER_FONT_SIZE, spacer);
	AddRow(headerText);
	UpdateCustomerList();
	GameEventManager::instance->Register(this);
}

void MenuComponentCustomerList::UpdateComponents() {
	MenuBaseComponent::UpdateComponents();
	itemListComponent->RemoveAllSlots();
	CreateGrid();
	headerText->SetText(HeaderText());
	UpdateCustomerList();
	ForceHeightCorrection();
	UpdateBasePositions();
}

MenuComponentSlots::Slots MenuComponentCustomerList::GetSlots() const {
	BuildingData &building = *buildingData;
	return {building.customerSlotsSize, building.customerSlotsSizeMax, building.customerSlotsAvailableLevelLookUp,
		building.customerSlotsAvailablePriceLookUp, Player().HasFreeCustomerSlot(building.bType),
		EventType::GAME_EVENT_ADD_CUSTOMER_SLOT};
}

void MenuComponentCustomerList::RemoveVoucher() {
	Player().RemoveFreeCustomerSlot(buildingData->bType, 1);
}

void MenuComponentCustomerList::SlotAdded() {
	headerText->SetText(HeaderText());
	if(IsDungeon() && buildingData->customerSlotsSize == FULL_DUNGEON)
		Hints().SolveHint(HintType::HINT_FULL_DUNGEON);
	if(buildingData->bType != BuildingType::TAVERN)
		return;
	if(buildingData->customerSlotsSize == FULL_TAVERN)
		Hints().SolveHint(HintType::HINT_FULL_TAVERN);
	Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_IMPROVE_TAVERN_CUSTOMER_SLOT);
}

std::string MenuComponentCustomerList::HeaderText() const {
	const int slots = buildingData->customerSlotsSize;
	return GetText("ROOM_FOR") + LocalizationManager::GetColon() + std::to_string(slots) + " "
		+ LocalizationManager::GetTextInside(slots == 1 ? "CUSTOMER" : "CUSTOMERS");
}

ItemCustomer *MenuComponentCustomerList::FindTile(const HeroData *hero) const {
	return Grid::Find<ItemCustomer>(*itemListComponent,
		[&](const ItemCustomer &tile) { return tile.heroData.get() == hero; });
}

void MenuComponentCustomerList::UpdateCustomerList() {
	const std::vector<std::shared_ptr<HeroData>> &customers = buildingData->customers;
	const auto hasLeft = [&](const ItemCustomer &tile) {
		return std::ranges::find(customers, tile.heroData) == customers.end();
	};
	Grid::RemoveIf<ItemCustomer>(*itemListComponent, ComponentBaseItemList::CUSTOMER_LEFT_DELAY, hasLeft);
	const float itemSize = Grid::TileSize(ITEM_SIZE);
	for(const std::shared_ptr<HeroData> &hero : customers) {
		const int slot = Grid::FindFreeSlot(*itemListComponent, buildingData->customerSlotsSize);
		if(slot < 0 || FindTile(hero.get()))
			continue;
		const Handle<ItemCustomer> tile = PrefabFactory::Create<ItemCustomer>(PrefabFactory::ITEM_CUSTOMER);
		tile->Create(hero.get(), buildingData.get(), itemSize, itemSize, menuParent->touchBaseZ);
		itemListComponent->AddItem(tile->object, slot);
	}
}

// Coins fly into the buyer's tile; the buyer's voice belongs to the building, also without a tile.
void MenuComponentCustomerList::ShowSale(const SoldItemInformation &sale) {
	if(sale.buildingData != buildingData)
		return;
	for(int i = 0; i < static_cast<int>(itemListComponent->itemList.size()); ++i) {
		const SceneObject *object = itemListComponent->GetItem(i);
		const ItemCustomer *tile = object ? object->Get<ItemCustomer>() : nullptr;
		if(!tile || tile->heroData != sale.heroData)
			continue;
		itemListComponent->AddGoldForGoldFX(i, sale.goldGained);
		if(sale.bonusGold > 0)
			itemListComponent->AddBonusGoldForGoldFX(i, sale.bonusGold);
		break;
	}
	GameManager &game = Game();
	if(game.IsMenuForgeActive(buildingData.get()))
		game.GetSoundManager()->PlayHeroSound(sale.heroData.get(), true);
}

void MenuComponentCustomerList::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_VISUAL_HOUSE_LVL_UP:
		case EventType::GAME_EVENT_TUTORIAL_UPDATE_FOR_FREE_CUSTOMER_SLOTS: UpdateNextSlot(); break;
		case EventType::GAME_EVENT_ADD_CUSTOMER_SLOT: BuySlot(); break;
		case EventType::GAME_EVENT_CUSTOMER_ENTERED_BUILDING:
		case EventType::GAME_EVENT_CUSTOMER_LEFT_BUILDING: UpdateCustomerList(); break;
		case EventType::GAME_EVENT_ITEM_SOLD:
			if(const SoldItemInformation *sale = event.eventObject.Get<SoldItemInformation>())
				ShowSale(*sale);
			break;
		case EventType::GAME_EVENT_ATTACK_SOURCE_REQUEST:
		case EventType::GAME_EVENT_ATTACK_TARGET_REQUEST:
			if(const HeroData *hero = event.eventObject.Get<HeroData>(); hero && !hideMe)
				if(const ItemCustomer *tile = FindTile(hero))
					AnswerFlyingItem(event, tile->object);
			break;
		default: break;
	}
}
