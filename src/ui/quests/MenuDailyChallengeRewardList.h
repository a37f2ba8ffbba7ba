#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

// The ladder of the daily challenge: who stands where today, and what each place wins.
class MenuDailyChallengeRewardList : public StaticOverlayMenu {
public:
	void InitComponents() override;
};
