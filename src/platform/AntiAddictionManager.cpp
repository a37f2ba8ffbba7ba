#include "platform/AntiAddictionManager.h"

#include "platform/IAPManager.h"
#include "shell/GameManager.h"

void AntiAddictionManager::Init() {}

void AntiAddictionManager::RequestPurchase(const std::string &p) {
	GameManager::instance->GetIAPManager()->BuyProductIDChecked(p);
}

void AntiAddictionManager::onAntiAddictionHandler(int, const std::string &) {}
