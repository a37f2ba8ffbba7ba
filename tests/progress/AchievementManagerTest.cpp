#include "progress/AchievementManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Sprite.h"
#include "progress/AchievementData.h"
#include "progress/QuestData.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "shell/SpriteResourceManager.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"
#include "tutorial/TutorialManager.h"

#include <gtest/gtest.h>

#include <algorithm>

class Achievements : public testing::Test {
protected:
	Achievements() { run.Start(); }

	static AchievementManager &Manager() { return ::Achievements(); }
	static AchievementData &Get(int id) {
		return **std::ranges::find(Manager().achievementList, id, &AchievementData::uniqueID);
	}
	static void Reach(int id) { Get(id).amount = Get(id).amountRequirement; }

	GameRun run;
};

TEST_F(Achievements, CountOnlyWhileAStatueStands) {
	Manager().TriggerSellAchievement(InventoryItem::POTION_HEALTH, 100);
	EXPECT_EQ(Get(3).amount, 0);
	Manager().statueLevel = 1;
	Manager().TriggerSellAchievement(InventoryItem::POTION_HEALTH, 2000);
	EXPECT_TRUE(Get(3).achieved && !Get(3).collected);
}

TEST_F(Achievements, CountTheCatsThatWereThereBeforeTheStatue) {
	Heroes().SpawnNpc(NPCStyle::CAT_BABY, 8.5f, 9);
	Manager().PlaceStatue();
	EXPECT_EQ(Get(29).amount, 1);
}

TEST_F(Achievements, CountTheWomenAsSoonAsTheLastManHasLeft) {
	Manager().statueLevel = 1;
	Employees().FindEmployeeById(EmployeeManager::ROYAL_UNICORN_GENDER)->workSpace = Buildings().buildingList.front().get();
	for(const HeroGender gender : {HeroGender::FEMALE, HeroGender::MALE}) {
		Heroes().heroList.push_back(HeroFactory().CreateHero());
		Heroes().heroList.back()->heroGender = gender;
	}
	Heroes().SeeOff(Heroes().heroList.back().get());
	EXPECT_GT(Get(38).amount, 0);
}

TEST_F(Achievements, CountEachSaleForAllThatItIs) {
	// Potions, food, cures, blessings, weapons, armour, magic, everything, training
	static constexpr int IDS[] = {3, 4, 10, 11, 13, 12, 14, 15, 20};
	static constexpr struct {
		InventoryItem item;
		int counted[std::size(IDS)];
	} CASES[] = {
		{InventoryItem::FOOD_MEAT, {0, 1, 0, 0, 0, 0, 0, 1, 0}},
		{InventoryItem::STAFF_FIRE, {0, 0, 0, 0, 1, 0, 1, 1, 0}},
		{InventoryItem::MAGIC_RING, {0, 0, 0, 0, 0, 0, 1, 1, 0}},
		{InventoryItem::CURE_BURN_USED, {0, 0, 1, 0, 0, 0, 0, 1, 0}},
		{InventoryItem::END_TRAINING, {0, 0, 0, 0, 0, 0, 0, 1, 1}},
		{InventoryItem::START_MONSTER_FARM, {0, 0, 0, 0, 0, 0, 0, 1, 0}},
	};
	Manager().statueLevel = 1;
	for(const auto &[item, counted] : CASES) {
		for(const int id : IDS)
			Get(id).amount = 0;
		Manager().TriggerSellAchievement(item, 1);
		for(size_t i = 0; i < std::size(IDS); ++i)
			EXPECT_EQ(Get(IDS[i]).amount, counted[i]) << static_cast<int>(item) << " for " << IDS[i];
	}
}

TEST_F(Achievements, GiveTheirBonusOnceTheyAreCollected) {
	BuildFullTown();
	Reach(4);
	Manager().AddValue(AchievementType::SELL_FOOD_AND_DRINKS, 0);
	EXPECT_EQ(Manager().GetAchievementReward(AchievementReward::BONUS_GOLD), 0);
	Manager().CollectAchievement(&Get(4));
	Manager().CollectAchievement(&Get(4));
	EXPECT_EQ(Manager().GetAchievementReward(AchievementReward::BONUS_GOLD), 2);
	EXPECT_EQ(Manager().storedHonorPoints, 50);
	PlayerData &player = Player();
	player.gold = 0;
	player.AddGold(1000);
	EXPECT_EQ(player.gold, 1020);
	// Also in small portions, as buildings pay.
	for(int i = 0; i < 100; ++i)
		player.AddGold(10);
	EXPECT_EQ(player.gold, 2040);
	// What such a portion leaves over is no business of the shop.
	player.AddGold(40);
	player.AddGold(40, true);
	EXPECT_EQ(player.gold, 2120);
}

