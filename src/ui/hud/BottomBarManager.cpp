#include "ui/hud/BottomBarManager.h"

#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "town/InputControlManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarObject.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/HonorSpawn.h"
#include "ui/toolkit/MissingHeight.h"

#include <algorithm>

static const TemplateOf<BottomBarManager> TEMPLATE(PrefabFactory::BOTTOM_BAR_MANAGER);

static constexpr float HEIGHT = 192;
static constexpr float UNSELECTED_WIDTH = 192;
static constexpr float WIDEST_TAB = 384;
static constexpr float HIDDEN_OFFSET = -256;
static constexpr float SLIDE_SPEED = 600;
static constexpr const char *LABELS[] = {"TAB_SHOP", "TAB_EMPLOYEES", "TAB_MY_VILLAGE", "TAB_QUESTS", "TAB_COMPETITION"};

void BottomBarManager::InitBottomBar(int tab) {
	currentTab = tab;
	scale = GameManager::GetDefaultScale() - 0.75f * MissingHeight();
	bottomBarHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	bottomBarHolder->SetParent(object);
	bottomBarHolder->SetPosition(0, 0, CityMapManager::BOTTOM_BAR_Z);
	bottomBarHolder->SetScale(scale, scale, 1);

	// Together they always fill the screen.
	const float width = Screen::Width() / scale;
	const float selected = std::min(width - (BOTTOM_BAR_COUNT - 1) * UNSELECTED_WIDTH, WIDEST_TAB);
	const float unselected = (width - selected) / (BOTTOM_BAR_COUNT - 1);
	for(int i = 0; i < BOTTOM_BAR_COUNT; ++i) {
		Handle<BottomBarObject> &entry = tabs[static_cast<size_t>(i)];
		entry = PrefabFactory::Create<BottomBarObject>(PrefabFactory::BOTTOM_BAR_OBJECT);
		entry->Create(i == tab ? selected : unselected, HEIGHT, i, GetText(LABELS[i]), i == tab);
		entry->SetWidthRange(unselected, selected);
		entry->object->SetParent(bottomBarHolder);
	}
	PlaceTabs();
	RegisterTouch();
	SwitchTab(currentTab);
}

void BottomBarManager::RegisterTouch() {
	Game().GetInputControlManager()->Register(this, 0, 0, Screen::Width(), HEIGHT * scale,
		InputControlManager::BOTTOM_BAR_Z);
}

float BottomBarManager::GetBottomBarHeight() const {
	return HEIGHT * scale;
}

void BottomBarManager::PlaceTabs() {
	float x = 0;
	for(const Handle<BottomBarObject> &entry : tabs) {
		entry->object->SetPosition(x, currentHeightOffset, 0);
		x += entry->GetWidth();
	}
}

void BottomBarManager::CloseMenu(int tab) {
	GameManager &game = Game();
	switch(tab) {
		case TAB_SHOP: return game.DisposeMenuShop();
		case TAB_EMPLOYEES: return game.HideMenuEmployees();
		case TAB_MY_CITY: return game.HideBuildingMenu();
		case TAB_QUESTS: return game.DisposeMenuQuests();
		case TAB_SOCIAL: return game.DisposeMenuSocial();
	}
}

void BottomBarManager::OpenMenu(int tab) {
	GameManager &game = Game();
	switch(tab) {
		case TAB_SHOP: return game.CreateMenuShop();
		case TAB_EMPLOYEES:
			game.ShowMenuEmployees();
			return Employees().ClearNotifyCount();
		case TAB_QUESTS: return game.CreateMenuQuests();
		case TAB_SOCIAL: return game.CreateMenuSocial();
	}
}

// Map, heroes and buildings go on living while a menu covers them.
void BottomBarManager::ShowTown(bool isShown) {
	GameManager &game = Game();
	game.GetCityMapManager()->SetVisible(isShown);
	Heroes().SetVisible(isShown);
	Buildings().SetVisible(isShown);
	if(game.GetHUDManager())
		game.GetHUDManager()->SetDisplayMode(isShown ? 0 : 1, false);
	game.SetHeroSelectOverlayVisible(isShown);
}

void BottomBarManager::SwitchTab(int tab) {
	GameManager &game = Game();
	for(int i = 0; i < BOTTOM_BAR_COUNT; ++i)
		tabs[static_cast<size_t>(i)]->SetSelected(i == tab);
	if(tab != currentTab)
		CloseMenu(currentTab);
	if(game.GetScreens().IsDialogOpen())
		GameEventManager::SendEvent(EventType::GAME_EVENT_STATIC_OVERLAY_MENU_KILL, -1.f);
	tabSwitchDone = false;

	const bool isTown = tab == TAB_MY_CITY && !activeForgeOnCityTab;
	ShowTown(isTown);
	if(tab == TAB_MY_CITY && activeForgeOnCityTab)
		game.ShowBuildingMenu();
	else
		game.HideBuildingMenu();
	OpenMenu(tab);
	currentTab = tab;
}

