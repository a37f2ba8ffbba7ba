#pragma once

#include "platform/IAPManager.h"
#include "shell/GameEventReceiver.h"

struct PurchaseRow;

// What is bought for money: whether it may be bought now, and what the player gets for it. The way in between is
// NetworkMono's matter: it notes every order that is confirmed, and only such a note brings goods.
class Purchases : public GameEventReceiver {
public:
	void OnEventReceived(const GameEvent &event) override;

private:
	using Product = IAPManager::ProductInfo;

	void Start(const PurchaseRow &row, const Product &product);
	void Finish(const PurchaseRow &row, const Product &product);
};
