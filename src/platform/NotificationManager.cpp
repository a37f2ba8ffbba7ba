#include "platform/NotificationManager.h"

#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/PlayerData.h"
#include "shop/ShopOffers.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <utility>

static constexpr float SHORT_WAIT = 600;
static constexpr float ONE_DAY = 86'400;
// Nothing takes longer, unless a save is damaged.
static constexpr float LONGEST_WAIT = 30 * ONE_DAY;

struct NotificationKind {
	const char *title;
	const char *text;
	// Where the player's record keeps the number.
	int PlayerData::*id;
};

static constexpr NotificationKind KINDS[] = {
	{"NOTIFICATION_CHEST", "NOTIFICATION_CHEST_DESC", &PlayerData::notificationIDtreasure1},
	{"NOTIFICATION_CHEST", "NOTIFICATION_CHEST_DESC", &PlayerData::notificationIDtreasure2},
	{"NOTIFICATION_FREE", "NOTIFICATION_FREE_DESC", &PlayerData::notificationIDfree},
	{"NOTIFICATION_UNICORN", "NOTIFICATION_UNICORN_DESC", &PlayerData::notificationIDlongTerm},
};

void NotificationManager::Init() {
	GameEventManager::instance->Register(this);
}

void NotificationManager::Update(float seconds) {
	Behaviour::Update(seconds);
	service.Update();
}

// The device's notifications are those of one player: with another game come others.
void NotificationManager::OnEventReceived(const GameEvent &event) {
	if(event.eventType != EventType::GAME_EVENT_HUD_STARTED)
		return;
	CancelAll();
	ToggleNotification();
}

void NotificationManager::FireNotification(Notification notification, float seconds) {
	PlayerData &player = Player();
	if(player.disableNotifications)
		return;
	CancelNotification(notification);
	if(seconds <= SHORT_WAIT)
		return;
	const NotificationKind &kind = KINDS[notification];
	player.*kind.id = service.Schedule(GetText(kind.title), GetText(kind.text),
		GameManager::Now() + static_cast<int64_t>(std::min(seconds, LONGEST_WAIT)) * PlayerData::TICKS_TO_SECOND);
}

void NotificationManager::CancelNotification(Notification notification) {
	int &id = Player().*KINDS[notification].id;
	if(service.IsKnown(id))
		service.Cancel(std::exchange(id, 0));
}

void NotificationManager::CancelAll() {
	service.CancelAll();
	for(const NotificationKind &kind : KINDS)
		Player().*kind.id = 0;
}

void NotificationManager::FireLongTermNotification() {
	FireNotification(LONG_TERM, ONE_DAY);
}

void NotificationManager::ToggleNotification() {
	const PlayerData &player = Player();
	if(player.disableNotifications) {
		CancelAll();
		return;
	}
	for(const std::shared_ptr<TreasureData> &chest : player.treasureRoom->treasures)
		if(chest && chest->isOpening && chest->isOpenedBy >= 0)
			FireNotification(chest->isOpenedBy == 0 ? TREASURE1 : TREASURE2, static_cast<float>(chest->GetSecondsToOpen()));
	if(player.offers->offerDuration > 1 && Tutorial().HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST))
		FireNotification(FREE, player.offers->offerDuration);
	FireLongTermNotification();
}
