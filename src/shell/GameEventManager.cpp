#include "shell/GameEventManager.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "shell/Screens.h"

#include <algorithm>

static const TemplateOf<GameEventManager> TEMPLATE(PrefabFactory::GAME_EVENT_MANAGER);

GameEventManager *GameEventManager::instance = nullptr;

GameEventReceiver::~GameEventReceiver() {
	if(GameEventManager::instance)
		GameEventManager::instance->Unregister(this);
}

void GameEventManager::OnCreated() {
	if(instance)
		object->Destroy();
	else
		instance = this;
}

GameEventManager::~GameEventManager() {
	if(instance == this)
		instance = nullptr;
}

void GameEventManager::SendEvent(EventType type, EventPayload object, EventPayload optional) {
	if(!instance)
		return;
	std::vector<GameEvent> &queue = instance->lockEventQueueT1 ? instance->eventQueueT2 : instance->eventQueue;
	queue.push_back({type, std::move(object), std::move(optional)});
}

void GameEventManager::Register(GameEventReceiver *receiver) {
	if(std::ranges::find(receivers, receiver, &Receiver::receiver) != receivers.end())
		return;
	const Behaviour *behaviour = dynamic_cast<const Behaviour *>(receiver);
	receivers.push_back({receiver, behaviour != nullptr, behaviour ? behaviour->object : nullptr});
}

// Whoever leaves while events are handed out makes nobody else miss one.
void GameEventManager::Unregister(GameEventReceiver *receiver) {
	const auto found = std::ranges::find(receivers, receiver, &Receiver::receiver);
	if(found == receivers.end())
		return;
	const size_t place = found - receivers.begin();
	receivers.erase(found);
	if(lockEventQueueT1 && place < nextReceiver)
		--nextReceiver;
}

void GameEventManager::Clear() {
	eventQueue.clear();
	eventQueueT2.clear();
}

// Hands out everything that was sent before this frame. Both lists may change meanwhile, so they are walked by position.
void GameEventManager::Update(float seconds) {
	Behaviour::Update(seconds);
	const GameManager *game = GameManager::instance;
	if(game && game->isLoading && !game->IsOpen(ScreenKind::LEGAL))
		return;

	lockEventQueueT1 = true;
	for(size_t i = 0; i < eventQueue.size(); ++i) {
		const GameEvent event = eventQueue[i];
		for(nextReceiver = 0; nextReceiver < receivers.size();) {
			const Receiver &receiver = receivers[nextReceiver++];
			if(!receiver.isInScene || receiver.object)
				receiver.receiver->OnEventReceived(event);
		}
	}
	eventQueue.clear();
	std::swap(eventQueue, eventQueueT2);
	lockEventQueueT1 = false;
}
