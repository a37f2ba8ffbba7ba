#pragma once

#include "engine/Handle.h"
#include "engine/Vector.h"

class ItemTreasure;
class PictureSheet;
class SceneObject;

// A goblin of the treasure room. He walks to a chest, sits down beside it and picks the lock; then he waits for somebody to
// look into it.
class TreasureGoblin {
public:
	explicit TreasureGoblin(int newNumber);
	// He sits there already, or comes in from the left.
	void WorkAt(ItemTreasure *tile, bool isThere);
	bool IsAt(const ItemTreasure *tile) const { return place.Get() == tile; }
	void Update(float seconds);

private:
	Vector3 Seat() const;
	void Show(const PictureSheet &sheet, int frame, bool toTheRight = true);
	void Walk(float seconds, float target);
	void PickLock(float seconds);
	void WaitAtOpenChest(float seconds);

	const PictureSheet &walking;
	const PictureSheet &sitting;
	int number;
	Handle<ItemTreasure> place;
	Handle<SceneObject> figure;
	float x = 0;
	float walkTime = 0;
	float sitDownTime = 0;
	// Until he pauses, and until his hands move.
	float pauseTimer = 0, handTimer = 0;
	int hands = 0;
};
