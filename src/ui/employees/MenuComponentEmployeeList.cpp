#include "ui/employees/MenuComponentEmployeeList.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "tutorial/TutorialManager.h"
#include "ui/employees/ComponentEmployeeGrid.h"
#include "ui/employees/ItemEmployee.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentTextPlusButton.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/TutorialHand.h"

#include <algorithm>

static const TemplateOf<MenuComponentEmployeeList> TEMPLATE(PrefabFactory::MENU_COMPONENT_EMPLOYEE_LIST);

static constexpr float HEADLINE_SIZE = 42;
static constexpr float SORT_BUTTON_WIDTH = 128, SORT_BUTTON_HEIGHT = 64;
static constexpr const char *BUTTON_GFX_BUILDING = "GFX/HUD/button_toggle_employees_2";
static constexpr const char *BUTTON_GFX_RARITY = "GFX/HUD/button_toggle_employees_1";
static constexpr int FIRST_LEVEL_WITH_SORTING = 6;
static constexpr int QUALITIES = 5;
static constexpr float SORT_NOTICE_SECONDS = 1.5f, BOX_NOTICE_SECONDS = 2.5f;
// While a finger rests its steps come faster; at full speed each one takes more cards.
static constexpr float FAST_HOLD = 0.15f, FASTEST_HOLD = 0.02f;
static constexpr float MOST_BONUS_CARDS = 5, BONUS_STEP = 0.2f;

// In the order of Team.
static constexpr struct {
	const char *title;
	EventType toggle;
	Color color;
	EmployeeSortMode EmployeeManager::*sortMode;
} LOOKS[] = {
	{"NOT_IN_YOUR_TEAM", EventType::GAME_EVENT_TOGGLE_EMPLOYEE_LIST_UNCOLLECTED, {0.9f, 0.9f, 0.9f, 1},
		&EmployeeManager::sortModeUncollected},
	{"IN_YOUR_TEAM", EventType::GAME_EVENT_TOGGLE_EMPLOYEE_LIST_COLLECTED, {1, 1, 1, 1},
		&EmployeeManager::sortModeCollected},
};

static const char *SortPicture(EmployeeSortMode mode) {
	return mode == EmployeeSortMode::BY_BUILDING ? BUTTON_GFX_BUILDING : BUTTON_GFX_RARITY;
}

void MenuComponentEmployeeList::SetEmployeeRange(int min, int max) {
	employeeMinLevel = min;
	employeeMaxLevel = max;
}

void MenuComponentEmployeeList::AddComponents() {
	for(const Team team : {HIRED, NOT_HIRED}) {
		std::vector<EmployeeData *> employees;
		for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList) {
			const bool isAvailable = employee->minLevel >= employeeMinLevel && employee->minLevel <= employeeMaxLevel;
			// Some are sold before the town has reached their level.
			if(team == HIRED ? employee->employeeCollected : !employee->employeeCollected && isAvailable)
				employees.push_back(employee.get());
		}
		const EmployeeSortMode mode = Employees().*LOOKS[team].sortMode;
		std::ranges::sort(employees, {}, [&](const EmployeeData *employee) { return employee->GetSortIndex(mode); });
		if(!employees.empty())
			AddGrid(team, employees);
	}
	UpdateSortButtons();
	GameEventManager::instance->Register(this);
}

// Those who aren't hired come below the others.
void MenuComponentEmployeeList::AddGrid(Team team, const std::vector<EmployeeData *> &employees) {
	const auto &look = LOOKS[team];
	Grid &grid = grids[team];
	grid.tiles = PrefabFactory::Create<ComponentEmployeeGrid>(ComponentEmployeeGrid::PREFAB);
	grid.tiles->Create(this, employees);
	grid.headline = PrefabFactory::Create<ComponentTextPlusButton>(PrefabFactory::COMPONENT_TEXT_PLUS_BUTTON);
	grid.headline->SetButton(SortPicture(Employees().*look.sortMode), SORT_BUTTON_WIDTH, SORT_BUTTON_HEIGHT, look.toggle);
	grid.headline->SetButtonOffsetCorrectionX(SORT_BUTTON_WIDTH / 2);
	grid.headline->Create(GetText(look.title), width - 2 * spacer, HEADLINE_SIZE, spacer, scale);
	grid.headline->SetColor(look.color, {0, 0, 0, 1});
	const size_t place = team == HIRED ? componentList.size() : 0;
	InsertRow(grid.tiles, place);
	InsertRow(grid.headline, place + 1);
	// In the town its buttons would take taps.
	if(!menuParent->object->IsActive()) {
		grid.tiles->Hide();
		grid.headline->Hide();
	}
}

