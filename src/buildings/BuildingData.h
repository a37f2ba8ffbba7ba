#pragma once

#include "buildings/BuildingType.h"
#include "buildings/MenuElement.h"
#include "buildings/SpecialStyle.h"
#include "engine/Handle.h"
#include "engine/Record.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

class Building;
class BuildingBehavior;
class EmployeeData;
class HeroData;
class InventoryItemData;
class Skill;
class Special;
enum class Skills;

// One building slot of the town and what stands on it: customers, staff, goods, specials, and a dungeon's running
// fight.
class BuildingData : public Record {
public:
	static constexpr int BAD_SERVICE_WARN_LIMIT = 3;
	static constexpr int SPECIAL_SLOTS_MAX = 5;
	static constexpr int EMPLOYEE_SLOTS_MAX = 3;
	static constexpr int EMPLOYEE_SLOTS_CASTLE_ADDITIONAL = 2;
	static constexpr int BUILDING_BONUS_BASE_LEVEL = 10;
	// One bit for each dungeon that a farm refills.
	static constexpr int AUTO_MOVE_DUNGEON1 = 1;
	static constexpr int AUTO_MOVE_DUNGEON2 = 2;
	static constexpr int AUTO_MOVE_DUNGEON3 = 4;
	static constexpr int AUTO_MOVE_DUNGEON4 = 8;

	BuildingData();
	~BuildingData() override;

	// --- What it is
	void SetBehavior(std::unique_ptr<BuildingBehavior> newBehavior);
	// Prepares a new building.
	void Init();
	// Slot tables and prices, by the type's factors for prices and for production time.
	void SetDefaultData(float prices, float times);
	void SetPosition(float x, float y);
	void SetMinLevel(int newMinLevel, int priority = 0);
	std::string GetBuildingName() const;
	static const std::string &GetTypeName(BuildingType type);
	std::string GetBuildingDescription() const;
	// The statue has several looks.
	std::string GetPictureName() const;
	// It sells to heroes, and can be closed.
	bool IsShop() const;

	// --- Passed on to the behaviour of its type
	void Update(float seconds);
	bool ServiceCustomer(HeroData *hero);
	void CheckWarning();
	void AddItem(InventoryItemData *item);
	void RemoveItem(InventoryItemData *item);
	float GetValueForHero(HeroData *hero);

	// --- Experience
	int GetXPForLevel(int forLevel) const;
	int GetCurrentLevelXP() const { return levelXP; }
	int GetCurrentLevelMaxXP() const { return GetXPForLevel(level); }
	// A tenth of the level's experience can be bought for as much gold.
	int GetBuyXPProgressPrice() const { return GetCurrentLevelMaxXP() / 10; }
	int GetBuyXPProgressValue() const { return GetCurrentLevelMaxXP() / 10; }
	int GainXP(int xp);
	void AddPlayerXP(int xp);
	void UpdateMaxCombatTime();

	// --- Customers and sales
	void CustomerArrived(HeroData *hero);
	void ReleaseCustomers(HeroData *hero);
	void ReleaseRejectedCustomers(HeroData *hero);
	void RemoveAllCustomers();
	// Forgets the running fight: the hero has left, by whatever way.
	void EndCombat();
	void SellItemToHero(HeroData *hero, InventoryItemData *item, float salesBonus = 0);
	// Waits on the building while the town is on screen, else goes to the player.
	void AddGold(int gold);
	float GetServiceSpeedModifier() const;
	void SpawnCats(int wanted = 0);

	// --- Inventory
	void AddInventoryItem(InventoryItemData *item);
	InventoryItemData *FindItemByID(int id) const;
	void RemoveInventoryItem(InventoryItemData *itemData);
	void RemoveAllItems();
	// Few goods for the size of the building.
	bool IsStockLow() const;
	int GetReproductionSlots() const;
	// The dungeons that it can fill, as bits like those of automoveFlags.
	int GetAvailableDungeons() const;
	// None for other buildings.
	static int GetDungeonBit(BuildingType dungeon);
	void ToggleAutoMove(BuildingType dungeon);
	// Switches all off, or all that it can fill on.
	void ToggleAllAutoMove();
	void IncreaseDeleteBorder() { deleteBorder = (deleteBorder + 1) % 26; }
	void DecreaseDeleteBorder() { deleteBorder = (deleteBorder + 25) % 26; }
	void DeleteAllDeleteBorderItems();

