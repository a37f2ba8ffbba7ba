#include "tutorial/TutorialManager.h"

#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "progress/QuestData.h"
#include "progress/QuestFactory.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "town/CityMapManager.h"
#include "town/HeroManager.h"
#include "town/InputControlManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialDialog.h"
#include "tutorial/VisualBlockingLayer.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/BlockingLayer.h"

#include <algorithm>

static constexpr float FADE_SPEED = 2;
static constexpr float DARKNESS = 0.5f;
// With so many heroes nobody needs to hear how to get more.
static constexpr int ENOUGH_HEROES = 7;
static constexpr float FIRST_WISHES = 0.5f;

// --- What the player knows

void TutorialManager::InitTutorialManager() {
	AddTutorials();
	for(int i = 0; i < std::ssize(tutorials); ++i)
		if(!GameManager::DEBUG_START_WITH_TUTORIAL || i < GameManager::DEBUG_SKIP_TUTORIAL_STEP)
			Solve(tutorials[i]->tutorialEvent);
}

// The lesson goes on where it was, with the texts and places of today.
void TutorialManager::PostLoadGame() {
	AddTutorials();
	const std::shared_ptr<TutorialData> saved = std::exchange(currentTutorial, nullptr);
	if(saved)
		currentTutorial = FindTutorial(saved->tutorialEvent);
	if(currentTutorial) {
		currentTutorial->scriptCounter = std::max(saved->scriptCounter, 0);
		currentTutorial->questStarted = saved->questStarted;
		currentTutorial->delayedNextTutorial = saved->delayedNextTutorial;
	}
	// Towns that are older than the lessons never had to brew the potion that lifts the limit of experience.
	if(HasTutorialSolved(TutorialEvent::TUTORIAL_OPEN_CHEST))
		AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD);
}

void TutorialManager::Dispose() {
	if(visualBlockingLayer)
		visualBlockingLayer->object->Destroy();
	if(dialog)
		dialog->object->Destroy();
	// The tabs stay when the game behind them changes.
	for(int tab = 0; tab < BottomBarManager::BOTTOM_BAR_COUNT; ++tab)
		Game().GetBottomBarManager()->RemoveTutorialPointer(tab);
}

bool TutorialManager::HasTutorialSolved(TutorialEvent lesson) const {
	return std::ranges::find(tutorialsSolved, lesson) != tutorialsSolved.end();
}

void TutorialManager::Solve(TutorialEvent lesson) {
	if(!HasTutorialSolved(lesson))
		tutorialsSolved.push_back(lesson);
}

bool TutorialManager::HasTutorialConditionReached(TutorialCondition condition) const {
	return std::ranges::find(tutorialConditionReached, condition) != tutorialConditionReached.end();
}

void TutorialManager::AddTutorialCondition(TutorialCondition condition) {
	if(!HasTutorialConditionReached(condition))
		tutorialConditionReached.push_back(condition);
}

void TutorialManager::AddDelayedTutorialCondition(TutorialCondition condition, float delay) {
	if(HasTutorialConditionReached(condition))
		return;
	delayedCondition = condition;
	delayedConditionTimer = delay;
}

void TutorialManager::UpdateDelayedCondition(float seconds) {
	if(delayedCondition == TutorialCondition::TUTORIAL_MAX_CONDITION || (delayedConditionTimer -= seconds) > 0)
		return;
	AddTutorialCondition(std::exchange(delayedCondition, TutorialCondition::TUTORIAL_MAX_CONDITION));
}

TutorialEvent TutorialManager::GetCurrentTutorialEvent() const {
	return currentTutorial ? currentTutorial->tutorialEvent : TutorialEvent::NONE;
}

bool TutorialManager::WillTriggerTutorial() const {
	if(!currentTutorial)
		return false;
	// A finished mission brings the next talk; a lesson without one ends with its own.
	return currentTutorial->startsQuest ? !Quests().CheckOnTutorialQuestRunning() : !IsTalkOver();
}

// --- One lesson after the other

std::shared_ptr<TutorialData> TutorialManager::FindTutorial(TutorialEvent lesson) const {
	const auto found = std::ranges::find(tutorials, lesson, [](const auto &tutorial) { return tutorial->tutorialEvent; });
	return found == tutorials.end() ? nullptr : *found;
}

std::shared_ptr<TutorialData> TutorialManager::FindNextTutorial() const {
	const int cityLevel = Player().cityLevel;
	const auto next = std::ranges::find_if(tutorials, [&](const auto &tutorial) {
		return tutorial->minLevel <= cityLevel && !HasTutorialSolved(tutorial->tutorialEvent)
			&& (!tutorial->hasMinCondition || HasTutorialConditionReached(tutorial->minCondition));
	});
	return next == tutorials.end() ? nullptr : *next;
}

void TutorialManager::Update(float seconds) {
	if(currentTutorial)
		UpdateTutorialQuest();
	if(currentTutorial || !HasTutorialSolved(TutorialEvent::TUTORIAL_OPEN_CHEST))
		UpdateTutorialPointer(seconds);
	if(currentTutorial && IsTutorialOver(seconds))
		FinishTutorial();
	if(!currentTutorial)
		StartNextTutorial();
	if(currentTutorial) {
		AddTutorialLayer();
		UpdateTutorialLayer(seconds);
	}
	UpdateDelayedCondition(seconds);
}

