#include "ui/quests/MenuSocial.h"

#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<MenuSocial> TEMPLATE(PrefabFactory::MENU_SOCIAL);

static constexpr float INITIAL_HEIGHT = 400;

void MenuSocial::InitComponents() {
	ScrollableMenu::InitComponents();
	AddSection(PrefabFactory::MENU_COMPONENT_LEVEL_INFO, MenuBaseComponent::MENU_WOODEN_SCROLL_BOX);
	AddNewQuests();
	if(Player().GetCityLevel() >= QuestManager::DAILY_CHALLENGE_MIN_LEVEL)
		AddSection(PrefabFactory::MENU_COMPONENT_DAILY_CHALLENGE_STATUS, MenuBaseComponent::MENU_WOODEN_SCROLL_BOX);
	else
		AddSection(PrefabFactory::MENU_COMPONENT_SOCIAL_SPOILER, MenuBaseComponent::MENU_WOODEN_BOX);
}

void MenuSocial::AddSection(const char *prefab, const char *box) {
	const Handle<MenuBaseComponent> section = PrefabFactory::Create<MenuBaseComponent>(prefab);
	section->CreateWithBox(this, box, INITIAL_HEIGHT);
	AddComponent(section);
}

bool MenuSocial::ShowsQuest(const QuestData &quest) const {
	return quest.questType == QuestType::DAILY_CHALLENGE || quest.questType == QuestType::SUPER_TRADER_CHALLENGE;
}

// Right below the level stands the trader when the tab opens, and later the challenge of a new day.
int MenuSocial::PlaceOfNew(const QuestData &quest) const {
	return (quest.questType == QuestType::SUPER_TRADER_CHALLENGE) == isOpen ? 2 : 1;
}
