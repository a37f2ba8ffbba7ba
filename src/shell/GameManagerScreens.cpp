#include "shell/GameManager.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "platform/ChannelGlue.h"
#include "progress/TreasureData.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/CityMapManager.h"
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

// Opens and closes every screen. Each has one flag, so that a second request changes nothing, and a modal one holds the
// game until it reports that it is gone.

static constexpr int HEROES_TO_CHOOSE_FROM = 4;

// A tab's menu hangs below the HUD strip, so that what scrolls up goes out of sight behind it.
static void PlaceBelowHud(ScrollableMenu &menu) {
	menu.object->SetPosition(0, Screen::Height() - menu.upperHudHeight, 0);
	menu.object->SetScale(1, 1, 1);
}

static Handle<SceneObject> OpenTabMenu(const char *prefab) {
	Handle<ScrollableMenu> menu = PrefabFactory::Create<ScrollableMenu>(prefab);
	menu->Create(InputControlManager::SCROLLABLE_MENU_Z);
	PlaceBelowHud(*menu);
	return menu->object;
}

static void CloseMenu(Handle<SceneObject> &menu) {
	if(menu) {
		menu->Get<BaseMenu>()->Dispose();
		menu->Destroy();
	}
	menu = nullptr;
}

// --- Tab menus

void GameManager::CreateMenuShop() {
	if(showMenuShop)
		return;
	menuShop = OpenTabMenu(PrefabFactory::MENU_SHOP);
	showMenuShop = true;
}

void GameManager::DisposeMenuShop() {
	if(showMenuShop)
		CloseMenu(menuShop);
	showMenuShop = false;
}

void GameManager::CreateMenuQuests() {
	if(showMenuQuests)
		return;
	menuQuests = OpenTabMenu(PrefabFactory::MENU_QUESTS);
	showMenuQuests = true;
}

void GameManager::DisposeMenuQuests() {
	if(showMenuQuests)
		CloseMenu(menuQuests);
	showMenuQuests = false;
}

void GameManager::CreateMenuSocial() {
	if(showMenuSocial)
		return;
	menuSocial = OpenTabMenu(PrefabFactory::MENU_SOCIAL);
	showMenuSocial = true;
}

void GameManager::DisposeMenuSocial() {
	if(showMenuSocial)
		CloseMenu(menuSocial);
	showMenuSocial = false;
}

// The employees menu is large: it is made once, while the game loads, and then only hidden and shown.
void GameManager::CreateMenuEmployees() {
	if(menuEmployees)
		return;
	menuEmployees = OpenTabMenu(PrefabFactory::MENU_EMPLOYEES);
	menuEmployees->Get<BaseMenu>()->Hide();
	menuEmployees->SetActive(false);
}

void GameManager::ShowMenuEmployees() {
	if(showMenuEmployees || !menuEmployees)
		return;
	menuEmployees->Get<BaseMenu>()->Show();
	menuEmployees->SetActive(true);
	showMenuEmployees = true;
}

void GameManager::HideMenuEmployees() {
	if(!showMenuEmployees)
		return;
	showMenuEmployees = false;
	menuEmployees->Get<BaseMenu>()->Hide();
	menuEmployees->SetActive(false);
}

void GameManager::DisposeMenuEmployees() {
	CloseMenu(menuEmployees);
}

// --- Building menu

// One menu serves all buildings; it is made with the first and then filled anew.
void GameManager::UpdateOrCreateBuildingMenu(BuildingData *bd, bool show) {
	menuBuildingData = Share(bd);
	if(!menuBuilding) {
		Handle<MenuForge> menu = PrefabFactory::Create<MenuForge>(PrefabFactory::MENU_FORGE);
		menu->SetBuildingData(bd);
		menu->Create(InputControlManager::SCROLLABLE_MENU_Z);
		menuBuilding = menu->object;
	} else {
		if(show)
			menuBuilding->Get<MenuForge>()->Show();
		menuBuilding->Get<MenuForge>()->UpdateComponents(bd);
	}
	MenuForge &menu = *menuBuilding->Get<MenuForge>();
	if(!show) {
		menu.Hide();
		menuBuilding->SetActive(false);
		showMenuBuilding = false;
		return;
	}
	PlaceBelowHud(menu);
	menu.ResetScrollPosition();
	bottomBarManager->activeForgeOnCityTab = true;
	bottomBarManager->Refresh();
}

