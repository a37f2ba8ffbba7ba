#pragma once

#include "engine/Behaviour.h"

// The bridge to a chat platform, whose edition is switched off.
class VorlindsApi : public Behaviour {
public:
	bool privacyAccepted = false;
};
