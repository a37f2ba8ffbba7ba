#include "town/HeroFactory.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skills.h"
#include "engine/Chance.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "town/HeroData.h"
#include "town/HeroManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

static constexpr int FACES = 4;
static constexpr int HIGHEST_TOWN_LEVEL = 25, HIGHEST_HERO_LEVEL = 28, HIGHEST_SUPER_HERO_LEVEL = 30;
static constexpr int MOST_NEEDS = 4;
// A roll that doesn't work out is given up after so many tries.
static constexpr int MOST_ROLLS = 1000;

// The race follows from gender and class.
static constexpr struct {
	HeroGender gender;
	HeroClass heroClass;
	HeroRace race;
	const char *portrait;
	Color color;
} KINDS[] = {
	{HeroGender::MALE, HeroClass::MAGE, HeroRace::HUMAN, "human_male_mage_", {0.75f, 0.5f, 0.875f, 1}},
	{HeroGender::FEMALE, HeroClass::WARRIOR, HeroRace::HUMAN, "human_female_melee_", {0.75f, 0.5f, 0.875f, 1}},
	{HeroGender::FEMALE, HeroClass::ARCHER, HeroRace::ELF, "elf_female_range_", {0.5f, 0.82f, 0.49f, 1}},
	{HeroGender::FEMALE, HeroClass::MAGE, HeroRace::ELF, "elf_female_mage_", {0.5f, 0.82f, 0.49f, 1}},
	{HeroGender::MALE, HeroClass::WARRIOR, HeroRace::DWARF, "dwarf_male_melee_", {0.95f, 0.62f, 0.4f, 1}},
	{HeroGender::MALE, HeroClass::ARCHER, HeroRace::DWARF, "dwarf_male_range_", {0.95f, 0.62f, 0.4f, 1}},
};

// The very first heroes of a game are always the same.
static constexpr struct {
	int gold, healthPotions, healthPotionsMax;
} FIRST_HEROES[] = {{150, 1, 3}, {100, 1, 2}, {100, 0, 2}, {150, 0, 3}, {100, 1, 3}, {150, 1, 3}};

// How strongly he wants what he uses up: for each that he lacks, and at most.
static constexpr struct {
	HeroNeed need;
	float perItem, most;
} PROVISIONS[] = {{HeroNeed::EAT, 0.075f, 0.9f}, {HeroNeed::DRINK, 0.075f, 0.9f}, {HeroNeed::HEALTH_POTION, 0.1f, 0.95f},
	{HeroNeed::MANA_POTION, 0.1f, 0.95f}, {HeroNeed::STAMINA_POTION, 0.1f, 0.95f}};

static int KindOf(const HeroData &hero) {
	return static_cast<int>(std::ranges::find_if(KINDS, [&](const auto &known) {
		return known.gender == hero.heroGender && known.heroClass == hero.heroClass;
	}) - KINDS);
}

void HeroFactory::ApplyKind(HeroData &hero) {
	const auto &kind = KINDS[KindOf(hero)];
	const std::string portrait = kind.portrait + std::to_string(hero.visualVariation + 1);
	hero.heroRace = kind.race;
	hero.miniPortrait = "HeroShopPortraits/portrait_shop_heroes_" + portrait;
	hero.cardPortrait = "HeroCard/portrait_heroes_" + portrait;
	hero.cardBackgroundColor = kind.color;
}

static int Roll(int low, int high) {
	return Chance::Rules().Range(low, high);
}

int HeroFactory::GetVisualFromPool(int pool) {
	std::vector<int> &faces = visualPool[pool];
	if(faces.empty())
		for(int face = 0; face < FACES; ++face)
			faces.push_back(face);
	const auto dealt = faces.begin() + Roll(0, static_cast<int>(faces.size()));
	const int face = *dealt;
	faces.erase(dealt);
	return face;
}

static bool RollSuperHero() {
	const EmployeeManager &employees = Employees();
	const EmployeeData *trainer = employees.FindEmployeeById(EmployeeManager::ROYAL_SUPER_HERO);
	return trainer && trainer->workSpace && Roll(0, 1000) < static_cast<int>(10 * trainer->GetRoyalEffect(trainer->level));
}

