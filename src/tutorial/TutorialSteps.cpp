#include "tutorial/TutorialSteps.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "town/HeroManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

using enum TutorialPointerTarget;

// So many heroes keep the shops busy.
static constexpr int GOOD_BUSINESS = 4;

// Where something is made for the missions, and what they ask for there.
struct Workplace {
	BuildingType type;
	TutorialPointerTarget hire, produce, fill;
};

static constexpr Workplace WORKPLACES[] = {
	{BuildingType::POTION_SHOP, POINT_TO_POTION_SHOP_EMPLOYEE, POINT_TO_POTION_SHOP_PRODUCE,
		POINT_TO_POTION_SHOP_FILL_SLOTS},
	{BuildingType::TAVERN, POINT_TO_TAVERN_EMPLOYEE, POINT_TO_TAVERN_PRODUCE, POINT_TO_TAVERN_FILL_SLOTS},
	{BuildingType::GOBLIN_FARM, POINT_TO_MONSTER_FARM_EMPLOYEE, POINT_TO_MONSTER_FARM_PRODUCE,
		POINT_TO_MONSTER_FARM_FILL_SLOTS},
	{BuildingType::JUNK_FACTORY, POINT_TO_JUNK_FACTORY_EMPLOYEE, POINT_TO_JUNK_FACTORY_PRODUCE,
		POINT_TO_JUNK_FACTORY_FILL_SLOTS},
	{BuildingType::ARMOR_SMITH, POINT_TO_ARMOR_SMITH_EMPLOYEE, POINT_TO_ARMOR_SMITH_PRODUCE, POINT_TO_ARMOR_SMITH_PRODUCE},
};

static bool IsFull(const BuildingData &building) {
	return static_cast<int>(building.inventoryList.size()) >= building.inventorySlotsSize;
}

// The first building of the type, or better the first in which somebody works.
static BuildingData *FindWorkplace(BuildingType type) {
	BuildingData *found = nullptr;
	for(const std::shared_ptr<BuildingData> &building : Buildings().buildingList)
		if(building->bType == type && !building->isStored && (!found || (building->employees[0] && !found->employees[0])))
			found = building.get();
	return found;
}

static bool IsWanted(const InventoryItemData &item, const QuestTask &task) {
	return task.questTrigger == QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM
		? item.inventoryItem == InventoryItem::POTION_HEALTH && item.level > 1 : task.CheckItem(&item);
}

// Whether the orders that are running will bring all that is missing.
static bool IsEnoughOrdered(const BuildingData &building, const QuestTask &task) {
	int missing = std::max(task.GetMaxAmmount() - task.ammount, 1);
	for(const std::shared_ptr<InventoryItemData> &item : building.inventoryList)
		if(!item->isReady && IsWanted(*item, task))
			missing -= item->stackSize;
	return missing <= 0;
}

// Somebody has to work there first. When all is ordered, the player only has to wait.
static TutorialPointerTarget StepAt(const Workplace &workplace, const QuestTask &task) {
	const BuildingData *building = FindWorkplace(workplace.type);
	if(!building)
		return NONE;
	if(!building->employees[0])
		return workplace.hire;
	return IsFull(*building) || IsEnoughOrdered(*building, task) ? NONE : workplace.produce;
}

void TutorialSteps::MakeRoomForBetterPotion(const QuestTask &task) {
	BuildingData *shop = FindWorkplace(BuildingType::POTION_SHOP);
	if(!shop || !IsFull(*shop) || IsEnoughOrdered(*shop, task))
		return;
	const auto last = std::ranges::find_if(shop->inventoryList.rbegin(), shop->inventoryList.rend(),
		[](const auto &item) { return item->isReady && !item->reproduceMe; });
	if(last == shop->inventoryList.rend())
		return;
	shop->RemoveItem(last->get());
	GameEventManager::SendEvent(EventType::GAME_EVENT_INVENTORY_ITEM_REMOVED, shop);
}

static bool HasReadyItem(const std::vector<std::shared_ptr<InventoryItemData>> &items) {
	return std::ranges::any_of(items, [](const auto &item) { return item->isReady; });
}

