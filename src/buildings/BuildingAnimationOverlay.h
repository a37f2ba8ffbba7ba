#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

#include <vector>

class BuildingData;
class ToggleSpritePrefab;
struct BuildingAnimation;

// What moves on some buildings: hammer, gears, flag, bubbling lava and playing goblins.
class BuildingAnimationOverlay : public Behaviour {
public:
	void Create(BuildingData *building);
	void Update(float seconds) override;

private:
	bool MayPlay() const;
	void StartPass();

	// The building that it hangs on outlives it.
	BuildingData *buildingData = nullptr;
	const BuildingAnimation *animation = nullptr;
	std::vector<Handle<ToggleSpritePrefab>> strips;
	size_t current = 0;
	double toggleDT = 0;
	float nextAnimationDelay = 0;
};
