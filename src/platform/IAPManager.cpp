#include "platform/IAPManager.h"

#include "platform/AntiAddictionManager.h"
#include "platform/ChannelGlue.h"
#include "shell/Game.h"
#include "shell/GameEventManager.h"
#include "shell/LocalizationManager.h"
#include "shell/Placeholders.h"
#include "shell/PlayerData.h"

#include <algorithm>
#include <cmath>

const IAPManager::ProductInfo *IAPManager::GetProduct(const std::string &pid) {
	const auto found = std::ranges::find(productList, pid, &ProductInfo::id);
	return found == productList.end() ? nullptr : &*found;
}

std::string IAPManager::GetGoodsText(const std::string &pid) {
	const ProductInfo *product = GetProduct(pid);
	return product ? Fill(GetText(product->goods), "$NUMBER", product->count) : "";
}

float IAPManager::GetPriceForOrder(const std::string &pID) {
	const ProductInfo *product = GetProduct(pID);
	return product ? std::floor(product->price) : 0;
}

std::string IAPManager::GetPriceString(const std::string &pID) {
	return "¥" + std::to_string(static_cast<int>(GetPriceForOrder(pID)));
}

void IAPManager::BuyProductID(const std::string &p) {
	Game().GetAntiAddictionManager()->RequestPurchase(p);
}

void IAPManager::BuyProductIDChecked(const std::string &p) {
	if(GetProduct(p))
		ChannelGlue::getInstance()->onPay(p);
	else
		Game().SetPurchasePending(false);
}

// One payment a call; the next call goes on with the next one.
void IAPManager::CheckPendingPurchases() {
	std::vector<PaymentInProcess> &payments = Player().paymentPendingList;
	if(payments.empty() || Player().purchasePending)
		return;
	const auto payment = payments.begin() + pendingCheck++ % payments.size();
	const std::string id = payment->id;
	payments.erase(payment);
	Game().SetPurchasePending(true);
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
