/*
 * Builds one dialog that shows the toolkit's widgets below each other, with short or long texts.
 * Show makes the menu, the menu makes a box of rows, and the rows create the widgets and fill them
 * with sample values. The choice of texts is handed down from one to the next, each time before
 * Create or CreateWithBox, so that it is known when the contents are built.
 */
#include "drive/WidgetSheet.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentCheckbox.h"
#include "ui/toolkit/ComponentDropdown.h"
#include "ui/toolkit/ComponentExternalLinks.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentFullGFX.h"
#include "ui/toolkit/ComponentLevelSelect.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentSlider.h"
#include "ui/toolkit/ComponentTextPlusButton.h"
#include "ui/toolkit/ItemDiamonds.h"
#include "ui/toolkit/ItemGold.h"
#include "ui/toolkit/ItemUnicornFood.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/StaticOverlayMenu.h"

static constexpr float FONT = 36, ROW = 80, LABEL = 0.6f, TILE = 240;

// The buttons, checkbox, dropdown and slider get EventType::NONE, so that trying them out triggers
// no action of the game.
class WidgetRows : public MenuBaseComponent {
public:
	// Has to be set before CreateWithBox, because AddComponents picks the texts by it.
	bool hasLongTexts = false;

	void AddComponents() override {
		// Both texts are borrowed from other menus by their keys, for their length and not their
		// meaning, and so come in the language of the game.
		const std::string label = GetText(hasLongTexts ? "DELETE_DUNGEON_ITEMS_HEADER" : "MUSIC");
		const std::string text = GetText(hasLongTexts ? "ASK_FOR_ACCEPT_PRIVACY_AND_TERMS" : "OPTIONS");
		// Leaves a spacer free on both sides: a width of 1000 with a spacer of 20 gives 960.
		const float w = width - 2 * spacer;
		// The 2 matches the two buttons added below, as the 3 of the next row matches its three.
		// The row is already in its place when its buttons are added, so keep these numbers in
		// step.
		const auto plain = AddWidget<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON, this, 2, FONT, w, spacer,
			scale);
		plain->AddButton(EventType::NONE, {}, label, true, false);
		plain->AddButton(EventType::NONE, {}, label, false, false);
		const auto others = AddWidget<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON, this, 3, FONT, w, spacer,
			scale);
		others->AddNegativeButton(EventType::NONE, {}, label);
		others->AddNeutralButton(EventType::NONE, {}, label);
		// Takes an amount with its currency in place of a text.
		others->AddButton(EventType::NONE, {}, 1'250'000, true, true, Currency::GOLD);
		const auto tiles = AddWidget<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST, this, w, TILE,
			TILE, spacer, 3, scale);
		AddTiles(*tiles);
		AddWidget<ComponentLevelSelect>(PrefabFactory::COMPONENT_LEVEL_SELECT, this,
			Buildings().FindBuildingByType(BuildingType::DUNGEON_1), w, spacer, scale);
		AddWidget<ComponentCheckbox>(PrefabFactory::COMPONENT_CHECKBOX, this, label, FONT, w, spacer, true,
			EventType::NONE, EventType::NONE);
		AddWidget<ComponentDropdown>(PrefabFactory::COMPONENT_DROPDOWN, this, label, EventType::NONE, label, LABEL, w, ROW);
		AddWidget<ComponentSlider>(PrefabFactory::COMPONENT_SLIDER, this, label, LABEL, w, ROW, 0.5f, EventType::NONE);
		AddWidget<ComponentExternalLinks>(PrefabFactory::COMPONENT_EXTERNAL_LINKS, w, FONT, spacer, scale);
		AddWidget<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT, text, FONT, w, spacer);
		// Made by hand because SetButton comes before Create here, and AddWidget would call Create
		// at once.
		const Handle<ComponentTextPlusButton> headline =
			PrefabFactory::Create<ComponentTextPlusButton>(PrefabFactory::COMPONENT_TEXT_PLUS_BUTTON);
		headline->SetButton("GFX/Menu/button_close_64", 64, 64, EventType::NONE);
		headline->Create(label, w, FONT, 0, scale);
		AddRow(headline, spacer);
	}

private:
	// Creates the widget before adding it as a row, so that AddRow gets a finished one. The
	// arguments go to the Create of T as they are; the handle is returned for widgets that are
	// filled afterwards.
	template <class T, class... Arguments> Handle<T> AddWidget(const char *prefab, const Arguments &...arguments) {
		const Handle<T> widget = PrefabFactory::Create<T>(prefab);
		widget->Create(arguments...);
		AddRow(widget, spacer);
		return widget;
	}

	void AddTiles(ComponentBaseItemList &list) {
		const Handle<ItemGold> gold = PrefabFactory::Create<ItemGold>(PrefabFactory::ITEM_GOLD);
		// Needs menuParent, so the tiles can only be made once the rows belong to a menu.
		gold->Create(TILE, TILE, 12'500, 0, menuParent->touchBaseZ);
		const Handle<ItemDiamonds> diamonds = PrefabFactory::Create<ItemDiamonds>(PrefabFactory::ITEM_DIAMONDS);
		diamonds->Create(TILE, TILE, 25, 0, false, menuParent->touchBaseZ);
		const Handle<ItemUnicornFood> food = PrefabFactory::Create<ItemUnicornFood>(PrefabFactory::ITEM_UNICORN_FOOD);
		food->Create(TILE, TILE, 3, 0, menuParent->touchBaseZ);
		int slot = 0;
		// The items have different classes, so the list gets their scene objects, in slots 0, 1
		// and 2.
		for(SceneObject *tile : {gold->object, diamonds->object, food->object})
			list.AddItem(tile, slot++);
	}
};

class WidgetMenu : public StaticOverlayMenu {
public:
	bool hasLongTexts = false;

	void InitComponents() override {
		// The base class goes first, so that the menu has its own parts before the rows are
		// attached to it.
		StaticOverlayMenu::InitComponents();
		WidgetRows *rows = SceneObject::Create("WidgetRows")->Add<WidgetRows>();
		rows->hasLongTexts = hasLongTexts;
		rows->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, 256);
		AddComponent(rows);
	}
};

void WidgetSheet::Show(bool hasLongTexts) {
	WidgetMenu *menu = SceneObject::Create("WidgetMenu")->Add<WidgetMenu>();
	// Set before Create for the same reason as in the rows: a later change would not reach texts
	// already made.
	menu->hasLongTexts = hasLongTexts;
	menu->Create(InputControlManager::CONFIG_SELECTION_Z);
	menu->object->SetPosition(0, 0, 1);
}
