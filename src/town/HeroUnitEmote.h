#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"

class HeroData;
enum class Emote;

// The bubble over a hero's head. It goes by itself.
class HeroUnitEmote : public Behaviour {
public:
	void CreateEmote(Emote emote, bool isPositive, HeroData *hero);
	void SetOpacity(float alpha);
	void SetVisible(bool visible);
	void ForceRemove() { duration = maxDuration; }
	// Seconds from now on.
	void SetLifeTime(float seconds) { maxDuration = duration + seconds; }
	float GetLifeTime() const { return maxDuration - duration; }
	void Update(float seconds) override;

private:
	// The record of the one who thinks; it outlives the bubble.
	HeroData *heroData = nullptr;
	Handle<SceneObject> bubble, content;
	float duration = 0;
	float maxDuration = 3.5f;
};
