#include "ui/quests/MenuComponentQuest.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestData.h"
#include "progress/QuestManager.h"
#include "progress/QuestTask.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/NumberText.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "ui/quests/ComponentQuest.h"
#include "ui/quests/ComponentQuestHeader.h"
#include "ui/toolkit/ComponentFullButton.h"

#include <algorithm>

static const TemplateOf<MenuComponentQuest> TEMPLATE(PrefabFactory::MENU_COMPONENT_QUEST);

static constexpr int DIFFICULTIES = 3;
static constexpr float NEW_QUEST_SCALE = 0.25f, NEW_QUEST_SECONDS = 1;
// So long a box folds up before it goes, and so long it waits for its honour.
static constexpr float FOLD_SECONDS = 0.3f, HONOR_SECONDS = 1;

void MenuComponentQuest::AddComponents() {
	AddCard(0);
	const auto header = PrefabFactory::Create<ComponentQuestHeader>(PrefabFactory::COMPONENT_QUEST_HEADER);
	header->Create(this, questData.get(), width, spacer, scale);
	AddRow(header, 0);
	if(questData->lifeTime < NEW_QUEST_SECONDS)
		for(const BaseComponentStruct &row : componentList)
			row.component->object->SetScale(1, NEW_QUEST_SCALE, 1);
	ShowAction(GetAction());
	GameEventManager::instance->Register(this);
}

void MenuComponentQuest::AddCard(size_t position) {
	card = PrefabFactory::Create<ComponentQuest>(PrefabFactory::COMPONENT_QUEST);
	card->Create(this, questData.get(), width - 2 * spacer, spacer, scale);
	InsertRow(card, position);
}

// The title touches the upper edge.
void MenuComponentQuest::UpdateHeight() {
	MenuBaseComponent::UpdateHeight();
	targetHeight -= baseComponentSpacer;
}

// --- What can be done

MenuComponentQuest::Action MenuComponentQuest::GetAction() const {
	if(questData->isSolved)
		return questData->questType == QuestType::TUTORIAL_MISSION ? Action::NONE : Action::FINISH;
	if(questData->isActive || !questData->hasTimeLimit)
		return Action::NONE;
	if(questData->questType == QuestType::DAILY_CHALLENGE) {
		if(Quests().GetSecondsToChallengeEnd() <= 0)
			return Action::COLLECT;
		if(!Quests().MayStart(questData.get()))
			return Action::WAIT;
	}
	return questData->isFailed ? Action::TRY_AGAIN : Action::START;
}

void MenuComponentQuest::ShowAction(Action newAction) {
	if(buttons)
		RemoveRow(0);
	action = newAction;
	visualSeconds = 0;
	if(action == Action::NONE) {
		LayOut();
		return;
	}
	const bool isAlone = action == Action::FINISH || questData->questType == QuestType::SUPER_TRADER_CHALLENGE;
	buttons = PrefabFactory::Create<ComponentFullButton>(PrefabFactory::COMPONENT_FULL_BUTTON);
	buttons->Create(this, isAlone ? 1 : 2, isAlone ? 38 : 32, width - 2 * spacer, spacer, scale);
	if(action == Action::FINISH) {
		buttons->AddButton(EventType::GAME_EVENT_FINISH_QUEST_SOLVED, questData, GetText("FINISH_QUEST"), true, false);
		// His chest may find no room.
		GameEventManager::SendEvent(EventType::GAME_EVENT_ADD_SPECIAL_OFFER_GOBLIN_TO_QUEST_SCREEN);
	} else
		AddStartButtons(*buttons);
	InsertRow(buttons, 0);
	LayOut();
}

static std::string DifficultyText(const QuestData &quest) {
	static constexpr const char *NAMES[DIFFICULTIES] = {"NORMAL", "HARD", "ULTRA"};
	return GetText("DIFFICULTY") + LocalizationManager::GetColon() + GetText(NAMES[quest.difficulty]);
}

