#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

#include <vector>

class SnowFX;

// Winter weather: it snows for a while, and then it doesn't.
class Snowfall : public Behaviour {
public:
	// The size of the land under it.
	void Create(float width, float height);
	void SetSnowMode(bool isSnowing);
	void Update(float seconds) override;

private:
	void AddFlake();

	float mapWidth = 0;
	float mapHeight = 0;
	bool snowMode = false;
	float snowChangeTimer = 0;
	float snowParticleSpawnTimer = 0;
	// The shortest time between two flakes.
	float snowMaxIntensity = 0;
	std::vector<Handle<SnowFX>> snowParticles;
};
