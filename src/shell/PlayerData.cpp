#include "shell/PlayerData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/SaveGame.h"
#include "shell/SoundManager.h"
#include "shop/ShopOffers.h"
#include "town/CityMapManager.h"
#include "town/Unicorn.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

// Weights of the check value, and what remains of it.
static constexpr uint32_t CHECK_GOLD = 7, CHECK_DIAMONDS = 131, CHECK_ENERGY = 1031, CHECK_LEVEL = 8209;
static constexpr int CHECK_MODULUS = 1'000'003;

// The pot of double gold is paid out after a moment of rest, the sooner the fuller it is.
static constexpr struct {
	int pot;
	float delay;
} PAYOUT_DELAYS[] = {{100'000, 0.5f}, {10'000, 1}, {1000, 1.5f}, {0, 2}};
static constexpr int LARGEST_PAYOUT = 13'377;

PlayerData::PlayerData() : offers(std::make_unique<ShopOffers>(*this)), treasureRoom(std::make_unique<TreasureRoom>()) {
	sendUnicornMaxCoolDown = GameManager::TIME_FACTOR * 600;
	sendUnicornMax = UNICORN_BASE_ENERGY;
}

PlayerData::~PlayerData() = default;

void PlayerData::Init() {
	cityLevel = 1;
	sendUnicorn = sendUnicornMax;
	unicornAvailable = true;
	showIntro = true;
	sessionCount = 1;
	treasureRoom->Init();
	heroGoldSpent.assign(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE, 0);
	heroMaxGold.assign(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE, 0);
}

void PlayerData::SetGold(int amount) {
	gold = amount;
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_GOLD);
}

// Earned gold gets the bonus of the achievements, and counts twice in a time of double gold. What exceeds the purse is lost,
// unless it comes from the shop.
void PlayerData::AddGold(int amount, bool shopGold) {
	const AchievementManager &achievements = Achievements();
	int64_t bonus = int64_t{amount} * achievements.GetAchievementReward(AchievementReward::BONUS_GOLD);
	// Gold from buildings flows in portions so small that each by itself would bring no bonus. What is bought comes whole.
	if(!shopGold) {
		bonus += goldBonusRemainder;
		goldBonusRemainder = static_cast<int>(bonus % 100);
	}
	const int gain = static_cast<int>(std::min<int64_t>(amount + bonus / 100, GameManager::MAX_GOLD));
	if(bonusGoldActive && !shopGold) {
		bonusGoldPayoutDelay = 0;
		bonusGold += gain;
	}
	ReceiveGold(gain, shopGold);
}

void PlayerData::AddBonusGold(int amount) {
	bonusGold -= amount;
	ReceiveGold(amount, false);
}

void PlayerData::ReceiveGold(int amount, bool shopGold) {
	const int64_t sum = int64_t{gold} + amount;
	gold = static_cast<int>(shopGold ? sum : std::min<int64_t>(sum, std::max(gold, GameManager::MAX_GOLD)));
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_TREASURE, amount);
	Achievements().OnGoldEarned(amount, shopGold);
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_GOLD);
}

void PlayerData::RemoveGold(int amount) {
	gold -= amount;
	GameEventManager::SendEvent(EventType::GAME_EVENT_UPDATE_GOLD);
}

void PlayerData::RemoveDiamonds(int amount) {
	diamonds -= amount;
	diamondsSpent += amount;
}

void PlayerData::AddBonusGoldTime(float seconds) {
	if(bonusGoldActive) {
		bonusGoldTotalTime += seconds;
		return;
	}
	bonusGoldStartTime = GameManager::Now();
	bonusGoldTotalTime = seconds;
	bonusGoldActive = true;
}

int PlayerData::GetBonusGoldTimeRemaining() const {
	const int64_t running = (GameManager::Now() - bonusGoldStartTime) / TICKS_TO_SECOND;
	return static_cast<int>(bonusGoldTotalTime - static_cast<float>(running));
}

