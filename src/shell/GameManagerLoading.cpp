#include "shell/GameManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "platform/AdManager.h"
#include "platform/AnalyticsManager.h"
#include "platform/AntiAddictionManager.h"
#include "platform/ChannelGlue.h"
#include "platform/IAPManager.h"
#include "platform/NotificationManager.h"
#include "platform/VorlindsApi.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/GameEventManager.h"
#include "shell/LoadingScreen.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "shell/ServerConfig.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "shop/DiamondPurchases.h"
#include "shop/ShopOffers.h"
#include "shop/Purchases.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "town/InputControlManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/IntroScreen.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

// From the first object to the first frame of play: one small step a frame, so that the loading bar keeps moving.

static constexpr const char *LEVEL_REACHED = "level_reached";
// Stands at 1 while the game loads: a start that dies on the way is seen by the next one.
static constexpr const char *CRASHED_ON_LOAD = "crashed_on_load";
static constexpr int CHANNEL_WITH_CONSENT = 17;
static constexpr int FIRST_SOUND_STEP = 15;
static constexpr int LAST_SOUND_STEP = 25;
static constexpr float LOADING_SCREEN_Z = 2.5f;
static constexpr float FADE_DELAY = 3;
static constexpr int START_GOLD = 40;
static constexpr int START_GOLD_WITHOUT_TUTORIAL = 5000;
// A pause shorter than this is no absence.
static constexpr int SHORTEST_ABSENCE_AFTER_PAUSE = 600;

// Managers that no template names.
template <class T>
static Handle<T> CreateManager(const char *name) {
	return SceneObject::Create(name)->Add<T>();
}

void GameManager::InitGame() {
	inputControlManager = PrefabFactory::Create<InputControlManager>(PrefabFactory::INPUT_CONTROL_MANAGER);
	inputControlManager->InitControls();
	srm = CreateManager<SpriteResourceManager>("SpriteResourceManager");
	serverConfig->Init();
	CreateLoadingScreen();

	maxLevelReached = Preferences::GetInt(LEVEL_REACHED);
	crashedOnLoadBefore = Preferences::GetInt(CRASHED_ON_LOAD);
	if(crashedOnLoadBefore == 1) {
		serverConfig->Logout();
		serverConfig->SetAuthStatus(0, true);
	}
	Preferences::SetInt(CRASHED_ON_LOAD, 1);
	Preferences::Save();
}

void GameManager::CreateLoadingScreen() {
	if(loadingScreen)
		loadingScreen->object->Destroy();
	loadingScreen = PrefabFactory::Create<LoadingScreen>(PrefabFactory::LOADING_SCREEN);
	loadingScreen->Init();
	loadingScreen->object->SetPosition(0, 0, LOADING_SCREEN_Z);
}

// The HUD calls this when it is made. After a load in the middle of play there is no loading screen to replace.
void GameManager::resizeLoadingScene() {
	if(loadingScreen)
		CreateLoadingScreen();
}

// Covers the running game while another login is awaited.
void GameManager::restartGame() {
	StopWaiting(waitingForFade);
	CreateLoadingScreen();
}

void GameManager::restartGameComplete() {
	StopWaiting(waitingForFade);
	waitingForFade = After(FADE_DELAY, [this] {
		// The old game is still to be written.
		if(playingUser != ChannelGlue::username)
			restartGameComplete();
		else if(loadingScreen)
			loadingScreen->StartFadeOver();
	});
}

void GameManager::AddHUDManager() {
	hudManager = PrefabFactory::Create<HUDManager>(PrefabFactory::HUD_MANAGER);
	hudManager->Create();
}

void GameManager::UpdateLoadingLoop(int step) {
	if(!mayContinueLoading)
		return;
	mayContinueLoading = false;
	loadingStep = step + 1;
	if(step < FIRST_SOUND_STEP)
		SetUpManagers(step);
	else if(step <= LAST_SOUND_STEP)
		soundManager->Init(step - FIRST_SOUND_STEP + 1);
	else
		SetUpScreens(step);
}

void GameManager::SetUpManagers(int step) {
	switch(step) {
		case 0: playerData->Init(); break;
		case 1:
			buildingManager->Init();
			SetUpPayment();
			break;
		case 2:
			ChannelGlue::getInstance()->onRoleCreated();
			cityMapManager = PrefabFactory::Create<CityMapManager>(PrefabFactory::CITY_MAP_MANAGER);
			cityMapManager->CreateCityNew();
			ChannelGlue::getInstance()->onEnterGame();
			break;
		case 3: heroManager->Init(); break;
		case 4:
			employeeManager->Init();
			achievementManager->InitAchievementManager();
			break;
		case 5:
			bottomBarManager = PrefabFactory::Create<BottomBarManager>(PrefabFactory::BOTTOM_BAR_MANAGER);
			bottomBarManager->InitBottomBar(BottomBarManager::TAB_MY_CITY);
			break;
		case 6:
			soundManager = CreateManager<SoundManager>("SoundManager");
			soundManager->Init(0);
			break;
		case 7:
			AddHUDManager();
			analyticsManager = CreateManager<AnalyticsManager>("AnalyticsManager");
			analyticsManager->Init();
			if(ENABLE_REWARDED_ADS && !USE_VORLIND_AS_CURRENCY) {
				adManager = CreateManager<AdManager>("AdManager");
				adManager->Init();
			}
			break;
		case 9: SetUpNewGame(); break;
		case 10: tutorialManager->InitTutorialManager(); break;
		case 11: hintManager->InitHintManager(); break;
		case 12: questManager->InitQuestManager(); break;
		case 13: SetUpSavedGame(); break;
		case 14:
			GameEventManager::instance->Register(this);
			GameEventManager::instance->Register(purchases.get());
			GameEventManager::instance->Register(diamondPurchases.get());
			break;
	}
}

