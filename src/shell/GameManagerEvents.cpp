#include "shell/GameManager.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "engine/Application.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "platform/ChannelGlue.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "shell/ServerConfig.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/InputControlManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/InfoTouchText.h"

using enum EventType;

static constexpr float NOTICE_SECONDS = 1.5f;

// Each takes what concerns it.
void GameManager::OnEventReceived(const GameEvent &event) {
	HandleScreenRequest(event);
	if(EmployeeData *employee = event.eventObject.Get<EmployeeData>())
		HandleEmployeeRequest(event.eventType, employee);
	HandleTownEvent(event.eventType);
	HandleShellRequest(event);
}

// Buttons and sections all over the game ask for screens and questions.
void GameManager::HandleScreenRequest(const GameEvent &event) {
	switch(event.eventType) {
		case GAME_EVENT_OPEN_CONFIG_MENU: CreateConfigMenu(); break;
		case GAME_EVENT_SHOW_HERO_LIST: CreateHeroListMenu(event.eventObject.Get<HeroData>()); break;
		case GAME_EVENT_UNICORN_SHOW_HERO_SELECTION: requestHeroSelectOverlay = true; break;
		case GAME_EVENT_REMOVE_HERO_SELECT_OVERLAY: screens->Close(ScreenKind::HERO_SELECT); break;
		case GAME_EVENT_CLOSE_BUILDING_MENU: triggerHideMenuBuilding = true; break;
		// Both had hidden the tabs.
		case GAME_EVENT_CLOSE_LEVEL_UP_SCREEN:
		case GAME_EVENT_CLOSE_SIMULATION_RESULT_SCREEN: bottomBarManager->SetDisplayMode(0, false); break;
		case GAME_EVENT_ADD_DIAMONDS: ShowShop(); break;
		case GAME_EVENT_SHOW_QUESTS: ShowQuests(event.eventObject.Get<QuestData>()); break;
		case GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START:
			CreateMenuConfirmBuyEmployeeSlotForDiamonds(event.eventObject.Get<BuildingData>());
			break;
		case GAME_EVENT_DELETE_ITEMS:
			if(IsOpen(ScreenKind::QUESTION))
				break;
			CreateDeleteItemMenu(event.eventObject.Get<BuildingData>());
			hintManager->SolveHint(HintType::HINT_DELETE_MULTIPLE_ITEMS);
			break;
		case GAME_EVENT_PRESS_QUEST_CANCEL_BUTTON: AskToChangeQuest(event.eventObject.Get<QuestData>()); break;
		case GAME_EVENT_CHANGE_LANGUAGE_START: CreateLanguageConfirmMenu(event.eventObject.Number(-1)); break;
		case GAME_EVENT_CHANGE_LANGUAGE_CONFIRM: LocalizationManager::SetLanguageID(event.eventObject.Number(-1)); break;
		default: break;
	}
}

void GameManager::HandleEmployeeRequest(EventType request, EmployeeData *employee) {
	switch(request) {
		case GAME_EVENT_START_UPGRADE_EMPLOYEE: CreateEmployeeCard(employee); break;
		case GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START: CreateMenuConfirmBuyEmployeeFromCard(employee); break;
		case GAME_EVENT_BUY_ROYAL_UPGRADE_START: CreateMenuConfirmBuyRoyalUpgrade(employee); break;
		case GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT: CreateMenuConfirmUseSuperTraderImprovement(employee); break;
		case GAME_EVENT_START_RESKILL_EMPLOYEE:
			if(employee->level > 1)
				CreateMenuConfirmReskillEmployee(employee);
			break;
		default: break;
	}
}

void GameManager::AskToChangeQuest(QuestData *quest) {
	if(!questManager->MayChange(quest))
		return;
	if(quest->hasTimeLimit && quest->isActive)
		CreateMenuConfirmRestartQuest(quest);
	else if(questManager->GetSecondsToNextChangeQuest() <= 0)
		CreateMenuConfirmQuestChangeFree(quest);
	else
		CreateMenuConfirmQuestChangePaid(quest);
}

// Whether the HUD's buttons may lead the player away from where he is.
bool GameManager::MayChangeTab() const {
	return hudManager->displayMode <= 1 && !tutorialManager->HasTutorialScriptRunning() && !IsOpen(ScreenKind::LEVEL_UP);
}

