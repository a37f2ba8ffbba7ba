#pragma once

#include "engine/Behaviour.h"

class HeroData;

// Five slots with what a hero wants most, and how he feels about getting it.
class HeroNeedBar : public Behaviour {
public:
	void CreateNeedBar(HeroData *hd, float itemSize, float spacer);
};
