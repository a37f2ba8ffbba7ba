#include "buildings/BuildingBehaviorDungeon.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/InventoryItemData.h"
#include "buildings/ItemAPInformation.h"
#include "buildings/ItemSplashInformation.h"
#include "buildings/Special.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "town/HeroData.h"
#include "tutorial/HintManager.h"
#include "ui/building/AttackFX.h"
#include "ui/toolkit/HonorSpawn.h"

#include <algorithm>
#include <cmath>

// A bout: the hero swings and strikes, then the monster, until one of them is down.

static constexpr float MAGIC_PER_BLOW = 20;
static constexpr float POTION_POWER = 0.75f;
// Equipment and health are in danger for the first blows only.
static constexpr int DANGEROUS_BLOWS = 3;
static constexpr float DANGER_PER_BLOW = 0.4f;
static constexpr int FIRST_LEVEL_WITH_AILMENTS = 7, FIRST_LEVEL_WITH_LEVEL_UPS = 9;
static constexpr int WORST_AILMENT = 25;

static int Roll(int low, int high) {
	return Chance::Rules().Range(low, high);
}

// The fight has its own clock; until a bout is over the service waits for it.
void BuildingBehaviorDungeon::Update(float seconds) {
	BuildingBehavior::Update(seconds);
	if(!parent->combatHeroData)
		return;
	// Either may leave the building for good in the middle of a blow.
	const std::shared_ptr<HeroData> hero = parent->combatHeroData;
	const std::shared_ptr<InventoryItemData> monster = parent->combatMonsterData;
	const float bout = parent->maxCombatTime;
	parent->combatTimer -= seconds;
	if(parent->combatPhase < OVER)
		parent->currentServiceTime = 0.6f * parent->maxServiceTime;
	if(parent->combatPhase == ARMED) {
		parent->combatPhase = HERO_SWINGS;
		if(monster)
			AttackFX::Strike(hero.get(), monster.get(), true, 0.25f * bout);
	}
	if(parent->combatPhase == HERO_SWINGS && parent->combatTimer < 0.75f * bout) {
		parent->combatPhase = HERO_HAS_STRUCK;
		if(monster)
			HeroStrikes();
	}
	if(parent->combatPhase == HERO_HAS_STRUCK && parent->combatTimer < 0.5f * bout) {
		parent->combatPhase = MONSTER_SWINGS;
		if(monster && !parent->monsterKilled)
			AttackFX::Strike(hero.get(), monster.get(), false, 0.25f * bout);
	}
	if(parent->combatPhase == MONSTER_SWINGS && parent->combatTimer < 0.25f * bout) {
		parent->combatPhase = MONSTER_HAS_STRUCK;
		if(monster && !parent->monsterKilled)
			MonsterStrikes();
	}
	if(parent->combatPhase == MONSTER_HAS_STRUCK && parent->combatTimer <= 0) {
		parent->combatPhase = OVER;
		parent->currentServiceTime = 0.6f * parent->maxServiceTime;
		parent->serviceTried = false;
	}
}

// The weaker he feels the likelier he drinks. Then he wants a new potion.
static bool MaybeDrink(HeroData &hero, HeroNeed need, float &power, float maxPower, int &potions) {
	if(potions <= 0 || power > static_cast<float>(Roll(0, static_cast<int>(maxPower))))
		return false;
	power = std::min(power + POTION_POWER * maxPower, maxPower);
	--potions;
	++hero.Count(need);
	hero.Strength(need) = std::min(hero.Strength(need) + 0.2f, 1.f);
	Quests().TriggerConsumePotionsEvent(&hero);
	return true;
}

static int GetHit(HeroData &hero) {
	int hit = hero.level * 13 + hero.weaponLevel * 4 + 12 + std::max(2 * hero.level - 20, 0);
	bool hasDrunk = false;
	const auto spend = [&](HeroNeed need, float &power, float maxPower, int &potions) {
		if(maxPower <= 0)
			return;
		power = std::max(power - MAGIC_PER_BLOW, 0.f);
		hasDrunk |= MaybeDrink(hero, need, power, maxPower, potions);
	};
	spend(HeroNeed::MANA_POTION, hero.mana, hero.maxMana, hero.manaPotions);
	spend(HeroNeed::STAMINA_POTION, hero.stamina, hero.maxStamina, hero.staminaPotions);
	if(hasDrunk && hero.drinkNeedChance > 0) {
		if(Roll(0, 100) < static_cast<int>(hero.drinkNeedChance * 100)) {
			hero.Count(HeroNeed::DRINK) += Roll(2, 5);
			hero.Strength(HeroNeed::DRINK) = std::min(hero.Strength(HeroNeed::DRINK) + 0.5f, 1.f);
		}
		hero.drinkNeedChance = 0;
	}
	for(const auto &[power, maxPower] : {std::pair(hero.mana, hero.maxMana), std::pair(hero.stamina, hero.maxStamina)})
		if(maxPower > 0 && power <= 0)
			hit = hit * 4 / 5;
	return hit;
}