void PlayerData::UpdateBonusGold() {
	if(bonusGold > 0 || bonusGoldPayout) {
		if(bonusGoldPayout) {
			AddBonusGold(std::min({bonusGold / 17 + 2, bonusGold, LARGEST_PAYOUT}));
			if(bonusGold < 1) {
				bonusGoldPayoutDelay = 0;
				bonusGoldPayout = false;
			}
		} else {
			const auto wait = std::ranges::find_if(PAYOUT_DELAYS, [&](const auto &row) { return bonusGold >= row.pot; });
			bonusGoldPayout = bonusGoldPayoutDelay > wait->delay;
		}
	}
	if(bonusGoldActive && GetBonusGoldTimeRemaining() < 1)
		bonusGoldActive = false;
}

void PlayerData::SetDailyChallengeData(int newGold, int goldBonusPerc, InventoryItem bossMonsterKind, int bossMonsterLevel,
		int bossMonsterBonusLevel, int treasure, int treasureBonus, int score) {
	dailyChallengeLootAvailable = true;
	dailyChallengeGold = newGold;
	dailyChallengeGoldBonusPerc = goldBonusPerc;
	dailyChallengeBossMonsterKind = bossMonsterKind;
	dailyChallengeBossMonsterLevel = bossMonsterLevel;
	dailyChallengeBossMonsterBonusLevel = bossMonsterBonusLevel;
	dailyChallengeTreasure = treasure;
	dailyChallengeTreasureBonus = treasureBonus;
	dailyChallengeChallengeScoreGain = score;
}

// --- Saving

// Sums wrap like everywhere in the file format.
int PlayerData::GetCheckSum() const {
	const uint32_t sum = CHECK_GOLD * static_cast<uint32_t>(gold) + CHECK_DIAMONDS * static_cast<uint32_t>(diamonds)
		+ CHECK_ENERGY * static_cast<uint32_t>(sendUnicorn) + CHECK_LEVEL * static_cast<uint32_t>(cityLevel);
	return static_cast<int32_t>(sum) % CHECK_MODULUS;
}

static Unicorn *GetUnicorn() {
	const CityMapManager *map = Game().GetCityMapManager();
	return map ? map->unicorn.Get() : nullptr;
}

void PlayerData::PrepareSaveGame() {
	const GameManager &game = Game();
	treasureRoom->PrepareSaveGame();
	if(const CityMapManager *map = game.GetCityMapManager()) {
		screenX = map->cityPosition.x;
		screenY = map->cityPosition.y;
		screenScale = map->cityScale.x;
	}
	if(const BottomBarManager *bar = game.GetBottomBarManager())
		tabNotifications = bar->GetNotifications();
	if(const Unicorn *unicorn = GetUnicorn()) {
		unicornReturning = unicorn->returning;
		unicornFirstHeroCall = unicorn->firstHeroCall;
		unicornAccelarating = unicorn->accelarating;
		unicornWaitingForPlayerSelection = unicorn->waitingForPlayerSelection;
		unicornAccelaratingTimer = unicorn->accelaratingTimer;
		unicornFetching = unicorn->fetching;
		uniconCurrentPosition = unicorn->currentPosition;
	}
	if(const SoundManager *sound = game.GetSoundManager()) {
		saveGameSFXVolume = sound->SFXVolume();
		saveGameMusicVolume = sound->MusicVolume();
	}
	for(const std::shared_ptr<InventoryItemData> &monster : monsterPool) {
		monster->producedByUniqueID = monster->producedBy ? monster->producedBy->uniqueID : -1;
		monster->producedInUniqueID = monster->producedIn ? monster->producedIn->uniqueID : -1;
		monster->currentLocationUniqueID = monster->currentLocation ? monster->currentLocation->uniqueID : -1;
	}
	checkSum = GetCheckSum();
	saveGameVersion = SaveGame::CURRENT_SAVEGAME_VERSION_NUMBER;
	++saveGameCounter;
	saveGameTime = GameManager::Now() - game.missedTicks;
	saveGamePaused = game.IsPaused();
}