void MenuComponentQuest::AddStartButtons(ComponentFullButton &row) const {
	const bool isDaily = questData->questType == QuestType::DAILY_CHALLENGE;
	const bool isTrader = questData->questType == QuestType::SUPER_TRADER_CHALLENGE;
	std::string text = GetText(isDaily ? "START_DAILY_CHALLENGE" : isTrader ? "START_SUPER_TRADER_CHALLENGE" : "START_QUEST");
	if(action == Action::TRY_AGAIN)
		text = GetText(isTrader ? "CONTINUE_SUPER_TRADER_CHALLENGE" : "NEW_TRY");
	if(action == Action::TRY_AGAIN && isDaily)
		text += LocalizationManager::InBrackets(std::to_string(Quests().dailyChallengeTryCount + 1) + "/"
			+ std::to_string(QuestManager::DAILY_CHALLENGE_MAX_TRYS));

	if(action == Action::WAIT)
		row.AddButton(EventType::NONE, {}, 0, "", true, true, Currency::CONDITIONAL_ALWAYS_DISABLED);
	else if(action == Action::COLLECT)
		row.AddButton(EventType::GAME_EVENT_FINISH_DAILY_CHALLENGE, questData, GetText("COLLECT_PRICES"), true, false);
	else
		row.AddButton(EventType::GAME_EVENT_START_TIMED_QUEST, questData, text, true, false);
	if(isDaily)
		row.AddButton(EventType::GAME_EVENT_SHOW_DAILY_CHALLENGE_REWARDS, questData, GetText("WATCH_PRICES"), false, false);
	else if(!isTrader)
		row.AddButton(EventType::GAME_EVENT_CHANGE_QUEST_DIFFICULTY, questData, DifficultyText(*questData), false, false);
}

// --- Frame by frame

void MenuComponentQuest::Update(float seconds) {
	MenuBaseComponent::Update(seconds);
	if(removeMe) {
		// Only the title is left for the last moment.
		if(removeMeCountdown < FOLD_SECONDS && componentList.size() > 1) {
			while(componentList.size() > 1)
				RemoveRow(0);
			LayOut();
		}
		return;
	}
	for(const BaseComponentStruct &row : componentList)
		if(const float size = row.component->object->Scale().y; size < 1)
			row.component->object->SetScale(1, std::min(size + SCALE_SPEED * seconds, 1.f), 1);
	if(card->IsOutdated()) {
		const size_t place = componentList.size() - 2;
		RemoveRow(place);
		AddCard(place);
		LayOut();
	}
	if(const Action newAction = GetAction(); newAction != action)
		ShowAction(newAction);
	if(action != Action::WAIT)
		return;
	if(const int left = Quests().GetSecondsToChallengeEnd(); left != visualSeconds) {
		visualSeconds = left;
		buttons->SetText(0, GetText("COLLECT_IN") + " " + CountdownToLongString(left));
	}
}

void MenuComponentQuest::PrepareRemove() {
	removeMe = true;
	removeMeCountdown = FOLD_SECONDS;
	if(!questData->isSolved || questData->GetHonorPointsReward() <= 0)
		return;
	removeMeCountdown += HONOR_SECONDS;
	card->HideChest();
	card->AddHonorPayoutFX();
}

// --- The player's choices

void MenuComponentQuest::OnEventReceived(const GameEvent &event) {
	if(event.eventObject.Get<QuestData>() != questData.get())
		return;
	switch(event.eventType) {
		case EventType::GAME_EVENT_START_TIMED_QUEST: RequestStart(); break;
		case EventType::GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID: BuySuperTraderStart(); break;
		case EventType::GAME_EVENT_CHANGE_QUEST_DIFFICULTY: ChangeDifficulty(); break;
		case EventType::GAME_EVENT_SHOW_DAILY_CHALLENGE_REWARDS:
			Game().CreateDailyChallengeRewardMenu();
			break;
		case EventType::GAME_EVENT_CONFIRM_RESTART_QUEST:
			if(Quests().MayChange(questData.get()))
				questData->ResetQuest();
			break;
		default: break;
	}
}

// A trader who has had his run for today wants diamonds.
void MenuComponentQuest::RequestStart() {
	const int wait = Quests().GetSecondsToSuperTraderChallenge();
	if(!Quests().MayStart(questData.get()))
		return;
	if(questData->questType == QuestType::SUPER_TRADER_CHALLENGE && wait > 0)
		Game().CreateMenuConfirmSuperTraderChallengePaid(wait, questData.get());
	else
		StartQuest();
}

void MenuComponentQuest::BuySuperTraderStart() {
	PlayerData &player = Player();
	const int price = GameManager::GetDiamondsToSkip(Quests().GetSecondsToSuperTraderChallenge());
	if(!Quests().MayStart(questData.get()) || player.diamonds < price)
		return;
	player.RemoveDiamonds(price);
	StartQuest();
}

// The clock runs: back to the town, where the heroes are.
void MenuComponentQuest::StartQuest() {
	Quests().StartQuest(questData.get());
	Game().ReturnToTown();
}

void MenuComponentQuest::ChangeDifficulty() {
	if(!Quests().MayChange(questData.get()) || questData->isActive)
		return;
	questData->difficulty = (questData->difficulty + 1) % DIFFICULTIES;
	for(const auto &task : questData->tasks)
		task->ammount = 0;
	buttons->SetText(1, DifficultyText(*questData));
	Play(SFX::WUUMP_1);
}
