#pragma once

#include "engine/Behaviour.h"

// A tile of a grid list.
class BaseItem : public Behaviour {
public:
	virtual void Create(float w, float h, float touchDepth) {
		width = w;
		height = h;
		touchZ = touchDepth;
	}
	virtual void SetID(int newID) { id = newID; }
	virtual int GetID() const { return id; }

	float touchZ = 0;
	float width = 0;
	float height = 0;
	int id = 0;
};
