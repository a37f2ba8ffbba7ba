#include "shell/GameManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Offer.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "shell/ServerConfig.h"
#include "town/InputControlManager.h"
#include "town/SimulationEarnings.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/MenuConfirm.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <initializer_list>
#include <utility>

// Every question to the player before diamonds are spent or something can't be undone.

// What takes the place of a placeholder.
struct Value {
	Value(const char *placeholder, std::string text) : placeholder(placeholder), text(std::move(text)) {}
	Value(const char *placeholder, int64_t number) : Value(placeholder, GetNumberText(number)) {}

	const char *placeholder;
	std::string text;
};

static std::string FillAll(std::string text, std::initializer_list<Value> values) {
	for(const Value &value : values)
		text = Fill(std::move(text), value.placeholder, value.text);
	return text;
}

static std::string GetText(const char *key, std::initializer_list<Value> values) {
	return FillAll(GetText(key), values);
}

// A dialog to be filled, or none while another question waits for its answer.
static Handle<MenuConfirm> Ask(std::string headline, std::string question) {
	Handle<MenuConfirm> menu = GameManager::instance->GetScreens().Make<MenuConfirm>(ScreenKind::QUESTION);
	if(menu) {
		menu->SetHeadline(std::move(headline));
		menu->SetQuestion(std::move(question));
	}
	return menu;
}

// A question with a labelled button.
static void AskPlain(std::string headline, std::string question, const char *acceptText, EventType event,
		EventPayload payload) {
	if(Handle<MenuConfirm> menu = Ask(std::move(headline), std::move(question))) {
		menu->SetAcceptButton(GetText(acceptText), event, std::move(payload));
		menu->Create(InputControlManager::CONFIRM_SELECTION_Z);
	}
}

// A question whose answer costs diamonds.
static void AskPaid(std::string headline, std::string question, int price, EventType event, EventPayload payload,
		std::function<bool()> isSettled = {}) {
	if(Handle<MenuConfirm> menu = Ask(std::move(headline), std::move(question))) {
		menu->SetAcceptButton(event, std::move(payload), price, Currency::DIAMONDS);
		menu->CloseOnce(std::move(isSettled));
		menu->Create(InputControlManager::CONFIRM_SELECTION_Z);
	}
}

// A question whose answer loses something.
static void AskDangerous(std::string headline, std::string question, const char *acceptText, EventType event,
		EventPayload payload) {
	if(Handle<MenuConfirm> menu = Ask(std::move(headline), std::move(question))) {
		menu->SetAcceptButtonNegative(GetText(acceptText), event, std::move(payload));
		menu->Create(InputControlManager::CONFIRM_SELECTION_Z);
	}
}

// Chests: every begun stretch of time costs a diamond.
int GameManager::GetDiamondsToOpen(int seconds) {
	return std::max(static_cast<int>(std::ceil(seconds / DiamondTimeValue())), 0);
}

// Everything else that is waited for: one diamond even for the last second.
int GameManager::GetDiamondsToSkip(int seconds) {
	return seconds < 1 ? 0 : static_cast<int>(seconds / DiamondTimeValue()) + 1;
}

void GameManager::CreateMenuConfirmRateMe() {
	if(Handle<MenuConfirm> menu = Ask(GetText("RATE_ME_5_STAR"), GetText("RATE_ME_5_STAR_DESC"))) {
		menu->SetBox(MenuBaseComponent::MENU_OFFER_BOX);
		menu->SetImage("HUD/5star");
		menu->SetAcceptButton(GetText("RATE_ME_ACCEPT"), EventType::GAME_EVENT_ACCEPT_RATE_ME, {});
		// The player comes back to it.
		menu->KeepOpen();
		menu->Create(InputControlManager::CONFIRM_SELECTION_Z);
	}
}

void GameManager::CreateMenuAskForConnectToCloud() {
	if(IsOpen(ScreenKind::QUESTION))
		return;
	serverConfig->SetAuthStatus(-1, true);
	AskPlain(GetText("CLOUD_SAVE"), GetText(GAMESERVICE_VERSION ? "CLOUD_SAVE_GAMESERVICE_DESC" : "CLOUD_SAVE_DESC"),
		"CONNECT", EventType::GAME_EVENT_ACCEPT_CONNECT_TO_CLOUD, {});
}

