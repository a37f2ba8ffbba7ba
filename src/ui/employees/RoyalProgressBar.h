#pragma once

#include "engine/Handle.h"

class EmployeeData;

// How far a royal employee has come towards the next level. Nobody else has one.
class RoyalProgressBar {
public:
	// Lies at the foot of a square portrait of that width.
	void Create(SceneObject *parent, const EmployeeData &employee, float portraitWidth, float inset, float height);
	void Update(const EmployeeData &employee);

private:
	Handle<SceneObject> fill;
	float spacer = 0;
	float width = 0;
	float height = 0;
	int visualRoyalProgress = -1;
};
