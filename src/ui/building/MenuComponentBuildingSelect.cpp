#include "ui/building/MenuComponentBuildingSelect.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "tutorial/HintManager.h"
#include "ui/building/ItemBuildingSelect.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>
#include <limits>

static const TemplateOf<MenuComponentBuildingSelect> TEMPLATE(PrefabFactory::MENU_COMPONENT_BUILDING_SELECT);

static constexpr float ITEM_SIZE_NORMAL = 150;
static constexpr float ITEM_SIZE_SMALL = 135;
static constexpr float SHORT_SCREEN = 1.55f;
static constexpr int UNAFFORDABLE = std::numeric_limits<int>::max();
// The statue and the castle are shown from here on, even before they can be built.
static constexpr int PREVIEW_LEVEL = 10;
static constexpr float DOUBLE_TAP_SECONDS = 1;

// What a new building of each type gets under way.
static constexpr struct {
	BuildingType type;
	HintType hint;
	QuestTrigger trigger;
} CONSEQUENCES[] = {
	{BuildingType::POTION_SHOP, HintType::HINT_MAX_HINT, QuestTrigger::TUTORIAL_BUILD_POTION_SHOP},
	{BuildingType::GOBLIN_FARM, HintType::HINT_MAX_HINT, QuestTrigger::TUTORIAL_BUILD_GOBLIN_FARM},
	{BuildingType::JUNK_FACTORY, HintType::HINT_MAX_HINT, QuestTrigger::TUTORIAL_BUILD_JUNK_FACTORY},
	{BuildingType::TAVERN, HintType::HINT_MAX_HINT, QuestTrigger::TUTORIAL_BUILD_TAVERN},
	{BuildingType::ARMOR_SMITH, HintType::HINT_MAX_HINT, QuestTrigger::TUTORIAL_BUILD_ARMOR_SMITH},
	{BuildingType::GRAVEYARD, HintType::HINT_GRAVEYARD, QuestTrigger::NONE},
	{BuildingType::WEAPON_SMITH, HintType::HINT_WEAPON_SMITH, QuestTrigger::NONE},
	{BuildingType::TEMPLE, HintType::HINT_TEMPLE, QuestTrigger::NONE},
	{BuildingType::TRAINER, HintType::HINT_TRAINER, QuestTrigger::NONE},
	{BuildingType::CASTLE, HintType::HINT_CASTLE, QuestTrigger::NONE},
	{BuildingType::STATUE, HintType::HINT_STATUE, QuestTrigger::NONE},
};

void MenuComponentBuildingSelect::AddComponents() {
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	AddTiles();
	AddTexts();
	if(firstSelection >= 0)
		SelectBuilding(firstSelection);
	sameClickCount = 0;
	GameEventManager::instance->Register(this);
}

// First chosen is what a voucher pays for, unless a building that has room comes later in the list.
void MenuComponentBuildingSelect::AddTiles() {
	std::vector<BuildingType> types;
	float size = ITEM_SIZE_NORMAL;
	int slots = 8;
	if(buildingData->bType == BuildingType::EMPTY_CITY) {
		const bool isShort = GameManager::GetScreenRatio() < SHORT_SCREEN;
		BuildingManager::AddAllCityBuildingTypes(types);
		size = isShort ? ITEM_SIZE_SMALL : ITEM_SIZE_NORMAL;
		slots = isShort ? 10 : 12;
	} else if(buildingData->bType == BuildingType::EMPTY_OUTSIDE)
		BuildingManager::AddAllOutsideBuildingTypes(types);
	itemListComponent->Create(this, width - 2 * spacer, size, size, spacer, slots, scale);

	const PlayerData &player = Player();
	int free = 0, buildable = -1;
	for(const BuildingType type : types) {
		const std::shared_ptr<BuildingData> record = RecordFor(type);
		const bool isPreview = player.GetCityLevel() >= PREVIEW_LEVEL
			&& (type == BuildingType::STATUE || type == BuildingType::CASTLE);
		if(player.GetCityLevel() < record->minLevel && !isPreview)
			continue;
		const int id = static_cast<int>(tiles.size());
		const Handle<ItemBuildingSelect> tile
			= PrefabFactory::Create<ItemBuildingSelect>(PrefabFactory::ITEM_BUILDING_SELECT);
		tile->Create(record.get(), size, size, menuParent->touchBaseZ, false);
		tile->SetID(id);
		itemListComponent->AddItem(tile->object, id);
		tiles.push_back(tile);
		if(player.HasFreeBuilding(type))
			free = id;
		if(buildable < 0 && Buildings().GetBuildingsLeft(type) > 0)
			buildable = id;
	}
	if(!tiles.empty())
		firstSelection = std::max(free, buildable);
}

// The best one in the store, or a new one that is only there to be looked at.
std::shared_ptr<BuildingData> MenuComponentBuildingSelect::RecordFor(BuildingType type) const {
	std::shared_ptr<BuildingData> best;
	for(const std::shared_ptr<BuildingData> &building : Buildings().buildingList)
		if(building->bType == type && building->isStored && (!best || building->level > best->level))
			best = building;
	if(best)
		return best;
	best = BuildingManager::CreateBuildingDataByType(type);
	best->Init();
	return best;
}

void MenuComponentBuildingSelect::AddTexts() {
	const float inner = width - 2 * spacer;
	buttonComponent = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	buttonComponent->Create(this, 1, 42, inner, spacer, scale);
	buttonComponent->AddButton(EventType::GAME_EVENT_SELECT_BUILDING, {}, 0, GetText("SELECT"),
		true, true, Currency::GOLD);
	AddRow(buttonComponent);
	detailText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	detailText->Create("...", 32, inner, spacer);
	AddRow(detailText);
	selectText = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	selectText->Create("...", 40, spacer);
	AddRow(selectText);
	AddRow(itemListComponent);
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(GetText("SELECT_A_BUILDING"), 42, spacer);
	AddRow(headline);
}

