#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// Chooses the dungeons that a farm refills by itself. Until it is built the section never shows.
class MenuComponentAutoMove : public MenuBaseComponent {
public:
	void UpdateComponents() override { requestHideMe = true; }
};
