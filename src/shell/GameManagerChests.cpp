#include "shell/GameManager.h"

#include "employees/EmployeeManager.h"
#include "engine/SceneObject.h"
#include "platform/NotificationManager.h"
#include "progress/TreasureData.h"
#include "progress/TreasureRoom.h"
#include "shell/PlayerData.h"
#include "shell/Screens.h"
#include "shell/SoundManager.h"
#include "ui/chests/TreasureCollectScreen.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/ScrollableMenu.h"

// All chests go one way: into the player's queue, and one after the other onto the chest screen.

// The menu that stands in place of the town, unless it is one that is kept.
static ScrollableMenu *FindTabMenu(const Screens &screens) {
	for(const ScreenKind kind : {ScreenKind::SHOP, ScreenKind::QUESTS, ScreenKind::SOCIAL})
		if(const SceneObject *menu = screens.Find(kind))
			return menu->Get<ScrollableMenu>();
	return nullptr;
}

void GameManager::CreateTreasureCollect(TreasureData *chest) {
	playerData->treasureRoom->QueueTreasure(chest);
	OpenNextTreasure();
}

bool GameManager::IsTreasureWaiting() const {
	return !playerData->treasureRoom->queuedTreasureCollect.empty();
}

bool GameManager::OpenNextTreasure() {
	TreasureRoom &room = *playerData->treasureRoom;
	std::vector<std::shared_ptr<TreasureData>> &queue = room.queuedTreasureCollect;
	// An earlier chest has brought the payout along.
	while(!queue.empty() && !queue.front() && !playerData->dailyChallengeLootAvailable)
		queue.erase(queue.begin());
	if(queue.empty())
		return false;
	const auto screen = screens->Make<TreasureCollectScreen>(ScreenKind::CHEST);
	if(!screen)
		return false;
	room.CheckClock();
	TreasureData *chest = queue.front().get();
	if(chest) {
		chest->KeepPromise();
		if(notificationManager && chest->isOpenedBy >= 0)
			notificationManager->CancelNotification(
				chest->isOpenedBy == 0 ? NotificationManager::TREASURE1 : NotificationManager::TREASURE2);
	}
	screen->Create(chest);
	RemoveBuildingFromBottomBar();
	if(const ScrollableMenu *menu = FindTabMenu(*screens))
		tabScrollY = menu->contentY;
	bottomBarManager->LeaveTab();
	soundManager->PlayTreasureCollect();
	return true;
}

void GameManager::DisposeTreasureCollect() {
	if(!IsOpen(ScreenKind::CHEST))
		return;
	playerData->treasureRoom->FinishTreasure();
	screens->Close(ScreenKind::CHEST);
	soundManager->FadeOutMusic();
	employeeManager->UpdateNotCollectedCount();
	if(OpenNextTreasure())
		return;
	// The first chest of a game leads back to the town.
	if(GetCurrentTab() == BottomBarManager::TAB_QUESTS && playerData->treasureRoom->chestsOpened <= 1)
		ReturnToTown();
	else
		bottomBarManager->Refresh();
	// The player goes on where he was.
	if(ScrollableMenu *menu = FindTabMenu(*screens))
		menu->ScrollTo(tabScrollY);
	bottomBarManager->SetDisplayMode(1, false);
}
