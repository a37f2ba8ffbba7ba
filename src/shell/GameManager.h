#pragma once

#include "engine/Behaviour.h"
#include "engine/Handle.h"
#include "shell/GameEventReceiver.h"

#include <cstdint>
#include <memory>
#include <string>

class AchievementManager;
class AdManager;
class AnalyticsManager;
class AntiAddictionManager;
class BottomBarManager;
class BuildingData;
class BuildingManager;
class CityMapManager;
class DiamondPurchases;
class EmployeeData;
class EmployeeManager;
class HeroData;
class HeroManager;
class HintManager;
class HUDManager;
class IAPManager;
class InputControlManager;
class InventoryItemData;
class LoadingScreen;
class MenuForge;
class NotificationManager;
class Offer;
class PlayerData;
class Purchases;
class PurchaseSign;
class QuestData;
class QuestManager;
class Screens;
class ServerConfig;
class SoundManager;
class SpriteResourceManager;
class TreasureData;
class TutorialManager;
class UserData;
class VorlindsApi;
enum class EmployeeCardOption;
enum class EventType;
enum class ScreenKind;
struct SimulationEarnings;

// The centre of the game: owns every manager and the player record, loads them step by step, moves them on in each frame,
// keeps the pause counter, and opens and closes all screens. Managers are replaced whole when a save is loaded, so ask
// for them at each use.
class GameManager : public Behaviour, public GameEventReceiver {
public:
	// The one game manager, or none before the game starts.
	static GameManager *instance;

	// Fixed by the rules.
	static constexpr float SCREEN_DEFAULT_SIZE = 1080;
	static constexpr float INVENTORY_WARN_LIMIT = 0.6f;
	static constexpr int INVENTORY_WARN_MIN_SIZE = 2;
	static constexpr int OFFER_LIST_SIZE = 9;
	static constexpr int MAX_GOLD = 9'999'999;
	static constexpr int MAX_TRAINING = 9'999;
	// One short of what all levels up to MAX_LEVEL take.
	static constexpr int64_t MAX_AP = 7'951'029'999;
	static constexpr int MAX_TUTORIAL_AP = 13'999;
	static constexpr int MAX_LEVEL = 100;
	static constexpr int MAX_BUILDING_LEVEL = 20;
	static constexpr int PREVENT_SUPER_HIGH_ROLL = 22;
	static constexpr int SUPPORT_SUPER_HIGH_ROLL = 44;
	static constexpr int SUPPORT_UNICORN_CHEST_ROLL = 170;
	static constexpr int MAX_CATS = 9;
	static constexpr const char *VERSION = "v1.6.5";

	// Switches and factors that the settings may change at start (see ReadSettings).
	static inline bool WINTER_MAP = false;
	static inline bool SPRING_MAP = true;
	static inline bool CHINESE_VERSION = true;
	static inline bool PROMOTION_VERSION = false;
	static inline bool ORRICK_VERSION = true;
	static inline bool FAST_PURCHASE_DEBUG_MORE = false;
	static inline bool GAMESERVICE_VERSION = false;
	static inline bool CLOUD_VERSION = false;
	static inline bool DEBUG_START_WITH_TUTORIAL = true;
	static inline bool DEBUG_GOD_MODE = false;
	static inline int DEBUG_GOD_MODE_XP_MULTIPLIER = 1;
	static inline int DEBUG_SKIP_TUTORIAL_STEP = 0;
	static inline bool DEBUG_VERSION = false;
	static inline bool SHOW_FPS = false;
	static inline bool SHOW_TILED_BASED_MAP = false;
	static inline float TIME_FACTOR = 2;
	static inline bool REDUCED_FREE_PAYOUT = true;
	static inline bool DEBUG_LOAD_SAVEGAME_FROM_DATA = false;
	static inline bool DEBUG_TIME_FRAUD_CORRECTION = false;
	static inline bool ENABLE_REWARDED_ADS = true;
	static inline bool USE_VORLIND_AS_CURRENCY = false;
	static inline bool SOUNDS_ENABLED = true;
	static inline bool LANGUAGE_SELECTION_ENABLED = true;
	static inline float AUTOSAVE_INTERVAL = 120;
	static inline float VORLIND_TO_EURO = 0.02f;
	// Seconds of waiting that one diamond buys.
	static float DiamondTimeValue() { return TIME_FACTOR * 300; }
	static void ReadSettings();

