#pragma once

#include "engine/Record.h"

// One achievement, as far as a button asks for it.
class AchievementData : public Record {
public:
	int statueLevel = 0;
	bool achieved = false;
	int honorPoints = 0;
};
