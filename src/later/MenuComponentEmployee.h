#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// The staff of a building. Until it is built the section never shows.
class MenuComponentEmployee : public MenuBaseComponent {
public:
	void UpdateComponents() override { requestHideMe = true; }
};
