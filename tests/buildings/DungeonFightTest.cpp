#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"

#include <gtest/gtest.h>

#include <ostream>
#include <vector>

// One dungeon with what a test puts into it, and heroes who are already at its door.
class DungeonFightTest : public testing::Test {
protected:
	static constexpr float MONSTER_XP = 15, LOOT_XP = 30;

	DungeonFightTest() {
		run.Start();
		Player().cityLevel = 5;
		dungeon = Dungeon();
		dungeon->RemoveAllItems();
	}

	static BuildingData *Dungeon() { return Buildings().FindBuildingByType(BuildingType::DUNGEON_1); }

	std::shared_ptr<InventoryItemData> Put(InventoryItem kind, int stack, float health = 0, float damage = 0) const {
		auto item = std::make_shared<InventoryItemData>();
		item->Create(kind, nullptr, 1, 0, Buildings().currentUniqueItemIDCount++, -1);
		item->stackSize = stack;
		item->isReady = true;
		item->monsterHP = item->monsterMaxHP = health;
		item->monsterDamage = damage;
		if(item->IsMonster())
			item->monsterXP = MONSTER_XP;
		else
			item->lootAP = LOOT_XP;
		dungeon->AddItem(item.get());
		dungeon->bossCount += item->IsBoss();
		return item;
	}

	// A warrior of the first level with nothing in his hands, who has won before: no beginner's luck.
	static std::shared_ptr<HeroData> MakeHero() {
		auto hero = std::make_shared<HeroData>();
		HeroFactory::ApplyKind(*hero);
		hero->uniqueID = Heroes().currentUniqueIDCount++;
		hero->gold = hero->goldMax = 1000;
		hero->endurance = hero->health = hero->maxHealth = 100;
		hero->motivationCut = 0.5f;
		hero->level = hero->armorLevelMax = hero->weaponLevelMax = 1;
		hero->missingXP = 500;
		hero->monsterBeaten = 1;
		hero->Count(HeroNeed::MONSTER) = 1;
		hero->Strength(HeroNeed::MONSTER) = hero->Modifier(HeroNeed::MONSTER) = 1;
		return hero;
	}

	void Enter(const std::shared_ptr<HeroData> &hero) const {
		Heroes().SpawnHero(hero.get());
		Player().AddHero();
		dungeon->CustomerArrived(hero.get());
	}

	bool RunUntilIdle() {
		for(int second = 0; second < 60; ++second) {
			if(dungeon->customers.empty())
				return true;
			run.Run(1);
		}
		return false;
	}

	void RunToBlowOfMonster() {
		static constexpr int MONSTER_HAS_STRUCK = 4;
		for(int frame = 0; frame < 60 * 10 && dungeon->combatPhase != MONSTER_HAS_STRUCK; ++frame)
			run.Frame();
	}

	GameRun run;
	BuildingData *dungeon;
};

// What can be seen of a fight when it takes its next step.
struct Step {
	int phase;
	float monsterHP, health;
	bool operator==(const Step &) const = default;
	friend std::ostream &operator<<(std::ostream &out, const Step &step) {
		return out << "phase " << step.phase << ": " << step.monsterHP << " against " << step.health;
	}
};

TEST_F(DungeonFightTest, GoesBlowByBlowUntilTheLootIsTaken) {
	const auto monster = Put(InventoryItem::MONSTER_GOBLIN, 2, 40, 10), loot = Put(InventoryItem::JUNK_CROWN, 2);
	const int64_t before = Player().totalCityXPLong;
	const auto hero = MakeHero();
	Enter(hero);
	std::vector<Step> steps;
	for(int frame = 0; frame < 60 * 30 && !dungeon->customers.empty(); ++frame) {
		run.Frame();
		const Step step{dungeon->combatPhase, monster->monsterHP, hero->health};
		if(dungeon->combatHeroData && (steps.empty() || steps.back() != step))
			steps.push_back(step);
	}
	// The second goblin of the stack comes unhurt.
	EXPECT_EQ(steps, (std::vector<Step>{{1, 40, 100}, {2, 15, 100}, {3, 15, 100}, {4, 15, 90}, {5, 15, 90},
		{1, 15, 90}, {2, 40, 90}, {3, 40, 90}, {4, 40, 90}, {5, 40, 90}}));
	EXPECT_EQ(monster->stackSize, 1);
	EXPECT_EQ(loot->stackSize, 1);
	EXPECT_EQ(Player().totalCityXPLong, before + int64_t(MONSTER_XP + LOOT_XP));
	EXPECT_EQ(hero->missingXP, 500 - 43);
	EXPECT_EQ(hero->monsterBeaten, 2);
	EXPECT_FALSE(hero->inBuilding);
	EXPECT_FALSE(dungeon->combatHeroData);
}

