#include "ui/quests/MenuQuests.h"

#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "shell/PrefabFactory.h"

static const TemplateOf<MenuQuests> TEMPLATE(PrefabFactory::MENU_QUESTS);

void MenuQuests::InitComponents() {
	ScrollableMenu::InitComponents();
	AddNewQuests();
}

// The challenges have a tab of their own.
bool MenuQuests::ShowsQuest(const QuestData &quest) const {
	return quest.questType != QuestType::DAILY_CHALLENGE && quest.questType != QuestType::SUPER_TRADER_CHALLENGE;
}
