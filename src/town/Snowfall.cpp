#include "town/Snowfall.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "town/CityMapManager.h"
#include "town/SnowFX.h"

#include <algorithm>

static constexpr float FIRST_SNOW_SECONDS = 15;

void Snowfall::Create(float width, float height) {
	mapWidth = width;
	mapHeight = height;
	SetSnowMode(true);
	snowChangeTimer += FIRST_SNOW_SECONDS;
}

void Snowfall::SetSnowMode(bool isSnowing) {
	Chance &chance = Chance::Looks();
	snowMode = isSnowing;
	snowChangeTimer = static_cast<float>(isSnowing ? chance.Range(20, 40) : chance.Range(10, 30));
	snowMaxIntensity = chance.Whole(30, 70) * 0.001f;
}

void Snowfall::AddFlake() {
	Chance &chance = Chance::Looks();
	const Handle<SnowFX> flake = PrefabFactory::Create<SnowFX>(PrefabFactory::SNOW_FX);
	flake->Create(chance.Whole(-20, 20), chance.Whole(45, 55) * 0.01f, chance.Range(0, 4));
	flake->object->SetParent(object);
	flake->object->SetPosition(chance.Real(0, mapWidth), chance.Real(0.2f * mapHeight, mapHeight),
		CityMapManager::OBJECT_Z - 1);
	snowParticles.push_back(flake);
}

void Snowfall::Update(float seconds) {
	Behaviour::Update(seconds);
	if(Game().IsPaused())
		return;
	snowChangeTimer -= seconds;
	if(snowMode) {
		snowParticleSpawnTimer -= seconds;
		if(snowParticleSpawnTimer < 0) {
			AddFlake();
			snowParticleSpawnTimer += std::max(2 * seconds, snowMaxIntensity);
		}
	}
	if(snowChangeTimer < 0)
		SetSnowMode(!snowMode);
	std::erase(snowParticles, nullptr);
}