void BottomBarManager::LeaveTab() {
	CloseMenu(currentTab);
	ShowTown(false);
	SetDisplayMode(3, false);
}

void BottomBarManager::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!bottomBarHolder || Game().isLoading)
		return;
	bool isMoving = false;
	if(!tabSwitchDone) {
		tabSwitchDone = true;
		for(const Handle<BottomBarObject> &entry : tabs)
			tabSwitchDone = entry->UpdateSelectedVisualState(seconds) && tabSwitchDone;
		isMoving = true;
	}
	if(currentHeightOffset != targetHeightOffset) {
		currentHeightOffset = Approach(currentHeightOffset, targetHeightOffset, SLIDE_SPEED * seconds);
		isMoving = true;
	}
	if(isMoving)
		PlaceTabs();
}

void BottomBarManager::SetDisplayMode(int mode, bool instant) {
	const bool isHidden = mode >= 2;
	targetHeightOffset = isHidden ? HIDDEN_OFFSET : 0;
	if(isHidden)
		Game().GetInputControlManager()->Unregister(this);
	else
		RegisterTouch();
	if(instant) {
		currentHeightOffset = targetHeightOffset;
		PlaceTabs();
	}
}

int BottomBarManager::TabAt(float x) const {
	for(int i = 0; i < BOTTOM_BAR_COUNT; ++i) {
		const Handle<BottomBarObject> &entry = tabs[static_cast<size_t>(i)];
		const float left = entry->object->Position().x * scale;
		if(x > left && x < left + entry->GetWidth() * scale)
			return i;
	}
	return -1;
}

bool BottomBarManager::OnClick(float x, float) {
	const GameManager &game = Game();
	if(Tutorial().HasTutorialScriptRunning()) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_CLICKED_DURING_TUTORIAL);
		return true;
	}
	const int tab = TabAt(x);
	if(tab < 0)
		return true;
	if(tab != currentTab) {
		SwitchTab(tab);
		Play(SFX::KLICK_1);
	} else if(tab == TAB_MY_CITY) {
		if(game.IsOpen(ScreenKind::BUILDING_MENU))
			GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_BUILDING_MENU);
		if(game.GetScreens().IsDialogOpen())
			GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, -1.f);
	}
	return true;
}

bool BottomBarManager::OnPress(float x, float) {
	const GameManager &game = Game();
	const int tab = TabAt(x);
	if(tab < 0 || Tutorial().HasTutorialScriptRunning())
		return true;
	// On the town's own tab there may be something to close.
	const bool isCovered = game.IsOpen(ScreenKind::BUILDING_MENU) || game.GetScreens().IsDialogOpen();
	if(tab != currentTab || (tab == TAB_MY_CITY && isCovered))
		tabs[static_cast<size_t>(tab)]->OnTouchHold();
	return true;
}

void BottomBarManager::AddNotification(int tab, int amount) {
	if(const Handle<BottomBarObject> &entry = tabs.at(static_cast<size_t>(tab)))
		entry->AddNotification(amount);
}

void BottomBarManager::SetNotification(int tab, int amount) {
	if(const Handle<BottomBarObject> &entry = tabs.at(static_cast<size_t>(tab)))
		entry->SetNotification(amount);
}

std::vector<int> BottomBarManager::GetNotifications() const {
	std::vector<int> amounts;
	for(int tab = 0; tab < BOTTOM_BAR_COUNT; ++tab)
		amounts.push_back(tab == currentTab ? 0 : tabs[static_cast<size_t>(tab)]->GetNotification());
	return amounts;
}

void BottomBarManager::SetNotifications(const std::vector<int> &amounts) {
	for(size_t tab = 0; tab < tabs.size(); ++tab)
		tabs[tab]->SetNotification(tab < amounts.size() ? amounts[tab] : 0);
}

void BottomBarManager::AddTutorialPointer(int tab) {
	tabs.at(static_cast<size_t>(tab))->AddTutorialPointer();
}

void BottomBarManager::RemoveTutorialPointer(int tab) {
	tabs.at(static_cast<size_t>(tab))->RemoveTutorialPointer();
}

// Honour rises from the tab where the competition is.
void BottomBarManager::AddDailyHonor() {
	const Handle<BottomBarObject> &social = tabs[TAB_SOCIAL];
	const Handle<HonorSpawn> fountain = PrefabFactory::Create<HonorSpawn>(PrefabFactory::HONOR_SPAWN);
	fountain->Create(social->object, 15, 1, 1);
	fountain->object->SetParent(social->object);
	fountain->object->SetPosition(social->GetWidth() / 2, HEIGHT * 0.75f, -0.5f);
}
