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

void ComponentAvailableSoon::CreateSpecialTeaser(MenuBaseComponent *section, float width, float height,
		BuildingData *building, int slot, float spacer, float) {
	menuComponentParent = section;
	const size_t i = static_cast<size_t>(slot);
	Create(width, height, building->specials[i]->name, *building, building->specialSlotsAvailableLevelLookUp[i], spacer);
}

void ComponentAvailableSoon::CreateEmployeeTeaser(MenuBaseComponent *section, float width, float height,
		BuildingData *building, int slot, float spacer, float) {
	menuComponentParent = section;
	Create(width, height, Fill(GetText("SPACE_FOR_EMPLOYEES"), "$NUMBER", slot + 1), *building,
		building->employeeSlotsAvailableLevelLookUp[static_cast<size_t>(slot)], spacer);
}

void ComponentAvailableSoon::Create(float width, float newHeight, const std::string &slotName, const BuildingData &building,
		int level, float spacer) {
	height = newHeight;
	availableAtLevel = level;
	const Handle<TiledBar> tile = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	tile->Create({"HUD/default_brown_bar"}, newHeight, newHeight);
	tile->object->SetParent(object);
	tile->object->SetPosition(0, 0, 0);
	tile->object->SetScale(1, 1, 1);
	Elements::AddSprite(tile->object, "GFX/Menu/plus", {newHeight / 2, newHeight / 2, -0.1f},
		0.6f)->GetSprite().SetColor(FADED);

	const std::string text = slotName + LocalizationManager::InBrackets(LocalizationManager::GetTextInside("FROM")
		+ LocalizationManager::GetGap() + LocalizationManager::WithLevel(building.GetBuildingName(), level));
	SceneObject *line = Elements::AddText(object, text, {spacer + newHeight, newHeight / 2, -0.1f},
		{.size = FONT_SIZE, .face = {0.9f, 0.9f, 0.9f, 1}, .outline = {0.3f, 0.3f, 0.3f, 0.5f}});
	Elements::FitText(*line, FONT_SIZE, width - spacer - newHeight);
}
