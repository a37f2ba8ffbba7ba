#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

class BuildingData;
class ToggleSpritePrefab;

// Chains and a lock over a building that is closed, or that the player may not use yet.
class BuildingLock : public Behaviour {
public:
	// A dungeon that comes later shows the level it needs.
	void CreateForDungeon(BuildingData *building);
	void CreateForCityBuilding(BuildingData *building, float offsetX, float offsetY, float chainScale);
	void Update(float seconds) override;

private:
	void AddLock(BuildingData *building, float chainScale, float chainX, float chainY);
	bool IsLocked() const;
	void SetStatus(float newStatus);

	// The building that it hangs on outlives it.
	BuildingData *buildingData = nullptr;
	Handle<ToggleSpritePrefab> lock;
	Handle<SceneObject> levelNumber;
	float status = 0;
};
