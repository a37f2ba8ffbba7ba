#include "progress/QuestTask.h"

#include "buildings/InventoryItemData.h"
#include "progress/QuestData.h"
#include "progress/QuestItems.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "town/HeroData.h"

#include <algorithm>

void QuestTask::CreateTask(std::string text, QuestTrigger trigger) {
	isSolved = false;
	description = std::move(text);
	questTrigger = trigger;
}

void QuestTask::CreateTask(std::string text, QuestKind kind, QuestItem item, int goal, std::vector<QuestTarget> positive,
		std::vector<QuestTarget> negative) {
	isSolved = false;
	description = std::move(text);
	questKind = kind;
	questItem = item;
	maxAmmount = goal;
	positiveTargetGroup = std::move(positive);
	negativeTargetGroup = std::move(negative);
}

bool QuestTask::IsSound() const {
	if(isSolved || questTrigger != QuestTrigger::NONE)
		return true;
	return questKind > QuestKind::NONE && questKind < QuestKind::COUNT && questItem != QuestItem::NONE
		&& maxAmmount > 0 && !positiveTargetGroup.empty() && !negativeTargetGroup.empty();
}

bool QuestTask::CheckItem(const InventoryItemData *item) const {
	return questItem == QuestItem::ALL || (item && IsInGroup(item->inventoryItem, questItem));
}

static bool BelongsTo(const HeroData &hero, QuestTarget group) {
	switch(group) {
		case QuestTarget::ALL: return true;
		case QuestTarget::RACE_ELF: return hero.heroRace == HeroRace::ELF;
		case QuestTarget::RACE_DWARF: return hero.heroRace == HeroRace::DWARF;
		case QuestTarget::RACE_HUMAN: return hero.heroRace == HeroRace::HUMAN;
		case QuestTarget::GENDER_MALE: return hero.heroGender == HeroGender::MALE;
		case QuestTarget::GENDER_FEMALE: return hero.heroGender == HeroGender::FEMALE;
		case QuestTarget::CLASS_WARRIOR: return hero.heroClass == HeroClass::WARRIOR;
		case QuestTarget::CLASS_MAGE: return hero.heroClass == HeroClass::MAGE;
		case QuestTarget::CLASS_ARCHER: return hero.heroClass == HeroClass::ARCHER;
		default: return false;
	}
}

int QuestTask::CheckCondition(const HeroData &hero) const {
	const auto belongs = [&](QuestTarget group) { return BelongsTo(hero, group); };
	return int{std::ranges::any_of(positiveTargetGroup, belongs)} - int{std::ranges::all_of(negativeTargetGroup, belongs)};
}

int QuestTask::GetMaxAmmount() const {
	return maxAmmount + (questParent ? questParent->difficulty * (maxAmmount / 2) : 0);
}

// The daily challenge counts past its goal: there the amount is the player's score.
void QuestTask::AddProgress(int amount) {
	ammount += amount;
	if(!questParent || questParent->questType != QuestType::DAILY_CHALLENGE)
		ammount = std::min(ammount, GetMaxAmmount());
	ammount = std::max(ammount, 0);
}

std::string QuestTask::GetDescription() const {
	std::string text = GetText(description);
	if(questKind == QuestKind::SUPER_TRADER_COLLECT)
		text = Fill(std::move(text), "$NR1",
			Quests().GetSuperTraderAmountValue(*questParent));
	return Fill(std::move(text), "$NUMBER", GetMaxAmmount());
}
