#include "ui/quests/MenuDailyChallengeRewardList.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/quests/MenuComponentDailyChallengeRewardList.h"

static const TemplateOf<MenuDailyChallengeRewardList> TEMPLATE(PrefabFactory::MENU_DAILY_CHALLENGE_REWARD_LIST);

void MenuDailyChallengeRewardList::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const auto section = PrefabFactory::Create<MenuComponentDailyChallengeRewardList>(
		PrefabFactory::MENU_COMPONENT_DAILY_CHALLENGE_REWARD_LIST);
	section->CreateWithBox(this, MenuBaseComponent::MENU_HERO_LIST_BOX, INITIAL_HEIGHT);
	AddComponent(section);
}
