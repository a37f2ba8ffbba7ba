#include "progress/TreasureRoom.h"

#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

static constexpr int START_TREASURE_SLOTS = 3, FULL_TREASURE_ROOM = 6;
static constexpr int TIERS = 7;

// Clocks show local time, and people travel.
static constexpr int LONGEST_CLOCK_CHANGE = 27 * 3600;
// Money spent, up to which a clock that runs backwards is held against a player, and up to which it is so the more.
static constexpr float TRUSTED_FROM = 5, LITTLE_SPENT = 1;
static constexpr int FEW_CHEATS = 3;

void TreasureRoom::Init() {
	treasureRoomSize = START_TREASURE_SLOTS;
	treasureRoomUnlocker = 1;
	treasures.assign(treasureRoomSize, nullptr);
}

// Calls back for every chest in the room and in the queue.
template <class Call>
static void ForEachChest(const TreasureRoom &room, Call call) {
	for(const auto *chests : {&room.treasures, &room.queuedTreasureCollect})
		for(const std::shared_ptr<TreasureData> &chest : *chests)
			if(chest)
				call(*chest);
}

void TreasureRoom::PrepareSaveGame() {
	ForEachChest(*this, [](TreasureData &chest) { chest.PrepareSaveGame(); });
}

// A save has no word for an empty slot: it holds a blank chest there.
void TreasureRoom::CleanUpAfterPrepareJSON() {
	for(auto *chests : {&treasures, &queuedTreasureCollect})
		for(std::shared_ptr<TreasureData> &chest : *chests)
			if(chest && chest->IsBlank())
				chest = nullptr;
}

void TreasureRoom::PostLoadGame() {
	treasureRoomSize = treasureRoomSize > START_TREASURE_SLOTS ? FULL_TREASURE_ROOM : START_TREASURE_SLOTS;
	treasures.resize(treasureRoomSize);
	CleanUpAfterPrepareJSON();
	ForEachChest(*this, [](TreasureData &chest) { chest.PostLoadGame(); });
	// A chest that was on screen and still lies in its slot would pay twice.
	std::erase_if(queuedTreasureCollect, [&](const std::shared_ptr<TreasureData> &queued) {
		return queued && std::ranges::any_of(treasures,
			[&](const auto &chest) { return chest && chest->uniqueTreasureID == queued->uniqueTreasureID; });
	});
}

TreasureData *TreasureRoom::GetTreasure(int slot) const {
	return slot >= 0 && slot < static_cast<int>(treasures.size()) ? treasures[slot].get() : nullptr;
}

int TreasureRoom::GetUnusedTreasureSlot() const {
	return static_cast<int>(std::ranges::count(treasures, nullptr));
}

bool TreasureRoom::AddTreasure(TreasureData *chest) {
	const auto free = std::ranges::find(treasures, nullptr);
	if(!chest || free == treasures.end())
		return false;
	*free = Share(chest);
	if(BottomBarManager *bar = Game().GetBottomBarManager())
		bar->SetNotification(BottomBarManager::TAB_QUESTS, 1);
	return true;
}

bool TreasureRoom::RemoveTreasure(int slot) {
	if(!GetTreasure(slot))
		return false;
	treasures[slot] = nullptr;
	return true;
}

bool TreasureRoom::RemoveTreasure(TreasureData *chest) {
	const auto found = std::ranges::find(treasures, chest, &std::shared_ptr<TreasureData>::get);
	if(!chest || found == treasures.end())
		return false;
	*found = nullptr;
	return true;
}

void TreasureRoom::AddSecondTreasureSlot() {
	if(treasureRoomUnlocker > 1)
		return;
	treasureRoomSize = FULL_TREASURE_ROOM;
	treasureRoomUnlocker = 2;
	treasures.resize(treasureRoomSize);
}

// Collects an open chest, offers to open a locked one for diamonds, or sends a goblin who has nothing to do.
void TreasureRoom::HandleOpenChestRequest(TreasureData *treasure) {
	if(!treasure || std::ranges::find(treasures, treasure, &std::shared_ptr<TreasureData>::get) == treasures.end())
		return;
	GameManager &game = Game();
	if(treasure->isOpening) {
		if(treasure->GetSecondsToOpen() >= 1 && treasure->uniqueTreasureID != 0) {
			game.CreateMenuConfirmOpenChest(treasure);
			return;
		}
		game.CreateTreasureCollect(treasure);
		Player().offers->disableSpecialUnlockOffer = false;
		return;
	}
	int busy = 0;
	int lastBusyGoblin = -1;
	for(const std::shared_ptr<TreasureData> &chest : treasures) {
		if(!chest || !chest->isOpening || chest->GetSecondsToOpen() < 1)
			continue;
		++busy;
		lastBusyGoblin = chest->isOpenedBy;
	}
	if(busy >= treasureRoomUnlocker) {
		game.CreateMenuCantOpenChest(treasure);
		return;
	}
	const int goblin = lastBusyGoblin == 0 ? 1 : 0;
	for(const std::shared_ptr<TreasureData> &chest : treasures)
		if(chest && chest->isOpenedBy == goblin)
			chest->isOpenedBy = -1;
	treasure->StartOpenChest(goblin);
}

