#pragma once

#include "engine/Behaviour.h"
#include "shell/EventType.h"
#include "shell/GameEventReceiver.h"
#include "town/InputControlElement.h"
#include "ui/employees/EmployeeCardBuyPanel.h"
#include "ui/employees/EmployeeCardLevel.h"
#include "ui/employees/EmployeeCardRoyal.h"
#include "ui/employees/EmployeeCardSkill.h"
#include "ui/employees/EmployeeCardTraining.h"
#include "ui/toolkit/Elements.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

class BuildingData;
class EmployeeData;
class PurchaseDefaultButton;
class TutorialPointer;

// What the card of an employee offers: only a look, a place to work, or to hire him.
enum class EmployeeCardOption { NONE, SELECT, BUY };

// All about an employee on one card: who he is, what he can do and how he learns, and one button for what can be done with
// him now. Its parts follow his record, which keeps the rules. A tap beside the card closes it.
class EmployeeCard : public Behaviour, public InputControlElement, public GameEventReceiver {
public:
	static constexpr float WIDTH = 800, SPACER = 24;
	static constexpr Color INK{0, 0, 0, 1}, NO_OUTLINE{0, 0, 0, 0};
	// Letters on paper need no outline.
	static Elements::TextStyle OnPaper(float size, TextAlignment alignment = TextAlignment::LEFT, float maxWidth = 0);

	// One of them before the card is made.
	void SetBuyOption(EmployeeData *employee);
	void SetSelectOption(BuildingData *building, int slotNumber);
	void Create(EmployeeData *employee);
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	bool OnClick(float x, float y) override;
	bool OnMoveStop(float, float) override { return true; }
	bool OnPress(float, float) override { return true; }
	bool OnPressCanceled(float, float) override { return true; }
	bool OnMove(float, float, float) override { return true; }
	bool OnPinchZoom(float, float, float) override { return true; }

private:
	// What the button at the foot of the card does.
	struct Action {
		EventType event = EventType::NONE;
		std::string text;
		int price = 0;
	};

	struct Row {
		float top = 0, height = 0;
	};

	void AddTexts();
	void PlaceRows(bool hasAction);
	void FitBelowHud();
	void AddBox();
	void AddHead();
	void AddPortrait();
	void AddGiftPicture();
	Vector2 GetBadgeCorner() const;
	void AddRoyalProgress();
	void AddTraining();
	void AddActionButton(const Action &action);
	void AddExitButton();
	std::string GetDetails() const;
	std::string GetGift() const;
	std::string GetRole() const;
	Action GetAction() const;

	bool IsForSale() const { return freePick || buyPrice > 0; }
	bool IsShown() const { return !closing && statusValue >= 1; }
	void Fade(float seconds);
	void Close();
	void UpdateImprovements();
	void Train(int skill);
	void TrainOnHold(int skill);
	void ToggleBuyPanel();
	void UpdateLesson();
	void ShowInfo(const std::string &headline, const std::string &text, float x, float y) const;

	std::shared_ptr<EmployeeData> employeeData;
	std::shared_ptr<BuildingData> buildingData;
	int slot = -1;
	int buyPrice = 0;
	bool freePick = false;

	// What the card doesn't have stays empty.
	struct {
		Row portrait, details, work, gift, progress, skills, action;
	} rows;
	float scale = 1;
	float cardHeight = 0;
	Handle<SceneObject> visualBlockingLayer, contentHolder;
	// Its origin is the card's upper left corner.
	Handle<SceneObject> sheet;
	std::optional<EmployeeCardLevel> level;
	std::optional<EmployeeCardRoyal> royal;
	std::optional<EmployeeCardTraining> training;
	std::vector<EmployeeCardSkill> skills;
	EmployeeCardBuyPanel buyPanel;
	Handle<SceneObject> detailText, workText;
	// What only he can do: in words, and as a picture on its ground.
	Handle<SceneObject> giftText, giftPicture, giftIcon;
	float giftSize = 1;
	Handle<PurchaseDefaultButton> insertButton;
	Handle<SceneObject> insertButtonText;
	// On the button, or -1 if it is for something else.
	int visibleImprovements = -1;
	Handle<TutorialPointer> tutorialPointer;

	bool closing = false;
	// From 0, closed, to 1, open.
	float statusValue = 0;
	float frameSeconds = 0;
	// A held button trains again and again, faster each time. It counts as released after two frames without a word from it.
	int holdTick = 0;
	float holdDelay = 0, holdMaxDelay = 0;
};
