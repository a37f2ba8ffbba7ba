#include "town/SnowFX.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<SnowFX> TEMPLATE(PrefabFactory::SNOW_FX);

static constexpr int SMALL_PICTURE = 2;

void SnowFX::Create(float push, float newSize, int picture) {
	Chance &chance = Chance::Looks();
	object->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/Tileset/winter/snow_" + std::to_string(picture + 1)));
	object->SetScale(0, 0, 1);
	snowSpeed = static_cast<float>(55 + chance.Range(0, 10));
	snowTimer = 6 + chance.Whole(0, 50) * 0.02f;
	snowRotate = chance.Whole(0, 5);
	size = picture == SMALL_PICTURE ? newSize + 0.15f : newSize;
	moveXTo = 5 * push;
}

void SnowFX::Update(float seconds) {
	Behaviour::Update(seconds);
	if(Game().IsPaused())
		return;
	const Vector3 place = object->Position();
	const float sway = std::sin(snowTimer * 2) * snowSpeed * 0.5f;
	object->SetPosition(place.x + (sway + moveXTo) * seconds, place.y - snowSpeed * seconds, place.z);
	moveXTo -= moveXTo * seconds;
	snowRotate += 0.3f * seconds;
	object->SetTurn(object->Turn() + snowRotate);
	scaleValue = std::min(scaleValue + 2 * seconds, size);
	object->SetScale(scaleValue, scaleValue, 1);
	object->GetSprite().SetAlpha(std::clamp(snowTimer * 0.5f, 0.f, 1.f));
	snowTimer -= seconds;
	if(snowTimer < 0)
		object->Destroy();
}
