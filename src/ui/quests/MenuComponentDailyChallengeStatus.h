#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ComponentMultilineText;
class ComponentProgressBar;
class ComponentText;

// The medal that the town has won in the daily challenge, and the points towards the next one. Points that have just been
// won are booked here, and counted up before the player's eyes.
class MenuComponentDailyChallengeStatus : public MenuBaseComponent, public GameEventReceiver {
public:
	void AddComponents() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	// What today's best result means for the points.
	struct Result {
		const char *key = "AWARD_DESC_GENERAL";
		int number = 0;
		int gain = 0;
		bool operator==(const Result &) const = default;
	};
	Result GetResult() const;
	void ShowMedal();
	void ShowResult();
	void ShowPoints();
	void CountPoints();

	Handle<ComponentText> headline;
	Handle<ComponentMultilineText> resultText, medalText;
	Handle<ComponentProgressBar> bar;
	int visualPoints = 0;
	int visualMedal = 0;
	Result visualResult;
	float countDelay = 0;
};
