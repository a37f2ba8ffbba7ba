#include "ui/employees/TrainingCount.h"

#include "engine/SceneObject.h"
#include "shell/NumberText.h"
#include "ui/toolkit/Elements.h"

static constexpr float ICON_PLACE = 22;
static constexpr float ALPHA = 0.75f;

void TrainingCount::Create(SceneObject *parent, float z, float iconScale, float numberX, float fontSize) {
	icon = Elements::AddSprite(parent, "GFX/HUD/trainingcard", {ICON_PLACE, ICON_PLACE, z}, iconScale);
	icon->GetSprite().SetAlpha(ALPHA);
	number = Elements::AddText(parent, "", {numberX, ICON_PLACE, z}, {.size = fontSize, .face = {1, 1, 1, ALPHA},
		.outline = {0, 0, 0, ALPHA}, .prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
}

void TrainingCount::Show(int cards) {
	if(!number || cards == visualTrainingPoints)
		return;
	visualTrainingPoints = cards;
	number->AddText().SetText(GetNumberText(cards));
	icon->SetActive(cards > 0);
	number->SetActive(cards > 0);
}