void BuildingBehaviorDungeon::HeroStrikes() {
	InventoryItemData &monster = *parent->combatMonsterData;
	monster.monsterHP = std::max(monster.monsterHP - static_cast<float>(GetHit(*parent->combatHeroData)), 0.f);
	if(parent->combatCounter < DANGEROUS_BLOWS) {
		BreakEquipment();
		if(Player().cityLevel >= FIRST_LEVEL_WITH_AILMENTS)
			InflictAilment();
	}
	auto news = std::make_shared<ItemSplashInformation>();
	news->buildingData = Share(parent);
	news->inventoryItemData = parent->combatMonsterData;
	news->bigSplash = monster.monsterHP <= 0;
	GameEventManager::SendEvent(EventType::GAME_EVENT_MONSTER_SPLASH, news);
	if(monster.monsterHP <= 0)
		KillMonster();
}

void BuildingBehaviorDungeon::BreakEquipment() {
	HeroData &hero = *parent->combatHeroData;
	const InventoryItemData *monster = parent->combatMonsterData.get();
	const auto needNew = [&](HeroNeed need) {
		hero.Strength(need) = hero.Modifier(need) = 1;
		hero.Count(need) = 1;
	};
	const float weapon = parent->ModifyValueBySpecial(SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_WEAPON_BREAK, monster,
		hero.weaponDestructionChance);
	if(weapon > 0 && !parent->heroLostWeapon && Chance::Rules().Happens(weapon * DANGER_PER_BLOW)) {
		hero.weaponLevel = 0;
		needNew(HeroNeed::WEAPON);
		parent->heroLostWeapon = true;
		Quests().TriggerBreakWeaponEvent(&hero);
	}
	// A hero's own chance counts twice for armour.
	const float armor = hero.armorDestructionChance
		+ parent->ModifyValueBySpecial(SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_ARMOR_BREAK, monster,
			hero.armorDestructionChance);
	if(armor > 0 && !parent->heroLostArmor && Chance::Rules().Happens(armor * DANGER_PER_BLOW)) {
		hero.armorLevel = 0;
		hero.armorDestructionChance = 0;
		needNew(HeroNeed::ARMOR);
		parent->heroLostArmor = true;
	}
}

// A monster may carry an ailment, or get one from the dungeon's specials.
void BuildingBehaviorDungeon::InflictAilment() {
	static constexpr struct {
		MonsterSpecialEffect effect;
		SpecialStyle style;
		HeroNeed need;
	} AILMENTS[] = {
		{MonsterSpecialEffect::BONE_FRACTURE, SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK,
			HeroNeed::HEAL_BONE_FRACTURE},
		{MonsterSpecialEffect::BURN, SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_BURN, HeroNeed::HEAL_BURN},
		{MonsterSpecialEffect::DISEASE, SpecialStyle::DUNGEON_ADD_MONSTER_CHANCE_DISEASE, HeroNeed::HEAL_DISEASE},
	};
	HeroData &hero = *parent->combatHeroData;
	const InventoryItemData &monster = *parent->combatMonsterData;
	const bool hasOwn = monster.monsterSpecialDamage != MonsterSpecialEffect::NONE;
	for(const auto &ailment : AILMENTS) {
		if(hasOwn && ailment.effect != monster.monsterSpecialDamage)
			continue;
		const float chance = parent->ModifyValueBySpecial(ailment.style, &monster,
			hasOwn ? monster.monsterSpecialDamageChance : 0);
		if(chance <= 0)
			continue;
		if(!Chance::Rules().Happens(chance * DANGER_PER_BLOW))
			return;
		const int strength = Roll((monster.level + 1) / 2, monster.level + 1);
		if(strength <= hero.Count(ailment.need))
			return;
		hero.Count(ailment.need) = std::min(strength, WORST_AILMENT);
		hero.Strength(ailment.need) = hero.Modifier(ailment.need) = 1;
		parent->heroNeedsTemple = true;
		return;
	}
}