	GameManager();
	~GameManager() override;
	void OnCreated() override;
	void Update(float seconds) override;
	void OnPause(bool paused) override;
	void OnFocus(bool focused) override;
	void OnQuit() override;

	// --- Loading
	void InitGame();
	void UpdateLoadingLoop(int step);
	void AddHUDManager();
	// Another user plays from here on: his own game, or a new one.
	void SwitchUser(const std::string &name);
	void StartNewGame();
	void resizeLoadingScene();
	void restartGame();
	void restartGameComplete();

	// --- Changing the game as a whole
	// Lets go of everything that belongs to the running game, before another one takes its place.
	void ReleaseGame();
	// Makes the screen anew for the game that now stands behind it.
	void ShowLoadedGame();
	// The user whose game is running; the next one may already be logged in.
	std::string playingUser;

	// --- Clock and pause
	// The local time in steps of 100 ns since 1970.
	static int64_t Now();
	// The day number of a time stamp.
	static int Day(int64_t timeStamp);
	static int Day() { return Day(Now()); }
	static int64_t NowCorrection(int64_t seconds);
	static int64_t SecondsSince(int64_t timeStamp);
	// Nothing has begun later than now.
	static void MendStart(int64_t &timeStamp);
	void Pause();
	void Resume();
	bool IsPaused() const;
	// The factor from design units to the screen.
	static float GetDefaultScale();
	static float GetScreenRatio();
	void StartOfflineSimulation(float seconds);
	void CloseApplication();
	void HandlePauseApplication(bool paused);

	// --- Managers
	CityMapManager *GetCityMapManager() const { return cityMapManager; }
	HeroManager *GetHeroManager() const { return heroManager.get(); }
	EmployeeManager *GetEmployeeManager() const { return employeeManager.get(); }
	InputControlManager *GetInputControlManager() const { return inputControlManager; }
	BottomBarManager *GetBottomBarManager() const { return bottomBarManager; }
	BuildingManager *GetBuildingManager() const { return buildingManager.get(); }
	HUDManager *GetHUDManager() const { return hudManager; }
	QuestManager *GetQuestManager() const { return questManager.get(); }
	TutorialManager *GetTutorialManager() const { return tutorialManager.get(); }
	PlayerData *GetPlayerData() const { return playerData.get(); }
	HintManager *GetHintManager() const { return hintManager.get(); }
	SoundManager *GetSoundManager() const { return soundManager; }
	IAPManager *GetIAPManager() const { return iapManager; }
	NotificationManager *GetNotificationManager() const { return notificationManager; }
	AnalyticsManager *GetAnalyticsManager() const { return analyticsManager; }
	AchievementManager *GetAchievementManager() const { return achievementManager.get(); }
	AdManager *GetAdManager() const { return adManager; }
	AntiAddictionManager *GetAntiAddictionManager() const { return antiAddictionManager; }
	ServerConfig *GetServerConfig() const { return serverConfig.get(); }

	// --- Tab menus
	void CreateMenuShop();
	void DisposeMenuShop();
	void CreateMenuQuests();
	void DisposeMenuQuests();
	void CreateMenuSocial();
	void DisposeMenuSocial();
	void CreateMenuEmployees();
	void ShowMenuEmployees();
	void HideMenuEmployees();
	// From any tab or building menu.
	void ReturnToTown();

	// --- Building menu
	void UpdateOrCreateBuildingMenu(BuildingData *building, bool show);
	void ShowBuildingMenu();
	void HideBuildingMenu();
	void RemoveBuildingFromBottomBar();

