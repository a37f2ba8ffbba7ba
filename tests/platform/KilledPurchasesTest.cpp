#include "engine/Folders.h"
#include "engine/Preferences.h"
#include "engine/Settings.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <random>

#include <fcntl.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

// --- A disk that fails at a chosen moment: each write and each new name counts

static constexpr int NEVER = -1;
static int operationsLeft = NEVER;
static bool isDiskFull = false;
static constexpr int FINISHED = 7;

static bool MayWrite() {
	if(operationsLeft == NEVER)
		return true;
	if(operationsLeft > 0) {
		--operationsLeft;
		return true;
	}
	if(!isDiskFull)
		_exit(0);
	errno = ENOSPC;
	return false;
}

extern "C" ssize_t write(int file, const void *data, size_t size) {
	return MayWrite() ? syscall(SYS_write, file, data, size) : -1;
}

extern "C" int rename(const char *from, const char *to) noexcept {
	return MayWrite() ? renameat(AT_FDCWD, from, AT_FDCWD, to) : -1;
}

// The game dies, not the machine: there is no need to wait for the disk.
extern "C" int fsync(int) {
	return 0;
}

// --- A purchase, and what is left of it

enum class Accident { KILLED, DISK_FULL, KILLED_AND_SAVE_DAMAGED };

struct Purchase {
	const char *name;
	EventType start;
	int number;
	int diamonds;
	int chests;
};

// Buys once, and saves until the order is forgotten.
static void Buy(const std::string &folder, const Purchase &purchase, int operations, bool isFull) {
	GameRun run(folder);
	run.Start("Ida", "en");
	ShopOffers &offers = *Player().offers;
	offers.uniqueSpecialOfferRunning = true;
	offers.uniqueSpecialOfferSelection = UniqueOfferType::ONE_TIME_OFFER_LEVEL_12_NON_PAYING;
	isDiskFull = isFull;
	operationsLeft = operations;
	GameEventManager::SendEvent(purchase.start, purchase.number);
	run.Run(0.5);
	for(int i = 0; i < 3; ++i) {
		GameEventManager::SendEvent(EventType::GAME_EVENT_PUSH_UPLOAD_SAVEGAME);
		run.Run(0.1);
	}
	_exit(operationsLeft > 0 ? FINISHED : 0);
}

static void DamageNewestSave(const std::string &folder) {
	Preferences::Open(folder + "/preferences.txt");
	const std::string file = folder + "/Ida/savedGames" + std::to_string(Preferences::GetInt("current_savegame_slot_Ida")) + ".gd";
	if(std::filesystem::exists(file))
		std::filesystem::resize_file(file, std::filesystem::file_size(file) / 2);
}

static int CountPaidOrders(const std::string &folder) {
	std::string text;
	Folders::ReadFile(folder + "/orders.json", text);
	int count = 0;
	for(size_t place = 0; (place = text.find("\"paid\"", place)) != std::string::npos; ++place)
		++count;
	return count;
}

// False once the purchase was over before anything could happen to it.
static bool BuyWithAccident(const Purchase &purchase, Accident accident, int operations) {
	const std::string folder = (std::filesystem::temp_directory_path() / ("keepvale-purchase-" + std::to_string(getpid()))).string();
	const pid_t buyer = fork();
	if(buyer == 0)
		Buy(folder, purchase, operations, accident == Accident::DISK_FULL);
	int status = 0;
	waitpid(buyer, &status, 0);
	if(accident == Accident::KILLED_AND_SAVE_DAMAGED)
		DamageNewestSave(folder);
	{
		GameRun run(folder);
		for(int i = 0; i < 2; ++i) {
			run.Start("Ida", "en");
			run.Run(8);
			const int paid = CountPaidOrders(folder);
			const PlayerData &player = Player();
			EXPECT_EQ(player.diamonds, paid * purchase.diamonds)
				<< purchase.name << ", accident " << static_cast<int>(accident) << " at " << operations << ", start " << i;
			EXPECT_EQ(player.treasureRoom->queuedTreasureCollect.size(), static_cast<size_t>(paid * purchase.chests))
				<< purchase.name << ", accident " << static_cast<int>(accident) << " at " << operations << ", start " << i;
			run.Quit();
		}
	}
	std::filesystem::remove_all(folder);
	return !(WIFEXITED(status) && WEXITSTATUS(status) == FINISHED);
}

static constexpr Purchase PURCHASES[] = {
	{"diamonds", EventType::GAME_EVENT_BUY_DIAMONDS_START, 300, 300, 0},
	{"an offer with a chest", EventType::GAME_EVENT_START_BUY_UNIQUE_OFFER_LEVEL_12_NON_PAYING, 0, 150, 1},
};

class KilledPurchases : public testing::Test {
protected:
	void SetUp() override { Settings::Set("CHANNEL_PAYMENT", "pay"); }
	void TearDown() override { Settings::Clear(); }
};

// KILLED_PURCHASES asks for so many lives, and for an accident at every moment in place of some.
static int Wish(int usual) {
	const char *wish = std::getenv("KILLED_PURCHASES");
	return wish ? std::atoi(wish) : usual;
}

// Whoever has paid gets the goods exactly once, wherever the game dies or the disk fills up.
TEST_F(KilledPurchases, BringTheirGoodsOnce) {
	const int step = Wish(0) ? 1 : 9;
	int first = 0;
	for(const Purchase &purchase : PURCHASES)
		for(const Accident accident : {Accident::KILLED, Accident::DISK_FULL, Accident::KILLED_AND_SAVE_DAMAGED})
			for(int operations = first++ % step; BuyWithAccident(purchase, accident, operations) && !HasFailure();)
				operations += step;
}

// One life after the other in the same folder, each cut off somewhere between the start and the second purchase.
TEST_F(KilledPurchases, SurviveAHardLife) {
	const std::string folder = (std::filesystem::temp_directory_path() / ("keepvale-lives-" + std::to_string(getpid()))).string();
	std::mt19937 chance(1);
	for(int life = 0; life < Wish(20) && !HasFailure(); ++life) {
		const int operations = static_cast<int>(chance() % 60);
		const bool isFull = chance() % 4 == 0;
		const pid_t buyer = fork();
		if(buyer == 0) {
			isDiskFull = isFull;
			operationsLeft = operations;
			GameRun run(folder);
			run.Start("Ida", "en");
			for(int i = 0; i < 2; ++i) {
				GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_DIAMONDS_START, 50);
				run.Run(6);
			}
			_exit(0);
		}
		waitpid(buyer, nullptr, 0);
		if(life % 10 != 9)
			continue;
		GameRun run(folder);
		run.Start("Ida", "en");
		run.Run(8);
		EXPECT_EQ(Player().diamonds, 50 * CountPaidOrders(folder)) << "life " << life;
		run.Quit();
	}
	std::filesystem::remove_all(folder);
}
