#include "engine/Input.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"

#include <gtest/gtest.h>

// A tap shows what it does at once, or the player taps again.
TEST(Tap, ShowsItsEffectWithinThreeFrames) {
	static constexpr int MOST_FRAMES = 3;
	static constexpr struct {
		const char *button;
		const char *shown;
	} TAPS[] = {{"Building 22", "MenuForge"}, {"TiledBox/DefaultButtonPrefab", "MenuConfig"},
		{"TiledBar/DefaultButtonPrefab", "MenuHeroList"}, {"BottomBarObject[2]", "MenuEmployees"}};
	GameRun game;
	game.Start();
	BuildFullTown();
	game.Run(5);
	for(const auto &[button, shown] : TAPS) {
		const auto target = FindObject(button);
		ASSERT_TRUE(target) << button;
		ASSERT_FALSE(FindObject(shown)) << shown;
		const Vector2 place = target->Center();
		Input::Get().TouchDown(1, place);
		game.Frame();
		Input::Get().TouchUp(1, place);
		int frames = 0;
		do
			game.Frame();
		while(++frames < 30 && !FindObject(shown));
		EXPECT_LE(frames, MOST_FRAMES) << shown;
		game.Run(1);
		Input::Get().PressBack();
		game.Run(1);
	}
}
