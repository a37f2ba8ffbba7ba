#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

class Building;

// The sign that bobs over a building that runs out of goods.
class BuildingWarning : public Behaviour {
public:
	void Create(Building *parent);
	// 0 none, 1 little stock, 2 empty.
	void SetWarningLevel(int level);
	void SetVisible(bool visible);
	// Whether a tap at this place of the map means the sign.
	bool IsMeant(float x, float y) const;
	void Update(float seconds) override;

private:
	bool MayShow() const;

	Handle<Building> parentBuilding;
	Handle<SceneObject> warning;
	double animationT = 0;
	float aside = 0;
	int warnLevel = -1;
	float warningScale = 0;
	float warningTargetScale = 0;
	float secondsInPlace = 0;
};
