#include "shop/MenuComponentOfferSpoiler.h"

#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"

static const TemplateOf<MenuComponentOfferSpoiler> TEMPLATE(PrefabFactory::MENU_COMPONENT_OFFER_SPOILER);

void MenuComponentOfferSpoiler::SetInfo(const char *titleKey, const char *descriptionKey) {
	header = titleKey;
	desc = descriptionKey;
}

void MenuComponentOfferSpoiler::AddComponents() {
	const Handle<ComponentMultilineText> teaser =
		PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	teaser->Create(GetText(desc), 28, width - 2 * spacer, 1);
	AddRow(teaser);
	const Handle<ComponentText> title = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	title->Create(GetText(header), 35, scale);
	AddRow(title);
}
