#include "ui/employees/ComponentAvailableNow.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "engine/Utf8.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

static const TemplateOf<ComponentAvailableNow> TEMPLATE(PrefabFactory::COMPONENT_AVAILABLE_NOW);

static constexpr float TILE_SIZE = 128;
// From these prices on the experience stands without its unit, and then in a smaller font.
static constexpr int UNIT_LIMIT = 2000;
static constexpr int LARGE_LIMIT = 200000;
// Descriptions of so many letters get a smaller font.
static constexpr int LONG_TEXT = 40;
static constexpr float LINE_GAP = 0.75f;

void ComponentAvailableNow::CreateSpecialAvailable(MenuBaseComponent *section, float width, float height,
		BuildingData *building, int slot, float spacer, float scale) {
	buildingData = Share(building);
	const size_t i = static_cast<size_t>(slot);
	Create(section, width, height, EventType::GAME_EVENT_ADD_SPECIAL, slot, building->specials[i]->GetDescription(),
		building->specialSlotsAvailablePriceLookUp[i], spacer, scale, Currency::GOLD);
}

void ComponentAvailableNow::CreateEmployeeAvailableGoldPurchase(MenuBaseComponent *section, float width, float height,
		BuildingData *building, int slot, float spacer, float scale) {
	buildingData = Share(building);
	Create(section, width, height, EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT, slot, GetText(
		building->bType == BuildingType::CASTLE ? "SPACE_FOR_EMPLOYEES_CASTLE_DESC" : "SPACE_FOR_EMPLOYEES_DESC"),
		building->employeeSlotsAvailablePriceLookUp[static_cast<size_t>(slot)], spacer, scale, Currency::GOLD);
}

void ComponentAvailableNow::CreateEmployeeAvailableDiamondPurchase(MenuBaseComponent *section, float width, float height,
		BuildingData *building, int slot, float spacer, float scale) {
	buildingData = Share(building);
	Create(section, width, height, EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START, slot,
		GetText("SPACE_FOR_EMPLOYEES_CASTLE_FOR_DIAMONDS_DESC"),
		Buildings().GetPriceForAdditionalCastleSlot(), spacer, scale, Currency::DIAMONDS);
}

void ComponentAvailableNow::Create(MenuBaseComponent *section, float width, float newHeight, EventType event, int slot,
		const std::string &description, int price, float spacer, float scale, Currency payment) {
	menuComponentParent = section;
	height = newHeight;
	currency = payment;
	const bool isGold = payment == Currency::GOLD;

	// The whole row is the button.
	SceneObject *row = SceneObject::Create("Row");
	const Handle<ToggleSpritePrefab> tile = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	tile->Create(isGold ? "GFX/HUD/shop_plus2_128" : "GFX/HUD/shop_plus_128");
	tile->AddVariation(isGold ? "GFX/HUD/shop_plus2_unselected_128" : "GFX/HUD/shop_plus_unselected_128");
	if(isGold)
		AddExperience(tile->object, price);
	purchaseButton = PrefabFactory::Create<PurchaseDefaultButton>(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB);
	purchaseButton->object->SetParent(object);
	purchaseButton->object->SetPosition(0, 0, -0.1f);
	row->SetParent(purchaseButton->object);
	tile->object->SetParent(row);
	tile->object->SetScale(newHeight / TILE_SIZE, newHeight / TILE_SIZE, 1);
	purchaseButton->CreateDynamic(row, width, newHeight, scale, section->menuParent->touchBaseZ + 1);
	purchaseButton->SetClickEvent(event, buildingData, slot);
	purchaseButton->AddSwitchableComponent(tile->object);
	purchaseButton->SetCosts(price, payment);

	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_brown_bar"}, width - newHeight - spacer, newHeight);
	bar->object->SetParent(row);
	bar->object->SetPosition(spacer + newHeight, 0, 0);
	const std::string title = Fill(GetText(isGold ? "BUY_FOR_GOLD" : "BUY_FOR_DIAMONDS"), "$NUMBER", price);
	AddTexts(row, title, description, width, spacer);
}

// Both texts form one block in the middle of the bar.
void ComponentAvailableNow::AddTexts(SceneObject *row, const std::string &title, const std::string &info, float width,
		float spacer) {
	SceneObject *headerText = Elements::AddText(row, title, {0, 0, 0}, {.size = 36, .alignment = TextAlignment::CENTER});
	SceneObject *infoText = Elements::AddText(row, info, {0, 0, 0}, {.alignment = TextAlignment::CENTER,
		.face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.3f, 0.3f, 0.3f, 0.5f},
		.prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = width - height - 3 * spacer});
	const float titleHeight = Elements::TextHeight(*headerText);
	Elements::FitTextHeight(*infoText, CountCharacters(info) < LONG_TEXT ? 26 : 24, height - titleHeight - 1.5f * spacer);
	const float infoHeight = Elements::TextHeight(*infoText);
	const float x = (height + width + spacer) / 2, top = (height + titleHeight + infoHeight + LINE_GAP * spacer) / 2;
	headerText->SetPosition(x, top - titleHeight / 2, -0.1f);
	infoText->SetPosition(x, top - titleHeight - LINE_GAP * spacer - infoHeight / 2, -0.1f);
}

// Half of the gold comes back as experience.
void ComponentAvailableNow::AddExperience(SceneObject *tile, int price) {
	std::string text = GetNumberText(price / 2);
	if(price < UNIT_LIMIT)
		text += " " + GetText("RP");
	Elements::AddText(tile, text, {TILE_SIZE / 2, 26, -0.1f}, {.size = price >= LARGE_LIMIT ? 20.f : 24.f,
		.alignment = TextAlignment::CENTER, .face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.1f, 0.1f, 0.1f, 0.75f}});
}

void ComponentAvailableNow::Show() {
	BaseComponent::Show();
	purchaseButton->Show();
}

void ComponentAvailableNow::Hide() {
	BaseComponent::Hide();
	purchaseButton->Hide();
}
