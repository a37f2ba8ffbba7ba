#include "ui/hud/QuestTaskBox.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/Screens.h"
#include "shell/SpriteResourceManager.h"
#include "town/InputControlManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Elements.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <vector>

static constexpr const char *EMPTY_CHECKBOX = "GFX/Menu/button_checkbox_empty_64";
static constexpr const char *TICKED_CHECKBOX = "GFX/Menu/button_checkbox_checked_64";
static constexpr float FADE_SECONDS = 0.3f, TICK_SECONDS = 1, CHECK_INTERVAL = 1;
static constexpr float ICON_SCALE = 0.8f, TICK_SWELL = 0.5f;
static constexpr float LEAST_HEIGHT = 84, MARGIN = 16, TEXT_X = 80, ICON_X = 40, ICON_SIZE = 64;
static constexpr float INK = 0.15f;

void QuestTaskBox::Create(float hudScale, float textWidth) {
	scale = hudScale;
	const auto addButton = [&](Handle<DefaultButton> &added) {
		added = PrefabFactory::Create<DefaultButton>(PrefabFactory::DEFAULT_BUTTON_PREFAB);
		added->object->SetParent(object);
	};
	addButton(button);
	background = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	background->Create({"HUD/HUD_quest_scroll_box_full_96"}, LEAST_HEIGHT, LEAST_HEIGHT);
	background->object->SetParent(button->object);
	checkbox = Elements::AddSprite(background->object, EMPTY_CHECKBOX, {}, ICON_SCALE);
	text = Elements::AddText(background->object, "", {}, {.size = 30, .alignment = TextAlignment::TOP_LEFT,
		.outline = {0, 0, 0, 0}, .prefab = PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, .wrapWidth = textWidth});
	button->CreateDynamic(background->object, LEAST_HEIGHT, LEAST_HEIGHT, 1, InputControlManager::HUD_INPUT_Z, 0);

	addButton(toggle);
	toggleIcon = Elements::AddSprite(toggle->object, "GFX/HUD/button_exchange_quest6_64", {}, ICON_SCALE);
	toggle->CreateDynamic(toggleIcon, ICON_SIZE, ICON_SIZE, scale, InputControlManager::HUD_INPUT_Z, 1.5f, true);
	toggle->SetClickEvent(EventType::GAME_EVENT_SHOW_QUESTS_TOGGLE);
	button->Hide();
	toggle->Hide();
	ApplyStatus();
	GameEventManager::instance->Register(this);
}

// --- What to show

// A mission of the story comes before all others, then what runs against the clock.
QuestTaskBox::Content QuestTaskBox::Choose() {
	const QuestManager &quests = Quests();
	std::vector<QuestData *> running{quests.GetTutorialQuestRunning()};
	if(!running[0]) {
		running = {quests.GetDailyQuestRunning(), quests.GetTimedQuestRunning(), quests.GetSuperTraderQuestRunning()};
		if(!running[1])
			running.push_back(quests.GetRegularQuestRunning());
	}
	std::erase(running, nullptr);
	hasToggle = running.size() > 1;
	if(running.empty()) {
		QuestData *solved = quests.GetQuestReadyToCollect();
		return {Share(solved ? solved : quests.GetTimedQuestReadyToStart()), nullptr};
	}
	if(offset >= std::ssize(running))
		offset = 0;
	return {Share(running[offset]), Share(running[offset]->GetFirstUnsolvedTask())};
}

std::string QuestTaskBox::Describe() const {
	const QuestManager &quests = Quests();
	// The clock ends every run of a challenge, too, but what was reached there isn't lost.
	const bool isLost = shown.quest->isFailed && shown.quest->questType == QuestType::WITH_TIME_LIMIT;
	if(!shown.task)
		return GetText(shown.quest->isSolved ? "QUEST_FINISHED" : isLost ? "START_QUEST_AGAIN"
			: quests.MayStart(quests.GetDailyQuest()) ? "START_NEW_QUEST_OR_DAILY_CHALLENGE" : "START_NEW_QUEST");
	const int goal = shown.task->GetMaxAmmount();
	std::string description = shown.task->GetDescription();
	if(goal <= 1)
		return description;
	description += LocalizationManager::InBrackets(GetNumberText(shown.task->ammount) + "/" + GetNumberText(goal));
	if(shown.quest->questType == QuestType::DAILY_CHALLENGE)
		description += "\n" + GetText("CURRENT_RANK") + LocalizationManager::GetColon()
			+ std::to_string(quests.ladder.dailyChallengeCurrentRank + 1);
	if(shown.quest->hasTimeLimit)
		description += "\n" + GetText("REMAINING_TIME") + LocalizationManager::GetColon()
			+ CountdownToString(static_cast<int>(shown.quest->timeLeft));
	return description;
}