	// --- Staff
	void ReplaceEmployee(EmployeeData *employee, int slot);
	void RemoveAllEmployees();
	// Recounts the bonuses, after switching a service skill if one is given.
	void UpdateServiceSkillBonus(EmployeeData *employeeData, const Skill *skill);
	void RemoveRoyalEmployee(EmployeeData *employee);
	EmployeeData *FindEmployeeByID(int id) const;
	// Somebody legendary with that special skill works here.
	bool HasLegendarySkill(Skills skill) const;
	void UpdateRoyalSpeedEffect();
	// A royal employee has come, gone or risen.
	static void UpdateTownAfterRoyalChange(int employeeID);

	// --- Specials
	float ModifyValueBySpecial(SpecialStyle style, const InventoryItemData *item, float value) const;
	int GetModifiedSpecialCooldown() const;
	// The event of a bought special can be fired after a short while.
	void ArmSpecialEvent();

	// Unique building id, given from the building manager's counter at creation.
	int uniqueID = 0;
	// The placed map object.
	Handle<Building> building;
	// Group, set by the behaviour's Init.
	BuildingGroup bGroup = BuildingGroup::NONE;
	// Type, set at creation and again by the behaviour's Init.
	BuildingType bType = BuildingType::EMPTY_CITY;
	// Gold earned by sales and held on the building until the player collects it.
	int cachedGold = 0;
	// Building level 1..20.
	int level = 0;
	// XP gathered within the current level.
	int levelXP = 0;
	// City level needed to build this type.
	int minLevel = 0;
	// Order among free slots of equal minLevel.
	int minLevelPrio = 0;
	// Gold price to build: priceMultiplier × 1000, truncated (the dungeons double it afterwards).
	int purchasePrice = 0;
	// Per-type factor of slot prices, purchase price and XP curve.
	float priceMultiplier = 0;
	float levelUpValue = 0;
	float goldToPlayerXPMultiplier = 0;
	// Inventory slots owned.
	int inventorySlotsSize = 0;
	// Customer slots owned.
	int customerSlotsSize = 0;
	// Employee slots opened.
	int employeeSlotsSize = 0;
	int inventorySlotsSizeMax = 0;
	int customerSlotsSizeMax = 0;
	int specialSlotsSizeMax = 0;
	// Reproduction slots owned.
	int reproductionSlots = 0;
	// Inventory items currently flagged for reproduction.
	int reproductionSlotsUsed = 0;
	// Set once the player has used a reproduction slot here.
	bool hasReproductionSlotUsed = false;
	// Building level needed to buy inventory slot n (index = slots owned).
	std::array<int, 20> inventorySlotsAvailableLevelLookUp{};
	// Same for customer slots.
	std::array<int, 10> customerSlotsAvailableLevelLookUp{};
	// Same for employee slots.
	std::array<int, EMPLOYEE_SLOTS_MAX> employeeSlotsAvailableLevelLookUp{};
	// Building level needed for special n.
	std::array<int, SPECIAL_SLOTS_MAX> specialSlotsAvailableLevelLookUp{};
	// Length of employees: the behaviour's GetMaxEmployeeSlots (3; the castle 5).
	int employeesSlotsSizeMax = 0;
	// Gold price of inventory slot n, already times priceMultiplier.
	std::array<int, 20> inventorySlotsAvailablePriceLookUp{};
	// Gold price of customer slot n.
	std::array<int, 10> customerSlotsAvailablePriceLookUp{};
	// Gold price of employee slot n.
	std::array<int, EMPLOYEE_SLOTS_MAX> employeeSlotsAvailablePriceLookUp{};
	// Gold price of special n.
	std::array<int, SPECIAL_SLOTS_MAX> specialSlotsAvailablePriceLookUp{};
	// Heroes inside, in arrival order, at most customerSlotsSize.
	std::vector<std::shared_ptr<HeroData>> customers;
	// Hero ids of customers, filled before saving.
	std::vector<int> customersUniqueID;
	// Heroes turned away and not yet sent on.
	std::vector<std::shared_ptr<HeroData>> rejected;
	// Hero ids of rejected.
	std::vector<int> rejectedUniqueID;
	// The hero being served, or none.
	std::shared_ptr<HeroData> currentCustomer;
	// Its id, -1 for none.
	int currentCustomerUniqueID = 0;
	int maxCustomers = 0;
	// One entry per employee slot, empty entries for free slots.
	std::vector<std::shared_ptr<EmployeeData>> employees;
	// Employee id per slot, -1 for an empty slot.
	std::vector<int> employeesUniqueIDs;
	// The building's items in inventory order, ready ones and those in production (items are saved inline).
	std::vector<std::shared_ptr<InventoryItemData>> inventoryList;
	// The five specials, built by the behaviour's Init.
	std::array<std::shared_ptr<Special>, SPECIAL_SLOTS_MAX> specials;
	// Whether special n is bought.
	std::array<bool, SPECIAL_SLOTS_MAX> specialPurchased{};
	// The chosen effect of special n.
	std::array<int, SPECIAL_SLOTS_MAX> specialFunctionSelected{};
	// Sales left before the event special can be activated again.
	int specialFunctionCooldown = 0;
	// The cooldown that an activation sets.
	int specialFunctionMaxCooldown = 0;
	// The sections of this building's menu in display order.
	std::vector<MenuElement> menuElementList;
	// Seconds one customer is served.
	float maxServiceTime = 5;
	// Countdown of the current service.
	float currentServiceTime = 0;
	// A customer is being served.
	bool inService = false;
	// Sales bonus of the active service skills, as a fraction.
	float currentServiceMoneyBonus = 0;
	// Service-speed bonus of the active service skills, as a fraction.
	float currentServiceCustomerSpeedBonus = 0;
	// Production-speed bonus of the active service skills, as a fraction.
	float currentServiceProductionSpeedBonus = 0;
	// Sprite name of the building.
	std::string gfxFileNameUnlocked;
	// Sprite of the dust puffs shown while producing.
	std::string cloudFxFileName;
	// Number of puff sprite variations.
	int cloudFxVariations = 0;
	// Whether puffs are shown.
	bool cloudFxSpawnEnabled = false;
	// The last service attempt sold nothing.
	bool noServiceDone = false;
	// Service attempts in a row without a sale.
	int noServiceCounter = 0;
	// The sale attempt of the current service has run.
	bool serviceTried = false;
	// The leaving countdown of the current customer has started.
	bool startedVisualRemoveCustomer = false;
	// Some employee produced during the last step (drives animations).
	bool isProducing = false;
	// Factor on the production time of every item made here (written again by SetDefaultData).
	float productionTimeMultiplier = 0;
	// The building is in storage: not on the map, no customers, employees or items.
	bool isStored = false;
	// The player has closed the building: arriving heroes are turned away.
	bool isClosed = false;
	// Boss monsters in a dungeon's inventory.
	int bossCount = 0;
	// Map column of the slot in tiles (0 while stored).
	float positionX = 0;
	// Map row of the slot in tiles (0 while stored).
	float positionY = 0;
	// Vertical drawing offset in pixels, set per type.
	float offsetY = 0;
	// Id of the map slot that the building occupies.
	int buildingSlotID = 0;
	// Scroll position of this building's menu, restored when it is opened again.
	float lastScrollPositionY = 0;
	// Sum of the selected production-time specials.
	float specialEffectProuctionSpeed = 0;
	// Sum of the selected service-time specials.
	float specialEffectServiceSpeed = 0;
	// Dungeon: the hero fighting.
	std::shared_ptr<HeroData> combatHeroData;
	// Its id, -1 for none.
	int combatHeroDataUniqueID = 0;
	// Dungeon: the monster fighting.
	std::shared_ptr<InventoryItemData> combatMonsterData;
	int combatMonsterDataUniqueID = 0;
	// Dungeon: the loot being taken.
	std::shared_ptr<InventoryItemData> combatLootData;
	int combatLootDataUniqueID = 0;
	// Outcome flags of the running fight.
	bool monsterKilled = false;
	bool monsterAttacked = false;
	bool monsterLooted = false;
	bool heroDown = false;
	bool heroLostWeapon = false;
	bool heroLostArmor = false;
	bool heroNeedsTemple = false;
	bool heroHasLevelUp = false;
	// Rounds of the current fight.
	int combatCounter = 0;
	// Time within the current fight phase.
	float combatTimer = 0;
	// Length of one fight phase.
	float maxCombatTime = 0;
	// Damage of the current fight.
	int damageTaken = 0;
	int damageMade = 0;
	// Phase of the current fight, 0 to 5.
	int combatPhase = 0;
	std::unique_ptr<BuildingBehavior> behavior;
	// Service-speed effect of the royal service employee, as a fraction.
	float royalSpeedEffect = 0;
	// Farms and the junk factory.
	int automoveFlags = 0;
	// 0..25: the level up to which the delete-items dialog deletes.
	int deleteBorder = 0;

private:
	void LeaveWorkplace(EmployeeData *employee);
	void StartRoyalEmployee(EmployeeData *employee, int cats);
	void FreeReproductionSlot(InventoryItemData *item);
	void RefillDungeon(const InventoryItemData &removed);
	void LevelUp();
};
