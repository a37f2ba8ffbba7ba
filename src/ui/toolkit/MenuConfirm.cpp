#include "ui/toolkit/MenuConfirm.h"

#include "buildings/BuildingData.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/MenuComponentConfirm.h"

static const TemplateOf<MenuConfirm> TEMPLATE(PrefabFactory::MENU_CONFIRM_UPGRADE);

// Like a price, a question is read before it is answered.
void MenuConfirm::SetAcceptButton(std::string text, EventType event, EventPayload object) {
	SetAcceptButton(std::move(text), event, std::move(object), 0, Currency::OTHER);
}

void MenuConfirm::SetAcceptButton(std::string text, EventType event, EventPayload object, int price, Currency currency) {
	question.acceptText = std::move(text);
	question.acceptEvent = event;
	question.acceptObject = std::move(object);
	question.acceptPrice = price;
	question.acceptCurrency = currency;
}

void MenuConfirm::SetAcceptButton(EventType event, EventPayload object, int price, Currency currency) {
	SetAcceptButton("", event, std::move(object), price, currency);
}

void MenuConfirm::SetAcceptButtonNegative(std::string text, EventType event, EventPayload object) {
	SetAcceptButton(std::move(text), event, std::move(object));
	question.isNegativeAccept = true;
}

void MenuConfirm::SetLevelSelect(BuildingData *building) {
	question.levelSelectBuilding = Share(building);
}

void MenuConfirm::InitComponents() {
	StaticOverlayMenu::InitComponents();
	const auto section = PrefabFactory::Create<MenuComponentConfirm>(PrefabFactory::MENU_COMPONENT_CONFIRM);
	section->SetQuestion(question);
	section->CreateWithBox(this, question.box.empty() ? MenuBaseComponent::MENU_WOODEN_BOX : question.box, INITIAL_HEIGHT);
	AddComponent(section);
}
