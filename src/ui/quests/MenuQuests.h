#pragma once

#include "shell/GameEventReceiver.h"
#include "shell/OfferType.h"
#include "ui/quests/QuestTab.h"

class MenuComponentSpecialOffer;

// The treasure room, the current quests, and one offer at most: the one that runs for a time, or a second goblin when there
// is no room for another chest.
class MenuQuests : public QuestTab, public GameEventReceiver {
public:
	void InitComponents() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

protected:
	bool ShowsQuest(const QuestData &quest) const override;
	int PlaceOfNew(const QuestData &) const override;
	void OnNewQuest() override;

private:
	void AddSpecialOffer(int position, UniqueOfferType type);
	bool IsOfferOver() const;

	Handle<MenuComponentSpecialOffer> specialOffer;
};
