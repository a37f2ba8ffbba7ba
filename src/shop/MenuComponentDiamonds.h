#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentBaseItemList;
class ItemDiamondsSale;

// The packs of diamonds. Below them there is a button while payments of an earlier day wait for their answer.
class MenuComponentDiamonds : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;
	void OnObjectClicked(SceneObject *object) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void ShowRestoreButton(bool isShown);

	Handle<ComponentBaseItemList> itemListComponent;
	bool showRestoreButton = false;
};
