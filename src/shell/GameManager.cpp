#include "shell/GameManager.h"

#include "buildings/BuildingManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "engine/Templates.h"
#include "platform/AntiAddictionManager.h"
#include "platform/ChannelGlue.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "shell/ServerConfig.h"
#include "shop/DiamondPurchases.h"
#include "shop/Purchases.h"
#include "town/HeroManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>
#include <utility>

static const TemplateOf<GameManager> TEMPLATE(PrefabFactory::GAME_MANAGER);

// No frame takes so long: the machine was asleep.
static constexpr int64_t SHORTEST_SLEEP = 60 * Clock::TICKS_PER_SECOND;
static constexpr int64_t TICKS_PER_DAY = 86400 * Clock::TICKS_PER_SECOND;
// Seconds from year 1 to 1970: a time stamp of the other kind that slipped into a difference is off by this.
static constexpr int64_t EPOCH_SECONDS = 62'135'596'800;
static constexpr int AUTOSAVE_SLOTS[] = {SaveGame::AUTOSAVE, SaveGame::AUTOSAVE_SLOT_2, SaveGame::AUTOSAVE_SLOT_3};

GameManager *GameManager::instance = nullptr;

void GameManager::ReadSettings() {
	static constexpr struct {
		const char *name;
		bool &value;
	} SWITCHES[] = {{"WINTER_MAP", WINTER_MAP}, {"SPRING_MAP", SPRING_MAP}, {"CHINESE_VERSION", CHINESE_VERSION},
		{"PROMOTION_VERSION", PROMOTION_VERSION}, {"ORRICK_VERSION", ORRICK_VERSION},
		{"FAST_PURCHASE_DEBUG_MORE", FAST_PURCHASE_DEBUG_MORE}, {"GAMESERVICE_VERSION", GAMESERVICE_VERSION},
		{"CLOUD_VERSION", CLOUD_VERSION}, {"DEBUG_START_WITH_TUTORIAL", DEBUG_START_WITH_TUTORIAL},
		{"DEBUG_GOD_MODE", DEBUG_GOD_MODE}, {"DEBUG_VERSION", DEBUG_VERSION}, {"SHOW_FPS", SHOW_FPS},
		{"SHOW_TILED_BASED_MAP", SHOW_TILED_BASED_MAP}, {"REDUCED_FREE_PAYOUT", REDUCED_FREE_PAYOUT},
		{"DEBUG_LOAD_SAVEGAME_FROM_DATA", DEBUG_LOAD_SAVEGAME_FROM_DATA},
		{"DEBUG_TIME_FRAUD_CORRECTION", DEBUG_TIME_FRAUD_CORRECTION}, {"ENABLE_REWARDED_ADS", ENABLE_REWARDED_ADS},
		{"USE_VORLIND_AS_CURRENCY", USE_VORLIND_AS_CURRENCY}, {"SOUNDS_ENABLED", SOUNDS_ENABLED},
		{"LANGUAGE_SELECTION_ENABLED", LANGUAGE_SELECTION_ENABLED}};
	for(const auto &[name, value] : SWITCHES)
		value = Settings::Switch(name, value);
	DEBUG_GOD_MODE_XP_MULTIPLIER = std::max(Settings::Int("DEBUG_GOD_MODE_XP_MULTIPLIER", DEBUG_GOD_MODE_XP_MULTIPLIER), 1);
	DEBUG_SKIP_TUTORIAL_STEP = Settings::Int("DEBUG_SKIP_TUTORIAL_STEP", DEBUG_SKIP_TUTORIAL_STEP);
	TIME_FACTOR = Settings::Real("TIME_FACTOR", TIME_FACTOR);
	AUTOSAVE_INTERVAL = Settings::Real("AUTOSAVE_INTERVAL", AUTOSAVE_INTERVAL);
}

