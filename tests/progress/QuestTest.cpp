#include "buildings/InventoryItemData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeeTable.h"
#include "employees/SkillTable.h"
#include "engine/Clock.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestItems.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "town/HeroData.h"
#include "tutorial/TutorialTypes.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

#include <algorithm>

using enum EventType;

class Quests : public testing::Test {
protected:
	Quests() { run.Start("", "en"); }

	// A load brings a new one.
	static QuestManager &Manager() { return ::Quests(); }

	// The town's own quests come after a moment.
	void Reach(int level) {
		Player().cityLevel = level;
		run.Run(4);
	}

	// The only quest, with one task.
	static QuestData &Give(QuestType type, QuestKind kind, QuestItem item, int goal,
			const std::vector<QuestTarget> &positive = {QuestTarget::ALL},
			const std::vector<QuestTarget> &negative = {QuestTarget::NONE}) {
		const auto quest = std::make_shared<QuestData>(type, 0);
		const auto task = std::make_shared<QuestTask>();
		task->CreateTask("QUEST_N1A", kind, item, goal, positive, negative);
		quest->AddTask(task);
		quest->xpReward = 1000;
		quest->isActive = true;
		Manager().slots = {quest};
		return *quest;
	}

	static QuestData *Find(QuestType type) {
		const auto quest = std::ranges::find(Manager().slots, type, &QuestData::questType);
		return quest == Manager().slots.end() ? nullptr : quest->get();
	}

	static void Sell(InventoryItem kind, int price, HeroRace race = HeroRace::HUMAN) {
		HeroData hero;
		hero.heroRace = race;
		InventoryItemData item;
		item.inventoryItem = kind;
		Manager().TriggerSellEvent(&hero, &item, price);
	}

	// A save and a load in the middle of play.
	void SaveAndLoad() {
		SaveGame().Save(SaveGame::SAVE_SLOT_1);
		ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
		run.Frame();
	}

	GameRun run;
};

TEST_F(Quests, CountWhatTheyAskFor) {
	using enum InventoryItem;
	const std::vector<QuestTarget> dwarves = {QuestTarget::RACE_DWARF}, humans = {QuestTarget::RACE_HUMAN};
	const struct {
		QuestKind kind;
		QuestItem item;
		InventoryItem sold;
		HeroRace race;
		int before, after;
	} CASES[] = {
		{QuestKind::SELL_GOLD, QuestItem::ALL_POTIONS, POTION_HEALTH, HeroRace::DWARF, 0, 120},
		{QuestKind::SELL_GOLD, QuestItem::ALL_POTIONS, DRINK_BEER, HeroRace::DWARF, 0, 0},
		{QuestKind::SELL_GOLD, QuestItem::ALL, DRINK_BEER, HeroRace::ELF, 50, 50},
		{QuestKind::SELL_GOLD, QuestItem::ALL, DRINK_BEER, HeroRace::HUMAN, 150, 30},
		{QuestKind::SELL_GOLD, QuestItem::ALL, DRINK_BEER, HeroRace::HUMAN, 50, 0},
		{QuestKind::SELL_GOLD, QuestItem::ALL, DRINK_BEER, HeroRace::DWARF, 350, 400},
		{QuestKind::SELL_NUMBER, QuestItem::ALL_WEAPON_SHOP, STAFF_ICE, HeroRace::DWARF, 0, 0},
		{QuestKind::SELL_NUMBER, QuestItem::ALL_WEAPON_SHOP, WEAPON_SWORD_IMPROVED, HeroRace::DWARF, 0, 1},
		{QuestKind::SELL_NUMBER, QuestItem::WEAPON_SPECIAL_ELF, STAFF_ICE, HeroRace::DWARF, 0, 1},
		{QuestKind::DEFEAT_NUMBER, QuestItem::ALL, POTION_HEALTH, HeroRace::DWARF, 0, 0},
	};
	for(const auto &[kind, item, sold, race, before, after] : CASES) {
		QuestTask &task = *Give(QuestType::NORMAL, kind, item, 400, dwarves, humans).tasks[0];
		task.ammount = before;
		Sell(sold, 120, race);
		EXPECT_EQ(task.ammount, after) << int(kind) << " " << int(item) << " " << int(sold) << " " << int(race);
	}
}

