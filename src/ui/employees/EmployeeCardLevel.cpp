#include "ui/employees/EmployeeCardLevel.h"

#include "employees/EmployeeData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "tutorial/HintManager.h"
#include "ui/employees/EmployeeCard.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/DiamondSpawn.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TextFX.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

static constexpr float WIDTH = 651, HEIGHT = 64, BORDER = 4, FILL_WIDTH = WIDTH - 2 * BORDER;
static constexpr float BADGE_ROOM = 77;
static constexpr float FONT_SIZE = 30, REWARD_WIDTH = 500;
static constexpr float DIAMOND_SCALE = 0.3f, DIAMOND_SIZE = 64;
static constexpr float RESET_SIZE = 64, RESET_SCALE = 0.8f;
// How fast the bar fills: a part of the rest, and at least so much, a second.
static constexpr float BAR_SPEED = 5, SLOWEST_BAR = 0.1f;
static constexpr int LEVEL_THAT_EXPLAINS_TRAINING = 4;

void EmployeeCardLevel::Create(SceneObject *card, const std::shared_ptr<EmployeeData> &employee, Vector2 badgeCorner,
		float scale, float touchZ) {
	employeeData = employee;
	visibleLevel = static_cast<float>(employee->level) + employee->levelProgress;
	highestLevelShown = employee->highestLevelReached;
	badge.Create(card, *employee, badgeCorner);

	progressBarOuter = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	progressBarOuter->Create({"HUD/default_white_outline_bar_alpha127b"}, WIDTH, HEIGHT);
	progressBarOuter->object->SetParent(card);
	progressBarOuter->object->SetPosition(badgeCorner.x - BADGE_ROOM - WIDTH, badgeCorner.y - HEIGHT, -1.1f);
	progressBarInner = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	progressBarInner->Create({"HUD/default_yellow_bar2", "HUD/default_violet_bar2"}, FILL_WIDTH, HEIGHT - 2 * BORDER);
	progressBarInner->object->SetParent(progressBarOuter->object);
	progressBarInner->object->SetPosition(BORDER, BORDER, -0.1f);
	rewardText = Elements::AddText(progressBarOuter->object, "", {0, 0, 0},
		EmployeeCard::OnPaper(FONT_SIZE, TextAlignment::CENTER));
	rewardIcon = Elements::AddSprite(progressBarOuter->object, "GFX/HUD/diamond", {0, 0, 0}, DIAMOND_SCALE);
	AddResetButton(scale, touchZ);
	UpdateProgressText();
	UpdateBar();
}

// Takes all training back.
void EmployeeCardLevel::AddResetButton(float scale, float touchZ) {
	reskillButton = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
	reskillButton->object->SetParent(progressBarOuter->object);
	reskillButton->object->SetPosition(FILL_WIDTH - 30, HEIGHT / 2, -0.2f);
	reskillButton->object->SetScale(RESET_SCALE, RESET_SCALE, 1);
	SceneObject *icon = Elements::AddSprite(reskillButton->object, "GFX/Menu/button_set_back_skillpoints_64", {0, 0, 0});
	reskillButton->CreateDynamic(icon, RESET_SIZE, RESET_SIZE, RESET_SCALE * scale, touchZ, 1, true);
	reskillButton->SetClickEvent(EventType::GAME_EVENT_START_RESKILL_EMPLOYEE, employeeData);
}

bool EmployeeCardLevel::Update(float seconds) {
	badge.Update(seconds);
	const float target = static_cast<float>(employeeData->level) + employeeData->levelProgress;
	if(target == visibleLevel)
		return false;
	const int before = static_cast<int>(visibleLevel);
	if(target < visibleLevel) {
		visibleLevel = target;
		highestLevelShown = employeeData->highestLevelReached;
		badge.Show(employeeData->level);
		UpdateProgressText();
	} else
		visibleLevel = std::min(ApproachSoftly(visibleLevel, target, BAR_SPEED, SLOWEST_BAR, seconds), before + 1.f);
	const int level = static_cast<int>(visibleLevel);
	if(level > before)
		ReachLevel(level);
	UpdateBar();
	return level > before && EmployeeData::IsBoostLevel(level);
}

