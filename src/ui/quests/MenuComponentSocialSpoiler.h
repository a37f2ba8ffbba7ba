#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// Tells of the daily challenge while the town is too small for it.
class MenuComponentSocialSpoiler : public MenuBaseComponent {
public:
	void AddComponents() override;
};
