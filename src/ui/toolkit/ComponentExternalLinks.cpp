/*
 * Lays out two picture buttons from the left with a wrapped text to their right. Create measures
 * the text first, because the row's height and the places of text and buttons depend on it. Show
 * and Hide pass on to the buttons and leave the text as it is.
 */
#include "ui/toolkit/ComponentExternalLinks.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>

static const TemplateOf<ComponentExternalLinks> TEMPLATE(PrefabFactory::COMPONENT_EXTERNAL_LINKS);

static constexpr float BUTTON_SIZE = 168;
static constexpr float LOGO_SCALE = 0.65f;
// Like the other buttons of the settings, behind a question that lies over them.
static constexpr float TOUCH_Z = InputControlManager::CONFIG_SELECTION_Z + 1;

// Create reads this table with the index of a button, so it needs an entry for every element of
// buttons. The order is that on screen, from the left.
static constexpr struct {
	const char *logo;
	EventType event;
} LINKS[] = {{"GFX/HUD/social_logo", EventType::GAME_EVENT_SHOW_EXTERNAL_SOCIAL},
	{"GFX/HUD/community_logo", EventType::GAME_EVENT_SHOW_EXTERNAL_COMMUNITY}};

void ComponentExternalLinks::Create(float width, float letterSize, float margin, float touchScale) {
	// Room for two buttons, each followed by a margin: a margin of 20 gives 376.
	const float textX = 2 * (margin + BUTTON_SIZE);
	headerText = Elements::AddText(object, "", {0, 0, 0}, {.size = letterSize, .alignment = TextAlignment::TOP_LEFT,
		.face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.4f, 0.4f, 0.4f, 0.75f},
		.prefab = PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, .wrapWidth = width - 2 * margin - textX});
	SetText(GetText("EXTERNAL_LINK_TEXT"));
	// A short text still leaves room for the buttons. Both hang from the top: at a height of 200
	// the text starts at 200 and the buttons lie at 32.
	height = std::max(Elements::TextHeight(*headerText), BUTTON_SIZE);
	headerText->SetPosition(textX, height, -0.1f);

	for(size_t i = 0; i < buttons.size(); ++i) {
		buttons[i] = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
		DefaultButton &button = *buttons[i];
		button.object->SetParent(object);
		button.object->SetPosition((margin + BUTTON_SIZE) * static_cast<float>(i), height - BUTTON_SIZE, -0.1f);
		SceneObject *background = Elements::AddSprite(button.object, "GFX/HUD/button_brown_focus_168x168", {0, 0, -0.1f});
		Elements::AddSprite(background, LINKS[i].logo, {BUTTON_SIZE / 2, BUTTON_SIZE / 2, -0.1f}, LOGO_SCALE);
		button.CreateDynamic(background, BUTTON_SIZE, BUTTON_SIZE, touchScale, TOUCH_Z, 2);
		button.SetClickEvent(LINKS[i].event);
		button.AddSwitchableComponent(background);
	}
}

void ComponentExternalLinks::SetText(const std::string &text) {
	headerText->AddText().SetText(text);
}

void ComponentExternalLinks::Show() {
	for(const Handle<DefaultButton> &button : buttons)
		button->Show();
}

void ComponentExternalLinks::Hide() {
	for(const Handle<DefaultButton> &button : buttons)
		button->Hide();
}
