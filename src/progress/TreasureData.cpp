#include "progress/TreasureData.h"

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Clock.h"
#include "platform/NotificationManager.h"
#include "progress/AchievementManager.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/PlayerData.h"

#include <cmath>

const int TreasureData::TREASURE_CONTENT_LIST[7][9] = {
	{1000, 1200, 50, 40, 60, 0, 0, 0, 0},
	{2000, 2400, 100, 100, 140, 10, 23, 0, 0},
	{3500, 4000, 150, 200, 310, 30, 42, 0, 4},
	{5000, 6000, 200, 400, 550, 70, 93, 10, 23},
	{10000, 12000, 300, 700, 850, 200, 230, 30, 47},
	{25000, 29000, 500, 1200, 1420, 500, 560, 80, 113},
	{50000, 60000, 1000, 1800, 2100, 1000, 1070, 200, 250},
};

// Halves go to the even number.
static int Rounded(float value) {
	return static_cast<int>(std::nearbyint(value));
}

// Helpers make the chest's own clock run faster.
int TreasureData::GetSecondsToOpen() const {
	const float speed = 1 - royalOpeningTimeEffect - achievementOpeningTimeEffect;
	if(!isOpening)
		return Rounded(speed * openingTime);
	const int64_t passed = static_cast<int64_t>(static_cast<float>(GameManager::Now() - openingStartTime) / speed);
	return Rounded(speed * static_cast<float>(openingTime - passed / Clock::TICKS_PER_SECOND));
}

void TreasureData::StartOpenChest(int goblin) {
	GameManager &game = *GameManager::instance;
	isOpening = true;
	isOpenedBy = goblin;
	openingStartTime = GameManager::Now();
	GameEventManager::SendEvent(EventType::GAME_EVENT_SEND_TREASURE_GOBLIN, this);
	if(game.GetNotificationManager())
		game.GetNotificationManager()->FireNotification(
			goblin == 0 ? NotificationManager::TREASURE1 : NotificationManager::TREASURE2,
			static_cast<float>(GetSecondsToOpen()));
	game.GetPlayerData()->requestFasterAutosaveOnCityTab = true;
}

// A change of the helpers acts only on the time that is still to run.
void TreasureData::ModifySecondsToOpen() {
	const GameManager &game = *GameManager::instance;
	const float speed = 1 - royalOpeningTimeEffect - achievementOpeningTimeEffect;
	openingTime = Rounded(static_cast<float>(GetSecondsToOpen()) / speed);
	if(isOpening)
		openingStartTime = GameManager::Now();
	const EmployeeData *treasurer = game.GetEmployeeManager()->FindEmployeeById(EmployeeManager::ROYAL_TREASURE);
	royalOpeningTimeEffect = treasurer && treasurer->workSpace ? treasurer->GetRoyalEffect(treasurer->level) / 100 : 0;
	achievementOpeningTimeEffect =
		static_cast<float>(game.GetAchievementManager()->GetAchievementReward(AchievementReward::BONUS_TREASURE_SPEED)) / 100;
}
