#include "ui/quests/ComponentQuest.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/AchievementManager.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "town/InputControlManager.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/ComponentProgressBar.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <algorithm>
#include <ranges>

static const TemplateOf<ComponentQuest> TEMPLATE(PrefabFactory::COMPONENT_QUEST);

static constexpr Color INK{0.1f, 0.1f, 0.1f, 1};
static constexpr float BAR_HEIGHT = 56;
// Several tasks have a box each that is ticked off, and room for it.
static constexpr float CHECK_BOX = 64, CHECK_BOX_SPACE = 80;
static constexpr int HONOR_AT_THE_TOP = 10;

void ComponentQuest::Create(MenuBaseComponent *section, QuestData *quest, float newWidth, float space, float touchScale) {
	menuComponentParent = section;
	questData = Share(quest);
	width = newWidth;
	spacer = space;
	scale = touchScale;
	visualRank = Quests().ladder.dailyChallengeCurrentRank;
	wasActive = questData->isActive;
	hadTry = Quests().HasDailyTry();
	advice = GetAdvice();
	prizeX = width - (REWARD_WIDTH - spacer) / 2;
	AddTasks();
	if(questData->questType == QuestType::SUPER_TRADER_CHALLENGE)
		AddSuperTraderAward();
	else
		AddPrizes();
	// A single task stands at the top, beside its prizes.
	if(taskLines.size() == 1) {
		SceneObject &text = *taskLines[0].text;
		text.SetPosition(0, height - Elements::TextHeight(text) / 2, -0.1f);
	}
	Show();
}

// --- Tasks

// From the last one, which stands lowest, to the first.
void ComponentQuest::AddTasks() {
	float y = 0;
	for(const std::shared_ptr<QuestTask> &task : std::views::reverse(questData->tasks))
		y = AddTask(*task, y);
	height = std::max(y - spacer, 0.f);
}

float ComponentQuest::AddTask(QuestTask &task, float y) {
	const bool isOneOfMany = questData->tasks.size() > 1;
	const float x = isOneOfMany ? CHECK_BOX_SPACE : 0;
	const float lineWidth = width - x - REWARD_WIDTH;
	const float bottom = y;
	TaskLine line;
	line.task = Share(&task);
	line.firstGoal = task.GetMaxAmmount();
	if(task.GetMaxAmmount() > 1) {
		line.bar = ComponentProgressBar::Make(lineWidth, BAR_HEIGHT, 32);
		line.bar->object->SetParent(object);
		line.bar->object->SetPosition(x, y, 0);
		line.fill = std::min(static_cast<float>(task.ammount) / static_cast<float>(task.GetMaxAmmount()), 1.f);
		y += BAR_HEIGHT + spacer;
	}
	line.text = Elements::AddText(object, GetDescription(task), {0, 0, 0}, {.size = 30, .face = INK, .outline = {0, 0, 0, 0},
		.prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = lineWidth});
	float textHeight = Elements::TextHeight(*line.text);
	if(isOneOfMany) {
		textHeight = std::max(textHeight, bottom + CHECK_BOX - y);
		line.checkBox = Elements::AddSprite(object, "GFX/Menu/button_checkbox_empty_64",
			{CHECK_BOX / 2, y + textHeight - CHECK_BOX / 2, -0.1f});
	}
	line.text->SetPosition(x, y + textHeight / 2, -0.1f);
	UpdateTask(line, 0);
	taskLines.push_back(std::move(line));
	return y + textHeight + spacer;
}

// Texts come with and without a mark at their end.
static void AddSentence(std::string &text, const std::string &sentence) {
	static constexpr std::string_view MARKS[] = {".", "!", "?", "…", "。", "！", "？"};
	if(std::ranges::none_of(MARKS, [&](std::string_view mark) { return text.ends_with(mark); }))
		text += LocalizationManager::IsChinese() ? "。" : ".";
	text += LocalizationManager::GetGap() + sentence;
}

// For whoever has a result already, until the day is over.
std::string ComponentQuest::GetAdvice() const {
	const QuestManager &quests = Quests();
	if(questData->questType != QuestType::DAILY_CHALLENGE || quests.ladder.dailyChallengeBestScore <= 0
			|| quests.GetSecondsToChallengeEnd() <= 0)
		return "";
	return GetText(quests.HasDailyTry() ? "YOUR_BEST_RESULT_COUNTS" : "GET_YOUR_PRICES_AFTER_TIME_IS_UP");
}