// Monsters before loot. Where nothing is left to put in, more has to be made.
static TutorialPointerTarget StepAtDungeon(TutorialPointerTarget asked, const QuestTask &task) {
	const BuildingData *farm = FindWorkplace(BuildingType::GOBLIN_FARM), *factory =
		FindWorkplace(BuildingType::JUNK_FACTORY);
	if(IsFull(*Buildings().FindBuildingByType(BuildingType::DUNGEON_1)))
		return NONE;
	const bool hasMonsters = HasReadyItem(Player().monsterPool) || (farm && HasReadyItem(farm->inventoryList));
	if(asked != POINT_TO_DUNGEON_PLACE_JUNK && hasMonsters)
		return POINT_TO_DUNGEON_PLACE_MONSTER;
	if(asked != POINT_TO_DUNGEON_PLACE_MONSTER && factory && HasReadyItem(factory->inventoryList))
		return POINT_TO_DUNGEON_PLACE_JUNK;
	const BuildingType source = asked == POINT_TO_DUNGEON_PLACE_JUNK ? BuildingType::JUNK_FACTORY
		: BuildingType::GOBLIN_FARM;
	return StepAt(*std::ranges::find(WORKPLACES, source, &Workplace::type), task);
}

static bool CanPay(int gold) {
	return Player().GetGold() >= gold;
}

// Any building will do. The one that is open is best, unless only others are cheap enough.
static BuildingData *FindBuildingToImprove() {
	BuildingData *best = Game().GetMenuForgeBuilding();
	if(best && CanPay(best->GetBuyXPProgressPrice()))
		return best;
	best = nullptr;
	for(const Workplace &workplace : WORKPLACES)
		if(BuildingData *building = FindWorkplace(workplace.type);
				building && (!best || building->GetBuyXPProgressPrice() < best->GetBuyXPProgressPrice()))
			best = building;
	return best;
}

static bool CanImprove() {
	const BuildingData *building = FindBuildingToImprove();
	return building && CanPay(building->GetBuyXPProgressPrice());
}

// The story trains the first employee.
static bool CanTrain() {
	const EmployeeData *first = Employees().FindEmployeeById(0);
	return CanPay(first->GetPriceForUpgrade(0, 1));
}

// Without energy it would ask for diamonds. It may be on its way already.
static bool CanSendUnicorn() {
	const PlayerData &player = Player();
	return player.sendUnicorn > 0 || player.unicornFood > 0 || !player.unicornAvailable;
}

// Without heroes nothing is bought and nobody fights. Those on their way count already.
static bool NeedsHeroes(const QuestTask &task) {
	const HeroManager &heroes = Heroes();
	if(task.questKind == QuestKind::INVITE_HEROES)
		return task.ammount + std::ssize(heroes.spawningQueue) < task.GetMaxAmmount();
	const bool needsGold = task.questKind == QuestKind::SELL_GOLD
		|| (task.tutorialPointer == POINT_TO_IMPROVE_BUILDINGS && !CanImprove())
		|| (task.tutorialPointer == POINT_TO_EMPLOYEE_TAB && !CanTrain());
	return heroes.GetHeroCount() < (needsGold ? GOOD_BUSINESS : task.tutorialPointer == NONE ? 1 : 0);
}

// Gold comes by itself, as long as the heroes find something to buy.
static TutorialPointerTarget StepAtShops(const QuestTask &task) {
	for(const Workplace &shop : WORKPLACES) {
		const BuildingData *building = FindWorkplace(shop.type);
		if(building && building->IsShop() && building->IsStockLow())
			return StepAt(shop, task);
	}
	return NONE;
}

// Where nothing is asked of the player, the heroes do the rest. What they shall buy, fight or find may be missing.
static TutorialPointerTarget StepForHeroes(const QuestTask &task) {
	if(task.questItem == QuestItem::ALL_ARMORS)
		return POINT_TO_ARMOR_SMITH_PRODUCE;
	if(task.questKind == QuestKind::SELL_GOLD && task.questItem == QuestItem::ALL)
		return StepAtShops(task);
	const TutorialPointerTarget refill = task.questKind == QuestKind::DEFEAT_NUMBER ? POINT_TO_DUNGEON_PLACE_MONSTER
		: task.questKind == QuestKind::FIND_LOOT_NUMBER ? POINT_TO_DUNGEON_PLACE_JUNK : NONE;
	const auto &items = Buildings().FindBuildingByType(BuildingType::DUNGEON_1)->inventoryList;
	return std::ranges::any_of(items, [&](const auto &item) { return task.CheckItem(item.get()); }) ? NONE : refill;
}

