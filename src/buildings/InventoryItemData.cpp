#include "buildings/InventoryItemData.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/ItemKinds.h"
#include "buildings/ItemTable.h"
#include "employees/EmployeeData.h"
#include "employees/Skills.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"

#include <algorithm>
#include <iterator>
#include <limits>

// From level 26 on every item is worth far more: both tables go on with 20 and a fifth for each level.
static constexpr float PRICE_LEVEL_MULTIPLIER[] = {1.0f, 1.5f, 2.0f, 2.4f, 2.8f, 3.1f, 3.35f, 3.6f, 3.85f, 4.1f, 4.3f, 4.5f,
	4.7f, 4.9f, 5.1f, 5.25f, 5.4f, 5.55f, 5.7f, 5.85f, 6.0f, 6.1f, 6.2f, 6.3f, 6.4f};
static constexpr float AP_LEVEL_MULTIPLIER[] = {1.0f, 1.6f, 2.1f, 2.5f, 2.8f, 3.1f, 3.35f, 3.6f, 3.85f, 4.1f, 4.3f, 4.5f,
	4.7f, 4.9f, 5.1f, 5.25f, 5.4f, 5.55f, 5.7f, 5.85f, 6.0f, 6.1f, 6.2f, 6.3f, 6.4f};
static constexpr int MAX_ITEM_LEVEL = 60;
static constexpr float HP_PER_LEVEL = 0.75f, DAMAGE_PER_LEVEL = 0.25f;

static int Scaled(const float (&table)[25], float base, int level) {
	if(level <= 0)
		return static_cast<int>(base);
	level = std::min(level, MAX_ITEM_LEVEL);
	const float factor = level <= static_cast<int>(std::size(table)) ? table[level - 1]
		: 20.0f + 0.2f * static_cast<float>(level - 26);
	return static_cast<int>(factor * base);
}

int InventoryItemData::GetBasePrice(InventoryItem kind) {
	return GetItemConstants(kind).basePrice;
}

int InventoryItemData::GetPriceForLevel(InventoryItem kind, int itemLevel) {
	return Scaled(PRICE_LEVEL_MULTIPLIER, static_cast<float>(GetBasePrice(kind)), itemLevel);
}

int InventoryItemData::GetAPForLevel(float ap, int itemLevel) {
	return Scaled(AP_LEVEL_MULTIPLIER, ap, itemLevel);
}

void InventoryItemData::Create(InventoryItem kind, EmployeeData *producer, int newLevel, int newPrice, int id,
		int bonusStack) {
	const ItemConstants &constants = GetItemConstants(kind);
	uniqueID = id;
	inventoryItem = kind;
	producedBy = producer;
	if(producer) {
		producedIn = producer->workSpace;
		currentLocation = producer->workSpace;
		if(producedIn && bonusStack >= 0 && producedIn->bType == BuildingType::POTION_SHOP
				&& Buildings().HasSuperTraderPowerActive(Skills::SPECIAL_POTION_SERVICE))
			++bonusStack;
	}
	price = newPrice;
	level = newLevel;
	imageFileName = constants.image;
	stackSize = constants.stack + std::max(bonusStack, 0);
	isReady = false;
	productionTime = std::numeric_limits<float>::max();
	destructionChance = constants.destructionChance;
	drinkNeedChance = constants.drinkNeedChance;
	if(constants.monsterHP > 0)
		SetMonster(constants.monsterHP, constants.monsterAP, constants.monsterDamage, constants.ailment,
			constants.ailmentChance);
	if(constants.lootAP > 0)
		SetLoot(constants.lootAP);
}

void InventoryItemData::SetMonster(float hp, float xp, float damage, MonsterSpecialEffect effect, float chance) {
	const int scaledLevel = std::max(level, 1);
	const float steps = static_cast<float>(scaledLevel - 1);
	monsterHP = monsterMaxHP = hp + hp * HP_PER_LEVEL * steps;
	monsterDamage = damage + damage * DAMAGE_PER_LEVEL * steps;
	monsterXP = static_cast<float>(GetAPForLevel(xp, scaledLevel));
	monsterSpecialDamage = effect;
	monsterSpecialDamageChance = chance;
}

void InventoryItemData::SetLoot(float xp) {
	lootAP = static_cast<float>(GetAPForLevel(xp, level));
}

bool InventoryItemData::IsMonster() const {
	return IsMonsterKind(inventoryItem);
}

bool InventoryItemData::IsBoss() const {
	return IsBossKind(inventoryItem);
}

void InventoryItemData::CompleteData() {
	InventoryItemData fresh;
	fresh.Create(inventoryItem, producedBy, level, -1, -1, -1);
	imageFileName = fresh.imageFileName;
	price = GetPriceForLevel(inventoryItem, level);
	monsterMaxHP = std::max(fresh.monsterMaxHP, monsterHP);
	destructionChance = fresh.destructionChance;
	drinkNeedChance = fresh.drinkNeedChance;
	if(lootAP == 0)
		lootAP = fresh.lootAP;
}

// --- Names and descriptions

static std::string Line(const char *key, float value) {
	return GetText(key) + LocalizationManager::GetColon() + GetNumberText(static_cast<int>(value));
}

std::string InventoryItemData::GetItemName() const {
	const std::string &name = GetText(GetItemConstants(AsFresh(inventoryItem)).key);
	const bool hasLevel = isReady && inventoryItem != InventoryItem::UNICORN_FOOD;
	if(stackSize <= 1)
		return hasLevel ? LocalizationManager::WithLevel(name, level) : name;
	if(!hasLevel)
		return LocalizationManager::WithCount(name, stackSize);
	return Fill(Fill(Fill(GetText("NAME_COUNT_AND_LEVEL"), "$NUMBER1", stackSize), "$NUMBER2", level), "$NAME", name);
}

std::string InventoryItemData::GetItemDescription() const {
	const std::string key = GetItemConstants(inventoryItem).key;
	std::string text = GetText(key.empty() ? key : key + "_DESC");
	if(!isReady && level >= 1)
		return text + "\n\n" + GetText("INVENTORY_PRODUCTION_RUNNING");

	const bool isGoods = inventoryItem > InventoryItem::SALES_ITEM_START && inventoryItem < InventoryItem::END_CURE_USED;
	if(IsMonsterKind(inventoryItem)) {
		text += "\n\n";
		if(!isReady)
			text += GetText("INVENTORY_BASE_ATTRIBUTES_LVL_1") + LocalizationManager::GetColon() + "\n\n";
		text += Line("INVENTORY_HP", monsterMaxHP) + "\n" + Line("INVENTORY_DAMAGE", monsterDamage) + "\n"
			+ Line("INVENTORY_XP_AFTER_VICTORY", monsterXP);
	}
	if(isGoods)
		text += "\n\n" + Line(isReady ? "INVENTORY_PRICE" : "INVENTORY_BASE_VALUE_LVL_1",
			static_cast<float>(isReady ? price : GetBasePrice(inventoryItem))) + " " + GetText("INVENTORY_GOLD");
	if(IsLootKind(inventoryItem))
		text += "\n\n" + Line(isReady ? "INVENTORY_XP_AFTER_FINDING" : "INVENTORY_XP_BASE_VALUE", lootAP);
	if(isReady && inventoryItem == InventoryItem::UNICORN_FOOD)
		text += "\n\n" + GetText("UNICORN_FOOD_FULL");
	return text;
}
