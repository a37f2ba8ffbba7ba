#pragma once

#include "engine/Behaviour.h"
#include "platform/LocalNotifications.h"
#include "shell/GameEventReceiver.h"

// Calls the player back when something waits for him: at most one notification of each kind.
class NotificationManager : public Behaviour, public GameEventReceiver {
public:
	enum Notification { TREASURE1, TREASURE2, FREE, LONG_TERM };

	void Init();
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	// Replaces the last one of its kind. For a short wait nobody needs to be called: up to ten minutes there is none.
	void FireNotification(Notification notification, float seconds);
	void CancelNotification(Notification notification);
	void FireLongTermNotification();
	// The player has switched notifications on or off.
	void ToggleNotification();

private:
	void CancelAll();

	LocalNotifications service;
};
