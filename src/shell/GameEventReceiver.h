#pragma once

struct GameEvent;

// Hears every event of the bus while it is registered. It leaves the bus by itself when it is destroyed.
class GameEventReceiver {
public:
	GameEventReceiver() = default;
	GameEventReceiver(const GameEventReceiver &) = delete;
	GameEventReceiver &operator=(const GameEventReceiver &) = delete;
	virtual ~GameEventReceiver();

	virtual void OnEventReceived(const GameEvent &event) = 0;
};
