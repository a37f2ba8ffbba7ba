#pragma once

#include "engine/Behaviour.h"

// Darkens the whole screen behind something that wants all attention. It catches no touches.
class VisualBlockingLayer : public Behaviour {
public:
	void Create(float zOrder);
	void SetAlpha(float alpha);

private:
	Handle<SceneObject> layer;
};
