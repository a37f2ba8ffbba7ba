#pragma once

#include "engine/Behaviour.h"

#include <vector>

class CurrencyFX;

// A fountain of icons for something that the player has earned: the more, the faster and the denser. The amount is credited
// elsewhere; the fountain goes by itself when its last icon has faded.
class CurrencySpawn : public Behaviour {
public:
	// The icons hang on the layer, if there is one, beside the fountain. The multiplier stretches the time.
	void Create(SceneObject *layer, int amount, float iconSize, float timeMultiplier);
	void SetVisible(bool visible);
	void Update(float seconds) override;

protected:
	// So much is left (at least): so many icons show so much of it.
	struct Tick {
		int left, icons, counted;
	};
	virtual float Interval(int amount) const = 0;
	virtual Tick NextTick(int left) const = 0;
	virtual Handle<CurrencyFX> MakeIcon() const = 0;
	// How far to the side an icon may start, as one of several of a tick.
	virtual float Scatter(int amount, int ofTick) const = 0;

private:
	void Spawn(int ofTick);

	Handle<SceneObject> parentLayer;
	std::vector<Handle<CurrencyFX>> icons;
	int total = 0;
	int spawned = 0;
	float size = 1;
	float interval = 0;
	float timer = 0;
};