// The box hangs from its upper edge, with its toggle below.
void QuestTaskBox::UpdateText() {
	text->GetText()->SetText(Describe());
	const float width = Elements::TextWidth(*text) + TEXT_X + 2 * MARGIN;
	const float height = std::max(Elements::TextHeight(*text) + 2 * MARGIN, LEAST_HEIGHT);
	button->object->SetPosition(0, -height, 0);
	button->SetSize(width * scale, height * scale);
	background->SetSize(width, height);
	text->SetPosition(TEXT_X, height - MARGIN, -0.5f);
	checkbox->SetPosition(ICON_X, height - MARGIN - 28, -0.5f);
	toggle->object->SetPosition(ICON_X, -height - ICON_SIZE / 2 - MARGIN, 0);
}

void QuestTaskBox::Show(const Content &content) {
	shown = content;
	isTicked = false;
	numbers = {-1, -1, -1};
	checkbox->GetSprite().SetPicture(SpriteResourceManager::Load(EMPTY_CHECKBOX));
	checkbox->SetScale(ICON_SCALE, ICON_SCALE, 1);
	button->SetClickEvent(EventType::GAME_EVENT_SHOW_QUESTS, shown.quest);
}

// --- The step of each frame

// The box belongs to the open town.
static bool IsCovered() {
	const GameManager &game = Game();
	const HUDManager &hud = *game.GetHUDManager();
	return hud.displayMode != 0 || hud.targetDisplayMode != 0 || game.IsPaused() || game.IsOpen(ScreenKind::HERO_SELECT);
}

void QuestTaskBox::Update(float seconds) {
	Behaviour::Update(seconds);
	if(IsCovered()) {
		status = toggleStatus = 0;
		shown = wanted = {};
		secondsToCheck = 0;
		ApplyStatus();
		return;
	}
	secondsToCheck -= seconds;
	if(secondsToCheck <= 0) {
		secondsToCheck = CHECK_INTERVAL;
		wanted = Choose();
	}
	if(status <= 0 && shown != wanted)
		Show(wanted);
	if(!shown.quest)
		return;
	const std::array<int, 3> now = shown.task ? std::array{shown.task->ammount, static_cast<int>(shown.quest->timeLeft),
		Quests().ladder.dailyChallengeCurrentRank} : std::array<int, 3>{Quests().MayStart(Quests().GetDailyQuest())};
	// What a try has reached stays until the box has gone.
	if(now != numbers && (status <= 0 || !shown.task || shown.quest->isActive)) {
		numbers = now;
		UpdateText();
	}
	UpdateTick(seconds);
	const bool isJustDone = shown.task && isTicked && tickSeconds > 0;
	const float step = seconds / FADE_SECONDS;
	status = Approach(status, isJustDone || shown == wanted ? 1 : 0, step);
	toggleStatus = Approach(toggleStatus, hasToggle ? 1 : 0, step);
	ApplyStatus();
}

// A tick swells for a moment. A finished task stays so long.
void QuestTaskBox::UpdateTick(float seconds) {
	const bool isDone = shown.task ? shown.task->isSolved : shown.quest->isSolved;
	if(isDone && !isTicked) {
		isTicked = true;
		tickSeconds = TICK_SECONDS;
		secondsToCheck = 0;
		checkbox->GetSprite().SetPicture(SpriteResourceManager::Load(TICKED_CHECKBOX));
	}
	if(!isTicked)
		return;
	tickSeconds = std::max(tickSeconds - seconds, 0.f);
	const float swell = std::clamp(std::min(1 - tickSeconds, tickSeconds - 0.5f), 0.f, 0.25f);
	const float size = ICON_SCALE + TICK_SWELL * swell;
	checkbox->SetScale(size, size, 1);
}

// Only what shows takes touches.
void QuestTaskBox::ApplyStatus() {
	text->GetText()->SetColor({INK, INK, INK, status});
	checkbox->GetSprite().SetAlpha(status);
	background->SetOpacity(status);
	toggleIcon->GetSprite().SetAlpha(std::min(status, toggleStatus));
	const auto setTouchable = [](DefaultButton &element, bool &is, bool should) {
		if(is == should)
			return;
		is = should;
		if(should)
			element.Show();
		else
			element.Hide();
	};
	setTouchable(*button, isTouchable, status > 0);
	setTouchable(*toggle, isToggleTouchable, status > 0 && hasToggle);
}

void QuestTaskBox::OnEventReceived(const GameEvent &event) {
	if(event.eventType != EventType::GAME_EVENT_SHOW_QUESTS_TOGGLE || status < 1)
		return;
	++offset;
	secondsToCheck = 0;
}
