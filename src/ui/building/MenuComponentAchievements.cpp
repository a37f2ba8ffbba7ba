#include "ui/building/MenuComponentAchievements.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementData.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/building/ComponentAchievement.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>
#include <ranges>

static const TemplateOf<MenuComponentAchievements> TEMPLATE(PrefabFactory::MENU_COMPONENT_ACHIEVEMENTS);

static constexpr const char *TITLES[AchievementManager::MAX_STATUE_LEVEL] = {"BRONZE_ACHIEVEMENTS", "SILVER_ACHIEVEMENTS",
	"GOLD_ACHIEVEMENTS", "PLATINUM_ACHIEVEMENTS", "DEVELISH_ACHIEVEMENTS"};
static constexpr float TITLE_SIZE = 41;
static constexpr float LOCKED_ALPHA = 0.7f;

bool MenuComponentAchievements::IsLocked() const {
	return Achievements().GetStatueLevel() < visualStatue;
}

void MenuComponentAchievements::UpdateComponents() {
	AddTiles();
	ForceHeightCorrection();
	UpdateBasePositions();
}

void MenuComponentAchievements::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(visualStatue != Achievements().statueSelectionHighlight + 1 || visualLocked != IsLocked()) {
		AddTiles();
		LayOut();
	}
	title->SetText(GetTitle());
}

// Rows stand from the lowest to the highest.
void MenuComponentAchievements::AddTiles() {
	RemoveAllComponents();
	visualStatue = Achievements().statueSelectionHighlight + 1;
	visualLocked = IsLocked();
	for(const std::shared_ptr<AchievementData> &achievement : std::views::reverse(Achievements().achievementList)) {
		if(achievement->statueLevel != visualStatue)
			continue;
		const Handle<ComponentAchievement> tile
			= PrefabFactory::Create<ComponentAchievement>(PrefabFactory::COMPONENT_ACHIEVEMENT);
		tile->Create(this, achievement, width - 2 * spacer);
		AddRow(tile);
	}
	AddTitle();
}

std::string MenuComponentAchievements::GetTitle() const {
	const auto isShown = [&](const auto &achievement) { return achievement->statueLevel == visualStatue; };
	const auto isReached = [&](const auto &achievement) { return isShown(achievement) && achievement->achieved; };
	const auto &list = Achievements().achievementList;
	const std::string state = visualLocked ? GetText("LOCKED")
		: std::to_string(std::ranges::count_if(list, isReached)) + "/"
			+ std::to_string(std::ranges::count_if(list, isShown));
	return GetText(TITLES[visualStatue - 1]) + LocalizationManager::InBrackets(state);
}

void MenuComponentAchievements::AddTitle() {
	title = PrefabFactory::Create<ComponentText>(PrefabFactory::COMPONENT_TEXT);
	title->Create(GetTitle(), TITLE_SIZE, spacer);
	title->ScaleDownTextWidth(width - 2 * spacer);
	const float alpha = visualLocked ? LOCKED_ALPHA : 1;
	title->SetColor({1, 1, 1, alpha}, {0, 0, 0, alpha});
	AddRow(title);
}
