#include "buildings/Building.h"

#include "buildings/BuildingAnimationOverlay.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingGold.h"
#include "buildings/BuildingLock.h"
#include "buildings/BuildingSpecialActivate.h"
#include "buildings/BuildingTypeData.h"
#include "buildings/BuildingWarning.h"
#include "buildings/BuildingXp.h"
#include "buildings/CloudFX.h"
#include "buildings/ConstructionSite.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "town/CityMapManager.h"
#include "tutorial/TutorialPointer.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ShinyFX.h"

#include <algorithm>
#include <cmath>

// How a building looks, and what it does in each frame.

static const TemplateOf<Building> TEMPLATE(PrefabFactory::BUILDING);

static constexpr float GOLD_TRANSFER_START_TIMER = 0.3f;
static constexpr float LONG_PRESS = 0.6f;
static constexpr float PRESSED_SCALE = 0.95f;
static constexpr float POINTER_GROWTH = 2;

static SceneObject *MapLayer() {
	return Game().GetCityMapManager()->GetCityMapLayer();
}

static std::string PicturePath(const std::string &name) {
	return GameManager::WINTER_MAP ? "GFX/Buildings/winter/" + name + "_snow" : "GFX/Buildings/common/" + name;
}

float Building::GetVisualHeight() const {
	return 2 * CityMapManager::TILESIZE;
}

void Building::Create(float x, float y, float z, bool instant) {
	UpdateBuildingGFX();
	object->SetParent(MapLayer());
	object->SetPosition(x, y, z);
	AddDecorations();
	if(instant)
		return;
	object->SetScale(0, 0, 1);
	constructionSite = SceneObject::Create("ConstructionSite")->Add<ConstructionSite>();
	constructionSite->object->SetParent(MapLayer());
	constructionSite->object->SetPosition(x, y, z);
	constructionSite->Create(GetRuinPath());
	Play(SFX::STONE_RAIN);
}

// Neighbouring ruins differ.
int Building::GetRuinVariation() const {
	const int slot = buildingData->buildingSlotID;
	return buildingData->bType == BuildingType::EMPTY_CITY ? (slot + slot / 4) % 4 + 1 : slot % 3 + 2;
}

std::string Building::GetRuinPath() const {
	return PicturePath("objects_buildings_ruins_" + std::to_string(GetRuinVariation()));
}

void Building::UpdateBuildingGFX() {
	const bool isRuin = buildingData->bGroup == BuildingGroup::EMPTY;
	const std::string path = isRuin ? GetRuinPath() : PicturePath(buildingData->GetPictureName());
	object->GetSprite().SetPicture(SpriteResourceManager::Load(path));
}

void Building::AddDecorations() {
	if(!GetBuildingTypeRow(buildingData->bType).animation.strips.empty()) {
		buildingAnimationOverlay = PrefabFactory::Create<BuildingAnimationOverlay>(PrefabFactory::BUILDING_ANIMATION_OVERLAY);
		buildingAnimationOverlay->object->SetParent(object);
		// Before the walls, but behind gold, warning and lock.
		buildingAnimationOverlay->object->SetPosition(0, 0, -0.02f);
		buildingAnimationOverlay->Create(buildingData.get());
	}
	if(buildingData->bType == BuildingType::EMPTY_OUTSIDE)
		AddGround("GFX/Buildings/common/objects_buildings_Ruins_ground", {0, 10, 0.2f}, 0.75f, 0.5f);
	if(buildingData->bType == BuildingType::GRAVEYARD)
		AddGround(PicturePath("objects_buildings_Friedhof_ground"), {0, 0, 0.2f}, 1, 1);
}

void Building::AddGround(const std::string &path, Vector3 place, float scale, float alpha) {
	buildingBackground = Elements::AddSprite(object, path, place, scale);
	buildingBackground->GetSprite().SetAlpha(alpha);
}

// Overlays stand beside the building, so that they don't grow and shrink with it.
template <class T> Handle<T> Building::AddOverlay(const char *prefab, Vector3 offset) {
	const Handle<T> overlay = PrefabFactory::Create<T>(prefab);
	const Vector3 &place = object->Position();
	overlay->object->SetParent(MapLayer());
	overlay->object->SetPosition(place.x + offset.x, place.y + offset.y, place.z + offset.z);
	return overlay;
}

