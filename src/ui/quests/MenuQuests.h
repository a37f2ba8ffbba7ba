#pragma once

#include "ui/quests/QuestTab.h"

// The treasure room and the current quests.
class MenuQuests : public QuestTab {
public:
	void InitComponents() override;

protected:
	bool ShowsQuest(const QuestData &quest) const override;
	int PlaceOfNew(const QuestData &) const override { return 1; }
};
