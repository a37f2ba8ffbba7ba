/*
 * Holds the size, touch depth and number of one tile, and lets derived tiles extend how these are
 * set.
 */
#pragma once

#include "engine/Behaviour.h"

// A tile of a grid list.
class BaseItem : public Behaviour {
public:
	virtual void Create(float newWidth, float newHeight, float touchDepth) {
		width = newWidth;
		height = newHeight;
		touchZ = touchDepth;
	}
	virtual void SetID(int newID) { id = newID; }
	virtual int GetID() const { return id; }

	float touchZ = 0;
	float width = 0;
	float height = 0;
	int id = 0;
};
