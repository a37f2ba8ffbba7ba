#pragma once

#include "engine/Behaviour.h"

// One icon of a fountain: it pops up, rises, drifts and fades.
class CurrencyFX : public Behaviour {
public:
	void Create(float push, float newSize);
	void Update(float seconds) override;

protected:
	struct Flight {
		const char *picture;
		int slowest, speedRange;
		float shortest;
		int durationRange;
		float fadeSeconds, fadeFactor;
		bool spins;
	};
	virtual const Flight &GetFlight() const = 0;

private:
	float size = 1;
	float scale = 0;
	float speed = 0;
	float timer = 0;
	float turn = 0;
	float moveXTo = 0;
};

class DiamondFX : public CurrencyFX {
	const Flight &GetFlight() const override;
};

class HonorFX : public CurrencyFX {
	const Flight &GetFlight() const override;
};
