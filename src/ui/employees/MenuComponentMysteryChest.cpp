#include "ui/employees/MenuComponentMysteryChest.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "shop/ComponentOffersHeader.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>

static const TemplateOf<MenuComponentMysteryChest> TEMPLATE(PrefabFactory::MENU_COMPONENT_MYSTERY_CHEST);

static constexpr int HEADLINE_SIZE = 42;
static constexpr float BUTTON_TEXT_SIZE = 38, TEXT_SIZE = 32;
static constexpr float NOTICE_SECONDS = 3;

static EmployeeManager &Box() {
	return Employees();
}

void MenuComponentMysteryChest::AddComponents() {
	AddButtons();
	infoText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	infoText->CreateWithImage(
		GetText("MYSTERY_BOX_DESC"), TEXT_SIZE, width - 3 * spacer, spacer / 2, "Chests/chest_8_cropped", 1);
	AddRow(infoText, 1.5f * spacer);
	const Handle<ComponentOffersHeader> headline
		= PrefabFactory::Create<ComponentOffersHeader>(PrefabFactory::COMPONENT_OFFERS_HEADER);
	headline->Create(width - 3 * spacer, HEADLINE_SIZE, HEADLINE_SIZE, ComponentOffersHeader::OfferStyle::MYSTERY_BOX,
		GetText("MYSTERY_BOX"), GetText("READY_IN"));
	AddRow(headline, 1.5f * spacer);
	GameEventManager::instance->Register(this);
}

void MenuComponentMysteryChest::AddButtons() {
	const bool isFilling = Box().mysteryBoxMode;
	const Handle<ComponentFullButton> buttons
		= PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	buttons->Create(this, isFilling ? 2 : 1, BUTTON_TEXT_SIZE, width - 2 * spacer, spacer, scale);
	if(isFilling) {
		buttons->AddButton(EventType::GAME_EVENT_ACCEPT_MYSTERY_CHEST, {}, GetText("START_MYSTERY_BOX"), true, false);
		buttons->AddNegativeButton(EventType::GAME_EVENT_CANCEL_MYSTERY_CHEST, {}, GetText("ABORT"));
	} else
		buttons->AddButton(EventType::GAME_EVENT_START_MYSTERY_CHEST, {}, GetText("FILL_MYSTERY_BOX"), true, false);
	InsertRow(buttons, 0);
}

void MenuComponentMysteryChest::UpdateText() {
	infoText->SetText(Box().mysteryBoxMode ? Box().GetMysteryBoxOutputString() : GetText("MYSTERY_BOX_DESC"));
	LayOut();
}

void MenuComponentMysteryChest::SetFilling(bool isFilling) {
	Box().SetMysteryBoxMode(isFilling);
	RemoveRow(0);
	AddButtons();
	UpdateText();
}

void MenuComponentMysteryChest::Tell(const char *key) const {
	const Vector3 place = componentList[0].component->object->WorldPosition();
	InfoTouchText::ShowNotice(
		GetText(key), place.x + width * scale / 4, place.y + 4 * spacer * scale, NOTICE_SECONDS);
}

static bool IsAnyCardLeft() {
	return std::ranges::any_of(Box().employeeList, [](const auto &employee) { return employee->pointsAvailable > 0; });
}

// The box may have been paid for to be ready at once; then this is asked for again. Nobody pays for one that he can't fill.
void MenuComponentMysteryChest::Start() {
	if(Box().mysteryBoxMode)
		return;
	const int seconds = Box().GetMysteryBoxSecondsLeft();
	if(seconds <= 0)
		SetFilling(true);
	else if(IsAnyCardLeft())
		Game().CreateMenuConfirmMysteryPaid(seconds);
	else
		Tell("COLLECT_TRAINING_FROM_CHESTS");
}

// The chest takes the player to another screen, so everything here is done before.
void MenuComponentMysteryChest::Open() {
	if(!Box().mysteryBoxMode)
		return;
	if(Box().mysteryBoxInputTotal <= 0) {
		Tell("MYSTERY_BOX_NOT_FILLED");
		return;
	}
	SetFilling(false);
	Box().CollectMysteryBox();
}

void MenuComponentMysteryChest::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_START_MYSTERY_CHEST: Start(); break;
		case EventType::GAME_EVENT_ACCEPT_MYSTERY_CHEST: Open(); break;
		case EventType::GAME_EVENT_CANCEL_MYSTERY_CHEST:
			Box().ResetMysteryBox();
			SetFilling(false);
			break;
		case EventType::GAME_EVENT_UPDATE_MYSTERY_CHEST: UpdateText(); break;
		default: break;
	}
}

// Cards may have been used for training since.
void MenuComponentMysteryChest::Show() {
	MenuBaseComponent::Show();
	UpdateText();
}
