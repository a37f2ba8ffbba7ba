#pragma once

#include "engine/Behaviour.h"

#include <vector>

class Building;
class TiledBar;

// Offers a building's event: a button over it, and a ring of sparkles around all heroes that it will reach.
class BuildingSpecialActivate : public Behaviour {
public:
	// Reaches this far from the middle of the ring, before bonuses.
	static constexpr float DEFAULT_SPECIAL_ACTIVATION_RANGE = 436.8f;

	void Create(Building *parent);
	// Leaves within a second: the ring spreads if the event was fired, and collapses if not.
	void TriggerRemove(bool isFired);
	void SetVisible(bool visible);
	void Dispose();
	void Update(float seconds) override;

private:
	void PlaceBar();
	void PlaceRing();

	Handle<Building> parentBuilding;
	Handle<TiledBar> specialBar;
	std::vector<Handle<SceneObject>> fxList;
	float width = 0;
	float currentY = 0;
	float currentScale = 0;
	float duration = 0;
	bool activated = false;
};
