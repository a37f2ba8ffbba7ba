#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemTable.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeeTable.h"
#include "employees/SkillTable.h"
#include "shell/Game.h"
#include "support/GameRun.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"

#include <gtest/gtest.h>

#include <vector>

using enum InventoryItem;

static constexpr int NOTHING = -1;

struct Goods {
	InventoryItem kind;
	int level;
};

class ShopTest : public testing::Test {
protected:
	// Nobody asks for what no one in town can make, so everybody is hired.
	ShopTest() {
		run.Start();
		for(const auto &employee : Employees().employeeList)
			employee->AddCollected(1);
	}

	// A new shop of that type with these goods, one of each.
	static BuildingData *Open(BuildingType type, const std::vector<Goods> &stock) {
		BuildingData *shop = Game().GetCityMapManager()->ReplaceBuilding(3, 7, type);
		for(const auto &[kind, level] : stock) {
			auto item = std::make_shared<InventoryItemData>();
			item->Create(kind, nullptr, level, 300, Buildings().currentUniqueItemIDCount++, -1);
			item->stackSize = 1;
			item->isReady = true;
			shop->AddItem(item.get());
		}
		return shop;
	}

	static std::shared_ptr<HeroData> MakeHero(HeroClass heroClass, HeroRace race, HeroNeed need, int count = 1) {
		auto hero = std::make_shared<HeroData>();
		hero->heroClass = heroClass;
		hero->heroRace = race;
		hero->gold = 1000;
		hero->level = 10;
		hero->motivationCut = 0.5f;
		hero->Count(need) = count;
		hero->Strength(need) = 0.8f;
		hero->Modifier(need) = 1;
		return hero;
	}

	GameRun run;
};

TEST_F(ShopTest, HeroesPickWhatSuitsThem) {
	using enum HeroClass;
	using enum HeroRace;
	using enum HeroNeed;
	const struct {
		BuildingType shop;
		std::vector<Goods> stock;
		HeroClass heroClass;
		HeroRace race;
		HeroNeed need;
		int count;
		int choice;
	} CASES[] = {
		{BuildingType::WEAPON_SMITH, {{WEAPON_SWORD, 6}, {WEAPON_AXE_IMPROVED, 6}}, WARRIOR, ELF, WEAPON, 1, 1},
		{BuildingType::WEAPON_SMITH, {{WEAPON_SWORD, 6}, {WEAPON_AXE_IMPROVED, 6}}, WARRIOR, HUMAN, WEAPON, 1, 0},
		// No better than what he has.
		{BuildingType::WEAPON_SMITH, {{WEAPON_SWORD, 5}}, WARRIOR, HUMAN, WEAPON, 1, NOTHING},
		{BuildingType::WEAPON_SMITH, {{WEAPON_CROSSBOW, 6}, {WEAPON_BOW, 9}}, ARCHER, DWARF, WEAPON, 1, 0},
		{BuildingType::WEAPON_SMITH, {{WEAPON_CROSSBOW, 9}, {WEAPON_BOW, 6}}, ARCHER, ELF, WEAPON, 1, 1},
		{BuildingType::WEAPON_SMITH, {{WEAPON_SWORD, 9}, {WEAPON_BOW, 9}}, MAGE, HUMAN, WEAPON, 1, NOTHING},
		{BuildingType::TRAINER, {{TRAIN_UNIVERSAL, 4}, {TRAIN_MELEE, 4}}, WARRIOR, HUMAN, TRAINING, 1, 0},
		{BuildingType::TRAINER, {{TRAIN_MELEE, 4}, {TRAIN_MAGIC, 4}}, ARCHER, ELF, TRAINING, 1, NOTHING},
		{BuildingType::TAVERN, {{DRINK_BEER, 5}, {DRINK_BEER_IMPROVED, 4}, {FOOD_MEAT, 9}}, WARRIOR, HUMAN, DRINK, 1, 0},
		// The mildest cure that is strong enough, or else the strongest.
		{BuildingType::TEMPLE, {{CURE_BONE_FRACTURE, 3}, {CURE_BONE_FRACTURE, 6}, {CURE_BONE_FRACTURE, 9}}, WARRIOR, HUMAN, HEAL_BONE_FRACTURE, 6, 1},
		{BuildingType::TEMPLE, {{CURE_BONE_FRACTURE, 3}, {CURE_BONE_FRACTURE, 4}, {CURE_BURN, 9}}, WARRIOR, HUMAN, HEAL_BONE_FRACTURE, 6, 1},
		{BuildingType::TEMPLE, {{BLESSING_ELF, 9}, {BLESSING_DWARF, 2}}, WARRIOR, DWARF, BLESSING, 1, 1},
	};
	int number = 0;
	for(const auto &[type, stock, heroClass, race, need, count, choice] : CASES) {
		const auto hero = MakeHero(heroClass, race, need, count);
		hero->weaponLevel = 5;
		EXPECT_EQ(Open(type, stock)->behavior->GetBestItemPosition(hero.get()), choice) << "case " << number;
		++number;
	}
}

