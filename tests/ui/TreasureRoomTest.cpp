#include "engine/Clock.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "progress/QuestManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "ui/chests/ItemTreasure.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

#include <algorithm>

class TreasureRoomTab : public testing::Test {
protected:
	void SetUp() override {
		run.Start("", "en");
		BuildShopTown();
		Quests().delayedNextQuest = 1e6f;
		Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_QUESTS);
		run.Run(0.5);
	}

	static TreasureRoom &Room() { return *Player().treasureRoom; }

	TreasureData *Add(int id) {
		const std::shared_ptr<TreasureData> chest = TreasureData::CreateChest(2, 10, 0);
		chest->uniqueTreasureID = id;
		Room().AddTreasure(chest.get());
		run.Run(0.5);
		return chest.get();
	}
	void Tap(const std::string &text) {
		const std::optional<SeenObject> button = FindText(text);
		ASSERT_TRUE(button) << text;
		Input::Get().TouchDown(1, button->Center());
		run.Frame();
		Input::Get().TouchUp(1, button->Center());
		run.Run(0.5);
	}

	GameRun run;
};

TEST_F(TreasureRoomTab, ANewChestGrowsFromItsFirstFrameOn) {
	const std::shared_ptr<TreasureData> treasure = TreasureData::CreateChest(2, 10, 0);
	treasure->uniqueTreasureID = 1;
	Room().AddTreasure(treasure.get());
	std::optional<SeenObject> chest;
	for(int frame = 0; frame < 10 && !chest; ++frame) {
		run.Frame();
		chest = FindObject("Chest");
	}
	ASSERT_TRUE(chest);
	const float firstWidth = chest->upperRight.x - chest->lowerLeft.x;
	run.Run(0.5);
	chest = FindObject("Chest");
	EXPECT_LT(firstWidth, 0.8f * (chest->upperRight.x - chest->lowerLeft.x));
}

TEST_F(TreasureRoomTab, OneGoblinOpensOneChestWhoWaitsUntilSomebodyLooksIn) {
	TreasureData &first = *Add(1);
	Tap("Pick lock");
	EXPECT_TRUE(first.isOpening);
	TreasureData &second = *Add(2);
	Tap("Pick lock");
	EXPECT_FALSE(second.isOpening);
	EXPECT_TRUE(Game().IsOpen(ScreenKind::QUESTION)) << "the goblin is busy";
	Game().GetScreens().Close(ScreenKind::QUESTION);

	first.openingStartTime -= first.openingTime * Clock::TICKS_PER_SECOND;
	run.Run(0.5);
	EXPECT_TRUE(FindText("Open"));
	Tap("Pick lock");
	EXPECT_TRUE(second.isOpening) << "he has time again";
	EXPECT_TRUE(FindText("Open"));
}

TEST_F(TreasureRoomTab, AChestPromisesNoMoreWhenTheTownHasGrown) {
	Add(1);
	Player().cityLevel = 40;
	Tap("45:00");
	EXPECT_TRUE(FindText("at least: 2,000 gold"));
}

TEST_F(TreasureRoomTab, ASecondGoblinBringsRoomWhileTheTabIsOpen) {
	const auto countPlaces = [] {
		const std::vector<SeenObject> seen = SeenObjects();
		return std::ranges::count_if(seen, [](const SeenObject &entry) { return entry.object->Get<ItemTreasure>() != nullptr; });
	};
	Add(1);
	EXPECT_EQ(countPlaces(), 1) << "empty places show nothing of their own";
	Room().AddSecondTreasureSlot();
	for(int id = 2; id <= 6; ++id)
		Add(id);
	EXPECT_EQ(countPlaces(), 6);
}

TEST_F(TreasureRoomTab, AFullRoomOffersASecondGoblinUntilHeIsDeclined) {
	static constexpr const char *OFFER = "A second treasure goblin";
	const auto reopen = [&] {
		Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_MY_CITY);
		Game().GetBottomBarManager()->SwitchTab(BottomBarManager::TAB_QUESTS);
		run.Run(0.5);
	};
	Add(1);
	Add(2);
	reopen();
	EXPECT_FALSE(FindText(OFFER));
	Add(3);
	reopen();
	EXPECT_TRUE(FindText(OFFER));
	GameEventManager::SendEvent(EventType::GAME_EVENT_CLOSE_SPECIAL_OFFER);
	run.Run(1);
	EXPECT_FALSE(FindText(OFFER));
	reopen();
	EXPECT_FALSE(FindText(OFFER));
}