void PlayerData::CleanUpAfterPrepareJSON() {
	treasureRoom->CleanUpAfterPrepareJSON();
}

void PlayerData::PostLoadGame() {
	const GameManager &game = Game();
	cityLevel = std::clamp(cityLevel, 1, GameManager::MAX_LEVEL);
	totalCityXPLong = std::clamp<int64_t>(totalCityXPLong, 0, GameManager::MAX_AP);
	cityLevelXPLong = std::clamp<int64_t>(cityLevelXPLong, 0, GameManager::MAX_AP);
	EmployeeManager &employees = Employees();
	BuildingManager &buildings = Buildings();
	treasureRoom->PostLoadGame();
	if(CityMapManager *map = game.GetCityMapManager()) {
		map->cityPosition.x = screenX;
		map->cityPosition.y = screenY;
		map->cityScale = {screenScale, screenScale, 1};
		map->SetTargetCityScale(screenScale);
	}
	if(checkSum != 0 && checkSum != GetCheckSum()) {
		gold = 0;
		diamonds = 0;
		sendUnicorn = 1;
	}
	GiveBackUnicorn();
	for(const std::shared_ptr<InventoryItemData> &monster : monsterPool) {
		monster->producedBy = employees.FindEmployeeById(monster->producedByUniqueID);
		monster->producedIn = buildings.FindBuildingByID(monster->producedInUniqueID);
		monster->currentLocation = buildings.FindBuildingByID(monster->currentLocationUniqueID);
		monster->CompleteData();
	}
	UpdateSendUnicornMax();
	UpdateUnicornMaxCoolDownTime();
	RegenerateEnergy();
	heroesLeft = std::max(heroesLeft, 0);
	heroMaxGold.resize(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE);
	heroGoldSpent.resize(MAX_HERO_GOLD_HISTORY_TRACKING_SIZE);
	if(SoundManager *sound = game.GetSoundManager(); sound && saveGameVersion > 1)
		sound->SetVolume(saveGameMusicVolume, saveGameSFXVolume);
	if(cityLevelXPLong == 0 && totalCityXPLong == 0) {
		cityLevelXPLong = cityLevelXP;
		totalCityXPLong = totalCityXP;
	}
	GainXP(0);
	if(CityMapManager *map = game.GetCityMapManager())
		map->UpdateRecruiter();
	buildings.UpdateRoyalSpeedEffect();
	offers->PostLoadGame();
	if(GameManager::DEBUG_TIME_FRAUD_CORRECTION)
		for(int64_t *stamp : {&bonusGoldStartTime, &lastSavegameTime, &sendUnicornStartTime})
			*stamp = GameManager::Now();
}

// The unicorn goes on where it was. One that stood waiting for a choice that is gone now trots home; one that was just being
// sent is sent again.
void PlayerData::GiveBackUnicorn() {
	Unicorn *unicorn = GetUnicorn();
	if(!unicorn)
		return;
	unicorn->returning = unicornReturning;
	unicorn->firstHeroCall = unicornFirstHeroCall;
	unicorn->accelarating = unicornAccelarating;
	unicorn->waitingForPlayerSelection = unicornWaitingForPlayerSelection;
	unicorn->accelaratingTimer = unicornAccelaratingTimer;
	unicorn->fetching = unicornFetching;
	unicorn->currentPosition.x = uniconCurrentPosition.x;
	if(unicorn->fetching || unicorn->returning || unicorn->accelarating)
		return;
	if(unicorn->waitingForPlayerSelection) {
		unicorn->returning = true;
		unicorn->waitingForPlayerSelection = false;
		unicornAvailable = true;
	} else if(!unicornAvailable)
		unicornReachedHerosTrigger = true;
}
