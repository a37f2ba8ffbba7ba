#pragma once

#include "buildings/InventoryItem.h"
#include "engine/Record.h"

#include <string>

class BuildingData;
class EmployeeData;

// One stack of goods, one monster or one piece of loot, from the moment it is queued for production until it is used
// up.
class InventoryItemData : public Record {
public:
	// bonusStack comes from the producing skill; -1 keeps all bonuses away.
	void Create(InventoryItem kind, EmployeeData *producer, int newLevel, int newPrice, int id, int bonusStack = 0);
	void SetMonster(float hp, float xp, float damage, MonsterSpecialEffect effect, float chance);
	void SetLoot(float xp);
	bool IsMonster() const;
	bool IsBoss() const;
	std::string GetItemName() const;
	std::string GetItemDescription() const;
	// Fills in what a save doesn't hold.
	void CompleteData();

	static int GetBasePrice(InventoryItem kind);
	static int GetPriceForLevel(InventoryItem kind, int itemLevel);
	static int GetAPForLevel(float ap, int itemLevel);

	void UpdateProduction(float seconds);
	// Seconds left at the present speed.
	float GetProductionTime() const;
	float GetProductionSpeedModifier() const;
	void SetProductionTime(float time);
	static int GetUnicornFoodProductionTime(const EmployeeData *employee);

	// Identity of the item among all items.
	int uniqueID = 0;
	InventoryItem inventoryItem = InventoryItem::NONE;
	// Employee who produced it.
	Link<EmployeeData> producedBy;
	// Unique id of producedBy, filled before saving, for relinking (-1 when there is none).
	int producedByUniqueID = 0;
	// Building where it was produced: the producer's workplace at creation.
	Link<BuildingData> producedIn;
	// Unique id of producedIn (-1 when there is none).
	int producedInUniqueID = 0;
	// Building whose inventory holds it now.
	Link<BuildingData> currentLocation;
	// Unique id of currentLocation (-1 when there is none).
	int currentLocationUniqueID = 0;
	// Sale price of one unit in gold.
	int price = 0;
	// Item level: 1 or more for real items (the level tables cover 1 to 60).
	int level = 0;
	// Icon path relative to the graphics root.
	std::string imageFileName;
	// Remaining production seconds.
	float productionTime = 0;
	// Production finished: the item can be sold, fought with or moved.
	bool isReady = false;
	// An employee is producing it now.
	bool inProduction = false;
	// Waiting in its building's production queue.
	bool inProductionQueue = false;
	// Marked for removal (consumed or deleted).
	bool deleteMe = false;
	// The player deleted it.
	bool deletedByUser = false;
	// Units in the stack.
	int stackSize = 0;
	// Current hit points of a monster.
	float monsterHP = 0;
	// Full hit points of a monster.
	float monsterMaxHP = 0;
	// Experience that a victory over it brings.
	float monsterXP = 0;
	// Damage of one monster hit.
	float monsterDamage = 0;
	// Ailment that a hit can inflict.
	MonsterSpecialEffect monsterSpecialDamage = MonsterSpecialEffect::NONE;
	// Chance (0 to 1) that a hit inflicts the ailment.
	float monsterSpecialDamageChance = 0;
	// Heroes this monster has knocked out in fights (shown by the boss-defeat hint).
	int monsterKills = 0;
	// Experience points the player gains when a hero finds this loot.
	float lootAP = 0;
	// Chance (0 to 1) that a weapon or armour bought from this stack breaks in a dungeon fight.
	float destructionChance = 0;
	// Chance (0 to 1) that drinking a potion in a fight gives the hero a drink need.
	float drinkNeedChance = 0;
	// The item is flagged for automatic re-production when it leaves the inventory.
	bool reproduceMe = false;
	// Set when the kind of an item changes in place (a cure turning into its used form).
	bool requestVisualUpdate = false;
};
