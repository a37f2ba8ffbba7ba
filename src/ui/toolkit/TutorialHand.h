#pragma once

#include "engine/Vector.h"
#include "tutorial/TutorialPointer.h"

// Hangs the story's pointing hand over a part of a menu, and takes it away again.
namespace TutorialHand {
	constexpr float DOWN = 270, UP = 90;

	// Nothing happens while the hand is there.
	void Add(Handle<TutorialPointer> &hand, SceneObject *parent, Vector3 place, TutorialPointer::PointerLocation location,
		float turn = DOWN);
	void Remove(Handle<TutorialPointer> &hand);
}
