#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

#include <vector>

class Building;
class TextFX;

// Numbers that rise from a building when it gains experience.
class BuildingXp : public Behaviour {
public:
	void Create(Building *parent);
	void SpawnXp(int xp);
	void SetVisible(bool visible);
	void Update(float seconds) override;

private:
	Handle<Building> parentBuilding;
	std::vector<Handle<TextFX>> xpFXList;
};
