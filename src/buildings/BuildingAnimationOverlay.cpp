#include "buildings/BuildingAnimationOverlay.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingTypeData.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

static const TemplateOf<BuildingAnimationOverlay> TEMPLATE(PrefabFactory::BUILDING_ANIMATION_OVERLAY);

static constexpr float IDLE_HAMMER = 0.25f;
static constexpr int BUBBLE_JITTER = 15;

void BuildingAnimationOverlay::Create(BuildingData *building) {
	buildingData = building;
	animation = &GetBuildingTypeRow(building->bType).animation;
	for(const char *strip : animation->strips) {
		const Handle<ToggleSpritePrefab> sprite =
			PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
		sprite->CreateFromStrip(std::string("GFX/Buildings/common/") + strip);
		sprite->object->SetParent(object);
		sprite->object->SetPosition(animation->place.x, animation->place.y, 0);
		sprite->object->SetActive(strips.empty());
		strips.push_back(sprite);
	}
}

bool BuildingAnimationOverlay::MayPlay() const {
	return buildingData->bType == BuildingType::JUNK_FACTORY ? buildingData->isProducing
		: buildingData->bType == BuildingType::GOBLIN_FARM ? !buildingData->inventoryList.empty() : true;
}

void BuildingAnimationOverlay::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!animation || !MayPlay())
		return;
	const bool isProducing = buildingData->isProducing;
	if(nextAnimationDelay > 0) {
		nextAnimationDelay -= buildingData->bType == BuildingType::GOBLIN_FARM && isProducing ? 2 * seconds : seconds;
		if(nextAnimationDelay <= 0)
			StartPass();
		return;
	}
	toggleDT += buildingData->bType == BuildingType::WEAPON_SMITH && !isProducing ? IDLE_HAMMER * seconds : seconds;
	const int frames = strips[current]->Variations();
	const int frame = static_cast<int>(toggleDT / animation->secondsPerFrame);
	if(animation->longestRest > 0 && frame >= frames) {
		strips[current]->object->SetActive(false);
		toggleDT = 0;
		nextAnimationDelay = Chance::Looks().Real(animation->shortestRest, animation->longestRest);
	} else if(frames > 0)
		strips[current]->SetVariation(frame % frames);
}

void BuildingAnimationOverlay::StartPass() {
	current = static_cast<size_t>(Chance::Looks().Range(0, static_cast<int>(strips.size())));
	strips[current]->SetVariation(0);
	strips[current]->object->SetActive(true);
	if(buildingData->bType == BuildingType::FIRE_PIT)
		strips[current]->object->SetPosition(animation->place.x + Chance::Looks().Whole(-BUBBLE_JITTER, BUBBLE_JITTER),
			animation->place.y + Chance::Looks().Whole(-BUBBLE_JITTER, BUBBLE_JITTER), 0);
}
