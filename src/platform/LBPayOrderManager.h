#pragma once

#include <memory>
#include <string>
#include <vector>

class LBPayOrderData;

// The purchases that are not over yet. The list outlives the program: whoever has paid gets his goods at the next start.
class LBPayOrderManager {
public:
	using Order = std::shared_ptr<LBPayOrderData>;

	LBPayOrderManager() { deserializeOrder(); }
	// Stores the list. False if the disk doesn't take it.
	bool serializePendingOrder() const;
	// Letter case doesn't matter; none for an unknown id.
	Order getPendingOrder(const std::string &cpOrderId) const;
	// The listed order of this id with the new details, or the new one. The caller stores the list.
	Order addPendingOrder(const Order &order);
	void clearOrder(const std::string &cpOrderId);
	const std::vector<Order> &PendingOrderList() const { return mPendingOrderList; }

private:
	void deserializeOrder();

	std::vector<Order> mPendingOrderList;
};
