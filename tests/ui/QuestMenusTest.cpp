#include "buildings/InventoryItemData.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/quests/ItemDailyChallengeReward.h"

#include <gtest/gtest.h>

#include <algorithm>

// Quests and challenges as the player sees them in their tabs. Nothing is handed out but what a test gives.
class QuestMenus : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		BuildShopTown();
		Player().cityLevel = 20;
		Quests().delayedNextQuest = 1e6f;
	}


	void Open(int tab) {
		Game().GetBottomBarManager()->SwitchTab(tab);
		run.Run(0.5);
	}
	QuestData *Give(std::shared_ptr<QuestData> quest) {
		Quests().slots.push_back(quest);
		return quest.get();
	}
	QuestData &GetDailyChallenge() {
		Quests().delayedNextQuest = 0;
		while(!Quests().GetDailyQuest())
			run.Frame();
		Quests().delayedNextQuest = 1e6f;
		return *Quests().GetDailyQuest();
	}
	// As quick fingers do.
	void TapTwice(const std::string &text) {
		const std::optional<SeenObject> button = FindText(text);
		ASSERT_TRUE(button) << text;
		for(int i = 0; i < 4; ++i) {
			if(i % 2 == 0)
				Input::Get().TouchDown(1, button->Center());
			else
				Input::Get().TouchUp(1, button->Center());
			run.Frame();
		}
		run.Run(0.5);
	}
	static bool Shows(std::string_view text) { return FindText(text).has_value(); }

	GameRun run;
};

TEST_F(QuestMenus, ATimedQuestIsMadeHarderStartedTriedAgainAndPaidOnce) {
	QuestData &quest = *Give(QuestFactory::CreateRandomTimed());
	QuestTask &task = *quest.tasks[0];
	const int goal = task.GetMaxAmmount();
	task.ammount = goal;
	quest.isFailed = true;
	Open(BottomBarManager::TAB_QUESTS);
	EXPECT_FALSE(Shows("..")) << "sentences end once";

	TapTwice("Mode: Normal");
	EXPECT_TRUE(Shows("Mode: Ultra"));
	EXPECT_GT(task.GetMaxAmmount(), goal);
	EXPECT_EQ(task.ammount, 0) << "what was done for an easier goal doesn't count";

	TapTwice("Try again");
	EXPECT_TRUE(quest.isActive);
	EXPECT_TRUE(Game().IsCityTabActive());
	quest.timeLeft = 0.1f;
	run.Run(0.2);
	Open(BottomBarManager::TAB_QUESTS);
	EXPECT_TRUE(Shows("Try again"));
	EXPECT_TRUE(Shows("Time left 0:00"));

	// Solved while the tab is open.
	quest.isFailed = false;
	quest.isActive = true;
	for(const auto &each : quest.tasks)
		each->AddProgress(each->GetMaxAmmount());
	for(const auto &each : quest.tasks)
		quest.UpdateSolved(*each);
	run.Run(0.5);
	const int64_t xp = Player().totalCityXPLong;
	const int reward = quest.GetXpReward();
	const std::string title = quest.GetHeaderString();
	TapTwice("Collect reward");
	run.Run(3);
	EXPECT_EQ(Player().totalCityXPLong, xp + reward);
	EXPECT_FALSE(Shows(title));
}