void GameManager::ShowShop() {
	if(MayChangeTab() && !IsOpen(ScreenKind::WELCOME_BACK) && !IsOpen(ScreenKind::CHEST))
		bottomBarManager->SwitchTab(BottomBarManager::TAB_SHOP);
}

// The tab on which this quest stands.
void GameManager::ShowQuests(const QuestData *quest) {
	if(!MayChangeTab())
		return;
	const bool isSocial = quest
		&& (quest->questType == QuestType::DAILY_CHALLENGE || quest->questType == QuestType::SUPER_TRADER_CHALLENGE);
	bottomBarManager->SwitchTab(isSocial ? BottomBarManager::TAB_SOCIAL : BottomBarManager::TAB_QUESTS);
}

void GameManager::HandleTownEvent(EventType type) {
	switch(type) {
		case GAME_EVENT_UNICORN_CHECK_GET_HEROES: SendUnicornForHeroes(); break;
		case GAME_EVENT_UNICORN_START_RETURN_UNICORN: playerData->unicornAvailable = true; break;
		case GAME_EVENT_FINISH_TUTORIAL: playerData->GainXP(0); break;
		default: break;
	}
}

// The player has tapped the unicorn.
void GameManager::SendUnicornForHeroes() {
	if(tutorialManager->HasTutorialScriptRunning()
			|| !tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP))
		return;
	const int heroes = playerData->heroCount + static_cast<int>(heroManager->spawningQueue.size());
	if(heroes >= playerData->GetMaxHeroCount()) {
		InfoTouchText::ShowNotice(GetText("HINT_INGAME_VILLAGE_FULL"), Screen::Width() / 2,
			Screen::Height() / 2, NOTICE_SECONDS);
		return;
	}
	if(!playerData->unicornAvailable)
		return;
	if(playerData->sendUnicorn <= 0 && playerData->unicornFood < 1) {
		CreateMenuRefillUnicorns();
		return;
	}
	playerData->SendUnicorn();
	playerData->unicornAvailable = false;
}

// Addresses are settings; an empty one opens nothing.
static void OpenPage(const std::string &address) {
	if(Application::Get())
		Application::Get()->OpenPage(address);
}

void GameManager::HandleShellRequest(const GameEvent &event) {
	switch(event.eventType) {
		case GAME_EVENT_SAVE_GAME: SaveGame().Save(SaveGame::SAVE_SLOT_1); break;
		case GAME_EVENT_LOAD_GAME:
			triggerLoadSaveGame = true;
			triggerLoadSaveGameSlot = SaveGame::SAVE_SLOT_1;
			break;
		case GAME_EVENT_PUSH_UPLOAD_SAVEGAME: SaveGame().Save(SaveGame::AUTOSAVE, true); break;
		case GAME_EVENT_RESET_TUTORIAL: resetTutorialAtRestart = true; break;
		case GAME_EVENT_EXIT_GAME:
			CloseApplication();
			ChannelGlue::getInstance()->onExit();
			break;
		case GAME_EVENT_ACCEPT_RESTORE_BACKUP_SAVEGAME:
			if(CLOUD_VERSION)
				SaveGame().LoadBackupFromCloud();
			if(GAMESERVICE_VERSION)
				SaveGame().LoadBackupFromGameService();
			break;
		case GAME_EVENT_ACCEPT_CONNECT_TO_CLOUD:
			if(serverConfig->authStatus != 1) {
				serverConfig->SetAuthStatus(1, false);
				serverConfig->LoginForCloudSave(false);
			}
			break;
		case GAME_EVENT_SHOW_PRIVACY: loadPrivacy(); break;
		case GAME_EVENT_SHOW_TERMS: loadTerms(); break;
		case GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY:
			GameEventManager::SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, InputControlManager::CONFIG_LEGAL_Z);
			unloadUIRoot();
			break;
		case GAME_EVENT_SHOW_EXTERNAL_SOCIAL: OpenPage(Settings::Text("SOCIAL_PAGE")); break;
		case GAME_EVENT_SHOW_EXTERNAL_COMMUNITY: OpenPage(Settings::Text("COMMUNITY_PAGE")); break;
		case GAME_EVENT_ACCEPT_RATE_ME:
			if(!playerData->rated)
				OpenPage(GetRatingPage());
			playerData->rated = true;
			break;
		default: break;
	}
}

std::string GameManager::GetRatingPage() {
	return CHINESE_VERSION ? Settings::Text(ORRICK_VERSION ? "STORE_REVIEW_PAGE" : "STORE_PAGE") : "";
}
