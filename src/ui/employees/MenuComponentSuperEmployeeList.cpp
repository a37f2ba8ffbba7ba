#include "ui/employees/MenuComponentSuperEmployeeList.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/employees/ComponentEmployeeGrid.h"
#include "ui/employees/ItemEmployee.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentTextPlusButton.h"

static const TemplateOf<MenuComponentSuperEmployeeList> TEMPLATE(PrefabFactory::MENU_COMPONENT_SUPER_EMPLOYEE_LIST);

static constexpr float HEADLINE_SIZE = 42, TEXT_SIZE = 32;
static constexpr float CLOSE_BUTTON_SIZE = 64;
// Every fourth challenge brings a super trader, the others coaching.
static constexpr int CHALLENGES_FOR_PICK = 4;

void MenuComponentSuperEmployeeList::AddComponents() {
	std::vector<EmployeeData *> traders;
	for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList)
		if(employee->IsSuperTrader() && !employee->employeeCollected
				&& employee->minLevel <= Player().cityLevel)
			traders.push_back(employee.get());
	employeeList = PrefabFactory::Create<ComponentEmployeeGrid>(ComponentEmployeeGrid::PREFAB);
	employeeList->Create(this, traders);
	AddRow(employeeList);

	shownCounts = GetCounts();
	descriptionText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	descriptionText->Create(GetDescString(), TEXT_SIZE, width, spacer);
	AddRow(descriptionText);
	const Handle<ComponentTextPlusButton> headline
		= PrefabFactory::Create<ComponentTextPlusButton>(PrefabFactory::COMPONENT_TEXT_PLUS_BUTTON);
	headline->SetButton("GFX/Menu/button_close_64", CLOSE_BUTTON_SIZE, CLOSE_BUTTON_SIZE,
		EventType::GAME_EVENT_CLOSE_SUPER_TRADER_LIST);
	headline->Create(GetText("SUPER_TRADER"), width - 2 * spacer, HEADLINE_SIZE, spacer, scale);
	AddRow(headline);
	GameEventManager::instance->Register(this);
}

MenuComponentSuperEmployeeList::Counts MenuComponentSuperEmployeeList::GetCounts() const {
	const PlayerData &player = Player();
	return {player.stFreePicksAvailable, player.stImprovementsAvailable,
		Quests().superTraderChallengesSolved};
}

// What he may do now, and what the next challenge brings.
std::string MenuComponentSuperEmployeeList::GetDescString() const {
	const auto sentence = [](const char *key, int number) {
		return Fill(GetText(key), "$NUMBER", number);
	};
	const auto &[picks, improvements, challenges] = shownCounts;
	std::string text;
	if(picks > 0)
		text += sentence(picks == 1 ? "SUPER_TRADER_PICK_AVAILABLE_ONE" : "SUPER_TRADER_PICK_AVAILABLE_MORE", picks)
			+ LocalizationManager::GetGap();
	text += sentence(challenges % CHALLENGES_FOR_PICK == 0 ? "SUPER_TRADER_QUEST_PICK" : "SUPER_TRADER_QUEST_IMPROVE",
		challenges + 1);
	if(improvements > 0)
		text += LocalizationManager::GetGap() + sentence(improvements == 1 ? "SUPER_TRADER_IMPROVEMENT_AVAILABLE_ONE"
			: "SUPER_TRADER_IMPROVEMENT_AVAILABLE_MORE", improvements);
	return text;
}

void MenuComponentSuperEmployeeList::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(!descriptionText || shownCounts == GetCounts())
		return;
	shownCounts = GetCounts();
	descriptionText->SetText(GetDescString());
	LayOut();
}

void MenuComponentSuperEmployeeList::OnObjectClicked(SceneObject *tile) {
	Game().CreateEmployeeCard(tile->Get<ItemEmployee>()->employeeData.get());
}

void MenuComponentSuperEmployeeList::OnEventReceived(const GameEvent &event) {
	EmployeeData *employee = event.eventObject.Get<EmployeeData>();
	// Only the headline is left while the section goes.
	if(!employee || !employee->IsSuperTrader() || !employeeList)
		return;
	const bool isHere = employeeList->Find(employee);
	if(event.eventType == EventType::GAME_EVENT_MODIFY_EMPLOYEE && employee->employeeCollected && isHere)
		employeeList->Remove(*employee);
	else if(event.eventType == EventType::GAME_EVENT_SET_EMPLOYEE_AVAILABLE && !employee->employeeCollected && !isHere)
		employeeList->Add(*employee);
	else
		return;
	LayOut();
}
