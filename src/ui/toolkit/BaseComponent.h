#pragma once

#include "engine/Behaviour.h"

class MenuBaseComponent;

// A row inside a section: text, buttons, a slider, a grid... Rows have a Create of their own.
class BaseComponent : public Behaviour {
public:
	virtual float GetHeight() const { return 0; }
	virtual void Show() {}
	virtual void Hide() {}

	Handle<MenuBaseComponent> menuComponentParent;
};
