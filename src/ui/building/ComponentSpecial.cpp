/*
 * Shows the special in one of a building's slots as a tile with its icon and a bar with its
 * description. Create settles which of three kinds it is: with several functions a tap switches
 * between them, with a single event function a tap activates it, and otherwise the tile is a plain
 * picture. Taps raise events that carry the building and the slot, and OnEventReceived picks out
 * its own. For the active kind, Update watches the cooldown and redraws only when it has changed.
 */
#include "ui/building/ComponentSpecial.h"

#include "buildings/BuildingData.h"
#include "buildings/Special.h"
#include "buildings/SpecialFunction.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/ShinyFX.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <cmath>

static const TemplateOf<ComponentSpecial> TEMPLATE(PrefabFactory::COMPONENT_SPECIAL);

// The size that each text starts with, before UpdateContent shrinks it to fit.
static constexpr float FONT_SIZE = 30;
static constexpr float DOT_SCALE = 0.6f;
static constexpr float DOT_STEP = 23.2f;
static constexpr float GLOW_SIZE = 2.75f, GLOW_INTENSITY = 0.75f;

void ComponentSpecial::Create(MenuBaseComponent *section, float newWidth, float newHeight, BuildingData *building,
		int slotNumber, float space, float touchScale) {
	menuComponentParent = section;
	buildingData = Share(building);
	// The slot must be a valid index here, and the special needs at least one function, since the
	// first is read below when there is nothing to swap.
	special = building->specials[static_cast<size_t>(slotNumber)];
	slot = slotNumber;
	width = newWidth;
	height = newHeight;
	spacer = space;
	scale = touchScale;
	// Having several functions comes first: such a special is switched by a tap and never counts
	// as active, even if its functions are events.
	isSwapable = special->specialFunctions.size() > 1;
	isActiveSkill = !isSwapable && special->specialFunctions[0]->IsEvent();

	AddTile();
	const Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/default_brown_bar"}, newWidth - space - newHeight, newHeight);
	bar->object->SetParent(object);
	bar->object->SetPosition(newHeight + space, 0, 0);
	// The middle of the bar: with a width of 600, a height of 100 and a spacer of 10 it runs from
	// 110 to 600, so the text is centred at 355. It wraps at 470, which leaves 10 on either side.
	infoText = Elements::AddText(object, "", {(newWidth + newHeight + space) / 2, newHeight / 2, -0.1f},
		{.alignment = TextAlignment::CENTER, .face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.3f, 0.3f, 0.3f, 0.5f},
		.prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = newWidth - newHeight - 3 * space});
	// Specials without a cooldown get their text from this call, because UpdateCooldown returns at
	// once for them.
	UpdateContent();
	UpdateCooldown();
	GameEventManager::instance->Register(this);
}

void ComponentSpecial::AddTile() {
	tile = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	if(isActiveSkill) {
		tile->Create("GFX/HUD/shop_button_168");
		// The second picture is the one for waiting: UpdateCooldown selects it while the cooldown
		// is above 0.
		tile->AddVariation("GFX/HUD/shop_button_unselected_168");
	} else
		tile->Create(isSwapable ? "GFX/HUD/shop_button_blue_168" : "GFX/HUD/default_blue_unclickable");
	tile->object->SetParent(object);
	specialIcon = Elements::AddSprite(tile->object, "GFX/" + special->GetIconFileString(),
		{height / 2, height / 2 - (isSwapable ? 4.f : 0.f), -0.1f});
	if(isSwapable)
		AddDots();
	// A plain picture gets no button, so the handle stays empty, and Show and Hide have to test
	// it.
	if(!isSwapable && !isActiveSkill)
		return;

	button = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	button->object->SetParent(object);
	button->object->SetPosition(0, 0, -0.1f);
	// The tile moves from the row to the button, taking its icon and dots with it.
	tile->object->SetParent(button->object);
	button->CreateDynamic(tile->object, height, height, scale, menuComponentParent->menuParent->touchBaseZ);
	button->SetClickEvent(isSwapable ? EventType::GAME_EVENT_TOGGLE_SPECIAL : EventType::GAME_EVENT_ACTIVATE_SPECIAL_EVENT,
		buildingData, slot);
	button->AddSwitchableComponent(tile->object);
}

