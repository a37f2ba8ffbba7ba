#include "ui/toolkit/MenuComponentConfirm.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentFullGFX.h"
#include "ui/toolkit/ComponentLevelSelect.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"

#include <cmath>

static const TemplateOf<MenuComponentConfirm> TEMPLATE(PrefabFactory::MENU_COMPONENT_CONFIRM);

static constexpr float BUTTON_SIZE = 42, TEXT_SIZE = 32;
static constexpr Color DARK{0.15f, 0.15f, 0.15f, 1};

// The rows, from the lowest.
void MenuComponentConfirm::AddComponents() {
	baseComponentSpacer = spacer;
	if(question.showAds)
		AddAdButton();
	AddButtons();
	if(question.levelSelectBuilding)
		AddLevelSelect();
	AddText(question.question);
	if(!question.image.empty()) {
		const auto picture = PrefabFactory::Create<ComponentFullGFX>(PrefabFactory::COMPONENT_FULL_GFX);
		picture->Create(this, question.image, RowWidth(), scale, 1);
		AddRow(picture);
	}
	const auto headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(question.headline, BUTTON_SIZE, spacer);
	headline->ScaleDownTextWidth(RowWidth() - 2 * spacer);
	AddRow(headline);
	GameEventManager::instance->Register(this);
}

ComponentMultilineText *MenuComponentConfirm::AddText(const std::string &text) {
	const auto row = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	const bool isOnLightBox = question.box == MENU_GOBLIN_BOX || question.box == MENU_OFFER_BOX;
	if(isOnLightBox)
		row->Create(text, TEXT_SIZE, width, spacer, DARK);
	else
		row->Create(text, TEXT_SIZE, width, spacer);
	AddRow(row);
	return row;
}

void MenuComponentConfirm::AddAdButton() {
	adButton = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	adButton->Create(this, 1, BUTTON_SIZE, RowWidth(), spacer, scale);
	adButton->AddButton(EventType::GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD, question.acceptObject, 0,
		GetText("REWARDED_ADS_BUTTON_TEXT"), true, true, Currency::CONDITIONAL_ALWAYS_ENABLED);
	AddRow(adButton);
}

void MenuComponentConfirm::AddButtons() {
	const auto buttons = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	buttons->Create(this, 2, BUTTON_SIZE, RowWidth(), spacer, scale);
	if(question.isNegativeAccept)
		buttons->AddNegativeButton(question.acceptEvent, question.acceptObject, question.acceptText);
	else if(!question.acceptText.empty()) {
		buttons->AddButton(question.acceptEvent, question.acceptObject, question.acceptText, true, true);
		buttons->SetPrice(0, question.acceptPrice, question.acceptCurrency);
	} else if(question.acceptPrice <= 0)
		buttons->AddButton(
			question.acceptEvent, question.acceptObject, GetText("FREE_UPPER_CASE"), true, false);
	else
		buttons->AddButton(question.acceptEvent, question.acceptObject, question.acceptPrice, true, true,
			question.acceptCurrency);
	buttons->AddButton(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, menuParent->touchBaseZ,
		GetText("ABORT"), false, false);
	AddRow(buttons);
}

// --- Up to which level goods are deleted

void MenuComponentConfirm::AddLevelSelect() {
	visualLevelSelect = question.levelSelectBuilding->deleteBorder;
	levelSelectSubText = AddText(GetTextForLevelSelect());
	const auto selector = PrefabFactory::Create<ComponentLevelSelect>(PrefabFactory::COMPONENT_LEVEL_SELECT);
	selector->Create(this, question.levelSelectBuilding.get(), RowWidth(), spacer, scale);
	AddRow(selector);
}

std::string MenuComponentConfirm::GetTextForLevelSelect() const {
	const BuildingGroup group = question.levelSelectBuilding->bGroup;
	const std::string what = group == BuildingGroup::DUNGEON ? "DELETE_DUNGEON_ITEMS"
		: group == BuildingGroup::MONSTER_FARM ? "DELETE_MONSTER" : "DELETE_ITEMS";
	return visualLevelSelect <= 0 ? GetText(what + "_ALL_LEVELS_DESC")
		: Fill(GetText(what + "_MAX_LEVELS_DESC"), "$NUMBER", visualLevelSelect);
}

void MenuComponentConfirm::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(question.isSettled && question.isSettled()) {
		question.isSettled = nullptr;
		CloseDialog();
	}
	if(pleaseWaitButtonState) {
		pleaseWaitButtonStateTimer += seconds;
		adButton->SetAlpha(0, 0.8f + 0.2f * std::sin(2 * pleaseWaitButtonStateTimer));
	}
	if(!levelSelectSubText || question.levelSelectBuilding->deleteBorder == visualLevelSelect)
		return;
	visualLevelSelect = question.levelSelectBuilding->deleteBorder;
	levelSelectSubText->SetText(GetTextForLevelSelect());
	LayOut();
}

// --- Events

// While the dialog fades, another tap must not answer again.
void MenuComponentConfirm::CloseDialog() {
	Hide();
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, menuParent->touchBaseZ);
}

void MenuComponentConfirm::SetAdButton(const char *text, Currency condition, bool isWaiting) {
	pleaseWaitButtonState = isWaiting;
	pleaseWaitButtonStateTimer = 0;
	adButton->SetText(0, GetText(text));
	adButton->SetPrice(0, 0, condition);
}

void MenuComponentConfirm::OnEventReceived(const GameEvent &event) {
	if(event.eventType == question.acceptEvent && event.eventObject == question.acceptObject && !question.staysOpen)
		CloseDialog();
	if(!adButton)
		return;
	switch(event.eventType) {
		case EventType::GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD:
			SetAdButton("AD_PLEASE_WAIT", Currency::CONDITIONAL_ALWAYS_DISABLED, true);
			break;
		case EventType::GAME_EVENT_RESET_REQUEST_REWARDED_ENERGY_AD:
			SetAdButton("REWARDED_ADS_BUTTON_TEXT", Currency::CONDITIONAL_ALWAYS_ENABLED, false);
			break;
		case EventType::GAME_EVENT_REQUEST_REWARDED_ENERGY_AD_NOT_AVAILABLE:
			SetAdButton("AD_NOT_AVAILABLE", Currency::CONDITIONAL_ALWAYS_DISABLED, false);
			CloseDialog();
			break;
		case EventType::GAME_EVENT_FINISH_REQUEST_REWARDED_ENERGY_AD: CloseDialog(); break;
		default: break;
	}
}
