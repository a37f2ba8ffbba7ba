#include "shell/GameManager.h"

#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "platform/ChannelGlue.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "town/Unicorn.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/InfoTouchText.h"

// One game takes the place of another, in the middle of play.

static constexpr float SECONDS_TO_NEXT_TRY = 1;

void GameManager::ReleaseGame() {
	screens->CloseAll();
	InfoTouchText::CloseAll();
	RemoveVisualPending();
	unloadUIRoot();
	soundManager->LeaveGame();
	if(hudManager)
		hudManager->object->Destroy();
	hudManager = nullptr;
	requestHeroSelectOverlay = requestShowLevelUp = triggerShowMenuRateMe = triggerLoadSaveGame = false;
	isPaused = 0;
	missedTicks = 0;
	menuBuildingData = nullptr;
	heroManager->RemoveAllHeroes();
	buildingManager->RemoveAllBuildings();
	tutorialManager->Dispose();
	hintManager->Dispose();
}

void GameManager::ShowLoadedGame() {
	AddHUDManager();
	cityMapManager->UpdateRecruiter();
	CreateMenuEmployees();
	UpdateOrCreateBuildingMenu(buildingManager->FindBuildingByType(BuildingType::DUNGEON_1), false);
	RemoveBuildingFromBottomBar();
	bottomBarManager->SwitchTab(BottomBarManager::TAB_MY_CITY);
	bottomBarManager->SetNotifications(playerData->tabNotifications);
	// A screen that had hidden the tabs is gone with the old game.
	bottomBarManager->SetDisplayMode(0, true);
}

// Another player has logged in. The old game is written first; as long as that fails, on a full disk for example, he waits
// behind the loading screen. A change while the game loads takes place at the end of loading.
void GameManager::SwitchUser(const std::string &name) {
	if(name == playingUser || isLoading)
		return;
	if(resetTutorialAtRestart)
		CloseApplication();
	else if(!SaveGame().Save(SaveGame::AUTOSAVE, true)) {
		After(SECONDS_TO_NEXT_TRY, [this] { SwitchUser(ChannelGlue::username); });
		return;
	}
	resetTutorialAtRestart = false;
	playingUser = name;
	if(!LoadAutosave())
		StartNewGame();
}

void GameManager::StartNewGame() {
	ReleaseGame();
	GameEventManager::instance->Clear();
	playerData = std::make_unique<PlayerData>();
	buildingManager = std::make_unique<BuildingManager>();
	heroManager = std::make_unique<HeroManager>();
	employeeManager = std::make_unique<EmployeeManager>();
	achievementManager = std::make_unique<AchievementManager>();
	tutorialManager = std::make_unique<TutorialManager>();
	hintManager = std::make_unique<HintManager>();
	questManager = std::make_unique<QuestManager>();
	playerData->Init();
	buildingManager->Init();
	heroManager->Init();
	employeeManager->Init();
	achievementManager->InitAchievementManager();
	cityMapManager->CreateSlots();
	cityMapManager->unicorn->GoHome();
	SetUpNewGame();
	tutorialManager->InitTutorialManager();
	hintManager->InitHintManager();
	questManager->InitQuestManager();
	ShowLoadedGame();
	StartIntroOrWelcomeBack();
}