// Everybody may ask for any manager at any time, so all of them exist, empty, before the first is filled.
GameManager::GameManager()
	: playerData(std::make_unique<PlayerData>()), buildingManager(std::make_unique<BuildingManager>()),
	heroManager(std::make_unique<HeroManager>()), employeeManager(std::make_unique<EmployeeManager>()),
	achievementManager(std::make_unique<AchievementManager>()), tutorialManager(std::make_unique<TutorialManager>()),
	hintManager(std::make_unique<HintManager>()), questManager(std::make_unique<QuestManager>()),
	serverConfig(std::make_unique<ServerConfig>()), screens(std::make_unique<Screens>()),
	purchases(std::make_unique<Purchases>()), diamondPurchases(std::make_unique<DiamondPurchases>()) {}

GameManager::~GameManager() {
	if(instance == this)
		instance = nullptr;
}

void GameManager::OnCreated() {
	if(instance) {
		object->Destroy();
		return;
	}
	instance = this;
	lastFrameTime = Clock::Passed();
	InitGame();
}

int64_t GameManager::Now() {
	return Clock::Now();
}

int GameManager::Day(int64_t timeStamp) {
	return static_cast<int>(timeStamp / TICKS_PER_DAY);
}

int64_t GameManager::NowCorrection(int64_t seconds) {
	if(seconds > 0.9 * EPOCH_SECONDS)
		seconds -= EPOCH_SECONDS;
	if(seconds < -0.9 * EPOCH_SECONDS)
		seconds += EPOCH_SECONDS;
	return seconds;
}

int64_t GameManager::SecondsSince(int64_t timeStamp) {
	return NowCorrection((Now() - timeStamp) / Clock::TICKS_PER_SECOND);
}

void GameManager::MendStart(int64_t &timeStamp) {
	timeStamp = std::min(timeStamp, Now());
}

void GameManager::Pause() {
	++isPaused;
}

void GameManager::Resume() {
	isPaused = std::max(isPaused - 1, 0);
}

bool GameManager::IsPaused() const {
	return isPaused > 0 || screens->HoldGame() || (antiAddictionManager && antiAddictionManager->blockGame);
}

float GameManager::GetDefaultScale() {
	return std::min(Screen::Width(), Screen::Height()) / SCREEN_DEFAULT_SIZE;
}

float GameManager::GetScreenRatio() {
	return Screen::Height() / Screen::Width();
}

// The step of every frame. Nothing runs before somebody is logged in; then the game loads, one step a frame; then it
// plays. The pause counter doesn't stop this: each manager asks for it itself.
void GameManager::Update(float seconds) {
	Behaviour::Update(seconds);
	NoticeAbsence(SHORTEST_SLEEP);
	isLoggedInUser = ChannelGlue::isLoggedInUser;
	if(!isLoggedInUser)
		return;
	if(isLoading) {
		UpdateLoadingLoop(loadingStep);
		if(isLoading)
			return;
	}

	if(triggerLoadSaveGame) {
		triggerLoadSaveGame = false;
		SaveGame().Load(triggerLoadSaveGameSlot);
	}
	CatchUp();
	playerData->Update(seconds);
	heroManager->Update(seconds);
	questManager->Update(seconds);
	tutorialManager->Update(seconds);
	hintManager->Update(seconds);
	achievementManager->Update(seconds);

	CloseRequestedBuildingMenu();
	OpenRequestedScreens(seconds);
	SaveNowAndThen();
	if(Input::Get().Back())
		screens->OnBackKey();
	if(!firstLoop && serverConfig->authStatus == 0 && playerData->cityLevel > 3
			&& !IsOpen(ScreenKind::QUESTION)) {
		if(CLOUD_VERSION || GAMESERVICE_VERSION)
			CreateMenuAskForConnectToCloud();
		else
			serverConfig->SetAuthStatus(-1, true);
	}
	firstLoop = false;
}

void GameManager::CloseRequestedBuildingMenu() {
	if(!triggerHideMenuBuilding)
		return;
	triggerHideMenuBuilding = false;
	RemoveBuildingFromBottomBar();
	HideBuildingMenu();
	bottomBarManager->Refresh();
}

