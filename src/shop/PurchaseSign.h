#pragma once

#include "engine/Behaviour.h"

// Turns over the whole game while a purchase for money is under way, and takes every touch. It gives up after a while, so
// that a lost answer blocks nobody.
class PurchaseSign : public Behaviour {
public:
	static Handle<PurchaseSign> Show();
	void Update(float seconds) override;

private:
	Handle<SceneObject> veil;
	Handle<SceneObject> icon;
	float shownFor = 0;
};
