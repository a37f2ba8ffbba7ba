#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentBaseItemList;
class ComponentDonation;
class ComponentMultilineText;

// Chooses the look of the statue and takes donations for the one that is looked at.
class MenuComponentStatueSelection : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void UpdateComponents() override;
	void OnObjectClicked(SceneObject *tile) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void AddGrid();
	void Refresh();
	void UpdateDonation();
	void SelectStatue(int number);
	void Donate(int statue);

	Handle<ComponentBaseItemList> itemList;
	Handle<ComponentDonation> donation;
	Handle<ComponentMultilineText> subText;
};
