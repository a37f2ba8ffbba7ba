#include "engine/Chance.h"

#include <initializer_list>

Chance &Chance::Rules() {
	static Chance rules;
	return rules;
}

Chance &Chance::Looks() {
	static Chance looks;
	return looks;
}

// Spreads a small seed over all bits, so that neighbouring seeds give unlike games.
static uint64_t Scramble(uint64_t &seed) {
	uint64_t bits = seed += 0x9e3779b97f4a7c15;
	bits = (bits ^ (bits >> 30)) * 0xbf58476d1ce4e5b9;
	bits = (bits ^ (bits >> 27)) * 0x94d049bb133111eb;
	return bits ^ (bits >> 31);
}

void Chance::Seed(uint64_t seed) {
	for(Chance *stream : {&Rules(), &Looks()})
		for(uint64_t &part : stream->state)
			part = Scramble(seed);
}

uint64_t Chance::Next() {
	uint64_t a = state[0];
	const uint64_t b = state[1];
	state[0] = b;
	a ^= a << 23;
	state[1] = a ^ b ^ (a >> 17) ^ (b >> 26);
	return state[1] + b;
}

int Chance::Range(int low, int high) {
	if(high <= low)
		return low;
	const uint64_t span = uint64_t(int64_t(high) - low);
	return int(low + int64_t(((Next() >> 32) * span) >> 32));
}

float Chance::Real(float low, float high) {
	return low + (high - low) * (float(Next() >> 40) / float(1 << 24));
}
