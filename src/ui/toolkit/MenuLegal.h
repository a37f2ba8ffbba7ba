#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

// Asks the player to accept terms and privacy policy before he starts.
class MenuLegal : public StaticOverlayMenu {
public:
	void InitComponents() override;
};