void GameManager::SetUpPayment() {
	iapManager = CreateManager<IAPManager>("IAPManager");
	antiAddictionManager = CreateManager<AntiAddictionManager>("AntiAddictionManager");
	antiAddictionManager->Init();
	if(USE_VORLIND_AS_CURRENCY)
		vorlindsApi = CreateManager<VorlindsApi>("VorlindsApi");
	if(serverConfig->authStatus > 0 && !ORRICK_VERSION)
		serverConfig->LoginForCloudSave(true);
}

void GameManager::SetUpSavedGame() {
	playingUser = ChannelGlue::username;
	if(LoadAutosave() || !ChannelGlue::getInstance()->CheckIsChannel(CHANNEL_WITH_CONSENT))
		return;
	Log("No save on this channel: terms and privacy have to be accepted");
	needsAcceptLegal = true;
}

// A step that has to wait for the player runs again.
void GameManager::SetUpScreens(int step) {
	switch(step) {
		case 26:
			if(antiAddictionManager->blockStart)
				loadingStep = step;
			break;
		case 27:
			if(needsAcceptLegal)
				CreateLegalMenu();
			break;
		case 28:
			if(IsOpen(ScreenKind::LEGAL) || (vorlindsApi && !vorlindsApi->privacyAccepted && !DEBUG_VERSION))
				loadingStep = step;
			break;
		case 29:
			UpdateOrCreateBuildingMenu(buildingManager->FindBuildingByType(BuildingType::DUNGEON_1), false);
			break;
		case 30:
			CreateMenuEmployees();
			iapManager->CheckPendingPurchases();
			notificationManager = CreateManager<NotificationManager>("NotificationManager");
			notificationManager->Init();
			notificationManager->FireLongTermNotification();
			StartIntroOrWelcomeBack();
			break;
		case 31: FinishLoading(); break;
	}
}

// The game that starts when no save is found; a loaded one replaces all of it.
void GameManager::SetUpNewGame() {
	cityMapManager->BuildRegBuildings();
	if(DEBUG_GOD_MODE) {
		playerData->showIntro = false;
		playerData->SetGold(500'000);
		playerData->diamonds = 5000;
		playerData->GainXP(10'000'000 / DEBUG_GOD_MODE_XP_MULTIPLIER);
		employeeManager->GetFreeUnitsForLevel(1);
		static constexpr struct {
			InventoryItem kind;
			int level;
		} BOSSES[] = {{InventoryItem::MONSTER_BOSS_ORC, 26}, {InventoryItem::MONSTER_BOSS_MUMMY, 34},
			{InventoryItem::MONSTER_BOSS_GOLEM, 42}, {InventoryItem::MONSTER_BOSS_DRAGON, 50},
			{InventoryItem::MONSTER_BOSS_GOLEM_ADVANCED, 50}, {InventoryItem::MONSTER_BOSS_MUMMY_ADVANCED, 50}};
		for(const auto &[kind, level] : BOSSES)
			playerData->AddToMonsterPool(kind, level);
		return;
	}
	playerData->showIntro = DEBUG_START_WITH_TUTORIAL;
	playerData->SetGold(DEBUG_START_WITH_TUTORIAL ? START_GOLD : START_GOLD_WITHOUT_TUTORIAL);
	playerData->GainXP(0);
	playerData->diamonds = 0;
	if(PROMOTION_VERSION)
		playerData->offers->freePromotionChest = -1;
	employeeManager->GetFreeUnitsForLevel(1);
}

// Goes on where the player has left, and catches up with the time since then.
bool GameManager::LoadAutosave() {
	if(!SaveGame().Load(SaveGame::AUTOSAVE))
		return false;
	playerData->showIntro = false;
	++playerData->sessionCount;
	if(maxLevelReached == 0) {
		maxLevelReached = playerData->cityLevel;
		Preferences::SetInt(LEVEL_REACHED, maxLevelReached);
	}
	const int64_t away = SecondsSince(playerData->saveGameTime);
	if(playerData->saveGameTime != 0 && away >= 1 && (away > SHORTEST_ABSENCE_AFTER_PAUSE || !playerData->saveGamePaused))
		StartOfflineSimulation(static_cast<float>(away));
	return true;
}

void GameManager::StartIntroOrWelcomeBack() {
	if(playerData->showIntro) {
		hudManager->SetDisplayMode(3, true);
		bottomBarManager->SetDisplayMode(3, true);
		screens->Make<IntroScreen>(ScreenKind::INTRO)->Create();
		analyticsManager->SendEventLevelUp(playerData.get());
		playerData->startTime = Now();
	} else if(playerData->startTime > 0 && Day() == Day(playerData->startTime) + 1 && playerData->dayTracked < 1) {
		analyticsManager->TrackAttributionReEngage();
		playerData->dayTracked = 1;
	}
}

void GameManager::FinishLoading() {
	loadingScreen->StartFadeOver();
	isLoading = false;
	analyticsManager->SetUserPropertyLevel(playerData->cityLevel);
	if(vorlindsApi)
		vorlindsApi->CheckPendingPurchaseRequest();
	Preferences::SetInt(CRASHED_ON_LOAD, 0);
	Preferences::Save();
	SwitchUser(ChannelGlue::username);
}
