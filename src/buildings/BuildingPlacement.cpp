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

void BuildingManager::AddBehaviorByType(BuildingData &building, BuildingType type) {
	building.SetBehavior(GetBuildingTypeRow(type).makeBehavior());
}

std::shared_ptr<BuildingData> BuildingManager::CreateBuildingDataByType(BuildingType type) {
	auto building = std::make_shared<BuildingData>();
	building->bType = type;
	AddBehaviorByType(*building, type);
	return building;
}

Building *BuildingManager::CreateBuilding(float x, float y, BuildingType type, int slotID, bool instant) {
	const std::shared_ptr<BuildingData> buildingData = CreateBuildingDataByType(type);
	buildingData->uniqueID = currentUniqueBuildingIDCount++;
	buildingData->Init();
	buildingData->buildingSlotID = slotID;
	Building *building = CreateBuilding(x, y, buildingData.get(), instant);
	buildingList.push_back(buildingData);
	return building;
}

// A known slot decides the place; otherwise the place tells the slot.
Building *BuildingManager::CreateBuilding(float x, float y, BuildingData *buildingData, bool instant) {
	constexpr float TILE = CityMapManager::TILESIZE;
	const GameManager &game = Game();
	const CityMapManager &map = *game.GetCityMapManager();
	if(buildingData->buildingSlotID < 1)
		buildingData->buildingSlotID = map.GetBuildingSlotIDByPosition(x * TILE, y * TILE);
	else if(const CityMapManager::BuildingSlot slot = map.GetBuildingSlotBySlotID(buildingData->buildingSlotID);
			slot.slotID == buildingData->buildingSlotID) {
		x = std::trunc(slot.position.x / TILE);
		y = std::trunc(slot.position.y / TILE);
	}
	buildingData->SetPosition(x, y);
	buildingData->UpdateRoyalSpeedEffect();

	float dx = 0, dy = buildingData->offsetY;
	for(const auto &correction : PLACE_CORRECTIONS)
		if(correction.tileX == static_cast<int>(x) && correction.tileY == static_cast<int>(y)) {
			dx += correction.dx;
			dy += correction.dy;
		}
	const Handle<Building> building = PrefabFactory::Create<Building>(PrefabFactory::BUILDING);
	building->object->SetName("Building " + std::to_string(buildingData->buildingSlotID));
	buildingData->building = building;
	building->buildingData = Share(buildingData);
	building->Create(x * TILE + dx, y * TILE + dy, CityMapManager::GetObjectZOrder(y * TILE), instant);
	AddOverlays(*building);
	const BottomBarManager *tabs = game.GetBottomBarManager();
	building->SetVisible(!tabs || tabs->GetCurrentTab() == BottomBarManager::TAB_MY_CITY);
	if(!instant)
		ArmSpecialEvents(*buildingData);
	return building;
}

void BuildingManager::AddOverlays(Building &building) {
	const BuildingData &buildingData = *building.buildingData;
	if(buildingData.bGroup != BuildingGroup::CITY_BUILDING && buildingData.bGroup != BuildingGroup::DUNGEON
			&& !IsFarm(buildingData.bGroup))
		return;
	building.CreateBuildingWarning();
	building.CreateBuildingXp();
	if(buildingData.bGroup == BuildingGroup::DUNGEON)
		building.CreateLockedForDungeon();
	if(!buildingData.IsShop())
		return;
	building.CreateBuildingGold();
	const BuildingTypeRow &type = GetBuildingTypeRow(buildingData.bType);
	building.CreateLockedForCityBuilding(type.chain.x, type.chain.y, type.chainScale);
}

// Events that were bought before are offered again.
void BuildingManager::ArmSpecialEvents(BuildingData &building) {
	for(const std::shared_ptr<Special> &special : building.specials)
		if(special && special->purchased && special->specialFunctions.front()->IsEvent())
			building.ArmSpecialEvent();
}
