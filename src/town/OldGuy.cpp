#include "town/OldGuy.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PrefabFactory.h"
#include "shell/SpriteResourceManager.h"
#include "tutorial/TutorialManager.h"

static const TemplateOf<OldGuy> TEMPLATE(PrefabFactory::OLD_GUY);

static constexpr float TALK_SECONDS = 0.5f;
static constexpr float POSE_SECONDS = 1.25f;

bool OldGuy::IsNieceWorking() {
	const EmployeeManager *employees = Game().GetEmployeeManager();
	const EmployeeData *niece = employees ? employees->FindEmployeeById(EmployeeManager::ROYAL_UNICORN_GENDER) : nullptr;
	return niece && niece->workSpace;
}

void OldGuy::Create() {
	head = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	head->SetParent(object);
	head->SetPosition(0, 0, -0.01f);
	UpdateSprites();
	GameEventManager::instance->Register(this);
}

void OldGuy::UpdateSprites() {
	const std::string who = IsNieceWorking() ? "GFX/Recruiter/sprite_sheet_niece_" : "GFX/Recruiter/sprite_sheet_oldman_";
	tileSpritesBody = &SpriteResourceManager::LoadAll(who + "body");
	tileSpritesHead = &SpriteResourceManager::LoadAll(who + "head1");
	SetDirectedToUnicorn(unicornDirectied);
}

void OldGuy::SetDirectedToUnicorn(bool directed) {
	unicornDirectied = directed;
	const size_t frame = directed ? 1 : 2;
	object->GetSprite().SetPicture((*tileSpritesBody)[frame]);
	head->GetSprite().SetPicture((*tileSpritesHead)[frame]);
}

void OldGuy::SetVisible(bool visible) {
	object->GetSprite().SetVisible(visible);
	head->GetSprite().SetVisible(visible);
}

void OldGuy::OnEventReceived(const GameEvent &event) {
	if(event.eventType == EventType::GAME_EVENT_UNICORN_START_TELL_UNICORN) {
		talking = true;
		talkCountdown = unicornAtMySide ? TALK_SECONDS : 0;
		if(unicornAtMySide)
			SetDirectedToUnicorn(true);
	} else if(event.eventType == EventType::GAME_EVENT_UNICORN_FINISH_RETURN_UNICORN)
		unicornAtMySide = true;
}

void OldGuy::Update(float seconds) {
	Behaviour::Update(seconds);
	const GameManager &game = Game();
	if(!game.IsPaused()) {
		if(talkingFinished && (talkingFinishedCountdown -= seconds) < 0) {
			talkingFinished = false;
			unicornAtMySide = false;
			SetDirectedToUnicorn(false);
		}
		if(talking && (talkCountdown -= seconds) < 0) {
			talking = false;
			talkingFinished = true;
			talkingFinishedCountdown = POSE_SECONDS;
			GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_START_RUN_UNICORN);
		}
	}
	// He listens to the story, too.
	const bool isStoryTold = game.GetTutorialManager() && Tutorial().HasTutorialScriptRunning();
	if(isStoryTold == tutorialEventStarted)
		return;
	tutorialEventStarted = isStoryTold;
	SetDirectedToUnicorn(isStoryTold && !IsNieceWorking());
}
