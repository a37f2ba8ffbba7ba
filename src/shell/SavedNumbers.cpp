#include "buildings/BuildingType.h"
#include "buildings/InventoryItem.h"
#include "employees/Skills.h"
#include "progress/AchievementTypes.h"
#include "progress/QuestTypes.h"
#include "shell/OfferType.h"
#include "town/HeroTypes.h"
#include "tutorial/HintType.h"
#include "tutorial/TutorialTypes.h"

// Save files hold these kinds as numbers. A new one goes to the end of its family, and takes over the last one's line; one in
// the middle would turn the goods, people and quests of every player into something else, so it doesn't compile.

#define LAST_IS(value, number) static_assert(static_cast<int>(value) == number, "Saves hold this number: leave it")

LAST_IS(InventoryItem::POTION_LOVE, 18);
LAST_IS(InventoryItem::FOOD_SNACK, 33);
LAST_IS(InventoryItem::DRINK_BOOZE, 43);
LAST_IS(InventoryItem::STAFF_LIGHTNING, 66);
LAST_IS(InventoryItem::STAFF_FIRE_CURSED, 74);
LAST_IS(InventoryItem::ARMOR_HEAVY_CURSED, 89);
LAST_IS(InventoryItem::MAGIC_AMULET, 102);
LAST_IS(InventoryItem::TRAIN_UNIVERSAL, 204);
LAST_IS(InventoryItem::CURE_BURN_USED, 225);
LAST_IS(InventoryItem::MONSTER_FIRE_DRAGON_IMPROVED, 255);
LAST_IS(InventoryItem::MONSTER_BOSS_GOLEM_ADVANCED, 276);
LAST_IS(InventoryItem::JUNK_GIFT, 309);
LAST_IS(MonsterSpecialEffect::BURN, 3);
LAST_IS(BuildingType::STATUE, 20);
LAST_IS(Skills::SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL, 100);
LAST_IS(Skills::ROYAL_FEMALE, 210);
LAST_IS(HeroClass::MAGE, 2);
LAST_IS(HeroNeed::AMULET, 15);
LAST_IS(AchievementType::COLLECT_LOOT, 2);
LAST_IS(AchievementType::SELL_TRAINING, 18);
LAST_IS(AchievementType::LEVEL_BUILDINGS, 40);
LAST_IS(AchievementType::TOTAL_UNICORN_CHESTS, 57);
LAST_IS(AchievementType::SPECIAL_DEMONIC_UNICORN, 75);
LAST_IS(QuestType::SUPER_TRADER_CHALLENGE, 4);
LAST_IS(QuestKind::SUPER_TRADER_COLLECT, 18);
LAST_IS(QuestTarget::CLASS_ARCHER, 9);
LAST_IS(QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM, 22);
LAST_IS(QuestItem::ALL_MAGIC_SHOP, 62);
LAST_IS(OfferType::OFFER_TYPE_DOUBLE_GOLD, 13);
LAST_IS(OfferType::OFFER_TYPE_UNICORN_FOOD, 20);
LAST_IS(UniqueOfferType::SUPER_EMPLOYEE_OFFER_ID_85, 28);
LAST_IS(TutorialEvent::TUTORIAL_EMPLOYEE_85, 52);
LAST_IS(TutorialCondition::TUTORIAL_CONDITION_EMPLOYEE_85, 15);
LAST_IS(TutorialPointerTarget::POINT_TO_ARMOR_SMITH_PRODUCE, 28);
LAST_IS(HintType::HINT_SAVE_FAILED, 51);

// Where another family has its place behind, the first must not grow into it.
static_assert(InventoryItem::POTION_END < InventoryItem::FOOD_START);
static_assert(InventoryItem::FOOD_END < InventoryItem::DRINK_START);
static_assert(InventoryItem::DRINK_END < InventoryItem::WEAPON_START);
static_assert(InventoryItem::STAFF_END < InventoryItem::WEAPON_SWORD_IMPROVED);
static_assert(InventoryItem::WEAPON_END < InventoryItem::ARMOR_START);
static_assert(InventoryItem::ARMOR_END < InventoryItem::MAGIC_START);
static_assert(InventoryItem::MAGIC_END < InventoryItem::SALES_ITEM_END);
static_assert(InventoryItem::END_TRAINING < InventoryItem::START_HEALER);
static_assert(InventoryItem::END_HEALER < InventoryItem::START_MONSTER);
static_assert(InventoryItem::END_FIRE < InventoryItem::START_BOSS);
static_assert(InventoryItem::END_BOSS < InventoryItem::END_MONSTER);
static_assert(InventoryItem::END_JUNK < InventoryItem::UNICORN_FOOD);
static_assert(Skills::SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL < Skills::ROYAL_UNICORN_TRAINING);
static_assert(OfferType::OFFER_TYPE_DOUBLE_GOLD < OfferType::OFFER_TYPE_UNICORN_FOOD);
static_assert(UniqueOfferType::SUPER_EMPLOYEE_OFFER_ID_85 < UniqueOfferType::NONE);
