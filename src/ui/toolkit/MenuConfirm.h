#pragma once

#include "shell/Currency.h"
#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "ui/toolkit/StaticOverlayMenu.h"

#include <string>

class BuildingData;

// Asks the player one question.
class MenuConfirm : public StaticOverlayMenu {
public:
	void SetHeadline(std::string text) { headline = std::move(text); }
	void SetQuestion(std::string text) { question = std::move(text); }
	// Over the question, as "HUD/5star".
	void SetImage(std::string) {}
	void SetBox(std::string) {}
	void SetAds(bool) {}
	void SetAcceptButton(std::string, EventType, EventPayload) {}
	void SetAcceptButton(EventType, EventPayload, int, Currency) {}
	void SetAcceptButtonNegative(std::string, EventType, EventPayload) {}
	void SetLevelSelect(BuildingData *) {}

protected:
	float SinkDistance() const override { return 2; }

private:
	std::string headline;
	std::string question;
};
