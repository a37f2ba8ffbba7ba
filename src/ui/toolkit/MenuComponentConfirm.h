#pragma once

#include "shell/GameEventReceiver.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/MenuConfirm.h"

class ComponentFullButton;
class ComponentMultilineText;

// The question with its buttons. A yes closes the dialog once its event has come round.
class MenuComponentConfirm : public MenuBaseComponent, public GameEventReceiver {
public:
	void SetQuestion(const ConfirmQuestion &newQuestion) { question = newQuestion; }
	void AddComponents() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

private:
	float RowWidth() const { return width - 2 * spacer; }
	void AddAdButton();
	void AddButtons();
	void AddLevelSelect();
	ComponentMultilineText *AddText(const std::string &text);
	std::string GetTextForLevelSelect() const;
	void SetAdButton(const char *text, Currency condition, bool isWaiting);
	void CloseDialog();

	ConfirmQuestion question;
	Handle<ComponentFullButton> adButton;
	Handle<ComponentMultilineText> levelSelectSubText;
	// The border that the description was written for.
	int visualLevelSelect = 0;
	bool pleaseWaitButtonState = false;
	float pleaseWaitButtonStateTimer = 0;
};