void Building::CreateBuildingGold() {
	buildingGold = AddOverlay<BuildingGold>(PrefabFactory::BUILDING_GOLD, {0, 140, 0.1f});
	buildingGold->Create(this, GetBuildingTypeRow(buildingData->bType).goldHeight);
}

void Building::CreateBuildingXp() {
	buildingXp = AddOverlay<BuildingXp>(PrefabFactory::BUILDING_XP, {0, 240, -0.1f});
	buildingXp->Create(this);
}

void Building::CreateBuildingWarning() {
	buildingWarning = AddOverlay<BuildingWarning>(PrefabFactory::BUILDING_WARNING, {0, 200, -0.1f});
	buildingWarning->Create(this);
}

void Building::CreateLockedForDungeon() {
	buildingLocked = SceneObject::Create("BuildingLock")->Add<BuildingLock>();
	buildingLocked->object->SetParent(object);
	buildingLocked->CreateForDungeon(buildingData.get());
}

void Building::CreateLockedForCityBuilding(float offsetX, float offsetY, float chainScale) {
	buildingLocked = SceneObject::Create("BuildingLock")->Add<BuildingLock>();
	buildingLocked->object->SetParent(object);
	buildingLocked->CreateForCityBuilding(buildingData.get(), offsetX, offsetY, chainScale);
}

void Building::SetWarningLevel(int level) {
	if(buildingWarning)
		buildingWarning->SetWarningLevel(level);
}

void Building::AddVisualXp(int xp) {
	visualXPGained += xp;
}

template <class T> static SceneObject *ObjectOf(const Handle<T> &behaviour) {
	return behaviour ? behaviour->object : nullptr;
}

void Building::SetVisible(bool visible) {
	isVisible = visible;
	object->GetSprite().SetVisible(visible);
	if(buildingGold)
		buildingGold->SetVisible(visible);
	if(buildingXp)
		buildingXp->SetVisible(visible);
	if(buildingWarning)
		buildingWarning->SetVisible(visible);
	if(buildingSpecialActivate)
		buildingSpecialActivate->SetVisible(visible);
	if(constructionSite)
		constructionSite->SetVisible(visible);
	for(SceneObject *part : {buildingBackground.Get(), ObjectOf(buildingCanSpecialActivate), ObjectOf(buildingLocked),
			ObjectOf(buildingAnimationOverlay), ObjectOf(tutorialPointer)})
		if(part)
			part->SetActive(visible);
	for(const Handle<CloudFX> &cloud : cloudFXList)
		if(cloud)
			cloud->object->GetSprite().SetVisible(visible);
}

void Building::Dispose() {
	if(buildingSpecialActivate)
		buildingSpecialActivate->Dispose();
	if(buildingXp)
		buildingXp->SetVisible(false);
	if(buildingGold)
		buildingGold->Dispose();
	for(SceneObject *part : {ObjectOf(buildingGold), ObjectOf(buildingXp), ObjectOf(buildingWarning),
			ObjectOf(constructionSite), ObjectOf(tutorialPointer)})
		if(part)
			part->Destroy();
	for(const Handle<CloudFX> &cloud : cloudFXList)
		if(cloud)
			cloud->object->Destroy();
	object->Destroy();
}

void Building::Update(float seconds) {
	Behaviour::Update(seconds);
	TransferGold(seconds);
	UpdateClouds(seconds);
	if(visualXPGained > 0 && isVisible && buildingXp) {
		buildingXp->SpawnXp(visualXPGained);
		visualXPGained = 0;
	}
	UpdateConstruction();
	if(tutorialPointer && !constructionSite) {
		const float scale = std::min(tutorialPointer->object->Scale().x + POINTER_GROWTH * seconds, 1.f);
		tutorialPointer->object->SetScale(scale, scale, 1);
	}
	UpdateSpecialGlow(seconds);
	UpdateTouch(seconds);
	// The record may lose its building meanwhile, but not its life.
	const std::shared_ptr<BuildingData> data = buildingData;
	data->Update(seconds);
}

// --- Gold

void Building::StartGoldTransfer() {
	if(goldTransfer)
		return;
	goldTransfer = true;
	goldTransferStartTimer = GOLD_TRANSFER_START_TIMER;
	if(Game().IsCityTabActive())
		Play(SFX::KACHING_1);
}