// The last one asks for all the others, and pays in diamonds.
TEST_F(Achievements, EndWithTheDemonicUnicorn) {
	BuildFullTown();
	PlayerData &player = Player();
	const int diamonds = player.diamonds, honor = Manager().storedHonorPoints;
	for(int id = 1; id <= 39; ++id) {
		EXPECT_EQ(Get(39).achieved, id == 39);
		Get(id).achieved = true;
		Manager().CollectAchievement(&Get(id));
	}
	EXPECT_EQ(player.diamonds, diamonds + 2000);
	EXPECT_EQ(Manager().storedHonorPoints, honor + 9200);
	static constexpr int SUMS[] = {9, 9, 20, 3, 5, 10, 4, 375, 20, 12, 4, 10, 15, 2000};
	EXPECT_TRUE(std::ranges::equal(Manager().rewardTypeBonus, SUMS));
}

TEST_F(Achievements, SurviveASave) {
	BuildFullTown();
	Get(1).amount = 321;
	Reach(2);
	Manager().AddValue(AchievementType::COLLECT_LOOT, 0);
	Manager().CollectAchievement(&Get(2));
	Manager().achievementList.erase(Manager().achievementList.begin() + 4);
	SaveGame().Save(SaveGame::SAVE_SLOT_1);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	EXPECT_EQ(Manager().achievementList.size(), 39u);
	EXPECT_EQ(Get(1).amount, 321);
	EXPECT_TRUE(Get(2).collected);
	EXPECT_EQ(Get(5).amountRequirement, 1);
	EXPECT_EQ(Manager().GetAchievementReward(AchievementReward::BONUS_LOOT_RP), 2);
}

// Who leaves as soon as the statue stands hears of it at the next start.
TEST_F(Achievements, AreExplainedAlsoAfterAStart) {
	Game().GetCityMapManager()->ReplaceBuilding(6, 10, BuildingType::STATUE);
	Manager().PlaceStatue();
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	EXPECT_TRUE(Tutorial().HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITON_PLACE_STATUE_1));
}

TEST_F(Achievements, TellWhoEarnedNoGoldInAQuest) {
	Manager().statueLevel = 1;
	QuestData quest;
	quest.questType = QuestType::NORMAL;
	Manager().OnQuestStarted();
	run.Away(61);
	Manager().OnQuestFinished(&quest);
	EXPECT_TRUE(Get(19).achieved && !Get(7).achieved);
	quest.questType = QuestType::WITH_TIME_LIMIT;
	quest.timeLimitMax = 100;
	quest.timeLeft = 39.1f;
	Manager().goldInQuest = 5;
	Manager().OnQuestFinished(&quest);
	EXPECT_EQ(Get(19).amount, 1);
	EXPECT_TRUE(Get(7).achieved);
}

TEST_F(Achievements, NeedTenDonationsForATarget) {
	int honor = 0;
	for(int i = 1; i <= 10; ++i) {
		EXPECT_EQ(Manager().GetDonationSize(0), 1000);
		Manager().AddGold(0, 1000);
		honor += i < 10 ? 1 : 11;
		EXPECT_EQ(Manager().storedHonorPoints, honor);
	}
	static constexpr int TARGETS[] = {11'000, 13'000, 15'000, 17'000, 19'000, 21'000, 24'000, 27'000, 30'000, 33'000, 37'000};
	for(const int target : TARGETS) {
		EXPECT_EQ(Manager().GetMaxGold(0), target);
		Manager().AddGold(0, target);
	}
	for(int i = 0; i < 30; ++i)
		Manager().AddGold(0, Manager().GetMaxGold(0));
	EXPECT_EQ(Manager().GetMaxGold(0), 400'000);
	EXPECT_EQ(Manager().GetMaxGold(4), 0);
}

TEST_F(Achievements, BringAnOfferForEachLevelOfTheStatue) {
	BuildFullTown();
	BuildingData &statue = *Buildings().FindBuildingByType(BuildingType::STATUE);
	ASSERT_EQ(Manager().statueLevel, 3);
	for(int offer = 1; offer <= 2; ++offer) {
		run.Run(0.1);
		EXPECT_TRUE(Manager().HasStatueOffer() && Manager().lastStatueOffer == offer);
		run.Away(3 * 86'400 + 1);
		run.Run(0.02);
	}
	run.Run(0.1);
	EXPECT_FALSE(Manager().HasStatueOffer());
	statue.GainXP(statue.GetXPForLevel(3));
	run.Run(0.1);
	EXPECT_TRUE(Manager().HasStatueOffer() && Manager().lastStatueOffer == 3 && Manager().statueSelected == 4);
	EXPECT_EQ(statue.building->object->GetSprite().GetPicture(),
		SpriteResourceManager::Load("GFX/Buildings/common/objects_buildings_statue4"));
}
