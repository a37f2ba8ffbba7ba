#include "progress/QuestManager.h"

#include "buildings/InventoryItemData.h"
#include "progress/QuestData.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "town/HeroData.h"

#include <algorithm>

// What heroes and player do, and what it counts for which tasks.

static bool CountsProgress(const QuestData &quest) {
	return quest.isActive && !quest.isChanged && !quest.lockedForProgress
		&& !(quest.isNewerThanAbsence && Game().isCatchingUp);
}

// A hero's deed may also count against a task. Where no hero or no item is named, any will do.
void QuestManager::Report(const HeroData *hero, const InventoryItemData *item, std::initializer_list<Deed> deeds) {
	for(size_t i = 0; i < slots.size(); ++i) {
		const std::shared_ptr<QuestData> quest = slots[i];
		if(!CountsProgress(*quest))
			continue;
		for(const std::shared_ptr<QuestTask> &task : quest->tasks) {
			const auto deed = std::ranges::find(deeds, task->questKind, &Deed::kind);
			if(task->isSolved || deed == deeds.end() || (item && !task->CheckItem(item)))
				continue;
			const int factor = hero ? task->CheckCondition(*hero) : 1;
			if(factor == 0)
				continue;
			const bool isTrader = task->questKind == QuestKind::SUPER_TRADER_COLLECT;
			task->AddProgress(factor * (isTrader ? CountSuperTraderSale(*quest, deed->amount) : deed->amount));
			GameEventManager::SendEvent(EventType::GAME_EVENT_QUEST_PROGRESS_UPDATE, quest);
			quest->UpdateSolved(*task);
		}
	}
}

void QuestManager::TriggerSellEvent(HeroData *hero, InventoryItemData *item, int price) {
	Report(hero, item, {{QuestKind::SELL_NUMBER, 1}, {QuestKind::SELL_GOLD, price},
		{QuestKind::SUPER_TRADER_COLLECT, price}});
}

void QuestManager::TriggerDefeatEvent(HeroData *hero, InventoryItemData *item, int ap) {
	Report(hero, item, {{QuestKind::DEFEAT_NUMBER, 1}, {QuestKind::DEFEAT_AP, ap}});
}

void QuestManager::TriggerFindLootEvent(HeroData *hero, InventoryItemData *item, int ap) {
	Report(hero, item, {{QuestKind::FIND_LOOT_NUMBER, 1}, {QuestKind::FIND_LOOT_AP, ap}});
}

void QuestManager::TriggerProduceEvent(InventoryItemData *item) {
	Report(nullptr, item, {{QuestKind::PRODUCE_NUMBER, item->stackSize}});
}

void QuestManager::TriggerPutIntoDungeonEvent(InventoryItemData *item) {
	Report(nullptr, item, {{QuestKind::PUT_INTO_DUNGEON, item->stackSize}});
}

void QuestManager::TriggerInviteHeroesEvent() {
	Report(nullptr, nullptr, {{QuestKind::INVITE_HEROES, 1}});
}

void QuestManager::TriggerInviteGainXpEvent(int ammount) {
	Report(nullptr, nullptr, {{QuestKind::COLLECT_XP, ammount}});
}

void QuestManager::TriggerLeaveHappyEvent(HeroData *hero) {
	Report(hero, nullptr, {{QuestKind::LEAVE_HAPPY, 1}});
}

void QuestManager::TriggerLeavePoorEvent(HeroData *hero) {
	Report(hero, nullptr, {{QuestKind::LEAVE_POOR, 1}});
}

void QuestManager::TriggerDefeatHPEvent(HeroData *hero, InventoryItemData *item, int hp) {
	Report(hero, item, {{QuestKind::DEFEAT_HP, hp}});
}

void QuestManager::TriggerConsumePotionsEvent(HeroData *hero) {
	Report(hero, nullptr, {{QuestKind::CONSUME_POTIONS, 1}});
}

void QuestManager::TriggerBreakWeaponEvent(HeroData *hero) {
	Report(hero, nullptr, {{QuestKind::BREAK_WEAPON, 1}});
}

void QuestManager::TriggerDefeatTwiceEvent(HeroData *hero) {
	Report(hero, nullptr, {{QuestKind::DEFEAT_TWICE_NUMBER, 1}});
}

void QuestManager::TriggerFleeEvent(HeroData *hero) {
	Report(hero, nullptr, {{QuestKind::FLEE, 1}});
}

void QuestManager::TriggerQuestTriggerEvent(QuestTrigger trigger) {
	for(size_t i = 0; i < slots.size(); ++i) {
		const std::shared_ptr<QuestData> quest = slots[i];
		if(!CountsProgress(*quest))
			continue;
		for(const std::shared_ptr<QuestTask> &task : quest->tasks) {
			if(task->isSolved || task->questTrigger != trigger)
				continue;
			task->isSolved = true;
			quest->UpdateSolved(*task);
			GameEventManager::SendEvent(EventType::GAME_EVENT_QUEST_PROGRESS_UPDATE, quest);
		}
	}
}
