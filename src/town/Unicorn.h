#pragma once

#include "engine/Behaviour.h"
#include "engine/Vector.h"
#include "shell/GameEventReceiver.h"

// The unicorn that fetches heroes: it revs up, dashes off, waits for the player's choice and trots home.
class Unicorn : public Behaviour, public GameEventReceiver {
public:
	void OnEventReceived(const GameEvent &event) override;
	void Update(float seconds) override;
	void UpdateSprites();

	bool accelarating = false;
	float accelaratingTimer = 0;
	bool fetching = false;
	bool waitingForPlayerSelection = false;
	bool returning = false;
	bool firstHeroCall = true;
	Vector3 originPosition;
	Vector3 currentPosition;
};
