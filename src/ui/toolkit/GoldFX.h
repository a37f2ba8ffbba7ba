#pragma once

#include "engine/Behaviour.h"

#include <vector>

// A coin or a heart that pops up, spins, rises and fades. It belongs to whoever made it; a finished one can fly again.
class GoldFX : public Behaviour {
public:
	// One of these that has finished, or a new one on that layer.
	static GoldFX *Take(std::vector<Handle<GoldFX>> &pool, SceneObject *layer);
	void CreateGold();
	void CreateLove();
	// Starts a flight. A push sideways dies away on the way.
	void SetupForCityMap(float push);
	void SetupForLove();
	void SetupForShop(float push);
	void Update(float seconds) override;

	bool animationDone = false;
	// Set by an owner who keeps finished ones for later.
	bool markedAsUnused = false;

private:
	void Start(float speed, float duration, float push);

	float goldSpeed = 0;
	float goldTimer = 0;
	// Degrees a frame.
	float goldRotate = 0;
	float moveXTo = 0;
	float scale = 0;
};
