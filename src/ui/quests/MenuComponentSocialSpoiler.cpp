#include "ui/quests/MenuComponentSocialSpoiler.h"

#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"

static const TemplateOf<MenuComponentSocialSpoiler> TEMPLATE(PrefabFactory::MENU_COMPONENT_SOCIAL_SPOILER);

void MenuComponentSocialSpoiler::AddComponents() {
	const Handle<ComponentMultilineText> teaser
		= PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	teaser->Create(GetText("DAILY_CHALLENGE_SPOILER"), 28, width - 2 * spacer, scale);
	AddRow(teaser);
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(GetText("DAILY_CHALLENGES"), 35, spacer);
	AddRow(headline);
}
