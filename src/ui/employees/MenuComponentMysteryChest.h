#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentMultilineText;

// The mystery box. While the player fills it with training cards, the section tells what he will get for them.
class MenuComponentMysteryChest : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Show() override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void AddButtons();
	void UpdateText();
	void SetFilling(bool isFilling);
	void Start();
	void Open();
	void Tell(const char *key) const;

	Handle<ComponentMultilineText> infoText;
};
