#pragma once

#include "engine/Behaviour.h"
#include "shell/GameEvent.h"
#include "shell/GameEventReceiver.h"

#include <vector>

// The event bus. Buttons, menus and managers never call their owners back: they send an event, and each receiver gets it
// in the next frame, in the order of sending.
class GameEventManager : public Behaviour {
public:
	// The one bus of the game, or none before it starts (events are then dropped).
	static GameEventManager *instance;
	static void SendEvent(EventType type, EventPayload object = {}, EventPayload optional = {});

	void Register(GameEventReceiver *receiver);
	void Unregister(GameEventReceiver *receiver);
	// Forgets everything that is not yet delivered.
	void Clear();

	void OnCreated() override;
	void Update(float seconds) override;
	FrameStage Stage() const override { return FrameStage::EVENTS; }
	~GameEventManager() override;

private:
	struct Receiver {
		GameEventReceiver *receiver;
		// A behaviour hears nothing more once its object is destroyed.
		bool isInScene;
		Handle<SceneObject> object;
	};

	std::vector<GameEvent> eventQueue;
	// What is sent while events are handed out waits here for the next frame.
	std::vector<GameEvent> eventQueueT2;
	std::vector<Receiver> receivers;
	bool lockEventQueueT1 = false;
	size_t nextReceiver = 0;
};
