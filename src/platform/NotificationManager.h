#pragma once

#include "engine/Behaviour.h"

// Calls the player back when something waits for him: at most one notification of each kind.
class NotificationManager : public Behaviour {
public:
	enum Notification { TREASURE1, TREASURE2, FREE, LONG_TERM };

	void Init() {}
	// Shortly before its time nobody needs to be called: up to ten minutes there is no notification.
	void FireNotification(Notification, float) {}
	void CancelNotification(Notification) {}
	void FireLongTermNotification() {}
	// The player has switched notifications on or off.
	void ToggleNotification() {}
};
