#include "ui/toolkit/MenuComponentLegal.h"

#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/MissingHeight.h"

static const TemplateOf<MenuComponentLegal> TEMPLATE(PrefabFactory::MENU_COMPONENT_LEGAL);

static constexpr float FONT_SIZE = 42;

void MenuComponentLegal::AddComponents() {
	// On wider screens everything gets a little smaller.
	const float missing = MissingHeight();
	baseComponentSpacer = spacer;
	spacer -= 8 * missing;
	const float fontSize = FONT_SIZE - 20 * missing;
	const auto addButtons = [&](int count, float size) {
		const auto row = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
		row->Create(this, count, size, width - 2 * spacer, spacer, scale);
		return row;
	};
	const Handle<ComponentFullButton> accept = addButtons(1, fontSize);
	accept->AddButton(EventType::GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY, 0, GetText("ACCEPT_AND_CONFIRM"), true, false);
	AddRow(accept, spacer);
	const Handle<ComponentFullButton> pages = addButtons(2, 0.75f * fontSize);
	pages->AddNeutralButton(EventType::GAME_EVENT_SHOW_PRIVACY, 0, GetText("PRIVACY"));
	pages->AddNeutralButton(EventType::GAME_EVENT_SHOW_TERMS, 0, GetText("TERMS"));
	AddRow(pages, spacer);
	const auto request = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	request->CreateWithImage(GetText("ASK_FOR_ACCEPT_PRIVACY_AND_TERMS"), 0.8f * fontSize, width,
		spacer, "Tutorial/speaker_unicorn_agb", 1, {0.1f, 0.1f, 0.1f, 0.9f}, 0.5f);
	AddRow(request, spacer);
}
