#include "ui/quests/MenuComponentLevelInfo.h"

#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/ComponentMultilineText.h"
#include "ui/toolkit/ComponentProgressBar.h"
#include "ui/toolkit/ComponentText.h"

static const TemplateOf<MenuComponentLevelInfo> TEMPLATE(PrefabFactory::MENU_COMPONENT_LEVEL_INFO);

static constexpr float BAR_HEIGHT = 64;
static constexpr Color INK{0.15f, 0.15f, 0.15f, 1};
// Each frame counts one part of so many, and one point more.
static constexpr int COUNT_PARTS = 17;

void MenuComponentLevelInfo::AddComponents() {
	const PlayerData &player = Player();
	visualLevel = player.GetCityLevel();
	visualXP = player.GetCurrentLevelXP();
	visualTotalXP = player.totalCityXPLong;

	const float rowWidth = width - 2 * spacer;
	bar = ComponentProgressBar::Make(rowWidth, BAR_HEIGHT, LocalizationManager::IsChinese() ? 32 : 35);
	AddRow(bar);
	nextLevelText = PrefabFactory::Create<ComponentMultilineText>(PrefabFactory::COMPONENT_MULTILINE_TEXT);
	nextLevelText->Create("", 30, rowWidth, 0, INK);
	AddRow(nextLevelText);
	levelText = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	levelText->Create(" ", 42, spacer);
	AddRow(levelText);
	ShowLevel();
	PassLevels();
	ShowXP();
}

void MenuComponentLevelInfo::ShowLevel() {
	visualMaxXP = PlayerData::GetXPForLevel(visualLevel);
	levelText->SetText(GetText("INFO_CURRENT_LEVEL") + std::to_string(visualLevel));
	nextLevelText->SetText(visualLevel < GameManager::MAX_LEVEL
		? Fill(GetText("INFO_NEXT_LEVEL"), "$NUMBER", visualMaxXP)
		: GetText("INFO_HIGHEST_LEVEL"));
}

void MenuComponentLevelInfo::ShowXP() {
	bar->SetFill(static_cast<float>(visualXP) / static_cast<float>(visualMaxXP));
	bar->SetText(GetNumberText(visualXP) + " / " + GetNumberText(visualMaxXP) + " "
		+ GetText("RP"));
}

// A level that has been reached shows here at once, though the town celebrates it only when the player returns.
void MenuComponentLevelInfo::PassLevels() {
	while(visualXP >= visualMaxXP && visualLevel < GameManager::MAX_LEVEL) {
		visualXP -= visualMaxXP;
		++visualLevel;
		ShowLevel();
	}
}

void MenuComponentLevelInfo::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	const int64_t missing = Player().totalCityXPLong - visualTotalXP;
	if(missing <= 0)
		return;
	const int64_t step = missing / COUNT_PARTS + 1;
	visualTotalXP += step;
	visualXP += step;
	PassLevels();
	ShowXP();
}
