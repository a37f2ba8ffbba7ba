#pragma once

#include "ui/toolkit/ScrollableMenu.h"

#include <vector>

class MenuComponentQuest;
class QuestData;

// A tab with the boxes of current quests. While it is open, new ones come in and finished ones go.
class QuestTab : public ScrollableMenu {
public:
	void Update(float seconds) override;

protected:
	virtual bool ShowsQuest(const QuestData &quest) const = 0;
	// Where the box of a new quest goes, from the top.
	virtual int PlaceOfNew(const QuestData &quest) const = 0;
	// While the player looks on.
	virtual void OnNewQuest() {}
	// Makes the boxes that are missing, and says whether there were any.
	bool AddNewQuests();

	// The player sees the tab; before that it is being made.
	bool isOpen = false;

private:
	void RemoveFinishedQuests();

	std::vector<Handle<MenuComponentQuest>> boxes;
};