void GameManager::ShowBuildingMenu() {
	if(showMenuBuilding || !menuBuilding)
		return;
	menuBuilding->SetActive(true);
	menuBuilding->Get<BaseMenu>()->Show();
	showMenuBuilding = true;
}

void GameManager::HideBuildingMenu() {
	if(!showMenuBuilding)
		return;
	menuBuilding->Get<BaseMenu>()->Hide();
	menuBuilding->SetActive(false);
	showMenuBuilding = false;
}

void GameManager::DisposeBuildingMenu() {
	CloseMenu(menuBuilding);
	showMenuBuilding = false;
}

void GameManager::RemoveBuildingFromBottomBar() {
	if(bottomBarManager)
		bottomBarManager->activeForgeOnCityTab = false;
}

// --- Dialogs

// Opens a dialog unless it shows already. The caller prepares it before its content is made.
template <class Menu, class Prepare>
void GameManager::OpenDialog(const char *prefab, float inputZ, float drawZ, Handle<SceneObject> &dialog, bool &isShown,
		Prepare prepare) {
	if(isShown)
		return;
	Handle<Menu> menu = PrefabFactory::Create<Menu>(prefab);
	if(!menu)
		return;
	prepare(*menu);
	menu->Create(inputZ);
	menu->object->SetPosition(0, 0, drawZ);
	dialog = menu->object;
	isShown = true;
	Pause();
}

void GameManager::CreateConfigMenu() {
	if(MayStartConfig())
		OpenDialog<StaticOverlayMenu>(PrefabFactory::MENU_CONFIG, InputControlManager::CONFIG_SELECTION_Z,
			CityMapManager::MENU_CONFIG_Z, menuConfig, showMenuConfig, [](StaticOverlayMenu &) {});
}

void GameManager::CreateBuildingSelectMenu(int, int, BuildingData *bd) {
	OpenDialog<MenuBuildingSelect>(PrefabFactory::MENU_BUILDING_SELECT, InputControlManager::BUILDING_SELECTION_Z,
		CityMapManager::MENU_Z, buildingSelect, showBuildingSelectMenu,
		[&](MenuBuildingSelect &menu) { menu.SetBuildingData(bd); });
}

void GameManager::CreateHeroListMenu(HeroData *focus) {
	if(MayStartHeroList())
		OpenDialog<MenuHeroList>(PrefabFactory::MENU_HERO_LIST, InputControlManager::HERO_LIST_Z, CityMapManager::MENU_Z,
			heroList, showHeroList, [&](MenuHeroList &menu) { menu.focus = Share(focus); });
}

void GameManager::CreateDailyChallengeRewardMenu(int) {
	OpenDialog<StaticOverlayMenu>(PrefabFactory::MENU_DAILY_CHALLENGE_REWARD_LIST,
		InputControlManager::DAILY_CHALLENGE_REWARD_LIST_Z, CityMapManager::MENU_OVERLAY_Z, dailyChallengeRewardList,
		showDailyChallengeRewardList, [](StaticOverlayMenu &) {});
}

void GameManager::CreateDailyChallengeOverviewMenu() {
	OpenDialog<StaticOverlayMenu>(PrefabFactory::MENU_DAILY_CHALLENGE_OVERVIEW, InputControlManager::DAILY_CHALLENGE_OVERVIEW_Z,
		CityMapManager::MENU_OVERLAY_Z, dailyChallengeOverview, showDailyChallengeOverview, [](StaticOverlayMenu &) {});
}

void GameManager::CreateEmployeeSelectMenu(BuildingData *bd, int slot, int inSlotSelection) {
	OpenDialog<MenuEmployeeSelect>(PrefabFactory::MENU_EMPLOYEE_SELECT, InputControlManager::EMPLOYEE_SELECTION_Z,
		CityMapManager::MENU_OVERLAY_Z, employeeSelect, showEmployeeSelectMenu,
		[&](MenuEmployeeSelect &menu) { menu.SetData(bd, slot, inSlotSelection); });
}

// --- Full screens and cards

