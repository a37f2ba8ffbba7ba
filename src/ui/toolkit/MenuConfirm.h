#pragma once

#include "shell/Currency.h"
#include "shell/EventPayload.h"
#include "shell/EventType.h"
#include "ui/toolkit/StaticOverlayMenu.h"

#include <functional>
#include <memory>
#include <string>

class BuildingData;

// What a confirmation asks, and what follows from a yes.
struct ConfirmQuestion {
	std::string headline;
	std::string question;
	// Over the question, named without "GFX/".
	std::string image;
	std::string box;
	// Without a text the button shows only the price.
	std::string acceptText;
	EventType acceptEvent = EventType::NONE;
	EventPayload acceptObject;
	int acceptPrice = 0;
	Currency acceptCurrency = Currency::NONE;
	// Something is lost: the button is red.
	bool isNegativeAccept = false;
	bool showAds = false;
	// A yes doesn't close the dialog.
	bool staysOpen = false;
	// Once this is so, nobody has to answer any more.
	std::function<bool()> isSettled;
	// The goods of this building are to be deleted, up to a level.
	std::shared_ptr<BuildingData> levelSelectBuilding;
};

// Asks the player one question. All is set before the dialog is created.
class MenuConfirm : public StaticOverlayMenu {
public:
	void SetHeadline(std::string text) { question.headline = std::move(text); }
	void SetQuestion(std::string text) { question.question = std::move(text); }
	void SetImage(std::string path) { question.image = std::move(path); }
	void SetBox(std::string box) { question.box = std::move(box); }
	void SetAds(bool show) { question.showAds = show; }
	void KeepOpen() { question.staysOpen = true; }
	void CloseOnce(std::function<bool()> isSettled) { question.isSettled = std::move(isSettled); }
	void SetAcceptButton(std::string text, EventType event, EventPayload object);
	// With a text and a price, the button turns grey while the player can't pay.
	void SetAcceptButton(std::string text, EventType event, EventPayload object, int price, Currency currency);
	void SetAcceptButton(EventType event, EventPayload object, int price, Currency currency);
	void SetAcceptButtonNegative(std::string text, EventType event, EventPayload object);
	void SetLevelSelect(BuildingData *building);
	void InitComponents() override;

protected:
	// It may lie over the settings, whose buttons reach a little further forward.
	float SinkDistance() const override { return 2; }

private:
	ConfirmQuestion question;
};
