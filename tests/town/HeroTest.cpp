#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "progress/AchievementData.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

// In a new town, with some buildings to choose from.
class HeroTest : public testing::Test {
protected:
	HeroTest() { run.Start(); }

	static BuildingData *Build(int x, int y, BuildingType type) { return Game().GetCityMapManager()->ReplaceBuilding(x, y, type); }

	// A warrior who wants just these things, the first one most.
	static std::shared_ptr<HeroData> MakeHero(std::initializer_list<HeroNeed> wishes, int gold = 1000) {
		auto hero = std::make_shared<HeroData>();
		hero->motivationCut = 0.5f;
		hero->gold = hero->goldMax = gold;
		hero->endurance = 100;
		HeroFactory::ApplyKind(*hero);
		float strength = 0.9f;
		for(const HeroNeed need : wishes) {
			hero->Count(need) = 1;
			hero->Strength(need) = strength;
			hero->Modifier(need) = 1;
			strength -= 0.05f;
		}
		return hero;
	}

	GameRun run;
};

TEST_F(HeroTest, AreRolledToSuitTheTown) {
	PlayerData &player = Player();
	HeroFactory first;
	static constexpr int GOLD[] = {150, 100, 100, 150, 100, 150}, POTIONS[] = {1, 1, 0, 0, 1, 1};
	std::set<std::string> faces;
	for(int i = 0; i < 6; ++i) {
		const auto hero = first.CreateHero();
		EXPECT_EQ(hero->uniqueID, i);
		EXPECT_EQ(hero->gold, GOLD[i]);
		EXPECT_EQ(hero->healthPotions, POTIONS[i]);
		EXPECT_TRUE(faces.insert(hero->cardPortrait).second) << hero->cardPortrait;
	}
	for(const int level : {1, 2, 3, 6, 12, 25, 40}) {
		player.cityLevel = level;
		int highest = 0;
		for(int i = 0; i < 300; ++i) {
			const auto hero = HeroFactory().CreateHero();
			highest = std::max(highest, hero->level);
			int wishes = 0;
			for(int need = 0; need < int(HeroNeed::MAX_NEEDS); ++need)
				wishes += hero->needCount[need] > 0;
			ASSERT_LE(wishes, 5);
			ASSERT_EQ(hero->Count(HeroNeed::MONSTER), 1);
			ASSERT_EQ(hero->gold % 50, 0);
			ASSERT_GE(hero->GetNeed(hero->GetHighestNeed()), hero->motivationCut);
		}
		const int bonus = level >= 12 ? 3 : level >= 6 ? 2 : level >= 3 ? 1 : 0;
		EXPECT_EQ(highest, std::min(std::min(level, 25) + bonus, 28)) << "in a town of level " << level;
	}
}

TEST_F(HeroTest, HeadForTheBuildingThatServesTheStrongestWish) {
	BuildingManager &buildings = Buildings();
	BuildingData *magic = Build(3, 7, BuildingType::MAGIC_SHOP), *weapons = Build(6, 7, BuildingType::WEAPON_SMITH);
	BuildingData *tavern = Build(9, 7, BuildingType::TAVERN), *secondTavern = Build(12, 7, BuildingType::TAVERN);

	const auto warrior = MakeHero({HeroNeed::WEAPON}), mage = MakeHero({HeroNeed::WEAPON});
	mage->heroClass = HeroClass::MAGE;
	EXPECT_EQ(buildings.FindBuildingForHero(warrior.get()), weapons);
	EXPECT_EQ(buildings.FindBuildingForHero(mage.get()), magic);

	// Nobody sells armour here: he forgets it, and takes the next best at once.
	const auto unlucky = MakeHero({HeroNeed::ARMOR, HeroNeed::WEAPON});
	EXPECT_EQ(buildings.FindBuildingForHero(unlucky.get()), weapons);
	EXPECT_EQ(unlucky->Count(HeroNeed::ARMOR), 0);

	// Upset heroes stroll first. Nobody goes straight back, and a weak wish moves nobody.
	const auto upset = MakeHero({HeroNeed::WEAPON});
	upset->forceRandomPositionForBadService = 2;
	for(BuildingData *expected : {static_cast<BuildingData *>(nullptr), static_cast<BuildingData *>(nullptr), weapons})
		EXPECT_EQ(buildings.FindBuildingForHero(upset.get()), expected);
	upset->lastDestinationBuilding = weapons;
	EXPECT_EQ(buildings.FindBuildingForHero(upset.get()), nullptr);
	upset->lastDestinationBuilding = nullptr;
	upset->Strength(HeroNeed::WEAPON) = 0.4f;
	EXPECT_EQ(buildings.FindBuildingForHero(upset.get()), nullptr);
	EXPECT_EQ(upset->Count(HeroNeed::WEAPON), 1);

	const auto thirsty = MakeHero({HeroNeed::DRINK});
	tavern->isClosed = true;
	EXPECT_EQ(buildings.FindBuildingForHero(thirsty.get()), secondTavern);
	secondTavern->isClosed = true;
	EXPECT_EQ(buildings.FindBuildingForHero(thirsty.get()), nullptr);
	EXPECT_EQ(thirsty->Count(HeroNeed::DRINK), 0);
	EXPECT_EQ(thirsty->forceRandomPositionForBadService, 2);
}

