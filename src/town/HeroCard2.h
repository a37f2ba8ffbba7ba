#pragma once

#include "engine/Behaviour.h"

class HeroData;

// A hero on a card: portrait, level, purse and wishes, as they are when the card is made.
class HeroCard2 : public Behaviour {
public:
	void Create(HeroData *hero);
	// As it lies on the screen.
	float GetWidth() const;
	float GetHeight() const;
	float GetCardScale() const { return cardScaler; }

private:
	void AddPortrait(HeroData *hero);
	void AddTexts(HeroData *hero);
	void AddGold(HeroData *hero);
	void AddGlow(float x, float y, float z, float size, float intensity);

	Handle<SceneObject> heroCardHolder;
	float cardScaler = 1;
};