	// --- Dialogs, full screens and cards
	void CreateConfigMenu();
	void CreateBuildingSelectMenu(int x, int y, BuildingData *building);
	void CreateHeroListMenu(HeroData *focus);
	void CreateEmployeeSelectMenu(BuildingData *building, int slot, int inSlotSelection);
	void CreateDailyChallengeRewardMenu();
	void CreateDailyChallengeOverviewMenu();
	void CreateLevelUpScreen();
	void CreateSimulationResultScreen(const SimulationEarnings &earnings);
	void CreateHeroSelectOverlay();
	void SetHeroSelectOverlayVisible(bool visible);
	void CreateEmployeeCard(EmployeeData *employee, BuildingData *building, int slot, EmployeeCardOption option);
	void CreateEmployeeCard(EmployeeData *employee);
	void CreateEmployeeCardFromSelectScreen(EmployeeData *employee, BuildingData *building, int slot,
		int formerSelectedInSlot, EmployeeCardOption option);
	void CreateBuildingCard(BuildingData *building, int price, bool canBePurchased, bool isOnMap);
	// The chest, or a payout without one, gets its turn on the chest screen.
	void CreateTreasureCollect(TreasureData *chest);
	void DisposeTreasureCollect();
	void CreateLegalMenu();
	void loadUIRoot();
	void loadPrivacy();
	void loadTerms();
	void unloadUIRoot();
	// The one in front. False if none is open.
	bool CloseLegalPage();
	// Only one purchase for money at a time: nothing else can be touched while it runs.
	void SetPurchasePending(bool isPending);
	// The sign of the running purchase goes, and the player may touch again.
	void RemoveVisualPending();

	// --- Questions to the player: one at a time, the others are dropped
	void CreateMenuConfirmRateMe();
	void CreateMenuAskForConnectToCloud();
	void CreateMenuRestoreBackupSavegame();
	void CreateMenuConfirmReskillEmployee(EmployeeData *employee);
	void CreateMenuConfirmBuyEmployeeFromCard(EmployeeData *employee);
	void CreateMenuConfirmUseSuperTraderImprovement(EmployeeData *employee);
	void CreateMenuConfirmBuyEmployeeSlotForDiamonds(BuildingData *building);
	void CreateMenuConfirmBuyRoyalUpgrade(EmployeeData *employee);
	void CreateMenuConfirmRestartQuest(QuestData *quest);
	void CreateMenuConfirmQuestChangeFree(QuestData *quest);
	void CreateMenuConfirmQuestChangePaid(QuestData *quest);
	void CreateMenuConfirmMysteryPaid(int secondsToOpen);
	void CreateMenuConfirmSuperTraderChallengePaid(int secondsToOpen, QuestData *quest);
	void CreateMenuConfirmOpenChest(TreasureData *chest);
	void CreateMenuCantOpenChest(TreasureData *chest);
	void CreateMenuConfirmFinishQuestWithoutLoot(QuestData *quest);
	void CreateMenuConfirmBuyOffer(Offer *offer);
	void CreateMenuConfirmBuyOfferCantAfford(Offer *offer);
	void CreateMenuRefillUnicorns();
	void CreateMenuConfirmSetBoss(InventoryItemData *item);
	void CreateLanguageConfirmMenu(int languageID);
	void CreateDeleteItemMenu(BuildingData *building);
	static int GetDiamondsToOpen(int seconds);
	// Where players rate the game, or nothing.
	static std::string GetRatingPage();
	static int GetDiamondsToSkip(int seconds);

	// --- What is on screen, and what may come
	Screens &GetScreens() const { return *screens; }
	bool IsOpen(ScreenKind kind) const;
	bool MayStartLevelUpScreen() const;
	bool MayStartHeroSelectScreen() const;
	// A chest is about to take the screen: nothing else may come before it.
	bool IsTreasureWaiting() const;
	bool MayStartTutorialScreen() const;
	int GetCurrentTab() const;
	// The town itself is on screen: its tab, and no building menu over it.
	bool IsCityTabActive() const;
	bool IsMenuForgeActive() const;
	bool IsMenuForgeActive(const BuildingData *building) const;
	BuildingData *GetMenuForgeBuilding() const;
	// The building menu, shown or hidden, or none.
	MenuForge *GetMenuForge() const;

