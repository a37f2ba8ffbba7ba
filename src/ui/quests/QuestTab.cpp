#include "ui/quests/QuestTab.h"

#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "ui/quests/MenuComponentQuest.h"

#include <algorithm>

static constexpr float INITIAL_HEIGHT = 800;

bool QuestTab::AddNewQuests() {
	const size_t known = boxes.size();
	for(const std::shared_ptr<QuestData> &quest : Quests().slots) {
		const bool isShown = std::ranges::any_of(boxes, [&](const auto &box) { return box->questData == quest; });
		if(isShown || quest->isFinished || !ShowsQuest(*quest))
			continue;
		const auto box = PrefabFactory::Create<MenuComponentQuest>(PrefabFactory::MENU_COMPONENT_QUEST);
		box->questData = quest;
		box->CreateWithBox(this, MenuBaseComponent::MENU_SCROLL_ALPHA_BOX, INITIAL_HEIGHT);
		InsertComponent(box, PlaceOfNew(*quest));
		boxes.push_back(box);
	}
	return boxes.size() > known;
}

void QuestTab::RemoveFinishedQuests() {
	std::erase_if(boxes, [](const Handle<MenuComponentQuest> &box) {
		if(box->questData->isFinished)
			box->PrepareRemove();
		return box->questData->isFinished;
	});
}

void QuestTab::Update(float seconds) {
	ScrollableMenu::Update(seconds);
	isOpen = true;
	RemoveFinishedQuests();
	if(AddNewQuests())
		OnNewQuest();
}
