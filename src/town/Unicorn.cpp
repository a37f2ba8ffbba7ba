#include "town/Unicorn.h"

#include "engine/Chance.h"
#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "progress/QuestManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/PrefabFactory.h"
#include "shell/SoundManager.h"
#include "shell/SpriteResourceManager.h"
#include "town/OldGuy.h"
#include "town/UnicornDust.h"

static const TemplateOf<Unicorn> TEMPLATE(PrefabFactory::UNICORN);

static constexpr float FETCH_SPEED = 1200, RETURN_SPEED = 300;
static constexpr float OFF_THE_MAP = -100;
static constexpr float ANIMATION_SPEED = 0.1f;
static constexpr float DUST_CREATION_TIME = 0.05f;
static constexpr float ARMED_SECONDS = 2;
static constexpr int TROT[] = {0, 1, 2, 1};

void Unicorn::Create(bool first) {
	firstHeroCall = first;
	UpdateSprites();
	GameEventManager::instance->Register(this);
}

void Unicorn::UpdateSprites() {
	const std::string sheet = OldGuy::IsNieceWorking() ? "GFX/Recruiter/sprite_sheet_unicorn2_"
		: "GFX/Recruiter/sprite_sheet_unicorn_";
	runningSprites = &SpriteResourceManager::LoadAll(sheet + "run");
	standingSprites = &SpriteResourceManager::LoadAll(sheet + "status");
	returningSprites = &SpriteResourceManager::LoadAll(sheet + "trot");
	Show(standingSprites, 1);
}

void Unicorn::SetOriginPosition(float x, float y, float z) {
	originPosition = currentPosition = {x, y, z};
	object->SetPosition(currentPosition);
}

void Unicorn::GoHome() {
	accelarating = fetching = returning = waitingForPlayerSelection = false;
	currentPosition = originPosition;
}

void Unicorn::SetVisible(bool visible) {
	object->GetSprite().SetVisible(visible);
	for(const Handle<UnicornDust> &dust : dustList)
		if(dust)
			dust->object->GetSprite().SetVisible(visible);
}

void Unicorn::Pushed() {
	if(IsAway())
		return;
	if(readyToFetchStatus > 0)
		GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_CHECK_GET_HEROES);
	else
		readyToFetchStatus = ARMED_SECONDS;
}

void Unicorn::OnEventReceived(const GameEvent &event) {
	switch(event.eventType) {
		case EventType::GAME_EVENT_UNICORN_START_TELL_UNICORN: animationTimer = -1; break;
		case EventType::GAME_EVENT_UNICORN_START_RUN_UNICORN:
			accelarating = true;
			accelaratingTimer = 1;
			animationTimer = 0;
			returning = false;
			Play(SFX::UNICORN_1);
			break;
		case EventType::GAME_EVENT_UNICORN_START_RETURN_UNICORN:
			waitingForPlayerSelection = false;
			returning = true;
			animationTimer = 0;
			Play(SFX::UNICORN_2);
			break;
		default: break;
	}
}

void Unicorn::Show(const PictureSheet *sheet, int frame) {
	object->GetSprite().SetPicture((*sheet)[frame]);
}

int Unicorn::Frame(float secondsPerFrame, int frames) const {
	return static_cast<int>(animationTimer / secondsPerFrame) % frames;
}

void Unicorn::Update(float seconds) {
	Behaviour::Update(seconds);
	const GameManager &game = Game();
	if(!game.isLoading && !game.IsPaused()) {
		animationTimer += seconds;
		const bool isListening = animationTimer < 0;
		if(!IsAway())
			StandAtHome(seconds);
		else if(!isListening) {
			if(accelarating)
				RevUp(seconds);
			else if(fetching)
				Dash(seconds);
			else
				Return(seconds);
		}
		if(accelarating || fetching)
			UpdateDust(seconds);
		object->SetPosition(currentPosition);
	}
	std::erase(dustList, nullptr);
}

void Unicorn::RevUp(float seconds) {
	Show(runningSprites, 1 + Frame(ANIMATION_SPEED, 2));
	accelaratingTimer -= seconds;
	if(accelaratingTimer >= 0)
		return;
	accelarating = false;
	fetching = true;
	animationTimer = 0;
}

// It waits out of sight until the player may choose.
void Unicorn::Dash(float seconds) {
	Show(runningSprites, 3 + Frame(ANIMATION_SPEED, 2));
	currentPosition.x -= FETCH_SPEED * seconds;
	if(currentPosition.x >= OFF_THE_MAP)
		return;
	currentPosition.x = OFF_THE_MAP;
	if(!Game().MayStartHeroSelectScreen())
		return;
	fetching = false;
	waitingForPlayerSelection = true;
	GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_SHOW_HERO_SELECTION);
	Quests().TriggerQuestTriggerEvent(QuestTrigger::TUTORIAL_SEND_UNICORN);
}

void Unicorn::Return(float seconds) {
	Show(returningSprites, 1 + TROT[Frame(2 * ANIMATION_SPEED, 4)]);
	currentPosition.x += RETURN_SPEED * seconds;
	if(currentPosition.x <= originPosition.x)
		return;
	currentPosition.x = originPosition.x;
	returning = false;
	animationTimer = 0;
	GameEventManager::SendEvent(EventType::GAME_EVENT_UNICORN_FINISH_RETURN_UNICORN);
}

void Unicorn::StandAtHome(float seconds) {
	PlayerData &player = Player();
	const bool isArmed = readyToFetchStatus > 0, isResting = animationTimer > 0.5f;
	Show(standingSprites, !isResting || isArmed ? 1 : player.sendUnicorn > 0 ? 2 : 3);
	if(isArmed && isResting)
		readyToFetchStatus -= seconds;
	// Whoever stands here without an order is free again.
	if(waitingForPlayerSelection || isArmed || !isResting || player.unicornAvailable) {
		resetSecurityTimer = 0;
		return;
	}
	resetSecurityTimer += seconds;
	if(resetSecurityTimer <= 2)
		return;
	player.unicornAvailable = true;
	resetSecurityTimer = 0;
}

// Thick at the start, thinner on the way.
void Unicorn::UpdateDust(float seconds) {
	dustCreationTimer -= seconds;
	if(dustCreationTimer >= 0)
		return;
	dustCreationTimer += DUST_CREATION_TIME;
	if(!Game().IsCityTabActive())
		return;
	Chance &chance = Chance::Looks();
	float offset = 0;
	if(accelarating)
		offset = chance.Whole(0, 40);
	else {
		dustCreationTimer += chance.Whole(0, 5) * 0.01f;
		if(animationTimer > 0.2f)
			dustCreationTimer *= 6 * animationTimer;
	}
	const Handle<UnicornDust> dust = PrefabFactory::Create<UnicornDust>(PrefabFactory::UNICORN_DUST);
	dust->object->SetParent(object->Parent());
	dust->object->SetPosition(currentPosition.x + 55 + offset, currentPosition.y + 25, currentPosition.z - 0.01f);
	dust->Create();
	dustList.push_back(dust);
}