TEST_F(DungeonFightTest, LevelsAndEquipmentDecideEachBlow) {
	static constexpr struct {
		int level, weapon, armor, armorMax;
		float mana, maxMana, hit, blow;
	} CASES[] = {
		{1, 0, 0, 1, 0, 0, 25, 40},
		{11, 5, 0, 1, 0, 0, 177, 40},
		{11, 5, 5, 10, 20, 100, 141, 30},
		{11, 5, 10, 10, 50, 100, 177, 20},
		{1, 0, 20, 10, 0, 0, 25, 0},
		// The best armour doesn't heal.
		{1, 0, 40, 10, 0, 0, 25, 0},
	};
	for(const auto &[level, weapon, armor, armorMax, mana, maxMana, hit, blow] : CASES) {
		const auto monster = Put(InventoryItem::MONSTER_GOBLIN, 1, 1000, 40);
		const auto hero = MakeHero();
		hero->level = level;
		hero->weaponLevel = weapon;
		hero->armorLevel = armor;
		hero->armorLevelMax = armorMax;
		hero->mana = mana;
		hero->maxMana = maxMana;
		Enter(hero);
		RunToBlowOfMonster();
		EXPECT_EQ(1000 - monster->monsterHP, hit) << "level " << level << ", weapon " << weapon << ", mana " << mana;
		EXPECT_EQ(100 - hero->health, blow) << "armour " << armor << " of " << armorMax;
		Heroes().SeeOff(hero.get());
		dungeon->RemoveAllItems();
	}
}

TEST_F(DungeonFightTest, WhoIsBeatenFleesFromAWoundedMonster) {
	const auto monster = Put(InventoryItem::MONSTER_GOBLIN, 1, 100, 1000), loot = Put(InventoryItem::JUNK_CROWN, 2);
	const auto hero = MakeHero();
	Enter(hero);
	ASSERT_TRUE(RunUntilIdle());
	EXPECT_EQ(hero->Fails(HeroNeed::MONSTER), 1);
	EXPECT_EQ(monster->monsterHP, 75);
	EXPECT_EQ(monster->monsterKills, 1);
	EXPECT_EQ(loot->stackSize, 2);
	EXPECT_FALSE(dungeon->combatHeroData);
}

TEST_F(DungeonFightTest, LootWithoutMonstersIsTakenInPassing) {
	const auto loot = Put(InventoryItem::JUNK_CROWN, 2);
	const auto hero = MakeHero();
	Enter(hero);
	ASSERT_TRUE(RunUntilIdle());
	EXPECT_EQ(loot->stackSize, 1);
	EXPECT_EQ(hero->monsterBeaten, 1);
	EXPECT_EQ(hero->Count(HeroNeed::MONSTER), 0);
	EXPECT_EQ(hero->Fails(HeroNeed::MONSTER), 2) << "disappointed once, not twice";
}

// A beginner warms up first.
TEST_F(DungeonFightTest, ABossIsLeftForTheSecondFight) {
	const auto boss = Put(InventoryItem::MONSTER_BOSS_ORC, 1, 20, 1), goblin = Put(InventoryItem::MONSTER_GOBLIN, 3, 20, 1);
	const auto loot = Put(InventoryItem::JUNK_CROWN, 5);
	const auto hero = MakeHero();
	hero->monsterBeaten = 0;
	Enter(hero);
	for(int frame = 0; frame < 60 * 30 && goblin->stackSize == 3; ++frame)
		run.Frame();
	EXPECT_EQ(goblin->stackSize, 2);
	EXPECT_EQ(boss->stackSize, 1);
	ASSERT_TRUE(RunUntilIdle());
	EXPECT_EQ(goblin->stackSize, 2);
	EXPECT_EQ(boss->stackSize, 0);
	EXPECT_EQ(hero->monsterBeaten, 2);
	EXPECT_EQ(loot->stackSize, 3);
	EXPECT_EQ(dungeon->bossCount, 0);
}

