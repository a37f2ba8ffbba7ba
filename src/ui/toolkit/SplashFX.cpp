#include "ui/toolkit/SplashFX.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

static const TemplateOf<SplashFX> TEMPLATE(PrefabFactory::SPLASH_FX);

static constexpr float FIRST_SIZE = 0.4f;

void SplashFX::Create(float duration, float size) {
	maxDuration = duration;
	maxScale = size;
	object->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/HUD/splash"));
	object->SetScale(FIRST_SIZE * size, FIRST_SIZE * size, 1);
}

void SplashFX::Update(float seconds) {
	Behaviour::Update(seconds);
	status = std::min(status + seconds, maxDuration);
	if(status >= maxDuration) {
		object->Destroy();
		return;
	}
	const float left = (maxDuration - status) / maxDuration;
	const float scale = maxScale * (FIRST_SIZE + (1 - FIRST_SIZE) * (1 - left * left));
	object->SetScale(scale, scale, 1);
	object->GetSprite().SetAlpha(left * left);
}
