#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// The request, the two pages to read, and the button to accept them. The game goes on loading once the section is gone.
class MenuComponentLegal : public MenuBaseComponent {
public:
	void AddComponents() override;
};
