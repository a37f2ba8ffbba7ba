#include "ui/employees/EmployeeCard.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/BaseComponent.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"

static const TemplateOf<EmployeeCard> TEMPLATE(PrefabFactory::EMPLOYEE_CARD);


static constexpr float PORTRAIT_SIZE = 320;

namespace {
	class PortraitRow : public BaseComponent {
	public:
		float GetHeight() const override { return PORTRAIT_SIZE; }
	};

	// The rows of the card: the button lowest, the name on top.
	class CardRows : public MenuBaseComponent {
	public:
		void AddComponents() override {
			if(option != EmployeeCardOption::NONE) {
				const Handle<ComponentFullButton> button
					= PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
				button->Create(this, 1, 42, width - 2 * spacer, spacer, scale);
				if(option == EmployeeCardOption::SELECT)
					button->AddButton(EventType::GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD, {},
						LocalizationManager::GetText("ASSIGN_EMPLOYEES"), true, false);
				else {
					const int price = ed->GetInstantUnlockCost();
					button->AddButton(EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START, ed, price,
						LocalizationManager::GetText("HIRE_FOR") + " " + std::to_string(price), true, true, Currency::DIAMONDS);
				}
				AddRow(button);
			}
			const Handle<ComponentMultilineText> description
				= PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
			description->Create(ed->GetDescription(), 32, width, spacer);
			AddRow(description);
			PortraitRow *portrait = SceneObject::Create("Portrait")->Add<PortraitRow>();
			Elements::AddSprite(portrait->object, "GFX/" + ed->imageFileNameLarge, {width / 2 - spacer, 0, 0});
			AddRow(portrait);
			const Handle<ComponentText> name = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
			name->Create(ed->GetName(), 42, spacer);
			AddRow(name);
		}

		std::shared_ptr<EmployeeData> ed;
		EmployeeCardOption option = EmployeeCardOption::NONE;
	};
}

void EmployeeCard::SetBuyOption(EmployeeData *) {
	option = EmployeeCardOption::BUY;
}

void EmployeeCard::SetSelectOption(BuildingData *bd, int s) {
	option = EmployeeCardOption::SELECT;
	buildingData = Share(bd);
	slot = s;
}

void EmployeeCard::Create(EmployeeData *ed) {
	employeeData = Share(ed);
	Create(InputControlManager::EMPLOYEE_CARD_Z);
}

void EmployeeCard::InitComponents() {
	StaticOverlayMenu::InitComponents();
	CardRows *rows = SceneObject::Create("EmployeeCardRows")->Add<CardRows>();
	rows->ed = employeeData;
	rows->option = option;
	rows->CreateWithBox(this, MenuBaseComponent::MENU_WOODEN_BOX, INITIAL_HEIGHT);
	AddComponent(rows);
}

void EmployeeCard::OnEventReceived(const GameEvent &event) {
	StaticOverlayMenu::OnEventReceived(event);
	switch(event.eventType) {
		case EventType::GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD:
			if(closing)
				break;
			GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_EMPLOYEE_SELECT_START);
			GameEventManager::SendEvent(EventType::GAME_EVENT_ASSIGN_EMPLOYEE, employeeData, slot);
			Close();
			break;
		case EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH:
		case EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN: Close(); break;
		default: break;
	}
}

void EmployeeCard::Dispose() {
	StaticOverlayMenu::Dispose();
	if(!isDisposed)
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_EMPLOYEE_CARD_SCREEN);
	isDisposed = true;
}
