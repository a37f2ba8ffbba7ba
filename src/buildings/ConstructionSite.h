#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

#include <string>
#include <vector>

// Stones rain and dust rises where a building grows out of a ruin.
class ConstructionSite : public Behaviour {
public:
	void Create(const std::string &ruinPath);
	void SetVisible(bool visible);
	void Update(float seconds) override;
	// From -1, when the first stone falls, over 0, when the building begins to grow, to 1, when it stands.
	float GetStatus() const { return status; }
	// The building stands and the dust has settled.
	bool IsCleared() const { return status >= 1 && stones.empty() && clouds.empty(); }

private:
	void DropStone();
	void RaiseDust(float x, float y);

	Handle<SceneObject> ruin;
	std::vector<Handle<SceneObject>> stones, clouds;
	float status = -1;
	float stoneSpawnDelay = 0;
	bool isVisible = true;
};
