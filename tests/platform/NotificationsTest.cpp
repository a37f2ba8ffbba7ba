#include "engine/Clock.h"
#include "engine/Log.h"
#include "platform/NotificationManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"

#include <gtest/gtest.h>

#include <string>

static std::string delivered;

static void HearNotifications(std::string_view line) {
	static constexpr std::string_view START = "Notification: ";
	if(line.starts_with(START))
		delivered += line.substr(START.size(), line.find(" - ") - START.size());
}

class Notifications : public testing::Test {
protected:
	void SetUp() override {
		run.Start("Ida", "en");
		run.Run(1);
		ListenToLog(HearNotifications);
		delivered.clear();
	}
	void TearDown() override { ListenToLog(nullptr); }

	static NotificationManager &Manager() { return *Game().GetNotificationManager(); }

	GameRun run;
};

// Only the last one of a kind comes, at its time, and none for a short wait.
TEST_F(Notifications, ReplaceEachOther) {
	Manager().FireNotification(NotificationManager::TREASURE1, 700);
	Manager().FireNotification(NotificationManager::TREASURE1, 1000);
	Manager().FireNotification(NotificationManager::FREE, 800);
	Manager().FireNotification(NotificationManager::FREE, 600);
	run.Away(900);
	run.Run(1);
	EXPECT_EQ(delivered, "");
	run.Away(200);
	run.Run(1);
	EXPECT_EQ(delivered, "A chest is ready");
}

TEST_F(Notifications, ObeyTheSwitch) {
	const std::shared_ptr<TreasureData> chest = TreasureData::CreateChest(TreasureData::GOLD, 10);
	Player().treasureRoom->treasures[0] = chest;
	chest->StartOpenChest(1);
	ASSERT_NE(Player().notificationIDtreasure2, 0);
	Player().disableNotifications = true;
	Manager().ToggleNotification();
	EXPECT_EQ(Player().notificationIDtreasure2, 0);
	Manager().FireNotification(NotificationManager::FREE, 1000);
	EXPECT_EQ(Player().notificationIDfree, 0);
	Player().disableNotifications = false;
	Manager().ToggleNotification();
	EXPECT_NE(Player().notificationIDtreasure2, 0);
	EXPECT_NE(Player().notificationIDlongTerm, 0);
}

// They belong to the device, but speak to one player: the next one gets his own.
TEST_F(Notifications, ComeForWhoeverPlays) {
	Manager().FireNotification(NotificationManager::TREASURE1, 700);
	run.Quit();
	run.Start("Max", "en");
	run.Run(1);
	run.Away(800);
	run.Run(1);
	EXPECT_EQ(delivered, "");
	run.Away(86'400);
	run.Run(1);
	EXPECT_EQ(delivered, "A present in the shopTassilo is ready to go");
}

// Most players come back when the old offers are over.
TEST_F(Notifications, TellOfOffersThatBeginWithTheGame) {
	run.Quit();
	Clock::Advance(36'000);
	run.Start("Ida", "en");
	run.Run(1);
	EXPECT_EQ(delivered, "A present in the shop");
	run.Away(36'000);
	run.Run(1);
	EXPECT_EQ(delivered, "A present in the shopA present in the shop");
}

// A text file in another encoding costs its letters, not the game.
TEST_F(Notifications, TakeAnyText) {
	LocalNotifications service;
	const int id = service.Schedule("\xE0\xF0", "", 0);
	service.Update();
	EXPECT_TRUE(LocalNotifications().IsKnown(id));
}