// Goods that no behaviour knows would lie on the shelf for ever.
TEST_F(ShopTest, WhateverIsMadeFindsABuyer) {
	const auto isWanted = [](BuildingType type, InventoryItem kind) {
		BuildingBehavior &shop = *Open(type, {{kind, 6}})->behavior;
		for(const HeroNeed need : GetBuildingTypeRow(type).needs)
			for(const HeroClass heroClass : {HeroClass::WARRIOR, HeroClass::ARCHER, HeroClass::MAGE})
				for(const HeroRace race : {HeroRace::HUMAN, HeroRace::ELF, HeroRace::DWARF}) {
					const auto hero = MakeHero(heroClass, race, need);
					// Some goods are only for who is in the mood.
					for(int mood = 0; mood < 20; ++mood)
						if(shop.GetBestItemPosition(hero.get()) != NOTHING)
							return true;
				}
		return false;
	};
	for(const EmployeeRow &row : EMPLOYEES) {
		if(row.worksIn == EmployeeRow::ALL_SHOPS || GetBuildingTypeRow(row.worksIn).needs.empty())
			continue;
		for(const Skills skill : row.skills)
			if(const InventoryItem kind = GetSkillConstants(skill).associatedItem; kind != NONE) {
				EXPECT_TRUE(isWanted(row.worksIn, kind)) << "the behaviour of " << GetBuildingTypeRow(row.worksIn).name
					<< " sells nobody the " << GetItemConstants(kind).key << " that EMPLOYEE_" << row.id << " makes";
			}
	}
}

// Everybody pays a fifth more for the arms of his people, and nobody more than he has.
TEST_F(ShopTest, FavouriteArmsCostMore) {
	static constexpr struct {
		HeroRace race;
		InventoryItem weapon;
		int gold, paid;
	} CASES[] = {{HeroRace::HUMAN, WEAPON_SWORD, 1000, 360}, {HeroRace::HUMAN, WEAPON_AXE, 1000, 300}, {HeroRace::DWARF, WEAPON_AXE, 1000, 360},
		{HeroRace::DWARF, WEAPON_AXE, 310, 310}};
	for(const auto &[race, weapon, gold, paid] : CASES) {
		BuildingData *smith = Open(BuildingType::WEAPON_SMITH, {{weapon, 6}});
		const auto hero = MakeHero(HeroClass::WARRIOR, race, HeroNeed::WEAPON);
		hero->gold = gold;
		EXPECT_TRUE(smith->ServiceCustomer(hero.get()));
		EXPECT_EQ(gold - hero->gold, paid);
		EXPECT_EQ(hero->weaponLevel, 6);
		EXPECT_EQ(hero->Count(HeroNeed::WEAPON), 0);
		EXPECT_EQ(smith->inventoryList[0]->stackSize, 0);
	}
}

TEST_F(ShopTest, TheCuredAskForABlessingAndStay) {
	BuildingData *temple = Open(BuildingType::TEMPLE, {{CURE_BURN, 1}, {BLESSING_ALL, 1}});
	const auto hero = MakeHero(HeroClass::WARRIOR, HeroRace::ELF, HeroNeed::HEAL_BURN, 20);
	EXPECT_FALSE(temple->ServiceCustomer(hero.get()));
	EXPECT_EQ(hero->Count(HeroNeed::HEAL_BURN), 0);
	EXPECT_EQ(hero->Count(HeroNeed::BLESSING), 1);
	hero->Modifier(HeroNeed::BLESSING) = 1;
	EXPECT_TRUE(temple->ServiceCustomer(hero.get()));
	EXPECT_EQ(hero->Count(HeroNeed::BLESSING), 0);
	EXPECT_EQ(hero->gold, 1000 - 2 * 300);
	// Whoever has bought something doesn't complain when there is no more.
	hero->Count(HeroNeed::BLESSING) = 1;
	EXPECT_TRUE(temple->ServiceCustomer(hero.get()));
	EXPECT_FALSE(temple->noServiceDone);
	EXPECT_EQ(hero->Fails(HeroNeed::BLESSING), 0);
}