// In portions, so that it is seen to flow; the pile pops at the start.
void Building::TransferGold(float seconds) {
	if(goldTransfer) {
		const int portion = std::min({buildingData->cachedGold, buildingData->cachedGold / 10 + 1, 11});
		if(portion > 0)
			Player().AddGold(portion);
		buildingData->cachedGold -= portion;
		goldTransfer = buildingData->cachedGold > 0;
	}
	if(goldTransferStartTimer <= 0 || !buildingGold)
		return;
	constexpr float HALF = GOLD_TRANSFER_START_TIMER / 2;
	buildingGold->object->SetScale(1 + HALF - 1.5f * std::abs(goldTransferStartTimer - HALF), 1, 1);
	goldTransferStartTimer -= seconds;
}

// --- Smoke

void Building::UpdateClouds(float seconds) {
	if(!buildingData->cloudFxSpawnEnabled || !isVisible || constructionSite || Game().IsPaused())
		return;
	const float rate = buildingData->bType == BuildingType::GRAVEYARD ? 3 : buildingData->isProducing ? 1 : 0.2f;
	cloudFxSpawnTimer -= rate * seconds;
	if(cloudFxSpawnTimer < 0) {
		CreateCloudFX();
		cloudFxSpawnTimer = 0.5f + Chance::Looks().Whole(0, 200) * 0.01f;
	}
	std::erase(cloudFXList, nullptr);
}

void Building::CreateCloudFX() {
	Chance &chance = Chance::Looks();
	const bool isFog = buildingData->bType == BuildingType::GRAVEYARD;
	const Vector3 offset = isFog ? Vector3{chance.Whole(-70, 80), chance.Whole(40, 180), 0.1f}
		: GetBuildingTypeRow(buildingData->bType).chimney;
	const Handle<CloudFX> cloud = AddOverlay<CloudFX>(PrefabFactory::CLOUD_FX, offset);
	cloud->Create(buildingData.get(), isFog ? CloudFX::GRAVEYARD : CloudFX::NORMAL);
	cloudFXList.push_back(cloud);
}

// --- Rising from the ruins

void Building::UpdateConstruction() {
	if(!constructionSite)
		return;
	const float size = std::clamp(constructionSite->GetStatus(), 0.f, 1.f);
	object->SetScale(size, size, 1);
	if(buildingGold)
		buildingGold->object->SetActive(isVisible && size >= 1);
	if(constructionSite->IsCleared())
		constructionSite->object->Destroy();
}

// --- Touch

void Building::OnTouchHold() {
	onTouchCount = 2;
}

void Building::OnTouchStop() {
	onTouchCount = 0;
}

// It gives way under the finger, and springs back.
void Building::UpdateTouch(float seconds) {
	const Vector3 scale = object->Scale();
	if(scale.x < 0.5f || constructionSite)
		return;
	const bool isPressed = onTouchCount > 0;
	const float size = isPressed && !onLongPressTriggered
		? std::max(scale.x - 0.5f * seconds, PRESSED_SCALE) : std::min(scale.x + seconds, 1.f);
	object->SetScale(size, size, scale.z);
	if(!isPressed) {
		onLongPressTriggered = false;
		onTouchDuration = 0;
		return;
	}
	--onTouchCount;
	onTouchDuration += seconds;
	if(onTouchDuration <= LONG_PRESS || onLongPressTriggered)
		return;
	onLongPressTriggered = true;
	OnLongPress();
}

void Building::SelectBuilding() {
	Game().UpdateOrCreateBuildingMenu(buildingData.get(), true);
}

void Building::SelectGold() {
	if(HasSpecialActivate())
		StartSpecialAction();
	else if(buildingData->cachedGold > 0)
		StartGoldTransfer();
}

bool Building::HasWarningAt(float x, float y) const {
	return buildingWarning && buildingWarning->IsMeant(x, y);
}

// --- The story's pointing hand

void Building::AddTutorialPointer(float offsetY) {
	if(tutorialPointer)
		return;
	tutorialPointer = AddOverlay<TutorialPointer>(PrefabFactory::TUTORIAL_POINTER, {0, offsetY, -0.2f});
	if(tutorialPointer)
		tutorialPointer->Create(270, TutorialPointer::CITY);
}

void Building::RemoveTutorialPointer() {
	if(tutorialPointer)
		tutorialPointer->TriggerRemoveMe();
	tutorialPointer = nullptr;
}