static void RollLevelAndGold(HeroData &hero) {
	const int cityLevel = Player().cityLevel;
	const int townLevel = std::min(cityLevel, HIGHEST_TOWN_LEVEL);
	const int bonus = cityLevel >= 12 ? 3 : cityLevel >= 6 ? 2 : cityLevel >= 3 ? 1 : 0;
	int gold;
	float middle;
	if(hero.isSuperHero) {
		hero.level = std::min(townLevel + Roll(1, bonus + 2), HIGHEST_SUPER_HERO_LEVEL);
		gold = 50 * Roll(3 * hero.level, static_cast<int>(3.5f * static_cast<float>(hero.level)));
		middle = 3.25f * 50 * static_cast<float>(hero.level);
	} else {
		const int lowest = Achievements().GetAchievementReward(AchievementReward::BONUS_HERO_MIN_LEVEL);
		hero.level = std::min(1 + Roll(lowest + (townLevel - 1) / 2, bonus + townLevel), HIGHEST_HERO_LEVEL);
		gold = 50 * Roll(hero.level + 1, 3 * hero.level);
		middle = 100 * static_cast<float>(hero.level);
	}
	// Towards the middle, to whole fifties.
	gold += Achievements().GetAchievementReward(AchievementReward::BONUS_HERO_MIN_GOLD);
	if(gold % 50 != 0)
		gold = gold / 50 * 50 + (middle > static_cast<float>(gold) ? 50 : 0);
	hero.gold = hero.goldMax = gold;
}

// How many of a kind of potion he can carry. Some carry many, some few.
static int RollPotionRoom(const HeroData &hero) {
	int room = Roll(2, 5) + (hero.isSuperHero ? 3 : 0);
	const int dice = Roll(0, 5);
	if(dice == 4)
		room = room * 3 / 2;
	else if(dice == 0 && !hero.isSuperHero)
		room /= 2;
	return room;
}

static void RollPotions(HeroData &hero, int townLevel) {
	const auto roll = [&](float &power, float &maxPower, int &carried, int &room, int mostAtFirst) {
		power = maxPower = 100;
		room = RollPotionRoom(hero);
		if(townLevel <= 1)
			room = std::min(room, mostAtFirst);
		carried = Roll(1, room + 1);
	};
	if(hero.IsManaUser())
		roll(hero.mana, hero.maxMana, hero.manaPotions, hero.manaPotionsMax, 3);
	else
		roll(hero.stamina, hero.maxStamina, hero.staminaPotions, hero.staminaPotionsMax, 2);

	hero.healthPotionsMax = RollPotionRoom(hero);
	if(townLevel > 1)
		hero.healthPotions = Roll(1, hero.healthPotionsMax + 1);
	else if(hero.uniqueID < static_cast<int>(std::size(FIRST_HEROES))) {
		hero.gold = FIRST_HEROES[hero.uniqueID].gold;
		hero.healthPotions = FIRST_HEROES[hero.uniqueID].healthPotions;
		hero.healthPotionsMax = FIRST_HEROES[hero.uniqueID].healthPotionsMax;
	} else {
		hero.healthPotionsMax = std::clamp(hero.healthPotionsMax, 1, 3);
		hero.healthPotions = Roll(0, hero.healthPotionsMax);
		hero.gold = 50 * Roll(2, 4);
	}
}

// Too many wishes: he drops one of two that are alike. Returns how many are left.
static int Trim(HeroData &hero, int wishes) {
	if(hero.Count(HeroNeed::DRINK) > 0 && hero.Count(HeroNeed::EAT) > 0) {
		hero.Count(Roll(0, 2) == 0 ? HeroNeed::DRINK : HeroNeed::EAT) = 0;
		if(--wishes <= MOST_NEEDS)
			return wishes;
	}
	if(hero.Count(HeroNeed::HEALTH_POTION) > 0
			&& (hero.Count(HeroNeed::MANA_POTION) > 0 || hero.Count(HeroNeed::STAMINA_POTION) > 0)) {
		if(Roll(0, 2) == 0) {
			hero.Count(HeroNeed::HEALTH_POTION) = 0;
			hero.healthPotionsMax = hero.healthPotions;
		} else {
			hero.Count(HeroNeed::MANA_POTION) = hero.Count(HeroNeed::STAMINA_POTION) = 0;
			hero.manaPotionsMax = hero.manaPotions;
			hero.staminaPotionsMax = hero.staminaPotions;
		}
		--wishes;
	}
	return wishes;
}

// Returns how much of it he lacks.
static int RollEquipment(HeroData &hero) {
	const int missingChance = hero.isSuperHero ? 65 : 55;
	hero.weaponLevel = Roll(0, 100) < missingChance ? 0 : hero.weaponLevelMax;
	hero.UpdateWeaponNeed();
	hero.armorLevel = Roll(0, 100) < missingChance ? 0 : hero.armorLevelMax;
	const TutorialEvent event = Tutorial().GetCurrentTutorialEvent();
	if(event == TutorialEvent::TUTORIAL_BUILD_ARMOR_SMITH && hero.uniqueID % 2 == 0)
		hero.armorLevel = 0;
	hero.UpdateArmorNeed();
	return (hero.weaponLevel == 0) + (hero.armorLevel == 0);
}

