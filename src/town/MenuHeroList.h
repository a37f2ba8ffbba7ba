#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

#include <memory>

class HeroData;

// All heroes in town, as they are when the list is opened.
class MenuHeroList : public StaticOverlayMenu {
public:
	void InitComponents() override;

	// The one to begin with, or none.
	std::shared_ptr<HeroData> focus;
};
