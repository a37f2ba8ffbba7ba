#pragma once

#include "engine/Vector.h"

class GameRun;
class SceneObject;

// Somebody who plays for the first time: reads what is said, taps where the hand points, and takes the first of what he can
// choose from.
class NewPlayer {
public:
	explicit NewPlayer(GameRun &run) : run(run) {}

	// One look at the screen, and a tap if there is something to do. Gives whether there was.
	bool Act();

private:
	bool Tap(const char *objectOrText);
	void TapAt(Vector2 place);
	bool GoBack();
	bool FollowHand();

	GameRun &run;
	int heroCard = 0;
};
