#include "ui/toolkit/ShinyFX.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<ShinyFX> TEMPLATE(PrefabFactory::SHINY_FX);

static constexpr float BREATH = 0.15f;
static constexpr float TURN_SPEED = 15;

void ShinyFX::Create(float size, float intensity) {
	object->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/HeroCard/FX_shine_5"));
	object->GetSprite().SetAlpha(intensity);
	baseTargetScale = size;
	SetBaseScale(0.5f);
}

// It has this size at once, so that nobody sees it whole before it grows.
void ShinyFX::SetBaseScale(float part) {
	baseScale = baseTargetScale * part;
	object->SetScale(baseScale, baseScale, 1);
}

void ShinyFX::SetLifeTime(float seconds) {
	lifeTime = seconds;
	hasLifeTime = true;
}

void ShinyFX::SetVisible(bool visible) {
	object->SetActive(visible);
}

void ShinyFX::Update(float seconds) {
	Behaviour::Update(seconds);
	animationT += seconds;
	const bool isOver = hasLifeTime && animationT > lifeTime;
	const float step = scaleSpeed * seconds;
	baseScale = isOver ? std::max(baseScale - step, 0.f) : std::min(baseScale + step, baseTargetScale);
	if(triggerDestroy || (isOver && baseScale <= 0)) {
		object->Destroy();
		return;
	}
	const float scale = baseScale * (1 + BREATH * std::sin(animationT));
	object->SetScale(scale, scale, 1);
	object->SetTurn(object->Turn() + TURN_SPEED * seconds);
}
