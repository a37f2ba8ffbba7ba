#pragma once

#include "engine/Behaviour.h"

class BuildingData;

// All about a building on one card.
class BuildingCard : public Behaviour {
public:
	void SetBuyOption(int) {}
	void SetOnMapOption() {}
	void Create(BuildingData *) {}
};
