#include "ui/employees/MenuEmployees.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shop/MenuComponentSpecialOffer.h"
#include "shop/ShopOffers.h"
#include "ui/employees/MenuComponentEmployeeList.h"

static const TemplateOf<MenuEmployees> TEMPLATE(PrefabFactory::MENU_EMPLOYEES);

static constexpr float LIST_HEIGHT = 400, BOX_HEIGHT = 800;
static constexpr int OFFER_SHOW_AGAIN_IN = 172'800;
static constexpr int SUPER_EMPLOYEE_SHOW_AGAIN_IN = 86'400;

void MenuEmployees::InitComponents() {
	ScrollableMenu::InitComponents();
	const Handle<MenuComponentEmployeeList> list
		= PrefabFactory::Create<MenuComponentEmployeeList>(PrefabFactory::MENU_COMPONENT_EMPLOYEE_LIST);
	list->SetEmployeeRange(1, Player().cityLevel);
	list->CreateWithBox(this, MenuBaseComponent::MENU_EMPLOYEE_BOX, LIST_HEIGHT, true);
	AddComponent(list);
	UpdateSections();
	GameEventManager::instance->Register(this);
}

// In winter Santa waits for everybody who hasn't hired him.
UniqueOfferType MenuEmployees::GetRunningOffer() const {
	const PlayerData &player = Player();
	const EmployeeData *santa = Employees().FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
	const bool isSantaHere = GameManager::WINTER_MAP
		? player.cityLevel >= ShopOffers::SANTA_MIN_LEVEL && santa && !santa->employeeCollected
			&& GameManager::SecondsSince(offerClosedLastTime) > OFFER_SHOW_AGAIN_IN
		: player.offers->santaSpecialOfferRunning;
	if(isSantaHere)
		return UniqueOfferType::SANTA_WINTER_OFFER;
	return player.offers->superTraderOfferRunning ? player.offers->GetSuperTraderOffer() : UniqueOfferType::NONE;
}

bool MenuEmployees::ShowsSuperTraders() const {
	return Player().cityLevel >= QuestManager::SUPER_TRADER_CHALLENGE_MIN_LEVEL
		&& Employees().superTradersAvailable > 0
		&& GameManager::SecondsSince(superEmployeeListClosedLastTime) > SUPER_EMPLOYEE_SHOW_AGAIN_IN;
}

void MenuEmployees::AddSection(MenuBaseComponent *section, int position) {
	section->CreateWithBox(this, MenuBaseComponent::MENU_EMPLOYEE_BOX, BOX_HEIGHT);
	InsertComponent(section, position);
}

// What is over or closed folds up before it goes; only then another one may take its place.
void MenuEmployees::UpdateSections() {
	GameManager::MendStart(offerClosedLastTime);
	GameManager::MendStart(superEmployeeListClosedLastTime);
	const UniqueOfferType offer = GetRunningOffer();
	if(specialOffer && specialOffer->offerType != offer && !specialOffer->removeMe)
		specialOffer->FoldUp();
	if(!specialOffer && offer != UniqueOfferType::NONE) {
		specialOffer = PrefabFactory::Create<MenuComponentSpecialOffer>(PrefabFactory::MENU_COMPONENT_SPECIAL_OFFER);
		specialOffer->offerType = offer;
		AddSection(specialOffer, 0);
	}
	const int below = specialOffer ? 1 : 0;
	if(!mysteryBox && Player().cityLevel >= EmployeeManager::MYSTERY_BOX_MIN_LEVEL) {
		mysteryBox = PrefabFactory::Create<MenuBaseComponent>(PrefabFactory::MENU_COMPONENT_MYSTERY_CHEST);
		AddSection(mysteryBox, below);
	}
	if(superEmployeeList && !ShowsSuperTraders() && !superEmployeeList->removeMe)
		superEmployeeList->FoldUp();
	if(!superEmployeeList && ShowsSuperTraders()) {
		superEmployeeList = PrefabFactory::Create<MenuBaseComponent>(PrefabFactory::MENU_COMPONENT_SUPER_EMPLOYEE_LIST);
		AddSection(superEmployeeList, below + (mysteryBox ? 1 : 0));
	}
}

void MenuEmployees::Update(float seconds) {
	ScrollableMenu::Update(seconds);
	UpdateSections();
}

// Whoever may choose a super trader for free finds them at each visit, closed or not.
void MenuEmployees::Show() {
	if(Player().stFreePicksAvailable > 0)
		superEmployeeListClosedLastTime = 0;
	UpdateSections();
	ScrollableMenu::Show();
}

// Offers in other tabs are closed by the same event.
void MenuEmployees::OnEventReceived(const GameEvent &event) {
	if(!object->IsActive())
		return;
	if(event.eventType == EventType::GAME_EVENT_CLOSE_SPECIAL_OFFER)
		offerClosedLastTime = GameManager::Now();
	else if(event.eventType == EventType::GAME_EVENT_CLOSE_SUPER_TRADER_LIST)
		superEmployeeListClosedLastTime = GameManager::Now();
}