// From the edge of the map to every door that heroes go to, and home again.
TEST_F(HeroTest, FindTheWayToEveryDoorAndOut) {
	HeroManager &heroes = Heroes();
	for(const auto &slot : Game().GetCityMapManager()->buildingSlotList) {
		if(slot.slotID >= 70)
			continue;
		const int x = int(slot.position.x) / CityMapManager::TILESIZE, y = int(slot.position.y) / CityMapManager::TILESIZE;
		if(slot.slotID < 50)
			Build(x, y, BuildingType::TAVERN);
		const BuildingData *building =
			Buildings().GetBuildingByPixel(slot.position.x, slot.position.y)->buildingData.get();
		// All other taverns are gone, all other dungeons not yet open.
		for(const auto &other : Buildings().buildingList)
			if(other->bGroup == BuildingGroup::DUNGEON)
				other->minLevel = other.get() == building ? 0 : 99;
		const auto hero = MakeHero({slot.slotID < 50 ? HeroNeed::DRINK : HeroNeed::MONSTER});
		hero->uniqueID = slot.slotID;
		heroes.SpawnHero(hero.get());
		Player().AddHero();
		ASSERT_EQ(hero->destinationBuilding.Get(), building);
		for(int second = 0; second < 120 && !hero->inBuilding; ++second)
			run.Run(1);
		EXPECT_TRUE(hero->inBuilding) << "to " << slot.slotID;
		hero->requestLeaveCity = true;
		hero->requestLeaveCityCountdown = 0;
		for(int second = 0; second < 110 && heroes.FindHeroById(hero->uniqueID); ++second)
			run.Run(1);
		EXPECT_FALSE(heroes.FindHeroById(hero->uniqueID)) << "from " << slot.slotID;
		if(slot.slotID < 50)
			Build(x, y, BuildingType::STATUE);
	}
}

// Each wish takes 45 seconds, and nobody pays more than he has.
TEST_F(HeroTest, GoOnShoppingWhileThePlayerIsAway) {
	static constexpr struct {
		float away;
		int gold, drinks, earned;
		bool hasLeft;
	} CASES[] = {{44, 100, 1, 0, false}, {46, 100, 1, 30, true}, {46, 100, 4, 90, true}, {46, 20, 1, 20, true}, {46, 15, 1, 0, true},
		{3600 * 24 * 7, 100, 4, 90, true}};
	BuildShopTown();
	HeroManager &heroes = Heroes();
	heroes.spawningQueue.clear();
	BuildingData &shop = *Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	auto &stock = shop.inventoryList;
	stock.resize(1);
	const std::shared_ptr<InventoryItemData> item = stock[0];
	Achievements().statueLevel = 1;
	const AchievementData &takings = **std::ranges::find(
		Achievements().achievementList, AchievementType::TOTAL_HERO_GOLD, &AchievementData::achievementType);
	int taken = 0;
	for(const auto &[away, gold, drinks, earned, hasLeft] : CASES) {
		item->price = 30;
		item->stackSize = 10;
		shop.specialFunctionCooldown = 10;
		const auto hero = MakeHero({HeroNeed::HEALTH_POTION}, gold);
		hero->Count(HeroNeed::HEALTH_POTION) = drinks;
		heroes.SpawnHero(hero.get());
		Player().AddHero();
		const SimulationEarnings earnings = heroes.StartOfflineSimulation(away);
		EXPECT_EQ(earnings.gold, earned) << away << " s, " << gold << " gold";
		EXPECT_EQ(hero->gold, gold - earned);
		EXPECT_EQ(takings.amount, taken += earned) << "the statue counts it, too";
		EXPECT_EQ(shop.specialFunctionCooldown, item->stackSize) << "the special action waits for these sales, too";
		EXPECT_EQ(heroes.heroList.empty(), hasLeft);
		while(!heroes.heroList.empty())
			heroes.SeeOff(heroes.heroList[0].get());
	}
}

TEST_F(HeroTest, BeatABossForHonourWhileThePlayerIsAway) {
	BuildingData &dungeon = *Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
	dungeon.RemoveAllItems();
	for(const InventoryItem kind : {InventoryItem::MONSTER_BOSS_ORC, InventoryItem::JUNK_CROWN}) {
		const auto item = std::make_shared<InventoryItemData>();
		item->Create(kind, nullptr, 30, 0, -1);
		item->SetProductionTime(0);
		dungeon.AddItem(item.get());
	}
	dungeon.bossCount = 1;
	Achievements().statueLevel = 1;
	Heroes().SpawnHero(MakeHero({HeroNeed::MONSTER}).get());
	Player().AddHero();
	Heroes().StartOfflineSimulation(46);
	EXPECT_EQ(dungeon.bossCount, 0);
	EXPECT_EQ(Achievements().storedHonorPoints, 30);
}
