/*
 * Shows a two-picture icon beside a label and flips a stored state on a tap. The number of a
 * picture follows the order of adding, so the checked one has to come first to match TICKED and
 * EMPTY.
 */
#include "ui/toolkit/ComponentCheckbox.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

static const TemplateOf<ComponentCheckbox> TEMPLATE(PrefabFactory::COMPONENT_CHECKBOX);

static constexpr float ICON_WIDTH = 64;
static constexpr int TICKED = 0, EMPTY = 1;

void ComponentCheckbox::Create(MenuBaseComponent *section, const std::string &text, float letterSize, float width,
		float margin, bool ticked, EventType enable, EventType disable) {
	status = ticked;
	enableEvent = enable;
	disableEvent = disable;
	iconObject = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	iconObject->Create("GFX/Menu/button_checkbox_checked_64");
	iconObject->AddVariation("GFX/Menu/button_checkbox_empty_64");
	iconObject->SetVariation(status ? TICKED : EMPTY);
	iconObject->object->SetParent(object);
	iconObject->object->SetPosition(ICON_WIDTH / 2, ICON_WIDTH / 2, -0.1f);
	iconObject->object->SetScale(1, 1.09f, 1);
	Elements::AddText(object, text, {ICON_WIDTH + margin, ICON_WIDTH / 2, -0.1f}, {.size = letterSize});
	// The touch area spans the given width at the icon's height, so a tap on the label counts too.
	TakeTouches(section, width, ICON_WIDTH, 1);
}

void ComponentCheckbox::Toggle() {
	status = !status;
	// Event and picture both follow the flipped status: from false to true sends enableEvent and
	// shows picture 0.
	GameEventManager::SendEvent(status ? enableEvent : disableEvent);
	iconObject->SetVariation(status ? TICKED : EMPTY);
}

bool ComponentCheckbox::OnClick(float, float) {
	Toggle();
	return true;
}
