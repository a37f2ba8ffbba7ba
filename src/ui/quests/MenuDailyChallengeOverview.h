#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

// What the four medals of the daily challenge are worth.
class MenuDailyChallengeOverview : public StaticOverlayMenu {
public:
	void InitComponents() override;
};