BuildingData *MenuComponentBuildingSelect::GetSelected() const {
	return selectedId >= 0 ? tiles[static_cast<size_t>(selectedId)]->buildingData.get() : nullptr;
}

std::string MenuComponentBuildingSelect::GetBuildingText(int i) const {
	const BuildingData &building = *tiles[static_cast<size_t>(i)]->buildingData;
	if(Player().GetCityLevel() < building.minLevel)
		return building.GetBuildingName();
	return LocalizationManager::WithLevel(building.GetBuildingName(), building.level);
}

std::string MenuComponentBuildingSelect::GetDescriptionText(int i) const {
	return tiles[static_cast<size_t>(i)]->buildingData->GetBuildingDescription();
}

void MenuComponentBuildingSelect::OnObjectClicked(SceneObject *object) {
	if(const ItemBuildingSelect *tile = object->Get<ItemBuildingSelect>())
		SelectBuilding(tile->GetID());
}

void MenuComponentBuildingSelect::SelectBuilding(int i) {
	if(i == selectedId) {
		++sameClickCount;
		const bool isQuick = clickDifference < DOUBLE_TAP_SECONDS;
		// The price came with the last tap, and nobody has read it yet.
		if(isQuick && GetSelected()->purchasePrice > 0)
			return;
		if(sameClickCount > 1 || isQuick) {
			ConfirmSelection();
			clickDifference = 0;
		}
		return;
	}
	if(selectedId >= 0)
		tiles[static_cast<size_t>(selectedId)]->SetSelectedIndicator(false);
	selectedId = i;
	tiles[static_cast<size_t>(i)]->SetSelectedIndicator(true);
	selectText->SetText(GetBuildingText(i));
	detailText->SetText(GetDescriptionText(i));
	UpdateButton(*GetSelected());
	UpdateHeight();
	sameClickCount = 1;
	clickDifference = 0;
}

// What it costs, or why it can't be had.
void MenuComponentBuildingSelect::UpdateButton(BuildingData &building) {
	const PlayerData &player = Player();
	std::string text;
	int price = building.purchasePrice;
	bool showsPrice = false, isPossible = true;
	if(Buildings().GetBuildingsLeft(building.bType) <= 0) {
		text = GetText("BUILDING_LIMIT_REACHED");
		isPossible = false;
	} else if(building.isStored) {
		text = GetText("BUILDING_IS_STORED");
		price = building.purchasePrice = 0;
	} else if(player.HasFreeBuilding(building.bType)) {
		text = GetText("BUY_FOR_FREE");
		price = building.purchasePrice = 0;
	} else if(player.GetCityLevel() < building.minLevel) {
		text = Fill(GetText("BUILDING_AVAILABLE_AT_LEVEL"), "$NUMBER", building.minLevel);
		building.purchasePrice = UNAFFORDABLE;
		isPossible = false;
	} else {
		text = GetText("BUY_FOR") + " " + GetNumberText(price);
		showsPrice = true;
	}
	buttonComponent->SetText(0, text);
	buttonComponent->SetIconVisiblity(0, showsPrice);
	// Gold doesn't help here, so a tap mustn't ask for it.
	buttonComponent->SetPrice(0, price, isPossible ? Currency::GOLD : Currency::CONDITIONAL_ALWAYS_DISABLED);
}

void MenuComponentBuildingSelect::ConfirmSelection() {
	BuildingData *selected = GetSelected();
	if(!selected || isPlaced)
		return;
	const BuildingType type = selected->bType;
	if(selected->isStored)
		PlaceStored(*selected);
	else if(Buildings().GetBuildingsLeft(type) > 0
			&& Player().GetGold() >= selected->purchasePrice)
		PlaceNew(*selected);
	else
		return;
	isPlaced = true;
	FinishPlacing(type);
}

void MenuComponentBuildingSelect::PlaceStored(BuildingData &building) {
	building.isStored = false;
	building.isClosed = false;
	building.buildingSlotID = 0;
	Buildings().CreateBuilding(buildingData->positionX, buildingData->positionY, &building, false);
}

void MenuComponentBuildingSelect::PlaceNew(const BuildingData &building) {
	BuildingManager &buildings = Buildings();
	if(building.purchasePrice == 0)
		Player().RemoveFreeBuilding(building.bType, 1);
	buildings.CreateBuilding(buildingData->positionX, buildingData->positionY, building.bType, 0, false);
	Player().RemoveGold(building.purchasePrice);
	for(const auto &entry : CONSEQUENCES)
		if(entry.type == building.bType && entry.hint != HintType::HINT_MAX_HINT)
			Hints().SolveHint(entry.hint);
	if(buildings.GetBuildingCountByType(building.bType) == 2)
		Hints().SolveHint(HintType::HINT_MULTIPLE_BUILDINGS);
}

void MenuComponentBuildingSelect::FinishPlacing(BuildingType type) {
	Buildings().RemoveBuilding(buildingData.get());
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, menuParent->touchBaseZ);
	for(const auto &entry : CONSEQUENCES)
		if(entry.type == type && entry.trigger != QuestTrigger::NONE)
			Quests().TriggerQuestTriggerEvent(entry.trigger);
	if(type == BuildingType::STATUE)
		Achievements().PlaceStatue();
}

void MenuComponentBuildingSelect::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_SELECT_BUILDING)
		ConfirmSelection();
}

void MenuComponentBuildingSelect::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	clickDifference += seconds;
}
