#include "platform/IAPManager.h"

#include "engine/Screen.h"
#include "engine/Settings.h"
#include "platform/AntiAddictionManager.h"
#include "platform/ChannelGlue.h"
#include "shell/GameEventManager.h"
#include "shell/GameManager.h"
#include "shell/PlayerData.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>
#include <cmath>

static constexpr float DEBUG_NOTICE_SECONDS = 3;

const IAPManager::ProductInfo *IAPManager::GetProduct(const std::string &pid) {
	const auto found = std::ranges::find(productList, pid, &ProductInfo::id);
	return found == productList.end() ? nullptr : &*found;
}

float IAPManager::GetPriceForOrder(const std::string &pID) {
	const ProductInfo *product = GetProduct(pID);
	return product ? std::floor(product->price) : 0;
}

static std::string WholeYuan(const std::string &pID) {
	return std::to_string(static_cast<int>(IAPManager::GetPriceForOrder(pID)));
}

std::string IAPManager::GetPriceString(const std::string &pID) {
	return "¥" + WholeYuan(pID);
}

std::string IAPManager::GetPriceStringForOrder(const std::string &pID) {
	return WholeYuan(pID) + ".00";
}

void IAPManager::BuyProductID(const std::string &p) {
	GameManager::instance->GetAntiAddictionManager()->RequestPurchase(p);
}

void IAPManager::BuyProductIDChecked(const std::string &p) {
	const ProductInfo *product = GetProduct(p);
	if(!product) {
		GameManager::instance->SetPurchasePending(false);
		return;
	}
	if(Settings::Switch("SHOW_PAYMENT_REQUESTS", false))
		InfoTouchText::ShowNotice(std::string("request payment: ") + product->name + " price: " + GetPriceStringForOrder(p),
			Screen::Width() / 2, Screen::Height() * 0.15f, DEBUG_NOTICE_SECONDS);
	paypId = p;
	ChannelGlue::getInstance()->onPay(p);
}

// One payment a call; the next call goes on with the next one.
void IAPManager::CheckPendingPurchases() {
	GameManager &game = *GameManager::instance;
	std::vector<PaymentInProcess> &payments = game.GetPlayerData()->paymentPendingList;
	if(payments.empty() || game.GetPlayerData()->purchasePending)
		return;
	const auto payment = payments.begin() + pendingCheck++ % payments.size();
	const std::string id = payment->id;
	payments.erase(payment);
	game.SetPurchasePending(true);
	BuyProductIDChecked(id);
}

void IAPManager::ProcessPurchaseWithID(const std::string &id) {
	const ProductInfo *product = GetProduct(id);
	if(!product)
		return;
	if(product->grantEvent == EventType::GAME_EVENT_BUY_DIAMONDS_FINISH)
		GameEventManager::SendEvent(product->grantEvent, product->count, product->otherPrice);
	else if(product->employeeID)
		GameEventManager::SendEvent(product->grantEvent, product->employeeID);
	else
		GameEventManager::SendEvent(product->grantEvent);
}
