#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <memory>

class ComponentFullButton;
class ComponentQuest;
class QuestData;

// The box of a quest: its title, its card, and below them what the player can do with it now.
class MenuComponentQuest : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void UpdateHeight() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	// The quest is finished: the box folds up, and its menu removes it. Honour flies off before that.
	void PrepareRemove();

	// Set before the box is made.
	std::shared_ptr<QuestData> questData;

private:
	enum class Action { NONE, FINISH, START, TRY_AGAIN, WAIT, COLLECT };

	Action GetAction() const;
	void ShowAction(Action newAction);
	void AddStartButtons(ComponentFullButton &row) const;
	void AddCard(size_t position);
	void RequestStart();
	void BuySuperTraderStart();
	void StartQuest();
	void ChangeDifficulty();

	Handle<ComponentQuest> card;
	// The lowest row, where there is one.
	Handle<ComponentFullButton> buttons;
	Action action = Action::NONE;
	int visualSeconds = 0;
};
