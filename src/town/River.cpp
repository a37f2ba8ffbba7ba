#include "town/River.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>
#include <cmath>

static constexpr float SECONDS_PER_SPARKLE = 0.125f;
static constexpr float SPARKLE_SECONDS = 2, FADE_SECONDS = 0.5f;
static constexpr int LEFT_BANK = 50, RIGHT_BANK = 1480;
static constexpr float CLOSEST = 50;

void River::Create() {
	riverFlow = Elements::AddSprite(object, "GFX/Tileset/common/map_river_01", {0, 0, 4});
	riverShore = Elements::AddSprite(object, "GFX/Tileset/common/map_river_02", {0, 0, 2});
}

// A new sparkle keeps its distance from the others by going to the other side.
void River::AddSparkle() {
	Chance &chance = Chance::Looks();
	float x = chance.Whole(LEFT_BANK, RIGHT_BANK);
	const float y = chance.Real(50, 200), scale = 0.5f + chance.Real(0.1f, 0.4f);
	const auto isClose = [&](const WaterFX &other) { return std::abs(other.waterGO->Position().x - x) < CLOSEST; };
	if(std::ranges::any_of(waterParticles, isClose))
		x = RIGHT_BANK - x;
	SceneObject *sparkle = Elements::AddSprite(object, "GFX/Tileset/common/effects_water_sparcle_01", {x, y, 1}, scale);
	sparkle->GetSprite().SetAlpha(0);
	waterParticles.push_back({sparkle});
}

void River::Update(float seconds) {
	Behaviour::Update(seconds);
	shoreAnim += seconds;
	riverShore->GetSprite().SetAlpha(0.75f + 0.25f * std::sin(shoreAnim));
	const float shimmer = std::sin(0.25f * shoreAnim);
	riverFlow->GetSprite().SetColor({0.9f + 0.1f * shimmer, 0.95f + 0.05f * shimmer, 1, 1});
	const float flow = 0.07f + 0.07f * std::sin(0.73f * shoreAnim), shore = 0.05f + 0.05f * std::cos(shoreAnim);
	riverFlow->SetScale(1, 1 + flow, 1);
	riverFlow->SetPosition(0, -105 * flow, 4);
	riverShore->SetScale(1, 1 + shore, 1);
	riverShore->SetPosition(0, -120 * shore, 2);

	if(Game().IsPaused())
		return;
	waterParticleSpawnTimer -= seconds;
	if(waterParticleSpawnTimer < 0) {
		AddSparkle();
		waterParticleSpawnTimer += SECONDS_PER_SPARKLE;
	}
	// They drift down the river and towards its middle.
	std::erase_if(waterParticles, [&](WaterFX &sparkle) {
		const Vector3 place = sparkle.waterGO->Position();
		const float speed = place.y < 75 || place.y > 175 ? 15 : 25;
		sparkle.waterGO->SetPosition(place.x - speed * seconds, place.y + (place.y > 125 ? -4 : 4) * seconds, place.z);
		const float alpha = std::min(sparkle.animT, SPARKLE_SECONDS - sparkle.animT);
		sparkle.waterGO->GetSprite().SetAlpha(std::clamp(alpha, 0.f, FADE_SECONDS));
		sparkle.animT += seconds;
		if(sparkle.animT <= SPARKLE_SECONDS)
			return false;
		sparkle.waterGO->Destroy();
		return true;
	});
}
