#include "buildings/BuildingManager.h"

#include "buildings/Building.h"
#include "buildings/BuildingBehavior.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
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

static void AddTypes(std::vector<BuildingType> &types, bool (*isWanted)(BuildingGroup)) {
	for(const BuildingTypeRow &row : GetBuildingTypeRows())
		if(isWanted(row.group))
			types.push_back(row.type);
}

void BuildingManager::AddAllCityBuildingTypes(std::vector<BuildingType> &types) {
	AddTypes(types, [](BuildingGroup group) { return group == BuildingGroup::CITY_BUILDING; });
}

void BuildingManager::AddAllDungeonBuildingTypes(std::vector<BuildingType> &types) {
	AddTypes(types, [](BuildingGroup group) { return group == BuildingGroup::DUNGEON; });
}

void BuildingManager::AddAllOutsideBuildingTypes(std::vector<BuildingType> &types) {
	AddTypes(types, IsFarm);
}

void BuildingManager::AddBehaviorByType(BuildingData &bd, BuildingType type) {
	bd.SetBehavior(GetBuildingTypeRow(type).makeBehavior());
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
	const BuildingTypeRow &type = GetBuildingTypeRow(bd.bType);
	building.CreateLockedForCityBuilding(type.chain.x, type.chain.y, type.chainScale);
}

// Events that were bought before are offered again.
void BuildingManager::ArmSpecialEvents(BuildingData &bd) {
	for(const std::shared_ptr<Special> &special : bd.specials)
		if(special && special->purchased && special->specialFunctions.front()->IsEvent())
			bd.ArmSpecialEvent();
}