void GameManager::CreateLevelUpScreen() {
	if(showLevelUp)
		return;
	requestShowLevelUp = false;
	Handle<LevelUpScreen> screen = PrefabFactory::Create<LevelUpScreen>(PrefabFactory::LEVEL_UP_SCREEN);
	screen->Create(playerData->cityLevel + 1);
	screen->object->SetPosition(0, 0, CityMapManager::MENU_Z);
	levelUp = screen->object;
	showLevelUp = true;
	bottomBarManager->SetDisplayMode(2, false);
	soundManager->PlayLevelUp();
	Pause();
}

void GameManager::CreateSimulationResultScreen(const SimulationEarnings &earnings) {
	if(showSimulationResultScreen || !SimulationResultScreen::IS_BUILT)
		return;
	Handle<SimulationResultScreen> screen = PrefabFactory::Create<SimulationResultScreen>(PrefabFactory::SIMULATION_RESULT_SCREEN);
	screen->Create(earnings);
	screen->object->SetPosition(0, 0, CityMapManager::MENU_Z);
	simulationResultScreen = screen->object;
	showSimulationResultScreen = true;
	RemoveBuildingFromBottomBar();
	HideBuildingMenu();
	bottomBarManager->SwitchTab(BottomBarManager::TAB_MY_CITY);
	bottomBarManager->SetDisplayMode(2, true);
	Pause();
}

void GameManager::CreateHeroSelectOverlay() {
	if(showHeroSelectOverlay)
		return;
	requestHeroSelectOverlay = false;
	Handle<HeroSelectOverlay> overlay = PrefabFactory::Create<HeroSelectOverlay>(PrefabFactory::HERO_SELECT_OVERLAY);
	overlay->Create(HEROES_TO_CHOOSE_FROM);
	overlay->object->SetParent(hudManager->object);
	overlay->object->SetPosition(0, 0, 10);
	heroSelectOverlay = overlay->object;
	showHeroSelectOverlay = true;
	Pause();
	if(showBuildingSelectMenu || showHeroList)
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, -1.f);
}

void GameManager::SetHeroSelectOverlayVisible(bool visible) {
	if(showHeroSelectOverlay && heroSelectOverlay)
		heroSelectOverlay->SetActive(visible);
}

void GameManager::CreateEmployeeCard(EmployeeData *ed, BuildingData *bd, int slot, EmployeeCardOption option) {
	if(showEmployeeCard)
		return;
	Handle<EmployeeCard> card = PrefabFactory::Create<EmployeeCard>(PrefabFactory::EMPLOYEE_CARD);
	if(!card)
		return;
	if(option == EmployeeCardOption::BUY)
		card->SetBuyOption(ed);
	else if(option == EmployeeCardOption::SELECT)
		card->SetSelectOption(bd, slot);
	card->Create(ed);
	card->object->SetPosition(0, 0, CityMapManager::MENU_OVERLAY_PCARD_Z);
	employeeCard = card->object;
	showEmployeeCard = true;
	Pause();
}

void GameManager::CreateEmployeeCard(EmployeeData *ed) {
	CreateEmployeeCard(ed, nullptr, -1, ed->employeeCollected ? EmployeeCardOption::NONE : EmployeeCardOption::BUY);
}

void GameManager::CreateEmployeeCardFromSelectScreen(EmployeeData *ed, BuildingData *bd, int slot, int, EmployeeCardOption option) {
	CreateEmployeeCard(ed, bd, slot, option);
}

void GameManager::CreateBuildingCard(BuildingData *bd, int price, bool canBePurchased, bool isOnMap) {
	if(showBuildingCard)
		return;
	Handle<BuildingCard> card = PrefabFactory::Create<BuildingCard>(PrefabFactory::BUILDING_CARD);
	if(canBePurchased)
		card->SetBuyOption(price);
	if(isOnMap)
		card->SetOnMapOption();
	card->Create(bd);
	card->object->SetPosition(0, 0, CityMapManager::MENU_OVERLAY_Z);
	buildingCard = card->object;
	showBuildingCard = true;
	Pause();
}

// Chests wait in their queue until the screen that empties them is built.
void GameManager::CreateTreasureCollect(TreasureData *td) {
	playerData->queuedTreasureCollect.push_back(Share(td));
}