void TutorialManager::StartNextTutorial() {
	if(!Game().MayStartTutorialScreen())
		return;
	currentTutorial = FindNextTutorial();
	if(GetCurrentTutorialEvent() != TutorialEvent::TUTORIAL_INVITE_MORE_HEROES)
		return;
	// No more heroes fit in: the player gets what the mission would have brought him.
	PlayerData &player = Player();
	if(Heroes().GetHeroCount() >= std::min(ENOUGH_HEROES, player.GetMaxHeroCount())) {
		Solve(GetCurrentTutorialEvent());
		player.GainXP(QuestFactory::CreateTutorialQuest(GetCurrentTutorialEvent())->GetXpReward());
		currentTutorial = nullptr;
	}
}

bool TutorialManager::IsTalkOver() const {
	return currentTutorial->scriptCounter >= std::ssize(currentTutorial->tutorialScript);
}

// The talk, the mission and a short pause lie behind the player, and he is back in the town.
bool TutorialManager::IsTutorialOver(float seconds) {
	const GameManager &game = Game();
	if(tutorialScreen || !IsTalkOver())
		return false;
	if(currentTutorial->startsQuest && (!currentTutorial->questStarted || Quests().CheckOnTutorialQuestRunning()))
		return false;
	if(currentTutorial->delayedNextTutorial <= 0)
		return game.IsCityTabActive();
	if(!game.IsPaused())
		currentTutorial->delayedNextTutorial -= seconds;
	return false;
}

void TutorialManager::FinishTutorial() {
	const TutorialEvent event = GetCurrentTutorialEvent();
	Solve(event);
	currentTutorial = nullptr;
	switch(event) {
		case TutorialEvent::TUTORIAL_BUILD_POTION_SHOP:
			for(const HeroNeed need : {HeroNeed::HEALTH_POTION, HeroNeed::MANA_POTION, HeroNeed::STAMINA_POTION})
				Heroes().ModifyHeroNeedsInTutorial(need, FIRST_WISHES);
			break;
		case TutorialEvent::TUTORIAL_BUILD_JUNK_FACTORY:
			Heroes().ModifyHeroNeedsInTutorial(HeroNeed::MONSTER, FIRST_WISHES);
			break;
		case TutorialEvent::TUTORIAL_EARN_GOLD: Hints().SolveHint(HintType::HINT_TUTORIAL_EARN_GOLD); break;
		case TutorialEvent::TUTORIAL_GET_QUEST: Quests().RemoveNextQuestDelay(); break;
		default: break;
	}
}

// --- The talk

// Also after a load in the middle of it; then it waits until nothing else wants the player's attention.
void TutorialManager::AddTutorialLayer() {
	GameManager &game = Game();
	if(tutorialScreen || IsTalkOver() || !game.MayStartTutorialScreen())
		return;
	tutorialScreen = true;
	visualBlockingLayer = PrefabFactory::Create<VisualBlockingLayer>(PrefabFactory::VISUAL_BLOCKING_LAYER);
	visualBlockingLayer->Create(CityMapManager::TUTORIAL_OVERLAY_Z + 1);
	// Every tap goes on with the story, wherever it falls, until the town is bright again.
	const Handle<BlockingLayer> touchSink = PrefabFactory::Create<BlockingLayer>(PrefabFactory::BLOCKING_LAYER);
	touchSink->object->SetParent(visualBlockingLayer->object);
	touchSink->Create(0, 0, Screen::Width(), Screen::Height(), InputControlManager::TUTORIAL_BLOCKING_LAYER_Z,
		EventType::GAME_EVENT_CLICKED_DURING_TUTORIAL);
	UpdateTutorialScript();
	GameEventManager::SendEvent(EventType::GAME_EVENT_STATIC_OVERLAY_MENU_KILL, -1.f);
	GameEventManager::SendEvent(EventType::GAME_EVENT_START_TUTORIAL);
	game.Pause();
}

// Runs on to the next speaker, who reports when he has finished.
void TutorialManager::UpdateTutorialScript() {
	for(; !IsTalkOver(); ++currentTutorial->scriptCounter) {
		const TutorialScript &item = currentTutorial->tutorialScript[currentTutorial->scriptCounter];
		if(const auto *speech = std::get_if<TutorialScriptDialog>(&item)) {
			dialog = PrefabFactory::Create<TutorialDialog>(PrefabFactory::TUTORIAL_DIALOG);
			dialog->Create(*speech);
			dialog->object->SetPosition(0, 0, CityMapManager::TUTORIAL_OVERLAY_Z);
			return;
		}
		const Vector2 place = std::get<TutorialScriptCameraAction>(item).targetPosition;
		Game().GetCityMapManager()->SetTutorialCameraPosition(place.x, place.y);
	}
}

void TutorialManager::TriggerTutorialDialogDone() {
	++currentTutorial->scriptCounter;
	UpdateTutorialScript();
}

void TutorialManager::UpdateTutorialLayer(float seconds) {
	if(tutorialScreen) {
		scriptStatus = Approach(scriptStatus, IsTalkOver() ? 0 : 1, FADE_SPEED * seconds);
		visualBlockingLayer->SetAlpha(scriptStatus * DARKNESS);
		if(scriptStatus > 0)
			return;
		tutorialScreen = false;
		visualBlockingLayer->object->Destroy();
		GameEventManager::SendEvent(EventType::GAME_EVENT_FINISH_TUTORIAL);
		Game().Resume();
	}
	if(IsTalkOver() && currentTutorial->startsQuest && !currentTutorial->questStarted) {
		PrepareTutorialQuest();
		Quests().CreateTutorialQuest(GetCurrentTutorialEvent());
		currentTutorial->questStarted = true;
	}
}
