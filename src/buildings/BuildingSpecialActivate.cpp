#include "buildings/BuildingSpecialActivate.h"

#include "buildings/Building.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "town/CityMapManager.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/ShinyFX.h"
#include "ui/toolkit/TiledBar.h"

#include <cmath>
#include <numbers>

static const TemplateOf<BuildingSpecialActivate> TEMPLATE(PrefabFactory::BUILDING_SPECIAL_ACTIVATE);

static constexpr float MAX_DURATION = 120;
static constexpr float CLOSING = 1;
static constexpr float HEIGHT = 96;
static constexpr float RAISED = 144;
static constexpr int SPARKLES = 32;
static constexpr float TURNS = 0.25f;

void BuildingSpecialActivate::Create(Building *parent) {
	parentBuilding = parent;
	specialBar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	SceneObject *label = Elements::AddText(specialBar->object, GetText("BUILDING_START_SPECIAL"), {},
		{.size = 425, .alignment = TextAlignment::CENTER, .scale = 1});
	width = label->GetText()->Width() + 96;
	label->SetPosition(width / 2, HEIGHT / 2, -0.5f);
	specialBar->Create({"HUD/default_green_bar5"}, width, HEIGHT);
	specialBar->object->SetParent(object);
	PlaceBar();
	for(int i = 0; i < SPARKLES; ++i) {
		const Handle<ShinyFX> sparkle = PrefabFactory::Create<ShinyFX>(PrefabFactory::SHINY_FX);
		sparkle->Create(1.2f, 0.4f);
		sparkle->object->SetParent(object->Parent());
		fxList.push_back(sparkle->object);
	}
	PlaceRing();
}

void BuildingSpecialActivate::TriggerRemove(bool isFired) {
	if(duration >= MAX_DURATION - CLOSING)
		return;
	duration = MAX_DURATION - CLOSING;
	activated = isFired;
}

void BuildingSpecialActivate::SetVisible(bool visible) {
	object->SetActive(visible);
	for(const Handle<SceneObject> &sparkle : fxList)
		sparkle->SetActive(visible);
}

void BuildingSpecialActivate::Dispose() {
	for(const Handle<SceneObject> &sparkle : fxList)
		sparkle->Destroy();
	fxList.clear();
	object->Destroy();
}

void BuildingSpecialActivate::Update(float seconds) {
	Behaviour::Update(seconds);
	duration += seconds;
	if(duration > MAX_DURATION || !parentBuilding) {
		Dispose();
		return;
	}
	const bool isClosing = duration > MAX_DURATION - CLOSING;
	const float targetY = isClosing ? 0 : RAISED, targetScale = isClosing ? 0 : 1;
	if(currentScale != targetScale || currentY != targetY) {
		currentY = Approach(currentY, targetY, 400 * seconds);
		currentScale = Approach(currentScale, targetScale, 2.5f * seconds);
		PlaceBar();
	}
	PlaceRing();
}

void BuildingSpecialActivate::PlaceBar() {
	// It comes up behind the roof and then stands before it, where it can be read.
	const Vector3 &place = object->Position();
	const float depth = parentBuilding->object->Position().z;
	object->SetPosition(place.x, place.y, currentY < RAISED / 2 ? depth + 0.1f : depth - 0.1f);
	specialBar->object->SetScale(currentScale, currentScale, 1);
	specialBar->object->SetPosition(-width / 2 * currentScale, currentY - HEIGHT / 2, 0);
	for(const Handle<SceneObject> &sparkle : fxList)
		sparkle->GetSprite().SetColor(
			GameManager::WINTER_MAP ? Color{0.1f, 0.2f, 0.7f, 0.6f * currentScale} : Color{1, 1, 1, currentScale});
}

void BuildingSpecialActivate::PlaceRing() {
	const Vector3 &center = parentBuilding->object->Position();
	const Vector2 offset = parentBuilding->GetSpecialOffset();
	const float size = activated ? 1.25f - 0.25f * currentScale : currentScale;
	const float radius = parentBuilding->GetSpecialActivationRange() * size;
	for(size_t i = 0; i < fxList.size(); ++i) {
		const float angle = static_cast<float>(i) * 2 * std::numbers::pi_v<float> / SPARKLES + TURNS * duration;
		fxList[i]->SetPosition(center.x + radius * std::sin(angle) + offset.x * currentScale,
			center.y + radius * std::cos(angle) + offset.y * currentScale, CityMapManager::SURFACE_Z - 2);
	}
}
