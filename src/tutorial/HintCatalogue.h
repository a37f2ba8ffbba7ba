#pragma once

#include "tutorial/HintType.h"

// When the unicorn gives a tip by itself: everything that is named here must be so. With nothing named it never does, and
// the tip waits until the game asks for it.
struct HintOccasion {
	int level = 0;
	// The player has more than this.
	int gold = -1;
	// Number of the running quest.
	int quest = -1;
	bool (*test)() = nullptr;

	bool IsNow() const;
};

struct HintRow {
	HintType type;
	const char *text;
	// How often the tip may come, how often the player needs to have done what it asks, and the seconds between two showings.
	int maxShowCount, maxDone;
	float maxCooldownTime;
	HintOccasion occasion = {};
};

// The first tip that fits is given.
extern const HintRow HINTS[static_cast<int>(HintType::HINT_MAX_HINT)];
