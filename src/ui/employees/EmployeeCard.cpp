#include "ui/employees/EmployeeCard.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/Skill.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/InputControlManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>

static const TemplateOf<EmployeeCard> TEMPLATE(PrefabFactory::EMPLOYEE_CARD);

static constexpr float FADE_SPEED = 5, VEIL = 0.5f;
// Seconds between two steps of training while the button is held; each is shorter than the last.
static constexpr float HOLD_MAX_DELAY = 0.5f, HOLD_MIN_DELAY = 0.05f, HOLD_QUICKER = 0.1f;
// So many cards of the first employee end the lesson on training.
static constexpr int CARDS_OF_LESSON = 6;

// --- Opening and closing

void EmployeeCard::Update(float seconds) {
	Behaviour::Update(seconds);
	frameSeconds = seconds;
	if(!IsShown()) {
		Fade(seconds);
		return;
	}
	// He may also have come with something that was paid for a while ago.
	if(IsForSale() && employeeData->employeeCollected)
		Close();
	if(level && level->Update(seconds))
		for(EmployeeCardSkill &skill : skills)
			skill.ShowBoost();
	for(EmployeeCardSkill &skill : skills)
		skill.Update(seconds);
	if(training)
		training->Update(seconds);
	if(royal) {
		const float size = giftSize + 0.25f * royal->Update(seconds);
		giftIcon->SetScale(size, size, 1);
	}
	buyPanel.Update(seconds);
	if(visibleImprovements >= 0)
		UpdateImprovements();
	if(--holdTick <= 0)
		holdDelay = holdMaxDelay = HOLD_MAX_DELAY;
}

void EmployeeCard::Fade(float seconds) {
	if(closing && statusValue <= 0) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_EMPLOYEE_CARD_SCREEN);
		object->Destroy();
		return;
	}
	statusValue = std::clamp(statusValue + (closing ? -FADE_SPEED : FADE_SPEED) * seconds, 0.f, 1.f);
	visualBlockingLayer->GetSprite().SetAlpha(VEIL * statusValue);
	contentHolder->SetScale(statusValue * scale, statusValue * scale, 1);
}

// What is fading away takes no more taps.
void EmployeeCard::Close() {
	if(!IsShown())
		return;
	closing = true;
	InputControlManager &input = *Game().GetInputControlManager();
	input.Unregister(this);
	input.Register(this, 0, 0, Screen::Width(), Screen::Height(), InputControlManager::EMPLOYEE_CARD_Z - 5);
}

void EmployeeCard::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_STATIC_OVERLAY_MENU_KILL:
			closing = true;
			statusValue = 0;
			break;
		case EventType::GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD:
			if(!IsShown())
				break;
			GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_EMPLOYEE_SELECT_START);
			GameEventManager::SendEvent(EventType::GAME_EVENT_ASSIGN_EMPLOYEE, employeeData, slot);
			Close();
			break;
		case EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN: Close(); break;
		case EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL:
			if(royal)
				giftText->AddText().SetText(GetGift());
			break;
		// His level is gone, and with it what it gave to skills that he never trained.
		case EventType::GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE:
			for(EmployeeCardSkill &skill : skills)
				skill.UpdateValue();
			break;
		case EventType::GAME_EVENT_UPGRADE_EMPLOYEE_SKILL: Train(event.eventObject.Number(-1)); break;
		case EventType::GAME_EVENT_UPGRADE_EMPLOYEE_SKILL_BUTTON_HOLD: TrainOnHold(event.eventObject.Number(-1)); break;
		case EventType::GAME_EVENT_TOGGLE_INSTANT_BUY_POINTS: ToggleBuyPanel(); break;
		case EventType::GAME_EVENT_CLOSE_BUY_INSTANT_POINTS: buyPanel.Close(); break;
		default: break;
	}
}

// Each use leaves one less on the button.
void EmployeeCard::UpdateImprovements() {
	const int left = Player().stImprovementsAvailable;
	if(left == visibleImprovements)
		return;
	visibleImprovements = left;
	insertButtonText->AddText().SetText(Fill(GetText("SUPER_TRADER_IMPROVEMENT"), "$NUMBER", left));
	insertButton->SetCosts(0, left > 0 ? Currency::CONDITIONAL_ALWAYS_ENABLED : Currency::CONDITIONAL_ALWAYS_DISABLED);
}

// --- Training

void EmployeeCard::Train(int skill) {
	if(skill < 0 || skill >= static_cast<int>(skills.size()))
		return;
	if(!employeeData->UpgradeSkill(skill, employeeData->GetCardStackMultiplier(skill)))
		return;
	Play(SFX::PLOPP_1);
	UpdateLesson();
}

// The button reports in every frame of a hold.
void EmployeeCard::TrainOnHold(int skill) {
	holdTick = 2;
	holdDelay -= frameSeconds;
	if(holdDelay > 0)
		return;
	Train(skill);
	holdMaxDelay = std::max(holdMaxDelay - HOLD_QUICKER, HOLD_MIN_DELAY);
	holdDelay = holdMaxDelay;
}

// The hand shows a new player which button trains, until he has trained enough for a better potion, or has made one.
void EmployeeCard::UpdateLesson() {
	if(employeeData->uniqueID != 0)
		return;
	TutorialManager &tutorial = Tutorial();
	if(employeeData->skills[0]->skillPoints >= CARDS_OF_LESSON
			|| tutorial.HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD))
		tutorial.AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL);
	const bool canTrain = employeeData->pointsAvailable > 0
		&& Player().GetGold() >= employeeData->GetPriceForUpgrade(0, 1);
	if(canTrain && !tutorial.HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL))
		TutorialHand::Add(
			tutorialPointer, sheet, skills[0].GetHandPlace(), TutorialPointer::EMPLOYEE_CARD, TutorialHand::UP);
	else
		TutorialHand::Remove(tutorialPointer);
}

void EmployeeCard::ToggleBuyPanel() {
	if(buyPanel.IsOpen()) {
		buyPanel.Close();
		return;
	}
	if(!training || !EmployeeCardBuyPanel::IsOffered(*employeeData))
		return;
	buyPanel.Create(sheet, employeeData, training->GetPanelCorner(), scale, InputControlManager::EMPLOYEE_CARD_Z - 3);
	Play(SFX::PLOPP_1);
}

// --- Explanations

bool EmployeeCard::OnClick(float x, float y) {
	if(!IsShown())
		return true;
	if(!Elements::Covers(*sheet, {0, -cardHeight}, {WIDTH, cardHeight}, x, y)) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
		return true;
	}
	if(employeeData->IsRoyal() && Elements::Covers(*giftPicture, {0, 0}, giftPicture->GetSprite().Size(), x, y))
		ShowInfo(GetText("ROYAL_SKILL"), employeeData->GetNextRoyalEffect(), x, y);
	for(size_t i = 0; i < skills.size(); ++i)
		if(skills[i].Contains(x, y)) {
			const Skill &skill = *employeeData->skills[i];
			ShowInfo(employeeData->GetSkillNameWithLevels(skill), skill.GetSkillDescription(employeeData.get()), x, y);
		}
	if(training && training->Contains(x, y))
		ShowInfo(GetText("EMPLOYEE_TRAINING_SHORT"), training->GetAdvice(), x, y);
	return true;
}

void EmployeeCard::ShowInfo(const std::string &headline, const std::string &text, float x, float y) const {
	const Handle<InfoTouchText> info = PrefabFactory::Create<InfoTouchText>(PrefabFactory::INFO_TOUCH_TEXT);
	info->Create(headline, text, x, y, InfoTouchText::FRONT);
}
