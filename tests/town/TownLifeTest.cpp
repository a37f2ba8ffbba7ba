#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"
#include "town/HeroUnit.h"
#include "town/NpcData.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>

// The player's gold and what lies in the tills.
static int64_t GoldOfTown() {
	int64_t gold = Player().gold;
	for(const auto &building : Buildings().buildingList)
		gold += building->cachedGold;
	return gold;
}

static BuildingData *Find(BuildingType type) {
	return Buildings().FindBuildingByType(type);
}

TEST(TownLife, HeroesBuyPotionsAndTheSameSeedRepeatsIt) {
	std::array<std::string, 9> first;
	for(const bool isRepetition : {false, true}) {
		GameRun run;
		run.Start();
		BuildShopTown();
		int wanted = 0, price = 0;
		for(const auto &hero : Heroes().spawningQueue)
			wanted += hero->Count(HeroNeed::HEALTH_POTION);
		for(const auto &potion : Find(BuildingType::POTION_SHOP)->inventoryList)
			price = potion->price;
		const int64_t before = GoldOfTown();
		run.Run(180);
		EXPECT_GT(wanted, 0);
		EXPECT_EQ(GoldOfTown(), before + wanted * price);
		EXPECT_TRUE(Heroes().heroList.empty());
		EXPECT_EQ(Player().heroesLeft, 3);
		EXPECT_GE(std::ranges::min(Player().heroGoldSpent), 0);
		const std::array<std::string, 9> state = SaveGame::WriteRecords();
		if(isRepetition) {
			EXPECT_EQ(state, first);
		}
		first = state;
	}
}

// Where somebody is, and since when.
struct Stand {
	float x = 0, y = 0;
	int seconds = 0;
};

// For an hour the town is as full as it can be. Nobody loses his way, and no coin is lost or made.
TEST(TownLife, AFullTownLivesOnAndItsBooksBalance) {
	static constexpr int SECONDS = 3600;
	GameRun run;
	run.Start();
	BuildFullTown();
	// The masters of magic put gold into purses.
	while(const BuildingData *magic = Find(BuildingType::MAGIC_SHOP))
		Game().GetCityMapManager()->ReplaceBuilding(int(magic->positionX), int(magic->positionY), BuildingType::TAVERN);
	HeroManager &heroes = Heroes();
	const PlayerData &player = Player();
	for(int i = 0; i < 5; ++i)
		heroes.SpawnNpc(NPCStyle::CAT_BABY, 6.5f, 9);
	std::map<std::shared_ptr<HeroData>, Stand> everybody;
	int64_t brought = GoldOfTown();
	for(int second = 0; second < SECONDS; ++second) {
		while(heroes.GetHeroCount() < player.GetMaxHeroCount())
			heroes.AddToSpawningQueue(HeroFactory().CreateHero().get());
		for(const auto &hero : heroes.spawningQueue)
			if(everybody.try_emplace(hero).second)
				brought += hero->gold;
		run.Run(1);

		int64_t gold = GoldOfTown();
		for(const auto &[hero, stand] : everybody)
			gold += hero->gold;
		ASSERT_EQ(gold, brought) << "after " << second << " seconds";
		ASSERT_EQ(player.heroCount, int(heroes.heroList.size()));
		for(const auto &hero : heroes.heroList) {
			Stand &stand = everybody[hero];
			const float x = hero->unit->GetPositionX(), y = hero->unit->GetPositionY();
			stand.seconds = hero->inBuilding || x != stand.x || y != stand.y ? 0 : stand.seconds + 1;
			stand.x = x;
			stand.y = y;
			ASSERT_LT(stand.seconds, 10) << hero->uniqueID << " is stuck at " << x << ", " << y;
		}
	}
	EXPECT_EQ(player.heroesLeft + player.heroCount + int(heroes.spawningQueue.size()), int(everybody.size()));
	EXPECT_GT(player.heroesLeft, 100);
}

// Somebody leaves the window open in front.
TEST(TownLife, PicturesStillMoveAfterAWeek) {
	static constexpr float WEEK = 7 * 86'400;
	GameRun run;
	run.Start();
	BuildFullTown();
	Heroes().SpawnNpc(NPCStyle::CAT_BABY, 6.5f, 9);
	run.Run(5);
	for(const char *name : {"River", "BuildingAnimationOverlay", "BuildingWarning", "HeroUnit"}) {
		const auto seen = FindObject(name);
		ASSERT_TRUE(seen) << name;
		const SceneObject &part = *seen->object->FirstChild();
		const auto looks = [&] { return std::pair(part.Position().y, part.GetSprite().GetPicture()); };
		seen->object->Behaviours().front()->Update(WEEK);
		int changes = 0;
		for(int i = 0; i < 3 * GameRun::FRAMES_PER_SECOND; ++i) {
			const auto before = looks();
			run.Frame();
			changes += looks() != before;
		}
		EXPECT_GT(changes, 5) << name;
	}
}

// He has waited too long in front of the counter, or at it.
TEST(TownLife, WhoLeavesFromInsideIsForgottenByTheBuilding) {
	GameRun run;
	run.Start();
	BuildShopTown();
	HeroManager &heroes = Heroes();
	BuildingData *shop = Find(BuildingType::POTION_SHOP);
	for(int i = 0; i < 60 * 60 && !shop->currentCustomer; ++i)
		run.Frame();
	ASSERT_TRUE(shop->currentCustomer);
	const std::shared_ptr<HeroData> hero = shop->currentCustomer;
	hero->requestLeaveCity = true;
	hero->requestLeaveCityCountdown = -120;
	run.Frame();
	EXPECT_EQ(heroes.FindHeroById(hero->uniqueID), nullptr);
	EXPECT_NE(shop->currentCustomer, hero);
	EXPECT_EQ(std::ranges::count(shop->customers, hero), 0);
	run.Run(120);
	EXPECT_EQ(Player().heroesLeft, 3);
}

// Nonsense in a save is put right, and the hero lives on.
TEST(TownLife, ComesSoundOutOfADamagedSave) {
	GameRun run;
	run.Start();
	BuildShopTown();
	HeroManager *heroes = Game().GetHeroManager();
	run.Run(6);
	ASSERT_EQ(heroes->heroList.size(), 3u);
	HeroData &hero = *heroes->heroList[0];
	hero.heroGender = HeroGender(77);
	hero.heroClass = HeroClass(-3);
	hero.visualVariation = 1'000'000;
	hero.miniPortrait = hero.cardPortrait = "../../../etc/passwd";
	hero.needCount.fill(2'000'000'000);
	hero.nextWayPoint = {-1e30f, 1e30f};
	hero.direction = 9;
	hero.unit->SetPosition(1e30f, -1e30f);
	hero.destinationBuilding = nullptr;

	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	heroes = Game().GetHeroManager();
	EXPECT_EQ(heroes->heroList[0]->cardPortrait, "HeroCard/portrait_heroes_human_female_melee_4");
	run.Run(1000);
	EXPECT_TRUE(heroes->heroList.empty());
}
