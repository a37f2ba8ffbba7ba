#include "ui/toolkit/CurrencyFX.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"

#include <algorithm>

static const TemplateOf<DiamondFX> DIAMOND(PrefabFactory::DIAMOND_FX);
static const TemplateOf<HonorFX> HONOR(PrefabFactory::HONOR_FX);

static constexpr float FIRST_SCALE = 0.05f;
static constexpr float GROWTH = 2;
static constexpr float PUSH = 5;
static constexpr float SPIN_GROWTH = 3.5f;

const CurrencyFX::Flight &DiamondFX::GetFlight() const {
	static constexpr Flight FLIGHT{"GFX/HUD/diamond", 125, 50, 1, 50, 0.5f, 2, true};
	return FLIGHT;
}

const CurrencyFX::Flight &HonorFX::GetFlight() const {
	static constexpr Flight FLIGHT{"GFX/HUD/honor_64", 115, 10, 1.25f, 25, 0.75f, 1.5f, false};
	return FLIGHT;
}

void CurrencyFX::Create(float push, float newSize) {
	const Flight &flight = GetFlight();
	Chance &chance = Chance::Looks();
	object->GetSprite().SetPicture(SpriteResourceManager::Load(flight.picture));
	object->SetScale(FIRST_SCALE, FIRST_SCALE, 1);
	size = newSize;
	scale = FIRST_SCALE;
	speed = static_cast<float>(flight.slowest + chance.Range(0, flight.speedRange));
	timer = flight.shortest + chance.Whole(0, flight.durationRange) / 100;
	turn = chance.Whole(0, 5);
	moveXTo = PUSH * push;
}

void CurrencyFX::Update(float seconds) {
	Behaviour::Update(seconds);
	const Flight &flight = GetFlight();
	const Vector3 &place = object->Position();
	object->SetPosition(place.x + moveXTo * seconds, place.y + speed * seconds, place.z);
	moveXTo -= moveXTo * seconds;
	if(flight.spins) {
		turn += SPIN_GROWTH * seconds;
		object->SetFlip(object->Flip() + turn);
	}
	scale = std::min(scale + GROWTH * seconds, size);
	object->SetScale(scale, scale, 1);
	if(timer < flight.fadeSeconds)
		object->GetSprite().SetAlpha(std::max(flight.fadeFactor * timer, 0.f));
	timer -= seconds;
	if(timer < 0)
		object->Destroy();
}
