#include "ui/toolkit/TextFX.h"

#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<TextFX> TEMPLATE(PrefabFactory::TEXT_FX);

static constexpr float FONT_SIZE = 37;
// It appears and fades in so long each.
static constexpr float EDGE_SECONDS = 0.5f;
static constexpr float SWAY = 30;
static constexpr float SWAY_SPEED = 3;

void TextFX::Create(const std::string &text, float size) {
	textObject = Elements::AddText(object, text, {0, 0, 0}, {.size = FONT_SIZE * size, .alignment = TextAlignment::CENTER,
		.face = {1, 0.953f, 0.698f, 0.5f}, .outline = {0, 0, 0, 0.5f}});
	width = Elements::TextWidth(*textObject);
	textObject->SetScale(0, 0, 1);
}

void TextFX::SetTextMode(float seconds, float speed) {
	maxTextTimer = textTimer = seconds;
	textSpeed = speed;
}

void TextFX::RiseAbove(const SceneObject &price) {
	static constexpr float SIZE = 0.9f, HEIGHT = 40, CLOSE_BUTTON = 90;
	SetTextMode(1.25f, 45);
	object->SetParent(price.Parent());
	object->SetScale(SIZE, SIZE, 1);
	object->SetPosition(price.Position() + Vector3{-SIZE * (width / 2 + SWAY) - CLOSE_BUTTON, HEIGHT, -0.5f});
}

// Near the edge of the screen it moves in, so that all of it can be read.
float TextFX::DistanceToScreen() const {
	const float scale = object->WorldScale().x, middle = object->WorldPosition().x;
	const float half = std::min((width / 2 + SWAY) * scale, Screen::Width() / 2);
	return (std::clamp(middle, half, Screen::Width() - half) - middle) / scale;
}

void TextFX::Update(float seconds) {
	Behaviour::Update(seconds);
	if(textDelay > 0) {
		textDelay -= seconds;
		return;
	}
	const float age = maxTextTimer - textTimer;
	const float x = age >= EDGE_SECONDS ? SWAY * std::sin(SWAY_SPEED * (age - EDGE_SECONDS)) : 0;
	textObject->SetPosition(x + DistanceToScreen(), textObject->Position().y + textSpeed * seconds, 0);
	const float appearing = std::min(age / EDGE_SECONDS, 1.f);
	textObject->SetScale(appearing * Elements::TEXT_SCALE, appearing * Elements::TEXT_SCALE, 1);
	const float fading = std::clamp(textTimer / EDGE_SECONDS, 0.f, 1.f);
	textObject->AddText().SetAlpha(std::min(age + EDGE_SECONDS, fading));
	textTimer -= seconds;
	if(textTimer < 0)
		object->Destroy();
}
