#pragma once

#include "engine/Behaviour.h"

#include <string>

// A text that pops up, sways, rises and fades, for what the player has just gained. It goes by itself.
class TextFX : public Behaviour {
public:
	void Create(const std::string &text, float size);
	void SetTextMode(float seconds, float speed);
	// From above what the next step costs, which the player reads meanwhile.
	void RiseAbove(const SceneObject &price);
	void SetTextDelay(float delay) { textDelay = delay; }
	void Update(float seconds) override;

private:
	float DistanceToScreen() const;

	Handle<SceneObject> textObject;
	float width = 0;
	float textSpeed = 80;
	float maxTextTimer = 2.5f;
	float textTimer = 2.5f;
	float textDelay = 0;
};
