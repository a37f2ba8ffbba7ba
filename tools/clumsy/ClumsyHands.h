#pragma once

#include "engine/Vector.h"

#include <random>
#include <vector>

// Several fingers that touch the screen without sense: taps, double taps, rests, drags that may end beside the screen,
// pinches, and the back key; now and then a mouse. Half of the taps go to something that takes them.
class ClumsyHands {
public:
	explicit ClumsyHands(unsigned seed) : chance(seed) {}
	// What the fingers do before the next frame.
	void Move();
	// Lifts all fingers.
	void Lift();
	int Below(int number) { return int(chance() % unsigned(number)); }
	bool OneIn(int number) { return Below(number) == 0; }
	// Half of the time anywhere, otherwise at something that takes taps, a button most likely.
	Vector2 PlaceToTap();

private:
	struct Finger {
		// 0 is the mouse.
		int id;
		Vector2 from, to;
		// Until it touches, and from then until it leaves.
		int wait, frames;
		int frame = 0;
	};
	Vector2 AnyPlace(float beside);
	Vector2 PlaceOfButton();
	void Touch(Vector2 from, Vector2 to, int wait, int frames);
	void StartGesture();
	static void Report(const Finger &finger, Vector2 place);

	std::mt19937 chance;
	std::vector<Finger> fingers;
	int lastId = 0;
};
