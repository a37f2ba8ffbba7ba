#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"

#include <vector>

class MenuBaseComponent;

// A menu: a stack of sections, one below the other, under one holder. Sections come, go and hide while it lives.
class BaseMenu : public Behaviour {
public:
	// The gap above each section.
	static constexpr float SPACE_Y = 24;

	struct ComponentListStruct {
		Handle<MenuBaseComponent> component;
		float y = 0;
		float height = 0;
	};

	virtual void Create(float touchDepth);
	void Update(float seconds) override;
	virtual void AddComponent(MenuBaseComponent *component);
	virtual void InsertComponent(MenuBaseComponent *component, int position);
	virtual void RemoveComponent(MenuBaseComponent *component);
	// Stacks the sections anew after one has changed its height. Hidden ones take no room.
	virtual void UpdateHeight();
	// The concrete menu makes its sections here.
	virtual void InitComponents() {}
	// Takes everything off the event bus and the touch dispatcher; the owner destroys the object.
	virtual void Hide();
	virtual void Show();

	Handle<SceneObject> contentHolder;
	std::vector<ComponentListStruct> componentList;
	float contentHeight = 0;
	float contentY = 0;
	Vector3 contentPosition;
	float scale = 1;
	// Touch areas of sections lie right behind this depth.
	float touchBaseZ = 0;
	// What sections may fill.
	float width = 0;
	float upperHudHeight = 0;
	float lowerHudHeight = 0;
};
