#include "shell/PlayerData.h"

#include "progress/TreasureData.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

// The treasure room: slots that keep their places, and the goblins who open what lies in them.

static constexpr int FULL_TREASURE_ROOM = 6;
static constexpr int TIERS = 7;

TreasureData *PlayerData::GetTreasure(int slot) const {
	return slot >= 0 && slot < static_cast<int>(treasures.size()) ? treasures[slot].get() : nullptr;
}

int PlayerData::GetUnusedTreasureSlot() const {
	return static_cast<int>(std::ranges::count(treasures, nullptr));
}

bool PlayerData::AddTreasure(TreasureData *td) {
	const auto free = std::ranges::find(treasures, nullptr);
	if(!td || free == treasures.end())
		return false;
	*free = Share(td);
	if(BottomBarManager *bar = GameManager::instance->GetBottomBarManager())
		bar->SetNotification(BottomBarManager::TAB_QUESTS, 1);
	return true;
}

bool PlayerData::RemoveTreasure(int slot) {
	if(!GetTreasure(slot))
		return false;
	treasures[slot] = nullptr;
	return true;
}

bool PlayerData::RemoveTreasure(TreasureData *td) {
	const auto found = std::ranges::find(treasures, td, &std::shared_ptr<TreasureData>::get);
	if(!td || found == treasures.end())
		return false;
	*found = nullptr;
	return true;
}

void PlayerData::AddSecondTreasureSlot() {
	if(treasureRoomUnlocker > 1)
		return;
	treasureRoomSize = FULL_TREASURE_ROOM;
	treasureRoomUnlocker = 2;
	treasures.resize(treasureRoomSize);
}

// Collects an open chest, offers to open a locked one for diamonds, or sends a goblin who has nothing to do.
void PlayerData::HandleOpenChestRequest(TreasureData *td) {
	GameManager &game = *GameManager::instance;
	if(td->isOpening) {
		if(td->GetSecondsToOpen() >= 1 && td->uniqueTreasureID != 0) {
			game.CreateMenuConfirmOpenChest(td);
			return;
		}
		game.CreateTreasureCollect(td);
		disableSpecialUnlockOffer = false;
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
		game.CreateMenuCantOpenChest(td);
		return;
	}
	const int goblin = lastBusyGoblin == 0 ? 1 : 0;
	for(const std::shared_ptr<TreasureData> &chest : treasures)
		if(chest && chest->isOpenedBy == goblin)
			chest->isOpenedBy = -1;
	td->StartOpenChest(goblin);
}

void PlayerData::UpdateEffectOnTreasureDuration() {
	for(const std::shared_ptr<TreasureData> &chest : treasures)
		if(chest)
			chest->ModifySecondsToOpen();
}

std::string PlayerData::GetTreasureName(int visualType) {
	static constexpr const char *KEYS[TIERS] = {"CHEST_WOODEN", "CHEST_BRONZE", "CHEST_SILVER", "CHEST_GOLD", "CHEST_PLATIN",
		"CHEST_DEVIL", "CHEST_UNICORN"};
	return visualType >= 1 && visualType <= TIERS ? LocalizationManager::GetText(KEYS[visualType - 1]) : "";
}

// At least this is in a chest of that tier, in round numbers.
std::string PlayerData::GetTreasureDescription(int visualType) {
	if(visualType < 1 || visualType > TIERS)
		return "";
	const auto &content = TreasureData::TREASURE_CONTENT_LIST[visualType - 1];
	const int level = std::max(GameManager::instance->GetPlayerData()->cityLevel - 4, 0);
	const int round = content[0] < 25'000 ? 1000 : 5000;
	const int gold = (content[0] + content[2] * level) / round * round;
	const int common = content[3] / 10, rare = content[5] / 10, legendary = content[7] / 10;
	std::string text = LocalizationManager::GetText(
		legendary > 0 ? "CHEST_CONTENT_BIG" : rare > 0 ? "CHEST_CONTENT_MEDIUM" : "CHEST_CONTENT_SMALL");
	text = Fill(std::move(text), "$N4", HUDManager::GetNumberText(legendary));
	text = Fill(std::move(text), "$N3", HUDManager::GetNumberText(rare));
	text = Fill(std::move(text), "$N2", HUDManager::GetNumberText(common));
	return Fill(std::move(text), "$N1", HUDManager::GetNumberText(gold));
}

std::string PlayerData::GetTreasureDescriptionFull(int visualType) {
	return LocalizationManager::GetText("CHEST_CONTAINS_MINIMUM") + GetTreasureDescription(visualType);
}
