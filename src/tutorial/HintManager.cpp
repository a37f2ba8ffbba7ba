#include "tutorial/HintManager.h"

#include "buildings/BuildingManager.h"
#include "buildings/InventoryItemData.h"
#include "engine/SceneObject.h"
#include "progress/AchievementManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PrefabFactory.h"
#include "tutorial/HintCatalogue.h"
#include "tutorial/HintPrefab.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

using enum HintType;

static constexpr float SHOW_SECONDS = 20, LONG_SHOW_SECONDS = 60;
static constexpr float SECONDS_BETWEEN_REQUESTS = 5;
static constexpr float SECONDS_BETWEEN_OWN_TIPS = 30, SECONDS_BETWEEN_LOOKS = 5;
static constexpr float ROOM_BELOW_HEROES = 1.85f;

static constexpr struct {
	HintType hint;
	BuildingType building;
} TAUGHT_BY_BUILDING[] = {{HINT_GRAVEYARD, BuildingType::GRAVEYARD}, {HINT_WEAPON_SMITH, BuildingType::WEAPON_SMITH},
	{HINT_TEMPLE, BuildingType::TEMPLE}, {HINT_TRAINER, BuildingType::TRAINER}, {HINT_CASTLE, BuildingType::CASTLE},
	{HINT_STATUE, BuildingType::STATUE}};

void HintManager::FillHintList() {
	hints.clear();
	for(const HintRow &row : HINTS) {
		const auto hint = std::make_shared<HintData>();
		hint->hintType = row.type;
		hint->text = *row.text ? GetText(row.text) : "";
		hint->maxShowCount = row.maxShowCount;
		hint->maxDone = row.maxDone;
		hint->maxCooldownTime = hint->cooldownTime = row.maxCooldownTime;
		hints.push_back(hint);
	}
}

void HintManager::InitHintManager() {
	FillHintList();
	GameEventManager::instance->Register(this);
}

// A save knows how often each tip was given; what it says and how often it may come stands in the catalogue of today.
void HintManager::PostLoadGame() {
	const std::vector<std::shared_ptr<HintData>> saved = std::move(hints);
	InitHintManager();
	for(const std::shared_ptr<HintData> &old : saved) {
		const auto hint = std::ranges::find(hints, old->hintType, &HintData::hintType);
		if(hint == hints.end())
			continue;
		(*hint)->showCount = old->showCount;
		(*hint)->done = old->done;
		(*hint)->cooldownTime = old->cooldownTime;
	}
	for(const auto &[hint, building] : TAUGHT_BY_BUILDING)
		if(Buildings().GetBuildingCountByType(building) > 0)
			Find(hint).done = Find(hint).maxDone;
}

void HintManager::Dispose() {
	if(hintOnScreen)
		hintOnScreen->object->Destroy();
}

HintData &HintManager::Find(HintType hint) const {
	return **std::ranges::find(hints, hint, &HintData::hintType);
}

void HintManager::Update(float seconds) {
	if(!hintOnScreen)
		requestNextHintTimer += seconds;
	for(const std::shared_ptr<HintData> &hint : hints)
		hint->cooldownTime += seconds;
	if(HintPrefab::IsTownCovered())
		return;
	if(queuedHint != HINT_MAX_HINT && (queuedHintDelay -= seconds) <= 0 && !hintOnScreen)
		ShowHint(Find(std::exchange(queuedHint, HINT_MAX_HINT)));
	if(!Game().IsPaused() && !hintOnScreen && requestNextHintTimer >= SECONDS_BETWEEN_OWN_TIPS)
		ShowFittingHint();
}

void HintManager::ShowFittingHint() {
	for(size_t i = 0; i < hints.size(); ++i)
		if(hints[i]->MayShowHint() && HINTS[i].occasion.IsNow()) {
			ShowHint(*hints[i]);
			requestNextHintTimer = 0;
			if(typeOnScreen == HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION)
				triggerMultipleSpecialHint = false;
			return;
		}
	requestNextHintTimer -= SECONDS_BETWEEN_LOOKS;
}

void HintManager::RequestHint(HintType hint) {
	const bool isFree = !hintOnScreen && requestNextHintTimer > SECONDS_BETWEEN_REQUESTS && !HintPrefab::IsTownCovered();
	if(isFree && Find(hint).MayShowHint())
		ShowHint(Find(hint));
}

void HintManager::QueueHint(HintType hint, float delay) {
	// Whose game can't be saved must know it before anything else.
	if(queuedHint == HINT_SAVE_FAILED)
		return;
	queuedHint = hint;
	queuedHintDelay = delay;
}

void HintManager::UnqueueHint(HintType hint) {
	if(queuedHint == hint)
		queuedHint = HINT_MAX_HINT;
}

void HintManager::RemoveHint() {
	if(hintOnScreen)
		hintOnScreen->FadeOut();
}

void HintManager::ShowBossDefeatHint(const InventoryItemData *boss, int ap) {
	const bool isHonoured = Achievements().GetStatueLevel() > 0;
	std::string text = GetText(isHonoured ? "HINT_BOSS_DEFEATED_HONOR" : "HINT_BOSS_DEFEATED");
	text = Fill(text, "$NUMBER1", boss->monsterKills);
	text = Fill(text, "$NUMBER2", ap);
	Find(HINT_BOSS).text = Fill(text, "$NUMBER3", boss->level);
	QueueHint(HINT_BOSS, 0);
}

// While the player chooses his first heroes the tip stays longer, and on low screens it makes room for the cards.
void HintManager::ShowHint(HintData &hint) {
	hint.cooldownTime = 0;
	++hint.showCount;
	typeOnScreen = hint.hintType;
	const bool isOnHeroes = typeOnScreen == HINT_TUTORIAL_SELECT_HERO || typeOnScreen == HINT_TUTORIAL_SELECT_HERO2;
	const bool isAtEdge = isOnHeroes && GameManager::GetScreenRatio() < ROOM_BELOW_HEROES;
	hintOnScreen = PrefabFactory::Create<HintPrefab>(PrefabFactory::HINT_PREFAB);
	hintOnScreen->Create(hint.text, isOnHeroes ? LONG_SHOW_SECONDS : SHOW_SECONDS,
		isAtEdge ? 0 : Game().GetBottomBarManager()->GetBottomBarHeight());
}

void HintManager::OnEventReceived(const GameEvent &event) {
	const bool isAboutUnicorn = typeOnScreen == HINT_SEND_UNICORN || typeOnScreen == HINT_TUTORIAL_HERO_LEAVES;
	if(event.eventType == EventType::GAME_EVENT_START_CLOSE_HINT
			|| (event.eventType == EventType::GAME_EVENT_UNICORN_START_TELL_UNICORN && isAboutUnicorn))
		RemoveHint();
}
