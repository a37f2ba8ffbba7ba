#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// The section with the ladder.
class MenuComponentDailyChallengeRewardList : public MenuBaseComponent {
public:
	void AddComponents() override;
};