TEST_F(Quests, PayOnceHoweverOftenThePlayerTaps) {
	QuestData &quest = Give(QuestType::NORMAL, QuestKind::SELL_NUMBER, QuestItem::ALL, 2);
	quest.treasureReward[0] = TreasureData::CreateChest(TreasureData::SILVER, 4);
	const std::shared_ptr<QuestData> kept = Manager().slots[0];
	GameEventManager::SendEvent(GAME_EVENT_FINISH_QUEST_SOLVED, &quest);
	run.Run(1);
	EXPECT_FALSE(quest.isFinished) << "paid before it was solved";
	Sell(InventoryItem::DRINK_BEER, 10);
	Sell(InventoryItem::DRINK_BEER, 10);
	ASSERT_TRUE(quest.isSolved);

	// Nobody takes away what is earned already.
	GameEventManager::SendEvent(GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE, &quest);
	const int64_t xp = Player().totalCityXPLong;
	for(int tap = 0; tap < 3; ++tap) {
		GameEventManager::SendEvent(GAME_EVENT_FINISH_QUEST_SOLVED, &quest);
		run.Run(0.4);
	}
	EXPECT_EQ(Player().totalCityXPLong, xp + 1000);
	EXPECT_EQ(Player().treasureRoom->GetUnusedTreasureSlot(), Player().treasureRoom->GetTreasureRoomSize() - 1);
	EXPECT_EQ(std::ssize(Manager().slots), 0);
	EXPECT_EQ(Manager().totalQuestsSolved, 1);
}

TEST_F(Quests, ChangeForFreeEachEightHours) {
	Player().diamonds = 100;
	Player().diamondsFree = 100;
	const auto change = [&](EventType event) {
		QuestData &quest = Give(QuestType::NORMAL, QuestKind::SELL_NUMBER, QuestItem::ALL, 1);
		const std::shared_ptr<QuestData> kept = Manager().slots[0];
		GameEventManager::SendEvent(event, &quest);
		GameEventManager::SendEvent(event, &quest);
		run.Run(0.2);
		// Too late: it is on its way out.
		Sell(InventoryItem::DRINK_BEER, 10);
		run.Run(0.5);
		return quest.isFinished;
	};
	EXPECT_EQ(Manager().GetSecondsToNextChangeQuest(), 0);
	const int64_t xp = Player().totalCityXPLong;
	EXPECT_TRUE(change(GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE));
	Clock::Advance(5 * 3600);
	EXPECT_TRUE(change(GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID));
	EXPECT_EQ(Player().diamonds, 81) << "the last three hours cost 19, and only once";
	EXPECT_EQ(Player().totalCityXPLong, xp);

	Player().diamonds = 48;
	EXPECT_FALSE(change(GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID)) << "the full wait costs 49";
	// A clock that was a year ahead: the wait begins anew, it doesn't last a year.
	Manager().lastChangeQuestTimeTick = GameManager::Now() + 365 * 86400 * Clock::TICKS_PER_SECOND;
	run.Run(61);
	EXPECT_LE(Manager().GetSecondsToNextChangeQuest(), 8 * 3600);
	Clock::Advance(8 * 3600 + 1);
	EXPECT_EQ(Manager().GetSecondsToNextChangeQuest(), 0);
}

TEST_F(Quests, RunAgainstTheClock) {
	QuestData &quest = Give(QuestType::WITH_TIME_LIMIT, QuestKind::SELL_NUMBER, QuestItem::ALL, 25);
	quest.isActive = false;
	QuestTask &task = *quest.tasks[0];
	Sell(InventoryItem::DRINK_BEER, 10);
	EXPECT_EQ(task.ammount, 0) << "nothing counts before the start";
	quest.difficulty = 1;
	EXPECT_EQ(task.GetMaxAmmount(), 37);
	Manager().StartQuest(&quest);
	Sell(InventoryItem::DRINK_BEER, 10);
	Manager().StartQuest(&quest);
	EXPECT_EQ(task.ammount, 1) << "a second tap must not begin anew";

	// The clock stands while the game is held, but not for ever.
	Game().Pause();
	run.Run(599);
	EXPECT_FLOAT_EQ(quest.timeLeft, QuestData::TIME_LIMIT);
	run.Run(11);
	EXPECT_NEAR(quest.timeLeft, 290, 0.2);
	Game().Resume();
	Manager().AddBonusTime(20);
	run.Run(10);
	EXPECT_NEAR(quest.timeLeft, 300, 0.2) << "20 seconds more, 10 passed";
	run.Run(301);
	EXPECT_TRUE(quest.isFailed);
	EXPECT_FALSE(quest.isActive);
	EXPECT_TRUE(Manager().MayStart(&quest));
}

