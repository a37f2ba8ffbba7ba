#include "buildings/BuildingWarning.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "town/InputControlManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Elements.h"

#include <cmath>

static const TemplateOf<BuildingWarning> TEMPLATE(PrefabFactory::BUILDING_WARNING);

static constexpr float SCALE_SPEED = 4;
// Where it makes room for the number of waiting gold.
static constexpr float BESIDE_GOLD = -110, SLIDE_SPEED = 400;
static constexpr float HEIGHT = 32;
static constexpr float REACH_OF_A_FINGER = 64;
static constexpr int LAST_TUTORIAL_LEVEL = 4;

void BuildingWarning::Create(Building *parent) {
	parentBuilding = parent;
	warning = Elements::AddSprite(object, "GFX/HUD/icon_hud_warning", {}, 0);
}

void BuildingWarning::SetWarningLevel(int level) {
	if(level == warnLevel)
		return;
	warnLevel = level;
	const char *sign = level < 2 ? "GFX/HUD/icon_hud_warning" : "GFX/HUD/icon_hud_warning2";
	warning->GetSprite().SetPicture(SpriteResourceManager::Load(sign));
	warningTargetScale = level == 0 ? 0 : 0.3f + 0.25f * static_cast<float>(level);
}

void BuildingWarning::SetVisible(bool visible) {
	object->SetActive(visible);
}

bool BuildingWarning::MayShow() const {
	const BuildingData &building = *parentBuilding->buildingData;
	const int cityLevel = Player().cityLevel;
	return !parentBuilding->HasSpecialActivate() && !building.isClosed && cityLevel >= building.minLevel
		&& (cityLevel > LAST_TUTORIAL_LEVEL || !Tutorial().tutorialScreen)
		&& Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_INVITE_MORE_HEROES);
}

// A quick next tap still means the gold or the event that was there.
bool BuildingWarning::IsMeant(float x, float y) const {
	const Vector3 &place = object->Position();
	return secondsInPlace >= InputControlManager::HASTE_SECONDS
		&& std::hypot(x - place.x, y - place.y - HEIGHT) < REACH_OF_A_FINGER;
}

void BuildingWarning::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!parentBuilding)
		return;
	animationT += seconds;
	const float target = MayShow() ? warningTargetScale : 0;
	warningScale = Approach(warningScale, target, SCALE_SPEED * seconds);
	warning->SetScale(warningScale, warningScale, 1);
	aside = Approach(aside, parentBuilding->buildingData->cachedGold > 0 ? BESIDE_GOLD : 0, SLIDE_SPEED * seconds);
	warning->SetPosition(aside, HEIGHT + 16 * std::sin(2.5f * animationT), 0);
	secondsInPlace = warningScale > 0 && warningScale == target && aside == 0 ? secondsInPlace + seconds : 0;
}
