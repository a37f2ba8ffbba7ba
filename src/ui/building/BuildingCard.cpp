#include "ui/building/BuildingCard.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/InputControlManager.h"
#include "tutorial/HintManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

static const TemplateOf<BuildingCard> TEMPLATE(PrefabFactory::BUILDING_CARD);

static constexpr float SPACER = 24;
static constexpr float PICTURE = 260;
static constexpr float BUTTON_HEIGHT = 112;
static constexpr float FADE_SPEED = 5, VEIL = 0.5f;
static constexpr float TOUCH_Z = InputControlManager::EMPLOYEE_CARD_Z;
static constexpr int FIRST_LEVEL_TO_STORE = 5;
static constexpr int FIRST_LEVEL_WITH_BONUS = 9;

void BuildingCard::SetBuyOption(int price) {
	canBePurchased = true;
	buyPrice = price;
}

void BuildingCard::Create(BuildingData *building) {
	buildingData = Share(building);
	scale = GameManager::GetDefaultScale();
	const float middleX = Screen::Width() / 2;
	visualBlockingLayer = Elements::AddVeil(object, 0.1f);
	contentHolder = SceneObject::Create("Card");
	contentHolder->SetParent(object);

	const bool hasAction = canBePurchased || onMapOption;
	cardWidth = Screen::Width() / scale - 4 * SPACER;
	contentBox = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	contentBox->Create({"HUD/shop_box_dark"}, cardWidth, PICTURE);
	SceneObject *details = Elements::AddText(contentBox->object, GetDetails(), {SPACER, 0, -1},
		{.size = 34, .prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = cardWidth - 2 * SPACER});
	const float detailHeight = Elements::TextHeight(*details);
	cardHeight = detailHeight + PICTURE + 3 * SPACER + (hasAction ? BUTTON_HEIGHT + SPACER : 0);
	contentBox->SetHeight(cardHeight);
	const float middleY = FitBelowHud();
	contentHolder->SetPosition(middleX, middleY, 0);
	contentBox->object->SetParent(contentHolder);
	contentBox->object->SetPosition(-cardWidth / 2, -cardHeight / 2, 0);
	const float top = cardHeight - SPACER;
	details->SetPosition(SPACER, top - PICTURE - SPACER - detailHeight / 2, -1);
	AddHead(top);
	if(hasAction)
		AddActionButton(onMapOption ? GetMapAction() : GetBuyAction());
	AddExitButton();

	// Touches on the card itself end there.
	innerBlockingLayer = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	innerBlockingLayer->object->SetParent(object);
	const float width = cardWidth * scale, height = cardHeight * scale;
	innerBlockingLayer->Create(middleX - width / 2, middleY - height / 2, width, height, TOUCH_Z - 0.01f);
	contentHolder->SetScale(0, 0, 1);
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), Screen::Height(), TOUCH_Z);
	GameEventManager::instance->Register(this);
}

// The card stands in the middle of the screen. A long one moves down, and then shrinks, rather than slip under the HUD with
// its close button. Gives the height of its middle.
float BuildingCard::FitBelowHud() {
	const HUDManager *hud = Game().GetHUDManager();
	const BottomBarManager *bar = Game().GetBottomBarManager();
	const float top = Screen::Height() - (hud ? hud->GetHudHeight() : 0), bottom = bar ? bar->GetBottomBarHeight() : 0;
	scale = std::min(scale, (top - bottom) / cardHeight);
	return std::min(Screen::Height() / 2, top - cardHeight * scale / 2);
}

void BuildingCard::Dispose() {
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_BUILDING_CARD_SCREEN);
	object->Destroy();
}

// --- What it says

std::string BuildingCard::GetBonusNote(int bonus) const {
	return LocalizationManager::GetGap()
		+ Fill(Fill(GetText("BUILDING_BONUS"), "$NUMBER1", buildingData->level), "$NUMBER2", bonus);
}