// --- Who is where

ItemEmployee *MenuComponentEmployeeList::FindTile(Team team, const EmployeeData *employee) const {
	return grids[team].tiles ? grids[team].tiles->Find(employee) : nullptr;
}

void MenuComponentEmployeeList::AddEmployee(Team team, EmployeeData &employee) {
	if(grids[team].tiles)
		grids[team].tiles->Add(employee);
	else
		AddGrid(team, {&employee});
	grids[team].isSortDue = true;
	LayOut();
	UpdateSortButtons();
}

void MenuComponentEmployeeList::RemoveNotHired(const EmployeeData &employee) {
	if(!FindTile(NOT_HIRED, &employee))
		return;
	grids[NOT_HIRED].tiles->Remove(employee);
	if(grids[NOT_HIRED].tiles->itemList.empty()) {
		RemoveRow(1);
		RemoveRow(0);
	}
}

void MenuComponentEmployeeList::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_TOGGLE_EMPLOYEE_LIST_COLLECTED)
		ToggleSort(HIRED);
	if(event.eventType == EventType::GAME_EVENT_TOGGLE_EMPLOYEE_LIST_UNCOLLECTED)
		ToggleSort(NOT_HIRED);
	EmployeeData *employee = event.eventObject.Get<EmployeeData>();
	if(!employee)
		return;
	ItemEmployee *hired = FindTile(HIRED, employee);
	switch(event.eventType) {
		case EventType::GAME_EVENT_FINISH_UPGRADE_EMPLOYEE:
		case EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL:
		case EventType::GAME_EVENT_LEVEL_UP_ROYAL_EMPLOYEE:
			if(hired)
				hired->UpdateLevel();
			break;
		case EventType::GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE:
			if(hired)
				hired->RemoveNewBadge();
			break;
		case EventType::GAME_EVENT_MODIFY_EMPLOYEE:
			if(!hired && employee->employeeCollected) {
				RemoveNotHired(*employee);
				AddEmployee(HIRED, *employee);
			}
			break;
		case EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE:
			if(!employee->employeeCollected && !FindTile(NOT_HIRED, employee))
				AddEmployee(NOT_HIRED, *employee);
			break;
		default: break;
	}
}

// --- Their order

void MenuComponentEmployeeList::ToggleSort(Team team) {
	if(!grids[team].tiles)
		return;
	EmployeeSortMode &mode = Employees().*LOOKS[team].sortMode;
	mode = mode == EmployeeSortMode::BY_BUILDING ? EmployeeSortMode::BY_QUALITY : EmployeeSortMode::BY_BUILDING;
	grids[team].headline->SetButtonGfx(SortPicture(mode));
	grids[team].isSortDue = true;
	InfoTouchText::ShowNotice(GetText(
		mode == EmployeeSortMode::BY_QUALITY ? "SORT_ORDER_RARITY" : "SORT_ORDER_BUILDING"),
		Screen::Width() / 2, Screen::Height() / 2, SORT_NOTICE_SECONDS);
}

// A small team looks the same in either order.
bool MenuComponentEmployeeList::CanSort(Team team) const {
	if(team == NOT_HIRED)
		return Player().cityLevel >= FIRST_LEVEL_WITH_SORTING;
	std::array<int, QUALITIES> counts{};
	for(const ItemEmployee *tile : grids[team].tiles->GetTiles())
		++counts[static_cast<size_t>(tile->employeeData->qualityLevel)];
	return std::ranges::count_if(counts, [](int count) { return count >= 2; }) >= 2;
}

