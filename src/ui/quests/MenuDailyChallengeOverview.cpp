#include "ui/quests/MenuDailyChallengeOverview.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/quests/MenuComponentDailyChallengeOverview.h"

static const TemplateOf<MenuDailyChallengeOverview> TEMPLATE(PrefabFactory::MENU_DAILY_CHALLENGE_OVERVIEW);

void MenuDailyChallengeOverview::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const auto section
		= PrefabFactory::Create<MenuComponentDailyChallengeOverview>(PrefabFactory::MENU_COMPONENT_DAILY_CHALLENGE_OVERVIEW);
	section->CreateWithBox(this, MenuBaseComponent::MENU_GOBLIN_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
