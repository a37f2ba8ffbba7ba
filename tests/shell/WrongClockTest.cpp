#include "engine/Clock.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/SavedFields.h"
#include "support/GameRun.h"
#include "support/Town.h"

#include <gtest/gtest.h>

#include <set>
#include <string>
#include <type_traits>
#include <vector>

static constexpr int64_t ONE_DAY = 86'400 * Clock::TICKS_PER_SECOND;

// Saved numbers of this size that nobody waits for.
static const std::set<std::string> OTHERS = {"cityLevelXPLong", "totalCityXPLong", "lastChestOpenTime", "lastSavegameTime",
	"gameServiceSaveGameDate", "startTime", "saveGameTime"};

struct SavedTime {
	std::string name;
	int64_t *time;
};

template <class Record>
static void AddTimes(Record &record, std::vector<SavedTime> &times) {
	VisitSavedFields(record, [&](const char *name, auto &value) {
		if constexpr(std::is_same_v<decltype(value), int64_t &>)
			if(!OTHERS.contains(name))
				times.push_back({name, &value});
	});
}

static std::shared_ptr<TreasureData> OpenAChest() {
	const std::shared_ptr<TreasureData> chest = TreasureData::CreateChest(TreasureData::BRONZE, 10);
	Player().treasureRoom->AddTreasure(chest.get());
	chest->StartOpenChest(0);
	return chest;
}

// The clock was more than a year ahead when all of it began. Only the daily challenge has an end, a day ahead.
TEST(WrongClock, KeepsNobodyWaiting) {
	GameRun run;
	run.Start("", "en");
	BuildFullTown();
	run.Run(20);
	ASSERT_TRUE(Quests().GetDailyQuest());
	std::vector<SavedTime> times;
	AddTimes(Player(), times);
	AddTimes(Employees(), times);
	AddTimes(Quests(), times);
	AddTimes(*Quests().GetDailyQuest(), times);
	AddTimes(Achievements(), times);
	const std::shared_ptr<TreasureData> chest = OpenAChest();
	AddTimes(*chest, times);
	for(const SavedTime &saved : times)
		*saved.time = GameManager::Now() + 400 * ONE_DAY;
	run.Run(62);
	for(const SavedTime &saved : times)
		EXPECT_LE(*saved.time, GameManager::Now() + ONE_DAY) << saved.name;
}

// A phone that was empty shows 1970 until it has learned the time.
TEST(WrongClock, EndsNothingInItsFirstMinute) {
	GameRun run;
	run.Start("", "en");
	BuildFullTown();
	OpenAChest();
	run.Run(5);
	run.Quit();
	const int64_t right = GameManager::Now();
	Clock::Set(0);
	run.Start("", "en");
	run.Run(30);
	Clock::Set(right);
	run.Run(5);
	const TreasureData &chest = *Player().treasureRoom->GetTreasure(0);
	EXPECT_GT(chest.GetSecondsToOpen(), 2600);
}

// Somebody who only ever looks in gets his chest, too.
TEST(WrongClock, IsMendedInShortVisits) {
	GameRun run;
	run.Start("", "en");
	BuildFullTown();
	const int64_t right = GameManager::Now();
	Clock::Set(right + 400 * ONE_DAY);
	OpenAChest();
	Clock::Set(right);
	for(int visits = 0; visits < 3; ++visits) {
		run.Run(25);
		run.Quit();
		run.Start("", "en");
	}
	Clock::Set(right + ONE_DAY);
	EXPECT_LT(Player().treasureRoom->GetTreasure(0)->GetSecondsToOpen(), 1);
}
