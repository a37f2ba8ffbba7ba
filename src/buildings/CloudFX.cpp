#include "buildings/CloudFX.h"

#include "buildings/BuildingData.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

static const TemplateOf<CloudFX> TEMPLATE(PrefabFactory::CLOUD_FX);

static constexpr float FIRST_SCALE = 0.05f;
static constexpr float GROWTH = 0.5f;
static constexpr float DRIFT = 0.1f;

static float Random(int range) {
	return Chance::Looks().Whole(0, range);
}

void CloudFX::Create(const BuildingData *parent, CloudFXMode mode) {
	std::string picture = "GFX/Buildings/common/" + parent->cloudFxFileName;
	if(parent->cloudFxVariations > 1)
		picture += std::to_string(Chance::Looks().Range(1, parent->cloudFxVariations + 1));
	object->GetSprite().SetPicture(SpriteResourceManager::Load(picture));
	object->SetScale(FIRST_SCALE, FIRST_SCALE, 1);
	cloudSpeed = 75 + Random(50);
	cloudTimer = 2 + Random(100) / 100;
	moveXTo = Random(50) - 25;
	moveYTo = -50;
	if(mode == NORMAL)
		return;
	cloudSpeed = 5;
	moveYTo = Random(50) - 25;
	maxScale = 2.5f;
	cloudTimer = 6 + Random(100) / 100;
}

void CloudFX::Update(float seconds) {
	Behaviour::Update(seconds);
	if(Game().IsPaused())
		return;
	const Vector3 place = object->Position();
	const float dx = moveXTo * seconds * DRIFT, dy = moveYTo * seconds * DRIFT;
	object->SetPosition(place.x + dx, place.y + dy + cloudSpeed * seconds, place.z);
	moveXTo -= dx;
	moveYTo -= dy;
	const float scale = std::min(object->Scale().x + GROWTH * seconds, maxScale);
	object->SetScale(scale, scale, 1);
	object->GetSprite().SetAlpha(std::clamp(cloudTimer, 0.f, 1.f));
	cloudTimer -= seconds;
	if(cloudTimer < 0)
		object->Destroy();
}
