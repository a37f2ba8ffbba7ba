#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

// The box beside the unicorn, as full as its stock of food.
class UnicornFeeder : public Behaviour {
public:
	void Create();
	void SetVisible(bool visible);
	void Update(float seconds) override;

private:
	void UpdateFill(int food);

	Handle<SceneObject> boxFill, boxNumber;
	int visualFood = -1;
};
