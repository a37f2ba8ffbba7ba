#include "buildings/BuildingAnimationOverlay.h"

#include "buildings/BuildingData.h"
#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

static const TemplateOf<BuildingAnimationOverlay> TEMPLATE(PrefabFactory::BUILDING_ANIMATION_OVERLAY);

// After one pass some rest a while; the others go on without end.
struct BuildingAnimation {
	BuildingType type;
	std::vector<const char *> strips;
	float secondsPerFrame;
	float x, y;
	float shortestRest, longestRest;
};

static const BuildingAnimation ANIMATIONS[] = {
	{BuildingType::WEAPON_SMITH, {"animation_buildings_Waffenschmiede"}, 0.1f, 0, 0, 0, 0},
	{BuildingType::GOBLIN_FARM, {"kv_animation_monsterfarm_skull_01", "kv_animation_monsterfarm_bone_01"},
		0.1f, 0, 68, 5, 15},
	{BuildingType::FIRE_PIT, {"kv_animation_flammenschmiede_bubble_01"}, 0.1f, 0, 200, 0.6f, 1.1f},
	{BuildingType::JUNK_FACTORY, {"animation_buildings_ramschfabrik"}, 0.2f, 0, 0, 0, 0},
	{BuildingType::CASTLE, {"objects_castle_flag"}, 0.3f, -1, -10, 0, 0},
};
static constexpr float IDLE_HAMMER = 0.25f;
static constexpr int BUBBLE_JITTER = 15;

void BuildingAnimationOverlay::Create(BuildingData *bd) {
	buildingData = bd;
	for(const BuildingAnimation &known : ANIMATIONS)
		if(known.type == bd->bType)
			animation = &known;
	if(!animation)
		return;
	for(const char *strip : animation->strips) {
		const Handle<ToggleSpritePrefab> sprite =
			PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
		sprite->CreateFromStrip(std::string("GFX/Buildings/common/") + strip);
		sprite->object->SetParent(object);
		sprite->object->SetPosition(animation->x, animation->y, 0);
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
		nextAnimationDelay -= animation->type == BuildingType::GOBLIN_FARM && isProducing ? 2 * seconds : seconds;
		if(nextAnimationDelay <= 0)
			StartPass();
		return;
	}
	toggleDT += animation->type == BuildingType::WEAPON_SMITH && !isProducing ? IDLE_HAMMER * seconds : seconds;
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
	if(animation->type == BuildingType::FIRE_PIT)
		strips[current]->object->SetPosition(animation->x + Chance::Looks().Whole(-BUBBLE_JITTER, BUBBLE_JITTER),
			animation->y + Chance::Looks().Whole(-BUBBLE_JITTER, BUBBLE_JITTER), 0);
}
