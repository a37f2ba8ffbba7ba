#pragma once

#include "engine/Handle.h"
#include "engine/Vector.h"

class EmployeeData;
class LevelPrefab;

// The level on the portrait of a card. It swells when a new one is reached.
class EmployeeCardBadge {
public:
	// It hangs by its upper right corner.
	void Create(SceneObject *card, const EmployeeData &employee, Vector2 corner);
	void Show(int level);
	void Celebrate() { levelUpStatusValue = 1; }
	// How much everything that celebrates is swollen now.
	float Update(float seconds);

private:
	Handle<LevelPrefab> levelText;
	Vector2 place;
	float levelUpStatusValue = 0;
};
