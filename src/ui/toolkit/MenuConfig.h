#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

// The settings dialog.
class MenuConfig : public StaticOverlayMenu {
public:
	void InitComponents() override;
};
