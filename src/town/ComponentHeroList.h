#pragma once

#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

#include <vector>

class HeroData;

// The rows of the hero list, which scroll between a title and a footer. The newest hero stands at the top.
class ComponentHeroList : public BaseComponent, public InputControlElement {
public:
	void Create(const HeroData *focus, float w, float sc);
	float GetHeight() const override;
	void Dispose() override;
	void Update(float seconds) override;

	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return true; }

private:
	void AddArea(float middleY, float height, float z, bool isBand);
	void AddTitle();
	void AddFooterLine(const char *key, int gold, float y);
	SceneObject *CreateElement(HeroData *hd);
	float StatusWidth() const;

	Handle<SceneObject> scrollArea, scrollAnker;
	std::vector<Handle<SceneObject>> elementList;
	float width = 0;
	// Of the window, and of all rows.
	float centerMaxHeight = 0, centerUsedHeight = 0;
	// From 0, the top of the list.
	float scrollOffsetY = 0;
	// In units a frame.
	float scrollSpeed = 0;
};