// Potions for the room that is left in his bag, food and drink. Returns how many of these kinds he wants.
static int RollProvisions(HeroData &hero) {
	const int townLevel = std::min(Player().cityLevel, HIGHEST_TOWN_LEVEL);
	RollPotions(hero, townLevel);
	hero.Count(HeroNeed::HEALTH_POTION) = hero.healthPotionsMax - hero.healthPotions;
	if(TownKnows({Skills::CREATE_MANA_POTION, Skills::CREATE_MANA_POTION_IMPROVED}))
		hero.Count(HeroNeed::MANA_POTION) = hero.manaPotionsMax - hero.manaPotions;
	if(TownKnows({Skills::CREATE_STAMINA_POTION, Skills::CREATE_STAMINA_POTION_IMPROVED}))
		hero.Count(HeroNeed::STAMINA_POTION) = hero.staminaPotionsMax - hero.staminaPotions;
	if(townLevel >= 2)
		for(const HeroNeed need : {HeroNeed::DRINK, HeroNeed::EAT})
			hero.Count(need) = Roll(0, 6) + (hero.isSuperHero ? 4 : 0);
	return static_cast<int>(std::ranges::count_if(PROVISIONS, [&](const auto &kind) { return hero.Count(kind.need) > 0; }));
}

// The more he lacks the stronger he wants it.
static void RateProvisions(HeroData &hero) {
	for(const auto &kind : PROVISIONS)
		if(const int count = hero.Count(kind.need); count >= 1)
			hero.Strength(kind.need) = std::min(hero.motivationCut + kind.perItem * static_cast<float>(count)
				+ static_cast<float>(Roll(0, 10)) * 0.01f, kind.most);
}

// Everybody wants a fight, and some a potion for it, or a jewel. Returns how many wishes that adds to the fight.
static int RollExtras(HeroData &hero) {
	const auto strength = [] { return static_cast<float>(Roll(50, 100)) * 0.01f; };
	int wishes = 0;
	hero.Strength(HeroNeed::MONSTER) = strength();
	hero.Count(HeroNeed::MONSTER) = 1;
	if(Roll(0, 5) == 0)
		hero.Strength(HeroNeed::MONSTER) = 0.99f;
	if(TownKnows({Skills::CREATE_LEVEL_UP_POTION}) && Roll(0, 3) == 0) {
		hero.Count(HeroNeed::XP_POTION) = 1;
		hero.Strength(HeroNeed::XP_POTION) = std::min(hero.Strength(HeroNeed::MONSTER) + 0.01f, 1.f);
		++wishes;
	}
	if(TownKnows({Skills::CREATE_MAGIC_AMULET}) && TownKnows({Skills::CREATE_MAGIC_RING}))
		if(const int dice = Roll(0, 6); dice < 2) {
			const HeroNeed jewel = dice == 0 ? HeroNeed::RING : HeroNeed::AMULET;
			hero.Count(jewel) = 1;
			hero.Strength(jewel) = strength();
			++wishes;
		}
	return wishes;
}

// One try at his equipment and his wishes; returns how many wishes he has, not counting the fight.
static int RollNeeds(HeroData &hero) {
	hero.needs.fill(0);
	hero.needCount.fill(0);
	int wishes = RollEquipment(hero);
	wishes += RollProvisions(hero);
	wishes += RollExtras(hero);
	if(wishes > MOST_NEEDS)
		wishes = Trim(hero, wishes);
	RateProvisions(hero);
	hero.needModifier.fill(1);
	if(!Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_SEND_UNICORN))
		hero.manaPotions = hero.healthPotions = hero.staminaPotions = 0;
	return wishes;
}

std::shared_ptr<HeroData> HeroFactory::CreateHero() {
	HeroManager &heroes = Heroes();
	auto hero = std::make_shared<HeroData>();
	hero->heroGender = static_cast<HeroGender>(Roll(0, 2));
	hero->heroClass = static_cast<HeroClass>(Roll(0, 3));
	hero->uniqueID = heroes.currentUniqueIDCount++;
	hero->visualVariation = GetVisualFromPool(KindOf(*hero));
	ApplyKind(*hero);

	hero->isSuperHero = RollSuperHero();
	RollLevelAndGold(*hero);
	hero->endurance = 100;
	hero->motivationCut = 0.5f;
	hero->weaponLevelMax = hero->armorLevelMax = hero->level;
	hero->health = hero->maxHealth = static_cast<float>(100 + 25 * (hero->level - 1));
	hero->missingXP =
		static_cast<float>((50 + 25 * (hero->level - 1)) * Roll(50, 150)) * 0.01f * (hero->isSuperHero ? 0.7f : 1);

	for(int tries = 0; tries < MOST_ROLLS; ++tries) {
		const int wishes = RollNeeds(*hero);
		if(wishes == MOST_NEEDS || (wishes < MOST_NEEDS && !hero->isSuperHero))
			break;
	}
	return hero;
}
