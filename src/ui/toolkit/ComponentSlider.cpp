#include "ui/toolkit/ComponentSlider.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ComponentSlider> TEMPLATE(PrefabFactory::COMPONENT_SLIDER);

static constexpr float SPACER = 16;
static constexpr float FONT_SIZE = 38;
// The knob stops so far before the ends of the bar.
static constexpr float SLIDER_BORDER = 32;
static constexpr float GRAB_DISTANCE = 64;

void ComponentSlider::Create(MenuBaseComponent *section, const std::string &label, float ratio, float width, float height,
		float position, EventType event) {
	sliderWidth = ratio * width;
	barX = width - sliderWidth;
	sliderPosition = position;
	eventType = event;

	slider = Elements::AddSprite(object, "GFX/HUD/volume_toggle_80", {KnobX(), height / 2, -0.1f});
	const float knobScale = height / slider->GetSprite().Size().y;
	slider->SetScale(knobScale, knobScale, 1);
	const auto bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"HUD/volume_bar_96x64"}, sliderWidth, height);
	sliderBar = bar->object;
	sliderBar->SetParent(object);
	sliderBar->SetPosition(barX, 0, 0);
	Elements::AddText(object, label, {0, height / 2, -0.1f}, {.size = FONT_SIZE, .maxWidth = barX - SPACER});
	TakeTouches(section, width, height, 1);
}

float ComponentSlider::KnobX() const {
	return barX + SLIDER_BORDER + (sliderWidth - 2 * SLIDER_BORDER) * sliderPosition;
}

void ComponentSlider::MoveTo(float screenX) {
	const float x = (screenX - sliderBar->WorldPosition().x) / TouchScale();
	sliderPosition = std::clamp((x - SLIDER_BORDER) / (sliderWidth - 2 * SLIDER_BORDER), 0.f, 1.f);
	slider->SetPosition(KnobX(), height / 2, -0.1f);
	GameEventManager::SendEvent(eventType, sliderPosition);
}

bool ComponentSlider::OnPress(float x, float) {
	// A held finger is reported in every frame, always with the place where it began.
	if(clickX == 0 && std::abs(x - slider->WorldPosition().x) < GRAB_DISTANCE)
		clickX = x;
	return true;
}

// A drag beside the knob moves nothing, the menu neither.
bool ComponentSlider::OnMove(float dx, float, float) {
	if(clickX > 0) {
		clickX += dx;
		MoveTo(clickX);
	}
	return true;
}

// The next drag may begin beside the knob, and move before it counts as a press.
bool ComponentSlider::OnMoveStop(float, float) {
	clickX = 0;
	return true;
}

bool ComponentSlider::OnClick(float x, float) {
	MoveTo(x);
	return true;
}
