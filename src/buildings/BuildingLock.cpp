#include "buildings/BuildingLock.h"

#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

static constexpr float SPEED = 5;
static constexpr float HALF_HEIGHT = 112;
static constexpr float LEVEL_SIZE = 38;
enum { LOCK, SIGN };

void BuildingLock::AddLock(BuildingData *building, float chainScale, float chainX, float chainY) {
	buildingData = building;
	lock = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
	lock->Create("GFX/HUD/icon_dungeon_lock");
	lock->object->SetParent(object);
	Elements::AddSprite(object, "GFX/HUD/icon_dungeon_chain", {-chainX, chainY, 0.1f}, chainScale);
	Elements::AddSprite(object, "GFX/HUD/icon_dungeon_chain", {chainX, chainY, 0.1f})->SetScale(-chainScale, chainScale, 1);
	SetStatus(IsLocked());
}

void BuildingLock::CreateForDungeon(BuildingData *building) {
	AddLock(building, 0.7f, 50.4f, 28);
	object->SetPosition(0, HALF_HEIGHT - 6, -0.2f);
	lock->AddVariation("GFX/HUD/icon_dungeon_sign");
	if(Player().cityLevel >= building->minLevel)
		return;
	lock->SetVariation(SIGN);
	levelNumber = Elements::AddText(object, std::to_string(building->minLevel), {0, 0, -0.1f},
		{.size = LEVEL_SIZE, .alignment = TextAlignment::CENTER, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
}

void BuildingLock::CreateForCityBuilding(BuildingData *building, float offsetX, float offsetY, float chainScale) {
	AddLock(building, chainScale, 72 * chainScale, 40 * chainScale);
	object->SetPosition(offsetX, offsetY + HALF_HEIGHT, -0.2f);
}

bool BuildingLock::IsLocked() const {
	return buildingData->isClosed || Player().cityLevel < buildingData->minLevel;
}

void BuildingLock::SetStatus(float newStatus) {
	status = newStatus;
	object->SetScale(status, status, 1);
}

void BuildingLock::Update(float seconds) {
	Behaviour::Update(seconds);
	if(levelNumber && Player().cityLevel >= buildingData->minLevel) {
		lock->SetVariation(LOCK);
		levelNumber->Destroy();
	}
	const float target = IsLocked() ? 1 : 0;
	if(status != target)
		SetStatus(Approach(status, target, SPEED * seconds));
}
