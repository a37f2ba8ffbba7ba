#include "engine/Application.h"
#include "engine/Folders.h"
#include "support/GameRun.h"
#include "support/Town.h"

#include <gtest/gtest.h>

// Phones are slow at calls, not at pictures.
TEST(TownPicture, AFullTownTakesFewCalls) {
	static constexpr size_t MOST_BATCHES = 40;
	GameRun game;
	game.Start();
	BuildFullTown();
	for(int look = 0; look < 5; ++look) {
		game.Run(20);
		ASSERT_TRUE(game.Screenshot(Folders::Data() + "/town.png"));
		EXPECT_LE(Application::Get()->Batches(), MOST_BATCHES);
	}
}
