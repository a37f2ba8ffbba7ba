#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

// Tells, after a while, that a tap goes on. It pulses.
class TabToContinue : public Behaviour {
public:
	void Create(float newDelay);
	void Remove();
	void Update(float seconds) override;

private:
	Handle<SceneObject> headerText;
	float delay = 0;
	float status = 0;
	float shownSeconds = 0;
	bool fadeOut = false;
};
