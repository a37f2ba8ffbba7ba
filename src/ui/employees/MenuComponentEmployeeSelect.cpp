#include "ui/employees/MenuComponentEmployeeSelect.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/employees/EmployeeCard.h"
#include "ui/employees/ItemEmployeeSelect.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentText.h"

static const TemplateOf<MenuComponentEmployeeSelect> TEMPLATE(PrefabFactory::MENU_COMPONENT_EMPLOYEE_SELECT);

static constexpr float ITEM_SIZE = 150;
static constexpr float NAME_SIZE = 40;
static constexpr float SHORT_SCREEN = 1.5f;

void MenuComponentEmployeeSelect::SetData(BuildingData *building, int slotNumber, int selection) {
	buildingData = Share(building);
	slot = slotNumber;
	preSelect = selection;
}

EmployeeData *MenuComponentEmployeeSelect::GetCurrent() const {
	return buildingData->employees[static_cast<size_t>(slot)].get();
}

EmployeeData *MenuComponentEmployeeSelect::GetSelected() const {
	return selectedId >= 0 ? tiles[static_cast<size_t>(selectedId)]->employeeData.get() : nullptr;
}

void MenuComponentEmployeeSelect::AddComponents() {
	baseComponentSpacer = spacer;
	itemListComponent = PrefabFactory::Create<ComponentBaseItemList>(PrefabFactory::COMPONENT_BASE_ITEM_LIST);
	AddTiles();
	AddTexts();
	SelectEmployee(preSelect);
	GameEventManager::instance->Register(this);
}

// Whoever knows only one type of building stays where he works; others can be called away.
void MenuComponentEmployeeSelect::AddTiles() {
	const std::vector<std::shared_ptr<EmployeeData>> candidates
		= Employees().GetEmployeeListForBuilding(buildingData.get());
	const size_t choices = candidates.size() + 1;
	const int places = choices < 9 ? 8 : choices <= 12 ? 12 : 16;
	reduceHeight = places == 16 && GameManager::GetScreenRatio() <= SHORT_SCREEN;
	itemListComponent->Create(this, width - 2 * spacer, ITEM_SIZE, ITEM_SIZE, spacer, places, scale);

	EmployeeData *current = GetCurrent();
	if(current)
		AddTile(current, false);
	for(const std::shared_ptr<EmployeeData> &employee : candidates)
		if(employee.get() != current && (!employee->workSpace || employee->qualificationList.size() > 1))
			AddTile(employee.get(), employee->workSpace);
	AddTile(nullptr, false);
}

void MenuComponentEmployeeSelect::AddTile(EmployeeData *employee, bool worksElsewhere) {
	const int id = static_cast<int>(tiles.size());
	const Handle<ItemEmployeeSelect> tile = PrefabFactory::Create<ItemEmployeeSelect>(PrefabFactory::ITEM_EMPLOYEE_SELECT);
	tile->Create(employee, ITEM_SIZE, ITEM_SIZE, true, menuParent->touchBaseZ);
	tile->SetID(id);
	if(worksElsewhere)
		tile->MarkAsFromOtherBuilding();
	itemListComponent->AddItem(tile->object, id);
	tiles.push_back(tile);
}

void MenuComponentEmployeeSelect::AddTexts() {
	buttonComponent = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	buttonComponent->Create(this, 1, 42, width - 2 * spacer, spacer, scale);
	buttonComponent->AddButton(EventType::GAME_EVENT_SELECT_EMPLOYEE, {}, "", true, false);
	AddRow(buttonComponent);
	if(!reduceHeight) {
		detailText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
		detailText->Create("...", 32, width, spacer);
		AddRow(detailText);
	}
	selectText = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	selectText->Create("...", NAME_SIZE, spacer);
	selectText->SetColor({1, 1, 1, 1}, {0, 0, 0, 1});
	AddRow(selectText);
	AddRow(itemListComponent);
	const Handle<ComponentText> headline = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	headline->Create(GetText("SELECT_AN_EMPLOYEE"), 42, spacer);
	AddRow(headline);
}

