#pragma once

#include "engine/Handle.h"

// A card and the number of an employee's training cards that are not yet spent. It hides while there are none.
class TrainingCount {
public:
	void Create(SceneObject *parent, float z, float iconScale, float numberX, float fontSize);
	void Show(int cards);

private:
	Handle<SceneObject> icon, number;
	int visualTrainingPoints = -1;
};
