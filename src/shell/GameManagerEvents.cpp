#include "shell/GameManager.h"

#include "buildings/BuildingData.h"
#include "employees/EmployeeData.h"
#include "engine/Application.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Settings.h"
#include "platform/ChannelGlue.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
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
#include "ui/building/MenuForge.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/InfoTouchText.h"

static constexpr float NOTICE_SECONDS = 1.5f;

void GameManager::OnEventReceived(const GameEvent &event) {
	if(!HandleScreenEnd(event) && !HandleScreenRequest(event) && !HandleUnicorn(event))
		HandleShellRequest(event);
}

// Some screens hide the tabs, and report when they are gone.
bool GameManager::HandleScreenEnd(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_CLOSE_LEVEL_UP_SCREEN:
		case EventType::GAME_EVENT_CLOSE_SIMULATION_RESULT_SCREEN: bottomBarManager->SetDisplayMode(0, false); return true;
		case EventType::GAME_EVENT_REMOVE_HERO_SELECT_OVERLAY: screens->Close(ScreenKind::HERO_SELECT); return true;
		default: return false;
	}
}

// Buttons and sections all over the game ask for screens and questions.
bool GameManager::HandleScreenRequest(const GameEvent &event) {
	EmployeeData *employee = event.eventObject.Get<EmployeeData>();
	BuildingData *building = event.eventObject.Get<BuildingData>();
	QuestData *quest = event.eventObject.Get<QuestData>();
	switch(event.eventType) {
		case EventType::GAME_EVENT_OPEN_CONFIG_MENU: CreateConfigMenu(); return true;
		case EventType::GAME_EVENT_SHOW_HERO_LIST: CreateHeroListMenu(event.eventObject.Get<HeroData>()); return true;
		case EventType::GAME_EVENT_START_UPGRADE_EMPLOYEE:
			if(employee)
				CreateEmployeeCard(employee);
			return true;
		case EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START:
			CreateMenuConfirmBuyEmployeeSlotForDiamonds(building);
			return true;
		case EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START:
			if(employee)
				CreateMenuConfirmBuyEmployeeFromCard(employee);
			return true;
		case EventType::GAME_EVENT_BUY_ROYAL_UPGRADE_START:
			if(employee)
				CreateMenuConfirmBuyRoyalUpgrade(employee);
			return true;
		case EventType::GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT:
			CreateMenuConfirmUseSuperTraderImprovement(employee);
			return true;
		case EventType::GAME_EVENT_START_RESKILL_EMPLOYEE:
			if(employee && employee->level > 1)
				CreateMenuConfirmReskillEmployee(employee);
			return true;
		case EventType::GAME_EVENT_PRESS_QUEST_CANCEL_BUTTON:
			if(!questManager->MayChange(quest))
				return true;
			if(quest->hasTimeLimit && quest->isActive)
				CreateMenuConfirmRestartQuest(quest);
			else if(questManager->GetSecondsToNextChangeQuest() <= 0)
				CreateMenuConfirmQuestChangeFree(quest);
			else
				CreateMenuConfirmQuestChangePaid(quest);
			return true;
		case EventType::GAME_EVENT_CHANGE_LANGUAGE_START: CreateLanguageConfirmMenu(event.eventObject.Number(-1)); return true;
		case EventType::GAME_EVENT_CHANGE_LANGUAGE_CONFIRM:
			LocalizationManager::instance->SetLanguageID(event.eventObject.Number(-1));
			return true;
		case EventType::GAME_EVENT_DELETE_ITEMS:
			if(IsOpen(ScreenKind::QUESTION))
				return true;
			CreateDeleteItemMenu(building);
			hintManager->SolveHint(HintType::HINT_DELETE_MULTIPLE_ITEMS);
			return true;
		case EventType::GAME_EVENT_UNICORN_SHOW_HERO_SELECTION: requestHeroSelectOverlay = true; return true;
		case EventType::GAME_EVENT_CLOSE_BUILDING_MENU: triggerHideMenuBuilding = true; return true;
		case EventType::GAME_EVENT_ADD_DIAMONDS:
			if(hudManager->displayMode <= 1 && !tutorialManager->HasTutorialScriptRunning() && !IsOpen(ScreenKind::WELCOME_BACK)
					&& !IsOpen(ScreenKind::LEVEL_UP) && !IsOpen(ScreenKind::CHEST))
				bottomBarManager->SwitchTab(BottomBarManager::TAB_SHOP);
			return true;
		case EventType::GAME_EVENT_SHOW_QUESTS: {
			const bool isKnown = playerData->cityLevel >= QuestManager::MIN_LEVEL
				|| tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_OPEN_CHEST;
			if(hudManager->displayMode > 1 || !isKnown
					|| tutorialManager->HasTutorialScriptRunning() || IsOpen(ScreenKind::LEVEL_UP))
				return true;
			const bool isSocial = quest
				&& (quest->questType == QuestType::DAILY_CHALLENGE || quest->questType == QuestType::SUPER_TRADER_CHALLENGE);
			bottomBarManager->SwitchTab(isSocial ? BottomBarManager::TAB_SOCIAL : BottomBarManager::TAB_QUESTS);
			return true;
		}
		case EventType::GAME_EVENT_SELECT_STATUE: {
			if(!IsMenuForgeActive())
				return true;
			const int statue = event.eventObject.Number();
			MenuForge &menu = *GetMenuForge();
			menu.ToggleStatueOfferTabSelection(statue);
			menu.ToggleStatueOffer(achievementManager->statueOfferRunning && statue == achievementManager->lastStatueOffer + 1);
			return true;
		}
		default: return false;
	}
}

