#include "ui/toolkit/GoldFX.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

static const TemplateOf<GoldFX> TEMPLATE(PrefabFactory::GOLD_FX);

static constexpr float FIRST_SCALE = 0.05f;
static constexpr float GROWTH = 4;
static constexpr float FADE_SECONDS = 0.5f;
static constexpr float SPIN_GROWTH = 3.5f;
static constexpr float PUSH = 5;

GoldFX *GoldFX::Take(std::vector<Handle<GoldFX>> &pool, SceneObject *layer) {
	const auto unused = std::ranges::find_if(pool, [](const Handle<GoldFX> &effect) { return effect->markedAsUnused; });
	if(unused != pool.end())
		return *unused;
	const auto fresh = PrefabFactory::Create<GoldFX>(PrefabFactory::GOLD_FX);
	fresh->object->SetParent(layer);
	pool.push_back(fresh);
	return fresh;
}

void GoldFX::CreateGold() {
	object->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/Buildings/common/goldfx44"));
}

void GoldFX::CreateLove() {
	object->GetSprite().SetPicture(SpriteResourceManager::Load("GFX/Heroes/icon_hud_heart_44"));
}

static float Random(int range) {
	return Chance::Looks().Whole(0, range);
}

void GoldFX::SetupForCityMap(float push) {
	Start(350 + Random(100), 1 + Random(50) / 100, push);
}

void GoldFX::SetupForLove() {
	Start(75 + Random(25), 1.25f + Random(25) / 100, 0);
}

void GoldFX::SetupForShop(float push) {
	Start(250 + Random(50), 1 + Random(50) / 100, push);
}

void GoldFX::Start(float speed, float duration, float push) {
	goldSpeed = speed;
	goldTimer = duration;
	goldRotate = Random(5);
	moveXTo = PUSH * push;
	scale = FIRST_SCALE;
	animationDone = markedAsUnused = false;
	object->SetScale(scale, scale, 1);
	object->GetSprite().SetColor({1, 1, 1, 1});
	object->SetActive(true);
}

void GoldFX::Update(float seconds) {
	Behaviour::Update(seconds);
	if(animationDone)
		return;
	const Vector3 &place = object->Position();
	object->SetPosition(place.x + moveXTo * seconds, place.y + goldSpeed * seconds, place.z);
	moveXTo -= moveXTo * seconds;
	goldRotate += SPIN_GROWTH * seconds;
	object->SetFlip(object->Flip() + goldRotate);
	scale = std::min(scale + GROWTH * seconds, 1.f);
	object->SetScale(scale, scale, 1);
	if(goldTimer < FADE_SECONDS)
		object->GetSprite().SetAlpha(std::max(goldTimer / FADE_SECONDS, 0.f));
	goldTimer -= seconds;
	if(goldTimer < 0) {
		animationDone = true;
		object->SetActive(false);
	}
}