// In a row that ends in the tile's upper right corner.
void ComponentSpecial::AddDots() {
	const int count = static_cast<int>(special->specialFunctions.size());
	// With a height of 100 and a spacer of 10 the corner is at 94. Three dots then stand at 30,
	// 53.2 and 76.4. The last place is the same for any count, and more dots extend the row to the
	// left.
	const float corner = height - DOT_SCALE * spacer;
	for(int i = 0; i < count; ++i) {
		const Handle<ToggleSpritePrefab> dot
			= PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
		dot->Create("GFX/HUD/white_dot_40");
		dot->AddVariation("GFX/HUD/white_dot_filled_40");
		dot->object->SetParent(tile->object);
		dot->object->SetPosition(corner - 17.6f - DOT_STEP * static_cast<float>(count - 1 - i), corner - 9.6f, -0.2f);
		dot->object->SetScale(DOT_SCALE, DOT_SCALE, 1);
		toggleIndicator.push_back(dot);
	}
}

void ComponentSpecial::UpdateContent() {
	std::string info = special->GetDescription();
	if(isActiveSkill) {
		const int cooldown = buildingData->GetModifiedSpecialCooldown();
		info = cooldown <= 0 ? GetText("SPECIAL_ACTION") + LocalizationManager::GetColon() + info
			: info + "\n" + GetText("AVAILABLE_IN_PRE") + " " + std::to_string(cooldown) + " "
				+ GetText("AVAILABLE_IN_POST");
	}
	// Just the dot of the selected function is filled. Without swapping the list is empty, and
	// nothing happens.
	for(size_t i = 0; i < toggleIndicator.size(); ++i)
		toggleIndicator[i]->SetVariation(static_cast<int>(i) == special->selected);

	Text &text = infoText->AddText();
	// Back to the full size before measuring, or a size reduced for an earlier, longer text would
	// stay.
	text.SetFontSize(FONT_SIZE);
	text.SetText(info);
	// With a height of 100 and a spacer of 10 there is room for 95. A text 120 high is 1.26 times
	// too high, so the size falls from 30 to 23. Cutting off the fraction keeps it on the small
	// side.
	const float tooHigh = Elements::TextHeight(*infoText) / (height - spacer / 2);
	if(tooHigh > 1)
		text.SetFontSize(std::trunc(FONT_SIZE / tooHigh));
}

void ComponentSpecial::UpdateShinyFX(bool active) {
	// Asking for the state that already holds does nothing, so there is no second glow on top of
	// the first.
	if(active == (shinyFX.Get() != nullptr))
		return;
	if(!active) {
		// Only a flag is set here, and the removal is left to the effect itself.
		shinyFX->triggerDestroy = true;
		return;
	}
	shinyFX = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
	shinyFX->Create(GLOW_SIZE, GLOW_INTENSITY);
	shinyFX->SetScaleSpeed(1.5f);
	shinyFX->SetBaseScale(0.2f);
	shinyFX->object->SetParent(tile->object);
	shinyFX->object->SetPosition(height / 2, height / 2, 0);
}

void ComponentSpecial::UpdateCooldown() {
	if(!isActiveSkill)
		return;
	const int cooldown = buildingData->GetModifiedSpecialCooldown();
	// Update comes here every frame, and this spares setting and measuring the text while the
	// number stays the same.
	if(cooldown == visualCooldown)
		return;
	visualCooldown = cooldown;
	tile->SetVariation(cooldown > 0);
	UpdateContent();
	UpdateShinyFX(cooldown == 0);
}

void ComponentSpecial::Update(float seconds) {
	BaseComponent::Update(seconds);
	UpdateCooldown();
}

void ComponentSpecial::Toggle() {
	// The special switches first, since the stored selection, the icon, the description and the
	// dots are all read from its new state.
	special->Toggle();
	// The building keeps its own record of the choice for each slot, which has to match the
	// special's.
	buildingData->specialFunctionSelected[static_cast<size_t>(slot)] = special->selected;
	specialIcon->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/" + special->GetIconFileString()));
	UpdateContent();
	Play(SFX::WUUMP_1);
}

void ComponentSpecial::OnEventReceived(const GameEvent &event) {
	// The building alone isn't enough, as it can have several specials, so the slot must match
	// too. The -1 matches no slot.
	if(event.eventObject.Get<BuildingData>() != buildingData.get() || event.eventObjectOpt.Number(-1) != slot)
		return;
	// Activating redraws nothing here: a changed cooldown is noticed by UpdateCooldown in a later
	// Update.
	if(event.eventType == EventType::GAME_EVENT_TOGGLE_SPECIAL)
		Toggle();
	else if(event.eventType == EventType::GAME_EVENT_ACTIVATE_SPECIAL_EVENT)
		special->OnActivate();
}

void ComponentSpecial::Show() {
	BaseComponent::Show();
	if(button)
		button->Show();
}

void ComponentSpecial::Hide() {
	BaseComponent::Hide();
	if(button)
		button->Hide();
}
