#include "town/HeroManager.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/BuildingTypeData.h"
#include "engine/Chance.h"
#include "shell/Game.h"
#include "town/CityMapManager.h"
#include "town/HeroData.h"
#include "town/HeroUnit.h"
#include "town/NpcData.h"

#include <cmath>

// Where heroes go, and how they find the way: always straight on to the next crossing.

static constexpr int MAIN_STREET = CityMapManager::MAIN_STREET;
static constexpr int ENTER_ROW = CityMapManager::HERO_ENTER_Y, DUNGEON_ROW = CityMapManager::HERO_DUNGEON_Y;
static constexpr float SECONDS_OF_FAREWELL = 4;

static const CityMapManager &Map() {
	return *Game().GetCityMapManager();
}

static bool IsStreet(int x, int y) {
	return Map().IsStreet(x, y);
}

void HeroManager::FindDestination(NpcData *npc) {
	npc->destinationPosition = Map().PickStreet(true);
}

void HeroManager::FindDestination(HeroData *hero) {
	hero->UpdateNeedsByGoldCheck();
	if(hero->requestLeaveCity && hero->requestLeaveCityCountdown <= 0) {
		hero->preDestinationPosition = {MAIN_STREET, ENTER_ROW};
		hero->hasPreDestinationPosition = true;
		hero->leaveCity = true;
		hero->destinationPosition = {static_cast<float>(Map().sizeX + 1), ENTER_ROW};
		hero->destinationBuilding = nullptr;
		return;
	}
	BuildingData *building = Buildings().FindBuildingForHero(hero);
	hero->destinationBuilding = building;
	if(!building) {
		hero->destinationPosition = Map().PickStreet(true);
		return;
	}
	// The lanes at both ends of the town are reached by the main street.
	const float x = std::trunc(building->positionX), street = std::trunc(building->positionY) - 1;
	if(x != MAIN_STREET && (street == DUNGEON_ROW || street == ENTER_ROW)) {
		hero->preDestinationPosition = {MAIN_STREET, street};
		hero->hasPreDestinationPosition = true;
	}
	hero->destinationPosition = {x - 0.5f, street};
	if(const auto wish = GetBuildingTypeRow(building->bType).wish)
		hero->RequestEmote(wish(hero), true);
}

// --- The way

// The next place to stop at in one direction, if there is a street that way.
static bool FindWaypoint(Vector2 from, Vector2 target, int direction, Vector2 &wayPoint) {
	const int x = static_cast<int>(from.x), y = static_cast<int>(from.y);
	const int sizeX = Map().sizeX, sizeY = Map().sizeY;
	if(direction == HeroUnit::DOWN || direction == HeroUnit::UP) {
		if(from.x < 0 || from.x > static_cast<float>(sizeX - 1))
			return false;
		const int step = direction == HeroUnit::UP ? 1 : -1;
		for(int row = y + step; row >= 0 && row < sizeY; row += step) {
			if(from.x == target.x && static_cast<float>(row) == target.y) {
				wayPoint = target;
				return true;
			}
			if(!IsStreet(x, row))
				return false;
			if(IsStreet(x - 1, row) || IsStreet(x + 1, row)) {
				wayPoint = {from.x, static_cast<float>(row)};
				return true;
			}
		}
		return false;
	}
	if(from.y < 0 || from.y > static_cast<float>(sizeY - 1))
		return false;
	const int step = direction == HeroUnit::RIGHT ? 1 : -1;
	for(int column = x + step; column >= 0 && column < sizeX; column += step) {
		const float ahead = (target.x - static_cast<float>(column)) * static_cast<float>(step);
		if(from.y == target.y && ahead >= 0 && ahead < 1) {
			wayPoint = target;
			return true;
		}
		if(!IsStreet(column, y))
			return false;
		if(IsStreet(column, y - 1) || IsStreet(column, y + 1)) {
			wayPoint = {static_cast<float>(column), from.y};
			return true;
		}
	}
	return false;
}

static bool LeadsTowards(Vector2 from, Vector2 target, int direction) {
	switch(direction) {
		case HeroUnit::DOWN: return from.y > target.y;
		case HeroUnit::UP: return from.y < target.y;
		case HeroUnit::RIGHT: return from.x < target.x;
		default: return from.x > target.x;
	}
}

// Towards the target along the longer side if that can be; otherwise any way on.
template <class T> static void ChooseWay(T &walker, Vector2 from, Vector2 target, bool isOnExitLane) {
	if(isOnExitLane) {
		walker.nextWayPoint = target;
		walker.unit->SetDirection(HeroUnit::RIGHT);
		return;
	}
	for(const bool isDetour : {false, true}) {
		const int dice = Chance::Rules().Range(0, 4);
		const float aside = std::abs(from.x - target.x), along = std::abs(from.y - target.y);
		const int first = aside > along ? HeroUnit::RIGHT : aside < along ? HeroUnit::DOWN : dice;
		for(int i = 0; i < 4; ++i) {
			const int direction = (first + i) % 4;
			if((isDetour || LeadsTowards(from, target, direction))
					&& FindWaypoint(from, target, direction, walker.nextWayPoint)) {
				walker.unit->SetDirection(direction);
				return;
			}
		}
	}
}

template <class T> static Vector2 PlaceOf(const T &walker) {
	constexpr float TILE = CityMapManager::TILESIZE;
	return {(walker.unit->GetPositionX() - TILE / 2) / TILE, (walker.unit->GetPositionY() - TILE / 2) / TILE};
}

template <class T> static Vector2 TargetOf(const T &walker) {
	return walker.hasPreDestinationPosition ? walker.preDestinationPosition : walker.destinationPosition;
}

static bool IsClose(Vector2 a, Vector2 b) {
	return (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y) < 0.1f;
}

void HeroManager::UpdateWaypoint(HeroData *hero) {
	if(!hero->unit)
		return;
	const std::shared_ptr<HeroData> walker = Share(hero);
	const Vector2 place = PlaceOf(*hero);
	if(IsClose(place, TargetOf(*hero))) {
		DestinationReached(hero);
		// He may have gone home, or in.
		if(!hero->unit || hero->inBuilding)
			return;
	}
	ChooseWay(*hero, place, TargetOf(*hero), hero->leaveCity && !hero->hasPreDestinationPosition && place.y == ENTER_ROW);
}

void HeroManager::UpdateWaypoint(NpcData *npc) {
	if(!npc->unit)
		return;
	const Vector2 place = PlaceOf(*npc);
	if(IsClose(place, TargetOf(*npc))) {
		if(!npc->hasPreDestinationPosition)
			FindDestination(npc);
		npc->hasPreDestinationPosition = false;
	}
	ChooseWay(*npc, place, TargetOf(*npc), false);
}

void HeroManager::DestinationReached(HeroData *hero) {
	if(hero->hasPreDestinationPosition) {
		hero->hasPreDestinationPosition = false;
		if(!hero->leaveCity)
			return;
		if(hero->unit)
			hero->unit->ProlongEmote(SECONDS_OF_FAREWELL);
		CheckLeaveVillageCondition(hero);
		return;
	}
	BuildingData *building = hero->destinationBuilding;
	if(building && !building->isClosed && !building->isStored)
		building->CustomerArrived(hero);
	else if(!building && hero->leaveCity)
		SeeOff(hero);
	else
		FindDestination(hero);
}
