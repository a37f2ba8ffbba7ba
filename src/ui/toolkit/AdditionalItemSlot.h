#pragma once

#include "engine/Behaviour.h"
#include "shell/EventType.h"

#include <memory>

class BuildingData;
class PurchaseDefaultButton;
class TutorialPointer;

// The cell with a plus at the end of a building's grid: a button that sells the next slot. The story's pointing hand may
// stand over it.
class AdditionalItemSlot : public Behaviour {
public:
	void Create(EventType event, BuildingData *building, int level, int slotPrice, int rp, float width, float height,
		float touchScale, float touchDepth);
	void Hide();
	void Show();
	void Update(float seconds) override;

	// The building has reached the level that the slot needs.
	bool isAvailable = false;

private:
	bool IsPointedAt() const;

	std::shared_ptr<BuildingData> buildingData;
	Handle<PurchaseDefaultButton> button;
	Handle<TutorialPointer> tutorialPointer;
	EventType eventType = EventType::NONE;
	int price = 0;
	float width = 0;
	float height = 0;
};