bool GameManager::HandleUnicorn(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_UNICORN_CHECK_GET_HEROES: SendUnicornForHeroes(); return true;
		case EventType::GAME_EVENT_UNICORN_START_RETURN_UNICORN: playerData->unicornAvailable = true; return true;
		case EventType::GAME_EVENT_FINISH_TUTORIAL: playerData->GainXP(0); return true;
		default: return false;
	}
}

// The player has tapped the unicorn.
void GameManager::SendUnicornForHeroes() {
	if(tutorialManager->HasTutorialScriptRunning()
			|| !tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP))
		return;
	const int heroes = playerData->heroCount + static_cast<int>(heroManager->spawningQueue.size());
	if(heroes >= playerData->GetMaxHeroCount()) {
		InfoTouchText::ShowNotice(LocalizationManager::GetText("HINT_INGAME_VILLAGE_FULL"), Screen::Width() / 2,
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

void GameManager::HandleShellRequest(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_SAVE_GAME: SaveGame().Save(SaveGame::SAVE_SLOT_1); break;
		case EventType::GAME_EVENT_LOAD_GAME:
			triggerLoadSaveGame = true;
			triggerLoadSaveGameSlot = SaveGame::SAVE_SLOT_1;
			break;
		case EventType::GAME_EVENT_PUSH_UPLOAD_SAVEGAME: SaveGame().Save(SaveGame::AUTOSAVE, true); break;
		case EventType::GAME_EVENT_RESET_TUTORIAL: resetTutorialAtRestart = true; break;
		case EventType::GAME_EVENT_EXIT_GAME:
			CloseApplication();
			ChannelGlue::getInstance()->onExit();
			break;
		case EventType::GAME_EVENT_ACCEPT_RESTORE_BACKUP_SAVEGAME:
			if(CLOUD_VERSION)
				SaveGame().LoadBackupFromCloud();
			if(GAMESERVICE_VERSION)
				SaveGame().LoadBackupFromGameService();
			break;
		case EventType::GAME_EVENT_ACCEPT_CONNECT_TO_CLOUD:
			if(serverConfig->authStatus != 1) {
				serverConfig->SetAuthStatus(1, false);
				serverConfig->LoginForCloudSave(false);
			}
			break;
		case EventType::GAME_EVENT_SHOW_PRIVACY: loadPrivacy(); break;
		case EventType::GAME_EVENT_SHOW_TERMS: loadTerms(); break;
		case EventType::GAME_EVENT_ACCEPT_TERMS_AND_PRIVACY:
			GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, InputControlManager::CONFIG_LEGAL_Z);
			unloadUIRoot();
			break;
		case EventType::GAME_EVENT_SHOW_EXTERNAL_SOCIAL: OpenPage(Settings::Text("SOCIAL_PAGE")); break;
		case EventType::GAME_EVENT_SHOW_EXTERNAL_COMMUNITY: OpenPage(Settings::Text("COMMUNITY_PAGE")); break;
		case EventType::GAME_EVENT_ACCEPT_RATE_ME:
			if(!playerData->rated)
				OpenPage(GetRatingPage());
			playerData->rated = true;
			break;
		default: break;
	}
}

// Addresses are settings; an empty one opens nothing.
void GameManager::OpenPage(const std::string &address) {
	if(Application::Get())
		Application::Get()->OpenPage(address);
}

std::string GameManager::GetRatingPage() {
	return CHINESE_VERSION ? Settings::Text(ORRICK_VERSION ? "STORE_REVIEW_PAGE" : "STORE_PAGE") : "";
}
