#include "ui/building/ItemStatueSelect.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"

static const TemplateOf<ItemStatueSelect> TEMPLATE(PrefabFactory::ITEM_STATUE_SELECT);

static constexpr float PICTURE_SIZE = 128;
static constexpr float HIGHLIGHT_ALPHA = 0.75f;

void ItemStatueSelect::Create(int number, float width, float height, float touchDepth) {
	BaseItem::Create(width, height, touchDepth);
	SetID(number);
	const std::string picture = "GFX/Buildings/common/objects_buildings_statue" + std::to_string(number);
	icon = Elements::AddSprite(object, picture, {width / 2, 4, -0.3f});
	const float fitting = 1.1f * (width - 16) / icon->GetSprite().Size().x;
	icon->SetScale(fitting, fitting, 1);
	highlight = Elements::AddSprite(object, "GFX/HUD/shop_square_overlay_alpha_128", {0, 0, -0.1f});
	chosenFrame = Elements::AddSprite(object, "GFX/HUD/shop_square_select1_128", {0, 0, -0.2f});
	for(const Handle<SceneObject> &frame : {highlight, chosenFrame})
		frame->SetScale(width / PICTURE_SIZE, height / PICTURE_SIZE, 1);
	Refresh();
}

void ItemStatueSelect::Refresh() const {
	const AchievementManager &achievements = Achievements();
	icon->GetSprite().SetAlpha(achievements.statueLevel < id ? 0.5f : 1);
	highlight->GetSprite().SetAlpha(achievements.statueSelectionHighlight + 1 == id ? HIGHLIGHT_ALPHA : 0);
	chosenFrame->SetActive(achievements.GetStatueOpticalID() == id);
}
