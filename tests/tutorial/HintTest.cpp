#include "engine/SceneObject.h"
#include "engine/Text.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "tutorial/HintManager.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

#include <algorithm>

using enum HintType;

static const HintData &Tip(HintType type) {
	return **std::ranges::find(Hints().hints, type, &HintData::hintType);
}

// One at a time, not too soon after the last one, and never again what the player knows.
TEST(Hint, ComesWhenItIsAskedForAndFits) {
	GameRun run;
	run.Start("", "en");
	Hints().RequestHint(HINT_FULL_TAVERN);
	EXPECT_FALSE(FindObject("HintPrefab")) << "right after the start";
	run.Run(6);
	Hints().RequestHint(HINT_FULL_TAVERN);
	Hints().RequestHint(HINT_BLESSING);
	run.Run(2);
	EXPECT_TRUE(FindText("The tavern is full!"));
	EXPECT_EQ(Tip(HINT_BLESSING).showCount, 0) << "two at once";
	run.Run(20);
	EXPECT_FALSE(FindObject("HintPrefab")) << "it leaves by itself";
	Hints().SolveHint(HINT_BLESSING);
	run.Run(6);
	Hints().RequestHint(HINT_BLESSING);
	EXPECT_EQ(Tip(HINT_BLESSING).showCount, 0) << "the player knows it";
}

TEST(Hint, IsRememberedWithTheGame) {
	GameRun run;
	run.Start("", "en");
	Player().GainXP(100);
	Hints().QueueHint(HINT_CATS, 0);
	run.Run(1);
	SaveGame().Save(SaveGame::AUTOSAVE, true);
	run.Kill();
	run.Start("", "en");
	EXPECT_EQ(Tip(HINT_CATS).showCount, 1);
	EXPECT_FALSE(Hints().IsHintAvailable(HINT_CATS)) << "once is enough for cats";
	EXPECT_TRUE(Hints().IsHintAvailable(HINT_FULL_TAVERN));
}

// What they speak of must be there, or they are spent in vain.
TEST(Hint, ComesOnlyWithWhatItExplains) {
	GameRun run;
	run.Start("", "en");
	Hints().QueueHint(HINT_TEMPLE, 0);
	run.Run(2);
	Player().AddUnicornFood(0);
	run.Run(30);
	EXPECT_EQ(Tip(HINT_UNICORN_FOOD).showCount, 0);
	Player().AddUnicornFood(1);
	run.Run(2);
	EXPECT_EQ(Tip(HINT_UNICORN_FOOD).showCount, 1);
}

// It makes room for a menu and comes back once.
TEST(Hint, StepsAsideForAMenu) {
	GameRun run;
	run.Start("", "en");
	Hints().QueueHint(HINT_TEMPLE, 0);
	run.Run(2);
	const auto isShown = [] { return FindText(Tip(HINT_TEMPLE).text).has_value(); };
	BottomBarManager &bar = *Game().GetBottomBarManager();
	for(const bool comesBack : {true, false}) {
		EXPECT_TRUE(isShown());
		bar.SwitchTab(BottomBarManager::TAB_EMPLOYEES);
		run.Run(2);
		EXPECT_FALSE(isShown());
		bar.SwitchTab(BottomBarManager::TAB_MY_CITY);
		run.Run(2);
		EXPECT_EQ(isShown(), comesBack);
	}
}

// Every tip in every language, in its box and on the screen.
TEST(Hint, FitsItsBox) {
	for(const char *language : {"en", "de", "es", "pt", "ru", "zh-hans", "zh-hant"}) {
		GameRun run;
		run.Start("", language);
		for(const std::shared_ptr<HintData> &hint : std::vector(Hints().hints)) {
			if(hint->text.empty())
				continue;
			EXPECT_NE(hint->text, "Undefined") << static_cast<int>(hint->hintType);
			Hints().QueueHint(hint->hintType, 0);
			run.Run(1.5);
			const SeenObject text = FindText(hint->text).value(), box = FindObject("HintPrefab").value();
			EXPECT_LE(text.object->GetText()->Lines(), 3) << hint->text;
			EXPECT_GE(box.lowerLeft.x, 0) << hint->text;
			Hints().RemoveHint();
			run.Run(1);
		}
	}
}
