#include "support/Town.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"

#include <vector>

// Some of its achievements are open, some still locked.
static constexpr int LEVEL_OF_STATUE = 3;
static constexpr int LEVEL_OF_FULL_TOWN = 30;

static EmployeeData *Staff(BuildingData &building, int slot) {
	EmployeeData *employee = Employees().GetFirstForBuilding(&building);
	if(!employee)
		return nullptr;
	if(!employee->employeeCollected)
		employee->AddCollected(1);
	building.ReplaceEmployee(employee, slot);
	return employee;
}

// Puts something that this employee can make into a building, ready at once.
static void Stock(BuildingData &building, EmployeeData &maker, int number) {
	std::vector<Skill *> skills;
	for(const std::shared_ptr<Skill> &skill : maker.skills)
		if(skill->skillKind == SkillKind::PRODUCE && skill->associatedItem != InventoryItem::NONE
				&& skill->associatedItem != InventoryItem::UNICORN_FOOD)
			skills.push_back(skill.get());
	if(skills.empty())
		return;
	BuildingManager &buildings = Buildings();
	const std::shared_ptr<InventoryItemData> item = buildings.CreateInventoryItem(
		maker.workSpace, &maker, skills[number % skills.size()], buildings.currentUniqueItemIDCount++);
	item->productionTime = 0;
	item->inProductionQueue = false;
	item->isReady = true;
	item->currentLocation = &building;
	building.AddItem(item.get());
}

static void InviteHeroes(int count) {
	HeroFactory factory;
	while(count-- > 0)
		Heroes().AddToSpawningQueue(factory.CreateHero().get());
}

void BuildShopTown() {
	BuildingData &shop = *Game().GetCityMapManager()->ReplaceBuilding(6, 10, BuildingType::POTION_SHOP);
	if(EmployeeData *maker = Staff(shop, 0))
		for(int i = 0; i < 2; ++i)
			Stock(shop, *maker, 0);
	InviteHeroes(3);
}

static void Fill(BuildingData &building) {
	building.level = building.bType == BuildingType::STATUE ? LEVEL_OF_STATUE : 10;
	building.inventorySlotsSize = building.inventorySlotsSizeMax;
	building.customerSlotsSize = building.customerSlotsSizeMax;
	building.employeeSlotsSize = building.employeesSlotsSizeMax;
	for(int slot = 0; slot < building.employeeSlotsSize; ++slot) {
		EmployeeData *maker = Staff(building, slot);
		for(int i = 0; maker && i < 5; ++i)
			Stock(building, *maker, i);
	}
}

// Dungeons get what the farms can make.
static void FillDungeon(BuildingData &dungeon, const std::vector<BuildingData *> &farms) {
	dungeon.inventorySlotsSize = dungeon.inventorySlotsSizeMax;
	dungeon.customerSlotsSize = dungeon.customerSlotsSizeMax;
	for(const BuildingData *farm : farms)
		for(const std::shared_ptr<EmployeeData> &maker : farm->employees)
			if(const int count = static_cast<int>(dungeon.inventoryList.size()); maker && count < dungeon.inventorySlotsSize)
				Stock(dungeon, *maker, count);
}

void BuildFullTown() {
	using enum BuildingType;
	// Row by row, four to a row.
	static constexpr BuildingType TOWN[] = {POTION_SHOP, TAVERN, ARMOR_SMITH, WEAPON_SMITH,
		MAGIC_SHOP, TEMPLE, TRAINER, CASTLE,
		POTION_SHOP, TAVERN, ARMOR_SMITH, WEAPON_SMITH,
		MAGIC_SHOP, TEMPLE, TRAINER, STATUE};
	static constexpr BuildingType OUTSIDE[] = {GOBLIN_FARM, GRAVEYARD, QUARRY, FIRE_PIT,
		JUNK_FACTORY, GOBLIN_FARM, GRAVEYARD, JUNK_FACTORY};
	PlayerData &player = Player();
	player.cityLevel = LEVEL_OF_FULL_TOWN;
	player.totalCityXPLong = PlayerData::GetTotalXPForLevel(LEVEL_OF_FULL_TOWN);
	player.AddGold(1'000'000);
	CityMapManager &map = *Game().GetCityMapManager();
	std::vector<BuildingData *> shops, farms;
	for(int i = 0; i < 16; ++i)
		shops.push_back(map.ReplaceBuilding(3 + i % 4 * 3, 7 + i / 4 * 3, TOWN[i]));
	for(int i = 0; i < 8; ++i)
		farms.push_back(map.ReplaceBuilding(3 + i % 4 * 3, 27 + i / 4 * 3, OUTSIDE[i]));
	for(const auto &group : {shops, farms})
		for(BuildingData *building : group)
			Fill(*building);
	for(const std::shared_ptr<BuildingData> &building : Buildings().buildingList)
		if(building->bGroup == BuildingGroup::DUNGEON)
			FillDungeon(*building, farms);
	Achievements().PlaceStatue();
	InviteHeroes(player.GetMaxHeroCount() - Heroes().GetHeroCount());
	GameEventManager::SendEvent(EventType::GAME_EVENT_LEVEL_UP);
}
