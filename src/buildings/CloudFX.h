#pragma once

#include "engine/Behaviour.h"

class BuildingData;

// A puff of smoke over a building at work, or fog over graves. It goes by itself.
class CloudFX : public Behaviour {
public:
	enum CloudFXMode { NORMAL, GRAVEYARD };

	void Create(const BuildingData *parent, CloudFXMode mode);
	void Update(float seconds) override;

private:
	float maxScale = 1;
	float cloudSpeed = 0;
	float cloudTimer = 0;
	float moveXTo = 0;
	float moveYTo = 0;
};
