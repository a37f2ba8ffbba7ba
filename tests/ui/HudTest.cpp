#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "platform/ChannelGlue.h"
#include "platform/LocalChannel.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/HUDManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <string>

// What stands to the right of a text in the same bar.
static SeenObject NeighbourOf(const SeenObject &text, const std::string &name) {
	return FindObject(text.path.substr(0, text.path.rfind('/') + 1) + name).value();
}

TEST(Hud, ARichPlayersSumsFitFromTheFirstFrame) {
	GameRun run;
	run.Start("", "en");
	PlayerData &player = Player();
	player.gold = GameManager::MAX_GOLD;
	player.diamonds = player.diamondsFree = 1'234'567;
	Game().GetHUDManager()->object->Destroy();
	Game().AddHUDManager();
	run.Frame();
	const SeenObject diamonds = FindText("1,234,567").value(), gold = FindText("9,999,999").value();
	const SeenObject plus = NeighbourOf(diamonds, "DefaultButtonPrefab");
	EXPECT_LT(diamonds.upperRight.x, plus.lowerLeft.x);
	EXPECT_LT(gold.upperRight.x, plus.Center().x);
}

// The celebration can be left before the bar has run through.
TEST(Hud, ALevelUpTappedEarlyLeavesTheRightExperience) {
	GameRun run;
	run.Start("", "en");
	PlayerData &player = Player();
	player.GainXP(1100);
	run.Run(0.8);
	ASSERT_TRUE(Game().IsOpen(ScreenKind::LEVEL_UP));
	Input::Get().TouchDown(1, {540, 300});
	run.Frame();
	Input::Get().TouchUp(1, {540, 300});
	run.Run(5);
	const HUDManager &hud = *Game().GetHUDManager();
	EXPECT_EQ(player.cityLevel, 2);
	EXPECT_EQ(hud.visualXPBar, 100);
	EXPECT_EQ(hud.visualXPNumber, 1100);
	EXPECT_TRUE(FindText("Level 2"));
}

static bool IsQuestsTabMarked() {
	const std::string tab = "BottomBarObject[" + std::to_string(BottomBarManager::TAB_QUESTS + 1) + "]/";
	return std::ranges::any_of(SeenObjects(), [&](const SeenObject &seen) {
		return seen.path.find(tab) != std::string::npos && seen.object->GetText() && seen.object->GetText()->GetText() == "!";
	});
}

// The marks on the tabs belong to the player's game, and stay until he has looked.
TEST(Hud, WhatIsNewStaysMarkedOverAStart) {
	GameRun run;
	run.Start("Ida", "en");
	Player().GainXP(10);
	Game().GetBottomBarManager()->SetNotification(BottomBarManager::TAB_QUESTS, 1);
	run.Quit();
	run.Start("Ida", "en");
	EXPECT_TRUE(IsQuestsTabMarked());
	for(const bool isIda : {false, true}) {
		ChannelGlue::getInstance()->channel->SwitchAccount(isIda ? "Ida" : "Max");
		run.Run(6);
		EXPECT_EQ(IsQuestsTabMarked(), isIda);
	}
}