// Arms break and sickness strikes only in the first blows, and sickness only in a town of some size.
TEST_F(DungeonFightTest, MonstersBreakArmsAndMakeIll) {
	static constexpr float CERTAIN = 2.5f;
	for(const int cityLevel : {6, 7}) {
		Player().cityLevel = cityLevel;
		const auto monster = Put(InventoryItem::MONSTER_ZOMBIE, 1, 1000, 0);
		monster->level = 40;
		monster->monsterSpecialDamage = MonsterSpecialEffect::DISEASE;
		monster->monsterSpecialDamageChance = CERTAIN;
		const auto hero = MakeHero();
		hero->weaponLevel = hero->armorLevel = 1;
		hero->weaponDestructionChance = hero->armorDestructionChance = CERTAIN;
		Enter(hero);
		RunToBlowOfMonster();
		EXPECT_EQ(hero->weaponLevel, 0);
		EXPECT_EQ(hero->armorLevel, 0);
		EXPECT_EQ(hero->Count(HeroNeed::WEAPON), 1);
		EXPECT_EQ(hero->Count(HeroNeed::ARMOR), 1);
		if(cityLevel < 7) {
			EXPECT_EQ(hero->Count(HeroNeed::HEAL_DISEASE), 0);
		} else {
			EXPECT_GE(hero->Count(HeroNeed::HEAL_DISEASE), 20);
			EXPECT_LE(hero->Count(HeroNeed::HEAL_DISEASE), 25);
		}
		Heroes().SeeOff(hero.get());
		dungeon->RemoveAllItems();
	}
}

// His fight ends with him, and the next hero starts his own.
TEST_F(DungeonFightTest, EndsWhenTheHeroLeavesTown) {
	const auto monster = Put(InventoryItem::MONSTER_GOBLIN, 1, 60, 10);
	const int64_t before = Player().totalCityXPLong;
	const auto hero = MakeHero(), next = MakeHero();
	Enter(hero);
	Enter(next);
	for(int frame = 0; frame < 60 * 10 && monster->monsterHP == 60; ++frame)
		run.Frame();
	ASSERT_EQ(dungeon->combatHeroData, hero);
	Heroes().SeeOff(hero.get());
	EXPECT_FALSE(dungeon->combatHeroData);
	run.Frame();
	EXPECT_EQ(monster->monsterHP, 35);
	ASSERT_TRUE(RunUntilIdle());
	EXPECT_EQ(hero->monsterBeaten, 1);
	EXPECT_EQ(next->monsterBeaten, 1) << "there was no loot to win";
	EXPECT_EQ(monster->stackSize, 0);
	EXPECT_EQ(Player().totalCityXPLong, before + int64_t(MONSTER_XP));
}

TEST_F(DungeonFightTest, GoesOnAfterASave) {
	const auto monster = Put(InventoryItem::MONSTER_GOBLIN, 1, 60, 10), loot = Put(InventoryItem::JUNK_CROWN, 2);
	Enter(MakeHero());
	for(int frame = 0; frame < 60 * 10 && monster->monsterHP == 60; ++frame)
		run.Frame();
	const int64_t before = Player().totalCityXPLong;
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	ASSERT_TRUE(SaveGame().Load(SaveGame::SAVE_SLOT_1));
	dungeon = Dungeon();
	ASSERT_TRUE(dungeon->combatHeroData);
	ASSERT_TRUE(dungeon->combatMonsterData);
	EXPECT_EQ(dungeon->combatMonsterData->monsterHP, 35);
	ASSERT_TRUE(RunUntilIdle());
	EXPECT_EQ(Player().totalCityXPLong, before + int64_t(MONSTER_XP + LOOT_XP));
}