// --- The way to the chest screen

bool TreasureRoom::IsQueued(const TreasureData *chest) const {
	return std::ranges::find(queuedTreasureCollect, chest,
		&std::shared_ptr<TreasureData>::get) != queuedTreasureCollect.end();
}

void TreasureRoom::QueueTreasure(TreasureData *chest) {
	if(!IsQueued(chest))
		queuedTreasureCollect.push_back(Share(chest));
}

// Whoever sets the clock back to open chests sooner gets poor ones for a while. Paying players are never suspected.
void TreasureRoom::CheckClock() {
	const float spent = Player().moneySpent;
	const bool isSetBack = lastChestOpenTime > 0 && GameManager::SecondsSince(lastChestOpenTime) < -LONGEST_CLOCK_CHANGE;
	if(isSetBack && spent < TRUSTED_FROM) {
		++chestCheatCount;
		badChestCount += chestCheatCount;
		if(spent < LITTLE_SPENT)
			badChestCount += chestCheatCount * (chestCheatCount > FEW_CHEATS ? 3 : 1);
		Hints().QueueHint(HintType::HINT_TIME_CHEAT, 0);
	}
	lastChestOpenTime = GameManager::Now();
}

void TreasureRoom::FinishTreasure() {
	const std::shared_ptr<TreasureData> chest = queuedTreasureCollect.front();
	queuedTreasureCollect.erase(queuedTreasureCollect.begin());
	if(!chest)
		return;
	RemoveTreasure(chest.get());
	chest->GainRewards();
	Achievements().AddValue(AchievementType::TOTAL_CHESTS, 1);
	if(chest->visualChest == TreasureData::ULTRA)
		Achievements().AddValue(AchievementType::TOTAL_UNICORN_CHESTS, 1);
	Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_OPEN_CHEST);
	Tutorial().AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_CHEST_OPENED);
}

// --- Time and names

void TreasureRoom::UpdateEffectOnTreasureDuration() {
	for(const std::shared_ptr<TreasureData> &chest : treasures)
		if(chest)
			chest->ModifySecondsToOpen();
}

void TreasureRoom::NotifyOpenChests() {
	for(const std::shared_ptr<TreasureData> &chest : treasures) {
		if(!chest || !chest->isOpening || chest->notified || chest->GetSecondsToOpen() >= 1)
			continue;
		chest->notified = true;
		if(BottomBarManager *bar = Game().GetBottomBarManager())
			bar->SetNotification(BottomBarManager::TAB_QUESTS, 1);
	}
}

std::string TreasureRoom::GetTreasureName(int visualType) {
	static constexpr const char *KEYS[TIERS] = {"CHEST_WOODEN", "CHEST_BRONZE", "CHEST_SILVER", "CHEST_GOLD", "CHEST_PLATIN",
		"CHEST_DEVIL", "CHEST_UNICORN"};
	return visualType >= 1 && visualType <= TIERS ? GetText(KEYS[visualType - 1]) : "";
}

// In round numbers.
std::string TreasureRoom::GetTreasureDescription(int visualType, int townLevel) {
	if(visualType < 1 || visualType > TIERS)
		return "";
	const auto &content = TreasureData::TREASURE_CONTENT_LIST[visualType - 1];
	const int level = std::max(townLevel - 4, 0);
	const int round = content[0] < 25'000 ? 1000 : 5000;
	const int gold = (content[0] + content[2] * level) / round * round;
	const int common = content[3] / 10, rare = content[5] / 10, legendary = content[7] / 10;
	std::string text = GetText(
		legendary > 0 ? "CHEST_CONTENT_BIG" : rare > 0 ? "CHEST_CONTENT_MEDIUM" : "CHEST_CONTENT_SMALL");
	text = Fill(std::move(text), "$N4", legendary);
	text = Fill(std::move(text), "$N3", rare);
	text = Fill(std::move(text), "$N2", common);
	return Fill(std::move(text), "$N1", gold);
}

std::string TreasureRoom::GetTreasureDescriptionFull(int visualType, int townLevel) {
	return GetText("CHEST_CONTAINS_MINIMUM") + GetTreasureDescription(visualType, townLevel);
}
