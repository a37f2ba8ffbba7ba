#include "buildings/BuildingXp.h"

#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/TextFX.h"

static const TemplateOf<BuildingXp> TEMPLATE(PrefabFactory::BUILDING_XP);

static constexpr float STATUE_TEXT_SIZE = 1.25f;

void BuildingXp::Create(Building *parent) {
	parentBuilding = parent;
}

void BuildingXp::SpawnXp(int xp) {
	const bool isHonour = parentBuilding->buildingData->bType == BuildingType::STATUE;
	const std::string text = "+ " + GetNumberText(xp) + (isHonour ? "" : " " + GetText("RP"));
	const Handle<TextFX> effect = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
	effect->object->SetParent(object->Parent());
	const Vector3 &place = object->Position();
	effect->object->SetPosition(place.x, place.y, place.z - 0.15f);
	effect->Create(text, isHonour ? STATUE_TEXT_SIZE : 1);
	xpFXList.push_back(effect);
}

void BuildingXp::SetVisible(bool visible) {
	object->SetActive(visible);
	if(visible)
		return;
	for(const Handle<TextFX> &effect : xpFXList)
		if(effect)
			effect->object->Destroy();
	xpFXList.clear();
}

void BuildingXp::Update(float seconds) {
	Behaviour::Update(seconds);
	std::erase(xpFXList, nullptr);
}
