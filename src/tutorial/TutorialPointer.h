#pragma once

#include "engine/Behaviour.h"

// The story's pointing hand. It bobs where the player should tap next, and shows only while that can be tapped.
class TutorialPointer : public Behaviour {
public:
	// What the hand belongs to.
	enum PointerLocation {
		CITY,
		HUD_UNICORN_FETCH,
		SHOP,
		EMPLOYEES,
		BOTTOM_BAR,
		EMPLOYEE_CARD,
		TREASURE_ITEM,
		TUTORIAL_DIALOG,
	};

	// Whoever asks for the hand then hangs it over its target; ui/toolkit/TutorialHand does it in one go.
	void Create(float rot, PointerLocation location);
	// It shrinks and is gone; out of sight at once.
	void TriggerRemoveMe();
	void Update(float seconds) override;

private:
	bool CheckVisibleCondition() const;
	void ComeIntoView(float seconds);

	Handle<SceneObject> arrow;
	PointerLocation pointerLocation = CITY;
	// How far the hand has grown, from 0 to 1.
	float arrowStatus = 0;
	double arrowTimer = 0;
	bool moveOut = false;
	bool wasSeen = false;
};
