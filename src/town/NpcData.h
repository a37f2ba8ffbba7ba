#pragma once

#include "engine/Handle.h"
#include "engine/Record.h"
#include "engine/Vector.h"

class HeroUnit;

enum class NPCStyle { CAT_BABY, THIEF };

// A street character: a kitten or the thief.
class NpcData : public Record {
public:
	NPCStyle npcStyle = NPCStyle::CAT_BABY;
	// The walking sprite.
	Handle<HeroUnit> unit;
	// Tile the sprite walks to (tile units).
	Vector2 nextWayPoint;
	// Intermediate target.
	Vector2 preDestinationPosition;
	Vector2 destinationPosition;
	// The intermediate target comes first.
	bool hasPreDestinationPosition = false;
	// Sprite position in map-local design pixels, copied when saving.
	float positionX = 0;
	float positionY = 0;
	// Sprite facing, copied when saving (0 down, 1 up, 2 right, 3 left).
	int direction = 0;
	// Seconds the character stands still.
	float pauseMovement = 0;
	// Seconds since the kitten was last tapped.
	float lastActionTime = 0;
	// Kitten colour step, 0 to 6 (0 = natural colours).
	int catColor = 0;
};