// Whoever can be had at that level, and what he makes.
static bool CanTownMake(QuestItem group, int level) {
	return std::ranges::any_of(EMPLOYEES, [&](const EmployeeRow &row) {
		return row.minLevel <= level && std::ranges::any_of(row.skills, [&](Skills skill) {
			return IsInGroup(GetSkillConstants(skill).associatedItem, group);
		});
	});
}

TEST_F(Quests, AskForNothingThatTheTownCantDo) {
	for(int level = 4; level <= 30; ++level) {
		Player().cityLevel = level;
		for(int i = 0; i < 370; ++i) {
			const std::shared_ptr<QuestData> quest =
				i % 2 && level >= 5 ? QuestFactory::CreateRandomTimed() : QuestFactory::CreateRandomCollect();
			ASSERT_FALSE(quest->tasks.empty());
			for(const std::shared_ptr<QuestTask> &task : quest->tasks) {
				EXPECT_GT(task->maxAmmount, 0) << task->description << " at " << level;
				EXPECT_EQ(task->GetDescription().find("Undefined"), std::string::npos) << task->description;
				EXPECT_TRUE(task->questItem == QuestItem::ALL || CanTownMake(task->questItem, level))
					<< task->description << " at " << level;
			}
			EXPECT_NE(quest->GetTreasureReward(), nullptr);
			Manager().questsSolvedRandomIDs[i % 10] = quest->randomRollID;
			// The first five are fixed for beginners.
			Manager().totalQuestsSolved = i % 10;
		}
	}
}

// Untimed quests also vary by up to a quarter.
TEST_F(Quests, AskForMoreInHigherTowns) {
	static constexpr struct {
		int level;
		const char *task;
		int least, most, leastXP;
	} CASES[] = {{10, "QUEST_N1A", 2300, 2600, 5000}, {10, "QUEST_N2A", 22, 24, 5000}, {10, "QUEST_N13A", 11, 13, 5000},
		{10, "QUEST_N13B", 6, 7, 5000}, {25, "QUEST_N1A", 6200, 7400, 12000}, {25, "QUEST_N3A", 68, 73, 12000},
		{5, "QUEST_T1A", 8, 8, 3000}, {5, "QUEST_T2A", 25, 25, 3000}, {20, "QUEST_T1A", 14, 14, 10000},
		{20, "QUEST_T26A", 145, 145, 10000}, {20, "QUEST_T29A", 34000, 34000, 10000},
		{25, "QUEST_T29A", 42000, 42000, 13000}};
	Manager().totalQuestsSolved = 5;
	for(const EmployeeRow &row : EMPLOYEES)
		Employees().FindEmployeeById(row.id)->AddCollected(1);
	for(const auto &[level, text, least, most, leastXP] : CASES) {
		Player().cityLevel = level;
		std::vector<int> goals, xp;
		while(goals.size() < 300) {
			const std::shared_ptr<QuestData> quest =
				text[6] == 'T' ? QuestFactory::CreateRandomTimed() : QuestFactory::CreateRandomCollect();
			const auto task = std::ranges::find(quest->tasks, text, &QuestTask::description);
			if(task == quest->tasks.end())
				continue;
			goals.push_back((*task)->maxAmmount);
			xp.push_back(quest->xpReward);
		}
		EXPECT_EQ(std::ranges::min(goals), least) << text << " at " << level;
		EXPECT_EQ(std::ranges::max(goals), most) << text << " at " << level;
		EXPECT_EQ(std::ranges::min(xp), leastXP) << text << " at " << level;
	}
}

