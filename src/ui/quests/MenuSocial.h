#pragma once

#include "ui/quests/QuestTab.h"

// How the town stands beside others: its level, the challenges, and the medal won in them.
class MenuSocial : public QuestTab {
public:
	void InitComponents() override;

protected:
	bool ShowsQuest(const QuestData &quest) const override;
	int PlaceOfNew(const QuestData &quest) const override;

private:
	void AddSection(const char *prefab, const char *box);
};
