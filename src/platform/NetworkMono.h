#pragma once

#include "engine/Behaviour.h"
#include "platform/LBPayOrderManager.h"
#include "shell/GameEventReceiver.h"

#include <memory>
#include <string>

class OrderDesk;

namespace com::lumbrook::net {
	class INetworkProxy;
	class LBPackage;
}

// Carries a purchase from its order to the confirmation that it is paid. Only the order server says so; what the payment
// channel reports decides how soon it is asked. Whoever has paid gets his goods exactly once: no payment begins before its
// order is on the disk, and an order is forgotten only when every autosave holds its goods.
class NetworkMono : public Behaviour, public GameEventReceiver {
public:
	using Order = LBPayOrderManager::Order;

	static NetworkMono *mInstance;

	NetworkMono();
	~NetworkMono() override;
	void OnCreated() override;
	void OnFirstFrame() override;
	void Update(float seconds) override;
	void OnEventReceived(const GameEvent &event) override;

	// The channel reports a payment. It is written down at once, since a load in the next frame would swallow every event.
	void MarkPaid(const Order &order);
	// Somebody has paid for this product, and waits for it.
	bool HasPaidOrder(const std::string &productId) const;
	// The player has the goods of this order.
	void OnGoodsGranted(const std::string &cpOrderId);

	// The road to the order server.
	std::unique_ptr<com::lumbrook::net::INetworkProxy> mNetworkProxy;

private:
	using LBPackage = com::lumbrook::net::LBPackage;

	void requestOrderCreate(const Order &order);
	void handleRespOrderCreate(const LBPackage &package, const Order &order);
	void requestOrderResult(const Order &order);
	void handleRespOrderResult(const LBPackage &package, const Order &order);

	void StartAgain();
	void delayCheckOrdersStart();
	void AskNextOrder(size_t next);
	void ForgetSavedOrders();
	void OnPaymentEnded(const std::string &cpOrderId);
	void OnNotPaid(const Order &order);
	void RefusePayment(const Order &order);
	void EndLock(const Order &order);
	bool MayAsk(const LBPayOrderData &order) const;

	LBPayOrderManager mOrderMgr;
	// The purchase for which the screen is locked. Nobody else's end unlocks it.
	Order lockOwner;
	int waitingForCheck = 0;
	int seenAutosaves = 0;
};