// Better towns get better chests, and the very best ones neither soon after each other nor never.
TEST_F(Quests, PromiseChestsThatSuitTheTown) {
	static constexpr struct {
		int level;
		bool isTimed;
		int questsSinceSuper, questsSinceUltra, cheats, worst, best;
	} CASES[] = {{4, false, 0, 0, 0, 1, 1}, {5, false, 0, 0, 0, 1, 2}, {5, true, 0, 0, 0, 2, 2}, {8, false, 99, 0, 0, 2, 4},
		{12, false, 5, 0, 0, 2, 5}, {12, false, 50, 10, 0, 7, 7}, {12, false, 50, 200, 0, 5, 7}, {12, true, 50, 10, 3, 1, 1}};
	TreasureRoom &room = *Player().treasureRoom;
	for(const auto &[level, isTimed, questsSinceSuper, questsSinceUltra, cheats, worst, best] : CASES) {
		Player().cityLevel = level;
		room.badChestCount = cheats;
		int least = TreasureData::ULTRA, most = 0;
		for(int i = 0; i < 300; ++i) {
			room.lastSuperHighRollCounter = questsSinceSuper;
			room.lastUnicornRollCounter = questsSinceUltra;
			const std::shared_ptr<QuestData> quest =
				isTimed ? QuestFactory::CreateRandomTimed() : QuestFactory::CreateRandomCollect();
			const auto tier = [](const std::shared_ptr<TreasureData> &chest) { return chest->visualChest; };
			EXPECT_EQ(quest->treasureReward.size(), isTimed ? 3u : 1u);
			EXPECT_TRUE(std::ranges::is_sorted(quest->treasureReward, {}, tier)) << "the harder try pays less";
			least = std::min(least, tier(quest->treasureReward[0]));
			most = std::max(most, tier(quest->treasureReward[0]));
		}
		EXPECT_EQ(least, worst) << level << " " << questsSinceSuper;
		EXPECT_EQ(most, best) << level << " " << questsSinceSuper;
	}
}

// --- Challenges

TEST_F(Quests, ComeWithTheTown) {
	const auto kinds = [&] {
		std::vector<QuestType> types;
		for(const std::shared_ptr<QuestData> &quest : Manager().slots)
			types.push_back(quest->questType);
		return types;
	};
	using enum QuestType;
	Reach(3);
	EXPECT_TRUE(kinds().empty());
	Reach(4);
	EXPECT_EQ(kinds(), std::vector{NORMAL});
	Reach(10);
	EXPECT_EQ(kinds(), (std::vector{NORMAL, DAILY_CHALLENGE}));
	Reach(18);
	EXPECT_EQ(kinds(), (std::vector{NORMAL, DAILY_CHALLENGE, SUPER_TRADER_CHALLENGE}));
	run.Run(10);
	EXPECT_EQ(std::ssize(Manager().slots), 3);
}

TEST_F(Quests, LadderOfTheDay) {
	Reach(10);
	QuestData *daily = Find(QuestType::DAILY_CHALLENGE);
	ASSERT_TRUE(daily);
	ASSERT_EQ(daily->headerString, "QUEST_D7") << "the first of May 2026 asks for potions";
	const struct {
		int place, score, gold, chest, bossLevel;
	} ROWS[] = {{99, 0, 20, 0, 0}, {98, 100, 40, 0, 0}, {75, 2400, 500, 0, 0}, {55, 4400, 1500, 1, 0},
		{49, 5000, 2100, 1, 26}, {30, 8800, 4000, 2, 35}, {19, 11000, 7500, 3, 41}, {11, 14200, 13000, 4, 45},
		{5, 19000, 25000, 4, 48}, {0, 25000, 37500, 5, 50}};
	for(const auto &[place, score, gold, chest, bossLevel] : ROWS) {
		const DailyChallengePrices &prices = Manager().ladder.dailyChallengePrices[place];
		EXPECT_EQ(Manager().ladder.dailyChallenges[place].dailyChallengeScore, score) << place;
		EXPECT_EQ(prices.dailyChallengeGoldReward, gold) << place;
		EXPECT_EQ(prices.dailyChallengeChestReward, chest) << place;
		EXPECT_EQ(prices.dailyChallengeBossLevelReward, bossLevel) << place;
	}
}

