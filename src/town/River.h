#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

#include <vector>

// The river through the land: it breathes and glitters.
class River : public Behaviour {
public:
	void Create();
	void Update(float seconds) override;

private:
	struct WaterFX {
		Handle<SceneObject> waterGO;
		float animT = 0;
	};
	void AddSparkle();

	Handle<SceneObject> riverFlow, riverShore;
	std::vector<WaterFX> waterParticles;
	float waterParticleSpawnTimer = -1.25f;
	double shoreAnim = 0;
};
