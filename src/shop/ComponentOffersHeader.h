#pragma once

#include "ui/toolkit/BaseComponent.h"

#include <cstdint>
#include <string>

// The title over a box of offers. On the right it counts down the time that is left.
class ComponentOffersHeader : public BaseComponent {
public:
	// Whose clock is counted down.
	enum class OfferStyle { REGULAR, SPECIAL, NO_COUNTDOWN, BLITZ, STATUE, MYSTERY_BOX, SANTA, SUPER_TRADER };

	// Both texts are translated already; the second one stands before the time.
	void Create(float width, float height, int letterSize, OfferStyle style, const std::string &title,
		const std::string &timerLabel = "");
	void Update(float seconds) override;
	void SetText(const std::string &title);
	float GetHeight() const override { return height; }

private:
	int64_t GetRemainingSeconds() const;
	void UpdateCountdown();

	Handle<SceneObject> headerText, timerText;
	OfferStyle offerStyle = OfferStyle::REGULAR;
	std::string timerTextString;
	float height = 0;
	int fontSize = 0;
	// What the countdown leaves.
	float titleWidth = 0;
	int64_t visualRemainingTime = -1;
};