TEST_F(Quests, DailyChallengeHasThreeTriesAndPaysOnce) {
	Reach(10);
	const auto daily = [&] { return Find(QuestType::DAILY_CHALLENGE); };
	const auto goal = [&] { return daily()->tasks[0]->maxAmmount; };
	const auto start = [&] { Manager().StartQuest(daily()); };
	EXPECT_EQ(Manager().ladder.dailyChallengeCurrentRank, 99);
	EXPECT_EQ(goal(), 100);
	start();
	start();
	EXPECT_EQ(Manager().dailyChallengeTryCount, 1);
	Sell(InventoryItem::POTION_MANA, 5050);
	EXPECT_EQ(Manager().ladder.dailyChallengeCurrentRank, 49) << "one sale may pass many places";
	EXPECT_EQ(goal(), 5200);
	SaveAndLoad();
	EXPECT_EQ(Manager().ladder.dailyChallengeCurrentRank, 49);
	EXPECT_EQ(goal(), 5200);
	run.Run(301);
	EXPECT_EQ(Manager().ladder.dailyChallengeBestScore, 5050);

	// A worse try changes nothing, a better one counts.
	start();
	Sell(InventoryItem::POTION_MANA, 300);
	run.Run(301);
	EXPECT_EQ(Manager().ladder.dailyChallengeCurrentRank, 49);
	EXPECT_EQ(daily()->tasks[0]->ammount, 5050);
	start();
	Sell(InventoryItem::POTION_MANA, 5200);
	EXPECT_EQ(Manager().ladder.dailyChallengeCurrentRank, 48);
	run.Run(301);
	EXPECT_EQ(Manager().ladder.dailyChallengeCurrentRank, 48) << "before others who have as much";
	EXPECT_FALSE(Manager().MayStart(daily()));

	const std::shared_ptr<QuestData> old = Manager().slots[1];
	const auto collect = [&] {
		GameEventManager::SendEvent(GAME_EVENT_FINISH_DAILY_CHALLENGE, old);
		run.Run(0.4);
	};
	collect();
	EXPECT_FALSE(old->startAutoCollect) << "not before the day is over";
	Clock::Advance(30 * 86400);
	collect();
	collect();
	collect();
	EXPECT_TRUE(old->isFinished);
	EXPECT_TRUE(Player().dailyChallengeLootAvailable);
	EXPECT_EQ(Player().dailyChallengeGold, 2200);
	EXPECT_EQ(Player().dailyChallengeChallengeScoreGain, 520);
	EXPECT_EQ(Manager().ladder.dailyChallengePersonalBest[6], 5200);
}

// The points of a day are booked later, when the player looks at them. His next ladder counts with them already, or it would
// be another one after a load.
TEST_F(Quests, LadderStaysWhenPointsAreBooked) {
	Player().SetChallengePoints(9990);
	Player().dailyChallengeChallengeScoreGain = 50;
	Reach(10);
	EXPECT_EQ(Manager().ladder.dailyChallenges[98].dailyChallengeScore, 110);
	Player().AddOutStandingChallengePoints();
	SaveAndLoad();
	EXPECT_EQ(Manager().ladder.dailyChallenges[98].dailyChallengeScore, 110);
}

TEST_F(Quests, SuperTraderGoesOnFromRunToRun) {
	Reach(18);
	Player().cityLevel = 17;
	QuestData *trader = Find(QuestType::SUPER_TRADER_CHALLENGE);
	ASSERT_TRUE(trader);
	const std::shared_ptr<QuestData> kept = Share(trader);
	QuestTask &task = *trader->tasks[0];
	EXPECT_EQ(Manager().GetSecondsToSuperTraderChallenge(), 0) << "the first run needs no waiting";
	Manager().StartQuest(trader);
	for(int sale = 0; sale < 3; ++sale)
		Sell(InventoryItem::POTION_HEALTH, 40);
	EXPECT_EQ(task.ammount, 16) << "5 for each sale, and a hundredth of the gold";
	run.Run(301);
	EXPECT_TRUE(trader->isFailed);
	EXPECT_NEAR(Manager().GetSecondsToSuperTraderChallenge(), 28800 - 301, 1);
	Manager().StartQuest(trader);
	EXPECT_EQ(task.ammount, 16);
	Sell(InventoryItem::POTION_HEALTH, 99000);
	ASSERT_TRUE(trader->isSolved);
	for(int tap = 0; tap < 3; ++tap) {
		GameEventManager::SendEvent(GAME_EVENT_FINISH_QUEST_SOLVED, trader);
		run.Frame();
	}
	EXPECT_EQ(Player().stFreePicksAvailable, 1);
	EXPECT_EQ(Manager().superTraderChallengesSolved, 1);

	const int awards[] = {0, 1, 2, 3, 0, 4, 5, 6, 0, 7, 8, 9, 0}, withAllTraders[] = {1, 1, 2, 3, 3, 4, 5, 6, 6, 7, 8, 9, 9};
	for(int solved = 0; solved < 13; ++solved) {
		Manager().superTraderChallengesSolved = solved;
		Player().stFreePicksAvailable = 0;
		EXPECT_EQ(Manager().GetSuperTraderAward(), awards[solved]) << solved;
		Player().stFreePicksAvailable = EmployeeManager::MAX_SUPER_TRADERS;
		EXPECT_EQ(Manager().GetSuperTraderAward(), withAllTraders[solved]) << solved;
	}
}

