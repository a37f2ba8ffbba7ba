#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// The specials of a building. Until they are built the section never shows.
class MenuComponentSpecial : public MenuBaseComponent {
public:
	void UpdateComponents() override { requestHideMe = true; }
};
