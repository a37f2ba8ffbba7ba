#include "shell/GameManager.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "progress/QuestManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "shop/PurchaseSign.h"
#include "town/HeroData.h"
#include "town/HeroSelectOverlay.h"
#include "town/InputControlManager.h"
#include "town/MenuHeroList.h"
#include "tutorial/TutorialManager.h"
#include "ui/building/BuildingCard.h"
#include "ui/building/MenuBuildingSelect.h"
#include "ui/building/MenuForge.h"
#include "ui/employees/EmployeeCard.h"
#include "ui/employees/MenuEmployeeSelect.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/hud/LevelUpScreen.h"
#include "ui/hud/SimulationResultScreen.h"
#include "ui/toolkit/ScrollableMenu.h"
#include "ui/toolkit/StaticOverlayMenu.h"

// Opens every screen. How each kind behaves, and what it waits for, stands in the table of Screens.cpp.

bool GameManager::IsOpen(ScreenKind kind) const {
	return screens->IsOpen(kind);
}

// --- Tab menus

// A tab's menu hangs below the HUD strip, so that what scrolls up goes out of sight behind it.
static void PlaceBelowHud(ScrollableMenu &menu) {
	menu.object->SetPosition(0, Screen::Height() - menu.upperHudHeight, 0);
	menu.object->SetScale(1, 1, 1);
}

static void OpenTabMenu(Screens &screens, ScreenKind kind) {
	if(const auto menu = screens.Make<ScrollableMenu>(kind)) {
		menu->Create(InputControlManager::SCROLLABLE_MENU_Z);
		PlaceBelowHud(*menu);
	}
}

void GameManager::CreateMenuShop() {
	OpenTabMenu(*screens, ScreenKind::SHOP);
}

void GameManager::DisposeMenuShop() {
	screens->Close(ScreenKind::SHOP);
}

void GameManager::CreateMenuQuests() {
	OpenTabMenu(*screens, ScreenKind::QUESTS);
}

void GameManager::DisposeMenuQuests() {
	screens->Close(ScreenKind::QUESTS);
}

void GameManager::CreateMenuSocial() {
	OpenTabMenu(*screens, ScreenKind::SOCIAL);
}

void GameManager::DisposeMenuSocial() {
	screens->Close(ScreenKind::SOCIAL);
}

// The employees menu is large: it is made once, while the game loads, and then only hidden and shown.
void GameManager::CreateMenuEmployees() {
	OpenTabMenu(*screens, ScreenKind::EMPLOYEES);
	HideMenuEmployees();
}

void GameManager::ShowMenuEmployees() {
	screens->Show(ScreenKind::EMPLOYEES, true);
}

void GameManager::HideMenuEmployees() {
	screens->Show(ScreenKind::EMPLOYEES, false);
}

void GameManager::ReturnToTown() {
	RemoveBuildingFromBottomBar();
	HideBuildingMenu();
	bottomBarManager->SwitchTab(BottomBarManager::TAB_MY_CITY);
	hudManager->SetDisplayMode(0, false);
}

// --- Building menu

// One menu serves all buildings; it is made with the first and then filled anew.
void GameManager::UpdateOrCreateBuildingMenu(BuildingData *building, bool show) {
	menuBuildingData = Share(building);
	if(const auto menu = screens->Make<MenuForge>(ScreenKind::BUILDING_MENU)) {
		menu->SetBuildingData(building);
		menu->Create(InputControlManager::SCROLLABLE_MENU_Z);
	} else {
		screens->Show(ScreenKind::BUILDING_MENU, show);
		GetMenuForge()->UpdateComponents(building);
	}
	if(!show) {
		HideBuildingMenu();
		return;
	}
	PlaceBelowHud(*GetMenuForge());
	bottomBarManager->activeForgeOnCityTab = true;
	bottomBarManager->Refresh();
}

MenuForge *GameManager::GetMenuForge() const {
	const SceneObject *menu = screens->Find(ScreenKind::BUILDING_MENU);
	return menu ? menu->Get<MenuForge>() : nullptr;
}

void GameManager::ShowBuildingMenu() {
	screens->Show(ScreenKind::BUILDING_MENU, true);
}

void GameManager::HideBuildingMenu() {
	screens->Show(ScreenKind::BUILDING_MENU, false);
}

void GameManager::RemoveBuildingFromBottomBar() {
	if(bottomBarManager)
		bottomBarManager->activeForgeOnCityTab = false;
}

// --- Dialogs

void GameManager::CreateConfigMenu() {
	if(const auto menu = screens->Make<StaticOverlayMenu>(ScreenKind::SETTINGS))
		menu->Create(InputControlManager::CONFIG_SELECTION_Z);
}

void GameManager::CreateBuildingSelectMenu(int, int, BuildingData *building) {
	if(const auto menu = screens->Make<MenuBuildingSelect>(ScreenKind::BUILDING_SELECT)) {
		menu->SetBuildingData(building);
		menu->Create(InputControlManager::BUILDING_SELECTION_Z);
	}
}

void GameManager::CreateHeroListMenu(HeroData *focus) {
	if(tutorialManager->tutorialScreen)
		return;
	if(const auto menu = screens->Make<MenuHeroList>(ScreenKind::HERO_LIST)) {
		menu->focus = Share(focus);
		menu->Create(InputControlManager::HERO_LIST_Z);
	}
}

void GameManager::CreateEmployeeSelectMenu(BuildingData *building, int slot, int inSlotSelection) {
	if(const auto menu = screens->Make<MenuEmployeeSelect>(ScreenKind::EMPLOYEE_SELECT)) {
		menu->SetData(building, slot, inSlotSelection);
		menu->Create(InputControlManager::EMPLOYEE_SELECTION_Z);
	}
}

