#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"
#include "town/HeroUnitEmote.h"
#include "town/NpcData.h"
#include "ui/toolkit/GoldFX.h"

#include <gtest/gtest.h>

// Heroes, kittens and the thief on the streets of a running game.
class StreetLife : public testing::Test {
protected:
	static constexpr float TILE = CityMapManager::TILESIZE;

	void SetUp() override { run.Start("", "en"); }


	template <class T> static int CountChildren(const HeroUnit &unit) {
		int count = 0;
		for(SceneObject *child = unit.object->FirstChild(); child; child = child->NextSibling())
			count += child->Get<T>() != nullptr;
		return count;
	}

	// The lane on which heroes come and go runs on outside the map.
	static bool IsOnStreet(const HeroUnit &unit) {
		const CityMapManager &map = *Game().GetCityMapManager();
		const float x = unit.GetPositionX() / TILE, y = unit.GetPositionY() / TILE;
		const bool isOnMap = x >= 0 && x < static_cast<float>(map.sizeX);
		return map.IsStreet(isOnMap ? static_cast<int>(x) : 0, static_cast<int>(y));
	}

	static void ExpectAllOnStreets() {
		for(const auto &hero : Heroes().heroList)
			ASSERT_TRUE(IsOnStreet(*hero->unit)) << "hero at " << hero->unit->GetPositionX() << ", " << hero->unit->GetPositionY();
		for(const auto &npc : Heroes().npcList)
			ASSERT_TRUE(IsOnStreet(*npc->unit)) << "character at " << npc->unit->GetPositionX() << ", " << npc->unit->GetPositionY();
	}

	GameRun run;
};

TEST_F(StreetLife, NobodyWalksThroughHouses) {
	BuildFullTown();
	// A town without any experience is not saved.
	Player().GainXP(1);
	for(int i = 0; i < 3; ++i)
		Heroes().SpawnNpc(NPCStyle::CAT_BABY, 8.5f, 9);
	for(int round = 0; round < 12; ++round) {
		run.Run(1);
		for(int frame = 0; frame < 20 * GameRun::FRAMES_PER_SECOND && !HasFatalFailure(); ++frame) {
			run.Frame();
			ExpectAllOnStreets();
		}
		run.Quit();
		run.Start("", "en");
		EXPECT_EQ(Player().catTotalCount, 3);
	}
	EXPECT_EQ(Player().heroCount, Heroes().GetHeroCount());
	EXPECT_GT(Player().heroesLeft, 0) << "heroes find the way out, too";
}

// They are drawn a little below their place.
TEST_F(StreetLife, KittensKeepTheirPlaceInASave) {
	Heroes().SpawnNpc(NPCStyle::CAT_BABY, 8.5f, 9);
	run.Run(1);
	const float height = Heroes().npcList.front()->unit->GetPositionY();
	SaveGame().Save(SaveGame::SAVE_SLOT_1);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	EXPECT_EQ(Heroes().npcList.front()->unit->GetPositionY(), height);
}

TEST_F(StreetLife, SlowedHeroWalksAtHisOldPaceAgain) {
	BuildShopTown();
	run.Run(1.5);
	HeroUnit &unit = *Heroes().heroList.front()->unit;
	const auto walk = [&] {
		const float from = unit.GetPositionX();
		run.Run(1);
		return unit.GetPositionX() - from;
	};
	EXPECT_NEAR(walk(), 150, 0.1);
	unit.SlowDown(0.8f, 1);
	EXPECT_NEAR(walk(), 120, 1);
	EXPECT_NEAR(walk(), 150, 1);
}

TEST_F(StreetLife, ThoughtsWaitUntilTheHeroIsOutside) {
	BuildShopTown();
	run.Run(1.5);
	HeroData &hero = *Heroes().heroList.front();
	hero.unit->RemoveEmote();
	hero.SetInBuilding(true);
	run.Run(1);
	hero.queuedEmote = Emote::NEED_FIGHT;
	run.Run(1);
	EXPECT_EQ(hero.queuedEmote, Emote::NEED_FIGHT);
	hero.SetInBuilding(false);
	run.Run(0.2);
	EXPECT_EQ(CountChildren<HeroUnitEmote>(*hero.unit), 0) << "he still steps out of the door";
	run.Run(0.1);
	EXPECT_EQ(CountChildren<HeroUnitEmote>(*hero.unit), 1);
}

TEST_F(StreetLife, EveryFiveCoinsShowAsOne) {
	Heroes().SpawnNpc(NPCStyle::THIEF, 8.5f, 9);
	HeroUnit &thief = *Heroes().npcList.front()->unit;
	thief.CreateFX(3, HeroUnit::FX_GOLD);
	EXPECT_EQ(CountChildren<GoldFX>(thief), 0);
	thief.CreateFX(3, HeroUnit::FX_GOLD);
	EXPECT_EQ(CountChildren<GoldFX>(thief), 1);
	thief.SetTargetGold(99);
	run.Run(0.5);
	EXPECT_EQ(CountChildren<GoldFX>(thief), 21);
	run.Run(2);
	thief.CreateFX(50, HeroUnit::FX_GOLD);
	EXPECT_EQ(CountChildren<GoldFX>(thief), 21) << "coins that have faded fly again";
}

TEST_F(StreetLife, NineKittensAreEnough) {
	for(int i = 0; i < 10; ++i)
		Heroes().SpawnNpc(NPCStyle::CAT_BABY, 8.5f, 9);
	Heroes().SpawnNpc(NPCStyle::THIEF, 8.5f, 9);
	EXPECT_EQ(Heroes().npcList.size(), 10u);
	Heroes().RemoveNpcs(NPCStyle::CAT_BABY);
	EXPECT_EQ(Heroes().npcList.size(), 1u);
	EXPECT_EQ(Player().catTotalCount, 0);
	EXPECT_EQ(Player().catMaxCount, 9);
}
