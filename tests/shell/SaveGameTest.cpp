#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Folders.h"
#include "platform/ChannelGlue.h"
#include "platform/LocalChannel.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "tutorial/HintManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include <csignal>
#include <cstdlib>
#include <sys/wait.h>
#include <unistd.h>

using enum SaveGame::CryptMode;

// A shop town whose player has seen something already, so that it is saved.
class SaveGames : public testing::Test {
protected:
	void SetUp() override {
		run.Start("Ida", "en");
		BuildShopTown();
		Player().GainXP(10);
		run.Run(5);
	}

	static std::string File(int slot) { return Folders::Data() + "/Ida/savedGames" + std::to_string(slot) + ".gd"; }

	GameRun run;
};

TEST_F(SaveGames, GiveBackTheTown) {
	const std::array<std::string, 9> before = SaveGame::WriteRecords();
	const int64_t gold = Player().GetGold();
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	Player().AddGold(500);
	Buildings().FindBuildingByType(BuildingType::POTION_SHOP)->inventoryList.clear();
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	EXPECT_EQ(Player().GetGold(), gold);
	const BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	EXPECT_EQ(shop.inventoryList.size(), 2u);
	ASSERT_TRUE(shop.employees[0]);
	EXPECT_EQ(shop.employees[0]->workSpace.Get(), &shop);
	EXPECT_EQ(SaveGame::WriteRecords()[0], before[0]);
}

// Files of all versions: what their lines are packed with, and whether the achievements are among them.
TEST_F(SaveGames, OfOlderVersionsLoad) {
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	const std::array<std::string, 9> texts = SaveGame::WriteRecords();
	static constexpr struct {
		const char *version;
		SaveGame::CryptMode player, others;
		size_t lines;
	} VERSIONS[] = {{"1\n", CRYPT, CRYPT, 7}, {"2\n", CRYPT, CRYPT, 7}, {"3\n", CRYPT, COMPRESS, 7}, {"6\n", CRYPT, COMPRESS, 7},
		{"7\n", CRYPT, COMPRESS, 7}, {"7\n", CRYPT, COMPRESS, 9}, {"", CRYPT, COMPRESS, 9}};
	for(const auto &version : VERSIONS) {
		std::string content = version.version;
		for(size_t line = 0; line < version.lines; ++line)
			content += SaveGame::Crypt(texts[line], line == 2 ? version.player : version.others) + "\n";
		ASSERT_TRUE(Folders::WriteFile(File(SaveGame::SAVE_SLOT_1), content));
		EXPECT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1)) << version.version;
		EXPECT_EQ(SaveGame::WriteRecords()[0], texts[0]) << version.version;
	}
}

TEST_F(SaveGames, FallBackToTheNewestSoundOne) {
	for(const int gold : {100, 200, 300}) {
		Player().AddGold(gold - Player().GetGold());
		SaveGame().Save(SaveGame::AUTOSAVE, true);
	}
	// The third went to slot 0, the second to slot 4.
	std::filesystem::resize_file(File(0), std::filesystem::file_size(File(0)) / 2);
	ASSERT_TRUE(SaveGame().Load(SaveGame::AUTOSAVE));
	EXPECT_EQ(Player().GetGold(), 200);
	std::filesystem::remove(File(4));
	ASSERT_TRUE(SaveGame().Load(SaveGame::AUTOSAVE));
	EXPECT_EQ(Player().GetGold(), 100);
	for(const int slot : {0, 2, 4})
		Folders::WriteFile(File(slot), "7\nnothing\n");
	EXPECT_FALSE(SaveGame().Load(SaveGame::AUTOSAVE));
	EXPECT_EQ(Player().GetGold(), 100);
}

// Whoever lost the preferences file plays on with what he saved last.
TEST_F(SaveGames, TellThemselvesWhichIsTheNewest) {
	for(const int gold : {100, 200}) {
		Player().AddGold(gold - Player().GetGold());
		SaveGame().Save(SaveGame::AUTOSAVE, true);
	}
	run.Quit();
	std::filesystem::remove(Folders::Data() + "/preferences.txt");
	run.Start("Ida", "en");
	EXPECT_EQ(Player().GetGold(), 200);
}