void GameManager::CreateMenuRestoreBackupSavegame() {
	AskPlain(GetText("CONFIRM_RESTORE_BACKUP_SAVEGAME"), GetText("CONFIRM_RESTORE_BACKUP_SAVEGAME_DESC"), "BACKUP_SAVEGAME",
		EventType::GAME_EVENT_ACCEPT_RESTORE_BACKUP_SAVEGAME, {});
}

void GameManager::CreateMenuConfirmReskillEmployee(EmployeeData *employee) {
	AskDangerous(GetText("CONFIRM_RESET_IMPROVEMENTS"), GetText("CONFIRM_RESET_IMPROVEMENTS_DESC"), "CONFIRM_RESET",
		EventType::GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE, employee);
}

// Some of the best employees can be had with a free pick.
void GameManager::CreateMenuConfirmBuyEmployeeFromCard(EmployeeData *employee) {
	if(employee->IsFreePick())
		AskPlain(GetText("CONFIRM_FREE_PICK_SUPER_TRADER"), GetText("CONFIRM_FREE_PICK_SUPER_TRADER_DESC"),
			"CONFIRM_FREE_PICK_SUPER_TRADER_CONFIRM", EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM,
			employee);
	else
		AskPaid(GetText("CONFIRM_BUY_EMPLOYEE"), GetText(employee->qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS
			? "NOT_IN_YOUR_TEAM_NOT_IN_A_CHEST" : "CONFIRM_BUY_EMPLOYEE_DESC"), employee->GetInstantUnlockCost(),
			EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM, employee);
}

void GameManager::CreateMenuConfirmUseSuperTraderImprovement(EmployeeData *employee) {
	if(playerData->stImprovementsAvailable <= 0)
		return;
	AskPlain(GetText("SUPER_TRADER_IMPROVEMENT", {{"$NUMBER", playerData->stImprovementsAvailable}}),
		GetText("SUPER_TRADER_IMPROVEMENT_DESC"), "SUPER_TRADER_IMPROVEMENT_CONFIRM",
		EventType::GAME_EVENT_CONFIRM_USE_SUPER_TRADER_IMPROVEMENT, employee);
}

void GameManager::CreateMenuConfirmBuyEmployeeSlotForDiamonds(BuildingData *building) {
	const int price = buildingManager->GetPriceForAdditionalCastleSlot();
	AskPaid(GetText("SPACE_FOR_EMPLOYEES_CASTLE_CONFIRM"),
		GetText("SPACE_FOR_EMPLOYEES_CASTLE_CONFIRM_DESC", {{"$NUMBER", price}}), price,
		EventType::GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM, building);
}

