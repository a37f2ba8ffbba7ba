#include "ui/quests/MenuQuests.h"

#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<MenuQuests> TEMPLATE(PrefabFactory::MENU_QUESTS);

static constexpr float INITIAL_HEIGHT = 800;

void MenuQuests::InitComponents() {
	ScrollableMenu::InitComponents();
	const Handle<MenuBaseComponent> treasureRoom = PrefabFactory::Create<MenuBaseComponent>(PrefabFactory::MENU_COMPONENT_TREASURE);
	treasureRoom->CreateWithBox(this, MenuBaseComponent::MENU_STONE_BOX, INITIAL_HEIGHT, true);
	AddComponent(treasureRoom);
	AddNewQuests();
}

// The challenges have a tab of their own.
bool MenuQuests::ShowsQuest(const QuestData &quest) const {
	return quest.questType != QuestType::DAILY_CHALLENGE && quest.questType != QuestType::SUPER_TRADER_CHALLENGE;
}
