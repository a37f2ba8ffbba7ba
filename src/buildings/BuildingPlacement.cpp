#include "buildings/BuildingManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingBehaviorArmorSmith.h"
#include "buildings/BuildingBehaviorCastle.h"
#include "buildings/BuildingBehaviorDungeon.h"
#include "buildings/BuildingBehaviorEmpty.h"
#include "buildings/BuildingBehaviorFarm.h"
#include "buildings/BuildingBehaviorMagicShop.h"
#include "buildings/BuildingBehaviorPotionShop.h"
#include "buildings/BuildingBehaviorStatue.h"
#include "buildings/BuildingBehaviorTavern.h"
#include "buildings/BuildingBehaviorTemple.h"
#include "buildings/BuildingBehaviorTrainer.h"
#include "buildings/BuildingBehaviorWeaponSmith.h"
#include "buildings/BuildingData.h"
#include "buildings/Special.h"
#include "buildings/SpecialFunction.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "town/CityMapManager.h"
#include "ui/hud/BottomBarManager.h"

#include <cmath>

// How a building comes to stand on the map.

// The pictures of some places need a little push to sit well between the streets.
static constexpr struct {
	int tileX, tileY;
	float dx, dy;
} PLACE_CORRECTIONS[] = {{3, 13, 0, 8}, {3, 22, 0, -12}, {6, 7, -8, 0}, {6, 10, -8, 0}, {6, 13, 0, 4}, {9, 22, -12, -12},
	{12, 13, 8, 0}, {12, 16, 12, 0}, {12, 22, -20, 16}, {12, 27, -8, 24}};

static constexpr struct {
	BuildingType type;
	float x, y, chainScale;
} LOCKS[] = {
	{BuildingType::POTION_SHOP, -4, 18, 0.725f},
	{BuildingType::ARMOR_SMITH, 0, 0, 0.65f},
	{BuildingType::TAVERN, 0, 0, 0.625f},
	{BuildingType::MAGIC_SHOP, 0, 18, 0.675f},
	{BuildingType::WEAPON_SMITH, 0, 0, 0.635f},
	{BuildingType::TRAINER, 0, 16, 0.65f},
	{BuildingType::TEMPLE, 0, -20, 0.75f},
};
static constexpr float DEFAULT_CHAIN_SCALE = 0.7f;

void BuildingManager::AddAllCityBuildingTypes(std::vector<BuildingType> &types) {
	using enum BuildingType;
	types.insert(types.end(), {POTION_SHOP, TAVERN, ARMOR_SMITH, WEAPON_SMITH, MAGIC_SHOP, TEMPLE, TRAINER, STATUE, CASTLE});
}

void BuildingManager::AddAllDungeonBuildingTypes(std::vector<BuildingType> &types) {
	using enum BuildingType;
	types.insert(types.end(), {DUNGEON_1, DUNGEON_2, DUNGEON_3, DUNGEON_4});
}

void BuildingManager::AddAllOutsideBuildingTypes(std::vector<BuildingType> &types) {
	using enum BuildingType;
	types.insert(types.end(), {GOBLIN_FARM, JUNK_FACTORY, GRAVEYARD, QUARRY, FIRE_PIT});
}

static std::unique_ptr<BuildingBehavior> MakeBehavior(BuildingType type) {
	using enum BuildingType;
	switch(type) {
		case POTION_SHOP: return std::make_unique<BuildingBehaviorPotionShop>();
		case ARMOR_SMITH: return std::make_unique<BuildingBehaviorArmorSmith>();
		case TAVERN: return std::make_unique<BuildingBehaviorTavern>();
		case MAGIC_SHOP: return std::make_unique<BuildingBehaviorMagicShop>();
		case WEAPON_SMITH: return std::make_unique<BuildingBehaviorWeaponSmith>();
		case TRAINER: return std::make_unique<BuildingBehaviorTrainer>();
		case TEMPLE: return std::make_unique<BuildingBehaviorTemple>();
		case DUNGEON_1:
		case DUNGEON_2:
		case DUNGEON_3:
		case DUNGEON_4: return std::make_unique<BuildingBehaviorDungeon>(type);
		case GOBLIN_FARM:
		case GRAVEYARD:
		case QUARRY:
		case FIRE_PIT:
		case JUNK_FACTORY: return std::make_unique<BuildingBehaviorFarm>(type);
		case CASTLE: return std::make_unique<BuildingBehaviorCastle>();
		case STATUE: return std::make_unique<BuildingBehaviorStatue>();
		case EMPTY_DUNGEON:
		case EMPTY_OUTSIDE: return std::make_unique<BuildingBehaviorEmpty>(type);
		// An unknown type, from a strange save, becomes an empty place.
		default: return std::make_unique<BuildingBehaviorEmpty>(EMPTY_CITY);
	}
}

