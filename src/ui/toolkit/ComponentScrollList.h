#pragma once

#include "town/InputControlElement.h"
#include "ui/toolkit/BaseComponent.h"

#include <vector>

// A list that scrolls in a window between a title and a footer. The first element stands lowest.
class ComponentScrollList : public BaseComponent, public InputControlElement {
public:
	float GetHeight() const override { return windowHeight + 2 * BAND; }
	void Update(float seconds) override;

	bool OnClick(float, float) override { return true; }
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float dx, float dy, float dt) override;
	bool OnPinchZoom(float, float, float) override { return true; }

protected:
	// Title and footer, which overhang the elements that scroll under them.
	static constexpr float BAND = 108, OVERHANG = 16;
	static constexpr float ROW = 108, GAP = 16, STEP = ROW + GAP;

	void CreateWindow(float newWidth, float touchScale, float touchDepth);
	void AddElement(SceneObject *element);
	// A blue frame around one of them.
	void Highlight(size_t index);
	// Begins with the neighbour above it.
	void ScrollTo(size_t index);

	std::vector<Handle<SceneObject>> elementList;
	float width = 0;

private:
	void AddArea(float middleY, float height, float z, bool isBand);
	float UsedHeight() const { return GAP + static_cast<float>(elementList.size()) * STEP; }

	Handle<SceneObject> scrollArea, scrollAnker;
	float windowHeight = 0;
	// From 0, the top of the list.
	float scrollOffsetY = 0;
	// In units a frame.
	float scrollSpeed = 0;
	float scrollFrame = 0;
};
