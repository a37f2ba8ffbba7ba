#include "town/UnicornDust.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

static const TemplateOf<UnicornDust> TEMPLATE(PrefabFactory::UNICORN_DUST);

static constexpr float FIRST_SCALE = 0.1f;

void UnicornDust::Create() {
	Chance &chance = Chance::Looks();
	object->GetSprite().SetPicture(SpriteResourceManager::Load(
		GameManager::WINTER_MAP ? "GFX/Recruiter/unicorn_run_dust_snow" : "GFX/Recruiter/unicorn_run_dust"));
	object->SetScale(FIRST_SCALE, FIRST_SCALE, 1);
	cloudSpeed = static_cast<float>(75 + chance.Range(0, 10));
	cloudTimer = 3 + chance.Whole(0, 100) * 0.01f;
	moveXTo = static_cast<float>(150 + chance.Range(0, 100));
}

void UnicornDust::Update(float seconds) {
	Behaviour::Update(seconds);
	const Vector3 place = object->Position();
	object->SetPosition(place.x + moveXTo * 0.25f * seconds, place.y + (cloudSpeed + moveYTo * 0.1f) * seconds, place.z);
	moveXTo -= 0.1f * moveXTo * seconds;
	moveYTo -= 0.1f * moveYTo * seconds;
	const float scale = std::min(object->Scale().x + 0.5f * seconds, 1.f);
	object->SetScale(scale, scale, 1);
	object->GetSprite().SetAlpha(std::clamp(cloudTimer, 0.f, 1.f));
	cloudTimer -= 2 * seconds;
	if(cloudTimer < 0)
		object->Destroy();
}
