#include "ui/building/ItemBuildingSelect.h"

#include "buildings/BuildingData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/LevelPrefab.h"

static const TemplateOf<ItemBuildingSelect> TEMPLATE(PrefabFactory::ITEM_BUILDING_SELECT);

static constexpr float FRAME_SIZE = 128;
static constexpr float BORDER = 16;

void ItemBuildingSelect::Create(BuildingData *building, float width, float height, float touchDepth, bool ignoreLevel) {
	BaseItem::Create(width, height, touchDepth);
	buildingData = Share(building);
	const bool isUnlocked = Player().GetCityLevel() >= building->minLevel;

	SceneObject *picture = Elements::AddSprite(object, "GFX/Buildings/common/" + building->GetPictureName(),
		{width / 2, BORDER / 2, -0.1f});
	const float scale = (width - BORDER) / picture->GetSprite().Size().x;
	picture->SetScale(scale, scale, 1);
	if(!isUnlocked && !ignoreLevel)
		picture->GetSprite().SetAlpha(0.5f);

	if(isUnlocked) {
		const Handle<LevelPrefab> level = PrefabFactory::Create<LevelPrefab>(PrefabFactory::LEVEL_PREFAB);
		level->Create(building->level);
		level->object->SetParent(object);
		level->object->SetPosition(width - 4, height - 4, -1.1f);
		level->object->SetScale(1.1f, 1.1f, 1);
	}
	selectedIndicatorBar = Elements::AddSprite(object, "GFX/HUD/shop_square_overlay_alpha_128", {0, 0, 0});
	selectedIndicatorBar->SetScale(width / FRAME_SIZE, height / FRAME_SIZE, 1);
	selectedIndicatorBar->SetActive(false);
}

void ItemBuildingSelect::SetSelectedIndicator(bool isSelected) {
	selectedIndicatorBar->SetActive(isSelected);
}