std::string ComponentQuest::GetDescription(const QuestTask &task) const {
	std::string text = task.GetDescription();
	if(!questData->hasTimeLimit)
		return text;
	const QuestManager &quests = Quests();
	const bool isDaily = questData->questType == QuestType::DAILY_CHALLENGE;
	const bool hasResult = isDaily && quests.ladder.dailyChallengeBestScore > 0;
	// Nobody is shown a goal that he can't reach any more.
	const bool canClimb = isDaily && (questData->isActive || quests.HasDailyTry());
	if(canClimb && visualRank > 0)
		AddSentence(text, Fill(GetText("NEXT_RANK"), "$NUMBER", task.GetMaxAmmount()));
	if(hasResult)
		AddSentence(text, GetText("YOUR_BEST_RESULT") + GetNumberText(quests.ladder.dailyChallengeBestScore));
	AddSentence(text, GetText("TIMELIMIT_5_MINUTES"));
	if(!advice.empty())
		text += "\n\n" + advice;
	if(!canClimb || visualRank > 0 || Achievements().GetStatueLevel() < 1)
		return text;
	text += "\n\n" + Fill(Fill(GetText("DAILY_CHALLENGE_GET_HONOR_POINTS"), "$NUMBER1", task.GetMaxAmmount()),
		"$NUMBER2", HONOR_AT_THE_TOP);
	if(quests.ladder.dailyChallengeHonorPointsCollected > 0)
		text += LocalizationManager::InBrackets(Fill(GetText("DAILY_CHALLENGE_GET_HONOR_POINTS_TOTAL"), "$NUMBER",
			quests.ladder.dailyChallengeHonorPointsCollected));
	return text;
}

void ComponentQuest::UpdateTask(TaskLine &line, float seconds) {
	const QuestTask &task = *line.task;
	if(line.checkBox && line.isChecked != task.isSolved) {
		line.isChecked = task.isSolved;
		line.checkBox->GetSprite().SetPicture(SpriteResourceManager::Load(
			line.isChecked ? "GFX/Menu/button_checkbox_checked_64" : "GFX/Menu/button_checkbox_empty_64"));
	}
	if(!line.bar)
		return;
	const int goal = task.GetMaxAmmount();
	if(line.visualAmount != task.ammount || line.visualGoal != goal) {
		line.visualAmount = task.ammount;
		line.visualGoal = goal;
		line.bar->SetText(GetNumberText(task.ammount) + " / " + GetNumberText(goal));
		line.bar->SetFill(line.fill);
	}
	// On the ladder the bar fills up before it starts towards the next goal.
	const bool isClimbing = questData->questType == QuestType::DAILY_CHALLENGE && line.firstGoal != goal;
	const float part = std::min(static_cast<float>(task.ammount) / static_cast<float>(goal), 1.f);
	const float target = isClimbing ? 1 : part;
	if(line.fill == target)
		return;
	line.fill = line.fill > target ? target : Approach(line.fill, target, seconds);
	line.bar->SetFill(line.fill);
}

bool ComponentQuest::IsOutdated() const {
	if(questData->questType != QuestType::DAILY_CHALLENGE)
		return false;
	const bool hasClimbed = std::ranges::any_of(taskLines, [](const TaskLine &line) {
		return line.fill >= 1 && line.firstGoal != line.task->GetMaxAmmount();
	});
	return hasClimbed || questData->isActive != wasActive || Quests().HasDailyTry() != hadTry || GetAdvice() != advice;
}

void ComponentQuest::Update(float seconds) {
	BaseComponent::Update(seconds);
	if(visualDifficulty != questData->difficulty)
		ShowDifficulty();
	for(TaskLine &line : taskLines)
		UpdateTask(line, seconds);
	UpdatePrizes(seconds);
}

// --- Touches

// Behind the HUD's strip, where the chest may be scrolled.
void ComponentQuest::Show() {
	if(visualChest > 0 || visualBoss != InventoryItem::NONE || questData->questType == QuestType::SUPER_TRADER_CHALLENGE)
		Game().GetInputControlManager()->Register(this, object, width * scale, height * scale,
			menuComponentParent->menuParent->touchBaseZ + 1);
}

void ComponentQuest::Hide() {
	Game().GetInputControlManager()->Unregister(this);
}
