#include "ui/toolkit/LevelPrefab.h"

#include "employees/EmployeeData.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/SpriteResourceManager.h"
#include "ui/toolkit/Elements.h"

static const TemplateOf<LevelPrefab> TEMPLATE(PrefabFactory::LEVEL_PREFAB);

static constexpr float FONT_SIZE = 18, BORDER = 8;
static constexpr Color WHITE{1, 1, 1, 1};
static constexpr Color BLACK{0, 0, 0, 1};

// By the longest text that they hold.
static constexpr struct {
	size_t length;
	const char *regular, *royal;
	float x;
} PLATES[] = {
	{2, "GFX/HUD/level_button_64_dark_alpha", "GFX/HUD/level_button_64_royal", -16},
	{4, "GFX/HUD/level_button_96_dark_alpha", "GFX/HUD/level_button_96_royal", -24},
	{std::string::npos, "GFX/HUD/level_button_128_dark_alpha", "GFX/HUD/level_button_128_dark_alpha", -32},
};

void LevelPrefab::Create(const std::string &level, const EmployeeData *employee) {
	Create(level, !employee || !employee->IsRoyal());
}

void LevelPrefab::Create(const std::string &level, bool regular) {
	isRoyal = !regular;
	backgroundObject = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	backgroundObject->SetParent(object);
	backgroundObject->SetScale(0.5f, 0.5f, 1);
	levelText = Elements::AddText(object, "", {0, 0, 0}, {.size = FONT_SIZE, .alignment = TextAlignment::CENTER,
		.face = isRoyal ? BLACK : WHITE, .outline = isRoyal ? WHITE : BLACK,
		.prefab = PrefabFactory::EMPTY_NUMBER_TEXT_PREFAB});
	SetLevel(level);
}

// Many owners set the level in every frame; only another length needs another plate.
void LevelPrefab::SetLevel(const std::string &level) {
	levelText->AddText().SetText(level);
	if(level.size() == visualLevelStringLength)
		return;
	visualLevelStringLength = level.size();
	for(const auto &[length, regular, royal, x] : PLATES)
		if(level.size() <= length) {
			backgroundObject->GetSprite().SetPicture(SpriteResourceManager::Load(isRoyal ? royal : regular));
			levelText->SetPosition(x, -16, -0.1f);
			Elements::FitText(*levelText, FONT_SIZE, -2 * x - BORDER);
			return;
		}
}

void LevelPrefab::SetVivid(float value) {
	backgroundObject->GetSprite().SetColor({value, value, value, value});
}
