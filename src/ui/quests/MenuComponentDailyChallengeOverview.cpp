#include "ui/quests/MenuComponentDailyChallengeOverview.h"

#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/quests/Medals.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentSpacer.h"
#include "ui/toolkit/ComponentText.h"

#include <ranges>

static const TemplateOf<MenuComponentDailyChallengeOverview> TEMPLATE(
	PrefabFactory::MENU_COMPONENT_DAILY_CHALLENGE_OVERVIEW);

static constexpr float PICTURE_SCALE = 1.5f;
static constexpr Color INK{0.1f, 0.1f, 0.1f, 1};

void MenuComponentDailyChallengeOverview::AddComponents() {
	const Handle<ComponentSpacer> gap = PrefabFactory::Create<ComponentSpacer>(PrefabFactory::COMPONENT_SPACER);
	gap->Create(spacer);
	AddRow(gap);
	for(const Medal &medal : std::views::reverse(MEDALS)) {
		const Handle<ComponentMultilineText> text
			= PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
		text->CreateWithImage(GetText(medal.description), 30, width - 2 * spacer, spacer / 2,
			medal.picture, PICTURE_SCALE, INK);
		AddRow(text);
		if(medal.headline)
			AddHeadline(GetText(medal.headline), 34, 1.5f * spacer);
	}
	AddHeadline(GetText("AWARDS_OVERVIEW"), 40, spacer);
}

void MenuComponentDailyChallengeOverview::AddHeadline(const std::string &text, float fontSize, float x) {
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(text, fontSize, spacer);
	AddRow(headline, x);
}
