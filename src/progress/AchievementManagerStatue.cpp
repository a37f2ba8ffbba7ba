#include "progress/AchievementManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/Clock.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

// The statue: its level is that of its building, and honour is its experience.

static constexpr int DONATION_TARGETS = 4;
// Ten donations fill a target; the next one is a tenth higher, in whole thousands.
static constexpr int DONATIONS_PER_TARGET = 10;
static constexpr float TARGET_GROWTH = 1.1f, TARGET_STEP = 1000, HIGHEST_TARGET = 400'000;
static constexpr float SECONDS_BEFORE_FIRST_LESSON = 3;

static BuildingData *FindStatue() {
	return Buildings().FindBuildingByType(BuildingType::STATUE);
}

void AchievementManager::RestoreStatue() {
	const BuildingData *statue = FindStatue();
	statueLevel = statue ? std::min(statue->level, MAX_STATUE_LEVEL) : 0;
	statueSelected = std::clamp(statueSelected, 1, MAX_STATUE_LEVEL);
	statueSelectionHighlight = std::clamp(statueSelectionHighlight, 0, MAX_STATUE_LEVEL - 1);
	// The player may have left before its first lesson.
	if(statueLevel > 0)
		Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1);
	for(int i = 0; i < DONATION_TARGETS; ++i) {
		currentDonationMaxGold[i] = std::max(currentDonationMaxGold[i], DONATION_BASE_VALUE[i]);
		currentDonationGold[i] = std::max(currentDonationGold[i], 0);
	}
}

// A statue from the store keeps its level.
void AchievementManager::PlaceStatue() {
	if(statueLevel == 0) {
		const BuildingData *statue = FindStatue();
		statueLevel = statue ? statue->level : 1;
		RecountTown();
		UpdateAchievementRewards();
		GameEventManager::SendEvent(EventType::GAME_EVENT_VISUAL_STATUE_LVL_UP);
	}
	SetStatueSelected(statueSelected);
}

void AchievementManager::LevelUpStatue() {
	++statueLevel;
	UpdateLevelStatus();
	SetStatueSelected(statueLevel);
}

// Each design has a lesson of its own.
void AchievementManager::SetStatueSelected(int design) {
	static constexpr TutorialCondition LESSONS[MAX_STATUE_LEVEL] = {TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1,
		TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_2, TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_3,
		TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_4, TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_5};
	statueSelected = std::clamp(design, 1, MAX_STATUE_LEVEL);
	if(const BuildingData *statue = FindStatue(); statue && statue->building)
		statue->building->UpdateBuildingGFX();
	TutorialManager &tutorial = Tutorial();
	if(statueSelected == 1)
		tutorial.AddDelayedTutorialCondition(LESSONS[0], SECONDS_BEFORE_FIRST_LESSON);
	else
		tutorial.AddTutorialCondition(LESSONS[statueSelected - 1]);
}

void AchievementManager::SetStatueWarning(int level) const {
	if(const BuildingData *statue = FindStatue(); statue && statue->building)
		statue->building->SetWarningLevel(level);
}

// Honour is credited before the player's eyes, or waits until he looks at the statue again.
void AchievementManager::AddHonorPoints(int points) {
	BuildingData *statue = Game().GetMenuForgeBuilding();
	if(statue && statue->bType == BuildingType::STATUE && statue->building)
		GameEventManager::SendEvent(EventType::GAME_EVENT_INCREASE_VISUAL_STATUE_BAR, statue->GainXP(points));
	else
		storedHonorPoints += points;
}

// --- Donations

static bool HasTarget(int statue) {
	return statue >= 0 && statue < DONATION_TARGETS;
}

int AchievementManager::GetMaxGold(int statue) const {
	return HasTarget(statue) ? currentDonationMaxGold[statue] : 0;
}

int AchievementManager::GetCurrentGold(int statue) const {
	return HasTarget(statue) ? currentDonationGold[statue] : 0;
}

int AchievementManager::GetDonationSize(int statue) const {
	return GetMaxGold(statue) / DONATIONS_PER_TARGET;
}

bool AchievementManager::Donate(int statue) {
	PlayerData &player = Player();
	const int gold = GetDonationSize(statue);
	if(!HasTarget(statue) || statue >= statueLevel || player.gold < gold)
		return false;
	player.RemoveGold(gold);
	player.GainXP(GetRPReward(statue));
	AddGold(statue, gold);
	return true;
}

void AchievementManager::AddGold(int statue, int gold) {
	if(!HasTarget(statue))
		return;
	int &target = currentDonationMaxGold[statue];
	int &donated = currentDonationGold[statue];
	donated += gold;
	int honor = HONOR_PER_DONATION;
	if(donated >= target) {
		honor += HONOR_PER_DONATION_COMPLETE;
		donated -= target;
		++donationsCompleted[statue];
		const float grown = static_cast<float>(target) * TARGET_GROWTH;
		target = static_cast<int>(std::min(std::ceil(grown / TARGET_STEP) * TARGET_STEP, HIGHEST_TARGET));
	}
	AddHonorPoints(honor);
}

// --- Offers: one for each level above the first, one after the other.

void AchievementManager::Update(float) {
	if(!statueOfferRunning && lastStatueOffer < statueLevel - 1) {
		statueOfferRunning = true;
		statueOfferTimeTick = GameManager::Now();
		++lastStatueOffer;
	}
	const int64_t offerTime = static_cast<int64_t>(ShopOffers::STATUE_OFFER_TIME) * Clock::TICKS_PER_SECOND;
	if(statueOfferRunning && GameManager::Now() - statueOfferTimeTick > offerTime)
		statueOfferRunning = false;
}
