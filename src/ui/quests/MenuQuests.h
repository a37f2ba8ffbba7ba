#pragma once

#include "ui/quests/QuestTab.h"

// The quests, with the mission that the story has given last.
class MenuQuests : public QuestTab {
public:
	void InitComponents() override;

protected:
	bool ShowsQuest(const QuestData &quest) const override;
	int PlaceOfNew(const QuestData &) const override { return 0; }
};