	// Events that belong to no other receiver: opens screens, takes prices, gives goods.
	void OnEventReceived(const GameEvent &event) override;

	// --- Managers made from templates
	Handle<InputControlManager> inputControlManager;
	Handle<SpriteResourceManager> srm;
	Handle<IAPManager> iapManager;
	Handle<AntiAddictionManager> antiAddictionManager;
	Handle<CityMapManager> cityMapManager;
	Handle<BottomBarManager> bottomBarManager;
	Handle<SoundManager> soundManager;
	Handle<AnalyticsManager> analyticsManager;
	Handle<AdManager> adManager;
	Handle<NotificationManager> notificationManager;
	Handle<VorlindsApi> vorlindsApi;
	Handle<HUDManager> hudManager;
	Handle<LoadingScreen> loadingScreen;
	// --- Managers that a save replaces
	std::unique_ptr<PlayerData> playerData;
	std::unique_ptr<BuildingManager> buildingManager;
	std::unique_ptr<HeroManager> heroManager;
	std::unique_ptr<EmployeeManager> employeeManager;
	std::unique_ptr<AchievementManager> achievementManager;
	std::unique_ptr<TutorialManager> tutorialManager;
	std::unique_ptr<HintManager> hintManager;
	std::unique_ptr<QuestManager> questManager;
	std::unique_ptr<ServerConfig> serverConfig;
	const std::unique_ptr<Screens> screens;
	const std::unique_ptr<Purchases> purchases;
	const std::unique_ptr<DiamondPurchases> diamondPurchases;

	// --- Loading state
	bool isLoading = true;
	// The step that runs next.
	int loadingStep = -30;
	// The loading bar has caught up.
	bool mayContinueLoading = true;
	bool needsAcceptLegal = false;
	bool firstLoop = true;
	bool isLoggedInUser = false;
	int maxLevelReached = 0;
	int crashedOnLoadBefore = 0;

	// --- Pause and requests for the next frame
	int isPaused = 0;
	bool pauseState = false;
	// By Clock::Passed.
	int64_t lastFrameTime = 0;
	// Time away with which the town has still to catch up, in ticks: it waits for the screen that holds the game.
	int64_t missedTicks = 0;
	bool resetTutorialAtRestart = false;
	bool triggerLoadSaveGame = false;
	int triggerLoadSaveGameSlot = 0;
	bool triggerHideMenuBuilding = false;
	bool triggerShowMenuRateMe = false;
	float triggerRateMeCounter = 0;
	bool requestShowLevelUp = false;
	bool requestHeroSelectOverlay = false;
	// Unicorn food made while the time away is caught up.
	int tmpUnicornFoodCount = 0;
	// The time away is being caught up: much happens at once, and nobody wants to hear it all.
	bool isCatchingUp = false;

	// --- On screen besides the screens
	Handle<PurchaseSign> purchaseSign;
	Handle<SceneObject> mUIRoot;
	// Whose menu the building menu is.
	std::shared_ptr<BuildingData> menuBuildingData;

private:
	void HandleScreenRequest(const GameEvent &event);
	void HandleEmployeeRequest(EventType request, EmployeeData *employee);
	void HandleTownEvent(EventType type);
	void HandleShellRequest(const GameEvent &event);
	void AskToChangeQuest(QuestData *quest);
	bool MayChangeTab() const;
	void ShowShop();
	void ShowQuests(const QuestData *quest);
	void SendUnicornForHeroes();
	void CreateLoadingScreen();
	void SetUpManagers(int step);
	void SetUpPayment();
	void SetUpScreens(int step);
	void SetUpNewGame();
	void SetUpSavedGame();
	bool LoadAutosave();
	void StartIntroOrWelcomeBack();
	void FinishLoading();
	void CloseRequestedBuildingMenu();
	void OpenRequestedScreens(float seconds);
	void NoticeAbsence(int64_t shortest);
	void CatchUp();
	void SaveNowAndThen();
	bool OpenNextTreasure();

	int waitingForFade = 0;
	// Where the tab's menu stood when a chest took its place.
	float tabScrollY = 0;
};
