#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "engine/Input.h"
#include "progress/AchievementData.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"

#include <gtest/gtest.h>

#include <algorithm>

#include <stdexcept>

// The open menu of a gold statue in a large town.
class StatueMenu : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		BuildFullTown();
	}

	static AchievementData &Achievement(int id) {
		return **std::ranges::find(Achievements().achievementList, id, &AchievementData::uniqueID);
	}
	static bool Shows(const std::string &text) { return FindText(text).has_value(); }

	void Open(int statue) {
		Achievements().statueSelectionHighlight = statue - 1;
		Game().UpdateOrCreateBuildingMenu(Buildings().FindBuildingByType(BuildingType::STATUE), true);
		run.Run(0.5);
	}

	void Tap(const std::string &text) {
		const std::optional<SeenObject> place = FindText(text);
		if(!place)
			throw std::runtime_error("not on the screen: " + text);
		Input::Get().TouchDown(1, place->Center());
		run.Frame();
		Input::Get().TouchUp(1, place->Center());
		run.Run(0.5);
	}

	GameRun run;
};

TEST_F(StatueMenu, CollectsAnAchievementOnce) {
	Achievement(1).achieved = true;
	for(int id = 2; id <= 9; ++id)
		Achievement(id).collected = true;
	Open(1);
	EXPECT_TRUE(Shows("500 / 500"));
	Tap("+50");
	EXPECT_TRUE(Achievement(1).collected);
	EXPECT_FALSE(Shows("+50"));
}

TEST_F(StatueMenu, CountsWhatIsReachedWhileItIsOpen) {
	Open(1);
	EXPECT_TRUE(Shows("(2/9)"));
	Achievement(1).achieved = true;
	run.Run(0.1);
	EXPECT_TRUE(Shows("(3/9)"));
}

TEST_F(StatueMenu, TellsWhatIsMissing) {
	// No offer takes the place above the achievements.
	Achievements().lastStatueOffer = Achievements().statueLevel;
	Open(2);
	Tap("+100");
	EXPECT_TRUE(Shows(GetText("INFO_ACHIEVEMENT_NOT_ACHIEVED")));
	run.Run(5);

	Achievement(39).achieved = true;
	Open(5);
	EXPECT_TRUE(Shows(GetText("LOCKED")));
	Tap("+750");
	EXPECT_TRUE(Shows(GetText("INFO_ACHIEVEMENT_STATUE_TOO_LOW")));
	EXPECT_FALSE(Achievement(39).collected);
}

// Each level of the statue has an offer, on the tab of its design and for its own time.
TEST_F(StatueMenu, OffersOnlyWhatIsOnSale) {
	const std::string first = GetText("SPECIAL_OFFER_STATUE_1");
	const std::string second = GetText("SPECIAL_OFFER_STATUE_2");
	Open(2);
	EXPECT_TRUE(Shows(first));
	Achievements().statueOfferTimeTick = 0;
	run.Run(0.1);
	EXPECT_FALSE(Shows(first));
	EXPECT_FALSE(Shows(second));
	Open(3);
	EXPECT_TRUE(Shows(second));
}

TEST_F(StatueMenu, FollowsTheChosenStatueAndItsLevel) {
	Open(1);
	Achievements().statueSelectionHighlight = 3;
	run.Run(0.5);
	EXPECT_TRUE(Shows(GetText("PLATINUM_ACHIEVEMENTS") + " (" + GetText("LOCKED")));
	Achievements().statueLevel = 4;
	run.Run(0.5);
	EXPECT_TRUE(Shows(GetText("PLATINUM_ACHIEVEMENTS") + " (0/9)"));
}
