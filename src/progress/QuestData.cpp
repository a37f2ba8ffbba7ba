#include "progress/QuestData.h"

#include "buildings/BuildingManager.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

static constexpr int DIFFICULTIES = 3;

QuestData::QuestData(QuestType type, int randomRollID) : randomRollID(randomRollID), questType(type) {
	hasTimeLimit = type != QuestType::TUTORIAL_MISSION && type != QuestType::NORMAL;
	isActive = !hasTimeLimit;
	timeLimitMax = timeLeft = hasTimeLimit ? TIME_LIMIT : 0;
	const bool hasDifficulties = type == QuestType::WITH_TIME_LIMIT;
	treasureReward.resize(hasDifficulties ? DIFFICULTIES : 1);
	honorPointsReward.resize(hasDifficulties ? DIFFICULTIES : 0);
}

std::string QuestData::GetHeaderString() const {
	if(questType == QuestType::SUPER_TRADER_CHALLENGE)
		return Fill(GetText("QUEST_ST"), "$NUMBER", Quests().superTraderChallengesSolved + 1);
	const char *kind = questType == QuestType::TUTORIAL_MISSION ? "TUTORIAL"
		: questType == QuestType::DAILY_CHALLENGE ? "DAILY_CHALLENGE" : "QUEST";
	return GetText(kind) + LocalizationManager::GetColon() + GetText(headerString);
}

void QuestData::AddTask(const std::shared_ptr<QuestTask> &task) {
	task->questParent = this;
	tasks.push_back(task);
}

QuestTask *QuestData::GetFirstUnsolvedTask() const {
	const auto task = std::ranges::find_if(tasks, [](const auto &known) { return !known->isSolved; });
	return task == tasks.end() ? nullptr : task->get();
}

TreasureData *QuestData::GetTreasureReward() const {
	return difficulty >= 0 && difficulty < std::ssize(treasureReward) ? treasureReward[difficulty].get() : nullptr;
}

void QuestData::ResetQuest() {
	isFailed = isActive = false;
	timeLeft = timeLimitMax;
	for(const std::shared_ptr<QuestTask> &task : tasks)
		task->ammount = 0;
}

// The daily challenge has no end but its time: a goal that is reached lifts the player on the ladder.
void QuestData::UpdateSolved(QuestTask &task) {
	const GameManager &game = Game();
	if(task.questTrigger == QuestTrigger::NONE && task.ammount >= task.GetMaxAmmount()) {
		if(questType == QuestType::DAILY_CHALLENGE) {
			Quests().ladder.ClimbLadder(task);
			return;
		}
		task.isSolved = true;
		// Whoever is still in the menu sees the first fight at once when he comes back.
		if(questType == QuestType::TUTORIAL_MISSION && task.questKind == QuestKind::PUT_INTO_DUNGEON
				&& !game.IsCityTabActive())
			Buildings().SendHeroesToDungeon(task.questItem == QuestItem::MONSTER_RAT ? 2 : 1);
	}
	if(isSolved || GetFirstUnsolvedTask())
		return;
	isSolved = true;
	if(questType == QuestType::TUTORIAL_MISSION) {
		Quests().ActivateDelayedCollectReward(this);
		return;
	}
	game.GetBottomBarManager()->SetNotification(
		questType == QuestType::SUPER_TRADER_CHALLENGE ? BottomBarManager::TAB_SOCIAL : BottomBarManager::TAB_QUESTS, 1);
	Play(SFX::QUEST_FINISH);
	Achievements().OnQuestFinished(this);
}

void QuestData::FinishQuestAndCheckReward() {
	isFinished = true;
	if(isChanged)
		return;
	AchievementManager &achievements = Achievements();
	achievements.AddValue(AchievementType::TOTAL_QUESTS, 1);
	if(questType == QuestType::DAILY_CHALLENGE) {
		Quests().ladder.PayDailyChallenge(*this);
		return;
	}
	Player().GainXP(GetXpReward());
	Player().AddGold(goldReward);
	Player().treasureRoom->AddTreasure(GetTreasureReward());
	if(const int honor = GetHonorPointsReward(); honor > 0) {
		achievements.AddHonorPoints(honor);
		Play(SFX::TREASURE_MEDIUM);
	}
	GameEventManager::SendEvent(EventType::GAME_EVENT_TREASURE_ADDED, GetTreasureReward());
}
