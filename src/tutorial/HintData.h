#pragma once

#include "engine/Record.h"
#include "tutorial/HintType.h"

#include <string>

// One tip of the unicorn, and how often the player has had it.
class HintData : public Record {
public:
	// It may still come: it wasn't shown too often, and the player hasn't done yet what it asks.
	bool IsOpen() const { return done < maxDone && showCount < maxShowCount; }
	bool MayShowHint() const { return IsOpen() && cooldownTime >= maxCooldownTime; }

	HintType hintType = HintType::HINT_MAX_HINT;
	std::string text;
	int showCount = 0;
	int maxShowCount = 0;
	int done = 0;
	int maxDone = 0;
	// Seconds between two showings, and since the last one.
	float maxCooldownTime = 0;
	float cooldownTime = 0;
};