void MenuComponentEmployeeList::UpdateSortButtons() const {
	for(const Team team : {NOT_HIRED, HIRED})
		if(grids[team].headline)
			grids[team].headline->ShowButton(menuParent->object->IsActive() && CanSort(team));
}

void MenuComponentEmployeeList::Show() {
	MenuBaseComponent::Show();
	if(grids[HIRED].tiles)
		grids[HIRED].tiles->ShowNewLevels();
	UpdateSortButtons();
}

// --- Taps

void MenuComponentEmployeeList::OnObjectClicked(SceneObject *tile) {
	const ItemEmployee *item = tile->Get<ItemEmployee>();
	if(!item)
		return;
	EmployeeData &employee = *item->employeeData;
	if(!Employees().mysteryBoxMode)
		Game().CreateEmployeeCard(&employee);
	else if(employee.markedForMysteryBox < employee.pointsAvailable)
		AddToMysteryBox(employee, 1);
	else if(employee.pointsAvailable <= 0) {
		const Vector3 place = tile->WorldPosition();
		InfoTouchText::ShowNotice(
			GetText("MYSTERY_BOX_NO_IMPROVEMENT"), place.x, place.y + 2 * spacer, BOX_NOTICE_SECONDS);
	}
}

void MenuComponentEmployeeList::OnObjectPressed(SceneObject *tile) {
	ItemEmployee *item = tile->Get<ItemEmployee>();
	if(!item)
		return;
	if(Employees().mysteryBoxMode)
		HoldForMysteryBox(*item->employeeData);
	else
		item->OnTouchHold();
}

void MenuComponentEmployeeList::AddToMysteryBox(EmployeeData &employee, int amount) {
	Employees().AddToMysteryBox(&employee, amount);
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_MYSTERY_CHEST, &employee);
}

// Called in each frame of a press.
void MenuComponentEmployeeList::HoldForMysteryBox(EmployeeData &employee) {
	holdTick = 2;
	holdDelay -= frameSeconds;
	if(holdDelay > 0)
		return;
	if(const int left = employee.pointsAvailable - employee.markedForMysteryBox; left > 0)
		AddToMysteryBox(employee, std::min(static_cast<int>(holdItemSizeBonus) + 1, left));
	holdMaxDelay -= holdMaxDelay > FAST_HOLD ? 0.1f : FASTEST_HOLD;
	if(holdMaxDelay <= FASTEST_HOLD) {
		holdMaxDelay = FASTEST_HOLD;
		holdItemSizeBonus = std::min(holdItemSizeBonus + BONUS_STEP, MOST_BONUS_CARDS);
	}
	holdDelay = holdMaxDelay;
}

void MenuComponentEmployeeList::UpdateHold() {
	holdTick = std::max(holdTick - 1, 0);
	if(holdTick > 0)
		return;
	holdDelay = holdMaxDelay = HOLD_MAX_DELAY;
	holdItemSizeBonus = 0;
}

// The story shows how the first employee is trained.
void MenuComponentEmployeeList::UpdateTutorialPointer() {
	if(Tutorial().currentTutorialPointer != TutorialPointerTarget::POINT_TO_EMPLOYEE_TAB)
		TutorialHand::Remove(tutorialPointer);
	else if(const ItemEmployee *first = FindTile(HIRED, Employees().FindEmployeeById(0)))
		TutorialHand::Add(tutorialPointer, first->object, {100, -60, -5}, TutorialPointer::EMPLOYEES, TutorialHand::UP);
}

void MenuComponentEmployeeList::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	frameSeconds = seconds;
	UpdateTutorialPointer();
	UpdateHold();
	for(const Team team : {NOT_HIRED, HIRED})
		if(std::exchange(grids[team].isSortDue, false) && grids[team].tiles)
			grids[team].tiles->Sort(Employees().*LOOKS[team].sortMode);
}
