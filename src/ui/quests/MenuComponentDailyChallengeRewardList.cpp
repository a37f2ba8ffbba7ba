#include "ui/quests/MenuComponentDailyChallengeRewardList.h"

#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/quests/ComponentDailyChallengeRewardList.h"

static const TemplateOf<MenuComponentDailyChallengeRewardList> TEMPLATE(
	PrefabFactory::MENU_COMPONENT_DAILY_CHALLENGE_REWARD_LIST);

void MenuComponentDailyChallengeRewardList::AddComponents() {
	const Handle<ComponentDailyChallengeRewardList> list
		= PrefabFactory::Create<ComponentDailyChallengeRewardList>(PrefabFactory::COMPONENT_DAILY_CHALLENGE_REWARD_LIST);
	list->Create(width - 2 * spacer, scale);
	AddRow(list);
}