void EmployeeCardLevel::UpdateBar() {
	const bool isFull = visibleLevel >= static_cast<float>(employeeData->GetMaxLevel());
	progressBarInner->SetWidth(FILL_WIDTH * (isFull ? 1 : visibleLevel - std::floor(visibleLevel)));
}

void EmployeeCardLevel::ReachLevel(int level) {
	badge.Show(level);
	badge.Celebrate();
	if(level > highestLevelShown) {
		highestLevelShown = level;
		ShowReward(level);
	}
	UpdateProgressText();
	Play(level % 5 ? SFX::KACHING_1 : SFX::BOOST_LVL_UP);
	if(level == LEVEL_THAT_EXPLAINS_TRAINING)
		Hints().SolveHint(HintType::HINT_TRAIN_EMPLOYEES);
	GameEventManager::SendEvent(EventType::GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL, employeeData);
}

void EmployeeCardLevel::ShowReward(int level) {
	const auto [xp, diamonds] = EmployeeData::GetLevelReward(level);
	const float middle = FILL_WIDTH / 2;
	if(xp > 0) {
		const Handle<TextFX> text = PrefabFactory::Create<TextFX>(PrefabFactory::TEXT_FX);
		text->Create("+ " + GetNumberText(xp) + " " + GetText("RP"), 1);
		text->SetTextMode(1.5f, 40);
		text->object->SetParent(progressBarOuter->object);
		text->object->SetPosition(middle, -HEIGHT, -0.3f);
		text->object->SetScale(1, 1, 1);
	}
	if(diamonds > 0) {
		const Handle<DiamondSpawn> fountain = PrefabFactory::Create<DiamondSpawn>(PrefabFactory::DIAMOND_SPAWN);
		fountain->Create(progressBarOuter->object, diamonds, 0.7f, 1);
		fountain->object->SetParent(progressBarOuter->object);
		fountain->object->SetPosition(middle, 64, -1);
	}
}

// What the next level brings. Levels that he has had before pay nothing, but skills improve again.
void EmployeeCardLevel::UpdateProgressText() {
	const int level = static_cast<int>(visibleLevel), next = level + 1, highest = employeeData->GetMaxLevel();
	const bool isBoost = EmployeeData::IsBoostLevel(next), isTop = next % 10 == 0;
	const bool isPaid = next > highestLevelShown && next <= highest;
	const auto [xp, diamonds] = isPaid ? EmployeeData::GetLevelReward(next) : LevelReward();
	std::string text;
	if(level >= highest)
		text = GetText("MAXIMUM_LEVEL_REACHED");
	else if(isBoost)
		text = GetText("SKILLBOOST");
	else if(isPaid)
		text = GetText(isTop ? "TOP_BONUS" : "BONUS") + LocalizationManager::GetColon() + "+ " + GetNumberText(xp) + " "
			+ GetText("RP");
	else if(highestLevelShown < highest)
		text = Fill(GetText("NEXT_BONUS_LEVEL_TARGET"), "$NUMBER", highestLevelShown + 1);
	if(diamonds > 0)
		text += " + " + std::to_string(diamonds);
	rewardText->AddText().SetText(text);
	const float middle = BORDER + FILL_WIDTH / 2, icon = diamonds > 0 ? DIAMOND_SCALE * DIAMOND_SIZE + 2 : 0;
	Elements::FitText(*rewardText, FONT_SIZE, REWARD_WIDTH - 2 * icon);
	rewardText->SetPosition(middle - icon, HEIGHT / 2, -0.2f);
	rewardIcon->SetPosition(middle + Elements::TextWidth(*rewardText) / 2 + 2, HEIGHT / 2, -0.2f);
	rewardIcon->SetActive(diamonds > 0);
	progressBarInner->SetVariation(level < highest && (isBoost || isTop) ? 1 : 0);
	reskillButton->object->SetActive(level > 1);
}
