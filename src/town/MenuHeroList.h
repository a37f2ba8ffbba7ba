#pragma once

#include "ui/toolkit/StaticOverlayMenu.h"

#include <memory>

class HeroData;

// All heroes in town.
class MenuHeroList : public StaticOverlayMenu {
public:
	// The one to begin with, or none.
	std::shared_ptr<HeroData> focus;
};
