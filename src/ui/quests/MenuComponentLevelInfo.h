#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

#include <cstdint>

class ComponentMultilineText;
class ComponentProgressBar;
class ComponentText;

// The level of the town, and how far it is to the next one. Experience that comes in meanwhile is counted up.
class MenuComponentLevelInfo : public MenuBaseComponent {
public:
	void AddComponents() override;
	void Update(float seconds) override;

private:
	void ShowLevel();
	void PassLevels();
	void ShowXP();

	Handle<ComponentText> levelText;
	Handle<ComponentMultilineText> nextLevelText;
	Handle<ComponentProgressBar> bar;
	int visualLevel = 0;
	// Within that level, and what it needs.
	int64_t visualXP = 0, visualMaxXP = 0;
	int64_t visualTotalXP = 0;
};
