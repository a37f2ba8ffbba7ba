#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// Chooses the look of the statue and takes donations. Until it is built the section never shows.
class MenuComponentStatueSelection : public MenuBaseComponent {
public:
	void UpdateComponents() override { requestHideMe = true; }
};
