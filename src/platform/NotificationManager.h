#pragma once

#include "engine/Behaviour.h"

// Reminds the player outside the game. Until it is built it stays silent.
class NotificationManager : public Behaviour {
public:
	enum Notification { TREASURE1, TREASURE2, FREE, LONG_TERM };

	void Init() {}
	void FireNotification(Notification, float) {}
	void FireLongTermNotification() {}
	void ToggleNotification() {}
};