void GameManager::DisposeTreasureCollect() {}

// Purchases bring their turning sign with them.
void GameManager::SetPurchasePending() {}
void GameManager::RemoveVisualPending() {
	showVisualPending = false;
}

// --- The back key closes what lies in front, one thing a press

void GameManager::OnBackKey() {
	const auto closeDialog = [](float z) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, z);
	};
	if(showMenuConfirm)
		closeDialog(InputControlManager::CONFIRM_SELECTION_Z);
	else if(showMenuConfig)
		closeDialog(InputControlManager::CONFIG_SELECTION_Z);
	else if(showEmployeeCard)
		GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
	else if(showBuildingCard)
		GameEventManager::SendEvent(EventType::GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
	else if(showBuildingSelectMenu)
		closeDialog(InputControlManager::BUILDING_SELECTION_Z);
	else if(showEmployeeSelectMenu)
		closeDialog(InputControlManager::EMPLOYEE_SELECTION_Z);
	else if(showMenuEmployees || showMenuQuests || showMenuSocial || showMenuShop || showMenuBuilding) {
		RemoveBuildingFromBottomBar();
		HideBuildingMenu();
		bottomBarManager->SwitchTab(BottomBarManager::TAB_MY_CITY);
		hudManager->SetDisplayMode(0, false);
	} else if(showLevelUp || showSimulationResultScreen || showTreasureCollect || showHeroSelectOverlay)
		return;
	else if(showHeroList)
		closeDialog(InputControlManager::HERO_LIST_Z);
	else if(ChannelGlue::getInstance()->hasOwnExitDialog())
		ChannelGlue::getInstance()->onExit();
	else
		CreateConfigMenu();
}

// --- What is on screen, and what may come

bool GameManager::MayStartLevelUpScreen() const {
	return IsCityTabActive() && !showHeroSelectOverlay && !showBuildingSelectMenu && !showHeroList
		&& !showSimulationResultScreen && !showTreasureCollect;
}

bool GameManager::MayStartHeroSelectScreen() const {
	return IsCityTabActive() && !requestShowLevelUp && !showLevelUp && !showTreasureCollect && !showBuildingSelectMenu
		&& !showHeroList && !showSimulationResultScreen && !tutorialManager->tutorialScreen;
}

bool GameManager::MayStartTreasureCollectScreen() const {
	return !showTreasureCollect && !showLevelUp && !showBuildingSelectMenu && !showHeroList && !showSimulationResultScreen;
}

bool GameManager::MayStartTutorialScreen() const {
	return !IsPaused() && IsCityTabActive() && !requestShowLevelUp && !showHeroSelectOverlay && !showLevelUp
		&& !showBuildingSelectMenu && !showHeroList && !showSimulationResultScreen;
}

bool GameManager::MayStartHeroList() const {
	return !showHeroSelectOverlay && !tutorialManager->tutorialScreen && !showMenuConfig && !showLevelUp && !showMenuConfirm
		&& !showBuildingSelectMenu && !showSimulationResultScreen;
}

bool GameManager::MayStartDailyChallengeRewardList() const {
	return !showDailyChallengeRewardList;
}

bool GameManager::MayStartDailyChallengeOverview() const {
	return !showDailyChallengeOverview;
}

bool GameManager::MayStartConfig() const {
	return !showHeroSelectOverlay && !showLevelUp && !showTreasureCollect && !showSimulationResultScreen;
}

int GameManager::GetCurrentTab() const {
	return bottomBarManager ? bottomBarManager->GetCurrentTab() : static_cast<int>(BottomBarManager::TAB_MY_CITY);
}

bool GameManager::IsCityTabActive() const {
	return GetCurrentTab() == BottomBarManager::TAB_MY_CITY && !showMenuBuilding;
}

bool GameManager::IsMenuForgeActive() const {
	return GetCurrentTab() == BottomBarManager::TAB_MY_CITY && showMenuBuilding;
}

bool GameManager::IsMenuForgeActive(const BuildingData *bd) const {
	return IsMenuForgeActive() && bd == menuBuildingData.get();
}

BuildingData *GameManager::GetMenuForgeBuilding() const {
	return IsMenuForgeActive() ? menuBuildingData.get() : nullptr;
}