// What the next level of a royal employee brings, by the kind of his effect.
static std::string RoyalPreview(int employeeID) {
	static constexpr struct {
		int employeeID;
		const char *key;
	} PREVIEWS[] = {
		{EmployeeManager::ROYAL_THIEF, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_GOLD"},
		{EmployeeManager::ROYAL_COMBAT, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE"},
		{EmployeeManager::ROYAL_LOOT, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE"},
		{EmployeeManager::ROYAL_SUPER_HERO, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE"},
		{EmployeeManager::ROYAL_TEMPLE, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE"},
		{EmployeeManager::ROYAL_SERVICE, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_BONUS"},
		{EmployeeManager::ROYAL_UNICORN_TRAINING, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_BONUS"},
		{EmployeeManager::ROYAL_TREASURE, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_REDUCTION"},
	};
	for(const auto &preview : PREVIEWS)
		if(preview.employeeID == employeeID)
			return GetText(preview.key) + LocalizationManager::GetGap();
	return "";
}

void GameManager::CreateMenuConfirmBuyRoyalUpgrade(EmployeeData *employee) {
	const int price = employeeManager->GetRoyalLevelMaxDiamondCost(employee);
	if(employee->qualityLevel != EmployeeData::QUALITY_ROYAL || employee->royalMaxLevel <= 1
			|| employee->level >= employee->royalMaxLevel || price <= 0)
		return;
	AskPaid(GetText("CONFIRM_BUY_ROYAL_UPGRADE"),
		FillAll(RoyalPreview(employee->uniqueID) + GetText("CONFIRM_BUY_ROYAL_UPGRADE_DESC"),
		{{"$NUMBER1", GetFloatText(employee->GetRoyalEffect(employee->level))},
			{"$NUMBER2", GetFloatText(employee->GetRoyalEffect(employee->level + 1))}, {"$NUMBER", price}}),
		price, EventType::GAME_EVENT_BUY_ROYAL_UPGRADE_CONFIRM, employee,
		// Gold from a late order may raise him, and the next level is dearer.
		[asked = Share(employee), level = employee->level] { return asked->level > level; });
}

void GameManager::CreateMenuConfirmRestartQuest(QuestData *quest) {
	AskPlain(GetText("CONFIRM_RESET_QUEST"), GetText("CONFIRM_RESET_QUEST_DESC"), "CONFIRM_RESET",
		EventType::GAME_EVENT_CONFIRM_RESTART_QUEST, quest);
}

static int HoursBetweenQuestChanges() {
	return QuestManager::QuestChangeDuration() / 60;
}

void GameManager::CreateMenuConfirmQuestChangeFree(QuestData *quest) {
	AskPlain(GetText("CONFIRM_CHANGE_QUEST"),
		GetText("CONFIRM_CHANGE_QUEST_FREE", {{"$NUMBER", HoursBetweenQuestChanges()}}), "CONFIRM_CHANGE_QUEST_ACCEPT",
		EventType::GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE, quest);
}

void GameManager::CreateMenuConfirmQuestChangePaid(QuestData *quest) {
	const int seconds = questManager->GetSecondsToNextChangeQuest();
	const int price = GetDiamondsToSkip(seconds);
	AskPaid(GetText("CONFIRM_CHANGE_QUEST"), GetText("CONFIRM_CHANGE_QUEST_PAID", {{"$NUMBER1", HoursBetweenQuestChanges()},
			{"$NUMBER2", CountdownToLongString(seconds)}, {"$NUMBER3", price}}),
		price, EventType::GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID, quest);
}

void GameManager::CreateMenuConfirmMysteryPaid(int secondsToOpen) {
	const int price = GetDiamondsToSkip(secondsToOpen);
	AskPaid(GetText("FILL_MYSTERY_BOX"), GetText("MYSTERY_BOX_NOT_READY",
			{{"$NUMBER1", CountdownToLongString(secondsToOpen)}, {"$NUMBER2", price}}),
		price, EventType::GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID, {});
}

void GameManager::CreateMenuConfirmSuperTraderChallengePaid(int secondsToOpen, QuestData *quest) {
	const int price = GetDiamondsToSkip(secondsToOpen);
	AskPaid(GetText("CONTINUE_SUPER_TRADER_CHALLENGE"), GetText("SUPER_TRADER_CHALLENGE_NOT_READY",
			{{"$NUMBER1", CountdownToLongString(secondsToOpen)}, {"$NUMBER2", price}}),
		price, EventType::GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID, quest);
}

void GameManager::CreateMenuConfirmOpenChest(TreasureData *chest) {
	const int seconds = chest->GetSecondsToOpen();
	const int price = GetDiamondsToOpen(seconds);
	AskPaid(GetText("CONFIRM_OPEN_CHEST_PAID"), GetText("CONFIRM_OPEN_CHEST_PAID_DESC",
			{{"$NUMBER1", CountdownToLongString(seconds)}, {"$NUMBER2", price}}),
		price, EventType::GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, chest);
}

void GameManager::CreateMenuCantOpenChest(TreasureData *chest) {
	const int price = GetDiamondsToOpen(chest->GetSecondsToOpen());
	AskPaid(GetText("CONFIRM_OPEN_CHEST_PAID"), GetText("CONFIRM_OPEN_CHEST_BUISY", {{"$NUMBER", price}}), price,
		EventType::GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, chest);
}

void GameManager::CreateMenuConfirmFinishQuestWithoutLoot(QuestData *quest) {
	const int xp = quest->GetXpReward();
	const int honor = quest->GetHonorPointsReward();
	AskDangerous(GetText("CONFIRM_TREASURE_FULL"), honor <= 0 ? GetText("CONFIRM_TREASURE_FULL_DESC", {{"$NUMBER", xp}})
		: GetText("CONFIRM_TREASURE_FULL_HONOR_DESC", {{"$NUMBER1", xp}, {"$NUMBER2", honor}}),
		"CONFIRM_FINISH", EventType::GAME_EVENT_CONFIRM_FINISH_QUEST, quest);
}

void GameManager::CreateMenuConfirmBuyOffer(Offer *offer) {
	const bool isGift = offer->offerPrice <= 0;
	AskPaid(GetText(isGift ? "CONFIRM_ACCEPT_GIFT" : "CONFIRM_ACCEPT_OFFER"),
		offer->GetText() + "\n\n" + GetText(isGift ? "CONFIRM_ACCEPT_GIFT_DESC" : "CONFIRM_ACCEPT_OFFER_DESC"),
		offer->offerPrice, EventType::GAME_EVENT_BUY_OFFER_CONFIRM, offer);
}

void GameManager::CreateMenuConfirmBuyOfferCantAfford(Offer *offer) {
	AskPaid(GetText("CONFIRM_ACCEPT_OFFER"), offer->GetText() + "\n\n" + GetText("CONFIRM_NEED_MORE_DIAMONDS"),
		offer->offerPrice, EventType::GAME_EVENT_BUY_OFFER_CONFIRM, offer);
}

void GameManager::CreateMenuRefillUnicorns() {
	const int maximum = playerData->sendUnicornMax;
	const int price = maximum * 2 + 5;
	const bool hasAds = ENABLE_REWARDED_ADS && !USE_VORLIND_AS_CURRENCY;
	const bool hasMoreEnergy = maximum > PlayerData::UNICORN_BASE_ENERGY;
	static constexpr const char *KEYS[2][2] = {
		{"CONFIRM_UNICORN_ENERGY_EMPTY_DESC", "CONFIRM_UNICORN_ENERGY_EMPTY_DESC_WITH_ADS"},
		{"CONFIRM_UNICORN_ENERGY_EMPTY_DESC_MORE_ENERGY", "CONFIRM_UNICORN_ENERGY_EMPTY_DESC_WITH_ADS_MORE_ENERGY"}};
	std::string question = GetText(KEYS[hasMoreEnergy][hasAds], {{"$NR2", price}, {"$NR3", maximum},
		{"$NUMBER", CountdownToLongString(static_cast<int>(playerData->sendUnicornCooldown))}});
	// Whoever knows this can leave with a good conscience.
	if(playerData->cityLevel >= SimulationEarnings::FIRST_LEVEL)
		question += LocalizationManager::GetGap() + GetText("CONFIRM_UNICORN_ENERGY_EMPTY_DESC_HEROES");
	if(Handle<MenuConfirm> menu = Ask(GetText("CONFIRM_UNICORN_ENERGY_EMPTY"), std::move(question))) {
		menu->SetAcceptButton(EventType::GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM, price, price, Currency::DIAMONDS);
		menu->SetAds(hasAds);
		// Energy or candy may come while the player thinks, or is away.
		const auto energy = [this] { return playerData->sendUnicorn + playerData->unicornFood; };
		menu->CloseOnce([energy, before = energy()] { return energy() > before; });
		menu->Create(InputControlManager::CONFIRM_SELECTION_Z);
	}
}

void GameManager::CreateMenuConfirmSetBoss(InventoryItemData *item) {
	AskPlain(GetText("BOSS_CONFIRM"), achievementManager->statueLevel <= 0 ? GetText("BOSS_CONFIRM_DESC")
		: GetText("BOSS_CONFIRM_HONOR_DESC", {{"$NUMBER", item->level}}), "BOSS_CONFIRM_SET",
		EventType::GAME_EVENT_CONFIRM_SET_BOSS, item);
}

void GameManager::CreateLanguageConfirmMenu(int languageID) {
	AskPlain(GetText("LANGUAGE") + LocalizationManager::GetColon() + LocalizationManager::GetLanguageStringByID(languageID),
		GetText("CHANGE_LANGUAGE_DESC"), "CHANGE_LANGUAGE_CONFIRM", EventType::GAME_EVENT_CHANGE_LANGUAGE_CONFIRM,
		languageID);
}

void GameManager::CreateDeleteItemMenu(BuildingData *building) {
	const BuildingGroup group = building ? building->bGroup : BuildingGroup::NONE;
	const bool isDungeon = group == BuildingGroup::DUNGEON, isFarm = group == BuildingGroup::MONSTER_FARM;
	if(Handle<MenuConfirm> menu = Ask(
			GetText(isDungeon ? "DELETE_DUNGEON_ITEMS_HEADER" : isFarm ? "DELETE_MONSTER_HEADER" : "DELETE_ITEMS_HEADER"),
			GetText(isDungeon ? "DELETE_DUNGEON_ITEMS_DESC" : isFarm ? "DELETE_MONSTER_DESC" : "DELETE_ITEMS_DESC"))) {
		menu->SetLevelSelect(building);
		menu->SetAcceptButton(GetText("DELETE_ITEMS_CONFIRM"), EventType::GAME_EVENT_DELETE_ITEMS_CONFIRM, building);
		menu->Create(InputControlManager::CONFIRM_SELECTION_Z);
	}
}