std::string MenuComponentEmployeeSelect::GetNameText(const EmployeeData *employee) const {
	if(!employee)
		return GetText("EMPLOYEE_SLOT_NO_SELECTION");
	if(!employee->employeeCollected)
		return employee->GetName() + LocalizationManager::InBrackets(GetText("EMPLOYEE_NOT_EMPLOYED"));
	return LocalizationManager::WithLevel(employee->GetName(), employee->level);
}

std::string MenuComponentEmployeeSelect::GetDescriptionText(const EmployeeData *employee) const {
	if(!employee)
		return GetText("EMPLOYEE_SLOT_NO_SELECTION_DESC");
	if(!employee->workSpace || employee == GetCurrent())
		return employee->GetDescription();
	return employee->GetDescription() + LocalizationManager::GetGap()
		+ Fill(GetText("EMPLOYEE_ALREADY_IN_USE"), "$LOCATION", employee->workSpace->GetBuildingName());
}

void MenuComponentEmployeeSelect::SelectEmployee(int i) {
	if(i < 0 || i >= static_cast<int>(tiles.size()))
		return;
	if(i != selectedId) {
		if(selectedId >= 0)
			tiles[static_cast<size_t>(selectedId)]->SetSelectedIndicator(false);
		selectedId = i;
		tiles[static_cast<size_t>(i)]->SetSelectedIndicator(true);
		ShowSelected();
		return;
	}
	if(isConfirmed)
		return;
	EmployeeData *employee = GetSelected();
	if(!employee) {
		ConfirmSelection();
		return;
	}
	const EmployeeCardOption option = employee == GetCurrent() ? EmployeeCardOption::NONE
		: employee->employeeCollected ? EmployeeCardOption::SELECT : EmployeeCardOption::BUY;
	Game().CreateEmployeeCardFromSelectScreen(employee, buildingData.get(), slot, selectedId, option);
}

void MenuComponentEmployeeSelect::ShowSelected() {
	const EmployeeData *employee = GetSelected();
	selectText->SetText(GetNameText(employee));
	selectText->SetFontSize(NAME_SIZE);
	selectText->ScaleDownTextWidth(width - 2 * spacer);
	if(detailText)
		detailText->SetText(GetDescriptionText(employee));
	const EmployeeData *current = GetCurrent();
	const bool isOnlyShown = employee && (employee == current || !employee->employeeCollected);
	buttonComponent->SetText(0,
		GetText(isOnlyShown ? "INSPECT_EMPLOYEES" : current ? "CHANGE_EMPLOYEES" : "ASSIGN"));
	UpdateHeight();
	UpdateBasePositions();
}

void MenuComponentEmployeeSelect::ConfirmSelection() {
	if(isConfirmed)
		return;
	EmployeeData *employee = GetSelected();
	if(employee && (employee == GetCurrent() || !employee->employeeCollected)) {
		Game().CreateEmployeeCardFromSelectScreen(employee, buildingData.get(), slot, selectedId,
			employee->employeeCollected ? EmployeeCardOption::NONE : EmployeeCardOption::BUY);
		Play(SFX::KLICK_1);
	} else {
		GameEventManager::SendEvent(EventType::GAME_EVENT_ASSIGN_EMPLOYEE, employee, slot);
		Close();
	}
}

void MenuComponentEmployeeSelect::Close() {
	isConfirmed = true;
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, menuParent->touchBaseZ);
}

void MenuComponentEmployeeSelect::OnObjectClicked(SceneObject *tile) {
	MenuBaseComponent::OnObjectClicked(tile);
	if(const ItemEmployeeSelect *item = tile->Get<ItemEmployeeSelect>())
		SelectEmployee(item->GetID());
}

void MenuComponentEmployeeSelect::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_SELECT_EMPLOYEE: ConfirmSelection(); break;
		case EventType::GAME_EVENT_CLOSE_EMPLOYEE_SELECT_START: Close(); break;
		// Hired or trained on his card.
		case EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH:
		case EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL: ShowSelected(); break;
		default: break;
	}
}
