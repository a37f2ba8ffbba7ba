#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

#include <memory>

class HeroData;

// The section with the list.
class MenuComponentHeroList : public MenuBaseComponent {
public:
	void AddComponents() override;

	std::shared_ptr<HeroData> focus;
};
