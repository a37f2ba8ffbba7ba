#pragma once

#include "engine/Behaviour.h"
#include "engine/Picture.h"
#include "engine/Vector.h"
#include "shell/GameEventReceiver.h"

#include <vector>

class UnicornDust;

// The unicorn that fetches heroes: it revs up, dashes off, waits for the player's choice and trots home.
class Unicorn : public Behaviour, public GameEventReceiver {
public:
	void Create(bool first);
	void SetOriginPosition(float x, float y, float z);
	// A tap on it. The second one within a moment sends it off.
	void Pushed();
	// Drops whatever it was sent for.
	void GoHome();
	void SetVisible(bool visible);
	// The niece brings a unicorn of her own.
	void UpdateSprites();
	void OnEventReceived(const GameEvent &event) override;
	void Update(float seconds) override;

	bool accelarating = false;
	float accelaratingTimer = 0;
	bool fetching = false;
	bool waitingForPlayerSelection = false;
	bool returning = false;
	bool firstHeroCall = true;
	Vector3 originPosition;
	Vector3 currentPosition;

private:
	bool IsAway() const { return accelarating || fetching || returning; }
	void RevUp(float seconds);
	void Dash(float seconds);
	void Return(float seconds);
	void StandAtHome(float seconds);
	void UpdateDust(float seconds);
	void Show(const PictureSheet *sheet, int frame);
	int Frame(float secondsPerFrame, int frames) const;

	const PictureSheet *runningSprites = nullptr;
	const PictureSheet *standingSprites = nullptr;
	const PictureSheet *returningSprites = nullptr;
	float readyToFetchStatus = 0;
	// Time in the present phase. Below 0 it listens to the old man.
	float animationTimer = 1;
	float dustCreationTimer = 0;
	std::vector<Handle<UnicornDust>> dustList;
	// How long it has stood at home without being available, which should not be.
	float resetSecurityTimer = 0;
};