void BuildingManager::AddBehaviorByType(BuildingData &bd, BuildingType type) {
	bd.SetBehavior(MakeBehavior(type));
}

std::shared_ptr<BuildingData> BuildingManager::CreateBuildingDataByType(BuildingType type) {
	auto bd = std::make_shared<BuildingData>();
	bd->bType = type;
	AddBehaviorByType(*bd, type);
	return bd;
}

Building *BuildingManager::CreateBuilding(float x, float y, BuildingType type, int slotID, bool instant) {
	const std::shared_ptr<BuildingData> bd = CreateBuildingDataByType(type);
	bd->uniqueID = currentUniqueBuildingIDCount++;
	bd->Init();
	bd->buildingSlotID = slotID;
	Building *building = CreateBuilding(x, y, bd.get(), instant);
	buildingList.push_back(bd);
	return building;
}

// A known slot decides the place; otherwise the place tells the slot.
Building *BuildingManager::CreateBuilding(float x, float y, BuildingData *bd, bool instant) {
	constexpr float TILE = CityMapManager::TILESIZE;
	const GameManager &game = Game();
	const CityMapManager &map = *game.GetCityMapManager();
	if(bd->buildingSlotID < 1)
		bd->buildingSlotID = map.GetBuildingSlotIDByPosition(x * TILE, y * TILE);
	else if(const CityMapManager::BuildingSlot slot = map.GetBuildingSlotBySlotID(bd->buildingSlotID);
			slot.slotID == bd->buildingSlotID) {
		x = std::trunc(slot.position.x / TILE);
		y = std::trunc(slot.position.y / TILE);
	}
	bd->SetPosition(x, y);
	bd->UpdateRoyalSpeedEffect();

	float dx = 0, dy = bd->offsetY;
	for(const auto &correction : PLACE_CORRECTIONS)
		if(correction.tileX == static_cast<int>(x) && correction.tileY == static_cast<int>(y)) {
			dx += correction.dx;
			dy += correction.dy;
		}
	const Handle<Building> building = PrefabFactory::Create<Building>(PrefabFactory::BUILDING);
	building->object->SetName("Building " + std::to_string(bd->buildingSlotID));
	bd->building = building;
	building->buildingData = Share(bd);
	building->Create(x * TILE + dx, y * TILE + dy, CityMapManager::GetObjectZOrder(y * TILE), instant);
	AddOverlays(*building);
	const BottomBarManager *tabs = game.GetBottomBarManager();
	building->SetVisible(!tabs || tabs->GetCurrentTab() == BottomBarManager::TAB_MY_CITY);
	if(!instant)
		ArmSpecialEvents(*bd);
	return building;
}

void BuildingManager::AddOverlays(Building &building) {
	const BuildingData &bd = *building.buildingData;
	if(bd.bGroup != BuildingGroup::CITY_BUILDING && bd.bGroup != BuildingGroup::DUNGEON && !IsFarm(bd.bGroup))
		return;
	building.CreateBuildingWarning();
	building.CreateBuildingXp();
	if(bd.bGroup == BuildingGroup::DUNGEON)
		building.CreateLockedForDungeon();
	if(!bd.IsShop())
		return;
	building.CreateBuildingGold();
	float x = 0, y = 0, chainScale = DEFAULT_CHAIN_SCALE;
	for(const auto &lock : LOCKS)
		if(lock.type == bd.bType) {
			x = lock.x;
			y = lock.y;
			chainScale = lock.chainScale;
		}
	building.CreateLockedForCityBuilding(x, y, chainScale);
}

// Events that were bought before are offered again.
void BuildingManager::ArmSpecialEvents(BuildingData &bd) {
	for(const std::shared_ptr<Special> &special : bd.specials)
		if(special && special->purchased && special->specialFunctions.front()->IsEvent())
			bd.ArmSpecialEvent();
}