// One wrong letter costs that file, not all achievements.
TEST_F(SaveGames, WithDamagedAchievementsAreLeftOut) {
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	std::string content;
	ASSERT_TRUE(Folders::ReadFile(File(SaveGame::SAVE_SLOT_1), content));
	size_t line = 0;
	for(int skipped = 0; skipped < 8; ++skipped)
		line = content.find('\n', line) + 1;
	content[line + 40] ^= 1;
	ASSERT_TRUE(Folders::WriteFile(File(SaveGame::SAVE_SLOT_1), content));
	EXPECT_FALSE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
}

// No player's name meets a file of the game.
TEST(SaveGame, KnowsPlayersOfAnyName) {
	GameRun run;
	for(const char *name : {"settings", "settings.txt", "preferences.txt", "orders.json", "keepvale.lock", "Ida.txt", "../Ida", "Ida"}) {
		run.Start(name, "en");
		Player().SetGold(static_cast<int>(std::string(name).size()));
		Player().GainXP(10);
		SaveGame().Save(SaveGame::AUTOSAVE, true);
		run.Start(name, "en");
		EXPECT_EQ(Player().GetGold(), static_cast<int>(std::string(name).size())) << name;
	}
}

TEST_F(SaveGames, BelongToTheirUser) {
	Player().AddGold(77 - Player().GetGold());
	run.Quit();
	run.Start("Max", "en");
	EXPECT_EQ(Player().GetGold(), 5000);
	run.Quit();
	run.Start("Ida", "en");
	EXPECT_EQ(Player().GetGold(), 77);
}

// Another account logs in while the first player has heroes to choose, a menu open, or a new level to celebrate. Each gets
// his own village, and nothing stays in the way.
TEST_F(SaveGames, ChangeWithTheAccount) {
	const auto hasShop = [] { return Buildings().FindBuildingByType(BuildingType::POTION_SHOP) != nullptr; };
	Game().CreateHeroSelectOverlay();
	Game().UpdateOrCreateBuildingMenu(Buildings().FindBuildingByType(BuildingType::POTION_SHOP), true);
	for(const bool isIda : {false, true, false}) {
		ChannelGlue::getInstance()->channel->SwitchAccount(isIda ? "Ida" : "Max");
		run.Run(6);
		EXPECT_EQ(hasShop(), isIda);
		EXPECT_FALSE(Game().IsPaused());
		EXPECT_TRUE(Game().GetScreens().MayOpen(ScreenKind::SETTINGS));
		EXPECT_TRUE(Game().IsCityTabActive());
		Game().CreateLevelUpScreen();
		EXPECT_TRUE(Game().IsPaused());
	}
}

// As long as the first player's game can't be written, the next one waits, and nothing is lost.
TEST_F(SaveGames, WaitForAFullDisk) {
	const std::string folder = Folders::Data() + "/Ida", away = Folders::Data() + "/away";
	Player().unicornFood = 7;
	std::filesystem::rename(folder, away);
	ASSERT_TRUE(Folders::WriteFile(folder, "no folder any more"));
	ChannelGlue::getInstance()->channel->SwitchAccount("Max");
	run.Run(10);
	EXPECT_EQ(Game().playingUser, "Ida");
	EXPECT_TRUE(Game().loadingScreen);
	std::filesystem::remove(folder);
	std::filesystem::rename(away, folder);
	run.Run(10);
	EXPECT_EQ(Game().playingUser, "Max");
	EXPECT_FALSE(Game().loadingScreen);
	ChannelGlue::getInstance()->channel->SwitchAccount("Ida");
	run.Run(10);
	EXPECT_EQ(Player().unicornFood, 7);
}

// Who only watches his town loses no more than somebody who moves about in it.
TEST_F(SaveGames, ComeByThemselves) {
	Player().unicornFood = 7;
	run.Run(GameManager::AUTOSAVE_INTERVAL + 1);
	run.Kill();
	run.Start("Ida", "en");
	EXPECT_EQ(Player().unicornFood, 7);
}