void GameManager::CreateDailyChallengeRewardMenu() {
	if(questManager->ladder.dailyChallenges.empty())
		return;
	if(const auto menu = screens->Make<StaticOverlayMenu>(ScreenKind::CHALLENGE_LADDER))
		menu->Create(InputControlManager::DAILY_CHALLENGE_REWARD_LIST_Z);
}

void GameManager::CreateDailyChallengeOverviewMenu() {
	if(const auto menu = screens->Make<StaticOverlayMenu>(ScreenKind::CHALLENGE_OVERVIEW))
		menu->Create(InputControlManager::DAILY_CHALLENGE_OVERVIEW_Z);
}

// --- Full screens and cards

void GameManager::CreateLevelUpScreen() {
	const auto screen = screens->Make<LevelUpScreen>(ScreenKind::LEVEL_UP);
	if(!screen)
		return;
	requestShowLevelUp = false;
	screen->Create(playerData->cityLevel + 1);
	bottomBarManager->SetDisplayMode(2, false);
	soundManager->PlayLevelUp();
}

void GameManager::CreateSimulationResultScreen(const SimulationEarnings &earnings) {
	const auto screen = screens->Make<SimulationResultScreen>(ScreenKind::WELCOME_BACK);
	if(!screen)
		return;
	screen->Create(earnings);
	RemoveBuildingFromBottomBar();
	HideBuildingMenu();
	bottomBarManager->SwitchTab(BottomBarManager::TAB_MY_CITY);
	bottomBarManager->SetDisplayMode(2, true);
}

void GameManager::CreateHeroSelectOverlay() {
	const auto overlay = screens->Make<HeroSelectOverlay>(ScreenKind::HERO_SELECT);
	if(!overlay)
		return;
	requestHeroSelectOverlay = false;
	overlay->Create();
	overlay->object->SetParent(hudManager->object);
}

void GameManager::SetHeroSelectOverlayVisible(bool visible) {
	SceneObject *overlay = screens->Find(ScreenKind::HERO_SELECT);
	if(!overlay)
		return;
	if(!visible)
		overlay->Get<HeroSelectOverlay>()->LookAway();
	overlay->SetActive(visible);
}

void GameManager::CreateEmployeeCard(EmployeeData *employee, BuildingData *building, int slot, EmployeeCardOption option) {
	const auto card = screens->Make<EmployeeCard>(ScreenKind::EMPLOYEE_CARD);
	if(!card)
		return;
	if(option == EmployeeCardOption::BUY)
		card->SetBuyOption(employee);
	else if(option == EmployeeCardOption::SELECT)
		card->SetSelectOption(building, slot);
	card->Create(employee);
}

void GameManager::CreateEmployeeCard(EmployeeData *employee) {
	CreateEmployeeCard(employee, nullptr, -1, employee->employeeCollected ? EmployeeCardOption::NONE
		: EmployeeCardOption::BUY);
}

void GameManager::CreateEmployeeCardFromSelectScreen(EmployeeData *employee, BuildingData *building, int slot, int,
		EmployeeCardOption option) {
	CreateEmployeeCard(employee, building, slot, option);
}

void GameManager::CreateBuildingCard(BuildingData *building, int price, bool canBePurchased, bool isOnMap) {
	const auto card = screens->Make<BuildingCard>(ScreenKind::BUILDING_CARD);
	if(!card)
		return;
	if(canBePurchased)
		card->SetBuyOption(price);
	if(isOnMap)
		card->SetOnMapOption();
	card->Create(building);
}

void GameManager::SetPurchasePending(bool isPending) {
	if(isPending && !playerData->purchasePending)
		purchaseSign = PurchaseSign::Show();
	if(!isPending)
		RemoveVisualPending();
	playerData->purchasePending = isPending;
}

void GameManager::RemoveVisualPending() {
	if(purchaseSign)
		purchaseSign->object->Destroy();
}

// --- What is on screen, and what may come

bool GameManager::MayStartLevelUpScreen() const {
	return IsCityTabActive() && !IsTreasureWaiting() && screens->MayOpen(ScreenKind::LEVEL_UP);
}

bool GameManager::MayStartHeroSelectScreen() const {
	return IsCityTabActive() && !requestShowLevelUp && !IsTreasureWaiting() && !tutorialManager->tutorialScreen
		&& screens->MayOpen(ScreenKind::HERO_SELECT);
}

bool GameManager::MayStartTutorialScreen() const {
	return !IsPaused() && IsCityTabActive() && !requestShowLevelUp && !IsTreasureWaiting()
		&& !IsOpen(ScreenKind::HERO_SELECT);
}

int GameManager::GetCurrentTab() const {
	return bottomBarManager ? bottomBarManager->GetCurrentTab() : static_cast<int>(BottomBarManager::TAB_MY_CITY);
}

bool GameManager::IsCityTabActive() const {
	return GetCurrentTab() == BottomBarManager::TAB_MY_CITY && !IsOpen(ScreenKind::BUILDING_MENU);
}

bool GameManager::IsMenuForgeActive() const {
	return GetCurrentTab() == BottomBarManager::TAB_MY_CITY && IsOpen(ScreenKind::BUILDING_MENU);
}

bool GameManager::IsMenuForgeActive(const BuildingData *building) const {
	return IsMenuForgeActive() && building == menuBuildingData.get();
}

BuildingData *GameManager::GetMenuForgeBuilding() const {
	return IsMenuForgeActive() ? menuBuildingData.get() : nullptr;
}