void BuildingBehaviorDungeon::KillMonster() {
	const GameManager &game = Game();
	HeroData *hero = parent->combatHeroData.get();
	const std::shared_ptr<InventoryItemData> monster = parent->combatMonsterData;
	--monster->stackSize;
	parent->monsterKilled = true;
	Quests().TriggerDefeatHPEvent(hero, monster.get(), static_cast<int>(monster->monsterMaxHP));
	Employees().UpdateRoyalProgress(EmployeeManager::ROYAL_COMBAT, 1);
	if(game.IsMenuForgeActive(parent))
		game.GetSoundManager()->PlayHeroSound(hero, true);

	GiveExperience(monster->level, monster->monsterXP);
	const int ap = ReportGain(monster,
		parent->ModifyValueBySpecial(SpecialStyle::DUNGEON_ADD_MONSTER_AP, monster.get(), monster->monsterXP),
		AchievementReward::BONUS_MONSTER_RP, EventType::GAME_EVENT_MONSTER_DEFEATED);
	// The next of the stack is unhurt.
	if(monster->stackSize > 0)
		monster->monsterHP = monster->monsterMaxHP;
	if(monster->IsBoss())
		HonourBossKill(ap);
	Quests().TriggerDefeatEvent(hero, monster.get(), ap);
	Achievements().AddValue(AchievementType::DEFEAT_MONSTER, 1);
	if(ap > 0)
		parent->AddPlayerXP(ap);
}

int BuildingBehaviorDungeon::ReportGain(
		const std::shared_ptr<InventoryItemData> &item, float experience, AchievementReward bonus, EventType news) const {
	const int percent = Achievements().GetAchievementReward(bonus);
	auto gain = std::make_shared<ItemAPInformation>();
	gain->buildingData = Share(parent);
	gain->inventoryItemData = item;
	gain->apGained = static_cast<int>(experience + std::floor(experience * static_cast<float>(percent) / 100));
	GameEventManager::SendEvent(news, gain);
	return gain->apGained;
}

void BuildingBehaviorDungeon::GiveExperience(int monsterLevel, float monsterXP) {
	HeroData &hero = *parent->combatHeroData;
	float xp = static_cast<float>(monsterLevel * 20 + 20) + monsterXP * 0.2f;
	xp += xp * hero.xpBoost;
	hero.xpBoost = 0;
	if(hero.hasXpPotion) {
		Quests().TriggerConsumePotionsEvent(&hero);
		hero.hasXpPotion = false;
		xp *= 1 + std::min(static_cast<float>(hero.xpPotionLevel) / static_cast<float>(hero.level), 1.f);
		if(hero.missingXP > xp && Roll(0, 100) < 40)
			xp = hero.missingXP + 1;
	}
	hero.missingXP -= std::floor(xp);
	// Beginner's luck.
	const float match = static_cast<float>(monsterLevel) / static_cast<float>(hero.level);
	if(hero.missingXP > 0 && hero.monsterBeaten == 0 && match > 0.25f
			&& Roll(0, 100) < static_cast<int>(std::min(match - 0.25f, 0.8f) * 40) + 10)
		hero.missingXP = 0;
	if(hero.missingXP > 0)
		return;
	hero.Count(HeroNeed::TRAINING) = 1;
	hero.Strength(HeroNeed::TRAINING) = 0.9f + static_cast<float>(Roll(0, 10)) * 0.01f;
	hero.missingXP += static_cast<float>(150 + (hero.level - 1) * 100);
	++hero.level;
	parent->heroHasLevelUp |= Player().cityLevel >= FIRST_LEVEL_WITH_LEVEL_UPS;
}

void BuildingBehaviorDungeon::HonourBossKill(int ap) {
	InventoryItemData *boss = parent->combatMonsterData.get();
	if(Achievements().statueLevel > 0) {
		Achievements().AddHonorPoints(boss->level);
		Play(SFX::TREASURE_MEDIUM);
		if(Game().IsCityTabActive() && parent->building) {
			const Handle<HonorSpawn> fountain = PrefabFactory::Create<HonorSpawn>(PrefabFactory::HONOR_SPAWN);
			fountain->Create(parent->building->object, boss->level, 1, 1);
			fountain->object->SetParent(parent->building->object);
			fountain->object->SetPosition(0, parent->building->GetVisualHeight(), 0.1f);
		}
	}
	Hints().ShowBossDefeatHint(boss, ap);
	Play(SFX::BOOST_LVL_UP);
}

// Good armour takes half of a blow, better than his own level even more.
void BuildingBehaviorDungeon::MonsterStrikes() {
	HeroData &hero = *parent->combatHeroData;
	InventoryItemData &monster = *parent->combatMonsterData;
	const float blow =
		parent->ModifyValueBySpecial(SpecialStyle::DUNGEON_ADD_MONSTER_DAMAGE, &monster, monster.monsterDamage);
	const float protection =
		0.5f * static_cast<float>(hero.armorLevel) / static_cast<float>(std::max(hero.armorLevelMax, 1));
	hero.health = std::max(hero.health - std::max(blow * (1 - protection), 0.f), 0.f);
	MaybeDrink(hero, HeroNeed::HEALTH_POTION, hero.health, hero.maxHealth, hero.healthPotions);
	if(hero.health <= 0) {
		parent->heroDown = true;
		++monster.monsterKills;
	}
	++parent->combatCounter;
}
