#include "ui/toolkit/ComponentScrollList.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MissingHeight.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

// Just behind the frame of the box.
static constexpr float BAND_Z = 0.15f;
// On a tall screen.
static constexpr float WINDOW = 1080;

void ComponentScrollList::CreateWindow(float newWidth, float touchScale, float touchDepth) {
	width = newWidth;
	windowHeight = WINDOW - 880 * MissingHeight();
	AddArea(BAND + windowHeight / 2, windowHeight, 1.05f, false);
	AddArea(GetHeight() + OVERHANG / 2 - BAND / 2, BAND + OVERHANG, BAND_Z, true);
	AddArea(BAND / 2 - OVERHANG / 2, BAND + OVERHANG, BAND_Z, true);
	scrollArea = SceneObject::Create("Rows");
	scrollArea->SetParent(object);
	scrollAnker = SceneObject::Create("Anchor");
	scrollAnker->SetParent(object);
	scrollAnker->SetPosition(0, BAND, 1);
	Game().GetInputControlManager()->Register(this, scrollAnker, width * touchScale,
		windowHeight * touchScale, touchDepth);
}

void ComponentScrollList::AddArea(float middleY, float height, float z, bool isBand) {
	Elements::AddArea(object, {width / 2, middleY, z}, width + 2 * OVERHANG, height,
		isBand ? Color{0.5f, 0.32f, 0.2f, 1} : Color{0.25f, 0.16f, 0.1f, 1});
}

void ComponentScrollList::AddElement(SceneObject *element) {
	element->SetParent(scrollArea);
	element->SetPosition(0, UsedHeight(), 0);
	elementList.push_back(element);
}

void ComponentScrollList::Highlight(size_t index) {
	const auto frame = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	frame->Create({"HUD/default_blue_bar"}, width + 8, ROW + 8);
	frame->object->SetParent(elementList[index]);
	frame->object->SetPosition(-4, -4, 0.04f);
}

void ComponentScrollList::ScrollTo(size_t index) {
	scrollOffsetY = static_cast<float>(elementList.size() - index) * STEP - 2 * STEP;
}

bool ComponentScrollList::OnMove(float, float dy, float) {
	scrollSpeed = InputControlManager::invertYAxis ? -dy : dy;
	scrollFrame = 0;
	return true;
}

// Elements that are out of sight aren't drawn.
void ComponentScrollList::Update(float seconds) {
	BaseComponent::Update(seconds);
	const float hidden = std::max(UsedHeight() - windowHeight, 0.f);
	scrollSpeed *= KeepPace(scrollFrame, seconds);
	scrollOffsetY = std::clamp(scrollOffsetY + scrollSpeed, 0.f, hidden);
	scrollSpeed *= std::pow(std::max(1 - seconds, 0.f), 3.f);
	const float y = windowHeight - UsedHeight() + scrollOffsetY;
	scrollArea->SetPosition(0, BAND + y, 1);
	for(size_t i = 0; i < elementList.size(); ++i) {
		const float bottom = y + GAP + static_cast<float>(i) * STEP;
		elementList[i]->SetActive(bottom + ROW > 0 && bottom < windowHeight);
	}
}
