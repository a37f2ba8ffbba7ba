#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// The achievements below the statue. Until they are built the section never shows.
class MenuComponentAchievements : public MenuBaseComponent {
public:
	void CreateAchievementsWithBox(BaseMenu *menu, const std::string &box, float h, int) { CreateWithBox(menu, box, h, true); }
	void UpdateComponents() override { requestHideMe = true; }
};
