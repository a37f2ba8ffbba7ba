#pragma once

#include "engine/Vector.h"

#include <map>
#include <string>

class HeroData;

// Looks for states that a game must never get into, whatever the player does. A finding throws std::runtime_error.
class TownWatch {
public:
	// At least once a second of play.
	void Look(float seconds);
	// The town is on screen, nothing lies over it, and time runs.
	static bool IsInTown();
	// What holds the player back from the town.
	static std::string WhatIsOpen();

private:
	struct Stay {
		Vector2 place;
		float seconds = 0;
	};
	void LookAtMoney() const;
	void LookAtHero(const HeroData &hero, Stay &stay, float seconds) const;

	// By the heroes' ids.
	std::map<int, Stay> stays;
};
