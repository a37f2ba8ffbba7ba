#pragma once

#include "ui/toolkit/BaseComponent.h"

// An empty row.
class ComponentSpacer : public BaseComponent {
public:
	void Create(float s) { height = s; }
	float GetHeight() const override { return height; }

	float height = 0;
};
