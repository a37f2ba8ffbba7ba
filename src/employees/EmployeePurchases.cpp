/*
 * Carries out what the player confirms on the employee cards. OnEventReceived sorts the events and
 * passes the employee to one method for each kind of purchase. These check first whether the
 * purchase makes sense, then take diamonds through Pay or use up a free pick or an improvement,
 * and change the employee only after that. A refused purchase leaves everything as it was.
 */
#include "employees/EmployeeManager.h"

#include "platform/AnalyticsManager.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/PlayerData.h"
#include "shell/SoundManager.h"
#include "shop/ShopOffers.h"

// What the player buys for diamonds, or gets for what he has earned, on the cards of his people.

static constexpr int SUPER_TRADER_IMPROVEMENT_CARDS = 10;
// A box that has been paid for counts as opened a day ago.
static constexpr int64_t DAY = 86'401 * PlayerData::TICKS_TO_SECOND;

// Takes the whole price or nothing; having exactly the price is enough. Callers put it last in
// their conditions, so that no diamonds go when another check fails.
static bool Pay(int price) {
	PlayerData &player = Player();
	if(player.diamonds < price)
		return false;
	player.RemoveDiamonds(price);
	return true;
}

static void Report(const std::string &product, int price) {
	Game().GetAnalyticsManager()->SendEventBuyProduct(product, price);
}

void EmployeeManager::Hire(EmployeeData *employee) {
	// A second confirmation for the same employee must not cost anything.
	if(employee->employeeCollected)
		return;
	if(employee->IsFreePick())
		--Player().stFreePicksAvailable;
	else {
		const int price = employee->GetInstantUnlockCost();
		if(!Pay(price))
			return;
		Report("unlock_employee_t" + std::to_string(employee->qualityLevel), price);
	}
	// No cards come with the purchase; the call itself hires him.
	employee->AddCollected(0);
	GameEventManager::SendEvent(EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH, employee);
	Play(SFX::KACHING_2);
	Play(SFX::TREASURE_NEW);
	UpdateNotCollectedCount();
	Player().offers->EndOfferOf(employee->uniqueID);
}

// The player is looking at him, and needs no badge to find him.
void EmployeeManager::BuyRoyalLevel(EmployeeData *employee) {
	const int price = GetRoyalLevelMaxDiamondCost(employee);
	if(price <= 0 || !Pay(price))
		return;
	// Adds exactly what the level still lacks: at 30 of 100 that is 70.
	AddRoyalValue(employee, employee->royalLevelMaxCollect - employee->royalLevelCollect);
	SetEmployeeNotified(employee);
	Play(SFX::KACHING_2);
}

void EmployeeManager::BuyTrainingCard(EmployeeData *employee) {
	// The price depends on pointsBought, so it is read before the card is counted. For common
	// employees the first two cards cost 1 each and the third costs 2.
	const int price = employee->GetInstantBuyCost();
	if(!employee->employeeCollected || !Pay(price))
		return;
	++employee->pointsBought;
	++employee->pointsAvailable;
	const std::string product = "buy_improve_employee_t" + std::to_string(employee->qualityLevel);
	// Reported twice, once for the quality alone and once with the price in the name.
	Report(product, price);
	Report(product + "_" + std::to_string(price), price);
	Play(SFX::KACHING_2);
}

void EmployeeManager::UseSuperTraderImprovement(EmployeeData *employee) {
	int &improvements = Player().stImprovementsAvailable;
	if(improvements < 1 || !employee->employeeCollected || !employee->IsSuperTrader())
		return;
	--improvements;
	// The cards must be added before the badges are cleared, because SetSuperTraderNotification
	// keeps the badge of a trader who has cards.
	employee->pointsAvailable += SUPER_TRADER_IMPROVEMENT_CARDS;
	if(improvements == 0)
		SetSuperTraderNotification(false);
	Play(SFX::KACHING_2);
}

void EmployeeManager::SkipMysteryBoxRest() {
	if(!Pay(GameManager::GetDiamondsToSkip(GetMysteryBoxSecondsLeft())))
		return;
	// Moving the last opening back by more than a day puts it well beyond the box's rest.
	mysteryBoxTimeTick = GameManager::Now() - DAY;
	// The player has just paid for it and needs no message that the box is ready.
	mysteryBoxNotified = true;
	GameEventManager::SendEvent(EventType::GAME_EVENT_START_MYSTERY_CHEST);
}

void EmployeeManager::OnEventReceived(const GameEvent &event) {
	// This event is handled before the check below, since it concerns the box and needs no
	// employee.
	if(event.eventType == EventType::GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID)
		SkipMysteryBoxRest();
	EmployeeData *employee = event.eventObject.Get<EmployeeData>();
	if(!employee)
		return;
	switch(event.eventType) {
		case EventType::GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM: Hire(employee); break;
		case EventType::GAME_EVENT_BUY_ROYAL_UPGRADE_CONFIRM: BuyRoyalLevel(employee); break;
		case EventType::GAME_EVENT_BUY_INSTANT_POINT: BuyTrainingCard(employee); break;
		case EventType::GAME_EVENT_CONFIRM_USE_SUPER_TRADER_IMPROVEMENT: UseSuperTraderImprovement(employee); break;
		case EventType::GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE:
			ResetSkillpoints(employee);
			Play(SFX::RASCHEL_1);
			break;
		default: break;
	}
}