static bool CanMakeBetterPotion(const EmployeeData &employee) {
	return std::ranges::any_of(employee.skills, [&](const std::shared_ptr<Skill> &skill) {
		return skill->associatedItem == InventoryItem::POTION_HEALTH
			&& employee.GetProductionSkillMaxLevel(skill->skillValue) > 1;
	});
}

// Somebody who is trained well enough has to brew it.
static TutorialPointerTarget StepForBetterPotion(const QuestTask &task) {
	const BuildingData *shop = FindWorkplace(BuildingType::POTION_SHOP);
	if(shop && shop->employees[0] && CanMakeBetterPotion(*shop->employees[0]))
		return StepAt(WORKPLACES[0], task);
	const auto &team = Employees().employeeList;
	const bool isAnybodyTrained = std::ranges::any_of(team, [](const auto &employee) {
		return employee->employeeCollected && CanMakeBetterPotion(*employee);
	});
	return isAnybodyTrained ? POINT_TO_POTION_SHOP_EMPLOYEE : POINT_TO_EMPLOYEE_TAB;
}

TutorialPointerTarget TutorialSteps::Next(const QuestTask &task) {
	const TutorialPointerTarget asked = task.questTrigger == QuestTrigger::TUTORIAL_BUILD_IMPROVED_ITEM
		? StepForBetterPotion(task)
		: NeedsHeroes(task) && CanSendUnicorn() ? POINT_TO_SEND_UNICORN
		: task.questKind == QuestKind::INVITE_HEROES ? NONE
		: task.tutorialPointer == NONE ? StepForHeroes(task) : task.tutorialPointer;
	switch(asked) {
		// Also while it is away: it waits until the player comes to the town and chooses.
		case POINT_TO_SEND_UNICORN: {
			const HUDManager &hud = *Game().GetHUDManager();
			return hud.unicornFetchStatus == HUDManager::UnicornFetchStatus::FULL ? NONE : asked;
		}
		case POINT_TO_DUNGEON_PLACE_MONSTER:
		case POINT_TO_DUNGEON_PLACE_JUNK:
		case POINT_TO_DUNGEON_FILL_SLOTS: return StepAtDungeon(asked, task);
		case POINT_TO_IMPROVE_BUILDINGS: return CanImprove() ? asked : StepAtShops(task);
		case POINT_TO_EMPLOYEE_TAB: return CanTrain() ? asked : StepAtShops(task);
		default: break;
	}
	for(const Workplace &workplace : WORKPLACES)
		if(asked == workplace.produce || asked == workplace.fill)
			return StepAt(workplace, task);
	return asked;
}

BuildingData *TutorialSteps::PlaceOf(TutorialPointerTarget step) {
	switch(step) {
		case POINT_TO_FREE_CITY_FIELD: return Buildings().GetFreeCitySpace();
		case POINT_TO_FREE_HIDDEN_FIELD: return Buildings().GetFreeOutsideSpace();
		case POINT_TO_DUNGEON_PLACE_MONSTER:
		case POINT_TO_DUNGEON_PLACE_JUNK:
		case POINT_TO_DUNGEON_EXPAND_INVENTORY: return Buildings().FindBuildingByType(BuildingType::DUNGEON_1);
		case POINT_TO_TAVERN_EXPAND_INVENTORY:
		case POINT_TO_TAVERN_EXPAND_CUSTOMER_SLOT: return FindWorkplace(BuildingType::TAVERN);
		case POINT_TO_IMPROVE_BUILDINGS: return FindBuildingToImprove();
		default: break;
	}
	for(const Workplace &workplace : WORKPLACES)
		if(step == workplace.hire || step == workplace.produce)
			return FindWorkplace(workplace.type);
	return nullptr;
}
