#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

// Where the royal courier takes what this building makes. Only shown while he works in the castle.
class MenuComponentAutoMove : public MenuBaseComponent {
public:
	void UpdateComponents() override;
};
