#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

#include <string>

class ComponentText;

// The achievements of the statue that is looked at. Those of statues still to come are shown, but dimmed.
class MenuComponentAchievements : public MenuBaseComponent {
public:
	void UpdateComponents() override;
	void Update(float seconds) override;

private:
	bool IsLocked() const;
	void AddTiles();
	void AddTitle();
	std::string GetTitle() const;

	Handle<ComponentText> title;
	// The statue, 1 to 5.
	int visualStatue = 0;
	bool visualLocked = false;
};
