#pragma once

#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentDropdown;

// The rows of the settings dialog: volumes, language, notifications, who made the game, and the way out.
class MenuComponentConfig : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void OnEventReceived(const GameEvent &event) override;

private:
	void AddVolume(const char *key, float volume, EventType event);
	void AddLanguages();

	Handle<ComponentDropdown> languageSelection;
	float fontSize = 0;
	float rowHeight = 0;
};
