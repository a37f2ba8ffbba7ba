/*
 * Lets the player move a building's delete border with two buttons and shows it in a text between
 * them. The buttons do not change anything directly: they send events that carry the building, and
 * this row receives them through the GameEventManager. OnEventReceived then moves the border and
 * rebuilds the text from it. The confirming event deletes the items by the same border.
 */
#include "ui/toolkit/ComponentLevelSelect.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/TiledBox.h"

static const TemplateOf<ComponentLevelSelect> TEMPLATE(PrefabFactory::COMPONENT_LEVEL_SELECT);

static constexpr float BUTTON_SIZE = 64, PICTURE_SIZE = 128;

void ComponentLevelSelect::Create(MenuBaseComponent *section, BuildingData *building, float width, float margin,
		float touchScale) {
	menuComponentParent = section;
	buildingData = Share(building);
	height = BUTTON_SIZE + margin;
	const auto box = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	box->Create({"HUD/default_HUD_alpha_box"}, width, height);
	box->object->SetParent(object);
	textObject = Elements::AddText(
		object, GetTextForBuilding(), {width / 2, height / 2, -0.1f}, {.size = 38, .alignment = TextAlignment::CENTER});
	// The middle of a button, half a margin from the edge: a margin of 20 gives 42, and the row is
	// 84 high, so the gap of 10 is the same on the outer side, above and below.
	const float edge = BUTTON_SIZE / 2 + margin / 2;
	lowerButton = AddButton("GFX/HUD/button_rounded_trash_left", edge,
		EventType::GAME_EVENT_DELETE_ITEMS_INCREASE_LEVEL, touchScale);
	higherButton = AddButton("GFX/HUD/button_rounded_trash_right", width - edge,
		EventType::GAME_EVENT_DELETE_ITEMS_DECREASE_LEVEL, touchScale);
	// Registered last, when the text and the building that OnEventReceived uses are in place.
	GameEventManager::instance->Register(this);
}

Handle<DefaultButton> ComponentLevelSelect::AddButton(const char *icon, float x, EventType event, float touchScale) {
	const auto button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(x, height / 2, -0.2f);
	// 64 / 128 shows the picture at half its size.
	const float scale = BUTTON_SIZE / PICTURE_SIZE;
	button->object->SetScale(scale, scale, 1);
	// The touch area is as large as the whole picture, for thumbs.
	button->CreateDynamic(Elements::AddSprite(button->object, icon, {}), PICTURE_SIZE, PICTURE_SIZE, touchScale,
		menuComponentParent->menuParent->touchBaseZ - 1, 1, true);
	// The building travels with the event, so that OnEventReceived can tell its own events from
	// those of another building.
	button->SetClickEvent(event, buildingData);
	return button;
}

std::string ComponentLevelSelect::GetTextForBuilding() const {
	// A border of 0 or less has no number to show and gets the text for all levels.
	return buildingData->deleteBorder <= 0 ? GetText("DELETE_ITEMS_ALL_LEVELS")
		: Fill(GetText("DELETE_ITEMS_MAX_LEVELS"), "$NUMBER", buildingData->deleteBorder);
}

// The events are named for what is left on the shelf, not for the border.
void ComponentLevelSelect::OnEventReceived(const GameEvent &event) {
	BuildingData *building = event.eventObject.Get<BuildingData>();
	if(building != buildingData.get())
		return;
	switch(event.eventType) {
		// The right button sends this and raises the border; the left one sends the other and
		// lowers it.
		case EventType::GAME_EVENT_DELETE_ITEMS_DECREASE_LEVEL: building->IncreaseDeleteBorder(); break;
		case EventType::GAME_EVENT_DELETE_ITEMS_INCREASE_LEVEL: building->DecreaseDeleteBorder(); break;
		case EventType::GAME_EVENT_DELETE_ITEMS_CONFIRM:
			building->DeleteAllDeleteBorderItems();
			Play(SFX::RASCHEL_1);
			// The border has not been moved here, so the text stays and the click sound is left
			// out.
			return;
		default: return;
	}
	textObject->GetText()->SetText(GetTextForBuilding());
	Play(SFX::KLICK_1);
}
