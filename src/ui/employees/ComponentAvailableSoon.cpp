#include "ui/employees/ComponentAvailableSoon.h"

#include "buildings/BuildingData.h"
#include "buildings/Special.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/TiledBar.h"

static const TemplateOf<ComponentAvailableSoon> TEMPLATE(PrefabFactory::COMPONENT_AVAILABLE_SOON);

static constexpr float FONT_SIZE = 28;
// The plus is faded: nobody can buy this yet.
static constexpr Color FADED{0.7f, 0.7f, 0.7f, 0.4f};

void ComponentAvailableSoon::CreateSpecialTeaser(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl,
		float s, float) {
	menuComponentParent = p;
	const size_t i = static_cast<size_t>(sl);
	Create(w, h, bd->specials[i]->name, *bd, bd->specialSlotsAvailableLevelLookUp[i], s);
}

void ComponentAvailableSoon::CreateEmployeeTeaser(MenuBaseComponent *p, float w, float h, BuildingData *bd, int sl,
		float s, float) {
	menuComponentParent = p;
	Create(w, h, Fill(GetText("SPACE_FOR_EMPLOYEES"), "$NUMBER", sl + 1), *bd,
		bd->employeeSlotsAvailableLevelLookUp[static_cast<size_t>(sl)], s);
}

void ComponentAvailableSoon::Create(float w, float h, const std::string &slotName, const BuildingData &bd, int level,
		float s) {
	height = h;
	availableAtLevel = level;
	const Handle<TiledBar> tile = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	tile->Create({"HUD/default_brown_bar"}, h, h);
	tile->object->SetParent(object);
	tile->object->SetPosition(0, 0, 0);
	tile->object->SetScale(1, 1, 1);
	Elements::AddSprite(tile->object, "GFX/Menu/plus", {h / 2, h / 2, -0.1f}, 0.6f)->GetSprite().SetColor(FADED);

	const std::string text = slotName + LocalizationManager::InBrackets(LocalizationManager::GetTextInside("FROM")
		+ LocalizationManager::GetGap() + LocalizationManager::WithLevel(bd.GetBuildingName(), level));
	SceneObject *line = Elements::AddText(object, text, {s + h, h / 2, -0.1f},
		{.size = FONT_SIZE, .face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.3f, 0.3f, 0.3f, 0.5f}});
	Elements::FitText(*line, FONT_SIZE, w - s - h);
}