TEST_F(QuestMenus, TheDailyChallengeEndsAtMidnightWithItsTabOpen) {
	QuestData &daily = GetDailyChallenge();
	daily.isFailed = true;
	Quests().dailyChallengeTryCount = 2;
	Quests().ladder.dailyChallengeBestScore = 20;
	Player().SetChallengePoints(12'000);
	Open(BottomBarManager::TAB_SOCIAL);
	EXPECT_TRUE(Shows("Try again (3/3)"));
	EXPECT_TRUE(Shows("you can safely try again"));
	EXPECT_TRUE(Shows("Next rank at"));
	EXPECT_TRUE(Shows("Raise your result"));

	// Too late for another try.
	daily.dailyChallengeEndTime = GameManager::Now() + 200 * Clock::TICKS_PER_SECOND;
	run.Run(0.5);
	EXPECT_TRUE(Shows("Collect in 3:19"));
	EXPECT_TRUE(Shows("when the day is over"));
	EXPECT_FALSE(Shows("Next rank at"));
	EXPECT_TRUE(Shows("No challenge points today"));
	TapTwice("See the prizes");
	EXPECT_TRUE(Shows("Your best try: 20, rank 100"));
	Game().GetScreens().Close(ScreenKind::CHALLENGE_LADDER);

	daily.dailyChallengeEndTime = GameManager::Now();
	run.Run(0.5);
	EXPECT_FALSE(Shows("when the day is over"));
	const int solved = Quests().totalQuestsSolved;
	TapTwice("Collect prizes");
	run.Run(2);
	EXPECT_EQ(Quests().totalQuestsSolved, solved + 1);
}

TEST_F(QuestMenus, NoRankIsNamedWhenItIsTooLateForTheFirstTry) {
	QuestData &daily = GetDailyChallenge();
	Open(BottomBarManager::TAB_SOCIAL);
	EXPECT_TRUE(Shows("Next rank at"));
	daily.dailyChallengeEndTime = GameManager::Now() + 200 * Clock::TICKS_PER_SECOND;
	run.Run(0.5);
	EXPECT_FALSE(Shows("Next rank at"));
}

TEST_F(QuestMenus, AtTheTopOfTheLadderGoalsGoOnWithoutANextRank) {
	Achievements().statueLevel = 1;
	QuestData &daily = GetDailyChallenge();
	QuestTask &task = *daily.tasks[0];
	Quests().StartQuest(&daily);
	Open(BottomBarManager::TAB_SOCIAL);
	EXPECT_TRUE(Shows("Next rank at " + GetNumberText(task.maxAmmount)));
	for(const int score : {30'000, 45'000}) {
		task.ammount = score;
		daily.UpdateSolved(task);
		run.Run(3);
		EXPECT_FALSE(Shows("Next rank"));
		EXPECT_TRUE(Shows("Reach " + GetNumberText(task.maxAmmount) + " to earn more honour")) << score;
	}
	Quests().dailyChallengeTryCount = QuestManager::DAILY_CHALLENGE_MAX_TRYS;
	daily.timeLeft = 0;
	run.Run(0.5);
	EXPECT_FALSE(Shows("to earn more honour")) << "the last try is over";
}

TEST_F(QuestMenus, ThePaperOverTheTownSaysWhatCanBeStarted) {
	QuestData &quest = *Give(QuestFactory::CreateRandomTimed());
	QuestData &daily = GetDailyChallenge();
	// Each try of it ends so, however good.
	daily.isFailed = true;
	std::ranges::reverse(Quests().slots);
	run.Run(3);
	EXPECT_TRUE(Shows("You can start a quest or the daily challenge."));
	Quests().StartQuest(&quest);
	run.Run(2);
	quest.timeLeft = 0.1f;
	run.Run(3);
	EXPECT_TRUE(Shows("You can try again."));
	quest.isFailed = false;
	daily.dailyChallengeEndTime = GameManager::Now() + 200 * Clock::TICKS_PER_SECOND;
	run.Run(1);
	EXPECT_TRUE(Shows("You can start a new quest."));

	// A trader's challenge goes on where its last run ended.
	Quests().slots = {QuestFactory::CreateSuperTraderChallenge()};
	Quests().slots[0]->isFailed = true;
	run.Run(3);
	EXPECT_TRUE(Shows("You can start a new quest."));
}

TEST_F(QuestMenus, ATraderWhoWaitsIsPaidForAnotherRun) {
	QuestData &quest = *Give(QuestFactory::CreateSuperTraderChallenge());
	const auto confirm = [&] {
		GameEventManager::SendEvent(EventType::GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID, &quest);
		run.Run(0.5);
	};
	Quests().superTraderChallengeTimeTick = GameManager::Now() - 3600 * Clock::TICKS_PER_SECOND;
	Player().diamonds = 20;
	Open(BottomBarManager::TAB_SOCIAL);
	TapTwice("Start challenge");
	EXPECT_TRUE(Game().IsOpen(ScreenKind::QUESTION));
	confirm();
	EXPECT_FALSE(quest.isActive) << "seven hours cost 42 diamonds";

	// The answer comes when he has time again.
	Quests().superTraderChallengeTimeTick = 0;
	confirm();
	EXPECT_TRUE(quest.isActive);
	EXPECT_EQ(Player().diamonds, 20);
}

TEST_F(QuestMenus, PointsOfTheLastChallengeAreBookedOnceAndCountedToTheNextMedal) {
	Player().challengePoints = 4000;
	Player().dailyChallengeChallengeScoreGain = 1600;
	Open(BottomBarManager::TAB_SOCIAL);
	EXPECT_TRUE(Shows("4,000 / 5,000 (+1,600)"));
	run.Run(4);
	EXPECT_TRUE(Shows("Medal: Silver"));
	EXPECT_TRUE(Shows("5,600 / 10,000"));
	Open(BottomBarManager::TAB_MY_CITY);
	Open(BottomBarManager::TAB_SOCIAL);
	EXPECT_EQ(Player().challengePoints, 5600);
}

TEST_F(QuestMenus, ALevelThatIsStillToBeCelebratedShowsAtEachVisit) {
	Open(BottomBarManager::TAB_SHOP);
	Player().GainXP(PlayerData::GetXPForLevel(20));
	for(int visit = 0; visit < 2; ++visit) {
		Open(BottomBarManager::TAB_SOCIAL);
		EXPECT_TRUE(Shows("Current level: 21"));
		Open(BottomBarManager::TAB_QUESTS);
	}
}

TEST_F(QuestMenus, APrizeCountsItsBonusAndStaysAwayWhenSentOffEarly) {
	const auto addGold = [](float delay) {
		const Handle<ItemDailyChallengeReward> tile
			= PrefabFactory::Create<ItemDailyChallengeReward>(PrefabFactory::ITEM_DAILY_CHALLENGE_REWARD);
		tile->CreateGold(200, 264, 1234, 0, delay);
		tile->SetGoldInfo(20, 0.5f);
		tile->object->SetPosition(400, 800, -1);
		return tile;
	};
	const Handle<ItemDailyChallengeReward> early = addGold(1);
	early->SetFadeOut(0);
	run.Run(4);
	EXPECT_FALSE(Shows("1,234"));
	early->object->Destroy();
	addGold(1);
	run.Run(4);
	EXPECT_TRUE(Shows("1,480"));
}

TEST_F(QuestMenus, ADaysPrizesArePaidOnceEvenWithoutAChest) {
	const auto tap = [&] {
		Input::Get().TouchDown(1, {540, 900});
		run.Frame();
		Input::Get().TouchUp(1, {540, 900});
		run.Frame();
	};
	const int gold = Player().gold;
	Player().SetDailyChallengeData(1000, 15, InventoryItem::MONSTER_BOSS_ORC, 30, 5, 0, false, 0);
	Game().CreateTreasureCollect(nullptr);
	run.Frame();
	tap();
	EXPECT_TRUE(Player().dailyChallengeLootAvailable) << "nobody has seen it yet";
	run.Run(1);
	tap();
	tap();
	run.Run(1);
	EXPECT_EQ(Player().gold, gold + 1150);
	ASSERT_EQ(Player().monsterPool.size(), 1);
	EXPECT_EQ(Player().monsterPool[0]->level, 35);
	EXPECT_FALSE(Game().IsOpen(ScreenKind::CHEST));
}