std::string BuildingCard::GetDetails() const {
	const BuildingData &building = *buildingData;
	const bool isStatue = building.bType == BuildingType::STATUE, isCastle = building.bType == BuildingType::CASTLE;
	const bool isDungeon = building.bGroup == BuildingGroup::DUNGEON;
	std::string details = building.GetBuildingDescription();
	const auto add = [&](const std::string &text) { details += "\n\n" + text; };
	if(isStatue)
		add(GetText(canBePurchased ? "IMPROVE_STATUE_DESCRIPTION_LOCKED" : "IMPROVE_STATUE_DESCRIPTION"));
	else if(building.level < GameManager::MAX_BUILDING_LEVEL)
		add(GetText(canBePurchased ? "BUILDING_IMPROVE_NEW_BUILDING_FOR_HIGHER_LEVELS"
			: "BUILDING_IMPROVE_EXISTING_BUILDING_FOR_HIGHER_LEVELS"));
	if(!canBePurchased && !isDungeon && !isCastle && !isStatue)
		add(building.level < FIRST_LEVEL_WITH_BONUS ? GetText("BUILDING_GET_FREE_REPRODUCTION_SLOTS")
			: GetText("BUILDING_GET_MORE_PRODUCTION_SPEED") + GetBonusNote(5 * building.level - 45));
	if(!onMapOption)
		return details;
	if(isDungeon) {
		if(building.level >= FIRST_LEVEL_WITH_BONUS)
			add(GetText("BUILDING_GET_MORE_COMBAT_SPEED") + GetBonusNote(3 * building.level - 27));
		add(GetText(building.isClosed || Buildings().MayCloseDungeon(building) ? "BUILDING_LOCK_DUNGEON_DESCRIPTION"
			: "BUILDING_DUNGEON_STAYS_OPEN"));
		return details;
	}
	if(isCastle && building.level >= 7)
		add(GetText("BUILDING_GET_MORE_ROYAL_XP") + (building.level >= 10 ? GetBonusNote(5 * building.level - 45) : ""));
	if(!building.isClosed)
		add(GetText(Player().cityLevel < FIRST_LEVEL_TO_STORE ? "BUILDING_STORE_BUILDINGS_AND_REBUILD_AT_LEVEL_5"
			: isStatue || isCastle ? "BUILDING_STORE_BUILDINGS_AND_REBUILD" : "BUILDING_STORE_BUILDINGS_AND_LOSE_GOODS"));
	return details;
}

void BuildingCard::AddHead(float top) {
	const BuildingData &building = *buildingData;
	Elements::AddText(contentBox->object, building.GetBuildingName(), {PICTURE + 2.5f * SPACER, top - 36, -0.1f},
		{.size = 46});
	std::string level = GetText("LEVEL") + LocalizationManager::GetColon() + std::to_string(building.level);
	if(building.bGroup != BuildingGroup::DUNGEON) {
		const int most = BuildingManager::GetMaxAvailableBuildingCountByType(building.bType);
		const int left = Buildings().GetBuildingsLeft(building.bType);
		level += "\n" + GetText("BUILDINGS_AVAILABLE") + LocalizationManager::GetColon()
			+ std::to_string(left) + "/" + std::to_string(most);
	}
	Elements::AddText(contentBox->object, level, {PICTURE + 2.7f * SPACER, top - 68, -0.1f},
		{.size = 34, .alignment = TextAlignment::TOP_LEFT, .prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB});
	SceneObject *image = Elements::AddSprite(contentBox->object, "GFX/Buildings/common/" + building.GetPictureName(),
		{SPACER + PICTURE / 2, top - PICTURE, -1.1f});
	const float size = PICTURE / image->GetSprite().Size().y;
	image->SetScale(size, size, 1);
}

// --- What it offers

BuildingCard::Action BuildingCard::GetBuyAction() const {
	const BuildingType type = buildingData->bType;
	const bool isPossible = Buildings().GetBuildingsLeft(type) > 0;
	const std::string text = !isPossible ? GetText("BUILDING_LIMIT_REACHED")
		: buildingData->isStored ? GetText("BUILDING_IS_STORED")
		: Player().HasFreeBuilding(type) ? GetText("BUY_FOR_FREE")
		: GetText("BUY_FOR") + " " + GetNumberText(buyPrice);
	return {text, EventType::GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD, isPossible,
		buildingData->isStored ? Currency::CONDITIONAL_ALWAYS_ENABLED : Currency::GOLD};
}

