#include "engine/Input.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "ui/hud/HUDManager.h"

#include <gtest/gtest.h>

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