// The paper under the HUD's panels.
TEST_F(Quests, AreNamedOverTheTown) {
	Reach(10);
	const std::shared_ptr<QuestData> quest = Manager().slots[0];
	QuestTask &task = *quest->tasks[0];
	EXPECT_TRUE(FindText(task.GetDescription()));
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_SHOP);
	run.Run(0.1);
	EXPECT_FALSE(FindText(task.GetDescription()));
	Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_MY_CITY);
	run.Run(1);
	EXPECT_TRUE(FindText(task.GetDescription()));
	for(const std::shared_ptr<QuestTask> &any : quest->tasks) {
		any->ammount = any->maxAmmount;
		quest->UpdateSolved(*any);
	}
	run.Run(3);
	EXPECT_TRUE(FindText("Quest done!")) << "a daily challenge that waits must not hide the reward";
	GameEventManager::SendEvent(GAME_EVENT_FINISH_QUEST_SOLVED, quest);
	Manager().StartQuest(Find(QuestType::DAILY_CHALLENGE));
	Manager().slots.push_back(QuestFactory::CreateRandomCollect());
	run.Run(2);
	EXPECT_TRUE(FindText("Current rank: 100"));
	GameEventManager::SendEvent(GAME_EVENT_SHOW_QUESTS_TOGGLE);
	run.Run(1);
	EXPECT_TRUE(FindText(Manager().slots.back()->tasks[0]->GetDescription()));
}

// --- The story, and damaged saves

// Some missions build what only a town of a higher level may have. The others before them have to bring it there, with the
// little that their steps earn.
TEST_F(Quests, MissionsPayByThemselvesAndLiftTheTown) {
	static constexpr struct {
		TutorialEvent event;
		int level, earnedOnTheWay;
	} LOCKS[] = {{TutorialEvent::TUTORIAL_BUILD_JUNK_FACTORY, 2, 150}, {TutorialEvent::TUTORIAL_BUILD_ARMOR_SMITH, 3, 395},
		{TutorialEvent::TUTORIAL_GET_QUEST, 4, 0}};
	int xp = 0;
	for(int step = 1; step <= 13; ++step) {
		for(const auto &[event, level, earned] : LOCKS)
			EXPECT_TRUE(static_cast<int>(event) != step || xp + earned >= PlayerData::GetTotalXPForLevel(level - 1)) << step;
		Manager().CreateTutorialQuest(static_cast<TutorialEvent>(step));
		ASSERT_TRUE(Manager().CheckOnTutorialQuestRunning());
		const std::shared_ptr<QuestData> mission = Manager().slots[0];
		EXPECT_EQ(mission->GetHeaderString().find("Undefined"), std::string::npos) << step;
		for(const std::shared_ptr<QuestTask> &task : mission->tasks) {
			EXPECT_EQ(task->GetDescription().find("Undefined"), std::string::npos) << task->description;
			EXPECT_FALSE(mission->isSolved);
			task->ammount = task->maxAmmount;
			if(task->questTrigger == QuestTrigger::NONE)
				mission->UpdateSolved(*task);
			else
				Manager().TriggerQuestTriggerEvent(task->questTrigger);
		}
		run.Run(0.6);
		EXPECT_TRUE(mission->isFinished) << step;
		xp += mission->xpReward;
	}
	Manager().CreateTutorialQuest(TutorialEvent::TUTORIAL_GET_QUEST);
	EXPECT_FALSE(Manager().CheckOnTutorialQuestRunning());
}

// A quest that can't be solved would block the only place for one, or the whole story.
TEST_F(Quests, OutliveADamagedSave) {
	Reach(18);
	Manager().CreateTutorialQuest(TutorialEvent::TUTORIAL_EARN_GOLD);
	ASSERT_EQ(std::ssize(Manager().slots), 4);
	for(const std::shared_ptr<QuestData> &quest : Manager().slots)
		quest->tasks[0]->questKind = QuestKind::NONE;
	Manager().questsSolvedIndex = 4711;
	Manager().ladder.dailyChallengePersonalBest = {7};
	SaveAndLoad();
	ASSERT_EQ(std::ssize(Manager().slots), 1);
	EXPECT_EQ(Manager().slots[0]->tasks[0]->questKind, QuestKind::SELL_GOLD);
	EXPECT_EQ(Manager().ladder.dailyChallengePersonalBest, (std::vector{7, 0, 0, 0, 0, 0, 0, 0}));
	run.Run(10);
	EXPECT_EQ(std::ssize(Manager().slots), 4);
}