BuildingCard::Action BuildingCard::GetMapAction() const {
	using enum EventType;
	const bool isDungeon = buildingData->bGroup == BuildingGroup::DUNGEON;
	if(buildingData->isClosed)
		return {GetText(isDungeon ? "BUILDING_UNLOCK_DUNGEON" : "BUILDING_UNLOCK_CITY_BUILDING"),
			GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_UNLOCK};
	if(!isDungeon) {
		const bool isPossible = Player().cityLevel >= FIRST_LEVEL_TO_STORE;
		return {GetText("BUILDING_STORE_BUILDING"), isPossible ? GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_STORE
			: GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_STORE_DISABLED, isPossible, Currency::OTHER};
	}
	const bool isPossible = Buildings().MayCloseDungeon(*buildingData);
	return {GetText("BUILDING_LOCK_DUNGEON"), isPossible ? GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK
		: GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK_DISABLED, isPossible};
}

void BuildingCard::AddActionButton(const Action &action) {
	const float width = cardWidth - 2 * SPACER, middle = width / 2;
	actionButton = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	actionButton->object->SetParent(contentBox->object);
	actionButton->object->SetPosition(SPACER, SPACER, -0.1f);
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_green_bar5", "HUD/default_green_gray_bar2"}, width, BUTTON_HEIGHT, action.isEnabled ? 0 : 1);
	bar->object->SetParent(actionButton->object);
	SceneObject *text = Elements::AddText(actionButton->object, action.text, {middle, BUTTON_HEIGHT / 2, -0.1f},
		{.size = 42, .alignment = TextAlignment::CENTER});
	actionButton->CreateDynamic(bar->object, width, BUTTON_HEIGHT, scale, TOUCH_Z - 1);
	actionButton->AddSwitchableComponent(bar->object);
	actionButton->AddSwitchableComponent(text);
	const Currency currency = action.isEnabled ? action.currency : Currency::CONDITIONAL_ALWAYS_DISABLED;
	if(currency == Currency::GOLD) {
		text->SetPosition(middle - 35.2f, BUTTON_HEIGHT / 2, -0.1f);
		const float coinX = middle + Elements::TextWidth(*text) / 2 + 4;
		actionButton->AddSwitchableComponent(
			Elements::AddSprite(actionButton->object, "GFX/HUD/gold_64", {coinX, BUTTON_HEIGHT / 2, -0.1f}));
	}
	actionButton->SetCosts(buyPrice, currency);
	actionButton->SetClickEvent(action.event, buildingData, buyPrice);
}

void BuildingCard::AddExitButton() {
	static constexpr float SIZE = 64, INSET = 80;
	exitButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	exitButton->object->SetParent(contentBox->object);
	exitButton->object->SetPosition(cardWidth - INSET, cardHeight - INSET, -1.1f);
	SceneObject *icon = Elements::AddSprite(exitButton->object, "GFX/Menu/button_close_64", {0, 0, -0.1f});
	exitButton->CreateDynamic(icon, SIZE, SIZE, scale, TOUCH_Z - 0.02f, 2);
	exitButton->AddSwitchableComponent(icon);
	exitButton->SetClickEvent(EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
}

// --- Opening and closing

void BuildingCard::Update(float seconds) {
	Behaviour::Update(seconds);
	if(closing && statusValue <= 0) {
		Dispose();
		return;
	}
	statusValue = std::clamp(statusValue + (closing ? -FADE_SPEED : FADE_SPEED) * seconds, 0.f, 1.f);
	visualBlockingLayer->GetSprite().SetAlpha(VEIL * statusValue);
	contentHolder->SetScale(statusValue * scale, statusValue * scale, 1);
}

bool BuildingCard::OnClick(float, float) {
	if(statusValue >= 1 && !closing)
		GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
	return true;
}

void BuildingCard::Store() {
	const std::shared_ptr<BuildingData> stored = buildingData;
	Dispose();
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_BUILDING_MENU, stored);
	Buildings().StoreBuilding(stored.get());
	Play(SFX::RASCHEL_1);
	Hints().SolveHint(HintType::HINT_STORE_BUILDING);
}

void BuildingCard::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_STATIC_OVERLAY_MENU_KILL:
			statusValue = 0;
			closing = true;
			break;
		case EventType::GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD:
			GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
			GameEventManager::SendEvent(EventType::GAME_EVENT_SELECT_BUILDING, buildingData, buyPrice);
			break;
		case EventType::GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_UNLOCK:
		case EventType::GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK:
			buildingData->isClosed = event.eventType == EventType::GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK;
			GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
			break;
		case EventType::GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_STORE: Store(); break;
		case EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN:
		case EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH: closing |= statusValue >= 1; break;
		default: break;
	}
}