// Also what was done right after the last save.
TEST_F(SaveGames, KeepAllWhenThePlayerLeaves) {
	SaveGame().Save(SaveGame::AUTOSAVE, true);
	Player().unicornFood = 7;
	run.Run(1);
	run.Quit();
	run.Start("Ida", "en");
	EXPECT_EQ(Player().unicornFood, 7);
}

// Whoever leaves right after he has sent the unicorn may still choose his heroes.
TEST_F(SaveGames, SendTheUnicornAgain) {
	GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_CHECK_GET_HEROES);
	run.Run(0.2);
	run.Quit();
	run.Start("Ida", "en");
	run.Run(6);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::HERO_SELECT));
}

// One notice, and no more until a save has worked.
TEST_F(SaveGames, TellThePlayerWhenTheyFail) {
	const std::string folder = Folders::Data() + "/Ida", away = Folders::Data() + "/away";
	for(const int notices : {1, 2}) {
		std::filesystem::rename(folder, away);
		ASSERT_TRUE(Folders::WriteFile(folder, "no folder any more"));
		for(int tries = 0; tries < 3; ++tries) {
			EXPECT_FALSE(SaveGame().Save(SaveGame::AUTOSAVE, true));
			Hints().QueueHint(HintType::HINT_CATS, 0);
			run.Run(25);
		}
		const auto &hints = Hints().hints;
		EXPECT_EQ((*std::ranges::find(hints, HintType::HINT_SAVE_FAILED, &HintData::hintType))->showCount, notices);
		std::filesystem::remove(folder);
		std::filesystem::rename(away, folder);
		EXPECT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
	}
}

// Cards that are given back may be more than anybody can be given.
TEST_F(SaveGames, KeepAllTrainingCards) {
	const auto cards = []() -> int & { return Employees().FindEmployeeById(0)->pointsAvailable; };
	cards() = GameManager::MAX_TRAINING + 500;
	Employees().FindEmployeeById(0)->AddCollected(3);
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	EXPECT_EQ(cards(), GameManager::MAX_TRAINING + 500);
}

// Who logs in while the game still loads plays as soon as it has loaded.
TEST(SaveGame, ANewLoginDuringLoadingCounts) {
	GameRun run;
	run.Start("Ida", "en");
	Game().isLoading = true;
	Game().loadingStep = 31;
	ChannelGlue::getInstance()->channel->SwitchAccount("Max");
	run.Run(20);
	EXPECT_EQ(Game().playingUser, "Max");
}

// Somebody pulls the plug while the game writes. KILLED_SAVES asks for more of it.
TEST(SaveGame, SurvivesAKillWhileWriting) {
	const char *wish = std::getenv("KILLED_SAVES");
	const std::string folder = (std::filesystem::temp_directory_path() / ("keepvale-killed-" + std::to_string(getpid()))).string();
	for(int number = 0; number < (wish ? std::atoi(wish) : 10); ++number) {
		int ready[2];
		ASSERT_EQ(pipe(ready), 0);
		const pid_t writer = fork();
		if(writer == 0) {
			GameRun run(folder);
			run.Start("Ida", "en");
			BuildShopTown();
			Player().GainXP(10);
			for(bool isFirst = true;; isFirst = false) {
				SaveGame().Save(SaveGame::AUTOSAVE, true);
				if(isFirst && write(ready[1], "!", 1) != 1)
					_exit(1);
			}
		}
		char sign;
		ASSERT_EQ(read(ready[0], &sign, 1), 1);
		usleep(useconds_t(number * 137 % 3000));
		kill(writer, SIGKILL);
		waitpid(writer, nullptr, 0);
		close(ready[0]);
		close(ready[1]);
		GameRun run(folder);
		run.Start("Ida", "en");
		ASSERT_GT(Player().totalCityXPLong, 0) << number;
		EXPECT_TRUE(Buildings().FindBuildingByType(BuildingType::POTION_SHOP)) << number;
		run.Kill();
	}
	std::filesystem::remove_all(folder);
}
