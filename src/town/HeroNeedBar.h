#pragma once

#include "engine/Behaviour.h"
#include "engine/Color.h"

class HeroData;
enum class HeroNeed;

// Five slots with what a hero wants most, and how he feels about getting it.
class HeroNeedBar : public Behaviour {
public:
	void CreateNeedBar(HeroData *hero, float itemSize, float spacer);

private:
	// Returns the colour of its tile.
	Color AddNeed(HeroData *hero, HeroNeed need, float x, float size);
};
