#pragma once

#include "engine/Behaviour.h"

#include <string>
#include <vector>

class ToggleSpritePrefab;

// The background of one cell in a grid. It shrinks a little while the tile on it is held.
class ItemSlot : public Behaviour {
public:
	// Pictures are named without "GFX/HUD/"; an empty name leaves the cell without one.
	void Create(float width, float height, const std::vector<std::string> &variations);
	void SetSprite(int variation);
	// Called in every frame of the hold.
	void OnTouchHold();
	void Update(float seconds) override;

private:
	void ApplyShrink();

	Handle<ToggleSpritePrefab> slotItem;
	float width = 0;
	float height = 0;
	float shrink = 0;
	int onTouchCount = 0;
};