// Screens that were asked for wait until nothing else is in the way.
void GameManager::OpenRequestedScreens(float seconds) {
	if(triggerShowMenuRateMe && !IsOpen(ScreenKind::QUESTION)) {
		triggerRateMeCounter -= seconds;
		if(triggerRateMeCounter < 0) {
			triggerShowMenuRateMe = false;
			CreateMenuConfirmRateMe();
		}
	}
	if(IsTreasureWaiting())
		OpenNextTreasure();
	if(requestShowLevelUp && MayStartLevelUpScreen())
		CreateLevelUpScreen();
	if(requestHeroSelectOverlay && MayStartHeroSelectScreen())
		CreateHeroSelectOverlay();
}

// Lets production, heroes and production again catch up with the time away.
void GameManager::StartOfflineSimulation(float seconds) {
	if(playerData->cityLevel < SimulationEarnings::FIRST_LEVEL)
		return;
	tmpUnicornFoodCount = 0;
	isCatchingUp = true;
	buildingManager->StartOfflineSimulation(seconds / 2);
	const SimulationEarnings earnings = heroManager->StartOfflineSimulation(seconds);
	if(earnings.gold > 0 || earnings.ap > 0) {
		playerData->AddGold(earnings.gold);
		playerData->GainXP(earnings.ap);
		CreateSimulationResultScreen(earnings);
	}
	buildingManager->StartOfflineSimulation(seconds / 2);
	isCatchingUp = false;
	// Menus follow by themselves. Only a dungeon's has to hear what was made for it.
	GameEventManager::SendEvent(EventType::GAME_EVENT_REQUEST_DUNGEON_SELECT_UPDATE_INVENTORY_LIST);
}

void GameManager::OnPause(bool paused) {
	HandlePauseApplication(paused);
	if(antiAddictionManager)
		antiAddictionManager->HandlePause(paused);
}

void GameManager::OnFocus(bool focused) {
	HandlePauseApplication(!focused);
}

void GameManager::OnQuit() {
	serverConfig->Logout();
}

// Pause and focus notices come in pairs; only the first of a pair acts.
void GameManager::HandlePauseApplication(bool paused) {
	if(paused == pauseState)
		return;
	pauseState = paused;
	NoticeAbsence(paused ? SHORTEST_SLEEP : 0);
	if(paused)
		CloseApplication();
}

// Where no frames came, nobody lived. A laptop that sleeps with the game in front tells nothing else.
void GameManager::NoticeAbsence(int64_t shortest) {
	const int64_t now = Clock::Passed();
	const int64_t away = now - std::exchange(lastFrameTime, now);
	if(away > shortest)
		missedTicks += away;
}

void GameManager::CatchUp() {
	if(missedTicks < Clock::TICKS_PER_SECOND || IsPaused() || !screens->MayOpen(ScreenKind::WELCOME_BACK))
		return;
	StartOfflineSimulation(static_cast<float>(std::exchange(missedTicks, 0) / Clock::TICKS_PER_SECOND));
	for(const std::shared_ptr<QuestData> &quest : questManager->slots)
		quest->isNewerThanAbsence = false;
}

// Not during a choice of heroes, which doesn't come back with a save: its energy would be lost. Nor under a finger, which
// might feel it.
void GameManager::SaveNowAndThen() {
	const double played = playerData->sessionPlayTime - playerData->lastAutosaveUsedGameTime;
	const float pause = AUTOSAVE_INTERVAL * (playerData->requestFasterAutosaveOnCityTab ? 0.25f : 1);
	if(played >= pause && IsCityTabActive() && !IsPaused() && !Input::Get().IsHeld())
		SaveGame().Save(SaveGame::AUTOSAVE);
}

// Keeps the game for the next start, or forgets it where the player wants the tutorial back.
void GameManager::CloseApplication() {
	if(isLoading || !isLoggedInUser)
		return;
	if(!resetTutorialAtRestart) {
		SaveGame().Save(SaveGame::AUTOSAVE);
		return;
	}
	for(const int slot : AUTOSAVE_SLOTS)
		SaveGame().Delete(slot);
}
