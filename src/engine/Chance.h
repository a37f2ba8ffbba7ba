#pragma once

#include <cstdint>

// A stream of chance that repeats from its seed. There are two: one decides the game, the other only looks and sounds
// (sparkles, smoke, voices, music order), so that a new effect never changes a game.
class Chance {
public:
	static Chance &Rules();
	static Chance &Looks();
	static void Seed(uint64_t seed);

	// A whole number from low up to, not including, high. An empty range gives its lower end.
	int Range(int low, int high);
	// The same, to reckon on with.
	float Whole(int low, int high) { return static_cast<float>(Range(low, high)); }
	// Whether something happens whose chance is from 0 to 1, in steps of a hundredth.
	bool Happens(float chance) { return chance * 100 > Whole(0, 100); }
	// A real number, evenly spread from low to high.
	float Real(float low, float high);

private:
	uint64_t Next();
	uint64_t state[2] = {1, 2};
};
